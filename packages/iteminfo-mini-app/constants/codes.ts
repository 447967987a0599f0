/** The barcode type of a typed search. */
export const USER_INPUT = 'USER_INPUT';

export const ANNUAL_EVENT = 'ANNUAL_EVENT';

// The names under which discovery lists the services
export const SERVICE_NAME_ITEM_INFO = 'itemInfo';
export const SERVICE_NAME_SECTION_WORK = 'sectionWork';
export const SERVICE_NAME_IS_ZRA = 'zra';
export const SERVICE_NAME_PRINT = 'print';

/** The symbologies whose scanned value is rewritten before a lookup. */
export const BARCODE_TYPES = {
  GS1_DATABAR: 'GS1-DATABAR',
  DATABAR: 'DataBar',
  LABEL_TYPE_GS1_DATABAR: 'LABEL-TYPE-GS1-DATABAR',
  UPCE: 'UPC E',
  LABEL_TYPE_UPCE0: 'LABEL-TYPE-UPCE0',
} as const;
