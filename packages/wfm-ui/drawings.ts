/*
 * Holds the line drawing for meals as one SVG path.
 */
import type { Drawing } from '@velmora/xnr-shared-components/icons';

export const MEAL_DRAWING: Drawing = {
  line: 'M4.5 3v5.5a3 3 0 0 0 6 0V3M7.5 3v18M19 21V3c-3 1.5-4.5 5-4.5 11H19',
};
