/*
 * Holds the app's icons as SVG path data, checked against `Drawing` without losing the exact
 * names.
 */
import { MEAL_DRAWING } from '@velmora/wfm-ui/drawings';
import type { Drawing } from '@velmora/xnr-shared-components/icons';

/**
 * `createTor` adds a plus sign straight after this path, so it must stay complete in itself.
 */
const CALENDAR = 'M3.5 5h17v15.5h-17zM3.5 10h17M8 2.5V7M16 2.5V7';

/** For the design system's `ImageIcon`. */
export const images = {
  clock: { line: 'M2.5 12a9.5 9.5 0 1 0 19 0 9.5 9.5 0 1 0-19 0zM12 6.5V12l3.8 2.3' },
  meal: MEAL_DRAWING,
  calendar: { line: CALENDAR },
  createTor: { line: `${CALENDAR}M12 12.5v5.5M9.2 15.2h5.6` },
  chevronRight: { line: 'm8.5 5 7 7-7 7' },
  swapShift: { line: 'M4 8h16M16 4l4 4-4 4M20 16H4M8 12l-4 4 4 4' },
  flag: { line: 'M5.5 21.5v-18', solid: 'M5.5 3.5H20l-3.5 5 3.5 5H5.5z' },
} satisfies Record<string, Drawing>;
