/*
 * Answers questions about sales, rankings, availability and online orders with figures for the
 * asker's store. The period and the department are read from the question's text; salesOf and
 * unitsIn then give amounts that the cards compare, round and rank. What has no source in sales or
 * stock comes from figure, between two bounds. The intents at the end differ only in their pattern
 * and in the function that fills their card.
 */
import { type Item, items, pictureUrl } from '../../../company';
import {
  type Asking,
  departmentIn,
  type Intent,
  type Message,
  offer,
  sum,
  toCents,
  toTenths,
} from '../asking';
import { later } from '../calendar';
import { titleOf } from '../catalogue';
import { categories } from '../categories';
import { figure, periodIn, salesOf, unitsIn } from '../sales';

const RANKED = 5;

/**
 * The time given is seven minutes before the question. The clone leaves asking.now as it is for
 * the figures worked out after it.
 */
const updatedAt = ({ now }: Asking) => now.clone().subtract(7, 'minutes').toISOString();

/**
 * Without a department in the question the range is the whole store, so callers tell the two cases
 * apart by department and not by the range.
 */
function rangeIn({ text }: Asking) {
  const department = departmentIn(text);
  return { department, range: items.filter(item => !department || item.department === department) };
}

/** This year's sales of some items, and last year's by the growth of the period's last day. */
function compare(range: readonly Item[], name: string, asking: Asking) {
  const { days } = periodIn(asking);
  const salesTY = salesOf(range, days, asking.store, asking.now);
  // The fallback to now matters only for a period without days.
  const compSalesPct = figure(asking, days.at(-1) ?? asking.now, name, -3, 9);
  // Last year's sales are derived and not looked up: 1050 this year with a growth of 5 percent
  // gives 1050 / 1.05 = 1000. The lower bound of -3 keeps the divisor well above zero.
  return { salesTY: toCents(salesTY), salesLY: toCents(salesTY / (1 + compSalesPct / 100)), compSalesPct };
}

function answerSales(asking: Asking) {
  const { code, name, short, days } = periodIn(asking);
  const { department, range } = rangeIn(asking);
  const period = { formattedTimeRange: name, cardTimeRange: short, lastUpdatedTimeUTC: updatedAt(asking) };
  // A department gets a smaller card, without plan or end of day, and returns before those are
  // worked out.
  if (department) {
    const sales = compare(range, department.name, asking);
    return [
      { type: 'DEPT_SALES_CARD', deptNbr: department.number, deptName: department.name, ...period, sales },
      offer(`Top items in ${department.name} this week`),
    ];
  }
  const sales = compare(range, 'sales', asking);
  const indexToPlan = figure(asking, asking.now, `plan ${code}`, -4, 4);
  // The same days are asked for as seen one day later, so that today counts as a finished day.
  // Last year's end of day then follows from the growth already worked out in sales, which keeps
  // both figures of last year in step.
  const wholeDay = salesOf(range, days, asking.store, later(asking.now, 1));
  // The plan is derived like last year's sales: 960 sold at 4 percent below plan gives 960 / 0.96
  // = 1000.
  const data = {
    ...sales,
    salesLYEndOfDay: toCents(wholeDay / (1 + sales.compSalesPct / 100)),
    planTY: toCents(sales.salesTY / (1 + indexToPlan / 100)),
    indexToPlan,
  };
  return [
    { type: 'STORE_SALES_CARD', timeRange: code, ...period, data },
    offer('Top items yesterday', 'Dairy sales last week'),
  ];
}

