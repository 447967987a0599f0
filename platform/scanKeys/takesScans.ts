/**
 * Spread into the text field that a code may be scanned into: `<TextField {...takesScans} />`.
 * It keeps the scans that no mini app listens for. A browser gives any other field its text back.
 */
export const takesScans: object = { dataSet: { takesScans: true } };
