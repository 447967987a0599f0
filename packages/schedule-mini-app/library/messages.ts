/*
 * Builds the bodies of swap requests and checks what goes in and comes out, without sending
 * anything itself, so the functions can be used with any form of address.
 */
import type { HttpResponse } from '@velmora/platform/http';
import type { Id } from './wireFormats';

// What a request or an answer holds is the same whether the associate stands in the headers or in the path.

export const POSSIBLE_SWAPS_TIMEOUT_MS = 60_000;

/**
 * Any status but 200 is refused, even another successful one such as 204. The rejection is a plain
 * string, not an `Error`.
 */
export function bodyOf<Data>({ status, data }: HttpResponse<Data>) {
  return status === 200 ? data : Promise.reject(`Bad status code: ${status}`);
}

export function requireAssociate(qin?: Id, site?: Id) {
  if (!qin || !site) throw new Error('Missing store or qin number in lastMod');
}

export const initiationOf = (myShiftId: Id | undefined, requestedIds: readonly (Id | undefined)[]) => ({
  swapperScheduledShiftId: myShiftId,
  requestedScheduledShiftIds: requestedIds,
});

export interface SwapResponse {
  readonly swapId?: Id;
  /** Who answers: "Family, Given". */
  readonly associateName?: string;
  readonly swapeeShiftId?: Id;
  readonly swappeeStartTime?: string;
  readonly swapperShiftId?: Id;
  readonly swapperStartTime?: string;
}

export type SwapRequestStatus = 'AwaitingManager' | 'RecipientDenied' | 'SenderCanceled';

/**
 * The two ids are sent as text, 3 as "3", while the swapper's shift id goes out as it came.
 */
export const responseOf = (response: SwapResponse, requestStatus: SwapRequestStatus) => ({
  swapRequestId: String(response.swapId),
  swappeeScheduledShiftId: String(response.swapeeShiftId),
  requestStatus,
  associateName: response.associateName,
  swapperShiftId: response.swapperShiftId,
  swapperStartTime: response.swapperStartTime,
  swappeeStartTime: response.swappeeStartTime,
});
