import { type ActionOf, defineActions } from '@velmora/global-store';

export const { types: LateFailuresTypes, creators: LateFailuresActions } = defineActions(
  'countsComponent/lateFailures/',
  {
    lateFailureAdd: (failure: string) => ({ failure }),
    lateFailureRead: (failure: string) => ({ failure }),
  },
);

/** What failed after its associate had gone on to something else, until they have read it. */
export function LateFailuresReducer(
  state: readonly string[] = [],
  { type, failure }: ActionOf<typeof LateFailuresActions>,
) {
  switch (type) {
    case LateFailuresTypes.LATE_FAILURE_ADD:
      return state.includes(failure) ? state : [...state, failure];
    case LateFailuresTypes.LATE_FAILURE_READ:
      return state.filter(other => other !== failure);
    default:
      return state;
  }
}
