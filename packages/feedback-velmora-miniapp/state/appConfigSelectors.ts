/*
 * Reads the survey configuration from the store: the list of surveys, their order, and their texts
 * in one language. The selectors build on each other, from the configured list to the prioritised
 * one and from there to those dismissed to a certain place. Lookups by id use the configured list,
 * since order does not matter to them.
 */
import { createSelector, type GlobalState, getAppConfigState } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import { getLanguage as getTextLanguage } from '@velmora/texts';
import {
  type DismissedTo,
  getFeedbackConfig,
  type SurveySaysSurveyConfig,
  type SurveySaysTranslation,
} from './config';

/** "ES" for "es-MX". */
export const toLanguageCode = (language: string) => language.slice(0, 2).toUpperCase() || 'EN';

/** That of the texts: the state knows it only once somebody has chosen one. */
const getLanguage = (_?: GlobalState) => toLanguageCode(getTextLanguage());

const getConfigured = createSelector(getFeedbackConfig, config => entriesOf(config.opinaraSurveys));

/** Those that `surveyPriority` names come first, in its order. */
const getPrioritised = createSelector(
  [getConfigured, getFeedbackConfig],
  (configured, { surveyPriority }) => {
    // A copy, because `splice` below removes entries and the configured list belongs to another
    // selector.
    const remaining = [...configured];
    // With surveys A, B, C and the priority C, X, A, C, the first C is taken out, X is not found,
    // A is taken out, and the second C finds nothing. The result is C, A, B, so no entry appears
    // twice through a repeated id.
    const first = entriesOf(surveyPriority).flatMap(id => {
      const place = remaining.findIndex(({ surveyId }) => surveyId === id);
      return place < 0 ? [] : remaining.splice(place, 1);
    });
    return [...first, ...remaining];
  },
);

const getOpinaraSurveyById = (id?: string) => (state: GlobalState) =>
  getConfigured(state).find(({ surveyId }) => surveyId === id);

const heading = { title: '', description: '' };

/** In a language, else in English. A text that the configuration lacks is empty. */
const translationOf = createSelector(
  [(survey?: SurveySaysSurveyConfig) => survey, (_, languageCode: string) => languageCode.toLowerCase()],
  (survey, language): SurveySaysTranslation => {
    // The choice falls on a whole language, not on single texts: if "es" exists but has no `card`,
    // the card is empty and not English. The code is put in lower case first, as `toLanguageCode`
    // gives "ES".
    const texts = survey?.translations?.[language] ?? survey?.translations?.en;
    return {
      dialog: { ...heading, subHeader: '', button: '', footer: '', ...texts?.dialog },
      finished: { ...heading, ...texts?.finished },
      reminder: { ...heading, ...texts?.reminder },
      card: { ...heading, button: '', footer: '', ...texts?.card },
    };
  },
);

/** The remote configuration of the surveys. Those with an argument give a selector. */
export const AppConfigSelectors = {
  getLocaleState: (state: GlobalState) => state.locale,
  getLanguage,
  getEnvState: (state: GlobalState) => state.envConfig,
  getAppConfigState,
  getFeedbackConfig,
  getEnableJobCodeTargeting: getFeedbackConfig.at('enableJobCodeTargeting'),
  getOpinaraSurveys: (byPriority: boolean) => (byPriority ? getPrioritised : getConfigured),
  // Filtering keeps the order of priority, so the first match is the most important one.
  getOpinaraSurveysByDismissal: (place: DismissedTo) => (state: GlobalState) =>
    getPrioritised(state).filter(({ dismissedTo }) => dismissedTo === place),
  getOpinaraSurveyById,
  getOpinaraSurveyHiddenAnswersById: (id?: string) => (state: GlobalState) =>
    getOpinaraSurveyById(id)(state)?.hiddenAnswersEncoded,
  // The default language is read when the selector is made, not when it runs. One that is kept
  // across a change of language goes on giving the old texts.
  getOpinaraSurveyTranslationById:
    (id?: string, languageCode = getLanguage()) =>
    (state: GlobalState) =>
      translationOf(getOpinaraSurveyById(id)(state), languageCode),
};
