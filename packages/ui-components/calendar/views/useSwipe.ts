import { useRef } from 'react';
import { type GestureResponderEvent, Platform, type ViewProps } from 'react-native';

export type Swipe = 'left' | 'right' | 'up' | 'down';

const SWIPE_DISTANCE = 24;

function directionOf(dx: number, dy: number): Swipe {
  if (Math.abs(dx) > Math.abs(dy)) return dx < 0 ? 'left' : 'right';
  return dy < 0 ? 'up' : 'down';
}

/** The properties of a view that leaves taps to its children and takes a stroke away from them. */
export function useSwipe(onSwipe: (swipe: Swipe) => void): ViewProps {
  const start = useRef({ x: 0, y: 0 });
  const moved = useRef({ dx: 0, dy: 0 });

  const swipeOf = ({ nativeEvent }: GestureResponderEvent): Swipe | undefined => {
    const dx = nativeEvent.pageX - start.current.x;
    const dy = nativeEvent.pageY - start.current.y;
    moved.current = { dx, dy };
    return Math.hypot(dx, dy) < SWIPE_DISTANCE ? undefined : directionOf(dx, dy);
  };

  /** Tabs there take every stroke over once it is longer than a tap's, also while they may not turn. */
  const takeStrokeFromTabs = () => {
    const { dx, dy } = moved.current;
    if (dx || dy) onSwipe(directionOf(dx, dy));
  };

  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
      moved.current = { dx: 0, dy: 0 };
      return false;
    },
    onMoveShouldSetResponderCapture: event => swipeOf(event) !== undefined,
    onResponderRelease: event => {
      const swipe = swipeOf(event);
      if (swipe) onSwipe(swipe);
    },
    onTouchCancel: Platform.OS === 'android' ? takeStrokeFromTabs : undefined,
  };
}
