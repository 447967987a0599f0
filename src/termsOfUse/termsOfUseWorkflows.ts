/*
 * Remembers on the device, separately for each user, that the terms of use were accepted, and
 * holds a calling saga back until they are. The gate looks for the stored record first and opens
 * the screen when there is none. Writing the record is the job of a separate watcher on the
 * acceptance action, so that watcher must be registered for the answer to be remembered at the
 * next call.
 */
import {
  addSagas,
  createRestartableSaga,
  getOriginalUserData,
  hasValidValue,
  type SSOUser,
} from '@velmora/global-store';
import { call, select, take, takeLatest } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { storage } from '@velmora/platform/storage';
import { resetTo } from '../navigation/showScreen';
import { termsOfUseScreen } from './routes';
import { TermsOfUseTypes } from './termsOfUseActions';

// Candidates have no user id yet, and one of them must not agree for all the others.
const generateUserKey = (user?: SSOUser | null) =>
  `${hasValidValue(user?.userId) ? user?.userId : user?.emailId}_termsOfUse`;

function* fetchTermsOfUse() {
  const key = generateUserKey(yield* select(getOriginalUserData));
  try {
    return !!(yield* call(() => storage.getItem(key)));
  } catch (error) {
    logger.error('Error getting terms of use accepted', { message: errorMessage(error) });
    // A failed read counts as not accepted: the user is asked again instead of passing the gate
    // without a record.
    return false;
  }
}

function* onTermsOfUseAccepted() {
  const key = generateUserKey(yield* select(getOriginalUserData));
  try {
    yield* call(() => storage.setItem(key, 'true'));
  } catch (error) {
    logger.error('Error setting terms of use accepted', { message: errorMessage(error) });
  }
}

function* TermsOfUseSagas() {
  yield* createRestartableSaga(takeLatest(TermsOfUseTypes.TERMS_OF_USE_ACCEPTED, onTermsOfUseAccepted));
}

export const initTermsOfUseSagas = () => addSagas(TermsOfUseSagas);

export function* handleTermsOfUse() {
  if (yield* call(fetchTermsOfUse)) return;
  yield* call(resetTo, termsOfUseScreen);
  yield* take(TermsOfUseTypes.TERMS_OF_USE_ACCEPTED);
}
