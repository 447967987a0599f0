import { defineAction, type GlobalState } from '@velmora/global-store';
import { withoutPayload, withPayload } from './payload';

export interface TimeclockState {
  /** A punch is answered with a sound and a vibration. */
  readonly hapticsOn: boolean;
  readonly hapticsLoading: boolean;
  readonly hapticsError: unknown;
}

const TIMECLOCK_HAPTICS_LOADING = 'settings/TIMECLOCK_HAPTICS_LOADING';
const TIMECLOCK_HAPTICS_CHANGED = 'settings/TIMECLOCK_HAPTICS_CHANGED';
const TIMECLOCK_HAPTICS_ERROR = 'settings/TIMECLOCK_HAPTICS_ERROR';

export const timeClockHapticsLoading = defineAction(TIMECLOCK_HAPTICS_LOADING, withoutPayload);
export const timeClockHapticsChanged = defineAction(TIMECLOCK_HAPTICS_CHANGED, withPayload<boolean>);
export const timeClockHapticsError = defineAction(TIMECLOCK_HAPTICS_ERROR, withPayload<unknown>);

type Action = ReturnType<
  typeof timeClockHapticsLoading | typeof timeClockHapticsChanged | typeof timeClockHapticsError
>;

const initial: TimeclockState = { hapticsOn: false, hapticsLoading: false, hapticsError: null };

export function timeclock(state = initial, action: Action): TimeclockState {
  switch (action.type) {
    case TIMECLOCK_HAPTICS_LOADING:
      return { ...state, hapticsLoading: true };
    case TIMECLOCK_HAPTICS_CHANGED:
      return { ...state, hapticsLoading: false, hapticsOn: action.payload };
    case TIMECLOCK_HAPTICS_ERROR:
      return { ...state, hapticsLoading: false, hapticsError: action.payload };
    default:
      return state;
  }
}

const getTimeclock = (state: GlobalState) => state.settings?.timeclock ?? initial;

export const getHapticsOn = (state: GlobalState) => getTimeclock(state).hapticsOn;
export const getHapticsLoading = (state: GlobalState) => getTimeclock(state).hapticsLoading;
