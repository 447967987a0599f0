import {
  ActionTypes,
  type GlobalState,
  getOriginalSite,
  getSiteConfig,
  getSiteConfigData,
  waitForSiteConfig,
} from '@velmora/global-store';
import { call, select, take } from '@velmora/global-store/effects';

/** The store number of the person who signed in, unless it is 0 or no number: then there is no store to fetch. */
export function getOwnStoreNumber(state: GlobalState) {
  const site = String(getOriginalSite(state) ?? '');
  return Number.parseInt(site, 10) ? site : undefined;
}

/** A fetch that failed leaves an empty record. */
export const getIsOwnStoreMissing = (state: GlobalState) =>
  !!getOwnStoreNumber(state) && Object.keys(getSiteConfigData(state) ?? {}).length === 0;

/** While a fetch is under way, the slice still holds the store of whoever had the device before. */
export function* waitForOwnStore() {
  // The fetch may start from the same action as the caller, and has announced itself by the next turn.
  yield* call(() => Promise.resolve());
  const { fetchingSite } = yield* select(getSiteConfig);
  if (fetchingSite) yield* take([ActionTypes.STORE_CONFIG_SUCCESS, ActionTypes.STORE_CONFIG_ERROR]);
  else yield* call(waitForSiteConfig);
}
