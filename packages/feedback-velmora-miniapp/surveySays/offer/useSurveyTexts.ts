/*
 * Gives a component the texts of one survey in the user's current language, by way of the language
 * code that the configuration selectors expect.
 */
import { useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { AppConfigSelectors, toLanguageCode } from '../../state/appConfigSelectors';

export function useSurveyTexts(surveyId: string) {
  const languageCode = toLanguageCode(useLanguage());
  return useSelector(AppConfigSelectors.getOpinaraSurveyTranslationById(surveyId, languageCode));
}
