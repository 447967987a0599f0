export { ActionSheet } from './ActionSheet';
export { MessageBanner } from './MessageBanner';
export { RequestCard, type RequestCardRecord, RequestStatus } from './RequestCard';
export { Warning } from './Warning';