function topItems(asking: Asking): Message {
  const { name, days } = periodIn(asking);
  const { department, range } = rangeIn(asking);
  const isByProfit = asking.text.includes('profit');
  const rows = range.map(item => {
    // Units are rounded before the money is worked out, so that the amounts fit the quantity
    // shown: 12 sold at 2.50 make 30.00.
    const qtySold = Math.round(unitsIn(item, days, asking.store, asking.now));
    return {
      itemNbr: item.itemNumber,
      itemDesc: titleOf(item).toUpperCase(),
      imageUrl: pictureUrl(asking.origin, item),
      qtySold,
      retailAmount: item.price.toFixed(2),
      salesAmount: toCents(qtySold * item.price),
      profitAmount: toCents(qtySold * (item.price - item.cost)),
    };
  });
  // This one key decides the order. The ranks are given after sorting and cutting, so 1 is the
  // highest, and the sort works on the fresh rows and leaves items alone.
  const amount = isByProfit ? 'profitAmount' : 'salesAmount';
  return {
    type: 'TOP_ITEMS',
    cardTimeRange: name,
    deptName: department?.name ?? 'Total store',
    topItemType: isByProfit ? 'profit' : 'sales',
    level: 'store',
    items: rows
      .sort((one, other) => other[amount] - one[amount])
      .slice(0, RANKED)
      .map((row, index) => ({ ...row, rankInStore: index + 1 })),
  };
}

function topCategories(asking: Asking): Message {
  // Only the department is used here, because the categories bring their own items. Each is
  // compared under its own name, so its growth need not equal that of its department.
  const { department } = rangeIn(asking);
  return {
    type: 'TOP_CATEGORIES',
    formattedTimeRange: periodIn(asking).name,
    deptName: department?.name ?? 'Total store',
    categories: categories
      .filter(category => !department || category.department === department)
      .map(category => ({
        catgName: category.name.toUpperCase(),
        ...compare(category.items, category.name, asking),
      }))
      .sort((one, other) => other.salesTY - one.salesTY)
      .slice(0, RANKED)
      .map(({ catgName, salesTY, compSalesPct }, index) => ({
        rank: index + 1,
        catgName,
        salesAmount: salesTY,
        compSalesPct,
      })),
  };
}

function shelves(asking: Asking) {
  const { department, range } = rangeIn(asking);
  // An item counts as out when its sales floor is empty, even if the backroom still holds some.
  const outs = range.filter(item => asking.company.stock.of(item, asking.store).salesFloor === 0);
  const scope = {
    timeRange: 'Today',
    lastUpdatedTimeUTC: updatedAt(asking),
    departmentName: department?.name,
  };
  // Two outs among 50 items score 100 - 4 = 96. The range is the divisor, so it must hold at least
  // one item.
  return { outs, scope, score: toTenths(100 - (100 * outs.length) / range.length) };
}

function availability(asking: Asking): Message {
  const { outs, scope, score } = shelves(asking);
  // This is one usual day's sales of each item that is out: at a price of 2.50 and 8 sold a day,
  // an item adds 20.00.
  const lostSalesValue = toCents(sum(outs.map(({ price, usualDailySales }) => price * usualDailySales)));
  // The score is judged as it is shown, after rounding: 89.9 is 'fire', 90 is 'warning' and 95 is
  // 'ok'.
  const metricStatus = score < 90 ? 'fire' : score < 95 ? 'warning' : 'ok';
  return { type: 'ELVO_CARD', data: { ...scope, elvoScore: score, lostSalesValue, metricStatus } };
}

function outs(asking: Asking): Message {
  const { outs: empty, scope } = shelves(asking);
  // The two counts add up to all the empty shelves, because the second is what the first leaves:
  // 10 outs at a share of 0.72 give 7 scanned and 3 not.
  const outsScanned = Math.round(empty.length * figure(asking, asking.now, 'outs', 0.5, 0.9));
  return { type: 'OUTS_CARD', data: { ...scope, outsScanned, outsNotScanned: empty.length - outsScanned } };
}

function customerExperience(asking: Asking): Message {
  // Ties each figure of this card to the moment of asking, so that only a name and two bounds are
  // left to give.
  const of = (name: string, least: number, most: number) => figure(asking, asking.now, name, least, most);
  return {
    type: 'JXT_METRICS',
    fiveStarScore: toTenths(of('stars', 4.1, 4.8)),
    combinedJXTPercentage: Math.round(of('experience', 78, 94)),
    totalTargets: 7,
    targetsMetCount: Math.round(of('targets', 3, 6)),
    newCommentsCount: Math.round(of('comments', 3, 14)),
    activeNTC: Math.round(of('letters', 0, 3)),
    lastUpdatedTimeUTC: updatedAt(asking),
    lastUpdatedTimeForNtc: asking.now.clone().subtract(3, 'hours').toISOString(),
  };
}

