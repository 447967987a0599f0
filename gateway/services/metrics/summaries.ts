/*
 * Works out a store's metrics for one moment, without storing any. Totals are drawn by figure
 * name, store and day, and then scaled by the share of the opening hours that has passed. Values
 * that several fields must agree on are drawn up front, while each summary is a function that runs
 * only when its route asks for it. The given time must be in the store's zone, as the day and hour
 * are read from it directly.
 */
import type { Moment } from '@velmora/dates';
import { between, chance, items, type Store, unitsSold } from '../../company';

const OPENING_HOUR = 6;
const OPEN_HOURS = 17;
/** A store sells many more items than the catalogue here holds. */
const RANGE_FACTOR = 14;

/** What a store's figures are at a time of its day. Those of the day grow from opening to closing. */
export function figuresOf(store: Store, time: Moment, departments: readonly number[]) {
  const day = time.format('YYYY-MM-DD');
  const hours = time.hour() + time.minute() / 60;
  // The share is 0 until 6:00, 0.5 at 14:30 (8.5 of 17 hours) and 1 from 23:00 on. The clamp keeps
  // night hours from giving negative or excessive totals.
  const dayShare = Math.min(Math.max((hours - OPENING_HOUR) / OPEN_HOURS, 0), 1);
  const whole = (name: string, least: number, most: number) => between(least, most, name, store.number, day);
  // Scales a chance to the range and keeps two decimals: 0.5 between 88 and 104 gives 96.
  const decimal = (name: string, least: number, most: number) =>
    Number((least + chance(name, store.number, day) * (most - least)).toFixed(2));
  // A total of 150 stands at 75 when half the opening hours are over.
  const soFar = (total: number) => Math.round(total * dayShare);

  function sales() {
    const ofTeam = items.filter(({ department }) => departments.includes(department.number));
    // With no departments given, or none that match an item, the sum runs over the whole
    // catalogue.
    const sold = ofTeam.length > 0 ? ofTeam : items;
    // If all items bring 1,000 a day, the store's day is 14,000. A team without catalogue items
    // gets an eighth of it, 1,750, of which 875 shows at half the day.
    const wholeDay =
      sold.reduce((sum, item) => sum + unitsSold(item, day, store) * item.price, 0) * RANGE_FACTOR;
    // The fresh departments have no items in the catalogue.
    return soFar(departments.length > 0 && ofTeam.length === 0 ? wholeDay / 8 : wholeDay);
  }

  function truck(freightName: string, hour: number) {
    // Moment's setters change the object itself, so without the clone the time used by the other
    // figures would move. A draw of 7 for hour 5 gives 5:35.
    const arrival = time
      .clone()
      .hour(hour)
      .minute(whole(freightName, 0, 11) * 5)
      .startOf('minute');
    // A truck counts as arrived from the exact minute of its arrival.
    const hasArrived = !arrival.isAfter(time);
    const status = hasArrived ? 'ARRIVED' : 'ON_THE_WAY';
    return {
      freightName,
      totalCases: whole(freightName, 600, 2400),
      status,
      hasArrived,
      arrivalTime: arrival.format(),
    };
  }

  const toGoal = decimal('goal', 88, 104);
  // The hour is part of the name, so this figure is drawn anew each hour and not once a day.
  const responseTime = whole(`response${time.hour()}`, 22, 75);
  const exceptions = whole('vantra', 36, 90);
  // Drawn once, so that the completed count is a share of the very total shown beside it and can't
  // exceed it.
  const [bake, breakOut, cook] = [whole('bake', 120, 180), whole('breakOut', 60, 90), whole('cook', 40, 70)];
  const lastUpdatedTimeUTC = time.toISOString();
  // Adds the time stamp to a summary. The truck list goes without it because it is an array, and
  // the customer experience puts it one level deeper.
  const dated = (fields: () => object) => () => ({ ...fields(), lastUpdatedTimeUTC });

  // The keys are also the route paths that the metrics index registers, so renaming one changes
  // its URL. Trucks come daily except Sunday, which is day 0. Picks run against the day: 6,000 in
  // the morning are 3,000 at half the day and 0 at closing.
  return {
    'sales/v1/v1/sales/summary': dated(() => ({ totalSales: sales(), TYvsLY: decimal('sales', -3, 9) })),
    'truck-freight/v1/v1/truck-freight/summary': () =>
      time.day() === 0 ? [] : [truck('Grocery', 5), truck('General merchandise', 16)],
    'fresh/v1/v1/fresh-production-plan/summary/bakery': dated(() => ({
      totalProduceItems: bake,
      completedProduceItems: soFar(bake),
      totalBreakOutItems: breakOut,
      completedBreakOutItems: soFar(breakOut),
    })),
    'fresh/v1/v1/fresh-production-plan/summary/deli': dated(() => ({
      shift: hours < 14 ? 'AM' : 'PM',
      totalProduceItems: cook,
      completedProduceItems: soFar(cook),
    })),
    'markdown/v1/v1/zephmark/summary': dated(() => ({
      totalBQM: soFar(whole('bqm', 900, 2600)),
      numItems: soFar(whole('bqm', 180, 520)),
    })),
    'inventory/v1/v1/hexroute/summary/order': dated(() => ({
      lwvOrderTotal: soFar(whole('orders', 240, 420)),
    })),
    'inventory/v1/v1/hexroute/summary/pick': dated(() => ({
      qtyToPick: Math.round(whole('picks', 5200, 8800) * (1 - dayShare)),
    })),
    'inventory/v1/v1/pre-sub/summary': dated(() => ({
      totalPreSub: decimal('preSub', 94, 99),
      TWvsLW: decimal('preSubTrend', -1.5, 2),
    })),
    'inventory/v1/v1/first-time-pick/summary': dated(() => ({
      totalFTP: decimal('ftp', 91, 98),
      TWvsLW: decimal('ftpTrend', -2, 1.5),
    })),
    'inventory/v1/v1/stockwarden/summary': dated(() => ({
      totalValueOfItems: whole('zra', 2400, 9800),
      totalItems: 25,
    })),
    'inventory/v1/v1/ready-modulars/summary': dated(() => ({ numReady: whole('modulars', 2, 18) })),
    'inventory/v1/v1/average-response-time/summary': dated(() => ({
      responseTime,
      isLookingGood: responseTime <= 60,
    })),
    'inventory/v1/v1/vantra/summary': dated(() => ({ total: exceptions, numCompleted: soFar(exceptions) })),
    'schedule/v1/v1/zosh-and-overtime/summary': dated(() => ({
      zosh: decimal('zosh', 0, 14),
      overtime: decimal('overtime', 4, 38),
    })),
    'schedule/v1/v1/actual-to-demand/summary': dated(() => ({
      hoursIndexToDemand: decimal('hours', 94, 105),
      wageIndexToPlan: decimal('wages', 95, 103),
    })),
    'customerexperience/v1/v1/notes-to-the-chair/summary': dated(() => ({
      numOpenLetters: whole('letters', 0, 4),
    })),
    'customerexperience/v1/v1/customer-experience/summary': () => ({
      customerExperienceMetrics: {
        lastUpdatedTimeUTC,
        fiveStarScore: Number((toGoal * 0.045).toFixed(2)),
        combinedJXTPercentage: toGoal,
        color: toGoal >= 97 ? 'green' : 'yellow',
        ogPickupPercentage: decimal('grocery', 4.3, 4.9),
        gmPickupPercentage: decimal('pickup', 4.1, 4.8),
      },
    }),
  };
}
