/*
 * Turns an item's location into text, and in a second component shows the line about its last out
 * report. The location string is cut in one place, splitLocation, which the copy of the shelf
 * label uses too.
 */
import { FontIcon } from '@velmora/ui-components';
import { StyleSheet, View } from 'react-native';
import type { ExceptionItem } from '../state/types';
import { getNilPickText } from '../texts/format';
import { ScaledText } from './ScaledText';

/**
 * Null, undefined and "" give three zero parts, and "12-0034-0005" gives "12", "0034" and "0005".
 * Fewer hyphens give fewer parts, so callers set defaults.
 */
export const splitLocation = (mod?: string | null) => String(mod || '0-0-0000').split('-');

interface Props {
  readonly aisleLocation?: string | null;
  readonly mod?: string;
  readonly size?: number;
  readonly color?: string;
  readonly centered?: boolean;
  readonly testID?: string;
}

/** Aisle, section and position, as "A12 0034-0005". */
export function ModLocationText({ aisleLocation, mod, size = 20, color, centered = true, testID }: Props) {
  // The first part is skipped, as the aisle comes from its own field.
  const [, section = '0000', position = '0000'] = splitLocation(mod);
  // Handed to the inner pieces as well as the outer text, so they match whatever defaults
  // ScaledText has.
  const look = { size, color };
  return (
    <ScaledText {...look} centered={centered} testID={testID}>
      <ScaledText {...look} bold>{`${aisleLocation ?? ''} `}</ScaledText>
      {`${section}-`}
      <ScaledText {...look} bold>
        {position}
      </ScaledText>
    </ScaledText>
  );
}

interface NilPickProps {
  readonly item: ExceptionItem;
  readonly centered?: boolean;
  readonly testID?: string;
}

/** What last reported the item out, and when. */
export const NilPickLine = ({ item, centered = true, testID }: NilPickProps) => (
  <View style={[styles.line, centered && styles.centered]} testID={testID}>
    <FontIcon name="info" size={16} />
    <ScaledText size={12} style={styles.text}>
      {getNilPickText(item.lastOutSource, item.lastOutDate)}
    </ScaledText>
  </View>
);

/**
 * Shrinking lets a long text wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  centered: { justifyContent: 'center' },
  text: { flexShrink: 1 },
});
