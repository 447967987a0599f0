/*
 * Runs the app against a fake server, scanner and device, and checks how items are looked up and
 * what the screen shows. Each test starts from serveStore, then overrides single answers with
 * fail, answer or holdAnswer; a held answer lets a test place a late reply exactly where it wants
 * it. The expectations cover the screen, the requests that went out and the item_info state. The
 * last group follows the paging of the history.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { aUser, fakeDevice, fakeScanner, fakeServer } from '@velmora/platform/testing';
import { playNetwork, signInAs } from '@velmora/ui-components/testing';
import {
  CEREAL,
  holdAnswer,
  MILK,
  openItemInfo,
  press,
  scan,
  serveStore,
  settle,
} from '../testing/fakeItemServices';
import { scanner } from './scanning';

beforeEach(serveStore);

const shownName = () => screen.getByTestId('item-name').props.children;
const LIGHT = '/itemInfoLight/';

test('a scan shows name and price after one round trip, and the next item needs no discovery', async () => {
  await openItemInfo();
  // With these answers held back, the name and the price have to come from the light lookup.
  holdAnswer(/\/v4\/|itemInfoImage/);
  await scan(CEREAL.upc);
  expect(shownName()).toBe(CEREAL.name);
  expect(screen.getByText('$3.50/ea')).toBeOnTheScreen();

  await scan(MILK.upc);
  expect(shownName()).toBe(MILK.name);
  // Two items were looked up, but the service addresses were discovered once and reused.
  expect(fakeServer.requests('/discovery/')).toHaveLength(1);
  expect(fakeServer.requests(LIGHT)[1]?.headers).toMatchObject({
    barcodetype: 'LABEL-TYPE-UPCA',
    site_id: '100',
  });
});

test('a typed search takes digits only', async () => {
  await openItemInfo();
  fireEvent.press(screen.getByTestId('header-search-icon'));
  const field = screen.getByTestId('searchBarTextInput');
  // At a person's pace: all at once, it would be a scan.
  let now = Date.now();
  // Each reading of the clock moves it on by one second, so two changes of text can't pass for a
  // burst from a scanner.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => (now += 1000));
  // The second text ends in an x. The milk is found below only if that letter is dropped before
  // the request.
  for (const text of [MILK.upc, `${MILK.upc}x`]) fireEvent.changeText(field, text);
  fireEvent(field, 'submitEditing');
  clock.mockRestore();
  await settle();

  expect(shownName()).toBe(MILK.name);
  expect(fakeServer.requests(LIGHT)[0]?.headers.barcodetype).toBe('USER_INPUT');
});

// Each row gives the status, the body, the message and whether a retry is offered. An unknown item
// or an unsupported barcode would fail again, so those two rows offer none. A 200 whose data is an
// empty array has to count as a failure too.
test.each([
  [404, { error: { name: 'SL300' } }, /not able to find the item/, false],
  [400, { error: { name: 'UL100' } }, /barcode that is not supported/, false],
  ['unreachable', undefined, /lost connection/, true],
  ['timeout', undefined, /lost connection/, true],
  [500, undefined, /technical issue/, true],
  [200, { data: [] }, /technical issue/, true],
] as const)('a lookup that ends in %s %j says so', async (status, body, text, canRetry) => {
  // This has to come before opening, because opening with a UPC starts the lookup at once.
  fakeServer.fail(LIGHT, status, body);
  await openItemInfo({ upc: CEREAL.upc });

  expect(screen.getByText(text)).toBeOnTheScreen();
  // The inventory belongs to the part of the screen that is shown only when the lookup has
  // succeeded.
  expect(screen.queryByText('Inventory')).toBeNull();
  expect(screen.queryByText('Try again') !== null).toBe(canRetry);
});

test('being offline at discovery is told as such, and trying again discovers anew', async () => {
  fakeServer.fail('/discovery/', 'unreachable');
  await openItemInfo({ upc: CEREAL.upc });
  expect(screen.getByText(/lost connection/)).toBeOnTheScreen();

  // Discovery answers again from here on. The retry finds the item only if the failed discovery
  // wasn't kept.
  serveStore();
  await press('Try again');
  expect(shownName()).toBe(CEREAL.name);
});

test('scanned text stays one segment of the path', async () => {
  await openItemInfo();
  await scan('../../outs?x=1#');
  // Slashes, the question mark, the equals sign and the hash are encoded, as in %2F for a slash.
  // Unencoded, the text would climb out of its place in the path and add a query.
  expect(fakeServer.requests(LIGHT)[0]?.url).toMatch(/itemIdentifiers\/\.\.%2F\.\.%2Fouts%3Fx%3D1%23$/);
});

test('late answers about one item never reach the next', async () => {
  // Two lookups of the cereal stay open here, one by item number and one by replenishment group,
  // to be answered after the milk is on screen.
  const answerCarry = holdAnswer(`/replenishment/api/v2/stores/100/primeItemNumbers/${CEREAL.number}`);
  const answerHistory = holdAnswer(`/replenishGroupNumbers/${CEREAL.group}`);
  const { store } = await openItemInfo({ upc: CEREAL.upc });
  await press('Item History');

  // The milk's own full answer is held as well, so it can't cover up something the cereal's late
  // answers wrote.
  holdAnswer(`/v4/countries/US/stores/100/itemIdentifiers/${MILK.upc}`);
  await scan(MILK.upc);
  await answerCarry({ data: { alerts: [{ alertType: 'RECALL' }] } });
  await answerHistory({ data: { items: { '2027-03-02': [{ eventType: 'SALE' }] } } });

  expect(shownName()).toBe(MILK.name);
  expect(screen.queryByText(/Item recall/)).toBeNull();
  // The state is checked besides the screen, because wrong history could sit there without being
  // shown.
  expect(store.getState().item_info?.itemHistory.data).toEqual([]);
});

test('the next scan gives up the lookups of the item before, and not what was reported of it', async () => {
  // Requests have to be still open when the milk is scanned, or there would be nothing to give up.
  holdAnswer('/outs/');
  holdAnswer(/dayOffset|itemInfoImage/);
  await openItemInfo({ upc: CEREAL.upc });
  await press('Item History');
  await press('Item out of stock');
  await scan(MILK.upc);

  // True means aborted and false means still wanted; undefined means that the request was made
  // without a signal.
  const isGivenUp = (matcher: string) => fakeServer.requests(matcher).map(({ signal }) => signal?.aborted);
  expect(isGivenUp('dayOffset')[0]).toBe(true);
  // The first image request was the cereal's and the second is the milk's, which must go on.
  expect(isGivenUp('itemInfoImage')).toEqual([true, false]);
  // A reported out carries no signal, so moving on to the next item can't cancel it.
  expect(isGivenUp('/outs/')).toEqual([undefined]);
});

test('the next person sees nothing of the former one’s item', async () => {
  const answer = holdAnswer(LIGHT);
  const { currentRoute, store } = await openItemInfo();
  await scan(CEREAL.upc);
  // The sign-in happens while the former person's lookup is open, and its answer follows on the
  // next line.
  act(() => signInAs(aUser({ userId: 'next', qin: '2', siteId: '205' })));
  await answer({ data: { basicInfo: { itemDescription: CEREAL.name } } });

  expect(currentRoute()?.name).toBe('item_info_landing');
  expect(store.getState().item_info?.itemInfo.success).toBe(false);
  // The latest discovery asks for the new person's own store, so the former addresses are not
  // reused.
  expect(fakeServer.requests('/discovery/').at(-1)?.url).toMatch(/stores\/205\/users\/next$/);
});

test('scan after scan leaves no listener and no state behind', async () => {
  const subscribe = jest.spyOn(scanner, 'addListener');
  const { store } = await openItemInfo();
  await scan(MILK.upc);
  // Measured with the milk on screen. The loop below ends on the milk too, at count 19, so equal
  // lengths mean that nothing has piled up.
  const size = JSON.stringify(store.getState().item_info).length;
  const subscriptions = subscribe.mock.calls.length;

  for (let count = 0; count < 20; count++) await scan(count % 2 ? MILK.upc : CEREAL.upc);

  // One lookup before the loop and twenty within it.
  expect(fakeServer.requests(LIGHT)).toHaveLength(21);
  expect(subscribe).toHaveBeenCalledTimes(subscriptions);
  expect(JSON.stringify(store.getState().item_info)).toHaveLength(size);
  screen.unmount();
  // Unmounting has to stop the scanner and also put the item's state back to its initial None.
  expect(fakeScanner.isListening()).toBe(false);
  expect(store.getState().item_info?.itemInfo.itemDescription).toBe('None');
});

test('outside the store the camera scans, and its headers stay after a move inside', async () => {
  await openItemInfo(undefined, { networkType: 'External' });
  act(() => fakeScanner.showToCamera('04252614', 'UPC E'));
  await settle();
  // The eight digits of the UPC E are looked up without the leading zero and the last digit.
  expect(fakeServer.requests(LIGHT)[0]?.url).toMatch(/\/425261$/);
  // The landing page lost focus when the item opened, and with that its camera view was unmounted.
  expect(fakeScanner.isCameraOpen()).toBe(false);

  act(() => playNetwork({ networkType: 'Internal' }));
  await scan(MILK.upc);
  // The move inside triggers a second discovery, and only that one goes to the internal address.
  expect(fakeServer.requests('/discovery/').map(({ url }) => url.includes('/internal/'))).toEqual([
    false,
    true,
  ]);
  // The device is still a BYOD one after the move, so its requests keep these headers on the
  // internal network.
  expect(fakeServer.requests(LIGHT)[1]?.headers).toMatchObject({
    isbyod: 'true',
    'kv_sec.key_version': '1',
    'kv_consumer.id': 'd5b7f9d1-b3f5-4e0a-94c6-a8e0c2a4c6e8',
  });
  // The headers are used for requests but must not turn up in what the device logs.
  expect(JSON.stringify(fakeDevice.logs)).not.toMatch(/kv_consumer|Bearer|areyes@/);
});

test('back leads to the assistant that opened the screen, also after further scans', async () => {
  // These go back unchanged, so the assistant gets the cereal it asked about although the milk was
  // scanned last.
  const returnParams = { item: { upc: CEREAL.upc } };
  const { openedElsewhere } = await openItemInfo({ upc: CEREAL.upc, returnTo: 'ask-dunmere', returnParams });
  await scan(MILK.upc);
  fireEvent.press(screen.getByTestId('header-back-icon'));

  expect(openedElsewhere).toMatchObject([
    { name: 'askDunmere', params: { screen: 'Main', params: { screen: 'Chat', params: returnParams } } },
  ]);
});

// The home office sees the margin unless its privilege or the whole feature is switched off. A
// store user sees it only in the row where the configuration grants it by default.
test.each([
  ['store', {}, false],
  ['Homeoffice', {}, true],
  ['Homeoffice', { homeOfficeElevatedPrivileges: false }, false],
  ['store', { rbacDefaultProfitMargin: true }, true],
  ['Homeoffice', { enableProfitMargin: false }, false],
])('a user of the domain %s under %j sees the margin: %s', async (domain, itemInfo, sees) => {
  await openItemInfo({ upc: CEREAL.upc }, { user: { domain }, config: { itemInfo } });
  expect(screen.queryByText('Profit and Margin') !== null).toBe(sees);
});

test('an item without a GTIN has no barcode, and locations without data can be tried again', async () => {
  // The description is an object instead of a text and there is no GTIN. The screen must fall back
  // to None and leave the barcode out, not crash.
  fakeServer.answer(LIGHT, { data: { basicInfo: { itemDescription: { odd: true } } } });
  fakeServer.answer('/locationAvailability/', {});
  await openItemInfo({ upc: CEREAL.upc });
  expect(shownName()).toBe('None');
  expect(screen.queryByLabelText(/barcode/i)).toBeNull();

  serveStore();
  await press('Try again');
  expect(screen.getByTestId('Sales Floor-location')).toHaveTextContent('A3-2');
});

test('without a replenishment group, sales and history say that there are none', async () => {
  // The answer succeeds but names no group, so this has to read as no data and not as an error.
  fakeServer.answer('/info/api/v4/', { data: { basicInfo: {}, inventory: {} } });
  await openItemInfo({ upc: CEREAL.upc });
  await press('Sales');
  await press('Item History');

  expect(screen.getByText(/There is no sales data/)).toBeOnTheScreen();
  expect(screen.getByText(/There is no history data/)).toBeOnTheScreen();
});

test('trying again for the orders shows at once that they load', async () => {
  fakeServer.fail('/orderplan/', 500);
  await openItemInfo({ upc: CEREAL.upc });
  await press('Replenishment');
  // Held so that the retry can't finish, which leaves its loading state on screen for the checks.
  holdAnswer('/info/api/v4/');
  await press('Try again');

  expect(screen.queryByText('Try again')).toBeNull();
  expect(screen.getByText('Arriving next')).toBeOnTheScreen();
});

test('other stores can be checked when this one’s inventory fails', async () => {
  // Only the full lookup fails; the light one still identifies the item, so the offer of other
  // stores can stay.
  fakeServer.fail('/info/api/v4/', 500);
  await openItemInfo({ upc: CEREAL.upc });

  expect(screen.getByText('Try again')).toBeOnTheScreen();
  expect(screen.getByText('Check nearby stores')).toBeOnTheScreen();
});

describe('history', () => {
  // Turns each history request into offset+limit in days: dayLimit=4&dayOffset=2 reads as 2+4.
  const windows = () =>
    fakeServer
      .requests('dayOffset')
      .map(({ url }) => /dayLimit=(\d+)&dayOffset=(\d+)/.exec(url)?.slice(1).reverse().join('+'));

  // The view is as high as its content, so a single event at offset 0 already counts as near the
  // end: 800 + 0 is more than 800 - 320.
  async function scrollToEnd() {
    const size = { height: 800, width: 400 };
    fireEvent.scroll(screen.getByTestId('item-scroll-view'), {
      nativeEvent: { contentOffset: { y: 0 }, layoutMeasurement: size, contentSize: size },
    });
    await settle();
  }

  // Empty pages double the window from 2 to 16 days, while pages that hold unknown events keep it
  // at 2. Both series stop after day 30, since 14 + 16 and 28 + 2 give the same end, and neither
  // needs a scroll.
  test.each([
    ['empty pages in growing windows', undefined, /There is no history data/, ['0+2', '2+4', '6+8', '14+16']],
    [
      'pages without an event that it knows',
      { '2027-03-02': [{ eventType: 'PRICE_CHANGED' }] },
      /No more history data/,
      Array.from({ length: 15 }, (_, page) => `${2 * page}+2`),
    ],
  ])('it loads when opened, and goes through %s', async (_, items, end, expected) => {
    fakeServer.answer('dayOffset', { data: { items } });
    await openItemInfo({ upc: CEREAL.upc });
    // History costs nothing until its section is opened.
    expect(windows()).toEqual([]);

    await press('Item History');
    await screen.findByText(end);
    expect(windows()).toEqual(expected);
  });

  test('a scroll brings one more page, and never steps over a failed one', async () => {
    // The quantity is cut to two decimals and not rounded, so 2.999 has to read 2.99.
    const sales = Array.from({ length: 3000 }, () => ({ eventType: 'SALE', quantity: 2.999 }));
    // Only the first window gets an answer here, so the page at offset 2 fails.
    fakeServer.answer('dayOffset=0', { data: { items: { '2027-03-02': sales } } });
    await openItemInfo({ upc: CEREAL.upc });
    await press('Item History');
    // Of 3000 events only a few are rendered, since the list sits inside the screen's scroll view
    // and has to limit its own rows.
    expect(screen.getAllByText('Quantity: 2.99 ea').length).toBeLessThan(60);

    await scrollToEnd();
    await scrollToEnd();
    expect(screen.getByText('Network error')).toBeOnTheScreen();
    fakeServer.answer('dayOffset=2', { data: { items: { '2027-02-28': sales.slice(0, 1) } } });
    await press('Try again');
    // The second scroll sent nothing after the failure. The last entry is the retry, which repeats
    // offset 2 instead of going on to 4.
    expect(windows()).toEqual(['0+2', '2+2', '2+2']);
  });
});
