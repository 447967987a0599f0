export interface ItemLocation {
  /** Zone, aisle and section: "A12-5". */
  readonly aisleLocation: string;
  /** Department, section and position: "7-3-14". */
  readonly modulars?: readonly string[];
}

export interface Inventory {
  readonly onHandQuantity?: number | null;
  readonly salesFloorQuantity?: number | null;
  readonly backRoomQuantity?: number | null;
}

interface Amount {
  readonly amount?: number;
}

export interface LookupItem {
  readonly id?: string;
  readonly upc?: string;
  readonly title?: string;
  readonly image?: string;
  readonly itemNumber?: string | number;
  readonly departmentNumber?: string | number;
  readonly productType?: string;
  readonly prices?: { readonly variant_min?: Amount; readonly variant_max?: Amount };
  readonly primaryOfferPrice?: Amount;
  readonly domainBuyCode?: 'STORE_ONLY' | 'ONLINE_AND_STORE' | 'ONLINE_ONLY';
  readonly inventory?: Inventory;
  /** The counts are in doubt. */
  readonly countMismatchWarningFlag?: boolean;
  readonly itemSalesFloorLocations?: readonly ItemLocation[];
  readonly itemBackroomLocations?: readonly string[];
  readonly primarySeller?: { readonly partnerDisplayName?: string };
  readonly freeShipping?: boolean;
  readonly canonicalUrl?: string;
  /** Not from the service: the cards of an answer add it, for the map. */
  readonly storeNbr?: string;
}

/** A page of an item search. The answer's message holds the first of each kind. */
export interface ItemPage {
  readonly items?: readonly LookupItem[];
  readonly nextPageStore?: string;
  readonly onlineGmItems?: readonly LookupItem[];
  readonly nextPageOnlineGm?: string;
}

export interface ItemAnswer extends ItemPage {
  readonly items: readonly LookupItem[];
  readonly storeNbr: string | number;
  readonly totalInStore?: number;
  readonly totalOnlineGm?: number;
  readonly searchTerm?: string;
}

export interface NearbyStore {
  readonly storeNbr: number;
  readonly storeType?: string;
  readonly storeAddress?: string;
  readonly distanceInMiles?: string | number;
  readonly displayPhoneNumber?: string;
  readonly callPhoneNumber?: string;
  readonly storeStartTime?: string;
  readonly storeEndTime?: string;
}

export interface ItemAvailability extends Pick<LookupItem, 'inventory' | 'itemSalesFloorLocations'> {
  readonly retailPrice?: number;
}
