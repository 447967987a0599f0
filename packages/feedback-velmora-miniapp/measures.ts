import { Metrics as shared } from '@velmora/schedule-mini-app/theme';

// Apart from `theme.ts`, which the home tab downloads.
export { ApplicationStyles, Colors, Fonts } from '@velmora/schedule-mini-app/theme';

export const Metrics = { ...shared, doubleBaseMargin: 16, tripleBaseMargin: 36 } as const;
