/*
 * Drives the whole mini app as a user would, against a fake server, scanner and device, and checks
 * what is shown, what is sent and which screen is in front. The helpers lead up to a step of the
 * work: `openDepartment` first, then `reachItemStep`, then a scan or `reportOut`. Time is faked,
 * so delays pass only when a test or a query advances them. Many tests hold a reply back with
 * `heldAnswer` and release it after the user has moved on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { aUser, fakeDevice, fakeScanner, fakeServer } from '@velmora/platform/testing';
import { navContainerProps, navigate } from '@velmora/shared-navigation';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { ExceptionMiniApp } from '..';
import { setNetworkErrorFlag, showPrinterModal } from '../state/actions';
import type { ExceptionItem } from '../state/types';

// Stands in for the native web view, which these tests do not need.
jest.mock('react-native-webview', () => ({}));

/**
 * The number appears in each code and place, so a single digit tells items apart. `more` is spread
 * last and can override any field, such as `aisleLocation: null`.
 */
const anItem = (number: number, more?: ExceptionItem): ExceptionItem => ({
  replenishGroupNumber: number,
  primeItemNumber: number,
  departmentNumber: 92,
  name: `ITEM ${number}`,
  primeGtin: `0007999092${number}0`,
  aisleLocation: 'A1',
  modLocation: `92-0001-000${number}`,
  retailPrice: 3.5,
  ...more,
});
const ItemInfo = () => null;
/**
 * Item 1 gets 400000000010, which the app is expected to send on as item 000000001, without the
 * first two digits and the last.
 */
const labelOf = (number: number) => `4000000000${number}0`;
const upcOf = (number: number) => `07999092000${number}`;

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
/**
 * Advances the fake clock inside `act`, so that promises and state updates set off by the timers
 * are settled before the test goes on.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const unsent = () => screen.getByTestId('unsentNotice');
/**
 * The bodies of the PUT requests so far; the work results are the only thing these tests expect to
 * be sent that way.
 */
const saves = () => fakeServer.requests({ method: 'put' }).map(({ body }) => body);

/**
 * Lets a second pass before the code is shown, so each scan also adds a second to the measured
 * time.
 */
async function scan(value: string, type?: string) {
  await wait(1000);
  await act(async () => fakeScanner.showToCamera(value, type));
}

/**
 * Registers a reply that stays open and returns the function that releases it. A request must have
 * arrived first, as `give` does nothing until then. Each further request replaces `give`, so the
 * same function can release a first and then a second one in turn.
 */
function heldAnswer(matcher: Parameters<typeof fakeServer.answer>[0]) {
  let give = (_: unknown) => {};
  fakeServer.answer(matcher, () => new Promise(resolve => (give = resolve)));
  return (answer: unknown) => act(async () => give(answer));
}

/**
 * The items have to be answered before the app is rendered. `config` goes in as the tool's own
 * settings, for example `enableRework`.
 */
async function openDepartment(items: ExceptionItem[] = [anItem(1), anItem(2)], config = {}) {
  fakeServer.answer('/enricheditems', { items });
  const app = await renderMiniApp(ExceptionMiniApp, {
    config: { vantra: config },
    routes: { itemInfo: ItemInfo },
  });
  fireEvent.press(await screen.findByText('D92 Dry Grocery'));
  // Nothing is laid out in a test, so the carousel is told its width of 390 by hand.
  fireEvent(await screen.findByTestId('exception-carousel'), 'layout', {
    nativeEvent: { layout: { width: 390 } },
  });
  return app;
}

/**
 * After the label is read, 3.5 seconds pass, and the next scan is taken as the item's own code.
 * For items to be reworked the button has another name.
 */
async function reachItemStep(number: number, button = 'Scan shelf label') {
  await press(button);
  await scan(labelOf(number));
  await wait(3500);
}

/**
 * Cards lie 330 apart, so index 1 scrolls to x = 330. The short wait afterwards lets the carousel
 * settle on the card.
 */
