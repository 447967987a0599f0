/*
 * Covers the work an associate reports from the item screen: empty shelves, shelf capacities,
 * on-hand counts and printed labels. Reports may be answered after the associate has moved on, so
 * most tests hold an answer, then scan, go back or sign in as someone else before releasing it.
 * The rule they share is that a report belongs to the item, place and person it was made for, and
 * that a failure is told wherever the associate is by then. The outbox's finishSendings stands for
 * waiting until such work is done.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getStore } from '@velmora/global-store';
import { finishSendings } from '@velmora/global-store/outbox';
import { Print, type PrintProps, type PrintResponse } from '@velmora/ivx-print-services-ui';
import { aUser, fakeDevice, fakeServer } from '@velmora/platform/testing';
import { goBack, navigateByName } from '@velmora/shared-navigation';
import { playNetwork, signInAs } from '@velmora/ui-components/testing';
import { View } from 'react-native';
import type { ShelfCapReq } from '../services/wireFormats';
import { iteminfoShelfCapIsLoadingSelector } from '../state/selectors';
import {
  aShelf,
  CEREAL,
  holdAnswer,
  MILK,
  openItemInfo,
  press,
  scan,
  serveItem,
  serveStore,
  settle,
} from '../testing/fakeItemServices';

beforeEach(serveStore);

/**
 * What the on-hand sheet needs to open: the item's counts and two statuses that report nothing
 * pending. Tests that edit a count call this first.
 */
function serveCounts() {
  fakeServer.answer(/\/gtin\/\d+$/, {
    description: CEREAL.name,
    baseRetailUomCode: 'EA',
    salesFloorQuantity: 5,
  });
  fakeServer.answer('/backroom-status', { actionRequired: 'NO_BACKROOM_COUNT' });
  fakeServer.answer('/execution-status', { status: 'NO_PENDING_COUNT_UPDATE' });
}

const bodies = (matcher: string) => fakeServer.requests(matcher).map(({ body }) => body);

