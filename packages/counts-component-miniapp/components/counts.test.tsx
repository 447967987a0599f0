/*
 * Runs the whole count flow against a fake server, from the press that opens it to the request
 * that is sent and the messages shown. A small host component plays the app around the sheet: it
 * opens it, changes the item and covers it. Each test starts from answers that let a count go
 * through, then overrides the one it is about. The last table checks `acceptEntry` directly,
 * without rendering.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { aUser, fakeServer } from '@velmora/platform/testing';
import { playNetwork, renderMiniApp, type Situation, signInAs } from '@velmora/ui-components/testing';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { useState } from 'react';
import { Button } from 'react-native';
import { CountsBottomSheet } from '..';
import { acceptEntry } from './entryRule';

/**
 * The `$` keeps longer addresses such as `/gtin/4011/adjustment-count` out, so reads of the item
 * can be counted on their own.
 */
const ITEM = /\/gtin\/\d+$/;
/**
 * The quantities agree with each other: 4 in the backroom and 12 on the sales floor make 16 on
 * hand.
 */
const anItem = {
  description: 'Oat Cereal',
  department: 92,
  replenishmentGroupNumber: 21,
  onHand: 16,
  backroomQuantity: 4,
  salesFloorQuantity: 12,
  baseRetailUomCode: 'EA',
};
const onClosed = jest.fn();

function Host() {
  const [visible, setVisible] = useState(false);
  // The leading zeros matter: requests go to `gtin/4011`, while the failure text shows the GTIN as
  // it was given.
  const [gtin, setGtin] = useState('004011');
  const [isLocked, setIsLocked] = useState(false);
  // Sets `visible` back to false, as the flow requires of its owner; without that, a second press
  // on Count would change nothing and start no flow.
  function onClose() {
    onClosed();
    setVisible(false);
  }
  return (
    <>
      <Button title="Count" onPress={() => setVisible(true)} />
      <Button title="Next item" onPress={() => setGtin('4022')} />
      <Button title="Lock" onPress={() => setIsLocked(!isLocked)} />
      <CoveredContext value={isLocked}>
        <CountsBottomSheet gtin={gtin} visible={visible} onClose={onClose} />
      </CoveredContext>
    </>
  );
}

async function startCount(situation?: Situation) {
  await renderMiniApp(Host, situation);
  fireEvent.press(screen.getByText(/^Count$/i));
}

/**
 * Waits for the field, because it appears only after the item, backroom and execution lookups have
 * been answered.
 */
async function submit(field: string, text: string) {
  fireEvent.changeText(await screen.findByTestId(`counts-${field}`), text);
  fireEvent.press(screen.getByTestId('counts-submitBtn'));
}

// No backroom work and no earlier count, so the sheet opens unless a test answers otherwise.
// `onClosed` is shared by all tests and must be cleared for the call counts to hold.
beforeEach(() => {
  onClosed.mockClear();
  fakeServer.answer(ITEM, anItem);
  fakeServer.answer('/backroom-status?department=92&gtin=4011', { actionRequired: 'NO_BACKROOM_COUNT' });
  fakeServer.answer('/execution-status', { status: 'NO_PENDING_COUNT_UPDATE' });
  fakeServer.answer('/adjustment-count', {});
});

