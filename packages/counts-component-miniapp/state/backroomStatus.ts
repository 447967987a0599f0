/*
 * Keeps the progress and result of the backroom lookup in the store. A request is followed by
 * success or failure, and a clear brings back the start. Every new state is built from
 * `INITIAL_STATE`, so at most one of the three flags is true. A stored response is what makes
 * `useCountFlow` ask for earlier counts.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import type { BackroomStatusRecord } from '../services/records';

export const { types: BackroomStatusTypes, creators: BackroomStatusActions } = defineActions(
  'countsComponent/backroomStatus/',
  {
    // Group and department come straight from the item's record, where they may be missing,
    // numbers or text.
    backroomStatusRequest: (gtin: string, replGroup?: number | string, department?: number | string) => ({
      gtin,
      replGroup,
      department,
    }),
    backroomStatusSuccess: (response: BackroomStatusRecord) => ({ response }),
    backroomStatusFailure: (error: string) => ({ error }),
    backroomStatusClear: noFields,
  },
);

const INITIAL_STATE = {
  backroomStatusFetching: false,
  backroomStatusSuccess: false,
  backroomStatusError: false,
  backroomStatusErrorMsg: '',
  backroomStatusResponse: null as BackroomStatusRecord | null,
};

export function BackroomStatusReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof BackroomStatusActions>,
): typeof INITIAL_STATE {
  switch (action.type) {
    case BackroomStatusTypes.BACKROOM_STATUS_REQUEST:
      // Drops the previous response too, so a new lookup cannot be taken for an answered one.
      return { ...INITIAL_STATE, backroomStatusFetching: true };
    case BackroomStatusTypes.BACKROOM_STATUS_SUCCESS:
      return { ...INITIAL_STATE, backroomStatusSuccess: true, backroomStatusResponse: action.response };
    case BackroomStatusTypes.BACKROOM_STATUS_FAILURE:
      return { ...INITIAL_STATE, backroomStatusError: true, backroomStatusErrorMsg: action.error };
    case BackroomStatusTypes.BACKROOM_STATUS_CLEAR:
      // The same object each time, so clearing a clear state changes nothing for selectors.
      return INITIAL_STATE;
    default:
      return state;
  }
}
