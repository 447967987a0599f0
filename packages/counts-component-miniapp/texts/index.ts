/*
 * Registers English directly and gives Spanish as a dynamic import.
 */
import { defineTexts } from '@velmora/texts';
import { APP_I18N_NAMESPACE } from '../constants';
import { enUS } from './en-US';

export const { useTexts } = defineTexts(APP_I18N_NAMESPACE, enUS, { 'es-MX': () => import('./es-MX') });
