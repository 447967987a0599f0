/*
 * Keeps the push connection's part of the store: the charge on one side, the registered profile
 * and the opt-in choice on the other. The reducer passes an action to one small function per
 * transition, and the selectors read the result. The two sides change independently, so ending a
 * profile leaves a running charge alone.
 */
import {
  type ActionOf,
  defineActions,
  type GlobalState,
  noFields,
  type PelkoState,
  pelkoOptInRequest,
} from '@velmora/global-store';
import type { RegisteredProfile } from '@velmora/push-sdk';

/**
 * Merged into the store's own `PelkoState`, which already brings `optIn`, `optInProgress` and
 * `optInError`.
 */
declare module '@velmora/global-store' {
  interface PelkoState {
    readonly charging: boolean;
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
/**
 * The opt-in request comes from the global store. The reducer has no case for it; a saga acts on
 * it, and its outcome arrives as a profile action.
 */
export const PelkoActionCreators = { ...creators, optInRequest: pelkoOptInRequest };

/**
 * Holds neither `optIn` nor the charge fields, so spreading it ends a profile step without
 * touching them.
 */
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
  charging: false,
  charged: false,
  chargeError: null,
};

type Case<Fields = unknown> = (state: PelkoState, fields: Fields) => PelkoState;

/**
 * Clears the former result, so the charge no longer counts as ended while it runs.
 */
export const onChargeStarted: Case = state => ({
  ...state,
  charging: true,
  charged: false,
  chargeError: null,
});
export const onChargeSuccess: Case = state => ({
  ...state,
  charging: false,
  charged: true,
  chargeError: null,
});
export const onChargeFailure: Case<{ error: string }> = (state, { error }) => ({
  ...state,
  charging: false,
  charged: false,
  chargeError: error,
});
/**
 * `profile` stays during a renewal; only `profileId` is emptied.
 */
export const onProfileStarted: Case = state => ({
  ...state,
  profileError: null,
  profileId: null,
  settingProfile: true,
  optInProgress: true,
});
/**
 * `NO_PROFILE` has to come before the new values, or it would wipe them; it also turns off the
 * progress and error flags.
 */
export const onProfileSuccess: Case<{ profile: RegisteredProfile; optIn: boolean }> = (
  state,
  { profile, optIn },
) => ({ ...state, ...NO_PROFILE, profile, profileId: profile.profileId, optIn });
/**
 * Drops a profile held from before, but keeps the last confirmed `optIn`.
 */
export const onProfileFailure: Case<{ error: unknown }> = (state, { error }) => ({
  ...state,
  ...NO_PROFILE,
  profileError: error,
  optInError: true,
});
/**
 * Puts the choice back to `true` for the next person; a charge under way keeps `charging: true`.
 */
export const onResetPelkoState: Case = state => ({ ...state, ...NO_PROFILE, optIn: INITIAL_STATE.optIn });

export function pelkoReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof PelkoActionCreators>,
): PelkoState {
  switch (action.type) {
    case PelkoTypes.CHARGE_STARTED:
      return onChargeStarted(state, action);
    case PelkoTypes.CHARGE_SUCCESS:
      return onChargeSuccess(state, action);
    case PelkoTypes.CHARGE_FAILURE:
      return onChargeFailure(state, action);
    case PelkoTypes.PROFILE_STARTED:
      return onProfileStarted(state, action);
    case PelkoTypes.PROFILE_SUCCESS:
      return onProfileSuccess(state, action);
    case PelkoTypes.PROFILE_FAILURE:
      return onProfileFailure(state, action);
    case PelkoTypes.RESET_PELKO_STATE:
      return onResetPelkoState(state, action);
    default:
      return state;
  }
}

/**
 * The slice is absent until `initNotifications` adds the reducer, and the initial values stand in
 * until then.
 */
export const getPelkoState = (state: GlobalState) => state.pelko ?? INITIAL_STATE;
export const getPelkoCharged = (state: GlobalState) => getPelkoState(state).charged;
export const getPelkoCharging = (state: GlobalState) => getPelkoState(state).charging;
export const getPelkoChargeError = (state: GlobalState) => getPelkoState(state).chargeError;
export const getPelkoOptIn = (state: GlobalState) => getPelkoState(state).optIn;
export const getPelkoProfile = (state: GlobalState) => getPelkoState(state).profile;
/**
 * Read from `profile`, so unlike the `profileId` field it is still there during a renewal.
 */
export const getPelkoProfileId = (state: GlobalState) => getPelkoProfile(state)?.profileId;
