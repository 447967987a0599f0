/*
 * Checks the app's reducers, selectors and helpers, mostly through tables of input and expected
 * output. The state cases play actions through the real root reducer, so they cover how a slice is
 * wired in as well as what its reducer computes. The other cases call functions such as
 * `pivotTableData` and `slug` directly. Each state is built anew, so no case needs another to run
 * before it.
 */
import type { GlobalState } from '@velmora/global-store';
import { processBarcode } from '../services/processBarcode';
import { serviceError } from '../services/serviceError';
import { DateUtils } from '../utils/DateUtils';
import { slug } from '../utils/dotComUrl';
import { AlertActions } from './alerts';
import { InNodeLocationActions } from './inNodeLocation';
import { ItemInfoActions } from './itemInfo';
import { pivotTableData } from './replenishment';
import { SalesCardActions } from './salesCard';
import { alertExpandablesSelector, globalAlertsSelector, statusFlagAlertsSelector } from './selectors';
import { rootReducer } from './slice';

type Slice = ReturnType<typeof rootReducer>;

/**
 * Starting from undefined makes the reducers take their own initial states. The final cast holds
 * for one action or more; with none the result would be undefined.
 */
const after = (...actions: object[]) =>
  actions.reduce<Slice | undefined>(
    (state, action) => rootReducer(state, action as never),
    undefined,
  ) as Slice;

// The rows cover a priced item, a price of zero with no unit, and an item that has hardly any
// data. `toMatchObject` compares the listed fields alone, so a row names just what it is about.
test.each([
  [
    { sellPrice: 3.5, casePack: 12, retailUOM: 'EA' },
    { price: '$3.50/ea', casePack: '12 ea' },
  ],
  [
    { sellPrice: 0, casePack: 12, retailUOM: 'None' },
    { price: 'None', casePack: 'None' },
  ],
  [{ departmentNumber: 92 }, { dept: 'None', primeGtinWithoutCheckDigit: 'None', profitMarginError: true }],
])('the item %j shows as %j', (basicInfo, shown) => {
  expect(after(ItemInfoActions.fetchItemInfoSuccess({ basicInfo })).itemInfo).toMatchObject(shown);
});

// With annual events switched off, "Deals" must vanish from the flags and from the expandable
// alerts alike.
test.each([
  [true, ['Clearance', 'Clearance', 'Deals'], ['Deals', 'Item has pending picks (2)', 'Supply Out']],
  [false, ['Clearance', 'Clearance'], ['Item has pending picks (2)', 'Supply Out']],
])(
  'alerts are sorted by kind and not doubled by a retry; annual events on: %s',
  (enableAlertAnnualEvents, flags, titles) => {
    // "constructor" is a name that plain objects inherit, so a careless lookup by alert type would
    // find something under it. The expected lists hold no entry for it.
    const additional = AlertActions.reducerItemInfoAdditionalAlerts(
      ['RECALL', 'ITEM_ON_HO_CLEARANCE', 'ITEM_ON_STORE_CLEARANCE', 'ANNUAL_EVENT', 'constructor'].map(
        alertType => ({ alertType, displayMessage: 'Deals' }),
      ),
    );
    // The same action is played first and last, as a retry would do. If its alerts were appended
    // instead of replaced, the counts below would double.
    const item_info = after(
      additional,
      AlertActions.reducerLocationAvailabilityAlerts([
        { alertType: 'ITEM_HAS_SUGGESTED_PICKS', quantity: 2 },
      ]),
      AlertActions.reducerReplenishmentAlerts([{ alertType: 'DC_OUT' }]),
      additional,
    );
    // Holds just the two branches that these selectors are given to read, hence the cast through
    // `unknown`.
    const state = {
      item_info,
      appConfig: { data: { itemInfo: { enableAlertAnnualEvents } } },
    } as unknown as GlobalState;

    expect(globalAlertsSelector(state)).toHaveLength(1);
    expect(statusFlagAlertsSelector(state)).toEqual(flags);
    expect(alertExpandablesSelector(state).map(({ alertTitle }) => alertTitle)).toEqual(titles);
    // "Supply Out" comes last in both rows, and no estimate was supplied for it.
    expect(alertExpandablesSelector(state).at(-1)?.alertText).toBe('Estimated availability is unavailable');
  },
);

