/*
 * Holds four flags that tell which introductions and spotlights have been shown. An action ending
 * in `State` writes the flag it carries, true or false, and the selectors read it. An action
 * ending in `Storage` carries nothing and passes the reducer unchanged, so dispatching it does not
 * by itself alter a flag. No action here resets the whole slice, which fits flags that belong to
 * the device and not to a user.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import { subSlice } from './subSlice';

/** What has been shown once on this device, to whichever user. */
const INITIAL_STATE = {
  onboardingHasBeenDisplayed: false,
  dndSpotlightHasBeenDisplayed: false,
  fabSpotlightHasBeenDisplayed: false,
  vmOnboardingHasBeenDisplayed: false,
};
type State = Readonly<typeof INITIAL_STATE>;

/**
 * Shared by the four `State` creators. The payload does not say which flag is meant; the action
 * type alone decides that in the reducer.
 */
const flag = (hasBeenDisplayed: boolean) => ({ hasBeenDisplayed });

export const { types: OnboardingTypes, creators: OnboardingActions } = defineActions('ptt/onboarding/', {
  setOnboardingDisplayedState: flag,
  setOnboardingDisplayedStorage: noFields,
  setDndSpotlightDisplayedState: flag,
  setDndSpotlightDisplayedStorage: noFields,
  setFabSpotlightDisplayedState: flag,
  setFabSpotlightDisplayedStorage: noFields,
  setVmOnboardingDisplayedState: flag,
  setVmOnboardingDisplayedStorage: noFields,
});

export function OnboardingReducer(
  state: State = INITIAL_STATE,
  action: ActionOf<typeof OnboardingActions>,
): State {
  switch (action.type) {
    case OnboardingTypes.SET_ONBOARDING_DISPLAYED_STATE:
      return { ...state, onboardingHasBeenDisplayed: action.hasBeenDisplayed };
    case OnboardingTypes.SET_DND_SPOTLIGHT_DISPLAYED_STATE:
      return { ...state, dndSpotlightHasBeenDisplayed: action.hasBeenDisplayed };
    case OnboardingTypes.SET_FAB_SPOTLIGHT_DISPLAYED_STATE:
      return { ...state, fabSpotlightHasBeenDisplayed: action.hasBeenDisplayed };
    case OnboardingTypes.SET_VM_ONBOARDING_DISPLAYED_STATE:
      return { ...state, vmOnboardingHasBeenDisplayed: action.hasBeenDisplayed };
    // The `Storage` actions end here and get the same object back.
    default:
      return state;
  }
}

export const getOnboardingState = subSlice<State>('onboarding', INITIAL_STATE);

export const OnboardingSelectors = {
  getOnboardingHasBeenDisplayed: getOnboardingState.at('onboardingHasBeenDisplayed'),
  getDndSpotlightHasBeenDisplayed: getOnboardingState.at('dndSpotlightHasBeenDisplayed'),
  getFabSpotlightHasBeenDisplayed: getOnboardingState.at('fabSpotlightHasBeenDisplayed'),
  getVmOnboardingHasBeenDisplayed: getOnboardingState.at('vmOnboardingHasBeenDisplayed'),
};
