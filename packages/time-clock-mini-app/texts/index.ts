import { defineTexts, type TextKey } from '@velmora/texts';
import { enUS } from './en-US';

export type TimeClockTextKey = TextKey<typeof enUS>;

const texts = defineTexts('timeClock', enUS, { 'es-MX': () => import('./es-MX') });

export const { t, useTexts, isKey: isTextKey } = texts;

/** For what state and services hand us: a key is translated, and any other text shows as it is. */
export function useTranslated() {
  const translate = texts.useTexts();
  return (keyOrText: string | null | undefined) =>
    keyOrText && texts.isKey(keyOrText) ? translate(keyOrText) : (keyOrText ?? '');
}
