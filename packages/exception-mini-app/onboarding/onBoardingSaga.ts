/*
 * Answers each onboarding check by reading the stored acknowledgement and putting the welcome
 * flag. A newer check cancels one still running.
 */
import { getUserSiteId, whileSameUser } from '@velmora/global-store';
import { call, put, select, takeLatest } from '@velmora/global-store/effects';
import { APP_NAME, ON_BOARDING_ACK } from '../constants';
import { ExceptionStorage } from '../services/ExceptionStorage';
import { logEvent } from '../services/reporting';
import { checkOnboardingAck, setSessionId, showWelcomeScreen } from '../state/actions';

/**
 * Random is below 1, so results run from 100000 to 999999; 0.5 gives 550000.
 */
const sixDigits = () => Math.floor(100_000 + 900_000 * Math.random());

/** A device that has been through the cards opens on the departments, in a new working session. */
function* checkAcknowledgement() {
  const isAcknowledged = yield* call(() => ExceptionStorage.get(ON_BOARDING_ACK));
  if (isAcknowledged) {
    const siteId = yield* select(getUserSiteId);
    yield* put(setSessionId([APP_NAME, siteId, Date.now(), sixDigits()].join('_')));
    logEvent('dept_screen_loaded');
  }
  // Put last, so the session ID is in the state before the departments appear.
  yield* put(showWelcomeScreen(!isAcknowledged));
}

export function* onBoardingSaga() {
  yield* takeLatest(checkOnboardingAck, whileSameUser(checkAcknowledgement));
}
