import { SHOPPING_SITE_URL } from './settings';

/**
 * `as const` keeps each title as its literal type, so a title can serve as a type as well as a
 * string, and assigning to one is a compile error.
 */
export const ROUTE_TITLES = {
  LANDING_PAGE_TITLE: 'Scan Item',
  INFORMATION_PAGE_TITLE: 'Item Information',
  LOCATION_PAGE_TITLE: 'All Locations',
} as const;

/** Item information is in English only. */
export const TEXTS = {
  SEPARATOR_SLASH: '/',
  SEPARATOR_DOUBLE_DASH: '--',
  NONE: 'None',

  // The server's location types as well as labels
  FLEX: 'Flex',
  FEATURE: 'Feature',
  MODULAR: 'Modular',

  // Item screen and scanning
  ALERTS: 'Alerts',
  ITEM_DISPOSAL: 'Item Disposal',
  ITEM_REPLENISHMENT: 'Replenishment',
  SALES: 'Sales',
  PROFIT_MARGIN: 'Profit and Margin',
  ITEM_HISTORY: 'Item History',
  SCAN: 'Scan',
  SCAN_MAC_ADDRESS: 'Scan Mac Address',
  SCAN_LOCATION: 'Scan Location',
  SCAN_TO_GET_MORE_INFO: 'Scan an item, case, or shelf label to get more information.',
  SCAN_ITEMS_AND_MORE: 'Scan items and more',
  SCAN_BY_INTERNAL_DEVICE:
    'Press the left-side button from any screen in the app to scan items, cases, and shelf labels.',
  SEARCH_PLACEHOLDER: 'Enter item number or UPC',
  IMPERSONATED: 'Impersonation mode',
  ERROR_MESSAGE_CARD: "Sorry! we're unable to display this information. Try again later.",
  TRY_AGAIN: 'Try again',
  CLOSE: 'Close',
  LOADING: 'Loading',
  ALERT_NON_SELLABLE: 'Non-sellable item. Item should be taken to claims.',
  SCAN_QR_CODE_INSTRUCTIONS: `Scan QR Code to view item on ${SHOPPING_SITE_URL.replace(/^https?:\/\/(www\.)?/, '')}`,

  // Basic information and margin
  DEPT: 'Dept',
  ITEM_NUM: 'Item #',
  UPC: 'UPC ',
  COLOR: 'Color',
  SIZE: 'Size',
  CASE_PACK: 'Case Pack',
  NO_IMAGE: 'No picture',
  RETAIL: 'Retail',
  WAS_PRICE: 'Was Price',
  GROSS_PROFIT: 'Gross Profit',
  MARGIN: 'Margin',

  // Sales and history
  DAILY: 'Daily',
  WEEKLY: 'Weekly',
  DAILY_AVG: 'Daily Average',
  WEEKLY_AVG: 'Weekly Average',
  DAILY_SALES: 'Daily Sales',
  WEEKLY_SALES: 'Weekly Sales',
  AVERAGE: 'Average',
  SALES_DETAILS: 'Sales Details',
  NO_SALES_DATA: 'There is no sales data to display for this item',
  VIEW_DETAILS_TEXT: 'View details',
  ERROR_MESSAGE: 'Something went wrong. Please try again.',
  NO_HISTORY: 'There is no history data to display for this item',
  END_OF_HISTORY: 'No more history data',

  // Locations and inventory
  INVENTORY_TITLE: 'Inventory',
  ON_HAND_QTY: 'On Hand',
  SALES_FLOOR: 'Sales Floor',
  BACKROOM: 'Backroom',
  CHECK_NEARBY: 'Check nearby stores',
  NEARBY_TITLE: 'Nearby Store Availability',
  VIEW_ALL_LOCATIONS_TEXT: 'View all locations',
  EDIT_ON_HAND: 'Edit on hand',
  AVAILABLE_INVENTORY_TITLE: 'Available Inventory',
  FLEX_AND_FEATURE: 'Flex and Feature Locations',
  MODULAR_LOCATIONS: 'Modular Locations',
  SHELF_CAP: 'Shelf Cap',
  QTY: 'Qty',
  QUANTITY: 'Quantity',
  POSITION: 'Position',
  EDIT_SHELF_CAP: 'Edit shelf cap',
  NO_BACKROOM_LOCATIONS_TEXT: 'No Backroom locations to display.',
  NO_FLEX_FEATURE_TEXT: 'No flex locations to display.',
  NO_MODULAR_LOCATIONS_TEXT: 'No modular locations to display.',
  ERROR_MESSAGE_STORE_MAP: 'Sorry! Unable to load location information to show on store map.',

  // Out of stock
  IOOS: 'Item out of stock',
  ITEM_SHOULD_AVAILABLE: 'This item should be available',
  ANOTHER_LOCATION: 'This item may be in another location or just got delivered.',
  GOT_IT: 'Got it',
  SEE_ALL_LOCATIONS: 'See All Locations',
  ITEM_AVAILABLE: 'Item Available',
  THX_CATCH_OUT: 'Thanks for catching this out!',
  IOOS_SIGNAL: 'Out of stock signal sent to ZRA.',
  IOOS_FAILED: 'Out of stock signal not sent',
  IOOS_FAILED_TEXT: 'We could not report this out. Check your connection and try again.',
  DONE: 'Done',
  ITEM_NOT_ZRA: 'This item is not managed by ZRA',
  OH_ADJ_NOT_MADE: 'An on hand adjustment was not made for this item.',
  SCAN_AISLE_LOC_LABEL: 'Scan the aisle location label',
  NEED_LOCATION_TEXT: 'Because this item has multiple locations, we need to know which location is out.',
  OPEN_SCANNER: 'Open Scanner',
  NEVER_MIND: 'Never Mind',
  MULTI_LOC_SCAN: 'Multi Location Scan',

  // Shelf capacity
  SUBMIT: 'Submit',
  RESUBMIT: 'Resubmit',
  OOPS: 'Oops! Something went wrong!',
  WE_ARE_UNABLE: "We're unable to process your request.",
  OKAY: 'Okay',
  LOCATION: 'Location',

  // Orders
  ARRIVING_NEXT: 'Arriving next',
  ORDER_STATUSES: 'Order Statuses',
  IN_TRANSIT: 'In transit',
  IN_TRANSIT_TEXT: "Order is on it's way to your store",
  NEXT_ARRIVAL: 'Next arrival',
  NEXT_ARRIVAL_TEXT: 'This order is the next planned order on it’s way to your store.',
  PLANNED: 'Planned',
  PLANNED_TEXT: 'Order is planned for your store.',
  NO_ORDERS_TEXT: 'Order information not available for this item',
  SCHEDULED_ORDER: 'Pending',
  PENDING_ORDER: 'Pending',
  PLANNED_ORDER: 'Planned',
  ON_ORDER: 'On order',

  // Alerts
  HAZARD_WASTE_SOP: 'Hazardous waste spill cleanup SOP',
  ANNUAL_EVENT_TEXT_MESSAGE:
    'DO NOT set this item on the salesfloor until the online picks have been completed',
} as const;

