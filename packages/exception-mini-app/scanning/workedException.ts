/*
 * Builds the record of how an exception was worked, sends it to the service and brings the store
 * up to date with the answer. The record is a snapshot of the state before the sending. The action
 * notes which work was under way at the start and compares it with the state when the answer
 * comes. If they match, the server's copy becomes the current item and the scans are cleared; if
 * not, that copy is only put aside as a late result.
 */
import { type FunctionAction, type GlobalState, getUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { errorMessage } from '@velmora/logger';
import { saveWorkedException } from '../services/exceptionApi';
import { exceptionLogger } from '../services/reporting';
import {
  departmentFetchRequired,
  resetScannedInfo,
  setCurrentItem,
  setLabelPrinted,
  setLateResult,
} from '../state/actions';
import { getItem, getPrinter, getScanningInfo } from '../state/selectors';
import { t } from '../texts';
import { formatTitle } from '../texts/format';

/** What is sent of the current item. `isPlug` is as the last scan check told it. */
export function buildWorkedExceptionRecord(
  state: GlobalState,
  itemStatus: 'in_stock' | 'out',
  isPlug?: boolean,
) {
  const item = getItem(state);
  const {
    startTime,
    secondaryLocation = false,
    isRework = false,
    scannedItems = [],
    scannedGtins = [],
  } = getScanningInfo(state);
  const isInStock = itemStatus === 'in_stock';
  // One reading of the clock serves both the end time and the duration, so the two agree.
  const now = Date.now();
  // Part seconds are rounded up: a start 61,200 ms ago gives 62. Without a start time the duration
  // is 0 and `auditStartTime` stays undefined.
  return {
    item,
    exceptionWorkStatus: {
      itemStatus,
      isOut: !isInStock,
      isInStock,
      isOnShelf: isInStock && !secondaryLocation,
      isInSecondaryLocation: isInStock && secondaryLocation,
      isLabelMissing: getPrinter(state).printLabel?.[String(item.replenishGroupNumber)] ?? false,
      auditStartTime: startTime === undefined ? undefined : new Date(startTime).toISOString(),
      auditEndTime: new Date(now).toISOString(),
      isPlug,
      isReWork: isRework,
      investigationTimeInSeconds: Math.ceil((now - (startTime ?? now)) / 1000),
    },
    scannedItems,
    scannedGtins,
  };
}

export type WorkedExceptionRecord = ReturnType<typeof buildWorkedExceptionRecord>;

/**
 * Saves a result. An answer that comes when the person has gone on to other work leaves that alone. `onFailure` tells
 * of a failure on their screen.
 */
export const workedExceptionAction =
  (
    record: WorkedExceptionRecord,
    onSuccess: () => void,
    onFailure: () => void,
  ): FunctionAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { item } = record;
    const user = getUser(getState());
    if (!user) return;
    // Read before the wait, as the marks by which this piece of work is known again.
    const { startTime, scannedGtins } = getScanningInfo(getState());

    function isSameWork() {
      const work = getScanningInfo(getState());
      const isSameItem = getItem(getState()).replenishGroupNumber === item.replenishGroupNumber;
      // The arrays are compared by identity, so a new array counts as other work even if it holds
      // equal codes.
      return isSameItem && work.startTime === startTime && work.scannedGtins === scannedGtins;
    }

    const delivery = await deliver({
      about: `exception ${item.replenishGroupNumber}`,
      name: formatTitle(item.itemDesc || item.name),
      replacedByNext: true,
      send: () =>
        saveWorkedException(user, item, record).catch(error => {
          exceptionLogger.error('error while saving the exception', { message: errorMessage(error) });
          // Thrown on after logging, so that `deliver` still learns of the failure.
          throw error;
        }),
      shownHere: isSameWork,
      tell() {
        if (isSameWork()) onFailure();
        return t('resultNotSaved');
      },
    });
    if (!delivery) return;

    const saved = delivery.answer;
    // Done for a late answer too: it clears only the saved item's own entry, whichever item is
    // current now.
    dispatch(setLabelPrinted(item, false));
    dispatch(departmentFetchRequired(true));
    if (!isSameWork()) {
      if (saved) dispatch(setLateResult(saved));
      return;
    }
    // An empty answer still counts as saved: the item and its scans stay, and `onSuccess` runs all
    // the same.
    if (saved) {
      dispatch(setCurrentItem({ item: saved }));
      dispatch(resetScannedInfo());
    }
    onSuccess();
  };
