/*
 * Sets up a stack navigator that starts at the time clock and holds the steps of a time off
 * request as further modal screens. The screens come from the folder's index, and they share one
 * set of header options.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { createStack } from '@velmora/shared-navigation';
import { getFont } from '@velmora/xnr-shared-components/typography';
import { colors } from '../theme';
import { NewTorScreen, TimeClockScreen, TorReviewScreen, TorSubmissionScreen } from '.';

/**
 * Lists the route names with their parameters, where undefined means that none are taken. A screen
 * added below needs its name here as well, or it does not compile.
 */
const Stack = createStack<Record<'TimeClock' | 'NewTor' | 'TorSubmission' | 'TorReview', undefined>>();

const screenOptions: StackNavigationOptions = {
  presentation: 'modal',
  headerTitleAlign: 'left',
  headerTitleStyle: { ...getFont('bold'), fontSize: 18 },
  headerTitleContainerStyle: { position: 'absolute', left: 56, top: 0, bottom: 0 },
  headerStyle: { backgroundColor: colors.assistantPrimary },
  headerShadowVisible: false,
  headerTintColor: colors.white,
  headerBackButtonDisplayMode: 'minimal',
};

/** The time clock as a stack of its own. The shell mounts the screens one by one instead, under its own names. */
export function TimeClockMiniApp() {
  return (
    <Stack.Navigator initialRouteName="TimeClock" screenOptions={screenOptions}>
      <Stack.Screen name="TimeClock" component={TimeClockScreen} />
      <Stack.Screen name="NewTor" component={NewTorScreen} />
      <Stack.Screen name="TorSubmission" component={TorSubmissionScreen} />
      <Stack.Screen name="TorReview" component={TorReviewScreen} />
    </Stack.Navigator>
  );
}
