/*
 * Collects a rating and an optional comment and sends them to the store's feedback workflow. The
 * answers live in local state, which starts from the unsent draft and is handed back to it on each
 * render. `FormScreen` owns the button and calls `submit`, whose result decides between the
 * thanks, the failure message and silence.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Subheader2 } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Block, Heading, Paragraph } from '../components/layout';
import { getFeedbackMockJson } from '../content/forms';
import { useContent } from '../content/useContent';
import { FeedbackSelectors } from '../state/saves';
import { updateFeedbackData } from '../workflows/saves';
import { FormScreen } from './FormScreen';
import { ClearableField } from './fields';
import { RatingSelector } from './RatingSelector';
import { getUnsent, useKeepUnsent } from './unsent';

export function CandidateFeedback() {
  const content = useContent(getFeedbackMockJson);
  const dispatch = useDispatch();
  const { status } = useSelector(FeedbackSelectors.getFeedbackData);
  // The draft matters on the first render alone, as `useState` ignores its argument afterwards.
  const [rating, setRating] = useState(getUnsent('feedback').rating);
  const [comment, setComment] = useState(getUnsent('feedback').comments ?? '');
  const [wasPressed, setWasPressed] = useState(false);
  useKeepUnsent('feedback', { rating, comments: comment });

  // Marking the press first lets the missing-rating error appear. It goes away once a rating is
  // chosen, because `showError` needs both conditions.
  function submit() {
    setWasPressed(true);
    // Compares with `undefined` because a rating of 0 is falsy yet still an answer. Returning
    // `undefined` makes `FormScreen` show neither success nor failure.
    return rating === undefined ? undefined : dispatch(updateFeedbackData(rating, comment));
  }

  return (
    <FormScreen
      texts={{ button: content.buttonText, saved: content.sucessMessage, failed: content.errorResponse }}
      isSaving={status === 'loading'}
      onSave={submit}
    >
      <Block>
        <Heading>{content.headerText}</Heading>
        <Paragraph>{content.subText}</Paragraph>
        <Subheader2>{content.subText2}</Subheader2>
        <RatingSelector
          selectedIndex={rating}
          onSelectRating={setRating}
          feedbackContent={content}
          showError={wasPressed && rating === undefined}
        />
        <Subheader2>{content.subHeader}</Subheader2>
        <ClearableField
          accessibilityLabel={content.subHeader}
          placeholder={content.inputTitle}
          multiline
          numberOfLines={3}
          textAlignVertical="top"
          maxLength={250}
          value={comment}
          onTextChange={setComment}
        />
      </Block>
    </FormScreen>
  );
}
