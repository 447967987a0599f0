import { lazyScreen } from '@velmora/shared-navigation';
import { emptyPlace } from '@velmora/ui-components/emptyPlace';

export const TimeClockScreen = lazyScreen(async () => (await import('./TimeClockScreen')).TimeClockScreen);
export const TimeClockTabs = lazyScreen(async () => (await import('./TimeClockTabs')).TimeClockTabs);

export const NewTorScreen = emptyPlace('timeOff');
export const TorSubmissionScreen = emptyPlace('timeOff');
export const TorReviewScreen = emptyPlace('timeOff');
export const TorInboxScreen = emptyPlace('timeOff');
