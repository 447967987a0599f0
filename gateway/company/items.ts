import { between, chance } from './dice';
import type { Shape } from './pictures';
import { RANGES, type Range } from './ranges';
import { type Store, stores } from './stores';

export interface Department {
  readonly number: number;
  readonly name: string;
}

/** Where an item stands on the sales floor; people say "A3-2" for zone, aisle and section. */
export interface Place {
  readonly zone: string;
  readonly aisle: number;
  readonly section: number;
  readonly position: number;
}

export interface Item {
  /** Nine digits. */
  readonly itemNumber: number;
  /** UPC-A: twelve digits, the last a check digit. */
  readonly upc: string;
  /** The UPC in fourteen digits. */
  readonly gtin: string;
  /** The fourteen digits on a case of them. */
  readonly caseGtin: string;
  /** The UPC-A on its shelf label: "40", the item number, a check digit. */
  readonly shelfLabel: string;
  readonly replenishmentGroupNumber: number;
  /** With the brand, without the size. */
  readonly name: string;
  readonly brand: string;
  readonly size: string;
  readonly department: Department;
  /** In dollars. */
  readonly price: number;
  readonly cost: number;
  readonly casePack: number;
  readonly shelfCapacity: number;
  /** Its own shelf first; some items also stand on a display. */
  readonly places: readonly [Place, ...Place[]];
  readonly usualDailySales: number;
  readonly shape: Shape;
}

export function withCheckDigit(digits: string) {
  const sum = [...digits].reverse().reduce((total, digit, at) => total + Number(digit) * (at % 2 ? 1 : 3), 0);
  return digits + ((10 - (sum % 10)) % 10);
}

function itemsOf({ number, name: departmentName, zone, firstAisle, casePack, brand, products }: Range) {
  const department = { number, name: departmentName };
  return products.map(([name, size, price, shape], index): Item => {
    const serial = number * 1000 + index + 1;
    const itemNumber = 570_000_000 + serial;
    const digits = `079990${String(serial).padStart(5, '0')}`;
    const shelf = {
      zone,
      aisle: firstAisle + Math.floor(index / 4),
      section: 1 + (index % 4) * 2,
      position: between(1, 24, 'position', serial),
    };
    const display = { zone: 'F', aisle: between(1, 4, 'display', serial), section: 1, position: index + 1 };
    return {
      itemNumber,
      upc: withCheckDigit(digits),
      gtin: withCheckDigit(`00${digits}`),
      caseGtin: withCheckDigit(`10${digits}`),
      shelfLabel: withCheckDigit(`40${itemNumber}`),
      replenishmentGroupNumber: 31_000_000 + serial,
      name: `${brand} ${name}`,
      brand,
      size,
      department,
      price,
      cost: Math.round(price * between(62, 82, 'cost', serial)) / 100,
      casePack,
      shelfCapacity: casePack * between(2, 3, 'capacity', serial),
      places: index % 5 === 0 ? [shelf, display] : [shelf],
      usualDailySales: Math.ceil(between(8, 30, 'sales', serial) / Math.sqrt(price)),
      shape,
    };
  });
}

export const items: readonly Item[] = RANGES.flatMap(itemsOf);

export const departments: readonly Department[] = [...new Set(items.map(item => item.department))];

const significant = (code: string | number) => String(code).trim().replace(/^0+/, '');

const byCode = new Map(
  items.flatMap(item =>
    [item.upc, item.caseGtin, item.shelfLabel]
      .flatMap(code => [code, code.slice(0, -1)])
      .concat(String(item.itemNumber))
      .map(code => [significant(code), item] as const),
  ),
);

/** By item number, or by UPC, GTIN, case or shelf label, with or without check digit and leading zeros. */
export const findItem = (code: string | number) => byCode.get(significant(code));

export const findDepartment = (number: string | number) =>
  departments.find(department => department.number === Number(number));

/** What a store sells of it on a whole day ("YYYY-MM-DD"). Weekends are busier. */
export function unitsSold(item: Item, day: string, store: Store = stores.supercenter) {
  const isWeekend = new Date(day).getUTCDay() % 6 === 0;
  const luck = 0.5 + chance('sold', item.itemNumber, day, store.number);
  return Math.round(item.usualDailySales * luck * (isWeekend ? 1.4 : 1));
}

export const ITEM_PICTURES = '/pictures/items';

/** A PNG that anybody may fetch. `origin` is the request's. */
export const pictureUrl = (origin: string, item: Item) => `${origin}${ITEM_PICTURES}/${item.upc}.png`;
