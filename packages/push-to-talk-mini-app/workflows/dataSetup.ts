import { all, call, delay, put, race, select, take } from '@velmora/global-store/effects';
import { NetworkTypeEnum } from '../shared/constants';
import { logger } from '../shared/reporting';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { getAssociateModel, isClockStatusMissing, isOffTheClock } from '../state/coreState';
import { GroupsActions } from '../state/groups';
import { SpeechActions } from '../state/speech';
import { initPushToTalk, waitForDLXConfig } from './engine';
import { getPttGroups } from './groups';
import { onNetworkChange, waitForNetworkReady } from './network';
import { checkIfOnboardingHasBeenDisplayed, loadSelectedFilter } from './preferences';
import { fetchVoiceMessages, readAndroidPermissions } from './receiving';
import { getAssociateList, getAssociatePresenceData } from './roster';
import { getSasToken } from './sasToken';
import { checkIfDndActivationWarningHasBeenDisplayed } from './walkieOff';

/** Whoever is clocked in should not miss much when the time clock does not answer. */
const CLOCK_STATUS_MS = 5000;

/** On a slow line the app is there first, and most people open it to clock in: they need nothing of this yet. */
function* waitForClockStatus() {
  while (yield* select(isClockStatusMissing)) yield* take('*');
}

/** All that the tab needs to say "You are clocked out". No service is asked. */
export function* showClockedOut() {
  yield* checkIfOnboardingHasBeenDisplayed();
  const entry = (yield* select(AssociateSelectors.getCurrentAssociate)) ?? (yield* select(getAssociateModel));
  yield* put(AssociateActions.currentAssociateUpdate({ ...entry, clockedIn: false }));
}

/** Loads what the walkie-talkie shows, and then starts the engine. */
export function* initDataSetup() {
  logger.info('Initiating PTT Data setup');
  yield* put(SpeechActions.dataLoading(true));
  // The external addresses serve on the store's network too.
  yield* onNetworkChange({ networkType: NetworkTypeEnum.external });
  yield* waitForDLXConfig();
  yield* race({ told: call(waitForClockStatus), late: delay(CLOCK_STATUS_MS) });

  if (yield* select(isOffTheClock)) {
    yield* showClockedOut();
    return yield* put(SpeechActions.dataLoading(false));
  }

  yield* put(SpeechActions.expectEngine(true));
  yield* waitForNetworkReady();
  yield* all([
    call(getAssociateList),
    call(getAssociatePresenceData),
    call(getPttGroups, { setReady: true }),
    call(getSasToken),
    call(fetchVoiceMessages),
    call(readAndroidPermissions),
    call(checkIfOnboardingHasBeenDisplayed),
  ]);
  // In a second set-up, the groups may have come while the presence record was still the former one.
  yield* put(GroupsActions.loadActiveGroups());
  yield* put(SpeechActions.dataLoading(false));

  yield* all([
    call(checkIfDndActivationWarningHasBeenDisplayed),
    call(loadSelectedFilter),
    call(initPushToTalk),
  ]);
}
