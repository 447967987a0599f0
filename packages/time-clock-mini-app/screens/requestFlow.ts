export { NewTorScreen } from './NewTorScreen';
export { TorReviewScreen } from './TorReviewScreen';
export { TorSubmissionScreen } from './TorSubmissionScreen';