async function swipeTo(index: number) {
  const cards = screen.getByTestId('exception-carousel').findByProps({ horizontal: true });
  await act(async () => cards.props.onScroll({ nativeEvent: { contentOffset: { x: 330 * index } } }));
  await wait(200);
}

beforeEach(() => {
  jest.useFakeTimers();
  // With onboarding acknowledged, the app opens on the departments.
  fakeDevice.storage.set('vantra_onBoarding_ack', 'true');
  fakeServer.answer('/appUsageMetrics', {});
  fakeServer.answer('/storesummary', {
    departments: [
      { id: 'd92', departmentNumber: 92, name: 'DRY GROCERY', numberProblems: 2, numberSolved: 0 },
    ],
  });
  // Every code ends in the number of its item.
  fakeServer.answer('/exceptionWorkRepl/', ({ url }) => ({
    replGroup: Number(/(\d)\/exceptionWorkRepl/.exec(url)?.[1]),
    isPlug: true,
    upc: upcOf(9),
  }));
  // By default a save succeeds: the item comes back with the status that was sent for it.
  fakeServer.answer({ method: 'put' }, ({ body }) => {
    const { item, exceptionWorkStatus } = body as {
      item: object;
      exceptionWorkStatus: { itemStatus: string };
    };
    return { ...item, itemStatus: exceptionWorkStatus.itemStatus };
  });
});
afterEach(() => jest.useRealTimers());

// The texts "10" and "2" must make 12 and "1" and "0" must make 1; joined as texts they would read
// otherwise.
test('counts that the service writes as texts are added up', async () => {
  fakeServer.answer('/storesummary', {
    departments: [
      { id: 'd1', departmentNumber: '1', name: 'CANDY', numberProblems: '10', numberSolved: '1' },
      { id: 'd92', departmentNumber: '92', name: 'DRY GROCERY', numberProblems: '2', numberSolved: '0' },
    ],
  });
  await renderMiniApp(ExceptionMiniApp);

  expect(await screen.findByText('1 of 12 issues')).toBeVisible();
});

// The first code read belongs to another item, so the search goes on, yet it stays in the list
// that is sent. The short code 01234565 is listed as 123456, without its first and last digit.
test('a reworked item that is found sends every code that was read, and how long it took', async () => {
  await openDepartment([anItem(1, { itemStatus: 'out' })], { enableRework: true });
  // The waits that follow are 1, 3.5, 1 and 1 seconds, 6.5 together, which is reported as 7 whole
  // seconds. The clock stands still between them, so the start can be compared exactly.
  const auditStartTime = new Date().toISOString();
  await reachItemStep(1, 'Rework');
  await scan('01234565', 'UPC E');
  await scan(upcOf(1));

  expect(await screen.findByText('You found it!')).toBeVisible();
  expect(saves()).toEqual([
    {
      item: anItem(1, { itemStatus: 'out' }),
      exceptionWorkStatus: {
        itemStatus: 'in_stock',
        isOut: false,
        isInStock: true,
        isOnShelf: true,
        isInSecondaryLocation: false,
        isLabelMissing: false,
        auditStartTime,
        auditEndTime: expect.stringMatching(/Z$/),
        isPlug: true,
        isReWork: true,
        investigationTimeInSeconds: 7,
      },
      scannedItems: ['000000001'],
      scannedGtins: ['123456', upcOf(1)],
    },
  ]);
});

