import { type ActionOf, defineAction, defineActions, type GlobalState } from '@velmora/global-store';
import { withoutPayload, withPayload } from './payload';

export interface PushOptInState {
  readonly optIn: boolean;
  readonly optInProgress: boolean;
  readonly optInError: boolean;
}

const { types, creators } = defineActions('settings/', {
  pelkoOptStatusProgress: withoutPayload,
  pelkoOptStatusSuccess: withPayload<boolean>,
  pelkoOptStatusError: withoutPayload,
});

const PELKO_OPT_IN_REQUEST = 'core/pelko/OPT_IN_REQUEST';

/** The core's push workflows answer this by registering the user anew. */
export const pelkoOptInRequest = defineAction(PELKO_OPT_IN_REQUEST, (optIn: boolean) => ({ optIn }));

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
