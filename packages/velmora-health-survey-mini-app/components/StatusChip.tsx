import { Body, CheckCircleIcon, ClockIcon, ExclamationCircleIcon } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import type { STATUS } from '../state/status';
import { useTexts } from '../texts';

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

export function StatusChip({ status }: { readonly status: STATUS }) {
  const t = useTexts();
  const { Icon, text, ink, face, rim } = LOOKS[status];
  return (
    <View style={[styles.chip, { backgroundColor: face, borderColor: rim }]}>
      <Icon size={16} color={ink} />
      <Body weight="bold" style={[styles.text, { color: ink }]}>
        {t(`patientPortal.statusChip.${text}`)}
      </Body>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10, borderWidth: 1, borderRadius: 3 },
  text: { flexShrink: 1 },
});
