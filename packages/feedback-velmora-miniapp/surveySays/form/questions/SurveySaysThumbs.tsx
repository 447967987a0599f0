/*
 * Shows a thumbs question as two touchable icons that behave as a radio group. The chosen thumb is
 * not kept here: a press hands its number to onAnswer, and the highlight follows from the answer
 * that comes back in.
 */
import { ThumbDownIcon, ThumbUpIcon, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../../theme';
import { formTexts } from '../formTexts';
import type { WidgetProps } from './types';

/**
 * The values are numbers and are matched with ===, so a stored "5" would leave both thumbs
 * unmarked. They also serve as React keys and must stay distinct.
 */
const THUMBS = [
  { value: 5, Icon: ThumbUpIcon, label: formTexts.thumbsUp, testID: 'SurveySaysThumbsUp' },
  { value: 1, Icon: ThumbDownIcon, label: formTexts.thumbsDown, testID: 'SurveySaysThumbsDown' },
];

export const SurveySaysThumbs = ({ question, answer, onAnswer }: WidgetProps<number>) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={question.title} style={styles.row}>
    {THUMBS.map(({ value, Icon, label, testID }) => (
      <Touchable
        key={value}
        testID={testID}
        accessibilityRole="radio"
        accessibilityLabel={label}
        aria-checked={value === answer}
        style={[styles.thumb, value === answer && styles.chosen]}
        onPress={() => onAnswer(value)}
      >
        <Icon size={32} color={value === answer ? colors.chosen : colors.text} />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  thumb: {
    flex: 1,
    alignItems: 'center',
    padding: 24,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.rim,
  },
  chosen: { borderColor: colors.chosen, backgroundColor: colors.highlight },
});
