/**
 * Names the flexbox display and alignment keywords used in styles.
 */
export const FLEX_START = 'flex-start';
export const FLEX = 'flex';
export const FLEX_END = 'flex-end';
export const CENTER = 'center';
export const SPACE_BETWEEN = 'space-between';
