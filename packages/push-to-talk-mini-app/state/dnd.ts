/*
 * Tracks whether the walkie-talkie is off, and how the last switch went. A request only marks a
 * change as in progress; the mode itself changes when a success brings the new one. A failure
 * leaves `active` as it was and stores an error, which waits until a screen reports it as shown.
 */
import { type ActionOf, createSelector, defineActions, noFields } from '@velmora/global-store';
import { subSlice } from './subSlice';

/** "Do not disturb": `active` while the walkie-talkie is off. */
export interface DndMode {
  readonly active: boolean;
  /** By the user, since the app started: not restored from the presence service. */
  readonly manuallySwitched: boolean;
  readonly startTimestamp: number | null;
}

const INITIAL_STATE = {
  active: false,
  manuallySwitched: false,
  startTimestamp: null as number | null,
  changeInProgress: false,
  activationWarningHasBeenDisplayed: false,
  /** Of the last switch, until a screen has shown it. */
  error: null as string | null,
};
type State = Readonly<typeof INITIAL_STATE>;

export const { types: DndTypes, creators: DndActions } = defineActions('ptt/dnd/', {
  switchDndMode: (dndMode: DndMode) => ({ dndMode }),
  switchDndSuccess: (dndMode: DndMode) => ({ dndMode }),
  switchDndFailure: (dndSwitchFailure: string) => ({ dndSwitchFailure }),
  setDndActivationWarningDisplayed: (hasBeenDisplayed: boolean) => ({ hasBeenDisplayed }),
  setDndErrorDisplayed: noFields,
  resetDndMode: noFields,
});

/** The user's own switch. */
export const requestWalkieOff = (active: boolean) =>
  DndActions.switchDndMode({ active, manuallySwitched: true, startTimestamp: null });

export function DndReducer(state: State = INITIAL_STATE, action: ActionOf<typeof DndActions>): State {
  switch (action.type) {
    case DndTypes.SWITCH_DND_MODE:
      // The requested mode is not stored, so `active` tells the old state until the switch has
      // succeeded.
      return { ...state, changeInProgress: true };
    case DndTypes.SWITCH_DND_SUCCESS:
      // Overwrites all three fields of the mode, but not an error that is still to be shown.
      return { ...state, ...action.dndMode, changeInProgress: false };
    case DndTypes.SWITCH_DND_FAILURE: {
      const error = action.dndSwitchFailure;
      // The manual mark and the start time go, whatever they were before the attempt.
      return { ...state, error, manuallySwitched: false, startTimestamp: null, changeInProgress: false };
    }
    case DndTypes.SET_DND_ACTIVATION_WARNING_DISPLAYED:
      return { ...state, activationWarningHasBeenDisplayed: action.hasBeenDisplayed };
    case DndTypes.SET_DND_ERROR_DISPLAYED:
      return { ...state, error: null };
    case DndTypes.RESET_DND_MODE:
      // Also forgets that the warning was displayed, so it can come up again.
      return INITIAL_STATE;
    default:
      return state;
  }
}

export const getDndState = subSlice<State>('dnd', INITIAL_STATE);

/**
 * getDndMode builds a new object, so it is memoised: a plain function would give a different
 * reference on each call, and its readers would render again.
 */
export const DndSelectors = {
  getDndMode: createSelector(
    [getDndState],
    ({ active, manuallySwitched, startTimestamp }): DndMode => ({ active, manuallySwitched, startTimestamp }),
  ),
  getDndModeActive: getDndState.at('active'),
  getChangeInProgress: getDndState.at('changeInProgress'),
  getHasActivationWarningBeenDisplayed: getDndState.at('activationWarningHasBeenDisplayed'),
  getDndFailureError: getDndState.at('error'),
};
