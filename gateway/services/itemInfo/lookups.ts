/*
 * Turns identifiers into catalogue items and answers with their description, price, stock, picture
 * or product id. Each route here passes its identifier through itemOf, which the neighbouring
 * modules use too. New items are found like others, but their price, picture and product id are
 * withheld.
 */
import { type Company, findItem, type Item, pictureUrl } from '../../company';
import type { Desk, SignedRequest } from '../../desk';
import { type ItemRoute, notFound, STORE, toHundredths, wrongInput } from './access';
import { alertsOf } from './alerts';
import { inTransitQtyOf } from './orders';
import { specialCaseOf, unitOf } from './specialCases';

/**
 * Checks the form before the catalogue, so that letters or 15 digits are wrong input, while a
 * well-formed number without an item is not found. A missing identifier counts as malformed.
 */
export function itemOf(identifier = '') {
  if (!/^\d{1,14}$/.test(identifier)) throw wrongInput('The identifier is no UPC, PLU, GTIN or item number');
  const item = findItem(identifier);
  if (!item) throw notFound();
  return item;
}

/**
 * Gives undefined for a new item, so callers must allow for a missing picture.
 */
export const pictureOf = (item: Item, { origin }: SignedRequest) =>
  specialCaseOf(item).isNew ? undefined : pictureUrl(origin, item);

/**
 * Matches whole words with this capitalisation: "Rosemary" is no colour, and a name with both
 * Black and Gold gives whichever comes first.
 */
const COLOR = /\b(White|Black|Gold|Sky|Rose)\b/;

/**
 * The item counts as its own prime item, so the prime fields repeat its own numbers. Dropping the
 * check digit turns 079990920018 into 07999092001.
 */
const basicInfoOf = (item: Item) => ({
  gtin: item.upc,
  gtin14: item.gtin,
  primeGtin14: item.gtin,
  primeGtinWithoutCheckDigit: item.upc.slice(0, -1),
  itemNumber: item.itemNumber,
  primeItemNumber: item.itemNumber,
  replenishGroupNumber: item.replenishmentGroupNumber,
  itemDescription: item.name,
  departmentNumber: item.department.number,
  departmentDescription: item.department.name,
  retailUOM: unitOf(item),
  size: item.size,
  color: COLOR.exec(item.name)?.[0],
});

/**
 * A price of 10 and a cost of 7 give a gross profit of 3 and a margin of 30 percent. On rollback
 * or clearance the former price is a fifth higher, rounded up to a whole amount: 10 + 2 = 12.
 */
function pricingOf(item: Item) {
  const { isNew, alerts = [] } = specialCaseOf(item);
  if (isNew) return {};
  const grossProfit = toHundredths(item.price - item.cost);
  const isReduced = alerts.some(alert => /ROLLBACK|CLEARANCE/.test(alert));
  return {
    sellPrice: item.price,
    grossProfit,
    margin: Number(((100 * grossProfit) / item.price).toFixed(1)),
    wasPrice: isReduced ? toHundredths(item.price + Math.ceil(item.price / 5)) : undefined,
  };
}

/** What an item is, costs and looks like. */
export function addLookups(route: ItemRoute, { clock }: Desk, { stock }: Company) {
  route('GET', `/info/api/v2/itemInfoLight${STORE}/itemIdentifiers/:identifier`, ({ params }) => {
    const item = itemOf(params.identifier);
    const alerts = alertsOf(item, 'item', clock.now());
    return {
      data: {
        basicInfo: basicInfoOf(item),
        pricing: pricingOf(item),
        inventory: { casePack: item.casePack },
        alerts,
      },
    };
  });

  route('GET', `/info/api/v4${STORE}/itemIdentifiers/:identifier`, ({ params }, store) => {
    const item = itemOf(params.identifier);
    // The quantity on hand depends on the store, the one in transit on the item alone.
    const inventory = { onHandQty: stock.of(item, store).onHand, inTransitQty: inTransitQtyOf(item) };
    return {
      data: { basicInfo: basicInfoOf(item), inventory, alerts: alertsOf(item, 'additional', clock.now()) },
    };
  });

  route('GET', `/info/api/v2/itemInfoImage${STORE}/itemIdentifiers/:identifier`, request => ({
    data: { basicInfo: { primaryProductImageURL: pictureOf(itemOf(request.params.identifier), request) } },
  }));

  route('GET', `/ecomm/api/v2${STORE}/gtin14/:gtin/productId`, ({ params }) => {
    const item = itemOf(params.gtin);
    // The item exists in the catalogue here, but a new one is answered as if it did not.
    if (specialCaseOf(item).isNew) throw notFound();
    // Item 400000123 has product id "123".
    return { data: { productId: String(item.itemNumber - 400_000_000) } };
  });
}
