// The keypad has these three too, but its code must not come with the start.
export const CREATE = 'CREATE';
export const ENTRY = 'ENTRY';
export const CHANGE = 'CHANGE';

export const PIN_LENGTH = 4;

/** Wrong entries allowed in one prompt. */
export const totalAttempts = 3;
