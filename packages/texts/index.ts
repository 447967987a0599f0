export { defineTexts, type SameKeys, type TextKey, type TextValues, type Translate } from './defineTexts';
export {
  changeLanguage,
  FALLBACK_LANGUAGE,
  getLanguage,
  i18n,
  loadTexts,
  onLanguageChanged,
  onTextsInitialized,
  signalTextsInitialized,
  startTexts,
  useLanguage,
} from './i18n';
export { getValueForCurrentLanguage, getValueForLanguage, type LocalizedValue } from './localizedValue';
