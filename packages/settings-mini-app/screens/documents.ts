import { lazyScreen } from '@velmora/shared-navigation';

// The documents are long and rarely opened, so each comes on its own.
export const TermsOfUse = lazyScreen(async () => (await import('./TermsOfUse')).TermsOfUse);
export const ThirdPartyNotices = lazyScreen(
  async () => (await import('./ThirdPartyNotices')).ThirdPartyNotices,
);
