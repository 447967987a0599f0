import {
  ActionTypes,
  getUser,
  isPreHire,
  type SSOUser,
  ssoActionCreators,
  USER_CHANGED_ACTIONS,
} from '@velmora/global-store';
import {
  all,
  call,
  cancel,
  fork,
  race,
  select,
  spawn,
  take,
  takeLatest,
} from '@velmora/global-store/effects';
import { clearImpersonation } from '@velmora/impersonation-mini-app/stored';
import { errorMessage, logger } from '@velmora/logger';
import { isHeldByOtherTab } from '@velmora/platform/signOn';
import { waitForAccessible } from '../appBlocking/appAccess';
import { lockNavigation } from '../navigation/navigationLock';
import { openScreen, resetTo, waitForRoute } from '../navigation/showScreen';
import { pinPromptFlow } from '../pin/pinWorkflows';
import { errorScreen } from '../signIn/routes';
import { getSignedInPerson } from '../signIn/signedInPerson';
import { forgetInteractiveSignIn } from '../signIn/signInMark';
import { captureMissedMiniAppEvents } from './captureMissedMiniAppEvents';
import { handleSignIn } from './handleSignIn';

const { signInError, signInSuccess, startImpersonation } = ssoActionCreators;

/** These only say that nobody is signed in. */
const isSilentSignInError = (error: unknown) =>
  /get user failed|no user signed in/i.test(errorMessage(error));

function* handleSignInFailure({ payload }: ReturnType<typeof signInError>) {
  if (!isSilentSignInError(payload)) yield* call(openScreen, errorScreen);
}

function* waitForSignIn() {
  const failures = yield* takeLatest(signInError, handleSignInFailure);
  yield* take([signInSuccess, startImpersonation]);
  yield* cancel(failures);
}

/** Runs for as long as one person is signed in. The remote switch interrupts it, and it begins anew. */
function* signedInFlow() {
  yield* fork(captureMissedMiniAppEvents);
  while (true) {
    lockNavigation();
    yield* race({
      working: all([call(handleSignIn), call(pinPromptFlow)]),
      switchedOff: call(waitForAccessible, false),
    });
    // Whoever holds the device when the app comes back may be someone else.
    lockNavigation();
    forgetInteractiveSignIn();
    yield* call(waitForAccessible, true);
    yield* call(waitForRoute, 'login');
  }
}

/** Waits until the person leaves, and says whether another one has taken their place without a sign-out. */
function* waitForDeparture() {
  let person = yield* select(getSignedInPerson);
  while (true) {
    const { type } = yield* take([ActionTypes.SIGN_OUT_SUCCESS, ...USER_CHANGED_ACTIONS]);
    if (type === ActionTypes.SIGN_OUT_SUCCESS) return false;
    const current = yield* select(getSignedInPerson);
    // An impersonation names the person behind it one action after it starts.
    person ??= current;
    if (current && current !== person) return true;
  }
}

function* handleSignOut(user: SSOUser | null) {
  lockNavigation();
  try {
    yield* call(resetTo, 'login');
    if (!isPreHire(user?.userType) && !(yield* call(isHeldByOtherTab))) yield* call(clearImpersonation);
  } catch (error) {
    logger.error('The sign-out could not be finished', { message: errorMessage(error) });
  }
}

export function* loginFlow() {
  let isSignedIn = false;
  while (true) {
    if (!isSignedIn) yield* call(waitForSignIn);
    const user = yield* select(getUser);
    const flow = yield* spawn(signedInFlow);
    isSignedIn = yield* call(waitForDeparture);
    yield* cancel(flow);
    yield* fork(handleSignOut, user);
  }
}
