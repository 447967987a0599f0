import {
  checkAndShowAvailableSurveyAction,
  getFeedbackConfig,
} from '@velmora/feedback-velmora-miniapp/surveys';
import {
  ActionTypes,
  createRestartableSaga,
  type GlobalState,
  getIsClockedIn,
  getUserPresent,
  navigateHome,
} from '@velmora/global-store';
import { call, delay, select, take, takeLatest } from '@velmora/global-store/effects';
import { getCurrentRoute, HOME_ROUTE } from '../appState';
import { WhatsNewTypes } from '../whatsNew';

const DEFAULT_WAIT_TIME = 1_800_000;

const getSurveyDelayTime = (state: GlobalState) =>
  Number(getFeedbackConfig(state).surveyDelayTimeSeconds) * 1000 || DEFAULT_WAIT_TIME;

/** A survey is only put to someone who is on the clock and not in the middle of something. */
function* startSurveyWatch() {
  // A sign-out only ends the wait: time that passes at the sign-in screen must not count for the next person.
  if (!(yield* select(getUserPresent)) || !(yield* select(getIsClockedIn))) return;
  yield* delay(yield* select(getSurveyDelayTime));
  if (getCurrentRoute() !== HOME_ROUTE) yield* take(navigateHome);
  yield* call(checkAndShowAvailableSurveyAction);
}

export function* surveySagas() {
  const triggers = [
    ActionTypes.CLOCK_CHECK_SUCCESS,
    ActionTypes.CLOCK_CHECK_ERROR,
    ActionTypes.SIGN_OUT_SUCCESS,
    WhatsNewTypes.CHECK_WHATS_NEW_COMPLETE,
  ];
  yield* createRestartableSaga(takeLatest(triggers, startSurveyWatch));
}
