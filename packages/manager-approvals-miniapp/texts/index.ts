import { defineTexts, type Translate } from '@velmora/texts';
import { APP_I18N_NAMESPACE } from '../constants';
import { enUS } from './en-US';

export const { t, useTexts, isKey } = defineTexts(APP_I18N_NAMESPACE, enUS, {
  'es-MX': () => import('./es-MX'),
});

export type Texts = Translate<typeof enUS>;

/** The service names its keys, values and actions. Those that we have no text for give nothing. */
export function textFor(texts: Texts, name: string | number, section: 'approvals' | 'common' = 'approvals') {
  const key = `${section}.${name}`;
  return isKey(key) ? texts(key) : undefined;
}