// An undefined last column means that nothing is asked and the user is told to scan the shelf
// label. In department 92 a product code is turned away as a first read, and a label with one
// digit too many is checked as a UPC. Department 19 accepts product codes, whether its number
// comes as number or text. The last row shows that special characters are escaped in the path.
test.each<[number | string, string, string | undefined]>([
  [92, upcOf(1), undefined],
  [92, labelOf(1), 'scannedItem/000000001'],
  [92, `${labelOf(1)}1`, `scannedUPC/${labelOf(1)}1`],
  [19, upcOf(1), `scannedUPC/${upcOf(1)}`],
  ['19', upcOf(1), `scannedUPC/${upcOf(1)}`],
  [19, '../x?y#z', 'scannedUPC/..%2Fx%3Fy%23z'],
])('in department %s a first read of %s is checked as %s', async (departmentNumber, value, checked) => {
  // The cast lets the text '19' through, since the type allows numbers only while the service may
  // send either.
  await openDepartment([anItem(1, { departmentNumber: departmentNumber as number })]);
  await press('Scan shelf label');
  await scan(value, 'Code 128');

  const asked = fakeServer
    .requests('/exceptionWorkRepl/')
    .map(({ url }) => /scanned.*(?=\/exceptionWorkRepl)/.exec(url)?.[0]);
  expect(asked).toEqual(checked ? [checked] : []);
  if (!checked) expect(screen.getByText(/Please scan the shelf label instead/)).toBeVisible();
});

// A printer's address read behind the open sheet must leave no message once the sheet has closed,
// and the shelf label must then be accepted as the first read.
test('the camera takes nothing while the print sheet is open, where people hold up their printer', async () => {
  const { store } = await openDepartment();
  await press('Scan shelf label');
  await press('Print shelf label');
  await scan('AC3FA41B2C3D', 'Code 128');
  act(() => void store.dispatch(showPrinterModal(false)));
  await wait(1000);

  expect(screen.queryByText(/Please scan the shelf label instead/)).toBeNull();
  await scan(labelOf(1));
  expect(screen.getByText('Shelf label scanned sucessfully!')).toBeVisible();
});

// In department 19 the product's code replaces the shelf label, so a repeat of the same code must
// not be dismissed as already read when the item step begins.
test('without shelf labels, the item may stay in view to be read for both steps', async () => {
  await openDepartment([anItem(1, { departmentNumber: 19 })]);
  await press('Scan shelf label');
  await scan(upcOf(1));
  await wait(3500);
  await scan(upcOf(1));
  await scan(upcOf(1));

  expect(await screen.findByText('You found it!')).toBeVisible();
});

// The place 92-0001-0001 is shown without its department as 0001-0001, and the check still sends a
// value for the aisle, the word null.
test('a place without an aisle is shown by its section and position, and can be scanned', async () => {
  await openDepartment([anItem(1, { aisleLocation: null })]);
  expect(screen.getByText(/0001-0001/)).toHaveTextContent('0001-0001');

  await press('Scan shelf label');
  await scan(labelOf(1));
  expect(fakeServer.requests('/exceptionWorkRepl/')[0]?.url).toMatch(/\/aisleLocation\/null$/);
});

// The label is printed for item 1, but item 2 is worked first. Its save must not carry the mark,
// and the mark must still be there when item 1 is saved afterwards.
test('a printed label counts for its own item, not for the next one that is worked', async () => {
  // Stored values are JSON, hence the inner quotes.
  fakeDevice.storage.set('PRINTER_MAC_ADDRESS', '"AC3FA41B2C3D"');
  fakeServer.answer('/portable/shelfLabel', {});
  await openDepartment();
  fireEvent.press(screen.getByText('Print shelf label'));
  await press('Print');
  await screen.findByText('Submit Print Success');

  await swipeTo(1);
  // The order matters: item 2 comes first, and "Next issue" then leads on to item 1, so it is
  // pressed after the first round alone.
  for (const number of [2, 1]) {
    await reachItemStep(number);
    await scan(upcOf(number));
    await wait(1000);
    if (number === 2) await press('Next issue');
  }

  expect(saves()).toMatchObject([
    { item: { replenishGroupNumber: 2 }, exceptionWorkStatus: { isLabelMissing: false } },
    { item: { replenishGroupNumber: 1 }, exceptionWorkStatus: { isLabelMissing: true } },
  ]);
});

