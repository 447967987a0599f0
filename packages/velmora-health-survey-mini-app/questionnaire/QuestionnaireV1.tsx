/*
 * Loads the questionnaire in the given language, again whenever the language changes, and hands it
 * to the survey form. A load without a result gives a page with a way to try again.
 */
import { useDispatch } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { Loading } from '../components/Loading';
import { UnableToRetrieve } from '../components/layout';
import { getSurvey, NO_SURVEY } from './requests';
import { Survey } from './Survey';

interface QuestionnaireV1Props {
  readonly language: string;
  readonly goToSummary: () => void;
}

export function QuestionnaireV1({ language, goToSummary }: QuestionnaireV1Props) {
  const dispatch = useDispatch();
  const { fetching, result: survey, reload } = useAsync(() => dispatch(getSurvey(language)), [language]);

  if (fetching) return <Loading />;
  if (!survey) return <UnableToRetrieve onRefresh={reload} />;
  // NO_SURVEY is a non-empty string, so it passes the test above and needs its own case, which
  // offers no reload.
  if (survey === NO_SURVEY) return <UnableToRetrieve />;
  return <Survey survey={survey} goToSummary={goToSummary} />;
}
