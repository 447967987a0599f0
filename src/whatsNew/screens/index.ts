export { FeatureRestrictionsScreen } from './FeatureRestrictionsScreen';
export { WhatsNewModal } from './WhatsNewModal';
export { WhatsNewScreen } from './WhatsNewScreen';
