import {
  ActionTypes,
  type GlobalState,
  getOriginalSite,
  getSiteConfig,
  waitForSiteConfig,
} from '@velmora/global-store';
import { call, select, take } from '@velmora/global-store/effects';

/** The store number of the person who signed in, unless it is 0 or no number: then there is no store to fetch. */
export function getOwnStoreNumber(state: GlobalState) {
  const site = String(getOriginalSite(state) ?? '');
  return Number.parseInt(site, 10) ? site : undefined;
}

/** While a fetch is under way, the slice still holds the store of whoever had the device before. */
export function* waitForOwnStore() {
  const { fetchingSite } = yield* select(getSiteConfig);
  if (fetchingSite) yield* take([ActionTypes.STORE_CONFIG_SUCCESS, ActionTypes.STORE_CONFIG_ERROR]);
  else yield* call(waitForSiteConfig);
}
