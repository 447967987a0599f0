import { BARCODE_TYPES } from '../constants/codes';
import { itemInfoLoggingService as log } from './loggingService';
import { serviceError } from './serviceError';

export interface Scan {
  readonly value: string;
  readonly type?: string;
}

const { GS1_DATABAR, DATABAR, LABEL_TYPE_GS1_DATABAR, UPCE, LABEL_TYPE_UPCE0 } = BARCODE_TYPES;

/** The GS1 application identifier that a GTIN follows. */
const GTIN_FOLLOWS = '01';

function identifierIn({ type, value }: Scan) {
  switch (type) {
    case GS1_DATABAR:
    case DATABAR:
    case LABEL_TYPE_GS1_DATABAR:
      return value.startsWith(GTIN_FOLLOWS) ? value.slice(2, 16) : value;
    case UPCE:
    case LABEL_TYPE_UPCE0:
      // Without the number system and the check digit.
      return value.length > 6 ? value.slice(1, -1) : value;
    default:
      log.info('process barcode', { type, value });
      return value;
  }
}

/** Turns what the camera read into the identifier that the item services know. */
export function processBarcode(scan: Scan): Scan {
  try {
    const value = identifierIn(scan);
    if (value === scan.value) return scan;
    log.info('processBarcode', `${scan.type} has been processed`);
    return { type: scan.type, value };
  } catch (error) {
    log.error('processBarcode failed to process', serviceError.parseError(error));
    return scan;
  }
}
