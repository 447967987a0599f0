import { type ActionOf, defineActions, noFields } from '@velmora/global-store';

export const { types: LateFailureTypes, creators: LateFailureActions } = defineActions(
  'countsComponent/lateFailure/',
  {
    countFailedLate: (itemName: string, error: string) => ({ itemName, error }),
    lateFailureClear: noFields,
  },
);

/** The item whose count failed after its sheet had gone, until the associate has been told. */
export function LateFailureReducer(state: string | null = null, action: ActionOf<typeof LateFailureActions>) {
  switch (action.type) {
    case LateFailureTypes.COUNT_FAILED_LATE:
      return action.itemName;
    case LateFailureTypes.LATE_FAILURE_CLEAR:
      return null;
    default:
      return state;
  }
}
