/*
 * Sets up the stack of four screens, from the work types through departments and requests to the
 * review, with a shared header and frame. It also lists the sagas that answer the screens, without
 * starting them. The submit message stands beside the stack and not in a screen, so moving between
 * screens does not remove it.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { getUserSession, useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { DrawerButton } from '@velmora/ui-components';
import { MiniAppHeader } from '@velmora/ui-components/miniAppHeader';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { ColorScale } from '@velmora/xnr-shared-components';
import { useTexts } from '../texts';
import { AnalyticsSagas } from '../workflows/analytics';
import { ApprovalsSagas, DepartmentSummarySagas, TypeSummarySagas } from '../workflows/loading';
import { NetworkSagas } from '../workflows/network';
import { ApprovalsScreen } from './ApprovalsScreen';
import { DepartmentSummaryScreen } from './DepartmentSummaryScreen';
import { ApprovalsContextMenu, ApprovalsTitle, DepartmentSummaryTitle } from './headerParts';
import { ReviewApprovalsScreen } from './ReviewApprovalsScreen';
import type { ApprovalsRoutes } from './routes';
import { SubmitMessage } from './SubmitMessage';
import { TypeSummaryScreen } from './TypeSummaryScreen';

/** What the screens ask for. */
export const screenSagas = [
  TypeSummarySagas,
  DepartmentSummarySagas,
  ApprovalsSagas,
  AnalyticsSagas,
  NetworkSagas,
];

/**
 * The route type ties screen names to their params, so a wrong name or a missing param fails to
 * compile.
 */
const Stack = createStack<ApprovalsRoutes>();

/**
 * With the header mode 'screen' every card has a header of its own, which moves along with it
 * during the slide.
 */
const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  headerMode: 'screen',
  header: props => <MiniAppHeader {...props} />,
  cardStyle: { flex: 1, backgroundColor: ColorScale.gray[5] },
};

export function ApprovalsNav() {
  const t = useTexts();
  // Serves as the key of the screen group. A change in its text drops the screens that are open,
  // so it must stay the same for as long as one person is signed in.
  const userSession = useSelector(getUserSession);
  return (
    <>
      <Stack.Navigator
        screenOptions={screenOptions}
        screenLayout={({ children }) => <ScreenArea>{children}</ScreenArea>}
      >
        {/* The next person starts at the first screen, which checks who they are. */}
        <Stack.Group navigationKey={String(userSession)}>
          <Stack.Screen
            name="typeSummary"
            component={TypeSummaryScreen}
            options={{ title: t('common.approvals'), headerLeft: () => <DrawerButton /> }}
          />
          <Stack.Screen
            name="departmentSummary"
            component={DepartmentSummaryScreen}
            options={({ route }) => ({
              // A component instead of a fixed title, because the heading depends on the type the
              // route was opened with.
              headerTitle: () => <DepartmentSummaryTitle subWorkType={route.params.subWorkType} />,
            })}
          />
          <Stack.Screen
            name="approvals"
            component={ApprovalsScreen}
            options={({ route }) => ({
              // The department comes from the route, so the title does not have to wait for the
              // list to load.
              headerTitle: () => <ApprovalsTitle department={route.params.department} />,
              headerRight: () => <ApprovalsContextMenu />,
            })}
          />
          <Stack.Screen
            name="reviewApprovals"
            component={ReviewApprovalsScreen}
            options={{ title: t('approvals.reviewApprovals') }}
          />
        </Stack.Group>
      </Stack.Navigator>
      <SubmitMessage />
    </>
  );
}
