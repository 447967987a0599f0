import { useSyncExternalStore } from 'react';
import { addNamespace, i18n, onLanguageChanged } from './i18n';

/** Every key of a bundle, with groups joined by dots. */
export type TextKey<Bundle> = {
  [Key in keyof Bundle & string]: Bundle[Key] extends string ? Key : `${Key}.${TextKey<Bundle[Key]>}`;
}[keyof Bundle & string];

/** The type of a translation: the compiler then holds both languages to the same keys. */
export type SameKeys<Bundle> = {
  readonly [Key in keyof Bundle]: Bundle[Key] extends string ? string : SameKeys<Bundle[Key]>;
};

export type TextValues = Readonly<Record<string, string | number | null | undefined>>;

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
  addNamespace(namespace, english, translations);

  const t: Translate<Bundle> = (key, values) => i18n.t(key, { ...values, ns: namespace }) as string;

  // Memoised components only notice a new language when they are handed a new function.
  let current = t;
  const listeners = new Set<() => void>();
  const renew = () => {
    current = (key, values) => t(key, values);
    for (const listener of listeners) listener();
  };
  onLanguageChanged(renew);
  i18n.store.on('added', (language: string, added: string) => {
    if (added === namespace && language === i18n.language) renew();
  });
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  const getCurrent = () => current;

  return {
    t,
    useTexts: (): Translate<Bundle> => useSyncExternalStore(subscribe, getCurrent),
    /** For values that are either one of our keys or a finished text from a server. */
    isKey: (value: string): value is TextKey<Bundle> =>
      i18n.exists(value, { ns: namespace, nsSeparator: false }),
  };
}
