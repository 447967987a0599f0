import { entriesOf } from '@velmora/platform/http';

export interface Question {
  readonly id: string;
  /** "RADIO" or "DATE". */
  readonly type: string;
  readonly name: string;
  readonly options?: readonly { readonly name: string; readonly value: string }[];
  /** The question applies when any one of these answers was given. */
  readonly criteria?: readonly { readonly questionId: string; readonly value: string }[];
  /** The date is one of this many last days, today included. */
  readonly requiredMinimumDaysAway?: number;
}

export interface Questionnaire {
  readonly questionnaireId: string;
  readonly baseQuestions: readonly Question[];
  readonly followupQuestions: readonly Question[];
  /** Question ids in the order of showing. */
  readonly sequence: readonly string[];
}

/** By question id. A map, because the ids may be numbers and go back to the service as they came. */
export type Answers = ReadonlyMap<string, readonly string[]>;

const criteriaMet = (answers: Answers, criteria: Question['criteria']) =>
  !criteria || entriesOf(criteria).some(({ questionId, value }) => answers.get(questionId)?.includes(value));

export function shownQuestions(
  { baseQuestions, followupQuestions, sequence }: Questionnaire,
  answers: Answers,
) {
  const all = [...baseQuestions, ...followupQuestions];
  return sequence
    .flatMap(id => all.find(question => question.id === id) ?? [])
    .filter(({ criteria }) => criteriaMet(answers, criteria));
}

export const surveyComplete = ({ baseQuestions, followupQuestions }: Questionnaire, answers: Answers) =>
  [...baseQuestions, ...followupQuestions.filter(({ criteria }) => criteriaMet(answers, criteria))].every(
    ({ id }) => answers.get(id)?.length,
  );
