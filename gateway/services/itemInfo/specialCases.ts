import type { Item } from '../../company';

/** The lookup that brings each alert, as with the real services. */
export const ALERT_SOURCES = {
  RECALL: 'item',
  NON_SELLABLE: 'item',
  WIC_ITEM: 'item',
  ITEM_ON_ROLLBACK: 'item',
  ITEM_ON_HO_CLEARANCE: 'additional',
  ITEM_ON_STORE_CLEARANCE: 'additional',
  ITEM_ON_HO_FOLLOWUP_CLEARANCE: 'additional',
  ITEM_ON_STORE_FOLLOWUP_CLEARANCE: 'additional',
  HAZARD_MATERIAL: 'additional',
  ANNUAL_EVENT: 'additional',
  ITEM_HAS_SUGGESTED_PICKS: 'locations',
  ITEM_ON_FEATURE: 'locations',
  DELETED: 'carry',
  DISCONTINUED_OUT: 'carry',
  DISCONTINUED_STILL_SHIPPING: 'carry',
  DC_OUT: 'orders',
} as const;

export type AlertType = keyof typeof ALERT_SOURCES;

interface SpecialCase {
  readonly alerts?: readonly AlertType[];
  /** Sold by the pound or the yard, not by the piece. */
  readonly unit?: 'LB' | 'YD';
  /** The app in which backroom work is unfinished. */
  readonly backroomApp?: 'BAKRUN' | 'TOVAK';
  readonly isCountProcessing?: boolean;
  /** Just set up: no picture, price, place, orders, sales or history yet. */
  readonly isNew?: boolean;
  /** Its last two days hold 3,000 events. */
  readonly isBusy?: boolean;
}

/** By UPC. The gateway's README lists them. */
const SPECIAL_CASES: Readonly<Record<string, SpecialCase>> = {
  '079990920018': { alerts: ['WIC_ITEM', 'ITEM_ON_ROLLBACK', 'ITEM_ON_FEATURE'] },
  '079990920032': { alerts: ['ITEM_HAS_SUGGESTED_PICKS'] },
  '079990920049': { alerts: ['RECALL'] },
  '079990920056': { alerts: ['DC_OUT'] },
  '079990920063': { backroomApp: 'BAKRUN' },
  '079990920070': { alerts: ['NON_SELLABLE'] },
  '079990920087': { alerts: ['DELETED', 'ITEM_ON_STORE_CLEARANCE', 'ITEM_ON_STORE_FOLLOWUP_CLEARANCE'] },
  '079990920094': { backroomApp: 'TOVAK' },
  '079990920100': { alerts: ['DISCONTINUED_STILL_SHIPPING', 'ITEM_ON_HO_CLEARANCE'] },
  '079990920124': { isCountProcessing: true },
  '079990950084': { alerts: ['DISCONTINUED_OUT', 'ITEM_ON_HO_FOLLOWUP_CLEARANCE'] },
  '079990900010': { isBusy: true },
  '079990130110': { alerts: ['HAZARD_MATERIAL'] },
  '079990070010': { alerts: ['ANNUAL_EVENT'] },
  '079990080118': { unit: 'LB' },
  '079990190039': { unit: 'YD' },
  '079990190121': { isNew: true },
};

export const specialCaseOf = (item: Item): SpecialCase => SPECIAL_CASES[item.upc] ?? {};

export const unitOf = (item: Item) => specialCaseOf(item).unit ?? 'EA';

const TOYS = 7;

/** ZRA orders for every department but this one. */
export const isManagedByZra = (department: number) => department !== TOYS;