// By pieces: 9 + 4 = 13, and 13 - 16 = -3. By weight: 0.2 + 0.1 is 0.30000000000000004 in floating
// point, so the expected 0.3 also proves the rounding to hundredths.
test.each([
  [
    'stepperInput',
    {},
    '9',
    { newOnHand: 13, originalOnHand: 16, onHandAdjustment: -3, financialQuantity: 13 },
  ],
  [
    'floatingInputTxt',
    { baseRetailUomCode: 'LB', onHand: 1.1, backroomQuantity: 0.1 },
    '0.2',
    { newOnHand: 0.3, originalOnHand: 1.1, onHandAdjustment: -0.8, financialQuantity: 0.3 },
  ],
])(
  'a count in the %s is sent with the backroom added, and the flow ends once',
  async (field, item, text, sent) => {
    fakeServer.answer(ITEM, { ...anItem, ...item });
    await startCount();
    await submit(field, text);

    await screen.findByText('Counts submitted successfully, currently processing.');
    expect(
      fakeServer.requests('country/US/store/100/gtin/4011/adjustment-count').map(({ body }) => body),
    ).toEqual([{ createAuthor: 'areyes.s00100', ...sent }]);
    // Closing the flow also runs when `visible` or the item changes later, so a second call would
    // show up here.
    expect(onClosed).toHaveBeenCalledTimes(1);
    // A successful count does not read the item again; only the first lookup is there.
    expect(fakeServer.requests(ITEM)).toHaveLength(1);
  },
);

test.each([
  ['stepperInput', {}],
  ['floatingInputTxt', { baseRetailUomCode: 'LB' }],
])('on a phone, a scan into the %s changes no count', async (name, item) => {
  fakeServer.answer(ITEM, { ...anItem, ...item });
  await startCount();
  const field = await screen.findByTestId(`counts-${name}`);
  fireEvent.changeText(field, '9');

  // The clock is moved by hand: the first digit comes at least a second after the typed 9, the
  // next ones 10 ms apart, far faster than anyone types.
  let now = Date.now() + 1000;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now);
  for (const digit of '079990920018') {
    now += 10;
    // Each digit is added to what the field shows at that moment, as a keyboard would do it.
    fireEvent.changeText(field, field.props.value + digit);
  }
  // Stands for the Enter that ends the scan; the field must then show the 9 from before it.
  fireEvent(field, 'submitEditing', { nativeEvent: {} });
  clock.mockRestore();

  expect(field).toHaveDisplayValue('9');
});

// A 409 has a wording of its own; a 500 and a timeout share the general one.
test.each([
  [409, /Previous on hand submission is in-progress/],
  [500, /Please try again later/],
  ['timeout', /Please try again later/],
] as const)('a submission that ends in %s keeps what was typed', async (failure, text) => {
  fakeServer.fail('/adjustment-count', failure);
  await startCount();
  await submit('stepperInput', '9');

  await screen.findByText(text);
  expect(screen.getByTestId('counts-stepperInput')).toHaveDisplayValue('9');
});

// The first two rows are refused for backroom work, the last two for an earlier count. Each
// overrides one default answer, so the other lookup cannot be the cause.
test.each([
  ['/backroom-status', { actionRequired: 'COUNT_ALL_CASES', backroomApp: 'BAKRUN' }, /use Bakrun or Tovak/],
  ['/backroom-status', { actionRequired: 'BACKROOM_COUNT', backroomApp: 'TOVAK' }, /cap bin/],
  ['/execution-status', { status: 'PENDING_MANAGER_APPROVAL' }, /pending manager approval/],
  ['/execution-status', { status: 'PENDING_COUNT_UPDATE' }, /request is processing/],
])('%s answering %j refuses the count', async (address, answer, text) => {
  fakeServer.answer(address, answer);
  await startCount();
  await screen.findByText(text);
  fireEvent.press(screen.getByText('Got it'));
  // Lets pending promises settle first, so that a sheet opening late would be caught by the checks
  // below.
  await act(async () => {});

  expect(screen.queryByTestId('counts-modal')).toBeNull();
  expect(screen.queryByText('Edit On Hand')).toBeNull();
  expect(onClosed).toHaveBeenCalledTimes(1);
});

