export { RequestStatus } from '../requestStatus';
export { ActionSheet } from './ActionSheet';
export { MessageBanner } from './MessageBanner';
export { RequestCard, type RequestCardRecord } from './RequestCard';
export { Warning } from './Warning';
