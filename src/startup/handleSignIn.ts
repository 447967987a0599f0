import {
  getIsImpersonated,
  getIsPreHire,
  getShouldPromptForSite,
  getUser,
  getUserType,
  StartupTypes,
} from '@velmora/global-store';
import { call, fork, join, put, select, take } from '@velmora/global-store/effects';
import { describeError, logger } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';
import { connectedSSO, SSO_APP } from '@velmora/sso-connector';
import { waitForCurrentAppConfig } from '../config';
import { loadUserTree } from '../main/UserRootNav';
import { releaseHeldNavigation, unlockNavigation } from '../navigation/navigationLock';
import { hideSplashScreen } from '../navigation/options';
import { loadScreen } from '../navigation/rootScreen';
import { resetTo } from '../navigation/showScreen';
import { handlePermissions } from '../permissions/permissionWorkflows';
import { handlePinCode } from '../pin/pinWorkflows';
import { pinAccessScreen } from '../pin/routes';
import { signOut } from '../signIn/signOut';
import { handleTermsOfUse } from '../termsOfUse/termsOfUseWorkflows';
import { UpdateCheckActionCreators, UpdateCheckTypes } from '../updates';
import { WhastNewActionCreators, WhatsNewTypes } from '../whatsNew';

function* promptForSiteId() {
  hideSplashScreen();
  telemetry.logEvent(SSO_APP, 'site_id_opened');
  const siteId = yield* call(connectedSSO.promptUserForSite, yield* select(getUser));
  telemetry.logEvent(SSO_APP, 'site_id_submitted', { site_id: siteId });
}

function* handleSiteIdPrompt() {
  // The answer comes as a sign-in, which would turn a viewed associate into the signed-in user.
  if (yield* select(getIsImpersonated)) return;
  if (yield* select(getShouldPromptForSite)) yield* call(promptForSiteId);
}

/** Runs while the person answers the prompts. What cannot be fetched now is tried again once it is shown. */
function* loadMainScreens() {
  const userType = yield* select(getUserType);
  // On a slow line the PIN pad must not share it with them.
  yield* call(loadScreen, pinAccessScreen);
  yield* call(() => loadUserTree(userType).catch(() => {}));
}

function* releaseNavigationOnMainStack() {
  yield* take(StartupTypes.MINI_APP_NAV_STACK_LOADED);
  releaseHeldNavigation();
}

function* handleInitialPrompts() {
  yield* put(UpdateCheckActionCreators.checkForUpdates());
  yield* take(UpdateCheckTypes.CHECK_FOR_UPDATES_COMPLETE);
  yield* put(WhastNewActionCreators.checkWhatsNew());
  yield* take(WhatsNewTypes.CHECK_WHATS_NEW_COMPLETE);
}

/** Walks the signed-in person through the start-up prompts to the main screens. */
export function* handleSignIn() {
  try {
    yield* call(handleSiteIdPrompt);
    if (!(yield* select(getIsPreHire))) yield* call(waitForCurrentAppConfig);
    const mainScreens = yield* fork(loadMainScreens);
    yield* call(handleTermsOfUse);
    yield* call(handlePermissions);
    yield* call(handlePinCode);
    yield* join(mainScreens);
    unlockNavigation();
    yield* fork(releaseNavigationOnMainStack);
    yield* call(resetTo, 'main');
    yield* fork(handleInitialPrompts);
  } catch (error) {
    // Someone who stayed signed in here could neither get in nor sign in anew.
    logger.error('The sign-in could not be finished', describeError(error));
    yield* call(signOut);
  }
}
