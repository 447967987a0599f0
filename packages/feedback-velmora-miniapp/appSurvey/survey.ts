/*
 * Describes a survey and its answers, and holds the pure functions that link them. They find the
 * scales without an answer, pick the text for a language and build the body that is submitted.
 * Answers are kept by question id, so their order comes from the survey.
 */
import type { FeedbackProps } from '../services/feedbackProps';

export type SurveyQuestionAnswerType =
  'HAPPYFACES' | 'ONE_TO_FIVE' | 'ZERO_TO_TEN' | 'SINGLE_CHOICE' | 'MULTIPLE_CHOICE' | 'OPEN_ENDED';

export interface SurveyQuestion {
  readonly id: string;
  /** Its place in the survey. */
  readonly number: number;
  readonly answerType: SurveyQuestionAnswerType;
  readonly translations: readonly { readonly languageCode: string; readonly content: string }[];
  readonly showCommentBox?: boolean;
}

export interface FeedbackSurvey {
  readonly id: string;
  readonly questions: readonly SurveyQuestion[];
}

export interface Answer {
  readonly value?: number;
  readonly comment?: string;
}

/** By question id. */
export type Answers = Readonly<Record<string, Answer | undefined>>;

/** Every type but free text is answered from 1 to 5, whatever its name says. */
export const isScale = (question: SurveyQuestion) => question.answerType !== 'OPEN_ENDED';

/**
 * A comment alone does not answer a scale. A value of 0 would count as missing too, which is fine
 * while the scale starts at 1.
 */
export const findUnanswered = ({ questions }: FeedbackSurvey, answers: Answers) =>
  questions.filter(question => isScale(question) && !answers[question.id]?.value);

/**
 * Codes must match exactly, capitals included. The fixed text appears only when neither the
 * language nor `EN` has an entry.
 */
export function getTranslation({ translations }: SurveyQuestion, language: string) {
  const inLanguage = (code: string) => translations.find(({ languageCode }) => languageCode === code);
  return (inLanguage(language) ?? inLanguage('EN'))?.content ?? 'Could not find any translation';
}

/**
 * Unanswered questions get an entry too. With 4 for q1 and an emptied comment for q2, the JSON
 * holds { questionId: 'q1', value: 4 } and { questionId: 'q2' }, as undefined fields are dropped.
 */
export const buildSurveyResponseObject = (
  survey: FeedbackSurvey,
  answers: Answers,
  props: FeedbackProps,
  breadCrumbs?: string,
) => ({
  surveyId: survey.id,
  userId: props.userId,
  storeNbr: props.storeNumber,
  version: props.version,
  countryCd: props.countryCode,
  answers: survey.questions.map(({ id }) => ({
    questionId: id,
    value: answers[id]?.value,
    comment: answers[id]?.comment || undefined,
  })),
  languageCode: props.languageCode,
  breadCrumbs,
});

export type SurveyResponse = ReturnType<typeof buildSurveyResponseObject>;