describe('out of stock', () => {
  const SENT = 'Out of stock signal sent to ZRA.';
  const NOT_SENT = 'Out of stock signal not sent';

  // The columns are the backroom quantity, the status of the signal, ZRA's answer and the notice.
  // A failed signal decides the notice before anything else. After that, stock in the backroom
  // means the item should be available, and a failed ZRA lookup does not stop the notice from
  // saying sent.
  test.each([
    [0, 200, true, SENT],
    [0, 200, 500, SENT],
    [0, 200, false, 'This item is not managed by ZRA'],
    [4, 200, true, 'This item should be available'],
    [0, 500, true, NOT_SENT],
    [4, 500, true, NOT_SENT],
  ])(
    'with %i in the backroom, a signal answered %i and ZRA saying %s: "%s"',
    async (backroom, status, zra, notice) => {
      serveItem(CEREAL, { backroom });
      // The name says fail, but the status is the row's own, so 200 makes the signal succeed.
      fakeServer.fail('/outs/', status);
      // A number in the table is an HTTP status to reply with, and a boolean is the answer's
      // content.
      fakeServer.answer('/zraconfig/', () => (typeof zra === 'number' ? fakeServer.reply(zra) : zra));
      await openItemInfo({ upc: CEREAL.upc });
      await press('Item out of stock');

      expect(screen.getByText(notice)).toBeOnTheScreen();
      // The signal goes out in each row, even when the notice says that ZRA doesn't manage the
      // item.
      expect(bodies('/outs/')).toMatchObject([
        { items: [{ item: { gtin: CEREAL.upc }, location: { sgln195: 'sgln-3' }, fillOutQuantity: 12 }] },
      ]);
    },
  );

  test('"sent" waits for the signal’s own answer', async () => {
    const answer = holdAnswer('/outs/');
    // ZRA has answered by now, so a notice that appeared early would be relying on that answer
    // alone.
    fakeServer.answer('/zraconfig/', () => true);
    await openItemInfo({ upc: CEREAL.upc });
    await press('Item out of stock');
    expect(screen.queryByText(SENT)).toBeNull();
    await answer({});
    expect(screen.getByText(SENT)).toBeOnTheScreen();
  });

  test('an item in two places takes the aisle label, which a retry does not ask for again', async () => {
    serveItem(CEREAL, { shelves: [aShelf('3'), aShelf('9')] });
    await openItemInfo({ upc: CEREAL.upc });
    await press('Item out of stock');
    // With two shelves the app can't tell which one is empty, so the next scan is taken as the
    // aisle label and not as an item.
    await scan('LOC/A9-2');
    // The label could not be resolved yet. The signal is sent all the same, with an empty place,
    // and fails.
    expect(bodies('/outs/')).toMatchObject([{ items: [{ location: { zoneName: null, sgln195: '' } }] }]);

    // The slash of the label is encoded in the address. From here on both the place and the signal
    // succeed.
    fakeServer.answer('/legacyIDs/LOC%2FA9-2', { sgln195: 'sgln-9', locationName: 'A9-2' });
    fakeServer.answer('/outs/', {});
    await press('Try again');
    // The retry remembers the label, resolves it again and splits A9-2 into zone A, aisle 9 and
    // section 2.
    expect(bodies('/outs/')[1]).toMatchObject({
      items: [{ location: { zoneName: 'A', aisleNumber: '9', sectionNumber: '2' } }],
    });

    // Once the notice is closed, a scan means an item again and no longer a label.
    await press('Got it');
    await scan(MILK.upc);
    expect(screen.getByTestId('item-name')).toHaveTextContent(MILK.name);
  });

  test('a signal that fails after the next scan says so, and names its item', async () => {
    const answer = holdAnswer('/outs/');
    await openItemInfo({ upc: CEREAL.upc });
    await press('Item out of stock');
    // The cereal has one shelf, so its signal went out without a label, and this scan opens the
    // next item.
    await scan(MILK.upc);
    await answer(fakeServer.reply(500));

    expect(screen.getByText(`${CEREAL.name}: Out of stock signal for A3-2 not sent`)).toBeOnTheScreen();
    // A retry on the milk's screen could be mistaken for one about the milk, so the late notice
    // names the cereal and offers none.
    expect(screen.queryByText('Try again')).toBeNull();
  });

  test('a label that is resolved after the next item and its label still signals the out, for its own item', async () => {
    for (const item of [CEREAL, MILK]) serveItem(item, { shelves: [aShelf('3'), aShelf('9')] });
    // The cereal's label stays unresolved while the milk is scanned, reported and sent.
    const answer = holdAnswer('/legacyIDs/LOC-A9-2');
    fakeServer.answer('/legacyIDs/LOC-A3-2', { sgln195: 'sgln-3', locationName: 'A3-2' });
    fakeServer.answer('/outs/', {});
    await openItemInfo({ upc: CEREAL.upc });
    for (const [upc, label] of [
      [CEREAL.upc, 'LOC-A9-2'],
      [MILK.upc, 'LOC-A3-2'],
    ] as const) {
      await scan(upc);
      await press('Item out of stock');
      await scan(label);
    }
    await answer({ sgln195: 'sgln-9', locationName: 'A9-2' });

    // The milk's signal is first because its label was found first. The cereal's follows with its
    // own GTIN and aisle 9, although the milk is on screen.
    expect(bodies('/outs/')).toMatchObject([
      { items: [{ item: { gtin: MILK.upc }, location: { aisleNumber: '3', sgln195: 'sgln-3' } }] },
      { items: [{ item: { gtin: CEREAL.upc }, location: { aisleNumber: '9', sgln195: 'sgln-9' } }] },
    ]);
    expect(screen.queryByText(NOT_SENT)).toBeNull();
  });

  test('each empty place of an item is reported, and one that fails disturbs no other', async () => {
    serveItem(CEREAL, { shelves: ['3', '9', '12'].map(aisle => aShelf(aisle)) });
    for (const aisle of ['3', '12'])
      fakeServer.answer(`/legacyIDs/LOC-A${aisle}-2`, { locationName: `A${aisle}-2` });
    // Aisle 9 is the slow one: its label is held, while aisles 3 and 12 resolve at once.
    const findNine = holdAnswer('/legacyIDs/LOC-A9-2');
    const answer = holdAnswer('/outs/');
    await openItemInfo({ upc: CEREAL.upc });
    for (const label of ['LOC-A3-2', 'LOC-A9-2']) {
      await press('Item out of stock');
      await scan(label);
      await press('Got it');
    }
    // The third report is waiting for its label when the first one fails, and that failure must
    // not end the waiting.
    await press('Item out of stock');
    await answer(fakeServer.reply(500));
    expect(screen.getByText(`${CEREAL.name}: Out of stock signal for A3-2 not sent`)).toBeOnTheScreen();

    await scan('LOC-A12-2');
    await findNine({ locationName: 'A9-2' });
    // The order is that in which the places were found, so aisle 12 overtakes aisle 9.
    expect(bodies('/outs/')).toMatchObject(
      ['3', '12', '9'].map(aisleNumber => ({ items: [{ location: { aisleNumber } }] })),
    );
  });

  // The first row lets the sign-out wait for finishSendings, and the out is sent. In the second
  // the sign-out comes at once, and the out must be dropped.
  test.each([
    ['waits, when its associate asks for it', finishSendings, 1],
    ['that is forced sends nothing in the next person’s name', async () => true, 0],
  ])('while an out’s label is looked up, a sign-out %s', async (_, mayLeave, sent) => {
    serveItem(CEREAL, { shelves: [aShelf('3'), aShelf('9')] });
    const findPlace = holdAnswer('/legacyIDs/');
    fakeServer.answer('/outs/', {});
    await openItemInfo({ upc: CEREAL.upc });
    await press('Item out of stock');
    await scan('LOC-A9-2');
    // Not awaited, because in the first row it can't resolve before the label is found further
    // down.
    void mayLeave().then(() => act(() => signInAs(aUser({ userId: 'next', qin: '2' }))));
    await settle();
    await findPlace({ locationName: 'A9-2' });

    expect(bodies('/outs/')).toHaveLength(sent);
  });

  test('an out that still asks where to go when someone else signs in is not sent as theirs', async () => {
    await openItemInfo({ upc: CEREAL.upc });
    // Held before the network changes, so the discovery caused by that change stays open and the
    // out has no address to go to.
    const findService = holdAnswer('/discovery/');
    act(() => playNetwork({ networkType: 'External' }));
    await press('Item out of stock');
    // Gives the next person a working discovery, while the former one's answer is still held.
    serveStore();
    act(() => signInAs(aUser({ userId: 'next', qin: '2' })));
    await settle();
    // The former person's address arrives after the sign-in. Sending the out now would put the new
    // person's name to it.
    await findService({});

    expect(fakeServer.requests('/discovery/').at(-1)?.url).toContain('next');
    expect(bodies('/outs/')).toEqual([]);
  });
});

