/*
 * Sends the package's usage events to the platform's telemetry, under `APP_KEY` and with a name
 * from one fixed list.
 */
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { APP_KEY } from '../routes';

export const TelemetryConstants = {
  SCANNED: 'item_scan',
  SEARCHED: 'item_search',
  ITEM_BASIC_INFO_RESULT: 'item_basic_info_result',
  ACCORDION_CHANGED: 'accordion_changed',
  HEADER_TOGGLE_FLASH: 'header_toggle_flash',
  BOTTOMSHEET_EXPANDED: 'bottomsheet_expanded',
  BOTTOMSHEET_COLLAPSED: 'bottomsheet_collapsed',
  LOCATION_DETAILS_OPENED: 'location_details_click',
  DETAILED_SALES: 'sales_details_expanded',
  VIEW_SALES: 'view_sales',
  ITEM_HISTORY_NEXT_PAGE: 'item_history_next',
  IOOS_CLICKED: 'ioos_click',
  IOOS_MULTI_LOCATION: 'ioos_multiloc_modal_visible',
  IOOS_MULTI_LOCATION_SCANNED: 'ioos_multiloc_modal_scan',
  IOOS_MULTI_LOCATION_GOT_IT: 'ioos_got_it_click',
  IOOS_MULTI_LOCATION_OPEN_LOCATIONS_PAGE: 'ioos_locations_click',
  SHELF_CAP_EDIT: 'shelf_cap_edit',
} as const;

/**
 * The union of the values, not of the keys: 'item_scan' is accepted and 'SCANNED' is not, so a new
 * event must be listed above first.
 */
type EventName = (typeof TelemetryConstants)[keyof typeof TelemetryConstants];

export const telemetryService = {
  // The spread makes a copy and turns missing parameters into an empty object.
  event: (eventName: EventName, parameters?: TelemetryFields) =>
    telemetry.logEvent(APP_KEY, eventName, { ...parameters }),
};
