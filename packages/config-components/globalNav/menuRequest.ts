/*
 * Turns menu parameters into the path, headers, cache identity, subscription and log fields of a
 * request. Validation has to come first, because `describeRequest` fills or drops missing values
 * without complaint. The identity it builds decides later whether a cached menu fits, and its
 * scope whether a reported change matters.
 */
import { device } from '@velmora/platform/device';
import { checkTexts } from '../checks';
import type { GlobalNavParams } from './types';

export const SERVICE_NAME = 'globalnav';

const STORE_NUMBER_REGEX = /^[0-9]{1,6}$/;

/** Tells one request from another, so that a cached menu is only fresh for the one it answered. */
export interface RequestDetails {
  readonly appId: string;
  readonly scope: string;
  readonly paramList: readonly (readonly [name: string, value: string])[];
}

/**
 * Fields without a rule here, such as `domain`, are not checked but still travel in the query.
 */
export function __validateParams(params: GlobalNavParams) {
  checkTexts([
    [params.country, 'Country should be a valid string.'],
    [params.userId, 'User Id should be a valid string.'],
    [params.division, 'Division should be a valid string.'],
    [params.env, 'Env should be a valid string.'],
    [params.siteId, 'Site id should be a valid string.', STORE_NUMBER_REGEX],
    [params.bundleId, 'Bundle Id should be a valid string.'],
    [params.market, 'Market should be a valid string.'],
    [params.deviceType, 'Device Type should be a valid string.'],
    [params.state, 'State should be a valid string.'],
    [params.appVersion, 'App Version should be a valid string.'],
  ]);
}

const givenPairs = (params: GlobalNavParams) =>
  Object.entries(params).filter((pair): pair is [string, string] => pair[1] !== undefined);

/**
 * Sorted by name, so the same parameters given in another order yield the same list. `filter` has
 * already made a new array, so sorting leaves the caller's object alone.
 */
const __getParamList = (params: GlobalNavParams) => givenPairs(params).sort(([a], [b]) => (a < b ? -1 : 1));

/** Every form in which the parameters of one menu are needed. */
export function describeRequest(params: GlobalNavParams) {
  // The user, country and app version are taken out because they travel as headers; `siteId` goes
  // into both the headers and the query.
  const { userId = '', country = '', siteId = '', appVersion = '', ...inQuery } = params;
  const { division, env, market, bundleId, state, deviceType, ...others } = inQuery;
  const { os } = device;
  const scope = [env, country, division].join('/');
  // The list includes `userId`, so a menu cached for one user is not fresh for another. A caller's
  // own `os` replaces that of the device.
  const paramList = __getParamList({ os, ...params });
  const query = { division, environment: env, market, bundleId, state, deviceType, os, siteId, ...others };
  return {
    userId,
    path: `/globalnav/v2?${new URLSearchParams(givenPairs(query))}`,
    headers: {
      'X-appid': SERVICE_NAME,
      'X-countrycode': country,
      'X-userid': userId,
      'X-storenumber': siteId,
      'X-appversion': appVersion,
    },
    details: { appId: SERVICE_NAME, scope, paramList } satisfies RequestDetails,
    subscription: { appId: SERVICE_NAME, scope, params: Object.fromEntries(paramList) },
    logFields: {
      appId: SERVICE_NAME,
      country,
      storeNumber: siteId,
      division,
      env,
      os,
      appVersion,
      market,
      deviceType,
      state,
      bundleId,
      otherParamList: __getParamList(others),
    },
  };
}

export type MenuRequest = ReturnType<typeof describeRequest>;

/**
 * Comparing the JSON text works because `describeRequest` builds the keys in a fixed order and the
 * list is sorted.
 */
export const __isCacheValid = (cached: RequestDetails, current: RequestDetails) =>
  JSON.stringify(cached) === JSON.stringify(current);

const segmentsOf = (scope: string) => scope.toLowerCase().split('/').filter(Boolean);

/** Whether a change at "prod/US" concerns the scope "prod/US/1". The first change speaks for all. */
export function __isValidScopeLevel(scope: string, scopeChanges?: readonly string[] | null) {
  // A change without a list of scopes concerns every menu.
  if (!scopeChanges) return true;
  const [changed] = scopeChanges;
  if (changed === undefined) throw new Error('The change names no scope.');
  const own = segmentsOf(scope);
  // The change must be a prefix of the scope: "prod" and "PROD/us/" cover "prod/US/1".
  // "prod/US/1/311" does not, as its fourth segment meets undefined.
  return segmentsOf(changed).every((segment, index) => segment === own[index]);
}
