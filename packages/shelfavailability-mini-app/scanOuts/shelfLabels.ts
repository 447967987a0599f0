const startsAsLabel = (value: string) => value.startsWith('40');

export const trimCheckDigit = (value: string) => value.slice(0, -1);
export const isInvalidShelfLabel = (value: string) => !(startsAsLabel(value) && value.length === 12);

/** The item number on a shelf label. */
export const shelfLabelDecoder = (value: string) => (startsAsLabel(value) ? value.slice(2, -1) : value);
