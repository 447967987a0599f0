/*
 * Answers with the past of an item at one store, as events grouped by date and as sales totals by
 * day or week. Each request for events makes up the usual ones for its days and mixes in the
 * recorded counts, shelf changes and outs. It then hides what lies ahead of the clock, sorts, and
 * cuts to the limit. Days begin at midnight in the store's time zone, so that invented and
 * recorded events share the same dates.
 */
import { type Moment, moment } from '@velmora/dates';
import { between, type Company, type Item, nth, type Person, type Store, unitsSold } from '../../company';
import type { Desk } from '../../desk';
import { type ItemRoute, itemOfGroup, STORE, toHundredths, wrongInput } from './access';
import type { Out } from './outs';
import { binsOf, nameOf, type Shelves } from './shelves';
import { specialCaseOf } from './specialCases';

interface ItemEvent {
  readonly eventType: string;
  readonly at: Moment;
  readonly since?: Moment;
  readonly quantity?: number;
  readonly locations?: readonly string[];
  readonly by?: Person;
}

const DAY = 'YYYY-MM-DD';
const TIME = 'HH:mm:ss';
const BUSY_DAY_EVENTS = 3000;

const range = (length: number) => Array.from({ length }, (_, index) => index);

/** An invented day: its sales, and some of the work that keeps the shelf full, in a round of six days. */
function usualEvents(item: Item, store: Store, day: Moment, staff: readonly Person[]): ItemEvent[] {
  const date = day.format(DAY);
  const at = (hours: number) => day.clone().add(hours, 'hours');
  // A busy item gets sales only, spread evenly over 24 hours: 3000 of them make one every 28.8
  // seconds.
  if (specialCaseOf(item).isBusy)
    return range(BUSY_DAY_EVENTS).map(sale => ({
      eventType: 'SALE',
      at: at((24 * sale) / BUSY_DAY_EVENTS),
      quantity: 1,
    }));

  const sold = unitsSold(item, date, store);
  // Rounding one half down and the other up keeps the total: 7 sold gives 3 for 7:00 to 13:00 and
  // 4 for 13:00 to 19:00. With 1 sold, the first half is 0 and is filtered out.
  const sales = [Math.floor(sold / 2), Math.ceil(sold / 2)]
    .map((quantity, half) => ({
      eventType: 'SALE',
      since: at(7 + 6 * half),
      at: at(13 + 6 * half),
      quantity,
    }))
    .filter(({ quantity }) => quantity > 0);

  // Turns quarter hours into hours: a draw of 26 becomes 6.5 hours after the start of the day.
  const when = at(between(20, 40, 'work', item.itemNumber, date) / 4);
  const by = nth(staff, between(0, 9, 'who', item.itemNumber, date));
  const shelf = { at: when, by, locations: [nameOf(item.places[0])] };
  const oneCase = { at: when, quantity: item.casePack };
  const bin = {
    ...oneCase,
    by,
    locations: binsOf(item, 1).map(({ aisle, rack, slot }) => `${aisle}/${rack}/${slot}`),
  };
  const round: ItemEvent[] = [
    { eventType: 'GIF_NILPICK', ...shelf },
    { eventType: 'ITEM_OUT', ...shelf },
    { eventType: 'ZRA_ORDERED_CASE', ...oneCase },
    { eventType: 'RECEIVED_PACK', ...oneCase },
    { eventType: 'ITEM_BINNED', ...bin },
    { eventType: 'ITEM_PICKED', ...bin },
  ];
  // The item number shifts the round, so that items do not all have the same work on one day.
  return [...sales, nth(round, day.dayOfYear() + item.itemNumber)];
}

const toWire = ({ eventType, at, since, quantity, locations, by }: ItemEvent) => ({
  eventType,
  date: at.format(DAY),
  eventStartTime: since?.format(TIME) ?? '',
  eventCompletedTime: at.format(TIME),
  quantity,
  locations,
  user: by && `${by.firstName} ${by.lastName}`,
});

