/*
 * Turns an order into the body of a print job. The label type decides which fields are sent, so an
 * order may hold values that its type has no use for.
 */
import { LabelTypes, type ModularLocation, needsLocations, needsQuantity } from './labelTypes';

/** All that a job may need; each label type takes its own part. */
export interface PrintOrder {
  readonly labelType: string;
  readonly macAddress: string;
  readonly gtin: string;
  readonly locations?: readonly ModularLocation[];
  readonly quantity: number;
  readonly labelId?: string;
  readonly casePackQuantity?: number;
}

export function toJobBody({
  labelType,
  macAddress,
  gtin,
  locations,
  quantity,
  labelId,
  casePackQuantity,
}: PrintOrder) {
  // Spreading `false` adds nothing, so a field of another type is absent, not null. Within a case
  // label, a missing id or '0' gives `tagID: null`.
  return {
    printerInfo: { macAddress },
    gtin,
    ...(labelType === LabelTypes.BACKROOMV2 && {
      tagID: labelId && labelId !== '0' ? labelId : null,
      totalQty: casePackQuantity ?? null,
    }),
    ...(needsLocations(labelType) && { modSections: locations ?? null }),
    ...(labelType === LabelTypes.USEBY && { currentDate: new Date().toISOString().slice(0, 10) }),
    ...(needsQuantity(labelType) && { quantity }),
  };
}
