import { Body, Subheader, Subheader2 } from '@velmora/xnr-shared-components/typography';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTexts, useTranslated } from '../texts';
import { colors } from '../theme';

interface PunchLabelProps {
  /** A text key. */
  readonly punchType: string | null;
  readonly punchTime?: string;
  readonly systemGenerated?: boolean;
  readonly source?: string;
  readonly showNoPunchActivity?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly punchTypeStyle?: StyleProp<TextStyle>;
  readonly punchTimeStyle?: StyleProp<TextStyle>;
  readonly systemGeneratedStyle?: StyleProp<TextStyle>;
  readonly sourceStyle?: StyleProp<TextStyle>;
}

export function PunchLabel({
  punchType,
  punchTime,
  systemGenerated,
  source,
  showNoPunchActivity,
  ...looks
}: PunchLabelProps) {
  const t = useTexts();
  const translated = useTranslated();
  const time = punchTime || (showNoPunchActivity && t('clocking.punchLog.noPunchActivity'));
  const Name = time ? Subheader2 : Subheader;
  return (
    <View style={looks.style}>
      <Name style={[time ? styles.made : styles.pending, looks.punchTypeStyle]}>{translated(punchType)}</Name>
      {!!time && <Body style={[styles.time, looks.punchTimeStyle]}>{time}</Body>}
      {systemGenerated ? (
        <Body style={[styles.origin, looks.systemGeneratedStyle]}>
          {t('clocking.punchContainer.systemGenerated')}
        </Body>
      ) : (
        !!(source && punchTime) && <Body style={[styles.origin, looks.sourceStyle]}>{source}</Body>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  made: { color: colors.Gray160 },
  pending: { color: colors.chatInputPlaceholder },
  time: { color: colors.chatMessageText },
  origin: { color: colors.chatMessageText, fontSize: 12 },
});
