import { useSelector } from '@velmora/global-store';
import { getOpinaraSurveyTranslationById } from './selectors';

export const useSurveyTexts = (surveyId?: string) =>
  useSelector(state => getOpinaraSurveyTranslationById(state, surveyId));
