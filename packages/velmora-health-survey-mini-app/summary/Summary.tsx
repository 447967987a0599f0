/*
 * Shows the result of a version 1 assessment. The status in the outcome decides the wording,
 * whether a pass is drawn and whether the high-risk guidance follows, while the name, position and
 * assessment id come from the raw results.
 */
import { getUser, useSelector } from '@velmora/global-store';
import { Body, Divider, Subheader2 } from '@velmora/xnr-shared-components';
import { AbsenceLines, NextSteps } from '../components/atRisk';
import { Page, Section } from '../components/layout';
import type { Outcome } from '../state/status';
import { useTexts } from '../texts';
import { HighRiskInfo } from './HighRiskInfo';
import { formatName } from './names';
import { Actions, Fact, Heading, type SummaryProps, useAssessmentTime } from './parts';
import { QRSuccess, Success } from './pass';

/**
 * WARN, EXPIRED and GOOD return early, so what remains is BAD. A further status would end up there
 * too unless it gets its own case.
 */
function StatusContent({ status, returnDate }: Outcome) {
  const t = useTexts();
  if (status === 'WARN') return <Body>{t('patientPortal.summary.screen_symptoms')}</Body>;
  if (status === 'EXPIRED') return <Body>{t('patientPortal.summary.assessment_expired')}</Body>;
  if (status === 'GOOD')
    return (
      <>
        <Subheader2>{t('patientPortal.summary.no_identifiable_risk')}</Subheader2>
        <Body>{t('patientPortal.summary.you_may_complete_your_shift')}</Body>
      </>
    );
  // The return date is optional. Without it the absence lines still show, but the divider goes
  // along with the next steps, so that no line is left with nothing beneath it.
  return (
    <>
      <Subheader2>{t('patientPortal.summary.screening_at_risk')}</Subheader2>
      <AbsenceLines />
      {returnDate && <Divider block />}
      {returnDate && <NextSteps returnDate={returnDate} />}
    </>
  );
}

export function Summary(props: SummaryProps) {
  const { results, outcome, thankYou } = props;
  const t = useTexts();
  const time = useAssessmentTime(outcome);
  const hasQrPass = useSelector(state => !!getUser(state)?.enabledFeatures?.includes('covidQR'));
  // The code needs both the feature and an assessment id. If either is missing this is falsy, and
  // a GOOD status shows the plain success view instead of the QR pass.
  const qrCode = hasQrPass && results.assessmentId;
  // Compared without regard to case, so "HOURLY" and "Hourly" are the same. String lets a missing
  // associate or type through without throwing.
  const isHourly = String(results.associate?.type).toLowerCase() === 'hourly';

  return (
    <Page>
      <Section>
        <Heading {...props} />
        <StatusContent {...outcome} />
        {!thankYou && (
          <>
            <Divider block />
            <Fact label={t('patientPortal.summary.name')} value={formatName(results.associate)} />
            <Fact
              label={t('patientPortal.summary.position_type')}
              value={t(isHourly ? 'patientPortal.summary.hourly' : 'patientPortal.summary.salaried')}
            />
            <Fact label={t('patientPortal.summary.last_assessment_taken')} value={time} />
          </>
        )}
      </Section>
      <Section>
        {outcome.status === 'GOOD' && (qrCode ? <QRSuccess uri={String(qrCode)} /> : <Success />)}
        <Actions {...props} />
      </Section>
      {outcome.status === 'BAD' && <HighRiskInfo />}
    </Page>
  );
}
