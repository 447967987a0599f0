/*
 * Opens the screens that an item's card and its details both lead to.
 */
import { navigate } from '@velmora/shared-navigation';
import { REDUX_STORE_KEY } from '../../constants';
import type { LookupItem } from '../../model/items';
import { logTelemtetryEvent } from '../../services/reporting';

/**
 * The event is logged before leaving, and from tells the two entry points apart. A missing UPC is
 * sent as an empty string.
 */
export function openItemInfo(item: LookupItem, from: 'item_card' | 'item_details') {
  logTelemtetryEvent('open_item_info', { from });
  navigate('itemInfo', {
    screen: 'item_info_information',
    params: { upc: item.upc ?? '', returnTo: REDUX_STORE_KEY, returnParams: { item } },
  });
}

export const openNearbyStores = (item: LookupItem) => navigate('NearbyAvailability', { item });
