export { initAnalytics } from './analyticsSagas';
export { loadPseudonyms } from './loadPseudonyms';
export { getNetworkAttributes } from './networkAttributes';
export { getReportedUser } from './reportedUser';
