import type { PrintResponse } from '../services/printService';

export interface PrintParams {
  readonly itemNumber?: string;
  readonly gtin?: string;
  readonly itemDescription?: string;
  readonly imgUrl?: string;
  /** Display names, read once. Without them the store's types are discovered. */
  readonly labelTypes?: readonly string[];
  /** The item's last backroom case label, offered for a reprint. */
  readonly backroomCaseLabelId?: string;
  /** When the host knows it, the job carries this one location and none is asked for. */
  readonly modLocation?: string;
}

export interface PrintProps {
  readonly params: PrintParams;
  readonly showPrintModal?: boolean;
  /** The host is still looking the item up. The sheet waits, since a label sent now would have no item. */
  readonly isItemLoading?: boolean;
  /** Asks the host to hide the sheet. It may come more than once, also while the sheet is hidden. */
  readonly onPrintClose: () => void;
  /** Asks the host to show the sheet again. With it, a failure's notice offers "Details". */
  readonly reopenPrint?: () => void;
  readonly printMacAddress?: string | null;
  /** A typed address. The host stores it and passes it back. */
  readonly onMacAddressChange?: (macAddress: string) => void;
  /** With it the sheet offers "Scan Printer". The host hides the sheet, scans, and shows it again. */
  readonly invokeCameraHandler?: () => void;
  /** Once a job, as it is sent. The result never rejects: it gives nothing when the request failed. */
  readonly onPrintSubmit?: (result: Promise<PrintResponse | undefined>) => void;
  readonly printBaseUrl?: string;
  readonly countryCode?: string;
  readonly siteId?: string;
  readonly userId?: string;
  /** "dev", "stage" or "prod" (unless given): it selects the consumer id. */
  readonly env?: string;
  /** The result's notice floats over the bottom of the host's area, and takes no place in its layout. */
  readonly showErrorToastModal?: boolean;
}
