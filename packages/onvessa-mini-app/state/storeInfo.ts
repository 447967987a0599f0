import { createSelector, getSiteConfigData, type StoreConfiguration } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import { getCandidateData } from './candidate';

type Address = NonNullable<StoreConfiguration['location']>['address'];

type Text = string | null | undefined;

export const capitalizeFirstLetter = (text: Text) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';

export const inTitleCase = (text: Text) =>
  (text ?? '').split(' ').filter(Boolean).map(capitalizeFirstLetter).join(' ');

export const formatStoreAddress = (address: Address) =>
  address &&
  `${capitalizeFirstLetter(address.city)}, ${address.state ?? ''} ${String(address.postalCode ?? '').split('-')[0]}`;

/** The candidate's store. The shell may still hold the store of whoever had the device before, which is not it. */
export const getStoreInfo = createSelector([getSiteConfigData, getCandidateData], (loaded, { siteId }) => {
  const site = siteId && Number(loaded?.siteId ?? siteId) === Number(siteId) ? loaded : undefined;
  return {
    siteId,
    name: site?.division?.description || 'KORVANI STORES INC.',
    location: site?.location,
    address: site?.location?.address,
    phone: entriesOf(site?.contacts).find(({ type }) => type?.toLowerCase() === 'primary')?.phones?.[0]
      ?.number,
  };
});
