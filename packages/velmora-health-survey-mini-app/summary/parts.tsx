/*
 * Supplies the pieces that a summary is put together from: a heading with the status chip, a label
 * and value pair, and the buttons at the end. The heading and the buttons take the same props and
 * both switch on `thankYou`, so right after a screening they show thanks with a Done button, and
 * otherwise the current status with one button. Navigation comes in as callbacks, and nothing here
 * keeps state.
 */
import { Body, LinkButton, PrimaryButton, SecondaryButton, Title } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { StatusChip } from '../components/StatusChip';
import { useFormat } from '../hooks/useFormat';
import type { Outcome } from '../state/status';
import type { RiskAssessmentSummary } from '../state/types';
import { useTexts } from '../texts';
import { colors } from '../theme';

// What the summaries of both versions are made of.

export interface SummaryProps {
  readonly results: RiskAssessmentSummary;
  readonly outcome: Outcome;
  /**
   * Left out counts as false, which gives the plain status view.
   */
  readonly thankYou?: boolean;
  readonly navigateToAssessment: () => void;
  readonly goHome: () => void;
}

/**
 * The brackets stop the date library from reading the translated word as tokens: "a las" holds `a`
 * (am/pm) and `s` (seconds). English gives "01/08/2021 at 9:05am". Both hooks run before the test
 * on `takenAt`, so their order stays the same when a time appears.
 */
export function useAssessmentTime({ takenAt }: Outcome) {
  const t = useTexts();
  const format = useFormat();
  return takenAt ? format(takenAt, `MM/DD/YYYY [${t('patientPortal.summary.at')}] h:mma`) : 'n/a';
}

export function Heading({ outcome, thankYou }: SummaryProps) {
  const t = useTexts();
  // Read even when `thankYou` is off and the time goes unused, because a hook may not be called
  // conditionally.
  const time = useAssessmentTime(outcome);
  return (
    <>
      <Title accessibilityRole="header">
        {t(
          `patientPortal.summary.${thankYou ? 'thank_you_for_completing_your_self_assessment' : 'current_status'}`,
        )}
      </Title>
      {thankYou && (
        <Body style={styles.label}>{`${t('patientPortal.summary.screening_completed')} ${time}`}</Body>
      )}
      <StatusChip status={outcome.status} />
    </>
  );
}

export const Fact = ({ label, value }: { readonly label: string; readonly value: string }) => (
  <View>
    <Body style={styles.label}>{label}</Body>
    <Body weight="bold">{value}</Body>
  </View>
);

export function Actions({ outcome, thankYou, navigateToAssessment, goHome }: SummaryProps) {
  const t = useTexts();
  // Only WARN offers a start; every other status offers a retake.
  const verb = t(`patientPortal.summary.${outcome.status === 'WARN' ? 'start' : 'retake'}`);
  // Capitalised in the texts for the button, "Retake Assessment", and lowered for the link,
  // "Retake assessment".
  const noun = t('patientPortal.summary.assessment');
  return (
    <View style={styles.actions}>
      {thankYou ? (
        <>
          <LinkButton onPress={navigateToAssessment}>{`${verb} ${noun.toLowerCase()}`}</LinkButton>
          <PrimaryButton testID="summaryDoneButton" onPress={goHome}>
            {t('patientPortal.summary.done')}
          </PrimaryButton>
        </>
      ) : (
        <SecondaryButton testID="startOrRetakeButton" onPress={navigateToAssessment}>
          {`${verb} ${noun}`}
        </SecondaryButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { color: colors.label },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 16,
  },
});
