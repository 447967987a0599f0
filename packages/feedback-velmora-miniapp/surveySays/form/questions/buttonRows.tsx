/*
 * Draws the questions that are answered by pressing one button in a row: ratings, single choices
 * and matrices. Single choice and matrix share one option row, which differs in the field of the
 * option that becomes the answer. No state is held here, so the pressed button shows as chosen
 * once the new answer arrives through the props.
 */
import { Divider, Subheader2 } from '@velmora/xnr-shared-components';
import { Fragment } from 'react';
import { ChoiceButtons } from '../../../components/ChoiceButtons';
import { EndPoints } from '../../../components/Note';
import type { SurveySaysOption } from '../survey';
import type { WidgetProps } from './types';

export function SurveySaysRating({ question, answer, onAnswer }: WidgetProps<string>) {
  // The service calls its scale of ten points 11.
  const points = question.max === 11 ? 10 : question.max || 5;
  // A max of 0, or the NaN that toQuestion gives when the record has no maximum, falls back to
  // five points. A max of 7 gives "1" to "7"; the answers are strings.
  const numbers = Array.from({ length: points }, (_, place) => String(place + 1));
  return (
    <>
      <ChoiceButtons
        label={question.title}
        choices={numbers.map(text => ({
          text,
          chosen: text === answer,
          onPress: () => onAnswer(text),
          testID: `survey_says_survey_value_picker_${text}`,
        }))}
      />
      <EndPoints
        left={question.endpointLeft.replaceAll(' ', '\n')}
        right={question.endpointRight.replaceAll(' ', '\n')}
      />
    </>
  );
}

/** "1 - Strongly disagree" is a button "1", with a caption for its end of the row. */
function splitOption({ label, key }: SurveySaysOption = {}) {
  // The label wins over the key. Without an option, as with the ends of an empty list, the text is
  // empty and there is no end point.
  const whole = String(label || key || '');
  // "1 - Strongly disagree" splits into "1" and "Strongly disagree", and the caption breaks at its
  // first space only. Pieces after a second hyphen are dropped, and a text with nothing after the
  // hyphen stays whole.
  const [before = '', after = ''] = whole.split('-').map(piece => piece.trim());
  return after ? { text: before, endPoint: after.replace(' ', '\n') } : { text: whole };
}

interface OptionsProps {
  readonly title: string;
  readonly options: readonly SurveySaysOption[];
  /** The field of an option that is its answer. */
  readonly answerWith: keyof SurveySaysOption;
  readonly answer?: string;
  readonly onAnswer: (answer: string | undefined) => void;
}

/**
 * An option that lacks the answering field is not marked while the question is open, because
 * undefined is ruled out before the comparison. The captions come from the first and last options
 * and appear only when both have one.
 */
function SurveySaysSingleChoiceOptions({ title, options, answerWith, answer, onAnswer }: OptionsProps) {
  const left = splitOption(options[0]).endPoint;
  const right = splitOption(options.at(-1)).endPoint;
  return (
    <>
      <ChoiceButtons
        label={title}
        choices={options.map(option => ({
          text: splitOption(option).text,
          chosen: answer !== undefined && option[answerWith] === answer,
          onPress: () => onAnswer(option[answerWith]),
        }))}
      />
      {left && right ? <EndPoints left={left} right={right} /> : null}
    </>
  );
}

/**
 * The button shows the label, but the answer that is stored is the key.
 */
export const SurveySaysSingleChoice = ({ question, ...answering }: WidgetProps<string>) => (
  <SurveySaysSingleChoiceOptions
    title={question.title}
    options={question.options}
    answerWith="key"
    {...answering}
  />
);

/** One pair for each row that is answered: the row's label, and the chosen column's. */
type Pairs = readonly { readonly answer?: string; readonly question: string }[];

/**
 * Row labels identify the pairs and are the React keys, so they have to differ within a question.
 * A press drops the row's old pair and appends the new one: answering A, then B, then A again
 * leaves the pairs in the order B, A. With one pair per row, isSettled can compare the number of
 * pairs with the number of rows.
 */
export function SurveySaysMatrix({ question, answer: pairs = [], onAnswer }: WidgetProps<Pairs>) {
  return question.matrixRow.map(({ label: row = '' }, place) => (
    <Fragment key={row}>
      {place > 0 && <Divider block />}
      <Subheader2>{row}</Subheader2>
      <SurveySaysSingleChoiceOptions
        title={row}
        options={question.matrixColumn}
        answerWith="label"
        answer={pairs.find(pair => pair.question === row)?.answer}
        onAnswer={answer =>
          onAnswer([...pairs.filter(pair => pair.question !== row), { answer, question: row }])
        }
      />
    </Fragment>
  ));
}
