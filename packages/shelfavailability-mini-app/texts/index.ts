/*
 * Registers the mini app's texts, with Spanish behind a dynamic import.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export const { t, useTexts } = defineTexts('shelfAvailabilityMiniApp', enUS, {
  'es-MX': () => import('./es-MX'),
});
