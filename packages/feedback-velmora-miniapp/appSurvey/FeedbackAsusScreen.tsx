/*
 * Loads a survey and shows it as a form, with a loading view before and a retry view if no survey
 * came. Loading also acknowledges the survey for the user who asked for it. When the form reports
 * that the answers have arrived, the screen returns to the menu with a success message.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { rememberUser } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { useEffect } from 'react';
import { Loading } from '../components/Centered';
import type { MainRoutes } from '../routes';
import { ASUS_SCREEN_OPENED } from '../services/events';
import { type FeedbackProps, useGetFeedbackProps } from '../services/feedbackProps';
import { track } from '../services/reporting';
import { getAsusSurvey, putAcknowledgeSurveys } from './appSurveyApi';
import { FeedbackAsusSurveyForm } from './FeedbackAsusSurveyForm';
import { SurveyUnavailable } from './SurveyUnavailable';

/** Someone who has opened the survey by themselves need not be invited to it. */
async function loadSurvey(feedbackProps: FeedbackProps) {
  // Taken before the request, so that a change of user during the wait is noticed.
  const isSameUser = rememberUser();
  const survey = await getAsusSurvey(feedbackProps);
  // Not awaited, so the survey appears without waiting for the acknowledgement.
  if (isSameUser()) putAcknowledgeSurveys(feedbackProps, survey.id);
  return survey;
}

/** "General Feedback" of the menu. */
export function FeedbackAsusScreen({ navigation }: StackScreenProps<MainRoutes, 'feedbackNav.asus'>) {
  const feedbackProps = useGetFeedbackProps();
  const { fetching, result: survey, reload } = useAsync(() => loadSurvey(feedbackProps));

  // Tracked when the screen opens, whether or not a survey loads, and again only if `appId`
  // changes.
  useEffect(() => track(ASUS_SCREEN_OPENED, { appId: feedbackProps.appId }), [feedbackProps.appId]);

  if (fetching) return <Loading testID="feedbackAsusSurveyScreenLoadingView" />;
  if (!survey) return <SurveyUnavailable testID="feedbackAsusSurveyScreenErrorMessage" onRetry={reload} />;
  return (
    <FeedbackAsusSurveyForm
      testID="feedbackAsusSurveyFormScreen"
      survey={survey}
      version={feedbackProps.version}
      handleClose={() => navigation.navigate('feedbackNav.menu', { snackbarMessage: 'success' })}
    />
  );
}
