/*
 * Turns the alerts of the item services into display texts: banners, status flags, expandable
 * entries and item attributes. Small functions turn one alert into an entry or into nothing, and
 * the exported mappings run them over a whole list with `flatMap`, which drops the empty results.
 * A mapping fills only the lists its lookup has a say in, and the alerts reducer joins them. An
 * alert type that no table or test knows leaves no trace.
 */
import { numberOf, textOf } from '@velmora/platform/http';
import { uuidV1 } from '@velmora/platform/random';
import { ANNUAL_EVENT } from '../constants/codes';
import { TEXTS } from '../constants/texts';
import type { ServerAlert } from '../services/wireFormats';
import { DateUtils } from '../utils/DateUtils';

export interface AlertEntry {
  readonly alertTitle: string;
  readonly alertText: string;
  readonly alertType?: string;
  readonly key: string;
}

export interface AlertLists {
  readonly globalAlertsList: readonly string[];
  readonly statusFlagsList: readonly string[];
  readonly alertExpandablesList: readonly AlertEntry[];
  readonly itemAttributesList: readonly AlertEntry[];
}

const globalAlertsMap = new Map([
  ['NON_SELLABLE', 'Non sellable item. Should be taken to claims.'],
  ['RECALL', 'Item recall - Set item on the cart to be taken to claims.'],
  ['DELETED', 'Deleted - Sell-through in a clearance location '],
]);

const statusFlagsMap = new Map([
  ['WIC_ITEM', 'WIC'],
  ['ITEM_ON_HO_CLEARANCE', 'Clearance'],
  ['ITEM_ON_STORE_CLEARANCE', 'Clearance'],
  ['ITEM_ON_HO_FOLLOWUP_CLEARANCE', 'Follow up clearance'],
  ['ITEM_ON_STORE_FOLLOWUP_CLEARANCE', 'Follow up clearance'],
  ['ITEM_ON_ROLLBACK', 'Rollback'],
  ['ITEM_ON_FEATURE', 'On feature'],
]);

/**
 * Two of these texts are only beginnings: `withPickCount` adds to the first title and
 * `withWellDate` to the last text.
 */
const AlertExpandablesMap = new Map([
  [
    'ITEM_HAS_SUGGESTED_PICKS',
    { alertTitle: 'Item has pending picks', alertText: 'These can be resolved in Quarrick' },
  ],
  ['DISCONTINUED_OUT', { alertTitle: 'Discontinued out', alertText: 'Sell through the mod home' }],
  [
    'DISCONTINUED_STILL_SHIPPING',
    { alertTitle: 'Discontinued Still Shipping', alertText: 'Sell through the mod home' },
  ],
  ['DC_OUT', { alertTitle: 'Supply Out', alertText: 'Estimated availability is' }],
]);

type Alerts = readonly ServerAlert[];

// Each of these gives one entry for an alert of its kind, and none for any other.
const banner = ({ alertType = '' }: ServerAlert) => globalAlertsMap.get(alertType) ?? [];

const flag = ({ alertType = '' }: ServerAlert) => statusFlagsMap.get(alertType) ?? [];

function expandable({ alertType = '' }: ServerAlert): AlertEntry[] {
  const texts = AlertExpandablesMap.get(alertType);
  // The key is new on each call, so two alerts of the same type stay apart, but mapping the same
  // list again gives new keys.
  return texts ? [{ ...texts, alertType, key: uuidV1() }] : [];
}

/**
 * The title comes from the alert's `displayMessage`, or is empty when there is none; the text is
 * fixed for the type.
 */
const titledByServer =
  (alertType: string, alertText: string) =>
  (alert: ServerAlert): AlertEntry[] =>
    alert.alertType === alertType
      ? [{ alertTitle: textOf(alert.displayMessage) ?? '', alertText, alertType, key: uuidV1() }]
      : [];

const hazard = titledByServer('HAZARD_MATERIAL', TEXTS.HAZARD_WASTE_SOP);
const annualEvent = titledByServer(ANNUAL_EVENT, TEXTS.ANNUAL_EVENT_TEXT_MESSAGE);

/**
 * A quantity of 3 gives "Item has pending picks (3)"; without a usable number the title stays as
 * it is.
 */
const withPickCount = (entry: AlertEntry, { alertType, quantity }: ServerAlert) =>
  alertType === 'ITEM_HAS_SUGGESTED_PICKS' && numberOf(quantity) !== undefined
    ? { ...entry, alertTitle: `${entry.alertTitle} (${quantity})` }
    : entry;

/**
 * Without a date the text reads "Estimated availability is unavailable".
 */
function withWellDate(entry: AlertEntry, { alertType, getWellDate }: ServerAlert) {
  if (alertType !== 'DC_OUT') return entry;
  const date = getWellDate ? DateUtils.alertsDateFormat(getWellDate) : 'unavailable';
  return { ...entry, alertText: `${entry.alertText} ${date}` };
}

/**
 * An annual event appears twice: its title as a status flag and its full entry among the
 * expandables. An empty title is falsy, so `||` then falls back to the flag table. `flatMap` takes
 * a bare string as one element, which is why titles and empty arrays can mix here.
 */
export const mapItemInfoAdditionalAlerts = (list: Alerts): AlertLists => ({
  globalAlertsList: list.flatMap(banner),
  statusFlagsList: list.flatMap(alert => annualEvent(alert)[0]?.alertTitle || flag(alert)),
  alertExpandablesList: list.flatMap(annualEvent),
  itemAttributesList: list.flatMap(hazard),
});

export const mapCarryInfoAlerts = (list: Alerts) => ({
  globalAlertsList: list.flatMap(banner),
  alertExpandablesList: list.flatMap(expandable),
});

export const mapLocationAvailabilityAlerts = (list: Alerts) => ({
  statusFlagsList: list.flatMap(flag),
  alertExpandablesList: list.flatMap(alert => expandable(alert).map(entry => withPickCount(entry, alert))),
});

export const mapItemReplenishmentAlerts = (list: Alerts) => ({
  alertExpandablesList: list.flatMap(alert => expandable(alert).map(entry => withWellDate(entry, alert))),
});
