/*
 * Holds the pieces that the shift and time-off rows have in common: the hours, a line with an
 * icon, the open shifts and the shared styles. The rows pass in their data and theme styles;
 * nothing here knows which kind of row it is in.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { shadowSmall } from '@velmora/xnr-shared-components/theme';
import { Body, getFont } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Colors } from '../palette';
import type { AvailableShifts } from '../records';
import type { TextComponent } from '../themes';
import { useTranslationsAndDate } from '../translations';

interface HoursProps {
  readonly duration: string | number;
  /** The fill of a pill round the hours. */
  readonly pill?: string;
  readonly style: StyleProp<TextStyle>;
  readonly Text: TextComponent;
}

/**
 * A duration of 8 reads "8 h". The text component is passed in so that the hours match the rest of
 * the row, and `style` comes last so that it can replace the bold default.
 */
export function Hours({ duration, pill, style, Text }: HoursProps) {
  return (
    <View style={pill ? [styles.pill, { backgroundColor: pill }] : undefined}>
      <Text style={[rowStyles.strong, style]}>{`${duration} h`}</Text>
    </View>
  );
}

export function IconLine({ icon, children }: { readonly icon: ReactNode; readonly children: ReactNode }) {
  return (
    <View style={styles.line}>
      <View style={styles.icon}>{icon}</View>
      <View style={rowStyles.fill}>{children}</View>
    </View>
  );
}

interface OpenShiftsProps {
  readonly available?: AvailableShifts;
  readonly prompt?: string;
  readonly onPress?: (available: AvailableShifts) => void;
}

/**
 * Without `available` nothing is drawn at all. The link needs at least one shift, and pressing it
 * hands the whole `available` record back. The dividing line above belongs to the prompt, so a row
 * that gives no prompt gets the bare link.
 */
export function OpenShifts({ available, prompt, onPress }: OpenShiftsProps) {
  const { t } = useTranslationsAndDate();
  if (!available) return null;
  // May be undefined or 0, hence the ternary below: with `&&` a 0 would reach the View as bare
  // text, which React Native does not allow.
  const count = available.shifts?.length;
  return (
    <View style={prompt ? styles.offer : undefined}>
      {prompt ? <Body style={styles.prompt}>{prompt}</Body> : null}
      {count ? (
        <Touchable hitSlop={8} style={styles.link} onPress={() => onPress?.(available)}>
          <Body
            style={styles.linkText}
          >{`${t('wfmUi.shiftAndPastShift.view_available_shifts')} (${count})`}</Body>
        </Touchable>
      ) : null}
    </View>
  );
}

export const rowStyles = StyleSheet.create({
  fill: { flex: 1 },
  card: { padding: 12 },
  raised: { ...shadowSmall, borderRadius: 8, backgroundColor: Colors.White },
  pressed: { opacity: 0.6 },
  titleLine: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  plain: { ...getFont(), fontSize: 14, lineHeight: 20 },
  strong: { ...getFont('bold'), fontSize: 14, lineHeight: 20 },
  large: { ...getFont('bold'), fontSize: 16, lineHeight: 22 },
});

/**
 * The icon's box is 20 high, the same as the line height of `rowStyles.plain`, so the icon stays
 * centred on the first line when the text wraps.
 */
const styles = StyleSheet.create({
  pill: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 12 },
  line: { flexDirection: 'row', gap: 8, marginTop: 6 },
  icon: { width: 16, height: 20, alignItems: 'center', justifyContent: 'center' },
  offer: { marginTop: 12, paddingTop: 8, borderTopWidth: 1, borderTopColor: Colors.SilverGray },
  prompt: { color: Colors.CharcoalGray },
  link: { alignSelf: 'flex-start', paddingVertical: 4 },
  linkText: { color: Colors.Gray160, textDecorationLine: 'underline' },
});