// Each row holds back one kind of request, closes the scanner and starts on item 2 before the
// reply arrives. The reply must then change neither the scanner's state nor the current item,
// raise no error and send nothing further.
test.each([
  ['scan check', '/exceptionWorkRepl/', { replGroup: 1 }],
  ['failed scan check', '/exceptionWorkRepl/', fakeServer.reply(500)],
  ['save', { method: 'put' }, anItem(1, { itemStatus: 'in_stock' })],
])('a late %s leaves the work on the next item alone', async (_, matcher, answer) => {
  const { store, currentRoute } = await openDepartment();
  await reachItemStep(1);
  const give = heldAnswer(matcher);
  await scan(upcOf(1));
  await press('Close');
  await wait(1000);
  await swipeTo(1);
  await press('Scan shelf label');
  // Taken just before the release, so that any difference afterwards comes from the late reply.
  const before = store.getState().vantra;
  const savesBefore = saves();

  await give(answer);

  expect(currentRoute()?.name).toBe('Scanner');
  expect(store.getState().vantra?.scanner).toEqual(before?.scanner);
  expect(store.getState().vantra?.department).toMatchObject({ item: anItem(2), networkError: false });
  expect(saves()).toEqual(savesBefore);
});

// The counterpart to the test above: the late result does not disturb item 2, but it is not lost
// either and appears on the card of item 1.
test('a late save still shows on its own card', async () => {
  await openDepartment();
  await reachItemStep(1);
  const give = heldAnswer({ method: 'put' });
  await scan(upcOf(1));
  await press('Close');
  await wait(1000);
  await swipeTo(1);
  await press('Scan shelf label');

  await give(anItem(1, { itemStatus: 'in_stock' }));
  await press('Close');
  await wait(1000);
  await swipeTo(0);

  expect(screen.getByText('You found it!')).toBeVisible();
});

// A 503 is normally repeated, so this save would be sent again if the change of user did not stop
// it. The tool must also be back at the departments with its state reset.
test("a save is not repeated under the next person's name, who starts afresh", async () => {
  const { store } = await openDepartment();
  await reachItemStep(1);
  const give = heldAnswer({ method: 'put' });
  await scan(upcOf(1));

  await act(async () => signInAs(aUser({ userId: 'next', qin: '2' })));
  await give(fakeServer.reply(503));
  // Long enough for every repeat that a 503 would otherwise bring.
  await wait(10_000);

  expect(saves()).toHaveLength(1);
  expect(screen.getByText('Total progress in your store today')).toBeVisible();
  expect(store.getState().vantra?.department).toEqual({
    item: {},
    deptFetchRequired: false,
    warningCounter: 0,
  });
  expect(fakeServer.requests('/storesummary').at(-1)?.headers['user-id']).toBeUndefined();
});

// A reply without an error status is not enough: an empty record or a list does not confirm the
// item, so it is treated like a refusal.
test.each([
  ['is refused', fakeServer.reply(400)],
  ['is answered with an empty record', {}],
  ['is answered with a list', []],
])('a save that %s is told, and "Okay" leads back to the departments', async (_, answer) => {
  fakeServer.answer({ method: 'put' }, () => answer);
  const { currentRoute } = await openDepartment();
  await reachItemStep(1);
  await scan(upcOf(1));

  await press('Okay');
  expect(currentRoute()?.name).toBe('Departments');
});

// While item information is in front, the finished save must not navigate. The move to the card is
// made up for when the user comes back.
test('a save that ends under another screen returns to its card once the tool is in front again', async () => {
  const { currentRoute } = await openDepartment();
  await reachItemStep(1);
  const give = heldAnswer({ method: 'put' });
  await scan(upcOf(1));
  act(() => navigate('itemInfo'));

  await give(anItem(1, { itemStatus: 'in_stock' }));
  await wait(1000);
  expect(currentRoute()?.name).toBe('itemInfo');

  act(() => navContainerProps.ref.goBack());
  await wait(1000);
  expect(currentRoute()?.name).toBe('Department');
});

