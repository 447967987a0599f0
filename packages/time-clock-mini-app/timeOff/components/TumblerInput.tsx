import { Subheader } from '@velmora/xnr-shared-components';
import { useRef } from 'react';
import { type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native';
import { colors } from '../../theme';

/** How far a finger moves for one value. */
const STEP = 20;
export const MIDDLE_ROW_HEIGHT = 40;

/** By their distance from the middle. */
const ROWS = [
  { height: MIDDLE_ROW_HEIGHT, fontSize: 22, color: colors.black },
  { height: 38, fontSize: 18, color: '#999' },
  { height: 34, fontSize: 16, color: '#ccc' },
] as const;

interface TumblerInputProps {
  readonly values: readonly string[];
  readonly position: number;
  /** What the values count. */
  readonly unit: string;
  readonly onTurn: (position: number) => void;
}

const HEIGHT = ROWS[0].height + 2 * (ROWS[1].height + ROWS[2].height);

/** By the name of a screen reader's action, or of a key in the browser. */
const NUDGES: Readonly<Record<string, number | undefined>> = {
  increment: 1,
  decrement: -1,
  ArrowUp: 1,
  ArrowDown: -1,
};

/** A wheel of values. It is dragged, or a neighbour of the middle value is tapped. */
export function TumblerInput({ values, position, unit, onTurn }: TumblerInputProps) {
  const grip = useRef({ y: 0, position, row: 0, hasMoved: false });
  const last = values.length - 1;
  const turnTo = (wanted: number) => onTurn(Math.min(Math.max(wanted, 0), last));

  function take({ nativeEvent }: GestureResponderEvent) {
    const row = Math.round((nativeEvent.locationY - HEIGHT / 2) / ROWS[1].height);
    grip.current = { y: nativeEvent.pageY, position, row, hasMoved: false };
  }

  function follow({ nativeEvent }: GestureResponderEvent) {
    const distance = grip.current.y - nativeEvent.pageY;
    const steps = Math.sign(distance) * Math.round(Math.abs(distance) / STEP);
    if (steps !== 0) grip.current.hasMoved = true;
    if (grip.current.hasMoved) turnTo(grip.current.position + steps);
  }

  function nudge(name: string) {
    const step = NUDGES[name];
    if (step) turnTo(position + step);
  }

  const browserKeys: object = { tabIndex: 0, onKeyDown: ({ key }: { key: string }) => nudge(key) };
  return (
    <View
      accessible
      // VoiceOver turns nothing that has the role "slider".
      accessibilityRole="adjustable"
      aria-label={unit}
      aria-valuemin={0}
      aria-valuemax={last}
      aria-valuenow={position}
      aria-valuetext={values[position]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      testID={`wheel.${unit}`}
      style={styles.wheel}
      onAccessibilityAction={event => nudge(event.nativeEvent.actionName)}
      onStartShouldSetResponder={() => true}
      onResponderGrant={take}
      onResponderMove={follow}
      onResponderRelease={() => grip.current.hasMoved || turnTo(position + grip.current.row)}
      onResponderTerminationRequest={() => false}
      {...(Platform.OS === 'web' && browserKeys)}
    >
      {[-2, -1, 0, 1, 2].map(offset => {
        const { height, ...type } = ROWS[Math.abs(offset)] ?? ROWS[0];
        return (
          <View key={offset} aria-hidden style={[styles.row, { height }]}>
            <Subheader style={[styles.value, type]}>{values[position + offset]}</Subheader>
          </View>
        );
      })}
    </View>
  );
}

// Without it a browser takes the stroke for scrolling the page.
const keepsStrokes: object = { touchAction: 'none', userSelect: 'none' };

const styles = StyleSheet.create({
  wheel: { width: 64, ...keepsStrokes },
  row: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  value: { lineHeight: 28 },
});
