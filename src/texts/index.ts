/*
 * Sets up the app's texts, with English bundled and Mexican Spanish imported dynamically.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export { signalTextsInitialized as addMiniAppI18nResources } from '@velmora/texts';

export const { t, useTexts, isKey } = defineTexts('common', enUS, { 'es-MX': () => import('./es-MX') });
