/*
 * Draws the head of a sheet from its props alone: a name, a line of detail and a wave while
 * somebody speaks. A group takes precedence over an associate: its clocked-in count replaces the
 * job description, the presence indicator goes, and a link to the members appears.
 */
import { LinkButton } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, View } from 'react-native';
import { ClockedInIndicator } from '../components/Avatar';
import { WaveColors, WaveView } from '../components/WaveView';
import { getFullName } from '../shared/people';
import type { PttAssociate, PttGroup } from '../shared/types';
import { useTexts } from '../texts';
import { ApplicationStyles, Fonts } from '../theme';

/**
 * Both subjects are optional, and groupInfo decides the layout when both are given.
 * toggleGroupPreview has an effect only with a group.
 */
interface Props {
  readonly associate?: PttAssociate;
  readonly groupInfo?: PttGroup;
  readonly assocSpeaking?: boolean;
  readonly toggleGroupPreview?: () => void;
}

/** Says whom a sheet is for. */
export function DialogInfo({ associate, groupInfo, assocSpeaking, toggleGroupPreview }: Props) {
  const t = useTexts();
  // A group without a count is shown with 0. For an associate without a job description the detail
  // is undefined, and its line stays empty.
  const detail = groupInfo
    ? t('dialog.count', { count: groupInfo.clockedCount ?? 0 })
    : associate?.essentialData?.jobDesc;
  return (
    <View style={styles.info}>
      {assocSpeaking && <WaveView color={WaveColors.yellow} style={styles.wave} />}
      <View style={styles.nameLine}>
        {!groupInfo && <ClockedInIndicator associate={associate} />}
        <Text role="heading" style={[Fonts.title, ApplicationStyles.centeredText, styles.name]}>
          {groupInfo?.groupName ?? getFullName(associate)}
        </Text>
      </View>
      <Text style={[Fonts.detail, ApplicationStyles.centeredText]}>{detail}</Text>
      {groupInfo && (
        <LinkButton small onPress={toggleGroupPreview}>
          {t('dialog.viewAll')}
        </LinkButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  info: { alignItems: 'center', gap: 4, paddingHorizontal: 32 },
  wave: { top: -20, bottom: -20, opacity: 0.6 },
  nameLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});
