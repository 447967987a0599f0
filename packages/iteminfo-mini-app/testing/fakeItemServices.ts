/*
 * Lets tests run the mini app against a fake server and scanner. A test registers its answers,
 * opens the app, then scans or presses and looks at the screen. Those three steps end in `settle`,
 * so answers that are ready have arrived when they return. `holdAnswer` delays an answer, to test
 * what happens while it is awaited.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { aUser, fakeScanner, fakeServer } from '@velmora/platform/testing';
import { renderMiniApp, type Situation } from '@velmora/ui-components/testing';
import type { ComponentType } from 'react';
import { ItemInfoMiniApp } from '..';

/**
 * The weighted digits of the two codes add up to 110 and 100, so both pass `isUpc`. The items
 * share no number, which keeps their answers apart.
 */
export const CEREAL = { upc: '079990920018', name: 'Oat Cereal', number: 11, group: 21 };
export const MILK = { upc: '079990900010', name: 'Whole Milk', number: 12, group: 22 };

type Item = typeof CEREAL;

/**
 * The aisle goes into three fields, so shelves in different aisles stay distinct: "3" gives
 * "sgln-3" and "A3-2".
 */
export const aShelf = (aisle = '3', mods: object[] = [{ position: 7, capacityCnt: 12 }]) => ({
  zone: 'A',
  aisle,
  section: '2',
  sgln195: `sgln-${aisle}`,
  displayName: `A${aisle}-2`,
  locationType: 'Modular',
  mods,
});

/**
 * A backroom of 0 gives an empty list, not an entry with quantity 0.
 */
export const locationsAnswer = (salesFloorLocations: object[], backroom = 0, alerts: object[] = []) => ({
  data: {
    availabilityEnvelope: {
      availability: { backroomAvailability: backroom ? [{ aisle: '7', quantity: backroom }] : [] },
    },
    locationEnvelope: { locations: { salesFloorLocations, fillOutQty: 12 } },
    alerts,
  },
});

export function serveItem(
  { upc, name, number, group }: Item,
  { onHandQty = 5, shelves = [aShelf()], backroom = 0 } = {},
) {
  // The identifiers derive from one code: 079990920018 becomes 00079990920018 with fourteen digits
  // and 07999092001 without its check digit.
  const basicInfo = {
    gtin: upc,
    gtin14: `00${upc}`,
    primeGtin14: `00${upc}`,
    primeGtinWithoutCheckDigit: upc.slice(0, -1),
    itemDescription: name,
    itemNumber: number,
    primeItemNumber: number,
    replenishGroupNumber: group,
    departmentNumber: 92,
    retailUOM: 'EA',
  };
  fakeServer.answer(`/itemIdentifiers/${upc}`, {
    data: { basicInfo, pricing: { sellPrice: 3.5, margin: 30 }, inventory: { onHandQty } },
  });
  // The closing `&` ends the number, so group 21 does not match 210.
  fakeServer.answer(`replenishGroupNumber=${group}&`, locationsAnswer(shelves, backroom));
  fakeServer.answer(`/primeItemNumbers/${number}`, { data: {} });
}

export function serveStore() {
  const serviceList = ['itemInfo', 'sectionWork', 'zra', 'print'].map(name => ({
    name,
    matchUrl: `https://${name}.test`,
  }));
  fakeServer.answer('/discovery/', { endpoints: { serviceList } });
  serveItem(CEREAL);
  serveItem(MILK);
}

/** Lets every answer that is ready arrive. */
export const settle = () => act(() => new Promise<void>(resolve => setImmediate(resolve)));

/** Holds the answers to an address back. Gives the way to let them go. */
export function holdAnswer(matcher: string | RegExp) {
  // Each request adds its own resolver, so one release answers all that wait, with the same
  // answer.
  const waiting: ((answer: unknown) => void)[] = [];
  fakeServer.answer(matcher, () => new Promise(resolve => waiting.push(resolve)));
  return async (answer: unknown) => {
    // A release before any request would silently do nothing, so the test fails here instead.
    if (waiting.length === 0) throw new Error(`Nothing waits for ${matcher}`);
    for (const resolve of waiting) resolve(answer);
    await settle();
  };
}

export async function scan(code: string) {
  act(() => fakeScanner.pullTrigger(code));
  await settle();
}

export async function press(text: string) {
  // Of several equal texts the last one rendered is pressed. If there is none, `getAllByText`
  // throws.
  fireEvent.press(screen.getAllByText(text).at(-1) as never);
  await settle();
}

let users = 0;

/** Opens the mini app on the store network. Each test has a user of its own, and so its own discovery. */
export async function openItemInfo(
  params?: object,
  situation: Situation = {},
  routes?: Record<string, ComponentType>,
) {
  users += 1;
  const user = aUser({ userId: `user${users}`, ...situation.user });
  // `situation` follows the defaults, so a `config` given there replaces this one whole. `user`
  // comes last, or the spread would put back a user without the generated id.
  const rendered = await renderMiniApp(ItemInfoMiniApp, {
    networkType: 'Internal',
    config: { itemInfo: { enableStoreMap: false } },
    params: params && { screen: 'item_info_information', params },
    routes,
    ...situation,
    user,
  });
  await settle();
  return { ...rendered, user };
}
