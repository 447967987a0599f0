/**
 * Describes the answers of the service and turns an item record into the flat item that the scan
 * list shows and sends. `getItemFromQorvData` does the flattening, and `ScanItemInfo` is derived
 * from its result, so a field added there also reaches the type and the scan request.
 */
export interface DepartmentOutsEntry {
  readonly number: number;
  readonly description: string;
  readonly outsScanned?: number;
}

export interface OutsSummary {
  readonly totalOuts?: number;
  readonly startDate: string;
  readonly endDate: string;
  readonly departments?: readonly DepartmentOutsEntry[];
}

export interface ItemRecord {
  readonly gtinWithoutCheckDigit?: string;
  readonly basicInfo: {
    readonly departmentNumber?: number;
    readonly itemNumber?: number;
    readonly itemDesc?: string;
  };
  readonly locations: {
    readonly salesfloor?: readonly {
      readonly aisle?: string | number;
      readonly zone?: string;
      readonly section?: string | number;
    }[];
  };
  readonly product?: {
    readonly replenishmentGroup?: {
      readonly replenishmentGroupNumber?: number;
      readonly inventory?: readonly { readonly state: string; readonly quantity: number }[];
    };
  };
}

/** Nothing for a record without a GTIN. */
export function getItemFromQorvData({ gtinWithoutCheckDigit, basicInfo, locations, product }: ItemRecord) {
  if (!gtinWithoutCheckDigit) return undefined;
  // Only the first sales floor location counts. Without one, aisle, zone and section are null, not
  // undefined, so they survive as keys in JSON.
  const place = locations.salesfloor?.[0];
  const group = product?.replenishmentGroup;
  // The last AVAILABLE entry gives the quantity: AVAILABLE 3 followed by AVAILABLE 5 gives 5, and
  // no such entry gives 0.
  return {
    replenishmentGroupNumber: group?.replenishmentGroupNumber,
    gtin: String(gtinWithoutCheckDigit),
    itemNumber: basicInfo.itemNumber,
    itemDescription: basicInfo.itemDesc,
    aisle: place?.aisle ?? null,
    zone: place?.zone ?? null,
    section: place?.section ?? null,
    deptNbr: basicInfo.departmentNumber,
    availableQty: group?.inventory?.findLast(({ state }) => state === 'AVAILABLE')?.quantity ?? 0,
  };
}

export type ScanItemInfo = Readonly<NonNullable<ReturnType<typeof getItemFromQorvData>>>;

export const nameOf = ({ itemDescription, gtin }: ScanItemInfo) => itemDescription ?? gtin;
