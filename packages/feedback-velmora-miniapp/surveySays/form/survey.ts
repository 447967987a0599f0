/*
 * Translates between the survey service's records and the shapes that the form works with. On the
 * way in, surveySaysMapper splits a record into questions to show and hidden ones, whose answers
 * it takes from the configuration. While the user answers, isSettled decides whether a question
 * lets them go on. On the way out, buildSurveySaysResponseObject joins the user's answers with the
 * hidden ones, both keyed by question id.
 */
import { entriesOf } from '@velmora/platform/http';
import type { SurveySaysResponse, SurveySaysSurveyRecord } from '../surveySaysApi';

/**
 * These strings are compared with the service's "#type", so changing one stops its questions from
 * being recognised.
 */
export const SurveySaysQuestionType = {
  Rating: 'range',
  SingleSelection: 'radios',
  MultiSelection: 'checkboxes',
  ShortFormAnswer: 'textfield',
  LongFormAnswer: 'textarea',
  ThumbsUpDown: 'webform_rating',
  Dropdown: 'select',
  Matrix: 'matrix',
  Hidden: 'hidden',
  // These have no value yet, and nothing to answer them with.
  Ranking: '',
  Faces: '',
} as const;

export interface SurveySaysOption {
  readonly key?: string;
  readonly label?: string;
}

export interface SurveySaysQuestion {
  readonly _id: string;
  readonly type: string;
  readonly title: string;
  readonly description: string;
  readonly required: boolean;
  readonly options: readonly SurveySaysOption[];
  /** The points of a rating, and what its two ends mean. */
  readonly max: number;
  readonly endpointLeft: string;
  readonly endpointRight: string;
  readonly matrixRow: readonly SurveySaysOption[];
  readonly matrixColumn: readonly SurveySaysOption[];
}

/** By question id. The form of an answer depends on the question's type. */
export type Answers = Readonly<Record<string, unknown>>;

export interface Survey extends Pick<SurveySaysSurveyRecord, 'id' | 'modified_on'> {
  readonly questions: readonly [SurveySaysQuestion, ...SurveySaysQuestion[]];
  /** What the configuration answers on the user's behalf. */
  readonly hiddenAnswers: Answers;
}

type QuestionRecord = NonNullable<SurveySaysSurveyRecord['questions']>[number];

/**
 * "<b>Hi</b>&nbsp;there" becomes "Hi there". Other entities, such as "&amp;", stay as they are.
 */
export const removeHtmlTag = (text: string) => text.replace(/<[^>]*>/g, '').replaceAll('&nbsp;', ' ');

/**
 * Missing text fields become empty strings, and a missing maximum becomes NaN, which
 * SurveySaysRating turns into its default. Only a literal true makes a question required; the
 * string "true" does not.
 */
function toQuestion(record: QuestionRecord): SurveySaysQuestion {
  const text = (name: string) => String(record[`#${name}`] ?? '');
  const matrix = record['#rowAndColumn'] as Partial<SurveySaysQuestion> | undefined;
  return {
    _id: text('question_id'),
    type: text('type'),
    title: removeHtmlTag(text('title')),
    description: text('description'),
    required: record['#required'] === true,
    options: entriesOf(record['#options'] as SurveySaysOption[]),
    max: Number(record['#max']),
    endpointLeft: text('endpointLeft'),
    endpointRight: text('endpointRight'),
    matrixRow: entriesOf(matrix?.matrixRow),
    matrixColumn: entriesOf(matrix?.matrixColumn),
  };
}

function decodeHiddenAnswers(encoded?: string): Answers {
  if (!encoded) return {};
  // `atob` gives bytes; as percent escapes they are read as UTF-8.
  const escaped = Array.from(atob(encoded), byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  // The character "é" arrives as the bytes C3 A9, becomes "%c3%a9" and is decoded back to one
  // character. Bad base64, broken UTF-8 and invalid JSON all throw here or just above, and so fail
  // the loading of the survey.
  const answers = JSON.parse(decodeURIComponent(escaped.join('')));
  if (!answers || typeof answers !== 'object') throw new Error('The hidden answers are no JSON object');
  return answers;
}

/**
 * The configuration is decoded first, so a malformed value rejects the survey even if it has no
 * hidden question.
 */
export function surveySaysMapper(record: SurveySaysSurveyRecord, hiddenAnswersEncoded?: string): Survey {
  const configured = decodeHiddenAnswers(hiddenAnswersEncoded);
  const records = entriesOf(record.questions);
  const isHidden = (question: QuestionRecord) => question['#type'] === SurveySaysQuestionType.Hidden;

  const [first, ...others] = records.filter(question => !isHidden(question)).map(toQuestion);
  // This check is what makes the non-empty tuple type of Survey.questions true. A survey with
  // hidden questions only is refused as well.
  if (!first) throw new Error('The survey has no question to show');

  // The configuration is keyed by "#jsonKey", the response by question id. A hidden question with
  // id "q9" and key "store", under a configuration of {"store": "12"}, gives {"q9": "12"}.
  const hiddenAnswers = Object.fromEntries(
    records
      .filter(isHidden)
      .map(question => [question['#question_id'], configured[String(question['#jsonKey'])]]),
  );
  return { id: record.id, modified_on: record.modified_on, questions: [first, ...others], hiddenAnswers };
}

/**
 * 0 and false count as answers; only undefined, an empty string and an empty list do not.
 */
const isCleared = (answer: unknown) =>
  answer === undefined || answer === '' || (Array.isArray(answer) && !answer.length);

/** Whether the user may go on from a question. */
export function isSettled(question: SurveySaysQuestion, answer: unknown) {
  if (!question.required) return true;
  if (question.type !== SurveySaysQuestionType.Matrix) return !isCleared(answer);
  // A required matrix with three rows needs three pairs, which relies on SurveySaysMatrix keeping
  // one pair per row.
  return Array.isArray(answer) && answer.length === question.matrixRow.length;
}

/**
 * Cleared answers are left out of the response. Hidden answers are spread last, so they win if an
 * id occurs in both.
 */
export function buildSurveySaysResponseObject(survey: Survey, answers: Answers): SurveySaysResponse {
  const given = Object.entries(answers).filter(([, answer]) => !isCleared(answer));
  return {
    answers: { ...Object.fromEntries(given), ...survey.hiddenAnswers },
    modified_on: survey.modified_on,
    spent_time: 1,
    survey_id: survey.id,
  };
}
