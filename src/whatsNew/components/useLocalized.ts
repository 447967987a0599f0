import { getValueForLanguage, type LocalizedValue, useLanguage } from '@velmora/texts';

/** Gives the texts of the remote configuration in the current language. */
export function useLocalized() {
  const language = useLanguage();
  return (value?: LocalizedValue) => getValueForLanguage(value, language);
}
