import { Colors as shared } from '../theme';

/** The cards' own. */
export const Colors = { ...shared, Blue10: '#e6f1fc', BackgroundGray: '#F5F5F5', Gray: '#6d6e71' } as const;
