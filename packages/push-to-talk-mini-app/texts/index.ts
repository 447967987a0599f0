/*
 * Binds the texts to their translation functions; Spanish is loaded on demand.
 */
import { defineTexts, type TextKey } from '@velmora/texts';
import { enUS } from './en-US';

export type PttTextKey = TextKey<typeof enUS>;

export const { t, useTexts } = defineTexts('pushToTalk', enUS, { 'es-MX': () => import('./es-MX') });