describe('shelf capacity', () => {
  // Builds the server's reply from pairs, so [3, true] says that position 3 was saved.
  const outcomes = (...list: [number, boolean][]) => ({
    data: { outcomes: list.map(([position, successful]) => ({ position, successful })) },
  });

  // Raises position 3 from 6 to 7 with the button and position 5 from 8 to 20 by typing, then
  // submits. The third entry has no position: it is listed with dashes and is not sent.
  async function raiseBothAndSubmit() {
    const mods = [{ position: 3, capacityCnt: 6 }, { position: 5, capacityCnt: 8 }, { capacityCnt: 1 }];
    serveItem(CEREAL, { shelves: [aShelf('3', mods)] });
    await openItemInfo({ upc: CEREAL.upc });
    await press('View all locations');
    expect(screen.getByText('Position: --')).toBeOnTheScreen();
    await press('Edit shelf cap');
    fireEvent.press(screen.getByLabelText('QuantityIncrementBtn-0'));
    // Looked up anew at each use, so a render in between can't leave a stale field.
    const field = () => screen.getAllByLabelText('quantityLabelCurrentCount')[1] as never;
    fireEvent.changeText(field(), '20');
    await press('Submit');
  }

  test('only the failed positions go out again, and success closes the sheet once', async () => {
    fakeServer.answer('/shelfCapEdit', outcomes([3, true], [5, false]));
    await raiseBothAndSubmit();
    expect(screen.getByText(/for position 5\. Try submitting again/)).toBeOnTheScreen();

    fakeServer.answer('/shelfCapEdit', outcomes([5, true]));
    await press('Resubmit');
    const five = { position: 5, capacity: 20 };
    // The first request carries both edits. The second leaves out position 3, which the server has
    // already saved.
    expect(bodies(`/${CEREAL.upc}/shelfCapEdit`)).toMatchObject([
      { positionEdits: [{ position: 3, capacity: 7 }, five] },
      { positionEdits: [five] },
    ]);
    expect(screen.getByText('Shelf cap qty updated for location A3-2')).toBeOnTheScreen();
    // One load on opening and one after the success; the partly failed attempt brought no reload
    // of its own.
    expect(fakeServer.requests('/locationAvailability/')).toHaveLength(2);
  });

  test('on a phone, a scan into a capacity looks up the next item, and changes nothing of this one', async () => {
    serveItem(CEREAL, { shelves: [aShelf('3', [{ position: 3, capacityCnt: 6 }])] });
    await openItemInfo({ upc: CEREAL.upc });
    await press('View all locations');
    await press('Edit shelf cap');
    const field = screen.getByLabelText('quantityLabelCurrentCount');

    // Starts a second later, so the first digit doesn't join on to anything that was entered
    // before.
    let now = Date.now() + 1000;
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => now);
    for (const digit of MILK.upc) {
      // Digits 10 ms apart are faster than typing, which is how the app tells a scan that arrives
      // as key presses in a field.
      now += 10;
      fireEvent.changeText(field, field.props.value + digit);
    }
    fireEvent(field, 'submitEditing', { nativeEvent: {} });
    clock.mockRestore();
    await settle();

    // Nothing was saved for the cereal, and the closed sheet shows that the digits were taken as a
    // search.
    expect(fakeServer.requests('/shelfCapEdit')).toHaveLength(0);
    expect(screen.queryByLabelText('quantityLabelCurrentCount')).toBeNull();
  });

  test('a lost connection keeps the changes', async () => {
    // No answer is set for the capacity edit here, so the request fails as a whole.
    await raiseBothAndSubmit();
    expect(screen.getByText("We're unable to process your request.")).toBeOnTheScreen();
    await press('Try again');
    // No position was confirmed, so the retry has to send both edits again, exactly as before.
    expect(bodies('/shelfCapEdit')[1]).toEqual(bodies('/shelfCapEdit')[0]);
  });

  // With a 500 nothing was saved, and both positions are named. With a partial answer only the
  // refused position 5 is.
  test.each([
    [
      'its sheet was closed',
      () => fireEvent.press(screen.getByLabelText('Close')),
      fakeServer.reply(500),
      '3, 5',
    ],
    ['its associate went back', () => act(() => goBack()), outcomes([3, true], [5, false]), '5'],
  ])('an edit that fails after %s tells what was not saved', async (_, leave, reply, positions) => {
    const answer = holdAnswer('/shelfCapEdit');
    await raiseBothAndSubmit();
    leave();
    // The page slides away first.
    await waitFor(() => expect(iteminfoShelfCapIsLoadingSelector(getStore().getState())).toBe(false));
    await answer(reply);

    // The notice carries the item and the place, because the sheet that would have shown them is
    // gone.
    const notice = `${CEREAL.name}, A3-2: Unable to change the shelf cap qty for position ${positions}. Try submitting again.`;
    expect(screen.getByText(notice)).toBeOnTheScreen();
  });

  test('edits of one place are sent in turn, and what is saved late shows in the list', async () => {
    serveItem(CEREAL, { shelves: [aShelf('3', [{ position: 3, capacityCnt: 6 }])] });
    await openItemInfo({ upc: CEREAL.upc });
    await press('View all locations');
    // Held, so the first edit is still under way when the second is submitted.
    const answer = holdAnswer('/shelfCapEdit');
    const field = () => screen.getByLabelText('quantityLabelCurrentCount');
    for (const capacity of ['7', '8']) {
      await press('Edit shelf cap');
      fireEvent.changeText(field(), capacity);
      await press('Submit');
      fireEvent.press(screen.getByLabelText('Close'));
      await settle();
    }
    // Lists the capacity in each request's first edit, in the order of sending.
    const sent = () => bodies('/shelfCapEdit').map(body => (body as ShelfCapReq).positionEdits[0]?.capacity);
    // The 8 waits for the answer to the 7. Sent side by side, they could arrive the wrong way
    // round and leave the older value.
    expect(sent()).toEqual([7]);
    await answer(outcomes([3, true]));
    expect(sent()).toEqual([7, 8]);

    // The sheet is open again with a 9 typed in before the 8 is confirmed.
    await press('Edit shelf cap');
    fireEvent.changeText(field(), '9');
    // The list reloads after the late success and then gets 8 from the server.
    serveItem(CEREAL, { shelves: [aShelf('3', [{ position: 3, capacityCnt: 8 }])] });
    await answer(outcomes([3, true]));
    expect(screen.getByText('8 ea')).toBeOnTheScreen();
    // That reload updates the list behind the sheet but must not overwrite what is being typed.
    expect(field()).toHaveDisplayValue('9');
  });

  test('the next item shows none of the former one’s outcomes', async () => {
    const answer = holdAnswer('/shelfCapEdit');
    await raiseBothAndSubmit();
    await scan(MILK.upc);
    await press('View all locations');
    await press('Edit shelf cap');
    // The cereal's outcome arrives while the milk's sheet is open.
    await answer(outcomes([7, false]));

    // The pattern is anchored at the start. It matches a message inside the sheet and not the late
    // notice, which begins with the item's name.
    expect(screen.queryByText(/^Unable to change/)).toBeNull();
    expect(screen.getByText('Submit')).toBeOnTheScreen();
  });
});

