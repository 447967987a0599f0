import { useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { getOpinaraSurveyTranslationById } from './selectors';

export function useSurveyTexts(surveyId: string) {
  const language = useLanguage();
  return useSelector(state => getOpinaraSurveyTranslationById(state, surveyId, language));
}
