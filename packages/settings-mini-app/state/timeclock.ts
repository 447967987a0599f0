import { defineAction, type GlobalState } from '@velmora/global-store';
import { withPayload } from './payload';

export interface TimeclockState {
  /** A punch is answered with a sound and a vibration. */
  readonly hapticsOn: boolean;
  readonly hapticsError: unknown;
}

const TIMECLOCK_HAPTICS_CHANGED = 'settings/TIMECLOCK_HAPTICS_CHANGED';
const TIMECLOCK_HAPTICS_ERROR = 'settings/TIMECLOCK_HAPTICS_ERROR';

export const timeClockHapticsChanged = defineAction(TIMECLOCK_HAPTICS_CHANGED, withPayload<boolean>);
export const timeClockHapticsError = defineAction(TIMECLOCK_HAPTICS_ERROR, withPayload<unknown>);

type Action = ReturnType<typeof timeClockHapticsChanged | typeof timeClockHapticsError>;

const initial: TimeclockState = { hapticsOn: false, hapticsError: null };

export function timeclock(state = initial, action: Action): TimeclockState {
  switch (action.type) {
    case TIMECLOCK_HAPTICS_CHANGED:
      return { ...state, hapticsOn: action.payload };
    case TIMECLOCK_HAPTICS_ERROR:
      return { ...state, hapticsError: action.payload };
    default:
      return state;
  }
}

const getTimeclock = (state: GlobalState) => state.settings?.timeclock ?? initial;

export const getHapticsOn = (state: GlobalState) => getTimeclock(state).hapticsOn;