test('the first planned order gives no row of its own', () => {
  // This one order serves as the next arrival and as the first planned order, yet it must show
  // once. The scheduled copy keeps its arrival date, but its row shows a dash there.
  const order = { orderType: 'PLANNED_ORDER', qty: 6, orderDate: '2027-03-01', arrivalDate: '2027-03-04' };
  const scheduled = { ...order, orderType: 'SCHEDULED_ORDER', orderDate: null, orderedBy: 'Ana' };
  expect(
    pivotTableData({ inTransitInfo: {}, nextArrivalInfo: order, plannedOrdersInfo: [order, scheduled] }),
  ).toEqual([
    ['Date: 03/01\nBy: System', '6', 'Next arrival', '03/04', ''],
    ['Date: \nBy: Ana', '6', 'Pending', '-', 'close'],
  ]);
});

test('an order that came without its dates shows none', () => {
  // A missing arrival date leaves the cell empty; the dash is kept for scheduled orders.
  expect(pivotTableData({ inTransitInfo: { orderType: 'IN_TRANSIT', qty: 4 } })).toEqual([
    ['Date: \nBy: System', '4', 'In transit', '', ''],
  ]);
});

test('sales run in the reverse of the service’s order, rounded down', () => {
  // None of these dates converts to a number, so sorting leaves the order alone and the list is
  // merely reversed. The quantity 1.15 becomes 1.14, because 1.15 * 100 is 114.99999999999999 in
  // floating point and is then rounded down.
  const items = [
    { quantity: 2 },
    { date: '2027-03-02', quantity: 1.15 },
    { date: '2027-03-01', quantity: 4 },
  ];
  expect(after(SalesCardActions.getDailySalesDataSuccess({ data: { items } })).salesCard.daily).toMatchObject(
    {
      labels: ['03/01', '03/02', ''],
      datasets: [{ data: [4, 1.14, 2] }],
    },
  );
});

// Letters before the number give the zone, and a third number is dropped. Without a section the
// aisle stays empty too, as "A12" shows.
test.each([
  ['A12-3', 'A', '12', '3'],
  ['12-3', '', '12', '3'],
  ['A12', 'A', '', ''],
  ['AB12-34-5', 'AB', '12', '34'],
])('the place %s', (locationName, zone, aisle, section) => {
  const state = after(InNodeLocationActions.fetchInNodeLocationSuccess({ locationName }));
  expect(state.inNodeLocationDetails).toMatchObject({ zone, aisle, section });
});

// The first read loses its leading 01, the GS1 prefix of a GTIN, which leaves 14 digits. The
// second begins with 99 and stays whole.
test.each([
  ['GS1-DATABAR', '0100079990920018', '00079990920018'],
  ['DataBar', '9900079990920018', '9900079990920018'],
  ['UPC E', '425261', '425261'],
  ['LABEL-TYPE-UPCA', '079990920018', '079990920018'],
])('a read of %s %s is looked up as %s', (type, value, identifier) => {
  expect(processBarcode({ type, value }).value).toBe(identifier);
});

// The third row shows that a known code goes before the message. The named error counts as the
// service's failure, not the client's.
test.each([
  [{ message: 'timeout of 30000ms exceeded' }, 'Request timed out', true],
  [{ message: 'NETWORK' }, 'Unknown client error', true],
  [{ code: 'ERR_NETWORK', message: 'A web page came' }, 'Network connectivity failed', true],
  [{ name: 'SL300', message: 'No such item' }, 'Call to QORV failed', false],
  [null, null, false],
])('the failure %j is read as %s', (failure, errorMap, isClientError) => {
  expect(serviceError.parseError(failure)).toMatchObject({ errorMap, isClientError });
});

// Case changes and digits split words, but "21st" stays together. An accented letter is dropped,
// not replaced by its plain form.
test.each([
  ['Whole Milk, 1 Gallon', 'whole-milk-1-gallon'],
  ['SoftTouch12Pack', 'soft-touch-12-pack'],
  ['USBCable 21st Café', 'usb-cable-21st-caf'],
])('the slug of %s', (text, expected) => expect(slug(text)).toBe(expected));

// Seconds are optional in a time. A full range ends in a space, while a single time does not, and
// the two date formats differ in what they return for an unreadable date.
test('times of day, and dates that cannot be read', () => {
  expect(DateUtils.reverseDate('2027-03-04')).toBe('03-04-2027');
  expect(DateUtils.timeFrameString('08:05:00', '17:00')).toBe('08:05am - 05:00pm ');
  expect(DateUtils.timeFrameString('', '17:00:00')).toBe('05:00pm');
  expect([DateUtils.salesDateFormat('soon'), DateUtils.alertsDateFormat('soon')]).toEqual([
    '',
    'Invalid Date',
  ]);
});
