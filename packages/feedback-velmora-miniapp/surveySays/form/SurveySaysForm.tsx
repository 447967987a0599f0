/*
 * Leads through a survey page by page and sends the answers from the last one. The current page
 * selects the question, and the main button stays disabled until isSettled accepts its answer.
 * Sending runs through useSubmission, whose flags lock the way back and show progress or an error
 * message. A sent survey ends in the thanks sheet, and the close button leads to the reminder.
 */
import { navigate } from '@velmora/shared-navigation';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import {
  Body,
  ChevronLeftIcon,
  LinearProgressIndicator,
  PrimaryButton,
  Touchable,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '../../components/CloseButton';
import { FormArea } from '../../components/FormArea';
import { Note } from '../../components/Note';
import { SnackBarMessage } from '../../components/SnackBarMessage';
import { useCloseFeedback } from '../../hooks/useCloseFeedback';
import { useSubmission } from '../../hooks/useSubmission';
import type { SurveySaysDialogScreenStatus } from '../../routes';
import { colors } from '../../theme';
import { saveSurveySaysResponse } from '../surveySaysApi';
import { formTexts } from './formTexts';
import { Question } from './questions/Question';
import { type Answers, buildSurveySaysResponseObject, isSettled, type Survey } from './survey';

/** One question a page. */
export function SurveySaysForm({ survey }: { readonly survey: Survey }) {
  // Counts from 0 and is also the key of FormArea, so each page mounts anew and keeps no local
  // state of the question before.
  const [page, setPage] = useState(0);
  // Kept by question id, so an answer is still there after paging back. Each update copies the
  // previous object, so answers given in quick succession do not overwrite one another.
  const [answers, setAnswers] = useState<Answers>({});
  const { submit, isSubmitting, isSent, message } = useSubmission(`survey ${survey.id}`);
  const close = useCloseFeedback();

  // With four questions, page 0 shows as position 1 with a progress of 25, and page 3 is the last
  // one, at 100.
  const pages = survey.questions.length;
  // Needs at least one question: in an empty list the fallback is undefined too, and rendering
  // fails.
  const question = survey.questions[page] ?? survey.questions[0];
  const isLast = page === pages - 1;
  const canGoBack = page > 0 && !isSubmitting;

  // The form closes before the sheet opens, so closing the sheet leads back to the screen the
  // survey was opened from.
  function leaveFor(status: SurveySaysDialogScreenStatus) {
    close();
    navigate('SurveySaysDialog', { status, surveyId: survey.id });
  }
  // Waits for focus, so that a save which ends after the user has moved on puts no thanks sheet
  // over another screen.
  useOnceFocused(isSent, () => leaveFor('END'));

  const send = () => submit(() => saveSurveySaysResponse(buildSurveySaysResponseObject(survey, answers)));

  return (
    <View testID="SurveySaysSurveyView" style={styles.grow}>
      <View style={[styles.bar, styles.top]}>
        <Touchable
          testID="SurveySaysFormBackBtn"
          accessibilityLabel={formTexts.previous}
          disabled={!canGoBack}
          style={styles.back}
          onPress={() => setPage(page - 1)}
        >
          <ChevronLeftIcon size={24} color={canGoBack ? colors.text : colors.disabled} />
        </Touchable>
        <CloseButton testID="SurveySaysFormCloseBtn" onPress={() => leaveFor('REMINDER')} />
      </View>

      <View style={styles.grow}>
        <FormArea key={page}>
          <Note>{question.required ? formTexts.required : formTexts.optional}</Note>
          <Question
            question={question}
            answer={answers[question._id]}
            onAnswer={answer => setAnswers(given => ({ ...given, [question._id]: answer }))}
          />
        </FormArea>
        <SnackBarMessage testID="feedbackSurveySubmitSnackBarError" messageType={message} />
      </View>

      <LinearProgressIndicator small color={colors.chosen} value={((page + 1) / pages) * 100} />
      <View style={styles.bar}>
        <Body>{formTexts.position(page + 1, pages)}</Body>
        <PrimaryButton
          testID="SurveySaysFormSubmitBtn"
          loading={isSubmitting}
          disabled={!isSettled(question, answers[question._id])}
          onPress={() => (isLast ? send() : setPage(page + 1))}
        >
          {isLast ? formTexts.submit : formTexts.next}
        </PrimaryButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  back: { padding: 10 },
  top: { padding: 8 },
});
