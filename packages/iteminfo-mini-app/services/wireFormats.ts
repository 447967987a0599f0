// What the item services send and take. They may leave out any field of an answer.

/** The services write some identifiers as numbers and some as strings. */
export type Id = string | number;

/** Most answers wrap their result like this. */
export type Wrapped<Data> = { readonly data?: Data | null } | null | undefined;

/**
 * The alert mapping picks by `alertType` and reads the other fields only for certain types:
 * `displayMessage` as the title of hazard and annual event alerts, `quantity` for suggested picks,
 * `getWellDate` for 'DC_OUT'.
 */
export interface ServerAlert {
  readonly alertType?: string;
  readonly displayMessage?: string;
  readonly quantity?: number;
  /**
   * Null, zero or an empty string counts as no date, and the text then says "unavailable".
   */
  readonly getWellDate?: string | number | null;
}

export interface WithAlerts {
  readonly alerts?: readonly ServerAlert[];
}

/** Most fields stand in one of `basicInfo`, `pricing` and `inventory`; the later part wins. */
export type ItemFields = Readonly<Record<string, unknown>>;

export interface ItemRecord extends WithAlerts {
  readonly basicInfo?: ItemFields;
  readonly pricing?: ItemFields;
  readonly inventory?: ItemFields;
}

export interface ModularPosition {
  readonly displayName?: string;
  readonly position?: number;
  readonly capacityCnt?: number;
}

export interface SalesFloorLocation {
  readonly zone?: Id | null;
  readonly aisle?: Id | null;
  readonly section?: Id | null;
  readonly sgln195?: string | null;
  readonly displayName?: string;
  readonly locationType?: string;
  readonly mods?: readonly ModularPosition[];
  readonly location?: string;
  /** Ours, on the first location only. */
  readonly finalDisplayName?: string | null;
}

export interface BackroomLocation {
  readonly aisle?: string;
  readonly rack?: string;
  readonly slot?: string;
  readonly quantity?: number;
  readonly sgln195?: string;
  /** Ours. */
  readonly displayName?: string;
}

/**
 * Two halves, each with its own `error`, so one can fail while the other still holds places or
 * quantities. Each level inside them may be absent.
 */
export interface LocationAnswer extends WithAlerts {
  readonly availabilityEnvelope?: {
    readonly availability?: {
      readonly backroomAvailability?: readonly BackroomLocation[];
      readonly topStockAvailability?: readonly { readonly quantity?: number }[];
    };
    readonly error?: unknown;
  };
  readonly locationEnvelope?: {
    readonly locations?: {
      readonly salesFloorLocations?: readonly SalesFloorLocation[];
      readonly fillOutQty?: number;
    };
    readonly error?: unknown;
  };
}

/**
 * `locationName` packs zone, aisle and section into one text such as "A12-3", which
 * `inNodeLocationReducer` takes apart.
 */
export interface InNodeLocationAnswer {
  readonly sgln195?: string;
  readonly locationName?: string;
}

export interface OrderRecord {
  readonly orderDate?: string | number | null;
  readonly orderedBy?: string | null;
  readonly qty?: number;
  readonly orderType?: string;
  readonly arrivalDate?: string | number | null;
}

/**
 * The three parts are independent: each may be null or absent, and only the planned orders come as
 * a list.
 */
export interface OrderPlan extends WithAlerts {
  readonly inTransitInfo?: OrderRecord | null;
  readonly nextArrivalInfo?: OrderRecord | null;
  readonly plannedOrdersInfo?: readonly OrderRecord[] | null;
}

export interface HistoryEvent {
  readonly date?: string;
  readonly eventType?: string;
  readonly eventStartTime?: string;
  readonly eventCompletedTime?: string;
  /**
   * Comes as a number or as text, so convert it before adding: 2 + "3" would give "23".
   */
  readonly quantity?: number | string;
  readonly locations?: readonly string[];
  readonly user?: string;
}

/** By day, as "YYYY-MM-DD". */
export type HistoryPage = Readonly<Record<string, readonly HistoryEvent[]>>;

export interface SalesEntry {
  readonly date?: string | number;
  readonly quantity?: number;
}

/**
 * The wrapper and its `data` can both be null, so the entries are reached through optional steps,
 * as in `answer?.data?.items`.
 */
export type SalesAnswer = Wrapped<{ readonly items?: readonly SalesEntry[] }>;

/**
 * Goes out as the payload of `IoosRequest`. Unlike in an answer, the group number, GTIN, item
 * number and fill-out quantity are required; the department and the parts of the location may be
 * missing.
 */
export type OutSignal = {
  readonly items: readonly {
    readonly item: {
      readonly departmentNumber?: Id;
      readonly replenishmentGroupNumber: Id;
      readonly gtin: Id;
      readonly itemNumber: Id;
    };
    readonly location: {
      readonly zoneName?: Id | null;
      readonly aisleNumber?: Id | null;
      readonly sectionNumber?: Id | null;
      readonly sgln195?: string | null;
    };
    readonly fillOutQuantity: number;
  }[];
};

export interface ZraCheck {
  readonly departmentCategoryList: readonly { readonly department?: Id; readonly category: number }[];
}

export interface PositionEdit {
  readonly position: number;
  readonly capacity: number;
}

/**
 * One request can carry edits for several positions of one location, so `sgln195` stands once for
 * them all.
 */
export interface ShelfCapReq {
  readonly sgln195: string;
  readonly userId: string;
  readonly positionEdits: readonly PositionEdit[];
}

/**
 * Success is told per position, so one edit of a request can succeed while another fails.
 */
export interface ShelfCapOutcome {
  readonly position?: number;
  readonly successful?: boolean;
}

export interface ShelfCapAnswer {
  readonly outcomes?: readonly ShelfCapOutcome[];
}
