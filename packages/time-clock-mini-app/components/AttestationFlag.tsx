import { useSelector } from '@velmora/global-store';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { DlxSelectors } from '../state/remoteConfig';
import { useTexts } from '../texts';
import { Flag } from './Flag';

interface AttestationFlagProps {
  readonly isAttested?: boolean | null;
  readonly labelStyles?: StyleProp<TextStyle>;
}

export function AttestationFlag({ isAttested, labelStyles }: AttestationFlagProps) {
  const t = useTexts();
  if (!useSelector(DlxSelectors.getIsPunchAttestationVisible)) return null;
  const state = isAttested ? 'confirmed' : 'notConfirmed';
  return (
    <Flag
      label={t(`clocking.punchAttestation.${state}`)}
      flagStyle={styles[state]}
      labelStyle={[styles[`${state}Label`], labelStyles]}
    />
  );
}

const styles = StyleSheet.create({
  confirmed: { backgroundColor: '#eaf3e6' },
  confirmedLabel: { color: '#1d5f02' },
  notConfirmed: { backgroundColor: '#f1f1f2' },
  notConfirmedLabel: { color: '#5d5e63' },
});
