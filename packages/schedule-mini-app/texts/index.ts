import { defineTexts } from '@velmora/texts';
import { enUS } from './en-US';

// Canadian English is the same as the fallback, so it needs no bundle.
export const { t, useTexts } = defineTexts('schedules', enUS, {
  'es-MX': () => import('./es-MX'),
  'fr-CA': () => import('./fr-CA'),
});
