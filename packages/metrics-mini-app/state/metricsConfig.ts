/*
 * Holds how the last configuration fetch went, the department numbers it brought and whether
 * figures may come from the cache. Each action passes through the reducer to one small case
 * function, and the selectors read the result. The layout itself is not kept in this state.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import { REDUX_ACTION_NAMESPACE } from '../constants';
import type { Status } from '../enums';
import type { MetricsLayoutConfig } from '../services/metricsStorage';

interface MetricsConfigState {
  /** Of the last fetch of the configuration. The cards load again whenever one has ended. */
  readonly status: Status;
  /**
   * Set when a fetch starts and left alone by its success or failure.
   */
  readonly ignoreCacheForMetricsData: boolean;
  readonly departmentNumbers?: readonly number[];
}

/**
 * Optional because the reducer joins the store at run time, so a selector can run before the slice
 * exists.
 */
declare module '@velmora/global-store' {
  interface GlobalState {
    readonly metrics?: { readonly metricsConfig: MetricsConfigState };
  }
}

export const { types: MetricsConfigTypes, creators: MetricsConfigActions } = defineActions(
  `${REDUX_ACTION_NAMESPACE}/`,
  {
    metricsConfigFetch: (ignoreCacheForMetricsConfig: boolean, ignoreCacheForMetricsData: boolean) => ({
      ignoreCacheForMetricsConfig,
      ignoreCacheForMetricsData,
    }),
    metricsConfigSuccess: (departmentNumbers?: readonly number[]) => ({ departmentNumbers }),
    metricsConfigError: noFields,
    metricsConfigFromCache: (metricsConfig: MetricsLayoutConfig) => ({ metricsConfig }),
  },
);

const INITIAL_STATE: MetricsConfigState = {
  status: 'idle',
  ignoreCacheForMetricsData: true,
  departmentNumbers: [],
};

/**
 * With no field named, `Pick` asks for nothing, so such a case accepts an action without fields.
 */
type Case<Field extends keyof MetricsConfigState = never> = (
  state: MetricsConfigState,
  fields: Pick<MetricsConfigState, Field>,
) => MetricsConfigState;

/**
 * The earlier department numbers stay while loading, and after a failure too. Only a success
 * replaces them.
 */
export const metricsConfigFetching: Case<'ignoreCacheForMetricsData'> = (
  state,
  { ignoreCacheForMetricsData },
) => ({ ...state, status: 'loading', ignoreCacheForMetricsData });
export const metricsConfigSuccess: Case<'departmentNumbers'> = (state, { departmentNumbers }) => ({
  ...state,
  status: 'succeeded',
  departmentNumbers,
});
export const metricsConfigError: Case = state => ({ ...state, status: 'failed' });

export function MetricsConfigReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof MetricsConfigActions>,
): MetricsConfigState {
  switch (action.type) {
    case MetricsConfigTypes.METRICS_CONFIG_FETCH:
      return metricsConfigFetching(state, action);
    case MetricsConfigTypes.METRICS_CONFIG_SUCCESS:
      return metricsConfigSuccess(state, action);
    case MetricsConfigTypes.METRICS_CONFIG_ERROR:
      return metricsConfigError(state, action);
    default:
      // The same object goes back, so an unrelated action does not look like a change.
      return state;
  }
}

/**
 * Falls back to one shared object, so repeated reads before the slice exists give the same array
 * of department numbers.
 */
const getMetricsConfig = (state: GlobalState) => state.metrics?.metricsConfig ?? INITIAL_STATE;

export const MetricsConfigSelectors = {
  getMetricsConfig,
  getStatus: (state: GlobalState) => getMetricsConfig(state).status,
  getDepartmentNumbers: (state: GlobalState) => getMetricsConfig(state).departmentNumbers,
  ignoreCacheForMetricsData: (state: GlobalState) => getMetricsConfig(state).ignoreCacheForMetricsData,
};
