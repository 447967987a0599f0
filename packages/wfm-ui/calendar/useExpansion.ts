/*
 * Holds the state of a calendar that opens and closes: an animated position that rests at 0 or
 * SCROLL_TRAVEL, and whether it counts as open. During a drag the position follows the finger, and
 * the end of the drag either toggles the calendar or springs it back. The rules for distances and
 * speeds are in dragRules.
 */
import { useVerticalDrag } from '@velmora/xnr-shared-components/useVerticalDrag';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { completesDrag, dragPosition, isTakenFromUs, SCROLL_TRAVEL, startsDrag } from './dragRules';

const SLIDE_MS = 200;
const NUDGE = { depth: 92, dipMs: 400, intervalMs: 1000, dips: 2 };

// The calendar's height follows, which the native driver cannot animate.
const slide = (position: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(position, { toValue, duration, useNativeDriver: false });

const spring = (position: Animated.Value, toValue: number, bounciness: number) =>
  Animated.spring(position, { toValue, bounciness, useNativeDriver: false });

/** Dips the calendar twice, as a hint that it can be pulled. True when that is over, or was not asked for. */
function useNudge(position: Animated.Value, nudge = false) {
  // Read on the first render only, so a nudge that is asked for later does not start.
  const [ready, setReady] = useState(!nudge);
  useEffect(() => {
    if (ready) return;
    // The first two ticks dip the calendar, at one and two seconds. The third only ends the hint,
    // which gives the second dip time to settle.
    let ticks = 0;
    const timer = setInterval(() => {
      ticks += 1;
      if (ticks > NUDGE.dips) setReady(true);
      else Animated.sequence([slide(position, NUDGE.depth, NUDGE.dipMs), spring(position, 0, 5)]).start();
    }, NUDGE.intervalMs);
    return () => clearInterval(timer);
  }, [position, ready]);
  return ready;
}

interface Options {
  readonly enabled: boolean;
  readonly nudge?: boolean;
  readonly onToggle?: () => void;
}

export function useExpansion({ enabled, nudge, onToggle }: Options) {
  const [position] = useState(() => new Animated.Value(0));
  const [open, setOpen] = useState(false);
  // Nobody sees the other weeks before, and there are four of them.
  const [unfolded, setUnfolded] = useState(!!nudge);
  const movable = useNudge(position, nudge) && enabled;
  const dragging = useRef(false);

  // `open` changes as the slide starts and not when it ends, so labels and hidden weeks are ahead
  // of the movement.
  function slideTo(opened: boolean) {
    setUnfolded(true);
    setOpen(opened);
    slide(position, opened ? SCROLL_TRAVEL : 0, SLIDE_MS).start();
  }

  function toggle() {
    if (!movable) return;
    slideTo(!open);
    onToggle?.();
  }

  const slideBack = () => spring(position, open ? SCROLL_TRAVEL : 0, 10).start();

  const dragHandlers = useVerticalDrag({
    onMove(down) {
      // Once started, a drag goes on even if the finger returns to within the first 30 points;
      // dragPosition then holds the calendar at its start.
      if (movable && startsDrag(down, open)) {
        dragging.current = true;
        setUnfolded(true);
      }
      if (dragging.current) position.setValue(dragPosition(down, open));
    },
    onEnd(down, speed) {
      if (!dragging.current) return;
      dragging.current = false;
      // The calendar may have been disabled since the drag started, and then it goes back.
      if (movable && completesDrag(down, speed, open)) toggle();
      else slideBack();
    },
    onTaken(down) {
      // Does not ask for `dragging`: the drag can be taken after 16 points, before the 30 at which
      // it would start here.
      if (movable && isTakenFromUs(down, open)) toggle();
      else if (dragging.current) slideBack();
      dragging.current = false;
    },
  });

  return { position, open, unfolded, dragHandlers, toggle, collapse: () => open && slideTo(false) };
}
