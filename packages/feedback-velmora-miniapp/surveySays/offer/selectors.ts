/*
 * Reads the survey part of the feedback configuration: the ordered list, single surveys by id, and
 * their texts. The list selectors build on getConfigured, and the lookups by id search that same
 * list without the priority order. Lookups for an unknown id give undefined, except for the texts,
 * which are then blank.
 */
import { createSelector, type GlobalState } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import { type DismissedTo, getFeedbackConfig, type SurveySaysTranslation } from '../../state/config';

const getConfigured = createSelector(getFeedbackConfig, config => entriesOf(config.opinaraSurveys));

/** Those that `surveyPriority` names come first, in its order. */
export const getOpinaraSurveys = createSelector(
  [getConfigured, getFeedbackConfig],
  (configured, { surveyPriority }) => {
    // splice takes surveys out of this copy, so the list that getOpinaraSurveyById also searches
    // stays whole.
    const remaining = [...configured];
    // With surveys a, b, c and the priority c, x, a the result is c, a, b: the unknown x adds
    // nothing, and b follows in its configured place.
    const first = entriesOf(surveyPriority).flatMap(id => {
      const place = remaining.findIndex(({ surveyId }) => surveyId === id);
      return place < 0 ? [] : remaining.splice(place, 1);
    });
    return [...first, ...remaining];
  },
);

export const getOpinaraSurveysByDismissal = (state: GlobalState, place: DismissedTo) =>
  getOpinaraSurveys(state).filter(({ dismissedTo }) => dismissedTo === place);

export const getOpinaraSurveyById = (state: GlobalState, id?: string) =>
  getConfigured(state).find(({ surveyId }) => surveyId === id);

export const getOpinaraSurveyHiddenAnswersById = (state: GlobalState, id: string) =>
  getOpinaraSurveyById(state, id)?.hiddenAnswersEncoded;

const heading = { title: '', description: '' };

/** In the user's language, else in English. A text that the configuration lacks is empty. */
export const getOpinaraSurveyTranslationById = createSelector(
  [getOpinaraSurveyById, (_, _id, language: string) => language],
  (survey, language): SurveySaysTranslation => {
    // Only the first two letters count, so "es-MX" looks up "es". The fallback works per language,
    // not per text: a gap in the Spanish texts becomes blank, not English.
    const texts = survey?.translations?.[language.slice(0, 2)] ?? survey?.translations?.en;
    return {
      dialog: { ...heading, subHeader: '', button: '', footer: '', ...texts?.dialog },
      finished: { ...heading, ...texts?.finished },
      reminder: { ...heading, ...texts?.reminder },
      card: { ...heading, button: '', footer: '', ...texts?.card },
    };
  },
);
