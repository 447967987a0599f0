/*
 * Holds daily and weekly sales, each both as a chart series and as detail rows. The two periods
 * load, succeed and fail on their own, so one can show while the other reports an error. The
 * combined request marks both as loading, but the combined success and failure leave this state
 * unchanged. `withAnswer` builds both forms from one ordered list, so the row at an index belongs
 * to the label and the value at that index.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';
import { numberOf } from '@velmora/platform/http';
import { uuidV1 } from '@velmora/platform/random';
import type { Id, SalesAnswer, SalesEntry } from '../services/wireFormats';
import { DateUtils } from '../utils/DateUtils';
import { average, floorToHundredths, recordsOf, round } from '../utils/values';
import { actionTypes } from './actionTypes';
import { type User, withError } from './lookup';

export const SalesCardTypes = actionTypes(
  'RESET_SALES_CARD',
  'GET_SALES_DATA_REQUEST',
  'GET_SALES_DATA_SUCCESS',
  'GET_SALES_DATA_FAILURE',
  'GET_DAILY_SALES_DATA_REQUEST',
  'GET_DAILY_SALES_DATA_SUCCESS',
  'GET_DAILY_SALES_DATA_FAILURE',
  'GET_WEEKLY_SALES_DATA_REQUEST',
  'GET_WEEKLY_SALES_DATA_SUCCESS',
  'GET_WEEKLY_SALES_DATA_FAILURE',
  'TOGGLE_SALES_DETAILS',
);
const Types = SalesCardTypes;

const withSeries = (replId: Id, user: User, timeZone: string | null) => ({ replId, user, timeZone });
const withResponse = (response: SalesAnswer) => ({ response });

export const SalesCardActions = {
  resetSalesCard: defineAction(Types.RESET_SALES_CARD),
  salesCardRequest: defineAction(
    Types.GET_SALES_DATA_REQUEST,
    (replId: Id, user: User, storeTimeZone: string | null) => ({
      replId,
      user,
      storeTimeZone,
    }),
  ),
  salesCardSuccess: defineAction(Types.GET_SALES_DATA_SUCCESS),
  salesCardFailure: defineAction(Types.GET_SALES_DATA_FAILURE, withError),
  getDailySalesDataRequest: defineAction(Types.GET_DAILY_SALES_DATA_REQUEST, withSeries),
  getDailySalesDataSuccess: defineAction(Types.GET_DAILY_SALES_DATA_SUCCESS, withResponse),
  getDailySalesDataFailure: defineAction(Types.GET_DAILY_SALES_DATA_FAILURE, withError),
  getWeeklySalesDataRequest: defineAction(Types.GET_WEEKLY_SALES_DATA_REQUEST, withSeries),
  getWeeklySalesDataSuccess: defineAction(Types.GET_WEEKLY_SALES_DATA_SUCCESS, withResponse),
  getWeeklySalesDataFailure: defineAction(Types.GET_WEEKLY_SALES_DATA_FAILURE, withError),
  toggleSalesDetails: defineAction(Types.TOGGLE_SALES_DETAILS, (visibility: boolean) => ({ visibility })),
};

/**
 * `labels` and the data of the single dataset run in parallel, so a change to one must keep the
 * other the same length.
 */
export interface SalesSeries {
  readonly labels: readonly string[];
  readonly datasets: readonly [{ readonly data: readonly number[] }];
  readonly isLoading: boolean;
  readonly success: boolean;
  readonly error: boolean;
  readonly errorData: SeError | null;
}

/**
 * Works on the chart's values, hence on quantities already rounded down to hundredths.
 */
export const averageOf = ({ datasets }: SalesSeries) => round(average(datasets[0].data));

export interface SalesDetail extends SalesEntry {
  readonly id: string;
}

type Period = 'daily' | 'weekly';

export interface SalesCardState extends Readonly<Record<Period, SalesSeries>> {
  readonly details: Readonly<Record<Period, readonly SalesDetail[]>> & { readonly visible: boolean };
}

/**
 * Both periods start from this one object, and failures are built on it, so a change must go into
 * a copy and not into the object itself.
 */
const NO_SERIES: SalesSeries = {
  labels: [],
  datasets: [{ data: [] }],
  isLoading: false,
  success: false,
  error: false,
  errorData: null,
};

const initialSalesChartData: SalesCardState = {
  daily: NO_SERIES,
  weekly: NO_SERIES,
  details: { visible: false, daily: [], weekly: [] },
};

/**
 * Labels and values stay, so the former chart can remain on show while the new one loads.
 */
const loading = (series: SalesSeries) => ({ ...series, isLoading: true, error: false, success: false });
const bothLoading = (state: SalesCardState) => ({
  ...state,
  daily: loading(state.daily),
  weekly: loading(state.weekly),
});

/**
 * Numeric dates end up with the highest first: 1, 3, 2 becomes 3, 2, 1. Dates written like
 * "2027-03-01" are not numbers, so those entries simply come out in the reverse of the order
 * received.
 */
function withAnswer(state: SalesCardState, period: Period, answer: SalesAnswer): SalesCardState {
  // Dates that are no numbers compare as equal, so they keep the service's order before it is reversed.
  const entries = recordsOf(answer?.data?.items)
    .sort((one, other) => Number(one.date) - Number(other.date) || 0)
    .reverse();
  // Building on `NO_SERIES` clears the loading flag and any earlier error. A quantity that is
  // missing or unreadable counts as 0, which keeps its label and value paired.
  const series: SalesSeries = {
    ...NO_SERIES,
    labels: entries.map(({ date }) => DateUtils.salesDateFormat(date)),
    datasets: [{ data: entries.map(({ quantity }) => floorToHundredths(numberOf(quantity) ?? 0)) }],
    success: true,
  };
  // The id is set after the spread, so it replaces any that the entry came with. It is new for
  // each answer, so it cannot identify the same entry across two loads.
  const rows = entries.map(entry => ({ ...entry, id: uuidV1() }));
  // Replaces one period in the chart and in the details; the other period and the visibility of
  // the details carry over.
  return { ...state, [period]: series, details: { ...state.details, [period]: rows } };
}

export function salesCardReducer(
  state = initialSalesChartData,
  action: ActionOf<typeof SalesCardActions>,
): SalesCardState {
  switch (action.type) {
    case Types.RESET_SALES_CARD:
      // Starts from the initial data, so it also empties the charts and hides the details, whereas
      // the request below keeps what is on show.
      return bothLoading(initialSalesChartData);
    case Types.GET_SALES_DATA_REQUEST:
      return bothLoading(state);
    case Types.GET_DAILY_SALES_DATA_REQUEST:
      return { ...state, daily: loading(state.daily) };
    case Types.GET_WEEKLY_SALES_DATA_REQUEST:
      return { ...state, weekly: loading(state.weekly) };
    case Types.GET_DAILY_SALES_DATA_SUCCESS:
      return withAnswer(state, 'daily', action.response);
    case Types.GET_WEEKLY_SALES_DATA_SUCCESS:
      return withAnswer(state, 'weekly', action.response);
    case Types.GET_DAILY_SALES_DATA_FAILURE:
      // The chart is emptied on a failure, but the detail rows of an earlier answer stay in
      // `details`.
      return { ...state, daily: { ...NO_SERIES, error: true, errorData: action.error } };
    case Types.GET_WEEKLY_SALES_DATA_FAILURE:
      return { ...state, weekly: { ...NO_SERIES, error: true, errorData: action.error } };
    case Types.TOGGLE_SALES_DETAILS:
      return { ...state, details: { ...state.details, visible: action.visibility } };
    default:
      return state;
  }
}
