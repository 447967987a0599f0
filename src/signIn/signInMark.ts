import { call, select } from '@velmora/global-store/effects';
import { bestEffortStorage } from '@velmora/platform/storage';
import { SSOPingFedEvents, ssoEventEmitter } from '@velmora/sso-connector';
import { getSignedInPerson, idOfPerson } from './signedInPerson';

// Someone who has just given their password is not asked for the PIN as well. Anyone can press "Sign in", so the
// stored mark counts only together with the sign-on component's word, and that never outlives the process.

export const VELMORA_SIGN_IN = 'velmora_sign_in';

let authenticatedPerson: string | undefined;

export function watchInteractiveSignIns() {
  ssoEventEmitter.addListener(SSOPingFedEvents.name, event => {
    if (event.action === SSOPingFedEvents.types.authSuccess) authenticatedPerson = idOfPerson(event);
  });
}

export function forgetInteractiveSignIn() {
  authenticatedPerson = undefined;
}

export function markSignInPress() {
  forgetInteractiveSignIn();
  void bestEffortStorage.setItem(VELMORA_SIGN_IN, 'true');
}

export function* hasJustSignedIn() {
  const mark = yield* call(bestEffortStorage.getItem, VELMORA_SIGN_IN);
  return !!mark && !!authenticatedPerson && authenticatedPerson === (yield* select(getSignedInPerson));
}

export async function removeSignInMark() {
  forgetInteractiveSignIn();
  await bestEffortStorage.removeItem(VELMORA_SIGN_IN);
}
