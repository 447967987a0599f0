/*
 * Shows the result of a version 2 assessment. The service supplies the wording as messages, so the
 * status here only decides whether the success view appears between the result and the general
 * guidelines.
 */
import { Divider } from '@velmora/xnr-shared-components';
import { Page, Section } from '../components/layout';
import { Messages } from '../components/Messages';
import { useTexts } from '../texts';
import { Actions, Fact, Heading, type SummaryProps, useAssessmentTime } from './parts';
import { Success } from './pass';

export function SummaryV2(props: SummaryProps) {
  const { results, outcome, thankYou } = props;
  const t = useTexts();
  const time = useAssessmentTime(outcome);
  // Not put through formatName, so capitals stay: "MARY-ANN" is shown as such. Joining turns a
  // missing part into an empty one, not into "undefined".
  const name = [results.userDetails?.firstName, results.userDetails?.lastName].join(' ');

  return (
    <Page>
      <Section>
        <Heading {...props} />
        <Messages messages={results.assessmentOutcome?.resultMessage} />
        {thankYou && (
          <>
            <Divider block />
            <Fact label={t('patientPortal.summary.name')} value={name} />
            <Fact label={t('patientPortal.summary.last_assessment_taken')} value={time} />
          </>
        )}
        {outcome.status === 'GOOD' && <Success />}
        <Actions {...props} />
        <Messages messages={results.assessmentOutcome?.generalGuidelines} dividerFirst />
      </Section>
    </Page>
  );
}
