export { FeatureRestrictionsScreen, WhatsNewModal, WhatsNewScreen } from './lazyScreens';
export { WhastNewActionCreators, WhatsNewTypes } from './whatsNewActions';
export type { WhatsNewRoutes } from './whatsNewContent';
export { initWhatsNew } from './whatsNewSagas';
