/*
 * Sets up the exception texts, with `es-MX` behind a dynamic import.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export const { useTexts } = defineTexts('exception', enUS, { 'es-MX': () => import('./es-MX') });
