/*
 * Loads an associate's requests and puts them into the store as two lists of cards. The current
 * list joins pending shift swaps with current time off, while the past list holds time off alone.
 * Both are fetched side by side, and each ends as one action, either its cards or its error, so a
 * failure of one leaves the other untouched. Results pass through `put`, which drops those that
 * are out of date.
 */
import { inLanguage, moment } from '@velmora/dates';
import { forCurrentUser, latestOnly, type PlainAction } from '@velmora/global-store';
import { describeFailure } from '@velmora/logger';
import { getLanguage } from '@velmora/texts';
import { logger } from '../library/config';
import { getMySwaps } from '../library/operations';
import type { ScheduleAssociate } from '../library/records';
import type { ShiftSwapRecord } from '../library/wireFormats';
import type { ShiftSwapRequestParams } from '../routes';
import {
  setCurrentRequests,
  setCurrentRequestsError,
  setPastRequests,
  setPastRequestsError,
  setRequestsLoading,
} from '../state/actions';
import { getAssociate } from '../state/selectors';
import type { RequestRecord } from '../state/types';
import { capitalised, showFirstNameOnly } from '../swaps/names';
import { mapGainedOrLostToShift, withClockTimes } from '../swaps/swapShifts';
import { images } from '../theme';
import { isComplete } from '../workflows/associate';
import { getFeatureFlags } from '../workflows/featureFlags';
import { getTimeOffSource } from '../workflows/timeOff';

function toSwapCard({
  lostShift,
  gainedShift,
  swappeeName,
  swapRequestId,
  lastUpdatedTimestamp,
}: ShiftSwapRecord): RequestRecord {
  // The requester's own list identifies the lost shift by `scheduleId`, so that is copied into
  // `shiftId` before the mapping; the gained shift already carries its `shiftId`.
  const data: ShiftSwapRequestParams = {
    initiate: false,
    swapee: false,
    swapId: swapRequestId,
    shiftOwnersName: showFirstNameOnly(swappeeName),
    lastUpdatedTimestamp,
    dropShift: withClockTimes(
      mapGainedOrLostToShift({ ...lostShift, shiftId: lostShift.scheduleId ?? lostShift.shiftId }),
    ),
    pickupShift: withClockTimes(mapGainedOrLostToShift(gainedShift)),
  };
  // The card is dated by the start of the lost shift, which is what the list is sorted by. Of a
  // name such as "FAMILY, GIVEN" the title uses the part after the comma and space, "GIVEN".
  return {
    requestDate: lostShift.shiftStart,
    requestIcon: images.clock,
    requestType: `Shift swap with ${capitalised(swappeeName?.split(', ')[1])}`,
    requestDescription: data.dropShift.span,
    requestStatus: 'Pending',
    requestStatusText: 'Pending: ',
    // The service writes the store's wall clock, which reading it as UTC leaves as it is.
    requestStatusDate: `Submitted ${inLanguage(moment.utc(lastUpdatedTimestamp), getLanguage()).format('l h:mma')}`,
    buttonText: 'View Details',
    requestNavParameters: { screen: 'scheduleNav.shiftSwapRequest', data },
  };
}

/** The associate's own swaps that can still be answered. */
async function fetchSwapCards(associate: ScheduleAssociate) {
  const { shiftSwaps, swapDeadline } = getFeatureFlags();
  if (!shiftSwaps) return [];
  // Both shifts must start later than this moment. With a `swapDeadline` of 120 at 10:00, a swap
  // whose earlier shift starts at 12:01 is kept, and one at exactly 12:00 is left out.
  const deadline = moment().add(swapDeadline, 'minutes');
  const { shiftSwap } = (await getMySwaps(associate)).data;
  // A missing list counts as a failure, unlike an empty one, so the screen doesn't claim that
  // there are no requests.
  if (!shiftSwap) throw new Error('The answer holds no swaps');
  return shiftSwap
    .filter(swap => swap.requestStatus === 'r')
    .filter(swap => [swap.lostShift, swap.gainedShift].every(shift => deadline.isBefore(shift.shiftStart)))
    .map(toSwapCard);
}

/**
 * Sorts a copy, since the input is read-only. A pair in which either card lacks a date compares as
 * equal.
 */
const earliestFirst = (cards: readonly RequestRecord[]) =>
  [...cards].sort((one, other) =>
    one.requestDate && other.requestDate
      ? moment(one.requestDate).unix() - moment(other.requestDate).unix()
      : 0,
  );

/**
 * Shared by all calls, so a new load outdates the one before it, wherever that was started.
 */
const startLoad = latestOnly();

/** Loads both lists. It never fails, and an earlier load that answers late is dropped. */
export const getMyRequestsAsync = (associate: ScheduleAssociate) =>
  forCurrentUser(async (dispatch, getState) => {
    // Checked before `startLoad`, so a call without a complete associate doesn't outdate a load
    // that is still running.
    if (!isComplete(associate)) return;
    const { isLatest } = startLoad();
    // Both checks run when the answer arrives: no newer load may have begun, and the store must
    // still hold the associate whose requests these are.
    const put = (action: PlainAction) =>
      isLatest() && getAssociate(getState()).qin === associate.qin && dispatch(action);
    const { getCurrentTors, getPastTors } = getTimeOffSource();
    // Being async, it turns even an error thrown directly by the loader into a rejection, which
    // the handlers below catch.
    const timeOff = async (loader: typeof getPastTors) => dispatch(loader(associate.qin));

    dispatch(setRequestsLoading());
    const current = Promise.allSettled([fetchSwapCards(associate), timeOff(getCurrentTors)])
      .then(([swaps, daysOff]) => {
        // The sources differ in weight: failed swaps turn the whole current list into an error,
        // even if the days off arrived.
        if (swaps.status === 'rejected') throw swaps.reason;
        if (daysOff.status === 'fulfilled')
          return setCurrentRequests(earliestFirst([...swaps.value, ...daysOff.value]));
        // The swaps are worth showing alone. Without any, the screen would say that there are no requests.
        if (swaps.value.length === 0) throw daysOff.reason;
        return setCurrentRequests(earliestFirst(swaps.value));
      })
      .catch(error => {
        logger.warn('Error retrieving current requests', describeFailure(error));
        return setCurrentRequestsError('Error retrieving current requests');
      });
    const past = timeOff(getPastTors)
      .then(cards => setPastRequests(earliestFirst(cards)))
      .catch(() => setPastRequestsError('Error retrieving past requests'));
    // Each `catch` has already turned a failure into an action, so `put` gets one either way.
    // Waiting for both keeps a pull's spinner turning until both lists are settled.
    await Promise.all([current.then(put), past.then(put)]);
  });