// Each row breaks one lookup: a quantity that is text, a record that is not an object, and an
// unknown status. The good backroom answer is `{}`, so a record without `actionRequired` lets the
// count go on.
test.each([
  [ITEM, { baseRetailUomCode: 'EA', onHand: 'many' }, anItem],
  ['/backroom-status', 'fine', {}],
  ['/execution-status', { status: 'fine' }, { status: 'NO_PENDING_COUNT_UPDATE' }],
])('nonsense from %s can be tried again', async (address, nonsense, goodAnswer) => {
  fakeServer.answer(address, nonsense);
  await startCount();
  await screen.findByText('(GTIN#004011, Store#100)');

  fakeServer.answer(address, goodAnswer);
  // Retry starts again from the item, whichever lookup failed.
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('Edit On Hand');
});

test('a count whose stock has changed meanwhile can be sent again, as it was entered', async () => {
  fakeServer.fail('/adjustment-count', 412);
  await startCount();
  await screen.findByTestId('counts-stepperInput');
  // Changed only once the field is there, so the first read saw 16 on hand and the read after the
  // 412 sees 20.
  fakeServer.answer(ITEM, { ...anItem, onHand: 20, backroomQuantity: 5, salesFloorQuantity: 15 });
  await submit('stepperInput', '9');
  await screen.findByText('15 ea');
  expect(screen.getByText(/On Hand submission failed/)).toBeOnTheScreen();

  fakeServer.answer('/adjustment-count', {});
  fireEvent.press(screen.getByTestId('counts-submitBtn'));
  await screen.findByText(/Counts submitted successfully/);
  // The entered 9 is kept, but worked out against the new stock: first 9 + 4 = 13, then 9 + 5 =
  // 14, and 14 - 20 = -6.
  expect(fakeServer.requests('/adjustment-count').map(({ body }) => body)).toMatchObject([
    { newOnHand: 13, originalOnHand: 16 },
    { newOnHand: 14, originalOnHand: 20, onHandAdjustment: -6 },
  ]);
});

test('a count that arrived, though its answer was lost, is not called failed', async () => {
  await startCount();
  await screen.findByTestId('counts-stepperInput');
  fakeServer.fail('/adjustment-count', 'timeout');
  // The stock now equals what was sent, 9 + 4 = 13, which shows that the count arrived despite the
  // timeout.
  fakeServer.answer(ITEM, { ...anItem, onHand: 13, salesFloorQuantity: 9 });
  await submit('stepperInput', '9');

  await screen.findByText(/Counts submitted successfully/);
  // The success comes from reading the item again, not from sending the count twice.
  expect(fakeServer.requests('/adjustment-count')).toHaveLength(1);
});

test('another item ends the flow, and a late answer does not bring it back', async () => {
  // Replaced by the promise's `resolve`, so the test decides when the server answers.
  let answer = (_: unknown) => {};
  const late = new Promise(resolve => {
    answer = resolve;
  });
  fakeServer.answer('/execution-status', () => late);
  await startCount();
  // The item may change only after this request is under way; otherwise there would be no late
  // answer to ignore.
  await waitFor(() => expect(fakeServer.requests('/execution-status')).toHaveLength(1));
  fireEvent.press(screen.getByText(/^Next item$/i));
  await act(async () => answer({ status: 'NO_PENDING_COUNT_UPDATE' }));

  expect(screen.queryByText('Edit On Hand')).toBeNull();
  expect(onClosed).toHaveBeenCalledTimes(1);
  // A new `gtin` alone starts nothing; a flow begins when `visible` turns true.
  expect(fakeServer.requests('4022')).toEqual([]);
});

test('a count that fails after the next item was scanned, and counted too, says so and names its item', async () => {
  let answer = (_: unknown) => {};
  const late = new Promise(resolve => {
    answer = resolve;
  });
  // Names the item in the address, so that the first count hangs while the second gets its own
  // 409.
  fakeServer.answer('/gtin/4011/adjustment-count', () => late);
  fakeServer.answer('/backroom-status?department=92&gtin=4022', { actionRequired: 'NO_BACKROOM_COUNT' });
  await startCount();
  await submit('stepperInput', '9');
  await waitFor(() => expect(fakeServer.requests('/adjustment-count')).toHaveLength(1));
  fireEvent.press(screen.getByText(/^Next item$/i));

  fakeServer.fail('/gtin/4022/adjustment-count', 409);
  fireEvent.press(screen.getByText(/^Count$/i));
  await submit('stepperInput', '8');
  await screen.findByText(/Previous on hand submission is in-progress/);
  // The first count fails only now, while the sheet shows the refusal of the second.
  await act(async () => answer(fakeServer.reply(500)));
  fireEvent.press(screen.getByLabelText('Close'));

  await screen.findByText('Oat Cereal: On Hand submission failed. Please try again later.');
  expect(screen.queryByText('Edit On Hand')).toBeNull();
});

