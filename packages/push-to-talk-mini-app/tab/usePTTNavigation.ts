/*
 * Picks from the store where the tab opens. One selector folds errors, pending data and the set-up
 * state into a single word, and the hook turns that word into a loading flag and a route name.
 */
import { type GlobalState, useSelector } from '@velmora/global-store';
import { AssociateSelectors, getAssociateState } from '../state/associates';
import { GroupsSelectors } from '../state/groups';
import { OnboardingSelectors } from '../state/onboarding';
import { SpeechSelectors } from '../state/speech';

function getRouteChoice(state: GlobalState) {
  const { associatesError, currentAssociate, presenceData } = getAssociateState(state);
  // Errors are tested before loading: a failed request that leaves no associate would otherwise
  // show as loading for ever.
  if (associatesError || GroupsSelectors.getGroupsListError(state)) return 'error';
  if (SpeechSelectors.isDataLoading(state) || !currentAssociate) return 'loading';
  // Off the clock there is no presence record to wait for.
  if (currentAssociate.clockedIn && !presenceData) return 'loading';
  const isNew =
    !OnboardingSelectors.getOnboardingHasBeenDisplayed(state) || AssociateSelectors.needsGroup(state);
  return isNew ? 'onboarding' : 'ptt';
}

/** Where the tab opens, once the set-up is through. */
export function usePTTNavigation() {
  const choice = useSelector(getRouteChoice);
  return choice === 'loading'
    ? ({ isLoading: true, navigateTo: '' } as const)
    : ({ isLoading: false, navigateTo: choice } as const);
}
