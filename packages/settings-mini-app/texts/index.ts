/*
 * Registers the 'settings' texts, with English bundled and es-MX imported on demand.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export const { useTexts, isKey } = defineTexts('settings', enUS, { 'es-MX': () => import('./es-MX') });
