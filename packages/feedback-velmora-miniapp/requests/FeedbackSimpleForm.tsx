/*
 * Collects a topic and a required comment and hands both to `handleSubmit`. It holds only what is
 * being entered; the sending and its state belong to the caller, which reports back through
 * `isSubmitting`. The kind of request changes just the label of the comment box.
 */
import { Dropdown, PrimaryButton, Subheader2 } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { View } from 'react-native';
import { CommentBox } from '../components/CommentBox';
import { FormArea } from '../components/FormArea';
import { Note } from '../components/Note';
import { useTexts } from '../texts';
import type { FeedbackType, TopicForm } from './requestsApi';

/**
 * Each entry is the last part of a text key under `feedbackSimpleForm.topicValues`, so a new topic
 * needs a text of the same name.
 */
const TOPICS = [
  'askDunmere',
  'covidAssessment',
  'general',
  'inbox',
  'myTeam',
  'schedule',
  'timeAttendance',
  'voiceCommunications',
] as const;

interface FeedbackSimpleFormProps {
  readonly type: FeedbackType;
  /** The service's topics, in place of the built-in ones. */
  readonly categories?: readonly string[];
  readonly isSubmitting: boolean;
  readonly handleSubmit: (form: TopicForm) => unknown;
}

export function FeedbackSimpleForm({
  type,
  categories,
  isSubmitting,
  handleSubmit,
}: FeedbackSimpleFormProps) {
  const t = useTexts();
  // The state holds the displayed text, not the key, and that text is what goes out as the
  // subject.
  const [subject, setSubject] = useState(t('feedbackSimpleForm.topicValues.general'));
  const [comment, setComment] = useState('');
  const [isCommentMissing, setIsCommentMissing] = useState(false);

  // The categories come from the service, so their shape is checked while running: anything but an
  // array gives the built-in topics, and an entry such as 7 becomes "7".
  const topics = Array.isArray(categories)
    ? categories.map(String)
    : TOPICS.map(topic => t(`feedbackSimpleForm.topicValues.${topic}`));
  const what = t(type === 'bug' ? 'feedbackSimpleForm.bugLabel' : 'feedbackSimpleForm.featureLabel');

  // Pressing with an empty comment marks the box and sends nothing. Pressing again after typing
  // "Slow" removes the mark and hands over "Slow" with the subject. Typing alone does not remove
  // it.
  function submit() {
    setIsCommentMissing(!comment);
    if (comment) handleSubmit({ subject, comment });
  }

  return (
    <FormArea>
      <Note>{t('feedbackSimpleForm.caption')}</Note>
      <View>
        <Subheader2>{t('feedbackSimpleForm.topicLabel')}</Subheader2>
        <Dropdown
          testID="feedbackSimpleFormPicker"
          accessibilityLabel={t('feedbackSimpleForm.topicLabel')}
          values={topics}
          value={subject}
          onSelect={setSubject}
        />
      </View>
      <CommentBox
        testID="feedbackFormCommentBox"
        label={`${t('feedbackSimpleForm.explainLabel')} ${what}*`}
        placeholder={t('feedbackSimpleForm.feedbackPlaceholder')}
        numberOfLines={5}
        value={comment}
        onTextChange={setComment}
        state={isCommentMissing && 'error'}
        errorMessage={t('feedbackForm.requiredResponse')}
      />
      <PrimaryButton testID="feedbackSimpleFormSubmitButton" block loading={isSubmitting} onPress={submit}>
        {t('feedbackSimpleForm.submitButton')}
      </PrimaryButton>
    </FormArea>
  );
}
