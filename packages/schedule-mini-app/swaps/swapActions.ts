import { forCurrentUser, getUser } from '@velmora/global-store';
import { describeFailure } from '@velmora/logger';
import { logger } from '../library/config';
import { clearScheduleCache, expireCachedDays } from '../library/dayCache';
import type { SwapResponse } from '../library/messages';
import { acceptSwap, cancelSwap, denySwap, initiateSwap } from '../library/operations';
import type { ScheduleAssociate } from '../library/records';
import type { ShiftSwapRequestParams, SwapShift } from '../routes';
import { setRequestsRefreshNeeded } from '../state/actions';
import { getAssociate } from '../state/selectors';
import { TelemetryClient } from '../workflows/telemetry';
import { lastNameFirst } from './names';

export type SwapAction = 'submit' | 'cancel' | 'accept' | 'reject';

const EVENTS = { submit: 'SwapCreate', cancel: 'SwapCancel', accept: 'SwapAccept', reject: 'SwapReject' };

export const triggerRequestsRefresh = () => setRequestsRefreshNeeded(true);

const sides = (swappers: SwapShift, swappees: SwapShift) => ({
  swapperShiftId: swappers.scheduleId,
  swapperStartTime: swappers.startTime,
  swapeeShiftId: swappees.scheduleId,
  swappeeStartTime: swappees.startTime,
});

function send(
  action: SwapAction,
  { dropShift, pickupShift }: ShiftSwapRequestParams,
  request: ScheduleAssociate & SwapResponse,
) {
  switch (action) {
    case 'submit':
      return initiateSwap({
        ...request,
        myShiftId: dropShift.scheduleId,
        requestedIds: [pickupShift.scheduleId],
      });
    case 'cancel':
      return cancelSwap({ ...request, ...sides(dropShift, pickupShift) });
    case 'accept':
      return acceptSwap({ ...request, ...sides(pickupShift, dropShift) });
    case 'reject':
      return denySwap({ ...request, ...sides(pickupShift, dropShift) });
  }
}

/** The answer stands whether or not its message can be removed. */
async function deleteMessage({ alertId, markAsDeleted }: ShiftSwapRequestParams) {
  try {
    if (alertId) await markAsDeleted?.(alertId, true);
  } catch (error) {
    logger.warn('The message of an answered swap could not be deleted', describeFailure(error));
  }
}

/** Resolves to what came of it; "abandoned" when the user has gone meanwhile. */
export const actOnSwap = (action: SwapAction, swap: ShiftSwapRequestParams) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const associate = getAssociate(getState());
    const associateName = lastNameFirst(getUser(getState())?.displayName);
    const isDone = await send(action, swap, { ...associate, swapId: swap.swapId, associateName }).then(
      () => true,
      () => false,
    );
    if (action === 'accept') {
      if (isDone) clearScheduleCache(associate.qin ?? '').catch(() => {});
      // Perhaps only the answer was lost.
      else void expireCachedDays(associate.qin);
    }
    if (!isSameUser()) return 'abandoned';

    TelemetryClient.logEvent(EVENTS[action] + (isDone ? '' : 'Error'), {
      qin: associate.qin,
      site: associate.site,
      dropId: String(swap.dropShift.scheduleId),
      pickupId: String(swap.pickupShift.scheduleId),
      dropDate: swap.dropShift.date,
      pickupDate: swap.pickupShift.date,
    });
    const isOwnRequest = action === 'submit' || action === 'cancel';
    // Also after a failure, since perhaps only the answer was lost.
    if (isOwnRequest) dispatch(triggerRequestsRefresh());
    if (!isDone) return 'failed';

    if (!isOwnRequest) await deleteMessage(swap);
    return isSameUser() ? 'done' : 'abandoned';
  });
