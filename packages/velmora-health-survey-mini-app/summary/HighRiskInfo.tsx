/*
 * Shows the guidance for an associate at risk, as a column of sections that open and close: first
 * the leave policy with its contacts, then definitions and precautions. Each section keeps its own
 * state, so opening one leaves the others as they are. Page addresses, the phone number and the
 * administrator's name come from the contacts, not from the texts.
 */
import { Body, Collapse, type CollapseProps, Headline, InfoCircleIcon } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bullet } from '../components/atRisk';
import { PhoneLink, WithLinks } from '../components/links';
import { contacts } from '../contacts';
import { useTexts } from '../texts';
import type { enUS } from '../texts/en-US';
import { colors } from '../theme';

/**
 * Keys of texts, in the order in which the bullets appear. "as const" keeps them as literal types,
 * so a key without a text fails type checking.
 */
const PRECAUTIONS = [
  'avoid_using_public_transport',
  'separate_yourself',
  'call_ahead',
  'wear_mask',
  'cover_coughs',
  'clean_hands',
  'clean_surfaces',
  'monitor_symptoms',
] as const;

interface CollapsedSectionProps extends CollapseProps {
  /** Starts expanded. */
  readonly default?: boolean;
}

/**
 * "default" is a reserved word and cannot name a variable, hence startsExpanded.
 */
export function CollapsedSection({
  default: startsExpanded = false,
  children,
  ...others
}: CollapsedSectionProps) {
  // The starting value is read on the first render only; a later change of the prop does not open
  // or close the section.
  const [expanded, setExpanded] = useState(startsExpanded);
  // The order of the props matters: a caller can turn off the lower divider, which stands before
  // the spread, but cannot override the state or its handler, which stand after it.
  return (
    <Collapse dividerBottom {...others} expanded={expanded} onToggle={setExpanded}>
      <View style={styles.paragraphs}>{children}</View>
    </Collapse>
  );
}

export function HighRiskInfo() {
  const t = useTexts();
  // Adds the common prefix to the key and hands every text the same two values to fill in. The
  // address differs by text, so it is passed only where a link is to be shown.
  const text = (key: keyof typeof enUS.patientPortal.highRiskInfo, address?: string) =>
    t(`patientPortal.highRiskInfo.${key}`, { address, name: contacts.claimsAdministrator });

  return (
    <View style={styles.guidance}>
      <CollapsedSection dividerTop title={text('leave_policy')} subtitle={text('for_positive_cases')}>
        <Body>{text('contact_health_provider')}</Body>
        <Body>{text('level_two_leave_policy')}</Body>
        <Body weight="bold">{text('report_absence')}</Body>
        <Body weight="bold">
          <WithLinks text={`${text('contact_morvath_part_one', contacts.claimsPage)} `} />
          <PhoneLink number={contacts.claimsLine} />
          {` ${text('contact_morvath_part_two')}`}
        </Body>
        <View style={styles.note}>
          <InfoCircleIcon size={20} />
          <Body style={styles.noteText}>{text('level_three_leave_policy')}</Body>
        </View>
      </CollapsedSection>

      <Headline accessibilityRole="header" style={styles.heading}>
        {text('CDC_guidance_definitions')}
      </Headline>
      <CollapsedSection subtitle={text('community_spread')}>
        <Body>{text('infected_area_message')}</Body>
        <Body>
          <WithLinks text={text('CDC_learn_more_link_transmission', contacts.transmissionPage)} />
        </Body>
      </CollapsedSection>
      <CollapsedSection subtitle={text('isolation_precautions')}>
        <Body>{text('stay_home')}</Body>
        {PRECAUTIONS.map(key => (
          <Bullet key={key}>{text(key)}</Bullet>
        ))}
      </CollapsedSection>
      <CollapsedSection subtitle={text('local_health_care_setting_guidance')}>
        <Body>
          <WithLinks text={text('CDC_learn_more_link_risk_assesment', contacts.riskAssessmentPage)} />
        </Body>
      </CollapsedSection>
    </View>
  );
}

/**
 * The note's text takes the width left beside the icon, so a long text wraps instead of running
 * out of the row.
 */
const styles = StyleSheet.create({
  guidance: { backgroundColor: colors.card },
  heading: { padding: 16, paddingTop: 24 },
  paragraphs: { gap: 8 },
  note: { flexDirection: 'row', gap: 8 },
  noteText: { flex: 1 },
});