test.each([
  ['the scan screen', () => act(() => goBack())],
  ['another tool', () => act(() => navigateByName('tool'))],
  ['the item again', () => fireEvent.press(screen.getByLabelText('Close'))],
])('a count that fails after its associate went to %s is told there', async (_, leave) => {
  serveCounts();
  const answer = holdAnswer('/adjustment-count');
  // Registers a plain view as a second tool, so that one row has somewhere else to go. The cereal
  // is scanned and not opened directly, which leaves the scan screen underneath for going back.
  await openItemInfo(undefined, {}, { tool: View });
  await scan(CEREAL.upc);
  await press('Edit on hand');
  fireEvent.changeText(await screen.findByTestId('counts-stepperInput'), '9');
  await press('Submit');
  leave();
  await answer(fakeServer.reply(500));

  // The message starts with the item's name, since the screen it appears on may show something
  // else.
  expect(screen.getByText(/^Oat Cereal: On Hand submission failed/)).toBeOnTheScreen();
});

test('a scan closes "Edit On Hand", so no count goes to the wrong item', async () => {
  serveCounts();
  await openItemInfo({ upc: CEREAL.upc });
  await press('Edit on hand');
  await screen.findByText('Edit On Hand');

  await scan(MILK.upc);
  expect(screen.queryByText('Edit On Hand')).toBeNull();

  await press('Edit on hand');
  await screen.findByText('Edit On Hand');
  // Two openings made two requests, and the second asks for the milk's counts instead of reusing
  // the cereal's.
  expect(fakeServer.requests(/\/gtin\/\d+$/).map(({ url }) => url.split('/').pop())).toEqual([
    '79990920018',
    '79990900010',
  ]);
});