// Here the user goes back to the scanner while the out report is still open. The answer then leads
// from there to the card, although the screen that sent it is gone.
test('a result whose screen was left while it was being saved leads back to its card too', async () => {
  const { currentRoute } = await openDepartment();
  await reachItemStep(1);
  fireEvent.press(screen.getByText('No item in this location'));
  const give = heldAnswer({ method: 'put' });
  await act(async () => fireEvent.press(screen.getByText("Can't find item")));
  act(() => navContainerProps.ref.goBack());
  await wait(1000);
  expect(currentRoute()?.name).toBe('Scanner');

  await give(anItem(1, { itemStatus: 'out' }));
  await wait(1000);
  expect(currentRoute()?.name).toBe('Department');
});

/**
 * Gives up the search for an item; the item step must have been reached before.
 */
async function reportOut() {
  fireEvent.press(screen.getByText('No item in this location'));
  await act(async () => fireEvent.press(screen.getByText("Can't find item")));
}

// After a timeout or a 500 the service may already have taken the result, so it is sent once. A
// 503 means it was not taken, and three repeats follow the first try, which makes four. In all
// cases the user is told in the end.
test.each([
  ['timeout', 1],
  [500, 1],
  [503, 4],
] as const)(
  'a result that meets %s leaves %i times: only one that was not taken is repeated',
  async (failure, times) => {
    fakeServer.fail({ method: 'put' }, failure);
    await openDepartment();
    await reachItemStep(1);
    await reportOut();
    await wait(10_000);

    expect(saves()).toHaveLength(times);
    expect(screen.getByText('Oops! something went wrong')).toBeVisible();
  },
);

// The item is found while its out report is still open. Whether that report then succeeds or
// fails, the later finding decides what is shown, and a failure of the earlier report is not
// announced.
test.each([
  ['is answered late', anItem(1, { itemStatus: 'out' })],
  ['fails', fakeServer.reply(500)],
])('an item found while its out report %s counts as found', async (_, answer) => {
  await openDepartment();
  await reachItemStep(1);
  const give = heldAnswer({ method: 'put' });
  await reportOut();
  act(() => navContainerProps.ref.goBack());
  await wait(1000);
  await scan(upcOf(1));
  // The second save waits for the first to end, so the two cannot reach the service in the wrong
  // order.
  expect(saves()).toHaveLength(1);

  await give(answer);
  // Releasing the first save has let the second one go out, so this call answers that second
  // request.
  await give(anItem(1, { itemStatus: 'in_stock' }));
  await wait(1000);
  expect(saves()).toMatchObject([
    { exceptionWorkStatus: { itemStatus: 'out' } },
    { exceptionWorkStatus: { itemStatus: 'in_stock' } },
  ]);
  expect(screen.getByText('You found it!')).toBeVisible();
  expect(screen.queryByText('Oops! something went wrong')).toBeNull();
});

// The user is not pulled away from item 2. As another item is in front, the notice has to name the
// one it is about.
test('a result that is refused when work on the next item has begun is told by its name', async () => {
  const { currentRoute } = await openDepartment();
  await reachItemStep(1);
  const give = heldAnswer({ method: 'put' });
  await scan(upcOf(1));
  await press('Close');
  await wait(1000);
  await swipeTo(1);
  await press('Scan shelf label');

  await give(fakeServer.reply(400));

  expect(currentRoute()?.name).toBe('Scanner');
  expect(unsent()).toHaveTextContent(/^Item 1: The result may not have been saved/);
});

