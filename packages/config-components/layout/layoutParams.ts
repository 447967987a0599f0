/*
 * Checks layout parameters and derives the cache key, the request path and the query for change
 * documents from them. The key and the path use all six parameters. The query leaves out the
 * version, division and store, so one document can announce a change to many cached layouts.
 */
import { device } from '@velmora/platform/device';
import { checkTexts } from '../checks';

/**
 * Four to six digits, kept as text so that leading zeros survive: "0100" passes and "100" is
 * refused.
 */
const STORE_NUMBER_REGEX = /^[0-9]{4,6}$/;
const EVERY_COUNTRY = '';

export type LayoutParams = Readonly<
  Record<'appId' | 'appVersion' | 'screenName' | 'country' | 'division' | 'storeNumber', string>
>;

export function __validateParams(params: LayoutParams) {
  checkTexts([
    [params.appId, 'App id should be a valid string.'],
    [params.appVersion, 'App version should be a valid string.'],
    [params.screenName, 'Screen name should be a valid string.'],
    [params.country, 'Country should be a valid string.'],
    [params.division, 'Division should be a valid string.'],
    [
      params.storeNumber,
      'Store number should be a valid string, containing only digits and upto a length of 6.',
      STORE_NUMBER_REGEX,
    ],
  ]);
}

/**
 * For example, "app", "1.0.0", "home", "US", "1" and "0100" give
 * "storage-layout-app-1.0.0-home-US-1-0100".
 */
export const __getStorageKey = ({
  appId,
  appVersion,
  screenName,
  country,
  division,
  storeNumber,
}: LayoutParams) =>
  `storage-layout-${[appId, appVersion, screenName, country, division, storeNumber].join('-')}`;

export const layoutPath = ({ appId, appVersion, screenName, country, division, storeNumber }: LayoutParams) =>
  `/layout/store/${storeNumber}?appId=${appId}&appVersion=${appVersion}&deviceOS=${device.os}` +
  `&screenName=${screenName}&country=${country}&division=${division}`;

/** The documents that announce a change to this layout. */
export const layoutQuery = ({ appId, screenName, country }: LayoutParams) => ({
  appId: [appId],
  deviceOperatingSystem: [device.os],
  screenName: [screenName],
  country: [country, EVERY_COUNTRY],
});
