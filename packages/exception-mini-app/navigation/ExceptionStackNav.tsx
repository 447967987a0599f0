/*
 * Declares the tool's stack of screens, with the header, colours and transition they share and the
 * options in which single routes differ. The flag passed in chooses the first route: welcome and
 * onboarding while it is true, the departments otherwise. The remaining routes are registered in
 * both cases, which is why the last onboarding card can already open the training screen. Options
 * set on a route win over the shared ones.
 */
import {
  type StackHeaderProps,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import { createStack } from '@velmora/shared-navigation';
import { DrawerButton, FontIcon } from '@velmora/ui-components';
import { MiniAppHeader } from '@velmora/ui-components/miniAppHeader';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { DepartmentScreen } from '../carousel/DepartmentScreen';
import { HeaderIcon } from '../components/HeaderIcon';
import { Black, type ExceptionRoutes, PrimaryBlue, ScreenName, White } from '../constants';
import { DepartmentsScreen } from '../departments/DepartmentsScreen';
import { OnBoardingScreen } from '../onboarding/OnBoardingScreen';
import { TrainingScreen } from '../onboarding/TrainingScreen';
import { WelcomeScreen } from '../onboarding/WelcomeScreen';
import { ScannerMacAddressScreen } from '../printing/ScannerMacAddressScreen';
import { NoItemFoundCheckListScreen } from '../scanning/NoItemFoundCheckListScreen';
import { NoItemFoundScreen } from '../scanning/NoItemFoundScreen';
import { ScannerScreen } from '../scanning/ScannerScreen';
import { useTexts } from '../texts';
import { formatTitle } from '../texts/format';

/**
 * Created once, outside the component: a stack made during rendering would be a new component type
 * each time, and its screens would lose their state.
 */
const Stack = createStack<ExceptionRoutes>();

/**
 * A component of its own because the title comes from a hook, which the plain header callback in
 * the options may not call.
 */
function ExceptionHeader(props: StackHeaderProps) {
  const t = useTexts();
  return <MiniAppHeader {...props} impersonationTitle={t('impersonation.mode')} />;
}

/**
 * Returns a function, since the header option wants a renderer and not an element. The colour is
 * fixed when the options are built: white on the blue bar, black over the onboarding pictures.
 */
const backArrow = (color: string) => () => (
  <FontIcon name="chevron-back" size={24} color={color} testID="chevron-back" />
);

const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  gestureEnabled: true,
  headerMode: 'screen',
  headerStyle: { backgroundColor: PrimaryBlue },
  cardStyle: { flex: 1, backgroundColor: White },
  header: props => <ExceptionHeader {...props} />,
  headerBackImage: backArrow(White),
};

/**
 * Lets the picture run up behind the header. Screens using this must leave room at the top
 * themselves, as the header no longer takes any space.
 */
const overPicture: StackNavigationOptions = {
  title: '',
  headerTransparent: true,
  headerStyle: { backgroundColor: 'transparent' },
};

export function ExceptionStackNav({ showWelcomeScreen }: { readonly showWelcomeScreen: boolean }) {
  const t = useTexts();
  // Built inside the component because the spoken label needs the current texts. It changes only
  // the look and label of the back button; pressing it still goes back.
  const closeButton: StackNavigationOptions = {
    headerBackAccessibilityLabel: t('labels.close'),
    headerBackImage: () => <FontIcon name="close" size={24} color={White} testID="close-icon" />,
  };

  return (
    <Stack.Navigator
      screenOptions={screenOptions}
      screenLayout={({ children }) => <ScreenArea>{children}</ScreenArea>}
    >
      {/* When these two routes go, the stack starts anew at the departments. */}
      {showWelcomeScreen ? (
        <>
          <Stack.Screen
            name={ScreenName.welcome}
            component={WelcomeScreen}
            options={{ ...overPicture, ...closeButton }}
          />
          <Stack.Screen
            name={ScreenName.onBoarding}
            component={OnBoardingScreen}
            options={{ ...overPicture, headerBackImage: backArrow(Black) }}
          />
        </>
      ) : (
        <Stack.Screen
          name={ScreenName.departments}
          component={DepartmentsScreen}
          options={({ navigation }) => ({
            title: t('vantra'),
            // The departments are the first route with nothing to go back to, so the drawer button
            // takes the place of the arrow.
            headerLeft: () => <DrawerButton />,
            headerRight: () => (
              <HeaderIcon
                name="question-circle"
                label={t('training')}
                onPress={() => navigation.navigate(ScreenName.training)}
              />
            ),
          })}
        />
      )}
      <Stack.Screen
        name={ScreenName.department}
        component={DepartmentScreen}
        options={({ route }) => ({ title: formatTitle(route.params.title) })}
      />
      <Stack.Screen name={ScreenName.scanner} component={ScannerScreen} options={closeButton} />
      <Stack.Screen
        name={ScreenName.scannerMacAddress}
        component={ScannerMacAddressScreen}
        options={{ ...closeButton, title: t('scanMacAddress') }}
      />
      <Stack.Screen
        name={ScreenName.noItemFound}
        component={NoItemFoundScreen}
        options={{ title: t('noItemFoundTitle') }}
      />
      <Stack.Screen
        name={ScreenName.training}
        component={TrainingScreen}
        options={{ title: t('training') }}
      />
      <Stack.Screen
        name={ScreenName.noItemFoundCheckList}
        component={NoItemFoundCheckListScreen}
        options={{ headerShown: false }}
      />
    </Stack.Navigator>
  );
}
