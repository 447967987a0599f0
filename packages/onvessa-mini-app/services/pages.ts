import { address } from '@velmora/env';
import type { StoreConfiguration } from '@velmora/global-store';
import { openAddress } from '@velmora/ui-components/linkedText';
import { Platform } from 'react-native';

const isSpanish = (language: string) => language.includes('es');

export const portalPage = (page: 'history' | 'culture' | 'covid', language: string) =>
  `${address('associatePortal', '/portal')}/${isSpanish(language) ? 'es' : 'en'}/${page}`;

export const openHiringSite = () =>
  openAddress(`${address('hiringSite', '/portal')}/HiringCenter/disclaimer`);

export const openAcceptableDocuments = (language: string) =>
  openAddress(
    isSpanish(language)
      ? address('acceptableDocumentsSpanish', '/portal/es/documents')
      : address('acceptableDocuments', '/portal/en/documents'),
  );

export function openLocationOnMap({ latitude, longitude }: StoreConfiguration['location'] = {}) {
  if (latitude == null || longitude == null) return;
  const service = address(Platform.OS === 'ios' ? 'iosMapService' : 'mapService', '/portal');
  openAddress(`${service}/maps?daddr=${Number(latitude)},${Number(longitude)}`);
}
