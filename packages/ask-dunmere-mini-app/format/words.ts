import { type Figure, isZeroOrTruthy } from './numbers';

/** What there is of a text's parts: "Mei Chen", or only one of the names. */
export const joined = (separator: string, ...parts: readonly Figure[]) =>
  parts.filter(isZeroOrTruthy).join(separator);

/** phrase`Dept ${number}`: words around values, or nothing when a value is missing. */
export const phrase = (words: TemplateStringsArray, ...values: readonly Figure[]) =>
  values.every(isZeroOrTruthy) ? String.raw({ raw: words }, ...values) : undefined;

export const sentenceCase = (text?: string) =>
  text && text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export const titleCase = (text?: string) => text?.split(' ').map(sentenceCase).join(' ');
