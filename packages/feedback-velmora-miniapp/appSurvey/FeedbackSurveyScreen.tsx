/*
 * Loads the survey whose id is in the route's parameters and hands it to the form. A spinner shows
 * while the request runs, and a message with a retry button when there is no survey to show.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useAsync } from '@velmora/ui-components/useAsync';
import { Loading } from '../components/Centered';
import { useCloseFeedback } from '../hooks/useCloseFeedback';
import type { SurveyRoutes } from '../routes';
import { useGetFeedbackProps } from '../services/feedbackProps';
import { getSurveyById } from './appSurveyApi';
import { FeedbackAsusSurveyForm } from './FeedbackAsusSurveyForm';
import { SurveyUnavailable } from './SurveyUnavailable';

/**
 * In milliseconds, so 3000 keeps the thanks up for three seconds.
 */
const THANKS_MS = 3000;

/** The survey that the feedback dialog has offered. */
export function FeedbackSurveyScreen({ route }: StackScreenProps<SurveyRoutes>) {
  const surveyId = route.params?.surveyId ?? '';
  const feedbackProps = useGetFeedbackProps();
  const close = useCloseFeedback();
  const { fetching, result: survey, reload } = useAsync(() => getSurveyById(feedbackProps, surveyId));

  // This test has to come first: during the first load there is no result yet, and the next line
  // would show the error message before the request has ended.
  if (fetching) return <Loading />;
  if (!survey) return <SurveyUnavailable testID="feedbackSurveyScreenErrorMessage" onRetry={reload} />;
  return (
    <FeedbackAsusSurveyForm
      testID="feedbackSurveyScreenAsusSurveyForm"
      survey={survey}
      // Underscores here and hyphens in the dialog's acknowledgement: the service's reports expect both.
      version={`${feedbackProps.version}_app_initiated`}
      thanksMs={THANKS_MS}
      handleClose={close}
    />
  );
}
