import {
  type ActionOf,
  defineActions,
  type GlobalState,
  noFields,
  type PelkoState,
  pelkoOptInRequest,
} from '@velmora/global-store';
import type { RegisteredProfile } from '@velmora/push-sdk';

declare module '@velmora/global-store' {
  interface PelkoState {
    readonly charged: boolean;
    readonly chargeError: string | null;
    readonly settingProfile: boolean;
    readonly profile: RegisteredProfile | null;
    readonly profileId: string | null;
    readonly profileError: unknown;
  }
}

const { types, creators } = defineActions('core/pelko/', {
  chargeStarted: noFields,
  chargeSuccess: noFields,
  chargeFailure: (error: string) => ({ error }),
  profileStarted: noFields,
  profileSuccess: (profile: RegisteredProfile, optIn: boolean) => ({ profile, optIn }),
  profileFailure: (error: unknown) => ({ error }),
  resetPelkoState: noFields,
});

export const PelkoTypes = types;
export const PelkoActionCreators = { ...creators, optInRequest: pelkoOptInRequest };

const NO_PROFILE = {
  settingProfile: false,
  profile: null,
  profileId: null,
  profileError: null,
  optInProgress: false,
  optInError: false,
};

const INITIAL_STATE: PelkoState = {
  ...NO_PROFILE,
  optIn: true,
  charged: false,
  chargeError: null,
};

export function pelkoReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof PelkoActionCreators>,
): PelkoState {
  switch (action.type) {
    case PelkoTypes.CHARGE_STARTED:
      return { ...state, charged: false, chargeError: null };
    case PelkoTypes.CHARGE_SUCCESS:
      return { ...state, charged: true, chargeError: null };
    case PelkoTypes.CHARGE_FAILURE:
      return { ...state, charged: false, chargeError: action.error };
    case PelkoTypes.PROFILE_STARTED:
      return { ...state, profileError: null, profileId: null, settingProfile: true, optInProgress: true };
    case PelkoTypes.PROFILE_SUCCESS: {
      const { profile, optIn } = action;
      return { ...state, ...NO_PROFILE, profile, profileId: profile.profileId, optIn };
    }
    case PelkoTypes.PROFILE_FAILURE:
      return { ...state, ...NO_PROFILE, profileError: action.error, optInError: true };
    case PelkoTypes.RESET_PELKO_STATE:
      return { ...state, ...NO_PROFILE, optIn: INITIAL_STATE.optIn };
    default:
      return state;
  }
}

export const getPelkoState = (state: GlobalState) => state.pelko ?? INITIAL_STATE;
export const getPelkoCharged = (state: GlobalState) => getPelkoState(state).charged;
export const getPelkoChargeError = (state: GlobalState) => getPelkoState(state).chargeError;
export const getPelkoOptIn = (state: GlobalState) => getPelkoState(state).optIn;
export const getPelkoProfile = (state: GlobalState) => getPelkoState(state).profile;
export const getPelkoProfileId = (state: GlobalState) => getPelkoProfile(state)?.profileId;
