import { forCurrentUser, type GlobalState, getUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { tellLateFailure } from '@velmora/ui-components/lateFailures';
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
  const now = Date.now();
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

/** Each exception's last result that was sent, by its group. */
const lastResults = new Map<number | undefined, Promise<unknown>>();

/** Saves a result. An answer that comes when the person has gone on to other work leaves that alone. */
export const workedExceptionAction = (
  record: WorkedExceptionRecord,
  onSuccess: () => void,
  onFailure: () => void,
) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const { item } = record;
    const group = item.replenishGroupNumber;
    const user = getUser(getState());
    if (!user) return;
    const { startTime, scannedGtins } = getScanningInfo(getState());

    function isSameWork() {
      const work = getScanningInfo(getState());
      const isSameItem = getItem(getState()).replenishGroupNumber === group;
      return isSameItem && work.startTime === startTime && work.scannedGtins === scannedGtins;
    }

    const send = () => {
      if (!isSameUser()) throw new Error('Another user has signed in');
      return saveWorkedException(user, item, record);
    };

    // In turn: one that is held up on its way would undo the later one.
    const sent = (lastResults.get(group) ?? Promise.resolve()).then(send, send);
    lastResults.set(group, sent);
    try {
      const saved = await sent;
      if (!isSameUser()) return;
      dispatch(setLabelPrinted(item, false));
      dispatch(departmentFetchRequired(true));
      if (!isSameWork()) {
        if (saved) dispatch(setLateResult(saved));
        return;
      }
      if (saved) {
        dispatch(setCurrentItem({ item: saved }));
        dispatch(resetScannedInfo());
      }
      onSuccess();
    } catch (error) {
      exceptionLogger.error('error while saving the exception', { message: errorMessage(error) });
      // What a later result is about to replace is no loss.
      if (!isSameUser() || lastResults.get(group) !== sent) return;
      if (isSameWork()) onFailure();
      else tellLateFailure(formatTitle(item.itemDesc || item.name), t('resultNotSaved'));
    }
  });
