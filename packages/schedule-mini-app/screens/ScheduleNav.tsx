/*
 * Declares the stack of the schedule mini app and ties each route name of ScheduleRoutes to its
 * screen. Options given to a single screen win over the shared `screenOptions`, which is how the
 * view of a colleague gets its own transition and swipe. Titles come from the translated texts,
 * from the caller's params or, for a colleague, from the display name.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { getUserSession, useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { MiniAppHeader } from '@velmora/ui-components/miniAppHeader';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { AvailabilityScreen } from '../availability/AvailabilityScreen';
import { StoreDays } from '../components/StoreDays';
import { AvailableShiftsScreen } from '../openShifts/AvailableShiftsScreen';
import { AssociateSchedule } from '../roster/AssociateSchedule';
import { RosterContainer } from '../roster/RosterContainer';
import type { ScheduleRoutes } from '../routes';
import { ShiftDetailsScreen } from '../shiftDetails/ShiftDetailsScreen';
import { AvailableSwapsScreen } from '../swaps/AvailableSwapsScreen';
import { ShiftSwapDetails } from '../swaps/ShiftSwapDetails';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { ScheduleScreen } from './ScheduleScreen';

const Stack = createStack<ScheduleRoutes>();

/**
 * Shared by the whole stack: screens slide up from the bottom, and each has a header of its own
 * that moves with it.
 */
const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.ModalSlideFromBottomIOS,
  headerMode: 'screen',
  // A swipe down belongs to the calendar and the lists.
  gestureEnabled: false,
  cardStyle: { flex: 1, backgroundColor: Colors.White },
  header: props => <MiniAppHeader {...props} />,
};

/**
 * For routes whose title is known to the caller alone. The params are optional because
 * shiftDetailsScreen may be opened without them.
 */
const titledByCaller = ({ route }: { route: { params?: { title?: string } } }) => ({
  title: route.params?.title ?? '',
});

export function ScheduleNav() {
  const t = useTexts();
  // Two routes show the same AvailabilityScreen, so they share the title. They stay separate
  // routes so that the future availability can be stacked upon the current one.
  const availability = { title: t('navigation.my_availability') };

  // The session is the key: when it changes, React discards the navigator and builds a new one, so
  // no open screen, param or local state of the former session remains. `screenLayout` wraps every
  // screen separately, which gives each its own StoreDays around its ScreenArea.
  return (
    <Stack.Navigator
      key={useSelector(getUserSession)}
      initialRouteName="scheduleNav.schedule"
      screenOptions={screenOptions}
      screenLayout={({ children }) => (
        <StoreDays>
          <ScreenArea>{children}</ScreenArea>
        </StoreDays>
      )}
    >
      <Stack.Screen
        name="scheduleNav.schedule"
        component={ScheduleScreen}
        options={{ title: t('navigation.full_schedule') }}
      />
      <Stack.Screen
        name="scheduleNav.availableSwaps"
        component={AvailableSwapsScreen}
        options={{ title: t('navigation.available_swaps') }}
      />
      <Stack.Screen
        name="scheduleNav.shiftSwapRequest"
        component={ShiftSwapDetails}
        options={{ title: t('navigation.shift_swap_details') }}
      />
      <Stack.Screen
        name="scheduleNav.availableShifts"
        component={AvailableShiftsScreen}
        options={titledByCaller}
      />
      <Stack.Screen name="scheduleNav.availability" component={AvailabilityScreen} options={availability} />
      <Stack.Screen
        name="scheduleNav.futureAvailability"
        component={AvailabilityScreen}
        options={availability}
      />
      <Stack.Screen
        name="scheduleNav.shiftDetailsScreen"
        component={ShiftDetailsScreen}
        options={titledByCaller}
      />
      <Stack.Screen
        name="scheduleNav.roster"
        component={RosterContainer}
        options={{ title: t('roster.store_schedule') }}
      />
      <Stack.Screen
        name="scheduleNav.associateView"
        component={AssociateSchedule}
        options={({ route }) => ({
          ...TransitionPresets.SlideFromRightIOS,
          gestureEnabled: true,
          title: route.params.userInfo.displayName,
        })}
      />
    </Stack.Navigator>
  );
}