/**
 * Whole sentences for a failed item lookup, one for each kind of failure. The three line breaks in
 * the barcode text set the hotline number apart from the sentence, so a component that collapses
 * white space would run them together. Some texts use a curly apostrophe and others a straight
 * one, so compare against these constants and not against retyped copies.
 */
export const ITEM_BASIC_INFO_ERROR_TEXTS = {
  NETWORK_ERROR_TEXT:
    'Uh-oh! It looks like you’ve lost connection. Please check your network connection and try again',
  UNKNOWN_ITEM_ERROR_TEXT:
    'We were not able to find the item. To create an item, find a handheld and use Fenlowe.',
  BARCODE_ERROR_TEXT:
    'Looks like you scanned a barcode that is not supported. Please double check the barcode. If the problem persists, call the UPC hotline. \n\n\n 1-700-Korvani',
  TECHNICAL_ISSUES_TEXT: "Sorry! We're having a technical issue. We're working on fixing it.",
} as const;

/**
 * Falls back to the general text when `place` is undefined or empty, so the sentence is never left
 * with a gap. "A1-2" gives "Out of stock signal for A1-2 not sent", and no place gives "Out of
 * stock signal not sent".
 */
export const outNotSentText = (place?: string) =>
  place ? `Out of stock signal for ${place} not sent` : TEXTS.IOOS_FAILED;

/**
 * Puts the location in as it is given, with no fallback as `outNotSentText` has, so the caller
 * must have a location that reads well.
 */
export const shelfCapUpdatedText = (location: string) => `Shelf cap qty updated for location ${location}`;

/**
 * Lists the failed positions in the order of the array, so [2, 5] reads "for position 2, 5".
 * Duplicates are not removed. Pass at least one position, because an empty list joins to nothing
 * and the sentence then names no position.
 */
export const shelfCapFailedText = (positions: readonly number[]) =>
  `Unable to change the shelf cap qty for position ${positions.join(', ')}. Try submitting again.`;

/**
 * Takes the number of locations beyond those already shown, not the total. 1 gives "+1 location"
 * and 3 gives "+3 locations". Zero gives "+0 locations", so a caller that wants no text in that
 * case has to leave it out itself.
 */
export const moreLocationsText = (more: number) => `+${more} ${more === 1 ? 'location' : 'locations'}`;
