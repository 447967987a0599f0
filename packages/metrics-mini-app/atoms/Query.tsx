/*
 * Joins a fetching hook to a render function, and tells a listener about its progress.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { QueryState } from '../hooks/useMetricsFetch';

export type OnQueryChange = (queryName: string, state: QueryState) => void;

interface QueryProps<Body> {
  readonly useAsyncHook: () => QueryState<Body>;
  readonly queryName: string;
  readonly onChange?: OnQueryChange;
  readonly children: (state: QueryState<Body>) => ReactNode;
}

/** Runs one card's request, and reports whenever it starts, ends or fails. */
export function Query<Body>({ useAsyncHook, queryName, onChange, children }: QueryProps<Body>) {
  // The hook comes in as a prop, so a mounted query must keep the same one: React relies on an
  // unchanged order of hooks.
  const state = useAsyncHook();
  const { fetching, error } = state;
  // An effect event sees the latest `onChange` and state without depending on them, so a new
  // callback alone causes no report.
  const report = useEffectEvent((change: Pick<QueryState, 'fetching' | 'error'>) =>
    onChange?.(queryName, { ...state, ...change }),
  );
  useEffect(() => report({ fetching, error }), [fetching, error]);
  return children(state);
}
