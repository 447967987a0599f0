export interface ExceptionItem {
  /** Identifies the exception. */
  readonly replenishGroupNumber?: number;
  readonly primeItemNumber?: number;
  readonly departmentNumber?: number;
  readonly upc?: string;
  readonly primeGtin?: string;
  readonly name?: string;
  readonly itemDesc?: string;
  readonly description?: string;
  readonly imageUrl?: string;
  readonly aisleLocation?: string | null;
  /** Three parts, joined by "-". */
  readonly modLocation?: string;
  readonly otherLocations?: readonly string[] | null;
  /** "in_stock" or "out" once it has been worked. */
  readonly itemStatus?: string | null;
  /** Set when the server closed the exception by itself. */
  readonly terminationReason?: string | null;
  readonly lastOutSource?: string | null;
  readonly lastOutDate?: string | null;
  readonly retailPrice?: number | string;
  readonly unitPrice?: number | string;
  readonly capacity?: number;
  readonly numberOnHand?: number;
  readonly lastSaleDate?: string;
}

export const isOpen = (item: ExceptionItem) => !item.itemStatus && !item.terminationReason;

export interface ScanCheckReply {
  readonly replGroup?: number | null;
  /** A plug is an item that stands in another's place. The rest tells where it belongs. */
  readonly isPlug?: boolean;
  readonly aisleLocation?: string | null;
  readonly modLocation?: string;
  readonly upc?: string;
}

export const Step = { saving: 0, shelfLabel: 1, item: 2 } as const;

/** The work on one exception. */
export interface ScannerState {
  readonly step: number;
  readonly showItemInfo?: boolean;
  /** The associate has gone on to top stock, plugs and nearby shelves. */
  readonly secondaryLocation?: boolean;
  readonly showCantFind?: boolean;
  readonly plugInfo?: ScanCheckReply;
  /** The shelf labels and the item codes read so far. */
  readonly scannedItems?: readonly string[];
  readonly scannedGtins?: readonly string[];
  /** A scan check failed. */
  readonly error?: boolean;
  /** Milliseconds since the epoch. */
  readonly startTime?: number;
  readonly isRework?: boolean;
  readonly itemStatus?: 'in_stock' | 'out';
  readonly onShelf?: boolean;
}

export interface DepartmentState {
  /** The exception being worked; the server's copy once its result is saved. */
  readonly item: ExceptionItem;
  /** The server's copy of an item whose save was answered when work on another had begun. */
  readonly lateResult?: ExceptionItem;
  readonly deptFetchRequired: boolean;
  readonly networkError?: boolean;
  /** How many presses of "Can't find item" were rushed. */
  readonly warningCounter: number;
}

export interface PrinterState {
  readonly printMacAddress?: string | null;
  readonly showPrintModal?: boolean;
  /** By replenish group: a new shelf label was printed, which the item's next result tells. */
  readonly printLabel?: Readonly<Record<string, boolean>>;
}

export interface VantraState {
  readonly department: DepartmentState;
  readonly scanner: ScannerState;
  readonly session: { readonly id: string };
  readonly printer: PrinterState;
  /** Not known until the device's storage has been read. */
  readonly screen: { readonly showWelcomeScreen?: boolean };
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly vantra?: VantraState;
  }
}
