/*
 * Holds the widgets for checkboxes, dropdowns and free text. All three are controlled by the
 * answer in their props and report changes through onAnswer, with an unanswered question shown as
 * an empty list, the "Please Select" entry or an empty box.
 */
import { Caption, CheckboxItem, Dropdown, TextField } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../../theme';
import { formTexts } from '../formTexts';
import { type SurveySaysQuestion, SurveySaysQuestionType } from '../survey';
import type { WidgetProps } from './types';

/**
 * The key is both what the user reads and what is sent as the answer, so option labels are not
 * used here.
 */
const keysOf = (question: SurveySaysQuestion) => question.options.map(({ key = '' }) => key);

/**
 * Keys are kept in the order they were ticked, not in the order shown. Unticking the last one
 * leaves an empty list, which survey.ts counts as no answer.
 */
export function SurveySaysMultiChoice({ question, answer = [], onAnswer }: WidgetProps<readonly string[]>) {
  return (
    <View style={styles.boxes}>
      {keysOf(question).map(key => (
        <CheckboxItem
          key={key}
          label={key}
          style={styles.box}
          value={answer.includes(key)}
          onChange={ticked => onAnswer(ticked ? [...answer, key] : answer.filter(other => other !== key))}
        />
      ))}
    </View>
  );
}

/**
 * Choosing the first entry clears the answer, so no option may have that same text as its key.
 */
export const SurveySaysDropdown = ({ question, answer, onAnswer }: WidgetProps<string>) => (
  <Dropdown
    accessibilityLabel={question.title}
    values={[formTexts.pleaseSelect, ...keysOf(question)]}
    value={answer ?? formTexts.pleaseSelect}
    onSelect={key => onAnswer(key === formTexts.pleaseSelect ? undefined : key)}
  />
);

export function SurveySaysTextAnswer({ question, answer = '', onAnswer }: WidgetProps<string>) {
  // The same limit caps the input and feeds the counter, as in "12/200" for a short answer.
  const limit = question.type === SurveySaysQuestionType.ShortFormAnswer ? 200 : 1000;
  return (
    <View>
      <TextField
        testID="SurveySaysFormCommentInput"
        accessibilityLabel={question.title}
        placeholder={question.description}
        multiline
        numberOfLines={5}
        textAlignVertical="top"
        maxLength={limit}
        value={answer}
        onTextChange={onAnswer}
      />
      <Caption style={styles.counter}>{`${answer.length}/${limit}`}</Caption>
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { gap: 8 },
  box: { paddingHorizontal: 12, borderWidth: 1, borderRadius: 4, borderColor: colors.rim },
  counter: { color: colors.note, textAlign: 'right' },
});
