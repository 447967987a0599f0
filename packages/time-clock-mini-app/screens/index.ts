/*
 * Exports the folder's screens as lazy ones, so that importing this index does not load their
 * code. The steps of a request share one import and therefore one module.
 */
import { lazyScreen } from '@velmora/shared-navigation';

/**
 * Merges the inbox route into the navigation library's own Routes interface, so its name and
 * parameters are type checked there.
 */
declare module '@velmora/shared-navigation' {
  interface Routes {
    torInbox: { readonly NavProps: { readonly customPayload?: object } };
  }
}

export const TimeClockScreen = lazyScreen(async () => (await import('./TimeClockScreen')).TimeClockScreen);
export const TimeClockTabs = lazyScreen(async () => (await import('./TimeClockTabs')).TimeClockTabs);

// The three steps of a request come together: whoever has begun one can finish it.
const requestFlow = () => import('./requestFlow');

export const NewTorScreen = lazyScreen(async () => (await requestFlow()).NewTorScreen);
export const TorSubmissionScreen = lazyScreen(async () => (await requestFlow()).TorSubmissionScreen);
export const TorReviewScreen = lazyScreen(async () => (await requestFlow()).TorReviewScreen);
export const TorInboxScreen = lazyScreen(async () => (await import('./TorInboxScreen')).TorInboxScreen);
