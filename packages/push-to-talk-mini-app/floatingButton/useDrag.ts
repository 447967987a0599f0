/*
 * Tells a drag from a tap on the same view and reports the finger's way. A touch is first just
 * noted, so that the button inside can take it as a press; once it has moved far enough, this view
 * takes it over. The points live in refs because the handlers need them at once, before a render.
 */
import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import type { Point } from './geometry';

/** A finger that moves less is tapping. */
const DRAG_FROM = 8;
const TRASH_DUE_MS = 1500;

interface Options {
  readonly enabled: boolean;
  /** The finger's place in the window, and how far it has come. */
  onMove(finger: Point, moved: Point): void;
  onDrop(finger: Point, moved: Point): void;
}

export function useDrag({ enabled, onMove, onDrop }: Options) {
  const [isDragging, setDragging] = useState(false);
  const [isTrashDue, setTrashDue] = useState(false);
  const start = useRef<Point>({ x: 0, y: 0 });
  const last = useRef<Point>({ x: 0, y: 0 });
  const hasDragged = useRef(false);

  useEffect(() => {
    if (!isDragging) return;
    const timer = setTimeout(() => setTrashDue(true), TRASH_DUE_MS);
    return () => clearTimeout(timer);
  }, [isDragging]);

  const moved = () => ({ x: last.current.x - start.current.x, y: last.current.y - start.current.y });

  function track({ nativeEvent }: GestureResponderEvent) {
    last.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
  }

  function drop() {
    setDragging(false);
    setTrashDue(false);
    onDrop(last.current, moved());
  }

  const handlers: ViewProps = {
    onStartShouldSetResponderCapture(event) {
      track(event);
      start.current = last.current;
      // A drag that no click followed leaves the flag set, and it would swallow the next tap.
      hasDragged.current = false;
      return false;
    },
    onMoveShouldSetResponderCapture(event) {
      track(event);
      // A move of 6 by 5 is about 7.8 and still a tap, 6 by 6 is about 8.5 and a drag.
      return enabled && Math.hypot(moved().x, moved().y) > DRAG_FROM;
    },
    onResponderGrant() {
      hasDragged.current = true;
      setDragging(true);
    },
    onResponderMove(event) {
      track(event);
      onMove(last.current, moved());
    },
    onResponderRelease: drop,
    onResponderTerminate: drop,
    // Other views that ask for the touch are refused. If it is taken away regardless, that counts
    // as a drop.
    onResponderTerminationRequest: () => false,
  };

  /** A browser reports a click also at the end of a drag. */
  function isEndOfDrag() {
    const was = hasDragged.current;
    hasDragged.current = false;
    return was;
  }

  return { handlers, isDragging, isTrashDue, isEndOfDrag };
}
