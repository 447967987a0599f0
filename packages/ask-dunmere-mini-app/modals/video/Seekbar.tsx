/*
 * Shows the playback position as text and as a handle on a track, and turns a drag of the handle
 * into a single seek. While a drag is under way its own time replaces `currentTime`, so progress
 * reports don't pull the handle from the finger. Text, fill and handle all derive from one clamped
 * `time`. The parent hears `onSeekStart` at the grab and `onSeek` at the release, with nothing in
 * between.
 */
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Colors, layout, Metrics } from '../../theme';

/**
 * Both the touch area around the much smaller dot and the height of the track. Half of it is taken
 * off `left` to centre the handle on the position.
 */
const HANDLE_SIZE = 48;
const STEP_SECONDS = 10;

/**
 * NaN passes through min and max, and `|| 0` catches it: with a duration of 0, the division 0 / 0
 * would otherwise reach the styles.
 */
const within = (value: number, most: number) => Math.min(Math.max(value, 0), most) || 0;

export const calculatePositionWithinBounds = (position: number, width: number) => within(position, width);
export const calculateTimeWithinBounds = (time: number, duration: number) => within(time, duration);
export const calculatePositionFromTime = (width: number, time: number, duration: number) =>
  width * (time / duration);
/**
 * Not clamped, and negative for a move to the left, so the result has to go through
 * `calculateTimeWithinBounds` before use.
 */
export const calculateTimeFromPosition = (duration: number, position: number, width: number) =>
  duration * (position / width);

/** "01:05". Minutes go on past 59. */
export function formatTime(time: number, duration: number) {
  // Floored before the split, so 65.9 seconds read "01:05", and 3725 read "62:05" in a video at
  // least that long.
  const seconds = Math.floor(calculateTimeWithinBounds(time, duration));
  return [Math.floor(seconds / 60), seconds % 60].map(part => String(part).padStart(2, '0')).join(':');
}

interface Props {
  readonly currentTime: number;
  readonly duration: number;
  readonly onSeekStart: () => void;
  readonly onSeek: (time: number) => void;
}

export function Seekbar({ currentTime, duration, onSeekStart, onSeek }: Props) {
  const [width, setWidth] = useState(0);
  const [drag, setDrag] = useState<{
    readonly startTime: number;
    readonly startX: number;
    readonly x: number;
  }>();
  // Counts from where the finger landed, so grabbing the handle off centre doesn't make it jump.
  // With 120 seconds on a 300 wide track, a grab at 30 seconds moved from x 100 to 150 gives 30 +
  // 120 * (50 / 300) = 50.
  const dragged = drag && drag.startTime + calculateTimeFromPosition(duration, drag.x - drag.startX, width);
  const time = calculateTimeWithinBounds(dragged ?? currentTime, duration);
  const position = calculatePositionWithinBounds(calculatePositionFromTime(width, time, duration), width);

  function grab({ nativeEvent: { pageX } }: GestureResponderEvent) {
    // `pageX` is measured from the page; a position within the handle would shift as the handle
    // moves under the finger.
    setDrag({ startTime: currentTime, startX: pageX, x: pageX });
    onSeekStart();
  }

  // Also runs when the gesture is taken away, so an interrupted drag still ends in a seek and the
  // parent can end its hold.
  function release() {
    setDrag(undefined);
    onSeek(time);
  }

  // Requests from other views to take over the gesture are refused, which keeps a drag going.
  // Screen readers move in steps through `onSeek` alone, without `onSeekStart`; an increment at
  // 115 of 120 seconds stops at 120.
  return (
    <View style={styles.bar}>
      <Text color={Colors.white}>
        {formatTime(time, duration)}
        <Text color={Colors.grayC3}>{` / ${formatTime(duration, duration)}`}</Text>
      </Text>
      <View
        testID="trackView"
        style={styles.track}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View style={styles.line}>
          <View style={[styles.fill, { width: position }]} />
        </View>
        <View
          testID="handleView"
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel="Position"
          aria-valuemin={0}
          aria-valuemax={Math.floor(duration)}
          aria-valuenow={Math.floor(time)}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent: { actionName } }) =>
            onSeek(
              calculateTimeWithinBounds(
                time + (actionName === 'increment' ? STEP_SECONDS : -STEP_SECONDS),
                duration,
              ),
            )
          }
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={grab}
          onResponderMove={({ nativeEvent: { pageX } }) => setDrag(begun => begun && { ...begun, x: pageX })}
          onResponderRelease={release}
          onResponderTerminate={release}
          style={[layout.centered, styles.handle, { left: position - HANDLE_SIZE / 2 }]}
        >
          <View style={styles.dot} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: Metrics.margins.xxlarge },
  track: { height: HANDLE_SIZE, justifyContent: 'center' },
  line: { height: 2, backgroundColor: Colors.gray74 },
  fill: { height: 2, backgroundColor: Colors.white },
  handle: { position: 'absolute', width: HANDLE_SIZE, height: HANDLE_SIZE },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: Colors.white },
});
