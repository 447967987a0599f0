/*
 * Shows the questions of a survey, gathers the answers by question id and submits them. A press on
 * the button first looks for unanswered questions; if there are any, they are marked and nothing
 * is sent. Otherwise the response is built from the answers, the feedback details and the
 * breadcrumbs and goes out through `useSubmission`. Its `isSent` then sets off the closing.
 */
import { useSelector } from '@velmora/global-store';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { PrimaryButton } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { FormArea } from '../components/FormArea';
import { Note } from '../components/Note';
import { SnackBarMessage } from '../components/SnackBarMessage';
import { useSubmission } from '../hooks/useSubmission';
import { useGetFeedbackProps } from '../services/feedbackProps';
import { getBreadCrumbs } from '../state/breadCrumbs';
import { useTexts } from '../texts';
import { submitSurveyResponse } from './appSurveyApi';
import { FeedbackAsusSurveyQuestionValue, FeedbackQuestionCommentBox } from './questions';
import {
  type Answers,
  buildSurveyResponseObject,
  type FeedbackSurvey,
  findUnanswered,
  getTranslation,
  isScale,
  type SurveyQuestion,
} from './survey';

interface FeedbackAsusSurveyFormProps {
  readonly survey: FeedbackSurvey;
  readonly version: string;
  /** Called when the answers have arrived. */
  readonly handleClose: () => void;
  /** Thanks the user for this long before it closes. */
  readonly thanksMs?: number;
  readonly testID: string;
}

export function FeedbackAsusSurveyForm({
  survey,
  version,
  handleClose,
  thanksMs,
  testID,
}: FeedbackAsusSurveyFormProps) {
  const t = useTexts();
  const feedbackProps = useGetFeedbackProps();
  const breadCrumbs = useSelector(getBreadCrumbs);
  const [answers, setAnswers] = useState<Answers>({});
  // Holds question objects, not ids. `includes` compares by identity, so they must be the very
  // objects of `survey.questions`.
  const [marked, setMarked] = useState<readonly SurveyQuestion[]>([]);
  // The snack bar shows `message`, except that "success" takes its place once the answers are sent
  // and `thanksMs` is not 0 or missing.
  const { submit, isSubmitting, isSent, message } = useSubmission(`survey ${survey.id}`);

  // Tied to `isSent` and not to the end of `submit`, so a submission that fails leaves the form
  // open with its answers.
  useOnceFocused(isSent, handleClose, thanksMs);

  async function checkAndSubmit() {
    const unanswered = findUnanswered(survey, answers);
    // Set even when the list is empty, which removes the marks of an earlier press. Answering
    // alone does not remove a mark; the next press does.
    setMarked(unanswered);
    if (unanswered.length) return;
    // `version` follows the spread, so the prop wins over the version in `feedbackProps`.
    const response = buildSurveyResponseObject(survey, answers, { ...feedbackProps, version }, breadCrumbs);
    await submit(() => submitSurveyResponse(feedbackProps.environment, response));
  }

  return (
    <>
      <FormArea testID={testID}>
        <Note>{t('feedbackAsusSurveyForm.caption')}</Note>
        {survey.questions.map(question => {
          // Both components take the same props, so the choice between them is made here alone.
          const Question = isScale(question) ? FeedbackAsusSurveyQuestionValue : FeedbackQuestionCommentBox;
          // `onAnswer` builds on the latest answers, not on those of this render, so two quick
          // answers to different questions are both kept. A second answer to the same question
          // replaces the first.
          return (
            <Question
              key={question.id}
              questionText={getTranslation(question, feedbackProps.languageCode)}
              showCommentBox={question.showCommentBox}
              requiredError={marked.includes(question)}
              answer={answers[question.id]}
              onAnswer={answer => setAnswers(given => ({ ...given, [question.id]: answer }))}
            />
          );
        })}
        <PrimaryButton
          testID="feedback_survey_submit_btn"
          block
          loading={isSubmitting}
          onPress={checkAndSubmit}
        >
          {t('feedbackAsusSurveyForm.submitButton')}
        </PrimaryButton>
      </FormArea>
      <SnackBarMessage
        testID="feedbackSurveySubmitSnackBarError"
        messageType={isSent && thanksMs ? 'success' : message}
      />
    </>
  );
}
