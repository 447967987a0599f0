import { useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { AppConfigSelectors } from '../../state/appConfigSelectors';
import { toLanguageCode } from '../../state/globalSelectors';

export function useSurveyTexts(surveyId: string) {
  const languageCode = toLanguageCode(useLanguage());
  return useSelector(AppConfigSelectors.getOpinaraSurveyTranslationById(surveyId, languageCode));
}
