import { lazyScreen } from '@velmora/shared-navigation';

// One file for the three, since they share their building blocks.
const screens = () => import('./screens');

export const WhatsNewModal = lazyScreen(async () => (await screens()).WhatsNewModal);
export const WhatsNewScreen = lazyScreen(async () => (await screens()).WhatsNewScreen);
export const FeatureRestrictionsScreen = lazyScreen(async () => (await screens()).FeatureRestrictionsScreen);
