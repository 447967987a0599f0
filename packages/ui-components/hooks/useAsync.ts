import { latestOnly } from '@velmora/global-store';
import { type DependencyList, useCallback, useEffect, useRef, useState } from 'react';

interface AsyncState<Result> {
  readonly fetching: boolean;
  /** The failure of the last load. */
  readonly error?: unknown;
  /** What the last successful load gave. It stays while another runs, and after one that failed. */
  readonly result?: Result;
}

type Operation<Result> = () => Result | Promise<Result>;

/**
 * Loads when the screen first shows, when a dependency changes and on `reload`, which never rejects. Only the latest
 * load counts. A card that outlives a change of user takes the user session as its `key`.
 * While `startsByItself` is false, only `reload` loads. The source may also be the value itself.
 */
export function useAsync<Result>(
  source: Operation<Result> | Result,
  dependencies: DependencyList = [],
  startsByItself = true,
) {
  const [state, setState] = useState<AsyncState<Result>>({ fetching: true });
  const [startLoad] = useState(latestOnly);
  const latestSource = useRef(source);

  const reload = useCallback(async () => {
    const { signal } = startLoad();
    setState(({ result }) => ({ fetching: true, result }));
    try {
      const { current } = latestSource;
      const result = await (typeof current === 'function' ? (current as Operation<Result>)() : current);
      if (!signal.aborted) setState({ fetching: false, result });
    } catch (error) {
      if (!signal.aborted) setState(({ result }) => ({ fetching: false, error, result }));
    }
  }, [startLoad]);

  useEffect(() => {
    latestSource.current = source;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what its source depends on
  useEffect(() => void (startsByItself && reload()), dependencies);

  return { ...state, reload };
}
