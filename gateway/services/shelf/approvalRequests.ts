/*
 * Builds the requests that a manager can approve, in one common shape, from two sources: counts
 * made in a store, and a fixed set of orders and price changes derived from the item list. Each
 * carries its details as a list of keyed values, with optional styles. Nothing is stored here; the
 * clock time and the stock on hand are passed in by the caller.
 */
import { type Count, type Item, items, type Person, people, type Store, stores } from '../../company';

const HOUR = 3_600_000;

/**
 * Whatever follows the value is a style, and there may be none.
 */
type Information = readonly [key: string, value: string | number, ...styles: string[]];

/** Something that waits for a manager, of any work type. */
export interface ApprovalRequest {
  readonly id: string;
  readonly subWorkType: string;
  readonly item: Item;
  readonly store: Store;
  readonly time: number;
  /** Counts keep the check digit; orders and price changes drop it. */
  readonly gtin: number;
  readonly information: readonly Information[];
}

const SUMMED = 'AGGREGATE_ABSOLUTE';
/**
 * Rounds to whole cents but stays in dollars: 3 * 0.1 gives 0.3, not 0.30000000000000004.
 */
const cents = (dollars: number) => Math.round(dollars * 100) / 100;
const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`;
const iso = (time: number) => new Date(time).toISOString();

export function countRequest({
  id,
  item,
  store,
  time,
  countedBy,
  originalOnHand,
  newOnHand,
}: Count): ApprovalRequest {
  // Negative when fewer were found: from 12 to 9 is -3, which at a price of 2.50 makes a dollar
  // adjustment of -7.5.
  const difference = newOnHand - originalOnHand;
  return {
    id,
    subWorkType: 'ON_HAND_ADJUSTMENT',
    item,
    store,
    time,
    gtin: Number(item.gtin),
    information: [
      ['countedBy', nameOf(countedBy)],
      ['countedAt', iso(time), 'DATE_TIME'],
      ['countReason', difference < 0 ? 'NEGATIVE_COUNT' : 'countRequest'],
      ['originalOnHand', originalOnHand],
      ['newOnHand', newOnHand],
      ['onHandAdjustment', difference, SUMMED],
      ['dollarAdjustment', cents(difference * item.price), SUMMED, 'CURRENCY'],
    ],
  };
}

const firstOf = (department: number, count: number) =>
  items.filter(item => item.department.number === department).slice(0, count);

/** The orders and price changes that wait in store 100 at the start, some since yesterday. */
export function openingRequests(now: number, onHandOf: (item: Item) => number): ApprovalRequest[] {
  // The first call fixes the kind of request; the function it returns is meant for map, whose
  // index sets the age and varies the figures.
  const request =
    (
      subWorkType: string,
      idPrefix: string,
      describe: (item: Item, time: number, index: number) => Information[],
    ) =>
    (item: Item, index: number) => {
      // Ages run 2, 7, 12, 17, 22 and then 27 hours, so from index 5 on a request is more than a
      // day old.
      const time = now - (2 + index * 5) * HOUR;
      const gtin = Number(item.gtin.slice(0, -1));
      return {
        id: idPrefix + item.itemNumber,
        subWorkType,
        item,
        store: stores.supercenter,
        time,
        gtin,
        information: describe(item, time, index),
      };
    };

  const order = request('MANUAL_ORDER', 'MO', (item, time, index) => {
    // One, two or three cases in turn: with 12 to a case, the quantities are 12, 24, 36 and 12
    // again.
    const quantity = item.casePack * (1 + (index % 3));
    return [
      ['orderedBy', nameOf(people.colleague)],
      ['orderedOn', iso(time), 'DATE_TIME'],
      ['onHand', onHandOf(item)],
      ['inTransit', (index % 2) * item.casePack],
      ['price', item.price, 'CURRENCY'],
      ['quantity', quantity, SUMMED],
      ['valueAdjustment', cents(quantity * item.price), SUMMED, 'CURRENCY'],
    ];
  });

  const priceChange = request('SIPC_APPROVAL', 'PC', (item, time) => {
    // A fifth off, rounded: 4.97 becomes 3.98. The dollar adjustment below is therefore negative
    // when there is stock.
    const newPrice = cents(item.price * 0.8);
    return [
      ['requestedBy', nameOf(people.hourly)],
      ['requestedAt', iso(time), 'DATE_TIME'],
      ['reason', 'Matching a competitor'],
      ['originalPrice', item.price, 'CURRENCY'],
      ['newPrice', newPrice, 'CURRENCY'],
      ['currentOnHand', onHandOf(item)],
      ['sipcEndAt', iso(time + 14 * 24 * HOUR), 'DATE_TIME'],
      ['dollarAdjustment', cents((newPrice - item.price) * onHandOf(item)), SUMMED, 'CURRENCY'],
    ];
  });

  // The two departments are joined before map, so the ages of the orders run on from one to the
  // other; the price changes start again at 2 hours.
  return [...[...firstOf(92, 7), ...firstOf(8, 2)].map(order), ...firstOf(7, 2).map(priceChange)];
}
