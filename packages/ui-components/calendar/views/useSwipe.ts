import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

export type Swipe = 'left' | 'right' | 'up' | 'down';

const SWIPE_DISTANCE = 24;

/** The properties of a view that leaves taps to its children and takes a stroke away from them. */
export function useSwipe(onSwipe: (swipe: Swipe) => void): ViewProps {
  const start = useRef({ x: 0, y: 0 });

  const swipeOf = ({ nativeEvent }: GestureResponderEvent): Swipe | undefined => {
    const dx = nativeEvent.pageX - start.current.x;
    const dy = nativeEvent.pageY - start.current.y;
    if (Math.hypot(dx, dy) < SWIPE_DISTANCE) return undefined;
    if (Math.abs(dx) > Math.abs(dy)) return dx < 0 ? 'left' : 'right';
    return dy < 0 ? 'up' : 'down';
  };

  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
      return false;
    },
    onMoveShouldSetResponderCapture: event => swipeOf(event) !== undefined,
    onResponderRelease: event => {
      const swipe = swipeOf(event);
      if (swipe) onSwipe(swipe);
    },
  };
}
