/*
 * Lists the work types that have approvals and opens the departments of the one chosen. Loading is
 * left to the focus hook, which also supplies the pull and retry handlers for whichever screen is
 * returned. What appears is decided by a chain of early returns, whose order matters because
 * several of the conditions can hold at once.
 */
import { useSelector } from '@velmora/global-store';
import { numberOf } from '@velmora/platform/http';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { ScrollView } from 'react-native';
import {
  ErrorScreen,
  LoadingScreen,
  NoApporvalsScreen,
  NotAuthorizedScreen,
} from '../components/statusScreens';
import { TypeSummaryListItem } from '../components/TypeSummaryListItem';
import { logEvent } from '../services/reporting';
import { getIsSalaried, getTypeSummaryState } from '../state/selectors';
import { TypeSummaryActions } from '../state/typeSummaries';
import type { ScreenProps } from './routes';
import { useRequestOnFocus } from './useRequestOnFocus';

export function TypeSummaryScreen({ navigation }: ScreenProps<'typeSummary'>) {
  const isAuthorized = useSelector(getIsSalaried);
  const { typeSummaries, typeSummariesFetching, typeSummariesError } = useSelector(getTypeSummaryState);
  const { showsSpinner, pull, retry } = useRequestOnFocus(
    TypeSummaryActions.typeSummaryRequest(),
    typeSummariesFetching,
  );

  // The `workType` of a summary travels on as `subWorkType`, the name that the later routes use.
  function review(subWorkType: string) {
    logEvent('type_summary_review_button_pressed', { subWorkType });
    navigation.navigate('departmentSummary', { subWorkType });
  }

  if (!isAuthorized) return <NotAuthorizedScreen {...pull} />;
  // Goes by the totals and not the length: two types with a total of 0 each still count as empty.
  const isEmpty = !typeSummaries.some(({ totalCount }) => numberOf(totalCount));
  // A pull keeps the present list in view, but with nothing to keep the loading screen is shown.
  if (showsSpinner || (isEmpty && typeSummariesFetching)) return <LoadingScreen />;
  // Must come before the check for emptiness, or a failed first load would claim that there are no
  // approvals.
  if (typeSummariesError) return <ErrorScreen {...pull} onRetry={retry} />;
  if (isEmpty) return <NoApporvalsScreen {...pull} />;
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 16 }} refreshControl={<RefreshControl {...pull} />}>
      {typeSummaries.map((summary, index) => (
        <TypeSummaryListItem
          key={summary.workType}
          summary={summary}
          index={index}
          onReview={() => review(summary.workType)}
        />
      ))}
    </ScrollView>
  );
}
