import { createSignal } from '@velmora/platform/emitter';
import { declareLanguage } from '@velmora/platform/pageLanguage';
import { useSyncExternalStore } from 'react';
import { type Catalogue, FALLBACK_LANGUAGE } from './catalogue';

const initialized = createSignal();
const languageChanged = createSignal<string>();
const textsChanged = createSignal();

export const onTextsInitialized = initialized.listen;
export const onLanguageChanged = languageChanged.listen;
/** The language changed, or texts in it have come late. */
export const onTextsChanged = textsChanged.listen;

const catalogues: Catalogue[] = [];
let currentLanguage = FALLBACK_LANGUAGE;
let latestChoice = FALLBACK_LANGUAGE;

export const getLanguage = () => currentLanguage;
export const useLanguage = () => useSyncExternalStore(onLanguageChanged, getLanguage);

/** Fetches the texts that packages have named for a language and not loaded yet. It never fails. */
export async function loadTexts(language = currentLanguage) {
  const arrivals = await Promise.all(catalogues.map(catalogue => catalogue.load(language)));
  if (language === currentLanguage && arrivals.includes(true)) textsChanged.send();
}

export const findCatalogue = (namespace: string) => catalogues.findLast(one => one.namespace === namespace);

export function addCatalogue(catalogue: Catalogue) {
  catalogues.push(catalogue);
  void loadTexts();
}

/** Loads first and switches then, so that every screen changes at once. */
export async function changeLanguage(language: string) {
  latestChoice = language;
  await loadTexts(language);
  if (latestChoice !== language) return;
  currentLanguage = language;
  declareLanguage(language);
  textsChanged.send();
  languageChanged.send(language);
  // A package may have come while the others were loading.
  await loadTexts(language);
}

export function signalTextsInitialized() {
  void loadTexts();
  initialized.send();
}

export async function startTexts(language: string) {
  await changeLanguage(language);
  signalTextsInitialized();
}
