import { createSelector, getSiteConfigData, type StoreConfiguration } from '@velmora/global-store';
import { getCandidateData } from './candidate';

type Address = NonNullable<StoreConfiguration['location']>['address'];

export const capitalizeFirstLetter = (text?: string) =>
  text && text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export const inTitleCase = (text = '') =>
  text.split(' ').filter(Boolean).map(capitalizeFirstLetter).join(' ');

export const formatStoreAddress = (address: Address) =>
  address &&
  `${capitalizeFirstLetter(address.city) ?? ''}, ${address.state ?? ''} ${address.postalCode?.split('-')[0] ?? ''}`;

/** The candidate's store. The shell may still hold the store of whoever had the device before, which is not it. */
export const getStoreInfo = createSelector([getSiteConfigData, getCandidateData], (loaded, { siteId }) => {
  const site = siteId && Number(loaded?.siteId ?? siteId) === Number(siteId) ? loaded : undefined;
  return {
    siteId,
    name: site?.division?.description || 'KORVANI STORES INC.',
    location: site?.location,
    address: site?.location?.address,
    phone: site?.contacts?.find(({ type }) => type?.toLowerCase() === 'primary')?.phones?.[0]?.number,
  };
});
