import { SHOPPING_SITE_URL } from '../constants/settings';

// An ordinal such as "21st", a run of capitals, a word, or a number.
const WORD = /\d*(?:1st|2nd|3rd|[04-9]th)(?![a-z\d])|[A-Z]+(?![a-z])|[A-Z]?[a-z]+|\d+/g;

export const slug = (text: unknown) => (String(text).match(WORD) ?? []).join('-').toLowerCase();

/** The item's page on the shopping site. */
export const dotComUrl = (description: string, productId: string) =>
  productId ? `${SHOPPING_SITE_URL}/ip/${slug(description || 'i')}/${encodeURIComponent(productId)}` : '';
