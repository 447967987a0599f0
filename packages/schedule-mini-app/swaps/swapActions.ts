/*
 * Submits, cancels, accepts or rejects a shift swap for the current user. `actOnSwap` hands the
 * request to the outbox's `deliver`, whose callback picks the operation and tidies the cache and
 * the message after a success. Telemetry and the refresh of the requests follow once the delivery
 * has settled.
 */
import { forCurrentUser, getUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { describeFailure } from '@velmora/logger';
import { formatDate } from '@velmora/wfm-ui/dates';
import { logger } from '../library/config';
import { clearScheduleCache, expireCachedDays } from '../library/dayCache';
import type { SwapResponse } from '../library/messages';
import { acceptSwap, cancelSwap, denySwap, initiateSwap } from '../library/operations';
import type { ScheduleAssociate } from '../library/records';
import type { ShiftSwapRequestParams, SwapShift } from '../routes';
import { setRequestsRefreshNeeded } from '../state/actions';
import { getAssociate } from '../state/selectors';
import { t } from '../texts';
import { TelemetryClient } from '../workflows/telemetry';
import { lastNameFirst } from './names';

/**
 * A new action needs an entry in both tables below and a case in `send`.
 */
export type SwapAction = 'submit' | 'cancel' | 'accept' | 'reject';

const EVENTS = { submit: 'SwapCreate', cancel: 'SwapCancel', accept: 'SwapAccept', reject: 'SwapReject' };

const FAILURES = {
  submit: 'shiftSwapDetails.error_requesting_swap',
  cancel: 'shiftSwapDetails.error_cancelling_swap',
  accept: 'shiftSwapDetails.error_accepting_swap',
  reject: 'shiftSwapDetails.error_denying_swap',
} as const;

export const triggerRequestsRefresh = () => setRequestsRefreshNeeded(true);

/**
 * The swapper is the one who asked for the swap, whoever is acting now. Say one associate offers
 * shift 11 for another's 22. The first cancels with 11 as the drop and 22 as the pickup; the
 * second accepts with 22 as the drop and 11 as the pickup. `send` turns the arguments round for
 * answers, so both requests name 11 as the swapper's.
 */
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
    // A swap that was not opened from a message has no `alertId`, and nothing is deleted.
    if (alertId) await markAsDeleted?.(alertId, true);
  } catch (error) {
    logger.warn('The message of an answered swap could not be deleted', describeFailure(error));
  }
}

/** Resolves to whether the service has taken it. `tellHere` shows a failure on the screen of now. */
export const actOnSwap = (
  action: SwapAction,
  swap: ShiftSwapRequestParams,
  tellHere: (text: string) => void,
) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    // Read before the delivery begins, so the request keeps naming the associate for whom it was
    // made.
    const associate = getAssociate(getState());
    const associateName = lastNameFirst(getUser(getState())?.displayName);
    const isOwnRequest = action === 'submit' || action === 'cancel';

    const delivery = await deliver({
      about: `shift ${swap.dropShift.scheduleId}`,
      name: t('outbox.swap', { day: formatDate(swap.dropShift.date, '[FFFF]') }),
      // The name of this method is not in scope inside it, so the call below reaches the module's
      // own `send`.
      async send() {
        try {
          await send(action, swap, { ...associate, swapId: swap.swapId, associateName });
        } catch (error) {
          // Perhaps only the answer was lost.
          if (action === 'accept') void expireCachedDays(associate.qin);
          // Passed on so that `deliver` learns of the failure.
          throw error;
        }
        // An accepted swap changes the schedule, so the cached one has to go. This is not awaited,
        // and an error in it does not turn a successful answer into a failed one.
        if (action === 'accept') clearScheduleCache(associate.qin ?? '').catch(() => {});
        // Only answers have a message to remove, and it is left alone once another user has taken
        // over.
        if (!isOwnRequest && isSameUser()) await deleteMessage(swap);
      },
      tell: t(FAILURES[action]),
      tellHere,
    });
    // The event and the refresh below are skipped when someone else is signed in by now.
    if (!isSameUser()) return false;

    // A failed submission is logged as "SwapCreateError".
    TelemetryClient.logEvent(EVENTS[action] + (delivery ? '' : 'Error'), {
      qin: associate.qin,
      site: associate.site,
      dropId: String(swap.dropShift.scheduleId),
      pickupId: String(swap.pickupShift.scheduleId),
      dropDate: swap.dropShift.date,
      pickupDate: swap.pickupShift.date,
    });
    // Also after a failure, since perhaps only the answer was lost.
    if (isOwnRequest) dispatch(triggerRequestsRefresh());
    return !!delivery;
  });
