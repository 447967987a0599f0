/*
 * Lists the departments that have requests of one work type and opens the list of the one that is
 * pressed. The summaries come from the store, are asked for on focus and are sorted here before
 * they are drawn. The work type comes from the route and is passed on with the department.
 */
import { useSelector } from '@velmora/global-store';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { FlatList } from 'react-native';
import { DepartmentSummaryListItem } from '../components/DepartmentSummaryListItem';
import { ErrorScreen, LoadingScreen, NoApporvalsScreen } from '../components/statusScreens';
import { logEvent } from '../services/reporting';
import { DepartmentSummaryActions } from '../state/departmentSummaries';
import type { DepartmentSummary } from '../state/records';
import { getDepartmentSummaryState } from '../state/selectors';
import type { ScreenProps } from './routes';
import { useRequestOnFocus } from './useRequestOnFocus';

export function DepartmentSummaryScreen({ navigation, route }: ScreenProps<'departmentSummary'>) {
  const { subWorkType } = route.params;
  const {
    departmentSummaries,
    departmentSummariesFetching: fetching,
    departmentSummariesError,
  } = useSelector(getDepartmentSummaryState);
  const { showsSpinner, pull, retry } = useRequestOnFocus(
    DepartmentSummaryActions.departmentSummaryRequest(subWorkType),
    fetching,
  );
  // The spread copies the summaries first, because sort works in place and would change the
  // store's own array. Missing summaries count as none. The comparison is by number, so department
  // 5 comes before 10.
  const departments = [...(departmentSummaries.departmentSummaries ?? [])].sort(
    (one, other) => one.department - other.department,
  );

  function open({ department, departmentName }: DepartmentSummary) {
    // The log gets the department as a text, while the route below gets the number.
    logEvent('dept_summary_review_button_pressed', {
      subWorkType,
      department: String(department),
      departmentName,
    });
    navigation.navigate('approvals', { department, subWorkType });
  }

  if (showsSpinner) return <LoadingScreen />;
  if (departmentSummariesError) return <ErrorScreen {...pull} onRetry={retry} />;
  // An empty list means that there are no requests only once loading is over; until then the list
  // is drawn without rows.
  if (departments.length === 0 && !fetching) return <NoApporvalsScreen {...pull} />;
  return (
    <FlatList
      data={departments}
      keyExtractor={({ department }) => String(department)}
      refreshControl={<RefreshControl {...pull} />}
      renderItem={({ item, index }) => (
        <DepartmentSummaryListItem summary={item} index={index} onPress={() => open(item)} />
      )}
    />
  );
}
