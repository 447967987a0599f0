/*
 * Opens outside pages: the hiring site, and directions to a store's coordinates in the platform's
 * map service.
 */
import { address } from '@velmora/env';
import type { StoreConfiguration } from '@velmora/global-store';
import { openAddress } from '@velmora/ui-components/linkedText';
import { Platform } from 'react-native';

export const openHiringSite = () =>
  openAddress(`${address('hiringSite', '/portal')}/HiringCenter/disclaimer`);

export function openLocationOnMap({ latitude, longitude }: StoreConfiguration['location'] = {}) {
  // Coordinates of 0 are valid and pass; if either one is missing, nothing opens.
  if (latitude == null || longitude == null) return;
  const service = address(Platform.OS === 'ios' ? 'iosMapService' : 'mapService', '/portal');
  openAddress(`${service}/maps?daddr=${Number(latitude)},${Number(longitude)}`);
}
