import { Subheader, Touchable } from '@velmora/xnr-shared-components';
import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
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

/** A wheel of values. It is dragged, or a neighbour of the middle value is pressed. */
export function TumblerInput({ values, position, unit, onTurn }: TumblerInputProps) {
  const grip = useRef({ y: 0, position });
  const distanceOf = (event: GestureResponderEvent) => grip.current.y - event.nativeEvent.pageY;

  function follow(event: GestureResponderEvent) {
    const distance = distanceOf(event);
    const steps = Math.sign(distance) * Math.round(Math.abs(distance) / STEP);
    onTurn(Math.min(Math.max(grip.current.position + steps, 0), values.length - 1));
  }

  return (
    <View
      testID={`wheel.${unit}`}
      style={styles.wheel}
      onStartShouldSetResponderCapture={event => {
        grip.current = { y: event.nativeEvent.pageY, position };
        return false;
      }}
      onMoveShouldSetResponderCapture={event => Math.abs(distanceOf(event)) >= STEP / 2}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderTerminationRequest={() => false}
    >
      {[-2, -1, 0, 1, 2].map(offset => {
        const value = values[position + offset];
        const { height, ...type } = ROWS[Math.abs(offset)] ?? ROWS[0];
        return (
          <Touchable
            key={offset}
            aria-hidden={!value}
            aria-label={`${value} ${unit}`}
            disabled={!value}
            style={[styles.row, { height }]}
            onPress={() => onTurn(position + offset)}
          >
            <Subheader style={[styles.value, type]}>{value}</Subheader>
          </Touchable>
        );
      })}
    </View>
  );
}

// Without it a browser takes the stroke for scrolling the page.
const keepsStrokes: object = { touchAction: 'none', userSelect: 'none' };

const styles = StyleSheet.create({
  wheel: { width: 64, ...keepsStrokes },
  row: { alignItems: 'center', justifyContent: 'center' },
  value: { lineHeight: 28 },
});
