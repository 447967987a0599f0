/*
 * Finds the items a question is about and shapes each as two rows for the app, one for the store
 * and one for online sale. The question's text goes through searchTermIn to search, and
 * itemLocation wraps the found items in a message with their first page. pageOf cuts a page out of
 * the full list and keeps nothing, so its caller must bring the same list for each page.
 */
import { type Item, items, type Place, pictureUrl, type Store } from '../../company';
import { binsOf } from '../itemInfo/shelves';
import { type Asking, type Message, simplify, toCents } from './asking';

const PAGE_SIZE = 10;

export const titleOf = ({ name, size }: Item) => `${name}, ${size}`;
export const nameOfPlace = ({ zone, aisle, section }: Place) => `${zone}${aisle}-${section}`;

/** Thirteen digits without the check digit, as the item service writes them. */
export const upcOf = ({ gtin }: Item) => gtin.slice(0, -1);

/**
 * The match is exact and comes before the translation, so 'donde estan las pilas' leaves 'pilas',
 * which becomes 'batteries'. A question made of fillers alone leaves an empty term.
 */
const FILLERS = new Set(
  `where wheres is are do does we i you can find the a an of for me show have carry sell any some how much many in
  stock price what whats on hand left aisle which look up search item items located get need there got our store back
  backroom please donde estan esta las los la el`.split(/\s+/),
);
const IN_ENGLISH: Readonly<Record<string, string>> = { pilas: 'batteries', leche: 'milk', juguetes: 'toys' };

/**
 * The 'ies' must go first: 'batteries' becomes 'battery', where dropping the 's' alone would leave
 * 'batterie'.
 */
const singular = (word: string) => word.replace(/ies$/, 'y').replace(/s$/, '');
const wordsOf = (text: string) => simplify(text).split(' ').map(singular);

/** What a question is about, without the words that ask. */
export const searchTermIn = (text: string) =>
  text
    .split(' ')
    .filter(word => !FILLERS.has(word))
    .map(word => (Object.hasOwn(IN_ENGLISH, word) ? IN_ENGLISH[word] : word))
    .join(' ');

/** The items whose name and department hold all the words. */
export function search(term: string) {
  const wanted = wordsOf(term);
  return items.filter(item => {
    const words = wordsOf(`${titleOf(item)} ${item.department.name}`);
    // An empty term finds nothing. Words match whole and in any order, so 'batt' does not find a
    // battery.
    return term && wanted.every(word => words.includes(word));
  });
}

type Looking = Pick<Asking, 'company' | 'origin'> & { readonly store: Store };

export const locationsOf = ({ places, department }: Item) =>
  places.map(place => ({
    aisleLocation: nameOfPlace(place),
    modulars: [`${department.number}-${place.section}-${place.position}`],
  }));

const basicsOf = (item: Item, origin: string) => ({
  image: `${pictureUrl(origin, item)}?odnHeight=180`,
  productType: 'REGULAR',
  canonicalUrl: `https://www.korvani.example/ip/${item.itemNumber}`,
});

function inStore(item: Item, { company, store, origin }: Looking) {
  // The quantities and the bins both start from this one reading of the stock.
  const { onHand, salesFloor, backroom } = company.stock.of(item, store);
  return {
    ...basicsOf(item, origin),
    id: String(item.itemNumber),
    upc: upcOf(item),
    title: titleOf(item),
    itemNumber: item.itemNumber,
    departmentNumber: item.department.number,
    primaryOfferPrice: { amount: item.price },
    domainBuyCode: 'ONLINE_AND_STORE',
    inventory: { onHandQuantity: onHand, salesFloorQuantity: salesFloor, backRoomQuantity: backroom },
    countMismatchWarningFlag: !!company.counts.waitingFor(item, store),
    itemSalesFloorLocations: locationsOf(item),
    itemBackroomLocations: binsOf(item, backroom).map(({ aisle, rack, slot }) => `${aisle}/${rack}/${slot}`),
  };
}

/** Whole cases are sold online only, by the maker. */
function online(item: Item, { origin }: Looking) {
  // Five percent off the single price: twelve at 3.00 come to 34.20, just short of free shipping.
  const amount = toCents(item.price * item.casePack * 0.95);
  return {
    ...basicsOf(item, origin),
    id: item.caseGtin,
    title: `${titleOf(item)} (case of ${item.casePack})`,
    primaryOfferPrice: { amount },
    domainBuyCode: 'ONLINE_ONLY',
    primarySeller: { partnerDisplayName: `${item.brand} Direct` },
    freeShipping: amount >= 35,
  };
}

/** Both kinds of one page. The app reads the kind of the tab that asked. */
export function pageOf(found: readonly Item[], term: string, page: number, looking: Looking) {
  const part = found.slice(page * PAGE_SIZE, (page + 1) * PAGE_SIZE);
  // The link names the coming page, counted from 0 as here: page 0 links to page=1, the items 11
  // to 20.
  const query = new URLSearchParams({ query: term, storeNbr: looking.store.number, page: String(page + 1) });
  // A full last page gets no link: with 20 items found, page 0 has one (20 > 10) and page 1 has
  // none (20 > 20).
  const nextPage = found.length > (page + 1) * PAGE_SIZE ? `/item-lookup?${query}` : undefined;
  return {
    items: part.map(item => inStore(item, looking)),
    nextPageStore: nextPage,
    onlineGmItems: part.map(item => online(item, looking)),
    nextPageOnlineGm: nextPage,
  };
}

/**
 * The totals count all that was found, while the rows are the first ten at most.
 */
export const itemLocation = (found: readonly Item[], searchTerm: string, looking: Looking): Message => ({
  type: 'ITEM_LOCATION',
  storeNbr: Number(looking.store.number),
  searchTerm,
  totalInStore: found.length,
  totalOnlineGm: found.length,
  ...pageOf(found, searchTerm, 0, looking),
});
