import { describeError, logger } from '@velmora/logger';
import type { BreadCrumbs } from './routes';
import { rememberScreen } from './services/rememberScreen';
import { addReducersToStore } from './state/slice';

// The shell's survey timer loads this entry point at the start of the app: the slice, and nothing else.
export { getFeedbackConfig } from './state/config';

/** Lets a survey pop up if one is due. It never rejects: the next report of the clock brings another try. */
export async function checkAndShowAvailableSurveyAction(breadCrumbs?: BreadCrumbs) {
  const isStillHere = rememberScreen();
  try {
    await (await import('./checkForPopup')).checkForPopup(isStillHere, breadCrumbs);
  } catch (error) {
    logger.warn('The survey check could not run', describeError(error));
  }
}

addReducersToStore();
