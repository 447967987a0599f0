import { useSyncExternalStore } from 'react';
import { createCatalogue, type TextValues } from './catalogue';
import { addCatalogue, getLanguage, onTextsChanged } from './language';

/** Every key of a bundle, with groups joined by dots. */
export type TextKey<Bundle> = {
  [Key in keyof Bundle & string]: Bundle[Key] extends string ? Key : `${Key}.${TextKey<Bundle[Key]>}`;
}[keyof Bundle & string];

/** The type of a translation: the compiler then holds both languages to the same keys. */
export type SameKeys<Bundle> = {
  readonly [Key in keyof Bundle]: Bundle[Key] extends string ? string : SameKeys<Bundle[Key]>;
};

export type Translate<Bundle> = (key: TextKey<Bundle>, values?: TextValues) => string;

/**
 * Adds a package's texts under its namespace: English at once, another language when it is chosen.
 * Components take `useTexts()`, which draws them again in a new language; other code takes `t`.
 */
export function defineTexts<Bundle extends object>(
  namespace: string,
  english: Bundle,
  translations: Readonly<Record<string, () => Promise<{ readonly default: SameKeys<Bundle> }>>> = {},
) {
  const catalogue = createCatalogue(namespace, english, translations);
  addCatalogue(catalogue);

  const t: Translate<Bundle> = (key, values) => catalogue.translate(getLanguage(), key, values);

  // Memoised components only notice new texts when they are handed a new function.
  let current = t;
  onTextsChanged(() => {
    current = (key, values) => t(key, values);
  });
  const getCurrent = () => current;

  return {
    t,
    useTexts: (): Translate<Bundle> => useSyncExternalStore(onTextsChanged, getCurrent),
    /** For values that are either one of our keys or a finished text from a server. */
    isKey: (value: string): value is TextKey<Bundle> => catalogue.has(value),
  };
}
