/** A planned shelf layout of one category, with the retail weeks of its life. */
export interface ModularEntry {
  readonly planogramId: string | number;
  readonly categoryNbr?: number;
  readonly categoryName?: string;
  readonly status?: string;
  readonly setWeek?: number;
  readonly effectiveWeek?: number;
  readonly discontinueWeek?: number;
  readonly late?: boolean;
}

export interface ModStatusGroup {
  readonly status: string;
  readonly count: number;
  readonly modulars?: readonly ModularEntry[];
}

/** Its further fields go back to the service as they came. */
export interface ModPrinter {
  readonly hostName: string;
}

export interface ModPrintRequest {
  readonly printerInfo: ModPrinter;
  readonly planId: ModularEntry['planogramId'];
  readonly storeNbr?: string;
}
