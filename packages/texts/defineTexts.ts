import { useSyncExternalStore } from 'react';
import { type Catalogue, createCatalogue, type TextValues } from './catalogue';
import { addCatalogue, findCatalogue, getLanguage, onTextsChanged } from './language';

/** Every key of a bundle, with groups joined by dots. */
export type TextKey<Bundle> = {
  [Key in keyof Bundle & string]: Bundle[Key] extends string ? Key : `${Key}.${TextKey<Bundle[Key]>}`;
}[keyof Bundle & string];

/** The type of a translation: the compiler then holds both languages to the same keys. */
export type SameKeys<Bundle> = {
  readonly [Key in keyof Bundle]: Bundle[Key] extends string ? string : SameKeys<Bundle[Key]>;
};

/** A key that has only twins with a context, such as "age_week", is asked for as "age". */
type Stem<Key> = Key extends `${infer Before}_${string}` ? Before : never;

export interface Translate<Bundle> {
  (key: Stem<TextKey<Bundle>>, values: TextValues & { readonly context: string | undefined }): string;
  (key: TextKey<Bundle>, values?: TextValues): string;
  /** A whole top-level group, such as the names of the months, as it is written. */
  group<Name extends keyof Bundle & string>(name: Name): SameKeys<Bundle>[Name];
}

function readers<Bundle>(getCatalogue: () => Catalogue | undefined) {
  const createTranslate = () =>
    Object.assign(
      (key: string, values?: TextValues) => getCatalogue()?.translate(getLanguage(), key, values) ?? key,
      { group: (name: string) => getCatalogue()?.group(getLanguage(), name) },
    ) as Translate<Bundle>;

  // Memoised components only notice new texts when they are handed a new function.
  let current = createTranslate();
  onTextsChanged(() => {
    current = createTranslate();
  });
  const getCurrent = () => current;

  return { t: current, useTexts: () => useSyncExternalStore(onTextsChanged, getCurrent) };
}

/**
 * Adds a package's texts under its namespace: English at once, another language when it is chosen.
 * Components take `useTexts()`, which renders them again in a new language; other code takes `t`.
 */
export function defineTexts<Bundle extends object>(
  namespace: string,
  english: Bundle,
  translations: Readonly<Record<string, () => Promise<{ readonly default: SameKeys<Bundle> }>>> = {},
) {
  const catalogue = createCatalogue(namespace, english, translations);
  addCatalogue(catalogue);
  return {
    ...readers<Bundle>(() => catalogue),
    /** For values that are either one of our keys or a finished text from a server. */
    isKey: (value: string): value is TextKey<Bundle> => catalogue.has(value),
  };
}

const byNamespace = new Map<string, unknown>();

/** For a kit that reads the texts which a package above it defines. `Bundle` is what the kit expects of them. */
export function textsOf<Bundle = Record<string, string>>(namespace: string) {
  if (!byNamespace.has(namespace))
    byNamespace.set(
      namespace,
      readers(() => findCatalogue(namespace)),
    );
  return byNamespace.get(namespace) as ReturnType<typeof readers<Bundle>>;
}
