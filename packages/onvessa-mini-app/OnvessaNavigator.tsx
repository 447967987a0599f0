/*
 * Shows the guest's screens, the candidate's screens, or a spinner while the candidate's log-in is
 * under way. useFlow fixes the user at the opening, starts the log-in and names the flow; the
 * navigator registers only the screens of that flow. Home and splash have headers of their own and
 * are written out, while the others come from the tables, with a title looked up by key. The stack
 * opens on the first screen registered, so their order matters.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { getIsPreHire, getUser, useDispatch, useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { commonHeaderProps, Header } from '@velmora/ui-components';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { GlimmetIcon } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { HomeScreen, leaveAsGuest } from './about/HomeScreen';
import {
  BenefitScreen,
  CandidateBenefitScreen,
  CandidateExplore,
  CultureScreen,
  HistoryScreen,
} from './about/screens';
import { Loading } from './components/Loading';
import { FaqScreen } from './firstDay/FaqScreen';
import { CovidScreen, TipsForDay1Screen, WhatToBringScreen, WhatToWearScreen } from './firstDay/screens';
import { CandidateFeedback } from './forms/CandidateFeedback';
import { CandidateProfileScreen } from './forms/CandidateProfileScreen';
import { CustomizeGearScreen } from './forms/CustomizeGearScreen';
import { CandidateHomeScreen } from './home/CandidateHomeScreen';
import { SplashScreen } from './home/SplashScreen';
import { LangToggle } from './language/LangToggle';
import type { OnvessaRoutes } from './routes';
import { getCandidateData, getIsCandidate } from './state/candidate';
import { useTexts } from './texts';
import { Colors } from './theme';
import { useUserProperties } from './workflows/useUserProperties';
import { validateCandidateLogin } from './workflows/validateCandidateLogin';

const { Navigator, Screen } = createStack<OnvessaRoutes>();

const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: Colors.white },
  logo: { marginRight: 16 },
  splashHeader: { backgroundColor: Colors.white },
});

/** Route, screen and the key of its title. */
const ABOUT_US = [
  ['onvessaOurHistory', HistoryScreen, 'ourHistoryHeaderTitle'],
  ['onvessaCultures', CultureScreen, 'cultureHeaderTitle'],
] as const;

/**
 * The benefits have a route for each kind of reader, while history and culture are shared and
 * choose their content themselves.
 */
const GUEST_SCREENS = [...ABOUT_US, ['onvessaBenefits', BenefitScreen, 'benefitsHeaderTitle']] as const;

/**
 * `as const` keeps names and keys as literals, so that they can be checked against the routes and
 * the texts. A key is completed below: 'faqHeaderTitle' is looked up as
 * 'navigation.faqHeaderTitle'.
 */
const CANDIDATE_SCREENS = [
  ...ABOUT_US,
  ['onvessaCustomizeGear', CustomizeGearScreen, 'customizeGear'],
  ['onvessatipsDay1', TipsForDay1Screen, 'tipsDay1Title'],
  ['onvessaWhatToWear', WhatToWearScreen, 'whatToWearHeaderTitle'],
  ['onvessaWhatToBring', WhatToBringScreen, 'whatToBringHeaderTitle'],
  ['onvessaCandidateFeedback', CandidateFeedback, 'feedBackHeaderTitle'],
  ['onvessaCandidateProfile', CandidateProfileScreen, 'profileHeaderTitle'],
  ['onvessaFaqScreen', FaqScreen, 'faqHeaderTitle'],
  ['onvessaCandidateExplore', CandidateExplore, 'exploreTitle'],
  ['onvessaCandidateBenefits', CandidateBenefitScreen, 'benefitsHeaderTitle'],
  ['onvessaCovidScreen', CovidScreen, 'covidTitle'],
] as const;

const guestHomeOptions: StackNavigationOptions = {
  headerBackTestID: 'homeBackExitBtn',
  // canGoBack is forced because this is the first screen of its stack, which has nothing of its
  // own to go back to. The press goes to leaveAsGuest, so the language is reset before the guide
  // closes.
  headerLeft: props => commonHeaderProps.headerLeft({ ...props, canGoBack: true, onPress: leaveAsGuest }),
  headerRight: () => <LangToggle page="Guest" />,
};

const splashOptions: StackNavigationOptions = {
  headerStyle: styles.splashHeader,
  // Draws nothing where the back button would be.
  headerLeft: () => null,
  headerRight: () => <LangToggle page="Splash" />,
};

const candidateHomeOptions: StackNavigationOptions = {
  headerLeft: () => <GlimmetIcon size={28} color={Colors.white} style={styles.logo} />,
  headerRight: () => <LangToggle page="Home" />,
};

/** A guest sees the guide at once. A candidate is first logged in to the onboarding service. */
function useFlow() {
  const dispatch = useDispatch();
  // As it was at the opening: the log-in adds a store number, and a sign-out must not show the guest's screens.
  const [user] = useState(useSelector(state => (getIsPreHire(state) ? getUser(state) : null)));
  // The log-in reports its success through the store: when this turns true, the flow goes from
  // 'loading' to 'candidate'.
  const isValidated = useSelector(getIsCandidate);

  // The user comes from state and stays the same object, so later changes of the user in the store
  // do not start a second log-in.
  useEffect(() => {
    if (user) void dispatch(validateCandidateLogin(user));
  }, [dispatch, user]);

  // Null stands for everyone who was not a pre-hire at the opening, not only for someone without a
  // user.
  if (!user) return 'guest';
  return isValidated ? 'candidate' : 'loading';
}

export function OnvessaNavigator() {
  const t = useTexts();
  const flow = useFlow();
  // While this is true, the splash is registered ahead of the candidate's home and the stack opens
  // on it. Once it turns false the splash is no longer a screen of the stack, and the home is the
  // first one left.
  const { displayConfetti } = useSelector(getCandidateData);
  // Stands above the early return because hooks must run in the same order at every render.
  useUserProperties(flow);

  // The navigator is not mounted before the flow is settled, so its opening screen is chosen from
  // the right set.
  if (flow === 'loading') return <Loading />;
  const isGuest = flow === 'guest';
  return (
    <Navigator
      screenOptions={{
        ...TransitionPresets.SlideFromRightIOS,
        title: '',
        cardStyle: styles.card,
        headerMode: 'screen',
        headerBackTestID: isGuest ? 'GuestHome' : 'GoBackHome',
        header: props => <Header {...props} />,
      }}
      screenLayout={({ children }) => <ScreenArea>{children}</ScreenArea>}
    >
      {isGuest && <Screen name="onvessaGuestHome" component={HomeScreen} options={guestHomeOptions} />}
      {!isGuest && displayConfetti ? (
        <Screen name="onvessaSplash" component={SplashScreen} options={splashOptions} />
      ) : null}
      {!isGuest && (
        <Screen name="onvessaCandidateHome" component={CandidateHomeScreen} options={candidateHomeOptions} />
      )}
      {(isGuest ? GUEST_SCREENS : CANDIDATE_SCREENS).map(([name, component, title]) => (
        <Screen key={name} name={name} component={component} options={{ title: t(`navigation.${title}`) }} />
      ))}
    </Navigator>
  );
}