/** Sales and events, newest first. Counts, outs and changes of capacity made here appear among the invented ones. */
export function addHistory(
  route: ItemRoute,
  { clock }: Desk,
  company: Company,
  shelves: Shelves,
  outs: readonly Out[],
) {
  // Takes the days off in the store's time zone before going back to midnight, so the result is
  // the start of a store day.
  const daysAgo = (days: number, store: Store) =>
    moment.tz(clock.now(), store.timeZone).subtract(days, 'days').startOf('day');

  function recordedEvents(item: Item, store: Store): ItemEvent[] {
    const at = (time: number) => moment.tz(time, store.timeZone);
    const change = (
      eventType: string,
      { time, from, to, by }: { time: number; from: number; to: number; by?: Person },
    ) => ({
      eventType,
      at: at(time),
      quantity: toHundredths(to - from),
      by,
    });
    // Changes of any age are listed, and the route picks its days from them. The quantity is the
    // difference: a count from 12 to 10 gives -2.
    return [
      ...company.stock.changesOf(item, store).map(one => change('ON_HAND_CHANGED', one)),
      ...shelves
        .changesOf(item, store)
        .map(one => ({ ...change('SHELF_CAP_CHANGED', one), locations: [nameOf(item.places[0])] })),
      ...outs
        .filter(out => out.item === item && out.store === store)
        .map(({ time, by, location }) => ({
          eventType: 'ITEM_OUT',
          at: at(time),
          by,
          locations: location ? [location] : [],
        })),
    ];
  }

  route('GET', `/history/api/v3${STORE}/replenishGroupNumbers/:group`, ({ params, query }, store) => {
    const item = itemOfGroup(params.group);
    const [dayOffset, dayLimit, eventLimit] = [
      Number(query.dayOffset),
      Number(query.dayLimit),
      Number(query.eventLimit),
    ];
    // The condition is negated because a missing parameter becomes NaN, which fails every
    // comparison and is refused this way.
    if (!(dayOffset >= 0 && dayLimit > 0 && dayLimit <= 30 && eventLimit > 0))
      throw wrongInput('The window is not valid');

    const recorded = recordedEvents(item, store);
    const events = range(dayLimit).flatMap(index => {
      const day = daysAgo(dayOffset + index, store);
      // A new item has no invented past, but what was recorded for it still shows.
      const usual = specialCaseOf(item).isNew ? [] : usualEvents(item, store, day, company.staffOf(store));
      return [...usual, ...recorded.filter(({ at }) => at.isSame(day, 'day'))];
    });
    const now = clock.now();
    // The invented events of today reach past the present, so later ones are dropped. Sorting
    // before the limit makes it cut off the oldest.
    const newestFirst = events.filter(({ at }) => +at <= now).sort((one, other) => +other.at - +one.at);

    // Keys are added in the order of the events, so the dates run from newest to oldest too.
    const items: Record<string, object[]> = {};
    for (const event of newestFirst.slice(0, eventLimit).map(toWire)) {
      items[event.date] ??= [];
      items[event.date]?.push(event);
    }
    return { data: { items } };
  });

  for (const [series, periods, days] of [
    ['dailySales', 7, 1],
    ['weeklySales', 6, 7],
  ] as const) {
    route('GET', `/history/api/v3/${series}${STORE}/replenishGroupNumbers/:group`, ({ params }, store) => {
      const item = itemOfGroup(params.group);
      const items = range(specialCaseOf(item).isNew ? 0 : periods).map(period => {
        // The 1 skips today, which is not over yet. In the weekly series, period 1 covers 8 to 14
        // days ago, and its date is the oldest of them, 14 days ago.
        const dates = range(days).map(day => daysAgo(1 + period * days + day, store).format(DAY));
        return {
          date: dates.at(-1),
          quantity: dates.reduce((total, date) => total + unitsSold(item, date, store), 0),
        };
      });
      return { data: { items } };
    });
  }
}
