import { logger } from '@velmora/logger';
import { createInstance } from 'i18next';
import { useSyncExternalStore } from 'react';

export const FALLBACK_LANGUAGE = 'en-US';

export type BundleLoaders = Readonly<Record<string, () => Promise<{ readonly default: object }>>>;

export const i18n = createInstance();

// Ready at once, so that a package can add its texts whenever it happens to load.
void i18n.init({
  lng: FALLBACK_LANGUAGE,
  fallbackLng: FALLBACK_LANGUAGE,
  ns: ['common'],
  defaultNS: 'common',
  resources: {},
  initAsync: false,
  interpolation: { escapeValue: false, skipOnVariables: false },
});
// Our keys have a "_plural" twin, and both languages count alike.
i18n.services.pluralResolver.getSuffix = (_language: string, count: number) => (count === 1 ? '' : '_plural');

const loadersByNamespace = new Map<string, BundleLoaders>();

export const getLanguage = (): string => i18n.language;

/** Fetches the texts that packages have named for a language and not loaded yet. What fails stays English. */
export async function loadTexts(language = getLanguage()) {
  const loading = [...loadersByNamespace].map(async ([namespace, loaders]) => {
    const load = loaders[language];
    if (!load || i18n.hasResourceBundle(language, namespace)) return;
    try {
      i18n.addResourceBundle(language, namespace, (await load()).default);
    } catch (error) {
      logger.warn('Texts could not be loaded', { language, namespace, message: String(error) });
    }
  });
  await Promise.all(loading);
}

export function addNamespace(namespace: string, english: object, loaders: BundleLoaders) {
  i18n.addResourceBundle(FALLBACK_LANGUAGE, namespace, english);
  loadersByNamespace.set(namespace, loaders);
  void loadTexts();
}

let latestChoice = FALLBACK_LANGUAGE;

/** Loads first and switches then, so that every screen changes at once. */
export async function changeLanguage(language: string) {
  latestChoice = language;
  await loadTexts(language);
  if (latestChoice !== language) return;
  await i18n.changeLanguage(language);
  // A package may have come while the others were loading.
  await loadTexts(language);
}

export function signalTextsInitialized() {
  void loadTexts();
  i18n.emit('initialized', i18n.options);
}

export async function startTexts(language: string) {
  await changeLanguage(language);
  signalTextsInitialized();
}

export function onTextsInitialized(listener: () => void) {
  i18n.on('initialized', listener);
  return () => i18n.off('initialized', listener);
}

export function onLanguageChanged(listener: (language: string) => void) {
  i18n.on('languageChanged', listener);
  return () => i18n.off('languageChanged', listener);
}

export const useLanguage = () => useSyncExternalStore(onLanguageChanged, getLanguage);
