/*
 * Decides after a sign-in whether the current user still has to see the news of this app version,
 * and opens the modal if so. The check ends with a completion action at once when there is nothing
 * to show or something fails; otherwise the open modal takes over that duty. A stored key per user
 * and version keeps the news from returning.
 */
import type { NavigationState, PartialState } from '@react-navigation/native';
import {
  ActionTypes,
  addSagas,
  createRestartableSaga,
  type GlobalState,
  getIsPreHire,
  getUserId,
  StartupTypes,
} from '@velmora/global-store';
import { call, delay, put, race, select, take, takeLatest } from '@velmora/global-store/effects';
import { describeError, logger } from '@velmora/logger';
import { device } from '@velmora/platform/device';
import { entriesOf } from '@velmora/platform/http';
import { bestEffortStorage } from '@velmora/platform/storage';
import { navContainerProps, navigate } from '@velmora/shared-navigation';
import { WhatsNewModal } from './lazyScreens';
import { WhastNewActionCreators } from './whatsNewActions';

const MODAL_ROUTE = 'WhatsNewModal';

const getWhatsNewAsyncKey = (state: GlobalState) =>
  `${getUserId(state)}_${device.appVersion}_acknowledgedWhatsNew`;

/**
 * Searches routeNames too, so a registered route counts before it is opened. Nested navigators are
 * reached through route.state; one without state yet counts as not knowing the route.
 */
const knowsModalRoute = (state?: NavigationState | PartialState<NavigationState>): boolean =>
  !!state &&
  (!!state.routeNames?.includes(MODAL_ROUTE) || state.routes.some(route => knowsModalRoute(route.state)));

/** The main stack loads late. Until it is there the modal cannot open, yet the news would count as seen. */
function* waitForModalRoute() {
  const { ref } = navContainerProps;
  if (ref.isReady() && knowsModalRoute(ref.getRootState())) return;
  yield* take(StartupTypes.MINI_APP_NAV_STACK_LOADED);
  // The stack announces itself just before the navigators around it are ready.
  yield* delay(0);
}

function* fetchWhatsNew(key: string) {
  // A candidate never sees the main stack.
  if (yield* select(getIsPreHire)) return undefined;
  if ((yield* call(bestEffortStorage.getItem, key)) !== null) return undefined;
  const { getWhatsNew } = yield* call(() => import('./whatsNewContent'));
  return yield* select(getWhatsNew);
}

function* showUnseenNews() {
  const key = yield* select(getWhatsNewAsyncKey);
  const content = yield* call(fetchWhatsNew, key);
  if (!content || entriesOf<unknown>(content.whatsNew).length === 0) return false;

  // Loading comes before navigating and storing, so a failed load leaves the key unwritten and the
  // news come again at the next check.
  yield* call(WhatsNewModal.load);
  yield* call(waitForModalRoute);
  navigate(MODAL_ROUTE, content);
  yield* call(bestEffortStorage.setItem, key, 'true');
  return true;
}

function* onCheckWhatsNew() {
  try {
    // The open modal completes the check when it is closed.
    if (yield* call(showUnseenNews)) return;
  } catch (error) {
    logger.error('The news could not be shown', describeError(error));
  }
  yield* put(WhastNewActionCreators.checkWhatsNewComplete());
}

function* checkUntilSignOut() {
  // Signing out cancels a check that is still loading or waiting for the stack, so it neither
  // opens the modal nor reports completion afterwards.
  yield* race({ checked: call(onCheckWhatsNew), signedOut: take(ActionTypes.SIGN_OUT_SUCCESS) });
}

function* whatsNewSagas() {
  // A new check cancels one still running, so two checks cannot both wait for the route and open
  // the modal.
  yield* createRestartableSaga(takeLatest(WhastNewActionCreators.checkWhatsNew, checkUntilSignOut));
}

export function initWhatsNew() {
  addSagas(whatsNewSagas);
}
