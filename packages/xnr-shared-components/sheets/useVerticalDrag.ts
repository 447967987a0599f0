import { useEffect, useRef, useState } from 'react';
import { PanResponder, type ViewStyle } from 'react-native';
import { isWeb } from '../theme/values';

interface Drag {
  /** `down` is how far the finger is below where it started. */
  readonly onMove: (down: number) => void;
  /** `speed` is in points a millisecond, downwards. */
  readonly onEnd: (down: number, speed: number) => void;
  /** Another view has taken the drag over. Unless this is given, the drag ends where it started. */
  readonly onTaken?: (down: number) => void;
}

const SLACK = 5;

/** Without it the browser takes a drag for scrolling or for marking text. */
export const draggable = (isWeb ? { touchAction: 'none', userSelect: 'none' } : {}) as ViewStyle;

/** The properties of a view that is dragged up and down. Buttons inside it keep their taps. */
export function useVerticalDrag(drag: Drag) {
  // The responder holds the gesture so far, so it must outlive the handlers it started with.
  const latest = useRef(drag);
  useEffect(() => {
    latest.current = drag;
  });
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > Math.max(SLACK, Math.abs(dx)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dy }) => latest.current.onMove(dy),
      onPanResponderRelease: (_, { dy, vy }) => latest.current.onEnd(dy, vy),
      onPanResponderTerminate: (_, { dy }) => {
        const { onEnd, onTaken } = latest.current;
        if (onTaken) onTaken(dy);
        else onEnd(0, 0);
      },
    }),
  );
  return responder.panHandlers;
}
