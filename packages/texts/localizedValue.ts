import { FALLBACK_LANGUAGE } from './catalogue';
import { getLanguage } from './language';

/** A text of the remote configuration: the same for everyone, or one for each language. */
export type LocalizedValue = string | Readonly<Record<string, string | undefined>>;

export function getValueForLanguage(value: LocalizedValue | null | undefined, language: string) {
  if (value === null || typeof value !== 'object') return value ?? undefined;
  return value[language] || value[FALLBACK_LANGUAGE];
}

/** In a component, use `getValueForLanguage(value, useLanguage())`, which follows a change of language. */
export const getValueForCurrentLanguage = (value: LocalizedValue | null | undefined) =>
  getValueForLanguage(value, getLanguage());