/** A card of the online grocery business, whose figures lie each between two bounds. */
const grocery = (
  name: string,
  pattern: RegExp,
  type: string,
  bounds: Record<string, [number, number]>,
): Intent => ({
  name,
  pattern,
  answer(asking) {
    // The keys of bounds go out as the field names of the card, so a new figure needs only a new
    // entry there.
    const figures = Object.entries(bounds).map(([field, range]) => [
      field,
      toTenths(figure(asking, asking.now, field, ...range)),
    ]);
    return [{ type, timeFrame: 'Today', lastUpdatedTime: updatedAt(asking), ...Object.fromEntries(figures) }];
  },
});

function onlineSales(asking: Asking): Message {
  // These figures are drawn for the day before, to fit the card's 'Yesterday'.
  const of = (name: string, least: number, most: number) =>
    figure(asking, later(asking.now, -1), name, least, most);
  // The orders are rounded before they are multiplied, so that the sales fit the number shown: 300
  // orders with a basket of 45 make 13500.
  const [numberOfOrders, basketSize] = [Math.round(of('orders', 240, 420)), of('basket', 38, 56)];
  return {
    type: 'QGL_SALES_CARD',
    title: 'Online sales',
    subtitle: 'Pickup and delivery',
    timeFrame: 'Yesterday',
    lastUpdatedTime: updatedAt(asking),
    salesAmmount: toCents(numberOfOrders * basketSize),
    numberOfOrders,
    basketSize,
    itemsPerOrder: toTenths(of('items', 11, 17)),
    csatScore: of('satisfaction', 88, 97),
    compSalesPct: of('online', -8, 24),
  };
}

/**
 * Makes an intent from a function that gives one message. It cannot pass a question on, so its
 * pattern should fit nothing that a later intent ought to answer.
 */
const card = (name: string, pattern: RegExp, messageFor: (asking: Asking) => Message): Intent => ({
  name,
  pattern,
  answer: asking => [messageFor(asking)],
});

/**
 * The plain 'sales' comes last because its pattern also fits 'online sales', which has a card of
 * its own. Likewise 'delivery sales' gets the delivery card. The patterns for 'top' are left open
 * at the end, so 'top category' and 'top categories' both fit, as do 'top sellers' and 'best
 * selling'.
 */
export const metricIntents: readonly Intent[] = [
  card('customer_experience', /\b(customer experience|jxt|(five|5) star)\b/, customerExperience),
  card('availability', /\b(elvo|availability)\b/, availability),
  card('outs', /\bouts\b/, outs),
  card('top_categories', /\btop categor/, topCategories),
  card('top_items', /\b(top|best) (items?|sell)/, topItems),
  card('online_sales', /\b(online|pickup|qgl) sales\b/, onlineSales),
  grocery('checkin_adoption', /\badoption\b/, 'QGL_CHECKIN_ADOPTION_CARD', {
    associateAdoption: [84, 99],
    customerAdoption: [61, 88],
  }),
  grocery('grocery_delivery', /\bdelivery\b/, 'QGL_GROCERY_DELIVERY_CARD', {
    averageDriverWaitTime: [2, 8],
    onTimeDeliveryPercentage: [90, 99],
  }),
  grocery('pick_efficiency', /\b(efficiency|pick rate)\b/, 'QGL_OPERATIONAL_EFFICIENCY_CARD', {
    onTimePickPercent: [92, 99],
    firstTimePickRate: [91, 98],
    preSubs: [94, 99],
    postSubs: [97, 100],
  }),
  grocery('wait_time', /\bwait times?\b/, 'QGL_WAIT_TIME_CARD', {
    qglWaitTime: [2, 7],
    tbzWaitTime: [2, 6],
    qglWaitTimeYesterday: [2, 7],
    tbzWaitTimeYesterday: [2, 6],
  }),
  { name: 'sales', pattern: /\b(sales|ventas)\b/, answer: answerSales },
];
