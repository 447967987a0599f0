/*
 * Registers the texts, with Spanish loaded only through a dynamic import.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export const { t, useTexts } = defineTexts('askDunmere', enUS, { 'es-MX': () => import('./es-MX') });
