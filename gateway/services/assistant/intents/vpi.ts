/*
 * Lets a person see, choose and compare a VPI, the item whose sales earn them points. A choice is
 * kept in the `vpis` map, and anyone without one gets an item drawn by their qin. The leaderboard
 * joins people, items and points, and both the personal rank and the ranking list are read from
 * it, so the two agree. Points come from the month's sales so far, except in suggestions, which
 * estimate them from usual daily sales.
 */
import { between, findItem, type Item, items, nth, type Person, pictureUrl } from '../../../company';
import { type Asking, type Intent, type Message, nameOf, offer, say } from '../asking';
import { titleOf, upcOf } from '../catalogue';
import { periodIn, unitsIn } from '../sales';

/**
 * The limit itself still counts: an item at exactly 50 is eligible.
 */
const DEAREST_ELIGIBLE = 50;
const eligible = items.filter(({ price }) => price <= DEAREST_ELIGIBLE);

// The app turns "http:" into "https:", which this gateway does not speak. It leaves a scheme in capitals alone.
const imageOf = (item: Item, { origin }: Asking) => pictureUrl(origin, item).replace(/^http:/, 'HTTP:');

const vpiOf = (person: Person, { vpis }: Asking) =>
  vpis.get(person) ?? nth(eligible, between(0, 999, 'vpi', person.qin));

/**
 * The asker's text is replaced by "month", so that periodIn picks month to date whatever the
 * question said. A "yesterday" in it would otherwise cut the count to one day.
 */
const soldThisMonth = (item: Item, asking: Asking) =>
  Math.round(unitsIn(item, periodIn({ ...asking, text: 'month' }).days, asking.store, asking.now));

/** Ten points for each dollar of margin. */
const pointsFor = (item: Item, units: number) => Math.round(10 * units * (item.price - item.cost));

/**
 * The asker goes in first and the Set drops the second copy if they are on the staff too. So
 * ownRank finds them on the board, and on equal points they stand ahead.
 */
const leaderboard = (asking: Asking) =>
  [...new Set([asking.person, ...asking.staff])]
    .map(person => ({ person, item: vpiOf(person, asking) }))
    .map(entry => ({ ...entry, points: pointsFor(entry.item, soldThisMonth(entry.item, asking)) }))
    .sort((one, other) => other.points - one.points);

function itemCard(item: Item, asking: Asking): Message {
  // With 12 units of an item priced at 5 that costs 3, the points are 10 * 12 * 2 = 240 and the
  // margin is 40 percent.
  const quantityTy = soldThisMonth(item, asking);
  return {
    type: 'VPI_RANK',
    description: titleOf(item),
    price: item.price,
    imageUrl: imageOf(item, asking),
    currentOnHand: asking.company.stock.of(item, asking.store).onHand,
    margin: 100 * (1 - item.cost / item.price),
    points: pointsFor(item, quantityTy),
    quantityTy,
    quantityLy: Math.round((quantityTy * between(70, 110, 'last year', item.itemNumber)) / 100),
  };
}

function ownRank(asking: Asking): Message {
  const board = leaderboard(asking);
  const rank = board.findIndex(({ person }) => person === asking.person) + 1;
  // Wider levels scale the store rank by their number of stores. Rank 2 in a market of 13 becomes
  // 26 less a draw of 0 to 12, so 14 to 26, which keeps it behind any rank 1.
  const levels = Object.entries({ Store: 1, Market: 13, Region: 120, Division: 840 }).flatMap(
    ([level, stores]) => [
      [`associate${level}Rank`, rank * stores - between(0, stores - 1, level, asking.person.qin)],
      [`total${level}Rank`, board.length * stores],
    ],
  );
  return { ...itemCard(vpiOf(asking.person, asking), asking), ...Object.fromEntries(levels), isValid: true };
}

function setVpi(asking: Asking) {
  const item = findItem(/\d+/.exec(asking.text)?.[0] ?? '');
  if (!item) return [say("I couldn't find that item number."), offer('Suggest a VPI')];
  // A refused item is still shown on its card, but the earlier choice stays in place.
  if (!eligible.includes(item)) {
    const infoMessage = `Items that cost more than $${DEAREST_ELIGIBLE} cannot be chosen as a VPI.`;
    return [
      { ...itemCard(item, asking), errorMessage: 'This item is not eligible.', infoMessage, isValid: false },
      offer('Suggest a VPI'),
    ];
  }
  // The choice must be stored before ownRank runs, since that reads it back from the map.
  asking.vpis.set(asking.person, item);
  return [say(`Your VPI is now ${item.name}.`), ownRank(asking)];
}

/**
 * Thirty days of usual sales stand in for the month, so the order does not depend on the date.
 * Selling 4 a day at a margin of 2 dollars gives 10 * 120 * 2 = 2400 points.
 */
const suggestions = (asking: Asking): Message => ({
  type: 'VPI_SUGGESTED_LIST',
  items: eligible
    .map(item => ({ item, vpiPoints: pointsFor(item, 30 * item.usualDailySales) }))
    .sort((one, other) => other.vpiPoints - one.vpiPoints)
    .slice(0, 5)
    .map(({ item, vpiPoints }) => ({
      itemNbr: item.itemNumber,
      itemDescription: titleOf(item),
      upcNbr: upcOf(item),
      price: `$${item.price.toFixed(2)}`,
      imageUrl: imageOf(item, asking),
      vpiPoints,
    })),
});

const topTen = (asking: Asking): Message => ({
  type: 'VPI_TOP_10',
  title: 'VPI leaderboard',
  subTitle: `Store ${asking.store.number}, ${asking.now.format('MMMM')}`,
  data: leaderboard(asking)
    .slice(0, 25)
    .map(({ person, item, points }, index) => ({
      rank: index + 1,
      name: nameOf(person),
      description: item.name,
      imageUrl: imageOf(item, asking),
      points,
    })),
});

export const vpiIntents: readonly Intent[] = [
  { name: 'vpi_set', pattern: /\bset (my )?vpi\b/, answer: setVpi },
  {
    name: 'vpi_suggestions',
    pattern: /\bsuggest.*\bvpi|\bvpi.*\b(suggest|idea)/,
    answer: asking => [suggestions(asking)],
  },
  {
    name: 'vpi_top_10',
    pattern: /\bleaderboard\b|\btop.*\bvpi|\bvpi.*\btop\b/,
    answer: asking => [topTen(asking)],
  },
  {
    name: 'vpi_rank',
    pattern: /\bvpi\b/,
    answer: asking => [ownRank(asking), offer('VPI leaderboard', 'Suggest a VPI')],
  },
];
