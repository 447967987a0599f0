/** By the key that discovery answers. Everywhere else a label type goes by its display name. */
export const LabelTypes = {
  USEBY: 'Use By Label',
  BACKROOMV2: 'Backroom case label',
  REACT: 'React',
  CIRCLE: 'Circle Jewelry',
  NEW1LLAP: 'Shelf Label',
  PORTPRO: 'Produce',
  CLEARUOM: 'Clearance UOM',
  CLEAR1X1: '1X1 Label',
  LBLINV: 'Inventory Prep Label',
  RASMU3PP: 'Rollback Shelf Label',
} as const;

/**
 * Display names, not discovery keys. `toJobBody` adds `modSections` to the job of a type in this
 * list, and leaves the field out for others.
 */
export const LocationDependentLabels: readonly string[] = [
  LabelTypes.NEW1LLAP,
  LabelTypes.PORTPRO,
  LabelTypes.CLEARUOM,
  LabelTypes.RASMU3PP,
];

/**
 * `toJobBody` sends `quantity` for these alone. The case label is not among them, as its amount
 * goes out as `totalQty`.
 */
export const QuantityDependentLabels: readonly string[] = [LabelTypes.USEBY, LabelTypes.CLEAR1X1];

/**
 * Without a type the answer is false.
 */
export const needsLocations = (type = '') => LocationDependentLabels.includes(type);
export const needsQuantity = (type = '') => QuantityDependentLabels.includes(type);

export const BclLabelTypeConstants = { newLabel: 'NEW_LABEL', reprintLabel: 'REPRINT_LABEL' } as const;
export type BclLabelType = (typeof BclLabelTypeConstants)[keyof typeof BclLabelTypeConstants];

export type ModularLocation = string | number;