test('a typed count outlasts the PIN prompt, and is not there for the next count', async () => {
  await startCount();
  fireEvent.changeText(await screen.findByTestId('counts-stepperInput'), '9');
  // The cover removes the field from the screen, yet the entry must survive until it is lifted.
  fireEvent.press(screen.getByText(/^Lock$/i));
  expect(screen.queryByTestId('counts-stepperInput')).toBeNull();
  fireEvent.press(screen.getByText(/^Lock$/i));
  expect(screen.getByTestId('counts-stepperInput')).toHaveDisplayValue('9');

  fireEvent.press(screen.getByLabelText('Close'));
  fireEvent.press(screen.getByText(/^Count$/i));
  // 12 is the item's sales floor quantity: the new flow starts from the record, not from the
  // earlier 9.
  expect(await screen.findByTestId('counts-stepperInput')).toHaveDisplayValue('12');
});

test('the state tells the address of the next request, for the next person too', async () => {
  const { store } = await renderMiniApp(Host, { networkType: 'External' });
  const address = () => store.getState().countsComponent?.network.countsOrchUrl;
  const outside = address();
  act(() => playNetwork({ networkType: 'Internal' }));
  const inside = address();
  act(() => signInAs(aUser({ userId: 'next', qin: '2' })));

  expect([outside, inside]).toEqual([
    expect.stringMatching(/:4600\/api-proxy\/service\/counts\/orchestrator\/v1$/),
    expect.stringMatching(/\/internal\/api-proxy\/service\/counts\/orchestrator\/v1$/),
  ]);
  // Signing in as someone else must not lose the address that the network type gave.
  expect(address()).toBe(inside);
});

test('remote messages replace ours, and ours stand in for one that is missing', async () => {
  fakeServer.answer('/execution-status', { status: 'PENDING_COUNT_UPDATE' });
  // The remote text exists in English only and still wins over the Spanish one of the package; the
  // second line has no remote text and stays Spanish.
  await startCount({
    language: 'es-MX',
    config: { counts: { messages: { countProcessingMsg: { 'en-US': 'Still busy' } } } },
  });

  await screen.findByText('Still busy');
  expect(screen.getByText('Por favor espera e inténtalo de nuevo más tarde')).toBeOnTheScreen();
  await screen.findByText('Lo tengo');
});

// `undefined` means refused. Without decimals the point is removed, so "12.5" becomes 125; with
// them, "12.345" is cut to 12.34. "0." must pass, or no fraction could be typed. Minus on "0"
// gives -1, which the pattern refuses.
test.each([
  ['1,234', undefined, false, '1234'],
  ['12.5', undefined, false, '125'],
  ['', 'plus', false, '1'],
  ['0', 'minus', false, undefined],
  ['-5', undefined, false, undefined],
  ['1e3', undefined, false, undefined],
  ['12.345', undefined, true, '12.34'],
  ['1.2.3', undefined, true, '1.2'],
  ['0.', undefined, true, '0.'],
  ['.', undefined, true, undefined],
  ['99999.99', undefined, true, '99999.99'],
  ['100000', undefined, true, undefined],
] as const)('entering "%s" with the step %s (decimals: %s) gives %s', (text, step, allowsDecimals, entry) => {
  expect(acceptEntry(text, step, allowsDecimals)).toBe(entry);
});
