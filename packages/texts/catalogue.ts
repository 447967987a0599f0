import { errorMessage, logger } from '@velmora/logger';

export const FALLBACK_LANGUAGE = 'en-US';

export type TextValues = Readonly<Record<string, string | number | null | undefined>>;

export type BundleLoaders = Readonly<Record<string, () => Promise<{ readonly default: object }>>>;

const nodeAt = (bundle: unknown, key: string) =>
  key.split('.').reduce((group, name) => (group as Record<string, unknown>)?.[name], bundle);

function textAt(bundle: unknown, key: string) {
  const found = nodeAt(bundle, key);
  return typeof found === 'string' ? found : undefined;
}

/** The texts of one namespace: English from the start, other languages once they are loaded. */
export function createCatalogue(namespace: string, english: object, loaders: BundleLoaders) {
  const bundles = new Map([[FALLBACK_LANGUAGE, english]]);

  /** Prefers "key_context" to "key", and of either the twin ending in "_plural" when `count` is not 1. */
  function find(language: string, key: string, { count, context }: TextValues) {
    const stems = context ? [`${key}_${context}`, key] : [key];
    const keys =
      typeof count === 'number' && count !== 1 ? stems.flatMap(stem => [`${stem}_plural`, stem]) : stems;
    const inBundle = (bundle: unknown) =>
      keys.map(one => textAt(bundle, one)).find(text => text !== undefined);
    return inBundle(bundles.get(language)) ?? inBundle(english);
  }

  const group = (language: string, key: string) => nodeAt(bundles.get(language), key) ?? nodeAt(english, key);

  /** "{{name}}" takes a value, "$t(key)" another text. A key without a text shows itself. */
  function translate(language: string, key: string, values: TextValues = {}): string {
    const fill = (text: string) =>
      text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name] ?? ''));
    const text = find(language, key, values);
    if (text === undefined) return key;
    // In one pass, so that a value is never taken for a pattern.
    return text.replace(/\$t\(([^)]+)\)|\{\{\w+\}\}/g, (pattern, innerKey?: string) =>
      innerKey ? translate(language, fill(innerKey), values) : fill(pattern),
    );
  }

  /** True when that brought new texts. What fails to load stays English until the next try. */
  async function load(language: string) {
    const loader = loaders[language];
    if (!loader || bundles.has(language)) return false;
    try {
      bundles.set(language, (await loader()).default);
      return true;
    } catch (error) {
      logger.warn('Texts could not be loaded', { language, namespace, message: errorMessage(error) });
      return false;
    }
  }

  return { namespace, translate, group, load, has: (key: string) => textAt(english, key) !== undefined };
}

export type Catalogue = ReturnType<typeof createCatalogue>;
