/*
 * Registers the home texts under 'home': English directly, Mexican Spanish through a dynamic
 * import.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export const { useTexts, isKey } = defineTexts('home', enUS, { 'es-MX': () => import('./es-MX') });
