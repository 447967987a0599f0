export { FALLBACK_LANGUAGE, type TextValues } from './catalogue';
export { defineTexts, type SameKeys, type TextKey, type Translate, textsOf } from './defineTexts';
export {
  changeLanguage,
  getLanguage,
  loadTexts,
  onLanguageChanged,
  onTextsInitialized,
  signalTextsInitialized,
  startTexts,
  useLanguage,
} from './language';
export { getValueForCurrentLanguage, getValueForLanguage, type LocalizedValue } from './localizedValue';
