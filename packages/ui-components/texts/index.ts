/*
 * Registers the package's texts, English bundled at once and Spanish behind a dynamic import.
 */
import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

export const { useTexts } = defineTexts('uicomponents', enUS, { 'es-MX': () => import('./es-MX') });
