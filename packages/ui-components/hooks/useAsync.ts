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
  const latest = useRef({ source, load: 0 });

  const reload = useCallback(async () => {
    const load = ++latest.current.load;
    setState(({ result }) => ({ fetching: true, result }));
    try {
      const { source } = latest.current;
      const result = await (typeof source === 'function' ? (source as Operation<Result>)() : source);
      if (load === latest.current.load) setState({ fetching: false, result });
    } catch (error) {
      if (load === latest.current.load) setState(({ result }) => ({ fetching: false, error, result }));
    }
  }, []);

  useEffect(() => {
    latest.current.source = source;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what its source depends on
  useEffect(() => void (startsByItself && reload()), dependencies);

  return { ...state, reload };
}
