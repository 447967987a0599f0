/*
 * Builds the survey's stack, two summaries and a questionnaire under a common header and card
 * style, and decides how each screen is left. `CovidQuestionnaire` replaces itself with a summary
 * and sets `thankYou` in its parameters; that summary, like the questionnaire in its second
 * version, gets a close icon in place of the back arrow.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { ConfigKey, useFeatureFlags } from '@velmora/schedule-mini-app/data';
import { createStack } from '@velmora/shared-navigation';
import { commonHeaderProps } from '@velmora/ui-components';
import { MiniAppHeader } from '@velmora/ui-components/miniAppHeader';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { CloseIcon } from '@velmora/xnr-shared-components';
import { CovidQuestionnaire } from './CovidQuestionnaire';
import { type HealthParams, type HealthRoutes, leaveHealth } from './routes';
import { CovidSummary, CovidSummaryV2 } from './summary/screens';
import { useTexts } from './texts';
import { colors } from './theme';

/**
 * Created once, outside the component: a navigator made during a render would be a new component
 * type each time and lose its routes.
 */
const Stack = createStack<HealthRoutes>();
const cardStyle = { flex: 1, backgroundColor: colors.page };

export function HealthNav() {
  const t = useTexts();
  const isV2 = useFeatureFlags()[ConfigKey.covidV2];

  /** Where a step back makes no sense, a close icon leads to the tab that the associate came from. */
  const closing = (params?: HealthParams): StackNavigationOptions => ({
    gestureEnabled: false,
    headerBackAccessibilityLabel: t('navigation.close'),
    headerBackImage: () => <CloseIcon size={24} color={colors.onHeader} />,
    // Both values follow the spread to override the navigator's own: the button counts as usable
    // even with no route below, and a press calls `leaveHealth` instead of going back one step.
    headerLeft: props =>
      commonHeaderProps.headerLeft({ ...props, canGoBack: true, onPress: () => leaveHealth(params) }),
  });
  // Worked out per route: `thankYou: true` gives the closing options, while a summary opened
  // without parameters gets an empty object and keeps the stack's `screenOptions`.
  const summaryOptions = ({ route }: { route: { params?: HealthParams } }) =>
    route.params?.thankYou ? closing(route.params) : {};

  return (
    <Stack.Navigator
      screenOptions={{
        ...TransitionPresets.SlideFromRightIOS,
        cardStyle,
        title: t('navigation.covid_assessment'),
        header: props => <MiniAppHeader {...props} />,
      }}
      screenLayout={({ children }) => <ScreenArea>{children}</ScreenArea>}
    >
      <Stack.Screen name="healthNav.summary" component={CovidSummary} options={summaryOptions} />
      <Stack.Screen name="healthNav.summaryV2" component={CovidSummaryV2} options={summaryOptions} />
      <Stack.Screen
        name="healthNav.Questionnaire"
        component={CovidQuestionnaire}
        options={({ route }) => (isV2 ? closing(route.params) : {})}
      />
    </Stack.Navigator>
  );
}
