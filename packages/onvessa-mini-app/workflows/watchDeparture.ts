import { ActionTypes, getIsPreHire, getUserEmailId, USER_CHANGED_ACTIONS } from '@velmora/global-store';
import { select, takeEvery } from '@velmora/global-store/effects';
import { endSession, getSession } from '../services/session';

function* endSessionOfFormerUser() {
  const session = getSession();
  const isSamePerson = !session || session.emailId === (yield* select(getUserEmailId));
  if (!isSamePerson || !(yield* select(getIsPreHire))) endSession();
}

/** The shell may sign a candidate out too, even before the onboarding has loaded in this run of the app. */
export function* watchDeparture() {
  yield* takeEvery([ActionTypes.SIGN_OUT_SUCCESS, ...USER_CHANGED_ACTIONS], endSessionOfFormerUser);
}
