/*
 * Shows the second version of the questionnaire one step at a time. The workflow hook holds the
 * current step, the answers and the history; this component draws them and passes presses and
 * answers back. A step may bring an introduction, questions or a final result, and the result
 * leads on to the summary. A failed submission appears as a passing message, while a failure to
 * load replaces the whole page.
 */
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { Caption, LinkButton, PrimaryButton, Title } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '../components/Loading';
import { ErrorSnackbar, Page, Section, UnableToRetrieve } from '../components/layout';
import { Messages } from '../components/Messages';
import { StatusChip } from '../components/StatusChip';
import { useOutcome } from '../hooks/useOutcome';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { QuestionV2 } from './questions';
import { useWorkflow } from './useWorkflow';

interface SurveyV2Props {
  readonly language: string;
  /**
   * Should keep its identity between renders, because the effect below depends on it.
   */
  readonly goToSummary: () => void;
}

export function SurveyV2({ language, goToSummary }: SurveyV2Props) {
  const t = useTexts();
  const { status } = useOutcome(true);
  const [snackbar, showSnackbar] = useTimedMessage(3000);
  const { view, step, history, showErrors, answersTo, setAnswer, start, next, back } = useWorkflow(
    language,
    () => showSnackbar(t('patientPortal.surveyV2.error_submitting_your_assessment')),
  );

  // Leaving the screen is a side effect, so it waits until after the render. While the step holds
  // a result, a new `goToSummary` function would run this again and navigate a second time.
  useEffect(() => {
    if (step.userAssessmentResult) goToSummary();
  }, [step, goToSummary]);

  // The old message is cleared before `next` runs; the other way round, an error reported at once
  // would be wiped.
  function pressNext() {
    showSnackbar();
    next();
  }

  // These early returns stand after the hooks, which must run in the same order on each render.
  if (view === 'loading') return <Loading />;
  if (view === 'failed') return <UnableToRetrieve onRefresh={start} />;
  // Each part depends on what the step carries. Without questions there is no button bar, and Back
  // appears only once there is a step to return to. Keying by question id keeps a control from
  // being reused for another question.
  return (
    <>
      <Page>
        {step.introMessage && (
          <Section>
            <Title accessibilityRole="header">{t('patientPortal.survey.current_status')}</Title>
            <StatusChip status={status} />
            <Messages messages={step.introMessage} />
            <Caption>{t('patientPortal.surveyV2.all_questions_required')}</Caption>
          </Section>
        )}
        {step.questions?.map(question => (
          <QuestionV2
            key={question.questionId}
            question={question}
            selectedValues={answersTo(question.questionId)}
            setSelectedValues={answers => setAnswer({ questionId: question.questionId, answers })}
            error={showErrors}
          />
        ))}
      </Page>
      {step.questions && (
        <View style={styles.bar}>
          {history.length > 0 && (
            <LinkButton testID="backButton" onPress={back}>
              {t('patientPortal.surveyV2.back')}
            </LinkButton>
          )}
          <PrimaryButton testID="nextButton" style={styles.next} onPress={pressNext}>
            {t('patientPortal.surveyV2.next')}
          </PrimaryButton>
        </View>
      )}
      <ErrorSnackbar>{snackbar}</ErrorSnackbar>
    </>
  );
}

/**
 * The automatic left margin pushes Next to the right edge, even on the first step where Back is
 * absent.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderTopWidth: 1,
    borderColor: colors.page,
    backgroundColor: colors.card,
  },
  next: { marginLeft: 'auto' },
});
