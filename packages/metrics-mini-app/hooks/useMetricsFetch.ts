/*
 * Runs one GET for an entity and returns its state to the calling hook. The configuration status
 * in the store both gates the request and, as a dependency of useAsync, lets it run anew when the
 * status changes.
 */
import { useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import metricsApi, { type EntityKey } from '../services/entities';
import { doAsyncGET, getResponseData, type PathValues, type QueryValues } from '../services/metricsApi';
import { MetricsConfigSelectors } from '../state/metricsConfig';

export interface QueryState<Body = unknown> {
  readonly fetching: boolean;
  readonly error?: unknown;
  readonly result?: Body;
  readonly reload: () => unknown;
}

/** Waits while the configuration is fetched, and loads each time that has ended, however it did. */
export function useMetricsFetch<Body>(
  entityKey: EntityKey,
  query: QueryValues,
  pathValues: PathValues,
  enabled = true,
): QueryState<Body> {
  const ignoreCache = useSelector(MetricsConfigSelectors.ignoreCacheForMetricsData);
  const status = useSelector(MetricsConfigSelectors.getStatus);
  const state = useAsync(
    () =>
      doAsyncGET(metricsApi, entityKey, query, pathValues, getResponseData<Body>, { cache: { ignoreCache } }),
    [status, enabled],
    enabled && status !== 'loading',
  );
  // An error drops the result, so a caller never gets both and need not decide between them.
  return state.error ? { ...state, result: undefined } : state;
}
