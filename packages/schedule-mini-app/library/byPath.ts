/*
 * Offers the scheduling service's operations as functions that take the associate and the store
 * first and build both into the URL. Schedules and swaps live under one root, availability and the
 * last modification under another. All requests go through the shared scheduling client and so get
 * its headers, failure log and mock routing.
 */
import type { MomentInput } from '@velmora/dates';
import { path } from '@velmora/platform/http';
import { dayKey } from '@velmora/wfm-ui/dates';
import { schedulingClient } from './clients';
import { ASSOCIATES_ROOT, SCHEDULES_ROOT } from './config';
import {
  bodyOf,
  initiationOf,
  POSSIBLE_SWAPS_TIMEOUT_MS,
  requireAssociate,
  responseOf,
  type SwapRequestStatus,
  type SwapResponse,
} from './messages';
import type {
  AssociatesSchedules,
  Availability,
  Id,
  LastModification,
  OpenShifts,
  ShiftSwaps,
} from './wireFormats';

// The older form of the operations, which names the associate in the path and not in headers.

export { canImpersonate } from './operations';

const associatePath = (qin: Id, store: Id) => path`/store/${store}/qin/${qin}`;
const schedulesOf = (qin: Id, store: Id) => SCHEDULES_ROOT + associatePath(qin, store);
const recordsOf = (qin: Id, store: Id) => ASSOCIATES_ROOT + associatePath(qin, store);

/**
 * The caller gets the client's whole response here, while some of the functions below unwrap it to
 * the body.
 */
export const getVelmoraScheduleByQinNbr = (qin: Id, store: Id, startDate: string, endDate: string) =>
  schedulingClient.get<AssociatesSchedules>(`${schedulesOf(qin, store)}/assigned`, {
    params: { startDate, endDate },
  });

export const getAvailableShifts = (qin: Id, store: Id, startDate: string, endDate: string) =>
  schedulingClient.get<OpenShifts>(`${schedulesOf(qin, store)}/available`, {
    params: { startDate, endDate },
  });

export const claimAvailableShift = (qin: Id, store: Id, shiftId: Id) =>
  schedulingClient.post(schedulesOf(qin, store) + path`/shift/${shiftId}`);

export const getOfferedSwaps = (qin: Id, store: Id) =>
  schedulingClient.get<ShiftSwaps>(`${schedulesOf(qin, store)}/swapeeStatus`);

export const getMySwaps = (qin: Id, store: Id) =>
  schedulingClient.get<ShiftSwaps>(`${schedulesOf(qin, store)}/swapperStatus`);

/**
 * This search brings its own timeout instead of relying on the client's 30 seconds.
 */
export const getPossibleSwaps = (qin: Id, store: Id, shiftId: Id) =>
  schedulingClient
    .get<AssociatesSchedules>(schedulesOf(qin, store) + path`/shiftSwap/${shiftId}/available`, {
      timeout: POSSIBLE_SWAPS_TIMEOUT_MS,
    })
    .then(bodyOf);

export const initiateSwap = (qin: Id, store: Id, myShiftId: Id, requestedIds: readonly Id[]) =>
  schedulingClient.post(`${schedulesOf(qin, store)}/shiftSwap/initiate`, {
    data: initiationOf(myShiftId, requestedIds),
  });

/**
 * Fixes the status first and returns the function that sends it, so the three answers below share
 * one URL and one body. The arguments go by position, and both shift ids have the same type: the
 * compiler does not notice when they are exchanged.
 */
const respondWith =
  (requestStatus: SwapRequestStatus) =>
  (
    qin: Id,
    store: Id,
    swapId: Id,
    swapeeShiftId: Id,
    associateName: SwapResponse['associateName'],
    swapperShiftId: Id,
    swapperStartTime: SwapResponse['swapperStartTime'],
    swappeeStartTime: SwapResponse['swappeeStartTime'],
  ) => {
    const response = {
      swapId,
      swapeeShiftId,
      associateName,
      swapperShiftId,
      swapperStartTime,
      swappeeStartTime,
    };
    return schedulingClient.post(schedulesOf(qin, store) + path`/shifts/${swapId}/swapResponse`, {
      data: responseOf(response, requestStatus),
    });
  };

/**
 * Accepting does not settle the swap, as the status leaves it waiting for a manager.
 */
export const acceptSwap = respondWith('AwaitingManager');
export const denySwap = respondWith('RecipientDenied');
export const cancelSwap = respondWith('SenderCanceled');

export async function getLastModificationByQinNbr(qin: Id, date: MomentInput, store: Id) {
  // This stands before the URL is built, so that no request goes out when it throws. As the
  // function is async, the caller sees that as a rejected promise.
  requireAssociate(qin, store);
  const url = recordsOf(qin, store) + path`/date/${dayKey(date)}/lastModification`;
  return (await schedulingClient.get<LastModification | undefined>(url)).data;
}

export const getAvailability = (qin: Id, store: Id) =>
  schedulingClient.get<Availability>(`${recordsOf(qin, store)}/availability`).then(bodyOf);
