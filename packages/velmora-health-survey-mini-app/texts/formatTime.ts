import { inLanguage, type Moment } from '@velmora/dates';

const NAME_TOKENS = /d{3,4}|M{3,4}/g;

/** Days and months are capitalised and have no full stop in Spanish too: "Vie, Ene 8". */
export function formatTime(time: Moment, pattern: string, language: string) {
  const translated = inLanguage(time, language);
  const withNames = pattern.replace(NAME_TOKENS, token => {
    const name = translated.format(token).replace('.', '');
    return `[${name.charAt(0).toUpperCase()}${name.slice(1)}]`;
  });
  return translated.format(withNames);
}
