import type { SurveySaysQuestion } from '../survey';

/** A widget shows the answer that the form holds, so it is there again when the user pages back. */
export interface WidgetProps<Answer> {
  readonly question: SurveySaysQuestion;
  readonly answer?: Answer;
  readonly onAnswer: (answer: Answer | undefined) => void;
}
