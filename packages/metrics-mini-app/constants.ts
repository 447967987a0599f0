export const REDUX_STORE_KEY = 'metrics';
export const REDUX_ACTION_NAMESPACE = 'metrics';
export const ANALYTICS_LOG_KEY = 'metrics';
export const METRICS_API_SERVICE_KEY = 'metrics-miniApp';
export const EMPTY_VALUE_DISPLAY_STRING = 'N/A';
export const SALARIED_EMPLOYEE = 'S';
