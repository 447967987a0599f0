/*
 * Renders a survey question as a scale from 1 to 5 with an optional comment, or as a comment box
 * alone. Neither component keeps state: the answer comes in as a prop, and a change goes out
 * through `onAnswer` as a whole new answer. The parent has to store that and pass it back, or the
 * change will not show.
 */
import { Caption, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ChoiceButtons } from '../components/ChoiceButtons';
import { CommentBox } from '../components/CommentBox';
import { EndPoints } from '../components/Note';
import { useTexts } from '../texts';
import { colors } from '../theme';
import type { Answer } from './survey';

interface QuestionProps {
  readonly questionText: string;
  readonly answer?: Answer;
  readonly onAnswer: (answer: Answer) => void;
  readonly showCommentBox?: boolean;
  /**
   * Shown as long as it is true, even once a value is chosen, so the parent must clear it.
   */
  readonly requiredError?: boolean;
}

const POINTS = [1, 2, 3, 4, 5];

export function FeedbackAsusSurveyQuestionValue(props: QuestionProps) {
  const { questionText, answer, onAnswer, showCommentBox, requiredError } = props;
  const t = useTexts();
  return (
    <View style={styles.question}>
      <Subheader2>{questionText}</Subheader2>
      <ChoiceButtons
        label={questionText}
        chosenColor={colors.text}
        choices={POINTS.map(value => ({
          text: String(value),
          chosen: value === answer?.value,
          // The old answer is spread first, so the comment survives and the new value wins: {
          // value: 2, comment: 'Slow' } and a press on 4 give { value: 4, comment: 'Slow' }.
          onPress: () => onAnswer({ ...answer, value }),
          testID: `feedback_asus_survey_value_picker_${value}`,
        }))}
      />
      <EndPoints left={t('feedbackAsusSurveyForm.disagree')} right={t('feedbackAsusSurveyForm.agree')} />
      {requiredError && (
        <Caption accessibilityRole="alert" style={styles.required}>
          {t('feedbackForm.requiredResponse')}
        </Caption>
      )}
      {showCommentBox && (
        <FeedbackQuestionCommentBox
          {...props}
          questionText={t('feedbackAsusSurveyForm.additionalFeedback')}
        />
      )}
    </View>
  );
}

/**
 * Inside a scale it gets the scale's own props with only `questionText` replaced, so value and
 * comment end up in the same answer.
 */
export function FeedbackQuestionCommentBox({ questionText, answer, onAnswer }: QuestionProps) {
  const t = useTexts();
  return (
    <CommentBox
      testID="feedbackQuestionCommentBox"
      label={questionText}
      placeholder={t('feedbackAsusSurveyForm.additionalFeedbackPlaceholder')}
      numberOfLines={2}
      value={answer?.comment ?? ''}
      onTextChange={comment => onAnswer({ ...answer, comment })}
    />
  );
}

const styles = StyleSheet.create({
  question: { gap: 12 },
  required: { color: colors.error },
});
