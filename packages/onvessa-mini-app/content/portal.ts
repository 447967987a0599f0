import { address } from '@velmora/env';
import { getCultureTexts } from './culture';
import { getHistoryTexts } from './history';

/** Adds the address of the same content on the associate portal, which candidates read. */
const onPortal =
  <Content extends object>(page: string, getTexts: (language: string) => Content) =>
  (language: string) => ({
    ...getTexts(language),
    navLink: `${address('associatePortal', '/portal')}/${language.includes('es') ? 'es' : 'en'}/${page}`,
  });

export const getHistoryMockJson = onPortal('history', getHistoryTexts);
export const getCultureMockJson = onPortal('culture', getCultureTexts);
export const getCovidScreenDataJson = onPortal('covid', () => ({}));
