/** Any field may be missing or null, or be something else than it should. */
export type Figure = number | null | undefined;

/**
 * Makes an optional Figure of each named field and adds the time of the last update. Sales, for
 * instance, is { totalSales?, TYvsLY?, lastUpdatedTimeUTC? }. The types vanish at run time, so a
 * card still has to check what it got.
 */
type Summary<Field extends string> = Readonly<Partial<Record<Field, Figure>>> & {
  readonly lastUpdatedTimeUTC?: string;
};

export type Sales = Summary<'totalSales' | 'TYvsLY'>;
export type FirstTimePick = Summary<'totalFTP' | 'TWvsLW'>;
export type PreSub = Summary<'totalPreSub' | 'TWvsLW'>;
export type Zra = Summary<'totalValueOfItems' | 'totalItems'>;
export type Modulars = Summary<'numReady'>;
export type Bqm = Summary<'totalBQM' | 'numItems'>;
export type Ntc = Summary<'numOpenLetters'>;
export type HxrPicks = Summary<'qtyToPick'>;
export type HxrOrders = Summary<'lwvOrderTotal'>;
/**
 * The verdict comes from the service beside the figure and is not derived from it here.
 */
export type ResponseTime = Summary<'responseTime'> & { readonly isLookingGood?: boolean | null };
export type ZoshOvertime = Summary<'zosh' | 'overtime'>;
export type ActualToDemand = Summary<'hoursIndexToDemand' | 'wageIndexToPlan'>;
export type Vantra = Summary<'total' | 'numCompleted'>;
export type Deli = Summary<'totalProduceItems' | 'completedProduceItems'> & { readonly shift?: string };
export type Bakery = Summary<
  'totalProduceItems' | 'completedProduceItems' | 'totalBreakOutItems' | 'completedBreakOutItems'
>;

/**
 * Unlike the other summaries, the figures sit one level down, in an object that may itself be
 * missing or null.
 */
export interface CustomerExperience {
  readonly customerExperienceMetrics?:
    | (Summary<'fiveStarScore' | 'combinedJXTPercentage' | 'ogPickupPercentage' | 'gmPickupPercentage'> & {
        readonly color?: string;
      })
    | null;
}

/**
 * One entry of a list. An empty list is a valid answer, meaning no freight today.
 */
export interface Freight {
  readonly freightName?: string;
  readonly totalCases?: Figure;
  readonly status?: string;
  readonly hasArrived?: boolean;
  readonly arrivalTime?: string;
}