test('a scan in the print sheet is the printer, and a label’s id stays with the item that was printed', async () => {
  // Reads the props handed to the print component, and the tests also call its callbacks from
  // here.
  const sheet = () => screen.UNSAFE_getByType(Print).props as PrintProps;
  const { user } = await openItemInfo({ upc: CEREAL.upc });
  // Fills the device with old label ids, so the test can show further down that they are cleared
  // out.
  for (let item = 0; item < 5000; item++) fakeDevice.storage.set(`tag-100-former-${item}`, '7');
  fireEvent.press(screen.getByTestId('header-printer-icon'));
  await scan('AC3FA41B2C3D');
  // With the sheet open an item's code is ignored: the sheet keeps the cereal and the printer
  // scanned before.
  await scan(MILK.upc);
  expect(sheet()).toMatchObject({
    printMacAddress: 'AC3FA41B2C3D',
    params: { itemDescription: CEREAL.name },
  });

  // The promise's own resolve replaces this placeholder, which lets the test end the print job
  // after the next scan.
  let finish = (_: PrintResponse) => {};
  sheet().onPrintSubmit?.(
    new Promise(resolve => {
      finish = resolve;
    }),
  );
  act(() => sheet().onPrintClose());
  await scan(MILK.upc);
  // The label id comes back while the milk is on screen, but it belongs to the cereal.
  finish({ status: 202, data: { tagID: '123' } } as PrintResponse);
  await settle();

  expect(sheet().params.backroomCaseLabelId).toBeUndefined();
  expect(fakeDevice.storage.get(`mac-100-${user.userId}`)).toBe('AC3FA41B2C3D');
  // More than 5000 entries have been reduced, yet the new label id survives, as the last lines
  // show.
  expect(fakeDevice.storage.size).toBeLessThan(2000);
  await scan(CEREAL.upc);
  expect(sheet().params.backroomCaseLabelId).toBe('123');
});

