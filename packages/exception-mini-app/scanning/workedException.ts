import { forCurrentUser, type GlobalState, getUser } from '@velmora/global-store';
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

/** Saves a result. An answer that comes when the person has gone on to another item leaves that one alone. */
export const workedExceptionAction = (
  record: WorkedExceptionRecord,
  onSuccess: () => void,
  onFailure: () => void,
) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const { item } = record;
    const user = getUser(getState());
    if (!user) return;
    const { startTime } = getScanningInfo(getState());
    const isSameItem = () =>
      isSameUser() && getItem(getState()).replenishGroupNumber === item.replenishGroupNumber;

    try {
      const saved = await saveWorkedException(user, item, record);
      if (saved) dispatch(isSameItem() ? setCurrentItem({ item: saved }) : setLateResult(saved));
      if (saved && isSameItem() && getScanningInfo(getState()).startTime === startTime)
        dispatch(resetScannedInfo());
      dispatch(setLabelPrinted(item, false));
      dispatch(departmentFetchRequired(true));
    } catch (error) {
      exceptionLogger.error('error while saving the exception', { message: errorMessage(error) });
      if (isSameItem()) onFailure();
      return;
    }
    if (isSameItem()) onSuccess();
  });
