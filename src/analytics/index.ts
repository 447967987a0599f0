export { initAnalytics } from './analyticsSagas';
export { getNetworkAttributes } from './networkAttributes';
export { getReportedUser } from './reportedUser';
