/*
 * Holds drawings as SVG paths by name, each with a `solid` path, a `line` path or both.
 */
import type { Drawing } from '@velmora/xnr-shared-components/icons';

/**
 * A square from 4 to 20 on both axes, as 4 plus 16 is 20.
 */
const BOX = 'M4 4h16v16H4z';
/**
 * A circle of radius 9 around 12, 12, made of two half arcs. Both radio glyphs share it, so the
 * outline does not move when the choice changes.
 */
const RING = 'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0z';

/** The Material glyphs that the assistant itself shows, so that they need no font. */
export const glyphs: Readonly<Record<string, Drawing>> = {
  send: { solid: 'M2.5 20.5 22 12 2.5 3.5V10l13 2-13 2z' },
  undo: { line: 'M9 5 4 10l5 5M4 10h10.5a5 5 0 0 1 0 10H11' },
  'play-arrow': { solid: 'M8 5v14l11-7z' },
  pause: { solid: 'M6 5h4v14H6zM14 5h4v14h-4z' },
  'arrow-upward': { line: 'M12 20V4M5.5 10.5 12 4l6.5 6.5' },
  'arrow-downward': { line: 'M12 4v16M5.5 13.5 12 20l6.5-6.5' },
  'check-box': { solid: 'M3 3h18v18H3zM10 17l9-9-1.4-1.4-7.6 7.6-3.6-3.6L5 12z' },
  'check-box-outline-blank': { line: BOX },
  'radio-button-checked': { line: RING, solid: 'M7 12a5 5 0 1 0 10 0 5 5 0 1 0-10 0z' },
  'radio-button-unchecked': { line: RING },
};
