/*
 * Lays out the feedback screens as a root stack that holds three further stacks, opened as modals.
 * The root draws no header. The main and survey stacks share one set of options, which gives them
 * the same header, slide and background, and their first screens take a close icon. The third
 * stack hides its header and takes only the background.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { createStack } from '@velmora/shared-navigation';
import { commonHeaderProps } from '@velmora/ui-components';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { CloseIcon } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { FeedbackAsusScreen } from './appSurvey/FeedbackAsusScreen';
import { FeedbackSurveyScreen } from './appSurvey/FeedbackSurveyScreen';
import { FeedbackHeader } from './components/FeedbackHeader';
import { useCloseFeedback } from './hooks/useCloseFeedback';
import { useSetFeedbackMiniAppReferrerBreadCrumbs } from './hooks/useSetFeedbackMiniAppReferrerBreadCrumbs';
import { FeedbackGeneralTypeScreen } from './requests/FeedbackGeneralTypeScreen';
import { FeedbackMenuScreen } from './requests/FeedbackMenuScreen';
import type { FeedbackRoutes, MainRoutes, SurveyRoutes, SurveySaysRoutes } from './routes';
import { SurveySaysSurvey } from './surveySays/form/SurveySaysSurvey';
import { useTexts } from './texts';
import { colors } from './theme';

/**
 * The stacks are created once, outside the components. Created during a render, they would be new
 * component types each time and their screens would lose their state.
 */
const Root = createStack<FeedbackRoutes>();
const Main = createStack<MainRoutes>();
const Survey = createStack<SurveyRoutes>();
const SurveySays = createStack<SurveySaysRoutes>();

const cardStyle = { flex: 1, backgroundColor: colors.background };

/**
 * The preset is spread first, so the entries after it win where names meet.
 */
const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  gestureEnabled: true,
  cardStyle,
  header: props => <FeedbackHeader {...props} />,
};

/**
 * Passed as `screenLayout`, so the navigator wraps each screen's content in it and the screens
 * need not do so themselves.
 */
const clearOfSystemBars = ({ children }: { readonly children: ReactNode }) => (
  <ScreenArea>{children}</ScreenArea>
);

/** For the first screen of a stack: a close icon in place of the back arrow. */
function useClosingHeader(): StackNavigationOptions {
  const t = useTexts();
  const close = useCloseFeedback();
  return {
    headerBackAccessibilityLabel: t('common.close'),
    headerBackImage: () => <CloseIcon size={24} color={colors.onHeader} />,
    // The first screen of a stack may have nothing behind it, so `canGoBack` is set to true here,
    // and a press closes instead of going back.
    headerLeft: props => commonHeaderProps.headerLeft({ ...props, canGoBack: true, onPress: close }),
  };
}

/**
 * Only the menu takes the closing header; the screens opened from it keep the usual way back.
 * Feature requests and bug reports share one component, told apart by `type`, which is why they
 * use render functions in place of `component`.
 */
function MainStack() {
  const t = useTexts();
  const closing = useClosingHeader();
  return (
    <Main.Navigator screenOptions={screenOptions} screenLayout={clearOfSystemBars}>
      <Main.Screen
        name="feedbackNav.menu"
        component={FeedbackMenuScreen}
        options={{ ...closing, title: t('screenTitles.feedback') }}
      />
      <Main.Screen
        name="feedbackNav.asus"
        component={FeedbackAsusScreen}
        options={{ title: t('screenTitles.generalFeedback') }}
      />
      <Main.Screen name="feedbackNav.featureRequest" options={{ title: t('screenTitles.featureRequest') }}>
        {props => <FeedbackGeneralTypeScreen {...props} type="featureRequest" />}
      </Main.Screen>
      <Main.Screen name="feedbackNav.reportBug" options={{ title: t('screenTitles.reportProblem') }}>
        {props => <FeedbackGeneralTypeScreen {...props} type="bug" />}
      </Main.Screen>
    </Main.Navigator>
  );
}

/**
 * Its single screen is also its first, so it takes the closing header.
 */
function SurveyStack() {
  const t = useTexts();
  const closing = useClosingHeader();
  return (
    <Survey.Navigator screenOptions={screenOptions} screenLayout={clearOfSystemBars}>
      <Survey.Screen
        name="feedbackNav.surveyScreen"
        component={FeedbackSurveyScreen}
        options={{ ...closing, title: t('screenTitles.generalFeedback') }}
      />
    </Survey.Navigator>
  );
}

/**
 * Uses neither the shared header nor the `ScreenArea` layout, so the survey component has the
 * whole card to itself.
 */
const SurveySaysStack = () => (
  <SurveySays.Navigator screenOptions={{ headerShown: false, cardStyle }}>
    <SurveySays.Screen name="feedbackNav.surveySaysScreen" component={SurveySaysSurvey} />
  </SurveySays.Navigator>
);

export function FeedbackMiniApp() {
  // Called above the three stacks, so it runs whichever of them is opened.
  useSetFeedbackMiniAppReferrerBreadCrumbs();
  // "Main" stands first and is therefore the initial screen when navigation names no other.
  return (
    <Root.Navigator
      screenOptions={{ presentation: 'modal', headerShown: false, gestureEnabled: true, cardStyle }}
    >
      <Root.Screen name="Main" component={MainStack} />
      <Root.Screen name="Survey" component={SurveyStack} />
      <Root.Screen name="SurveySays" component={SurveySaysStack} />
    </Root.Navigator>
  );
}
