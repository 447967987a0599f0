import type { StackScreenProps } from '@react-navigation/stack';
import { type GlobalState, useSelector } from '@velmora/global-store';
import { Spinner } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { ImpersonationBanner, MessageBanner } from '../components/banners';
import type { TabRoutes } from '../shared/routes';
import { AssociateSelectors, getAssociateState } from '../state/associates';
import { GroupsSelectors } from '../state/groups';
import { OnboardingSelectors } from '../state/onboarding';
import { enableRosterFlag } from '../state/remoteConfig';
import { SpeechSelectors } from '../state/speech';
import { useTexts } from '../texts';
import { ApplicationStyles } from '../theme';

function getRouteChoice(state: GlobalState) {
  const { associatesError, currentAssociate, presenceData } = getAssociateState(state);
  if (associatesError || GroupsSelectors.getGroupsListError(state)) return 'error';
  if (SpeechSelectors.isDataLoading(state) || !currentAssociate) return 'loading';
  // Off the clock there is no presence record to wait for.
  if (currentAssociate.clockedIn && !presenceData) return 'loading';
  const isNew =
    !OnboardingSelectors.getOnboardingHasBeenDisplayed(state) || AssociateSelectors.needsGroup(state);
  return isNew ? 'PttOnboardingScreen' : 'PttScreen';
}

/** Waits for the set-up, and then gives its place to the onboarding or the main screen. */
export function SplashScreen({ navigation }: StackScreenProps<TabRoutes, 'PttSplashScreen'>) {
  const t = useTexts();
  const choice = useSelector(getRouteChoice);
  const isRosterOn = useSelector(enableRosterFlag);

  useEffect(() => {
    if (choice !== 'loading' && choice !== 'error') navigation.replace(choice);
  }, [choice, navigation]);

  return (
    <View style={ApplicationStyles.screen}>
      <MessageBanner />
      <ImpersonationBanner />
      <View style={ApplicationStyles.centered}>
        {choice === 'loading' && <Spinner />}
        {choice === 'error' && !isRosterOn && (
          <Text style={ApplicationStyles.emptyText}>{t('roster.disabledMain')}</Text>
        )}
      </View>
    </View>
  );
}
