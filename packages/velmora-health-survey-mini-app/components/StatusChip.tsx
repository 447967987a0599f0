/*
 * Shows a status as a coloured chip with an icon and a few words. Ink, face and rim come from one
 * entry of a table, so they change together. A host may replace the icon or the words, while the
 * colours still follow the status.
 */
import { CheckCircleIcon, ClockIcon, ExclamationCircleIcon } from '@velmora/xnr-shared-components/icons';
import { Body } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { STATUS } from '../state/status';
import { useTexts } from '../texts';
import { Colors } from '../theme';

const DUE = {
  Icon: ClockIcon,
  text: 'time_to_self_assess',
  ink: '#804f00',
  face: '#fff9e9',
  rim: '#ffe190',
} as const;

const LOOKS = {
  GOOD: { Icon: CheckCircleIcon, text: 'go_to_work', ink: '#195102', face: '#eaf3e6', rim: '#95c381' },
  BAD: { Icon: ExclamationCircleIcon, text: 'stay_at_home', ink: '#851116', face: '#fce8e9', rim: '#ef8e92' },
  WARN: DUE,
  EXPIRED: DUE,
} as const;

const UNKNOWN = { Icon: null, text: null, ink: Colors.Black, face: Colors.White, rim: Colors.White } as const;

interface StatusChipProps {
  readonly status?: STATUS;
  readonly style?: StyleProp<ViewStyle>;
  /** In place of the status's own. */
  readonly icon?: ReactNode;
  /**
   * An empty string counts as given and leaves the chip without words; only null or undefined
   * falls back to the status's text.
   */
  readonly text?: string;
}

export function StatusChip({ status, style, icon, text }: StatusChipProps) {
  const t = useTexts();
  // A missing status and one that LOOKS lacks both end at UNKNOWN, which has no icon or words of
  // its own.
  const look = (status && LOOKS[status]) ?? UNKNOWN;
  return (
    <View style={[styles.chip, { backgroundColor: look.face, borderColor: look.rim }, style]}>
      {icon ?? (look.Icon && <look.Icon size={16} color={look.ink} />)}
      <Body weight="bold" style={[styles.text, { color: look.ink }]}>
        {text ?? (look.text && t(`patientPortal.statusChip.${look.text}`))}
      </Body>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10, borderWidth: 1, borderRadius: 3 },
  text: { flexShrink: 1 },
});
