/*
 * Draws one question of the workflow with the control that fits its type, and marks it when an
 * answer is missing. The controls keep no answers of their own: they get the selected values and
 * hand back a complete new list on each change. Each answer is a list of strings, even for a
 * single choice or a date, so the caller can store them all alike.
 */
import { moment } from '@velmora/dates';
import { entriesOf } from '@velmora/platform/http';
import {
  BaseTheme,
  Body,
  CheckboxItem,
  deepMerge,
  ExclamationCircleFillIcon,
  Headline,
  RadioItem,
  ThemeProvider,
} from '@velmora/xnr-shared-components';
import { DatePickerField } from '@velmora/xnr-shared-components/DatePickerField';
import { StyleSheet, View } from 'react-native';
import { Section } from '../components/layout';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { QuestionOptionType, type WorkflowOption, type WorkflowQuestion } from './requests';

/**
 * `setSelectedValues` replaces the whole answer, so a control must pass on the values it wants to
 * keep.
 */
interface ControlProps {
  readonly question: WorkflowQuestion;
  readonly selectedValues: readonly string[];
  readonly setSelectedValues: (values: readonly string[]) => void;
}

/**
 * The option's own `value` is a string, but the row's `value` is a boolean that tells whether it
 * is chosen. A false entry in the style list is ignored by React Native.
 */
const rowProps = ({ label, value }: WorkflowOption, selectedValues: readonly string[]) => ({
  label,
  value: selectedValues.includes(value),
  style: [styles.box, selectedValues.includes(value) && styles.chosenBox],
});

/**
 * A press replaces the list with a single value, so two options can never be chosen together here.
 */
const RadioGroupV2 = ({ question, selectedValues, setSelectedValues }: ControlProps) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={question.question} style={styles.boxes}>
    {entriesOf(question.questionOptions).map(option => (
      <RadioItem
        key={option.value}
        {...rowProps(option, selectedValues)}
        onChange={() => setSelectedValues([option.value])}
      />
    ))}
  </View>
);

function MultiSelectV2({ question, selectedValues, setSelectedValues }: ControlProps) {
  const options = entriesOf(question.questionOptions);
  // Looks the type up by value, because the selected list holds only strings.
  const standsAlone = (value: string) =>
    options.some(option => option.value === value && option.type === QuestionOptionType.NoneOfTheAbove);

  // Keeps "none of the above" apart from the other options. With a and b ticked, ticking none
  // gives [none]; ticking a after that drops none and gives [a]. Unticking a from [a, b] leaves
  // [b]. The result is a new array each time, and the held one is not changed.
  function toggle(value: string, isTicked: boolean) {
    if (!isTicked) return selectedValues.filter(other => other !== value);
    return standsAlone(value) ? [value] : [...selectedValues.filter(other => !standsAlone(other)), value];
  }

  return (
    <View style={styles.boxes}>
      {options.map(option => (
        <CheckboxItem
          key={option.value}
          {...rowProps(option, selectedValues)}
          onChange={isTicked => setSelectedValues(toggle(option.value, isTicked))}
        />
      ))}
    </View>
  );
}

/**
 * The date travels as a string of milliseconds since 1970: "1610064000000" is read back as 8
 * January 2021, 00:00 UTC. An empty list leaves `held` undefined, and the field starts without a
 * date. The limits, from three months ago to now, are worked out on each render.
 */
function DatePickerV2({ selectedValues: [held], setSelectedValues }: ControlProps) {
  const t = useTexts();
  return (
    <DatePickerField
      label={t('patientPortal.surveyV2.date')}
      value={held ? new Date(Number(held)) : undefined}
      minimumDate={moment().subtract(3, 'months').toDate()}
      maximumDate={new Date()}
      onSelect={date => setSelectedValues([String(date.getTime())])}
    />
  );
}

/**
 * A new question type needs a row here with its control and two text keys. `as const` keeps those
 * keys as literals, so the paths built from them below stay exact.
 */
const KINDS = [
  { type: 'radio', Control: RadioGroupV2, prompt: 'select_one', missing: 'no_response' },
  { type: 'checkbox', Control: MultiSelectV2, prompt: 'select_all_that_apply', missing: 'no_response' },
  { type: 'date', Control: DatePickerV2, prompt: 'select_date', missing: 'no_date' },
] as const;

const chosenMark = { checked: { container: { backgroundColor: colors.chosen, borderColor: colors.chosen } } };
const chosenRow = { checked: { label: { color: colors.chosen } } };
/**
 * Laid over the base form theme, so only the colours of ticked marks and their labels change.
 * Built once at module level, it stays the same object between renders.
 */
const theme = deepMerge(BaseTheme.form, {
  form: { radio: chosenMark, checkbox: chosenMark, radioItem: chosenRow, checkboxItem: chosenRow },
});

/**
 * `error` is taken out of the props, so the controls receive only what they use.
 */
export function QuestionV2({ error, ...control }: ControlProps & { readonly error: boolean }) {
  const t = useTexts();
  const kind = KINDS.find(({ type }) => type === control.question.questionType);
  // An unknown type draws nothing, not even its question text.
  if (!kind) return null;
  // "No response selected." would be untrue under a question that has one.
  const isMarked = error && !control.selectedValues.length;

  return (
    <Section>
      <Headline accessibilityRole="header">{control.question.question}</Headline>
      <Body style={isMarked && styles.error}>{`${t(`patientPortal.surveyV2.${kind.prompt}`)}:`}</Body>
      <ThemeProvider theme={theme}>
        <kind.Control {...control} />
      </ThemeProvider>
      {isMarked && (
        <View style={styles.errorLine}>
          <Body style={styles.error}>{t(`patientPortal.surveyV2.${kind.missing}`)}</Body>
          <ExclamationCircleFillIcon size={16} color={colors.error} />
        </View>
      )}
    </Section>
  );
}

/**
 * Usable in `rowProps` above although defined last, because that function first runs after the
 * module has loaded.
 */
const styles = StyleSheet.create({
  boxes: { gap: 8 },
  box: { paddingHorizontal: 12, borderWidth: 1, borderRadius: 4, borderColor: colors.rim },
  chosenBox: { borderColor: colors.chosen },
  error: { color: colors.error },
  errorLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
