/*
 * Registers the profile tab's texts, with Spanish imported on demand.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export const { useTexts } = defineTexts('meMiniApp', enUS, { 'es-MX': () => import('./es-MX') });
