/**
 * String constants shared across the package: keys, suffixes and codes, with no logic.
 * KV_CONFIG_APP_NAME is the app under which useRemoteConfig looks up its values, and
 * SALARIED_EMPLOYEE is the code that the clock-in check and the fallback layout compare with.
 */
export const REDUX_STORE_KEY = 'metrics';
export const REDUX_ACTION_NAMESPACE = 'metrics';
export const ANALYTICS_LOG_KEY = 'metrics';
/** The same under its old spelling. */
export const ANALTYICS_LOG_KEY = ANALYTICS_LOG_KEY;
export const KV_CONFIG_APP_NAME = 'Metrics';
export const METRICS_API_SERVICE_KEY = 'metrics-miniApp';

export const READ_REQUEST_SUFFIX = '_READ_REQUEST';
export const READ_SUCCESS_SUFFIX = '_READ_SUCCESS';
export const READ_FAILURE_SUFFIX = '_READ_FAILURE';
export const ANALYTICS_REQUEST_EVENT_SUFFIX = 'req';
export const ANALYTICS_SUCCESS_EVENT_SUFFIX = 'suc';
export const ANALYTICS_FAILURE_EVENT_SUFFIX = 'err';

export const STORE_LEVEL = 'STORE';
export const MARKET_LEVEL = 'MARKET';
export const SALARIED_EMPLOYEE = 'S';
export const HOURLY_EMPLOYEE = 'H';
export const EMPTY_VALUE_DISPLAY_STRING = 'N/A';
