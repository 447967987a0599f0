/*
 * Holds the answers to one questionnaire while the user fills it in, then submits them. An answer
 * puts a new map into state, and the next render works out from it which questions show and
 * whether the submit button is enabled. Submitting passes the map to postSurvey, which stores the
 * scored result, and the summary opens only after that. A failure brings the form back with its
 * answers kept.
 */
import { useDispatch } from '@velmora/global-store';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import {
  BaseTheme,
  Body,
  deepMerge,
  MessageError,
  PrimaryButton,
  Subheader2,
  ThemeProvider,
  Title,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Loading } from '../components/Loading';
import { ErrorSnackbar, Page, Section } from '../components/layout';
import { StatusChip } from '../components/StatusChip';
import { useOutcome } from '../hooks/useOutcome';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { DatePicker, RadioGroup } from './questions';
import { postSurvey } from './requests';
import { type Answers, type Questionnaire, shownQuestions, surveyComplete } from './rules';

/**
 * The key is the question's type, a plain string in the questionnaire. Both controls take the same
 * props, so a further type needs only an entry here; a question whose type has no entry is not
 * rendered.
 */
const CONTROLS = new Map([
  ['RADIO', RadioGroup],
  ['DATE', DatePicker],
]);

const submitTheme = deepMerge(BaseTheme.buttons, {
  buttons: {
    primary: {
      disabled: {
        face: { backgroundColor: Colors.SilverGray, borderColor: Colors.SilverGray },
        text: { color: Colors.Gray100 },
      },
    },
  },
});

interface SurveyProps {
  readonly survey: Questionnaire;
  readonly goToSummary: () => void;
}

export function Survey({ survey, goToSummary }: SurveyProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { status } = useOutcome(false);
  // Replaced by a copy on each change, because React compares state by identity and would not
  // render again for a map changed in place. A value is a list of one, such as "2" => ["yes"].
  // Answers to questions hidden since then stay in the map, so they show again if the question
  // does.
  const [answers, setAnswers] = useState<Answers>(new Map());
  // During 'submitting' the controls are disabled and the button is replaced, so one set of
  // answers cannot be sent twice.
  const [progress, setProgress] = useState<'editing' | 'submitting' | 'failed'>('editing');
  const [snackbar, showSnackbar] = useTimedMessage(3000);

  async function submit() {
    // This also takes down the error message of an earlier attempt. After a success the state
    // stays 'submitting', so the form does not become editable while the summary opens.
    setProgress('submitting');
    try {
      // It must reject on failure: that is what skips goToSummary and leads to the catch.
      await dispatch(postSurvey(survey.questionnaireId, answers, showSnackbar));
      goToSummary();
    } catch {
      setProgress('failed');
    }
  }

  return (
    <>
      <Page>
        <Section>
          <Title accessibilityRole="header">{t('patientPortal.survey.self_assessment')}</Title>
          {progress === 'failed' && (
            <MessageError>{t('patientPortal.survey.error_submitting_survey')}</MessageError>
          )}
          <Body>{t('patientPortal.survey.screen_for_symptoms')}</Body>
          <Subheader2>{t('patientPortal.survey.current_status')}</Subheader2>
          <StatusChip status={status} />
        </Section>
        {shownQuestions(survey, answers).map(question => {
          const Control = CONTROLS.get(question.type);
          return (
            Control && (
              <Section key={question.id}>
                <Subheader2>{question.name}</Subheader2>
                <Control
                  question={question}
                  value={answers.get(question.id)?.[0]}
                  // What is shown must be what counts.
                  disabled={progress === 'submitting'}
                  setValue={value => setAnswers(given => new Map(given).set(question.id, [value]))}
                />
              </Section>
            )
          );
        })}
        <Section>
          {progress === 'submitting' ? (
            <Loading />
          ) : (
            <ThemeProvider theme={submitTheme}>
              <PrimaryButton block disabled={!surveyComplete(survey, answers)} onPress={submit}>
                {t('patientPortal.survey.submit')}
              </PrimaryButton>
            </ThemeProvider>
          )}
        </Section>
      </Page>
      <ErrorSnackbar>{snackbar}</ErrorSnackbar>
    </>
  );
}
