/*
 * Switches Do Not Disturb for the walkie-talkie and works out the mode to begin with. A switch by
 * the user goes through the outbox to KVPTT and ends in a success or failure action. The initial
 * mode is derived from the known presence and only stored. `manuallySwitched` separates the two:
 * only a manual switch is sent, and it outranks the presence.
 */
import { call, put, select, take, takeLatest } from '@velmora/global-store/effects';
import { deliver } from '@velmora/global-store/outbox';
import { describeError } from '@velmora/logger';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { isOnShow } from '@velmora/shared-navigation';
import { readFlag, storeFlag } from '../services/storedFlags';
import { DndModesEnum } from '../shared/constants';
import { isDndPresence } from '../shared/people';
import { FirebaseEvents, logEvent, logger } from '../shared/reporting';
import { getMillisecondsInHours } from '../shared/time';
import type { PttPresence } from '../shared/types';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { DndActions, type DndMode, DndSelectors } from '../state/dnd';
import { maxDndHours } from '../state/remoteConfig';
import { t } from './texts';
import { untilStopped } from './untilStopped';

const WARNING_KEY = 'pttDndActivationWarningHasBeenDisplayed';

/**
 * `startTimestamp` is null while the mode is off, so a time from an earlier activation is not
 * carried along.
 */
export const getUpdatedDndMode = (active: boolean, manuallySwitched: boolean): DndMode => ({
  active,
  manuallySwitched,
  startTimestamp: active ? Date.now() : null,
});

function* switchDndModeSubscription({ dndMode }: ReturnType<typeof DndActions.switchDndMode>) {
  const { active, manuallySwitched } = dndMode;
  if (active && !(yield* select(DndSelectors.getHasActivationWarningBeenDisplayed))) {
    // Not awaited, so that slow storage does not hold up the switch. The store is updated at once
    // either way.
    void storeFlag(WARNING_KEY, 'saved');
    yield* put(DndActions.setDndActivationWarningDisplayed(true));
  }
  // Comes after the warning step, so an activation that was not manual also marks the warning as
  // displayed.
  if (!manuallySwitched) return;

  const text = t('dndToast.walkieError', { status: t(active ? 'dndToast.offError' : 'dndToast.onError') });
  let failure: unknown;
  yield* call(deliver<void>, {
    about: 'walkie-talkie status',
    name: t('dndToast.yourStatus'),
    send: () =>
      KVPTT.updatePresence(active ? DndModesEnum.On : DndModesEnum.Off).catch(error => {
        // Kept for the code after the delivery, which chooses between success and failure by it.
        // The error is thrown on so that the outbox learns of it too.
        failure = error;
        throw error;
      }),
    replacedByNext: true,
    shownHere: true,
    shownToo: 'PttScreen',
    tell: text,
  });
  const event = { active: String(active) };
  if (!failure) {
    // Built anew, so the start time is that of the confirmed switch and not of the tap.
    yield* put(DndActions.switchDndSuccess(getUpdatedDndMode(active, manuallySwitched)));
    logger.info('User switched on Do Not Disturb', { active });
    logEvent(FirebaseEvents.PTT_WALKIE_SWITCH_SUCCESS, event);
    return;
  }
  yield* put(DndActions.switchDndFailure(String(failure)));
  // Whoever has gone on has been told there.
  if (!isOnShow('PttScreen')) yield* put(DndActions.setDndErrorDisplayed());
  logger.error('Failure when setting Do Not Disturb', describeError(failure));
  logEvent(FirebaseEvents.PTT_WALKIE_SWITCH_FAILURE, event);
}

export function getUpdatedPresenceModel(presence: PttPresence, maxHours: number): DndMode {
  // Null when the presence is not Do Not Disturb or has no change date, and the mode is then
  // inactive.
  const since = (isDndPresence(presence.imPresence) && presence.lastPresenceChangeDate?.getTime()) || null;
  // With a limit of 12, a change 3 hours ago is still active and one exactly 12 hours ago is not.
  // The start time is returned in both cases.
  const active = since !== null && getMillisecondsInHours(Date.now() - since) < maxHours;
  return { active, manuallySwitched: false, startTimestamp: since };
}

/**
 * Returns at once if presence is known, and otherwise waits for the next update, however long that
 * takes.
 */
export function* waitForPresenceData() {
  const known = yield* select(AssociateSelectors.getPresenceData);
  return known ?? (yield* take(AssociateActions.presenceDataUpdate)).presenceData;
}

/** A walkie-talkie that was switched off before the app started stays off. */
export function* checkExistingDndStatus() {
  // The wait comes before the check, because the user may switch while it lasts.
  const presence = yield* waitForPresenceData();
  // The user's own switch is newer than what the service said.
  if ((yield* select(DndSelectors.getDndMode)).manuallySwitched) return;
  yield* put(DndActions.switchDndSuccess(getUpdatedPresenceModel(presence, yield* select(maxDndHours))));
}

export function* checkIfDndActivationWarningHasBeenDisplayed() {
  yield* put(DndActions.setDndActivationWarningDisplayed(!!(yield* call(readFlag, WARNING_KEY))));
}

/**
 * A newer switch cancels the workflow of the one before, so after a quick on and off only the last
 * one writes its outcome to the store.
 */
export const walkieOffWatchers = () => [
  takeLatest(DndActions.switchDndMode, untilStopped(switchDndModeSubscription)),
];
