import { type ActionOf, defineActions, type GlobalState, type PushOptInState } from '@velmora/global-store';
import { withoutPayload, withPayload } from './payload';

const { types, creators } = defineActions('settings/', {
  pelkoOptStatusProgress: withoutPayload,
  pelkoOptStatusSuccess: withPayload<boolean>,
  pelkoOptStatusError: withoutPayload,
});

const initial: PushOptInState = { optIn: true, optInProgress: false, optInError: false };

export function pelko(state = initial, action: ActionOf<typeof creators>): PushOptInState {
  switch (action.type) {
    case types.PELKO_OPT_STATUS_PROGRESS:
      return { ...state, optInProgress: true };
    case types.PELKO_OPT_STATUS_SUCCESS:
      return { optIn: action.payload, optInProgress: false, optInError: false };
    case types.PELKO_OPT_STATUS_ERROR:
      return { ...state, optInProgress: false, optInError: true };
    default:
      return state;
  }
}

/** The core's record tells what the push platform has really been told. */
export const getPushOptIn = (state: GlobalState): PushOptInState => state.pelko ?? initial;
