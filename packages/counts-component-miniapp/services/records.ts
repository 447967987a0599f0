/** The backroom work that must be done before a count. */
export const BackroomStatus = {
  allCases: 'COUNT_ALL_CASES',
  backroomCount: 'BACKROOM_COUNT',
  noBackroomCount: 'NO_BACKROOM_COUNT',
} as const;

/** The app in which that work is done. */
export const BackroomApp = { tovak: 'TOVAK', bakrun: 'BAKRUN' } as const;

export const UOM = { lb: 'LB', ea: 'EA', yd: 'YD' } as const;

export const CountExecutionStatus = {
  pendingManagerApproval: 'PENDING_MANAGER_APPROVAL',
  pendingCountUpdate: 'PENDING_COUNT_UPDATE',
  noPendingCountUpdate: 'NO_PENDING_COUNT_UPDATE',
} as const;

/**
 * `modularLocations` may be missing; `isGroup` accepts a group without it.
 */
export interface LocationGroup {
  readonly zoneAisleSection: string;
  readonly modularLocations?: readonly string[];
}

/**
 * The types are only a claim about the server's JSON. `isReadable` checks the description, the
 * quantities and the locations at run time.
 */
export interface CountsItem {
  readonly description?: string;
  readonly department?: number | string;
  readonly replenishmentGroupNumber?: number | string;
  readonly onHand?: number | null;
  readonly backroomQuantity?: number | null;
  readonly salesFloorQuantity?: number | null;
  readonly baseRetailUomCode: string;
  readonly salesFloorLocations?: readonly LocationGroup[] | null;
  readonly featureLocations?: readonly LocationGroup[] | null;
}

/**
 * Both fields may be missing; an empty record does not stop a count.
 */
export interface BackroomStatusRecord {
  readonly actionRequired?: string;
  readonly backroomApp?: string;
}

export interface ExecutionStatusRecord {
  readonly status: string;
}

/**
 * Worked out by `quantitiesFor`: 9 counted with 4 in the backroom gives `newOnHand` 13, and
 * against 16 before, `onHandAdjustment` is -3. `financialQuantity` equals `newOnHand`.
 */
export interface CountQuantities {
  readonly newOnHand: number;
  readonly originalOnHand: number;
  readonly onHandAdjustment: number;
  readonly financialQuantity: number;
}

/**
 * `== null` accepts both null and a missing field; a quantity sent as text, such as "many", fails.
 */
const isQuantity = (value: unknown) => value == null || typeof value === 'number';
const isText = (value: unknown) => value == null || typeof value === 'string';
/**
 * A missing list passes. `Array.isArray` comes before `every`, which an object or a string does
 * not have.
 */
const isListOf = <Entry>(list: readonly Entry[] | null | undefined, isEntry: (entry: Entry) => boolean) =>
  list == null || (Array.isArray(list) && list.every(isEntry));

/**
 * The group itself is tested first: a null entry in the list would otherwise throw when its fields
 * are read.
 */
const isGroup = (group: LocationGroup) =>
  Boolean(group) && isText(group.zoneAisleSection) && isListOf(group.modularLocations, isText);

/** Whether an item's record can be shown, and a count be worked out from it. */
export const isReadable = (item: CountsItem) =>
  isText(item.description) &&
  [item.onHand, item.backroomQuantity, item.salesFloorQuantity].every(isQuantity) &&
  [item.salesFloorLocations, item.featureLocations].every(groups => isListOf(groups, isGroup));
