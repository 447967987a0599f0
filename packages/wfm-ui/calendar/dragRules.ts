import { Platform } from 'react-native';

/** The drag position of the open calendar; 0 is closed. */
export const SCROLL_TRAVEL = 194;

const DRAG_START = 30;
const LEAST_TAKEN = 15;
const RELEASE_DISTANCE = SCROLL_TRAVEL / 2;
const RELEASE_SPEED = 0.5;

/** How far a movement down goes in the only direction that the calendar can take. */
const onward = (down: number, open: boolean) => (open ? -down : down);

export const startsDrag = (down: number, open: boolean) => onward(down, open) > DRAG_START;

/** The calendar sets off from where the finger was when the drag started, so that it does not jump. */
export function dragPosition(down: number, open: boolean) {
  const travelled = Math.min(Math.max(onward(down, open) - DRAG_START, 0), SCROLL_TRAVEL);
  return open ? SCROLL_TRAVEL - travelled : travelled;
}

/** Whether a release opens the closed calendar, or closes the open one. */
export function completesDrag(down: number, speed: number, open: boolean) {
  const distance = onward(down, open);
  return distance > 0 && (distance >= RELEASE_DISTANCE || Math.abs(speed) >= RELEASE_SPEED);
}

/** Android's tabs take every drag over after 16 points, or 8 to the side. The calendar then finishes it by itself. */
export const isTakenFromUs = (down: number, open: boolean) =>
  Platform.OS === 'android' && onward(down, open) > LEAST_TAKEN;

export const calculateRow = (dayIndex: number) => Math.max(0, Math.floor(dayIndex / 7));