// The notice appears over item information, and back in the scanner the same code is accepted anew
// instead of being taken as already handled.
test('a result that is refused under another screen is told there, and the item can be scanned again', async () => {
  await openDepartment();
  await reachItemStep(1);
  const give = heldAnswer({ method: 'put' });
  await scan(upcOf(1));
  act(() => navigate('itemInfo'));

  await give(fakeServer.reply(400));
  expect(unsent()).toHaveTextContent(/^Item 1: The result may not have been saved/);

  act(() => navContainerProps.ref.goBack());
  // The reply to this second save is held back as well and stays open, so the checks see it as
  // sent but not yet answered.
  await scan(upcOf(1));
  expect(saves()).toHaveLength(2);
  expect(screen.queryByText('Oops! something went wrong')).toBeNull();
});

// The print is started on item 1 and fails when item 2 is in view. Reopening the sheet there would
// suggest that it belongs to item 2, so a named notice is shown instead.
test('a label that was not printed is told by its item’s name when that is out of view', async () => {
  fakeDevice.storage.set('PRINTER_MAC_ADDRESS', '"AC3FA41B2C3D"');
  await openDepartment();
  const give = heldAnswer('/portable/shelfLabel');
  fireEvent.press(screen.getByText('Print shelf label'));
  await press('Print');
  await swipeTo(1);

  await give(fakeServer.reply(500));

  expect(unsent()).toHaveTextContent(/^Item 1: The label could not be printed/);
  expect(screen.queryByText('Print Settings')).toBeNull();
});

// Two prints of the same label overlap: the first stays open while the second succeeds. The
// outcome of the second one counts, so the late failure is not brought up.
test('a printer that fails late does not bring the sheet back once another one has printed', async () => {
  fakeDevice.storage.set('PRINTER_MAC_ADDRESS', '"AC3FA41B2C3D"');
  await openDepartment();
  const give = heldAnswer('/portable/shelfLabel');
  fireEvent.press(screen.getByText('Print shelf label'));
  await press('Print');
  await wait(1000);
  fakeServer.answer('/portable/shelfLabel', {});
  fireEvent.press(screen.getByText('Print shelf label'));
  await press('Print');
  await screen.findByText('Submit Print Success');
  await wait(1000);

  // Still releases the first print, because the second was answered by the reply registered after
  // it.
  await give(fakeServer.reply(500));

  expect(screen.queryByText('Print Settings')).toBeNull();
});

// "Okay" elsewhere leads back to the departments; over a screen outside the tool it must clear the
// error and leave the user where they are. The UPC handed to that screen is the one from the scan
// check's reply.
test('over item information, "Okay" only closes the toast', async () => {
  const { store, currentRoute, openedElsewhere } = await openDepartment();
  await reachItemStep(1);
  await scan(upcOf(9));
  fireEvent.press(screen.getByText('See item info'));
  expect(currentRoute()).toMatchObject({ name: 'itemInfo', params: { params: { upc: upcOf(9) } } });

  // On iOS it shows once the scan's dialog has slid away.
  act(() => void store.dispatch(setNetworkErrorFlag(true)));
  await wait(1000);
  // Its window floats over every screen, but queries take it to be covered with the tool.
  act(() => screen.UNSAFE_getByProps({ ctaTitle: 'Okay' }).props.onPress());

  expect(currentRoute()?.name).toBe('itemInfo');
  expect(openedElsewhere).toEqual([]);
  expect(store.getState().vantra?.department.networkError).toBe(false);
});

// Five seconds exactly still count as rushed, 5.1 seconds do not. The result is saved in either
// case; the counter alone differs.
test.each([
  [5000, 1],
  [5100, 0],
])('"Can\'t find item" after %s ms counts %s rushed press', async (elapsed, warningCounter) => {
  const { store } = await openDepartment();
  await reachItemStep(1);
  fireEvent.press(screen.getByText('No item in this location'));
  // Measured from the press that opens the page with "Can't find item", not from the scan of the
  // label.
  await wait(elapsed);
  await act(async () => fireEvent.press(screen.getByText("Can't find item")));

  expect(saves()).toHaveLength(1);
  expect(store.getState().vantra?.department.warningCounter).toBe(warningCounter);
});
