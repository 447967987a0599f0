/*
 * Shows a short message in a tinted box with a coloured bar at its left edge, on a white strip.
 * The box can be pressed only if the caller gives an `onPress`.
 */
import { Touchable, type TouchableProps } from '@velmora/xnr-shared-components/Touchable';
import { Caption } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../palette';

const WARN = { fill: '#fff9e9', border: '#ffecbc', bar: '#ffc220' };

/**
 * EXPIRED shares the colours of WARN. The lookup may give undefined, so a type that is not listed
 * still shows its text, just without these colours.
 */
const KINDS: Readonly<Record<string, typeof WARN | undefined>> = {
  GOOD: { fill: '#eff7ec', border: '#d2e9ca', bar: '#5fb446' },
  BAD: { fill: '#fdf3f4', border: '#f9dddf', bar: '#de1c24' },
  WARN,
  EXPIRED: WARN,
};

interface Props extends TouchableProps {
  readonly text: string;
  readonly type?: 'GOOD' | 'BAD' | 'WARN' | 'EXPIRED';
}

/**
 * `disabled` is set before the other props are spread, so a caller's own `disabled` replaces the
 * one worked out from `onPress`.
 */
export function StatusBox({ text, type = 'WARN', style, ...others }: Props) {
  const kind = KINDS[type];
  return (
    <View style={styles.strip}>
      <Touchable
        disabled={!others.onPress}
        {...others}
        style={[styles.box, { backgroundColor: kind?.fill, borderColor: kind?.border }, style]}
      >
        <View style={[styles.bar, { backgroundColor: kind?.bar }]} />
        <Caption style={styles.text}>{text}</Caption>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { padding: 8, backgroundColor: Colors.White },
  box: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'transparent',
    overflow: 'hidden',
  },
  bar: { width: 4 },
  text: { flex: 1, padding: 8, color: Colors.Black },
});