test('the printer that was chosen last stays the chosen one, however late an earlier one answers', async () => {
  const sheet = () => screen.UNSAFE_getByType(Print).props as PrintProps;
  await openItemInfo();
  await scan(CEREAL.upc);
  fireEvent.press(screen.getByTestId('header-printer-icon'));
  await scan('AC3FA41B2C3D');
  let finish = () => {};
  sheet().onPrintSubmit?.(
    new Promise(resolve => {
      finish = () => resolve(undefined);
    }),
  );
  await scan('AC3FA45E6F70');
  // The job on the first printer ends after the second was chosen, and its end must not bring the
  // first one back.
  finish();
  await settle();

  act(() => goBack());
  // A newly opened item has to start with the last chosen printer, so the choice outlives the
  // screen it was made on.
  await scan(MILK.upc);
  expect(sheet().printMacAddress).toBe('AC3FA45E6F70');
});

test('the printer that was chosen last stays the chosen one on a device that is full, too', async () => {
  const sheet = () => screen.UNSAFE_getByType(Print).props as PrintProps;
  await openItemInfo();
  await scan(CEREAL.upc);
  fireEvent.press(screen.getByTestId('header-printer-icon'));
  await scan('AC3FA41B2C3D');
  // The space runs out between the two choices, so the second has to hold even if it can't be
  // stored.
  fakeDevice.storageSpace = 1;
  await scan('AC3FA45E6F70');

  act(() => goBack());
  await scan(MILK.upc);
  expect(sheet().printMacAddress).toBe('AC3FA45E6F70');
});

test('a label waits until its item is known, and there is none for an unknown one', async () => {
  fakeServer.answer('labelDiscovery', { templateNames: ['REACT'] });
  fakeServer.answer('/react', {});
  // The milk stays unknown while the sheet is open and a printer is chosen, so no Print button may
  // appear yet.
  const answer = holdAnswer(`/itemIdentifiers/${MILK.upc}`);
  const openSheet = async () => {
    fireEvent.press(screen.getByTestId('header-printer-icon'));
    await settle();
  };
  await openItemInfo({ upc: MILK.upc });
  await openSheet();
  await scan('AC3FA41B2C3D');
  expect(screen.queryByText('Print')).toBeNull();

  await answer(fakeServer.reply(404));
  // Once the lookup has failed there is no item to label, and the way into the sheet goes too.
  expect(screen.queryByTestId('header-printer-icon')).toBeNull();

  await scan(CEREAL.upc);
  await openSheet();
  await press('Print');
  // The label service gets the UPC without its last digit.
  expect(bodies('/react')).toMatchObject([{ gtin: CEREAL.upc.slice(0, -1) }]);
});

describe('of a failure that the next scan follows at once', () => {
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const getNotice = () => screen.queryByTestId('unsentNotice');
  // The notices depend on time, so the tests move the clock themselves. With setImmediate left
  // real, whatever waits on it still goes on.
  beforeEach(() => void jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
  afterEach(() => void jest.useRealTimers());

  // Each row gives the name of the work, its address, the reply that counts as success and the
  // steps that send it.
  test.each([
    [
      'a count',
      '/adjustment-count',
      {},
      async () => {
        serveCounts();
        await press('Edit on hand');
        fireEvent.changeText(await screen.findByTestId('counts-stepperInput'), '9');
        await press('Submit');
      },
    ],
    ['an out', '/outs/', {}, () => press('Item out of stock')],
    [
      'a capacity',
      '/shelfCapEdit',
      { data: { outcomes: [{ position: 7, successful: true }] } },
      async () => {
        await press('View all locations');
        await press('Edit shelf cap');
        fireEvent.changeText(screen.getByLabelText('quantityLabelCurrentCount'), '20');
        await press('Submit');
      },
    ],
  ])('the notice tells, until %s is sent again', async (_, address, success, send) => {
    fakeServer.fail(address);
    await openItemInfo({ upc: CEREAL.upc });
    await send();
    // Shortly after the failure there is no separate notice, while the associate is still on the
    // cereal's screen.
    await wait(200);
    expect(getNotice()).toBeNull();
    await scan(MILK.upc);
    // The scan took the associate away from the failure, and within this time the notice has to
    // appear with the cereal's name.
    await wait(1700);
    expect(getNotice()).toHaveTextContent(/^Oat Cereal/);

    // The same work now succeeds for the same item, which settles the earlier failure and removes
    // its notice.
    fakeServer.answer(address, success);
    await scan(CEREAL.upc);
    await send();
    await settle();

    expect(getNotice()).toBeNull();
    // True here means that nothing is left unsent, so the failed attempt no longer counts either.
    expect(await finishSendings()).toBe(true);
  });
});
