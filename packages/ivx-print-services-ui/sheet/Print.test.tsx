/*
 * Drives the print sheet as people do, through its visible texts and roles, and checks what
 * reaches a fake server. `Host` plays the screen around the sheet and owns its visibility, its
 * printer address and the lock. Before each test the server gets answers that let a job succeed,
 * and single tests replace those they need to fail, hang or offer a choice. Tests of the notice
 * above the screens use `renderMiniApp`, the others a plain `render`. The clock is faked, so
 * waiting means advancing it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { defaultHttpClient } from '@velmora/platform/http';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { renderMiniApp } from '@velmora/ui-components/testing';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { useState } from 'react';
import { Button } from 'react-native';
import { LabelTypes } from '../services/labelTypes';
import { Print } from './Print';
import type { PrintParams, PrintProps } from './types';

const MAC = 'AC3FA41B2C3D';
const GTIN = '0007999092001';
/**
 * Version 1 of the service; the case label's row swaps in v2.
 */
const STORE = 'https://print.example/api/v1/countries/US/stores/100';

/**
 * Its own state is passed after `props`, so the sheet's callbacks really close it, reopen it and
 * change the address.
 */
function Host({ params, ...props }: Partial<PrintProps>) {
  const [isShown, setShown] = useState(true);
  // Null must pass through, as it means that there is no printer. Only undefined falls back to
  // `MAC`.
  const [address, setAddress] = useState(props.printMacAddress === undefined ? MAC : props.printMacAddress);
  // Locking covers the screen and hides the sheet in one step, as the PIN prompt does.
  const [isLocked, setLocked] = useState(false);
  return (
    <CoveredContext value={isLocked}>
      <Button title="Lock" onPress={() => setLocked(!isLocked)} />
      <Button title="Open" onPress={() => setShown(true)} />
      <Print
        printBaseUrl="https://print.example"
        countryCode="US"
        siteId="100"
        {...props}
        params={{ gtin: GTIN, ...params }}
        printMacAddress={address}
        onMacAddressChange={setAddress}
        // The PIN prompt takes the focus from the host's screen too.
        showPrintModal={isShown && !isLocked}
        onPrintClose={() => setShown(false)}
        reopenPrint={() => setShown(true)}
      />
    </CoveredContext>
  );
}

/**
 * Waits for the element to appear, so it can follow a request directly. The host's own buttons are
 * mostly found by patterns that ignore case, since React Native's `Button` puts its title in
 * capitals on Android.
 */
const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name }));
/**
 * Lookups are GET requests, so they do not count as jobs.
 */
const jobs = () => fakeServer.requests().filter(({ method }) => method.toLowerCase() === 'post');

/**
 * For sheets that offer several types. With a single entry in `labelTypes` the tests skip this
 * step, as that type is already chosen.
 */
async function openWith(labelType: string, params?: PrintParams) {
  render(<Host params={params} />);
  await press(/^Select a type/);
  await press(labelType, 'radio');
}

beforeEach(() => {
  // Half past eleven in the evening at UTC-6 is 05:30 UTC on 3 March, which is why the Use By job
  // is expected to carry 2027-03-03.
  jest.useFakeTimers({ now: new Date('2027-03-02T23:30:00-06:00') });
  fakeServer.answer('', { description: 'Submitted' });
  // The extra key must be dropped by `getLabelTypes` without harm to the known ones.
  fakeServer.answer('labelDiscovery', { templateNames: [...Object.keys(LabelTypes), 'UNHEARD_OF'] });
  // One location and, below, one case pack quantity: with nothing to choose, a job can go out at
  // once. Tests of the choosing answer with several.
  fakeServer.answer('modSections', ['12-0034-0005']);
  fakeServer.answer('casePackQuantities', { totalQtyOptions: [{ totalQty: 12 }] });
});
afterEach(() => jest.useRealTimers());

const atLocation = { modSections: ['12-0034-0005'] };

// Each row gives the type, its address and the fields it adds to printer and GTIN. An empty object
// means that it adds none.
test.each([
  ['Use By Label', `${STORE}/useBy`, { currentDate: '2027-03-03', quantity: 7 }],
  ['Backroom case label', `${STORE.replace('v1', 'v2')}/backroomCaseLabel`, { tagID: null, totalQty: 12 }],
  ['React', `${STORE}/react`, {}],
  ['Circle Jewelry', `${STORE}/circleJewelry`, {}],
  ['Shelf Label', `${STORE}/portable/shelfLabel`, atLocation],
  ['Produce', `${STORE}/portable/produceLabel`, atLocation],
  ['Clearance UOM', `${STORE}/portable/clearanceLabel`, atLocation],
  ['1X1 Label', `${STORE}/portable/oneByOneLabel`, { quantity: 7 }],
  ['Inventory Prep Label', `${STORE}/portable/inventoryPrepLabel`, {}],
  ['Rollback Shelf Label', `${STORE}/portable/rollbackShelfLabel`, atLocation],
])('%s sends its own job', async (labelType, url, fields) => {
  // Every type gets the last case label id, yet a new case label must still send `tagID: null`:
  // the id is for reprints.
  await openWith(labelType, { backroomCaseLabelId: '555' });
  if ('quantity' in fields) fireEvent.changeText(await screen.findByLabelText('Quantity'), '7');
  await press('Print');

  expect(await screen.findByText('Submit Print Success')).toBeVisible();
  // Compared as text, so a stray field or another order of fields fails too.
  expect(jobs().map(job => [job.url, JSON.stringify(job.body)])).toEqual([
    [url, JSON.stringify({ printerInfo: { macAddress: MAC }, gtin: GTIN, ...fields })],
  ]);
});

test('a scan into the quantity changes no number', async () => {
  await openWith('1X1 Label');
  const quantity = await screen.findByLabelText('Quantity');
  fireEvent.changeText(quantity, '7');
  // Sets the typed 7 well apart from the scan that follows.
  act(() => jest.advanceTimersByTime(1000));

  // Twelve digits at 10 ms each arrive within 120 ms, far faster than anyone types. Each event
  // adds a digit to what the field shows at that moment, as a scanner that acts as a keyboard
  // does.
  for (const digit of '079990920018') {
    act(() => jest.advanceTimersByTime(10));
    fireEvent.changeText(quantity, quantity.props.value + digit);
  }
  // The scan ends with Enter, and the earlier number must stand after it.
  fireEvent(quantity, 'submitEditing', { nativeEvent: {} });

  expect(quantity.props.value).toBe('7');
});

test('what is typed or ticked in the sheet outlasts the PIN prompt', async () => {
  async function goThroughPrompt() {
    await press(/^lock$/i);
    // Proves that the content was really taken away. Without this, a sheet that stayed mounted
    // would pass as well.
    expect(screen.queryByText('Print Settings')).toBeNull();
    await press(/^lock$/i);
  }
  async function expectToStay(label: string, text: string) {
    fireEvent.changeText(await screen.findByLabelText(label), text);
    await goThroughPrompt();
    expect(screen.getByLabelText(label)).toHaveDisplayValue(text);
  }
  // Works from any panel whose Back leads to the choice of type.
  async function choose(labelType: string) {
    await press('Back');
    await press(/^Select a type/);
    await press(labelType, 'radio');
  }
  // Two locations, so that there is something to tick; the 204 below makes the case pack quantity
  // a field to type in.
  fakeServer.answer('modSections', ['A', 'B']);
  fakeServer.answer('casePackQuantities', () => fakeServer.reply(204));

  await openWith('1X1 Label', { backroomCaseLabelId: '555' });
  await expectToStay('Quantity', '7');
  await choose('Shelf Label');
  await press('Edit');
  await press('B', 'checkbox');
  await goThroughPrompt();
  expect(screen.getByRole('checkbox', { name: 'B' })).toBeChecked();
  await choose('Backroom case label');
  await press('Print');
  await expectToStay('Enter the case pack quantity', '24');
  await choose('Backroom case label');
  await press('Reprint Label', 'radio');
  await press('Print');
  // Differs from the given 555, so a field that merely started afresh would be noticed.
  await expectToStay('label ID', '556');
  await press('Back');
  await press(/Edit MAC address/);
  // Half an address is kept too, although it could not be submitted yet.
  await expectToStay('Enter MAC address', 'AC3F');
});

test('of several locations, some must be chosen first', async () => {
  fakeServer.answer('modSections', ['A', 'B', 'C']);
  await openWith('Shelf Label');
  expect(await screen.findByText('Select modular locations to print.')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Print' })).toBeDisabled();

  await press('Edit');
  // Ticks A, B and C; the next press takes B away again, which leaves A and C for the job.
  await press('All locations', 'checkbox');
  await press('B', 'checkbox');
  await press('Print');

  await screen.findByText('Submit Print Success');
  expect(jobs()[0]?.body).toMatchObject({ modSections: ['A', 'C'] });
});

test('the locations of an earlier item never reach the next one', async () => {
  let answerFirst = (_: string[]) => {};
  // Holds back the answer for the first item alone. The second item's request gets the usual
  // location.
  fakeServer.answer(`${GTIN}/modSections`, () => new Promise(resolve => (answerFirst = resolve)));
  render(<Host params={{ labelTypes: ['Shelf Label'] }} />);
  await waitFor(() => expect(fakeServer.requests('modSections')).toHaveLength(1));

  // The new GTIN has characters with a meaning in a URL, so this also shows that they are escaped
  // and cannot change the path.
  screen.rerender(<Host params={{ labelTypes: ['Shelf Label'], gtin: '../7?x' }} />);
  await screen.findByRole('button', { name: 'Print' });
  // The first answer arrives when the second item is already in view, and must not replace its
  // location.
  await act(async () => answerFirst(['of the first']));
  await press('Print');

  await screen.findByText('Submit Print Success');
  expect(fakeServer.requests('modSections')[1]?.url).toBe(`${STORE}/gtin/..%2F7%3Fx/modSections`);
  expect(jobs()[0]?.body).toMatchObject(atLocation);
});

test('a case label is reprinted by its id', async () => {
  await openWith('Backroom case label', { backroomCaseLabelId: '555' });
  await press('Reprint Label', 'radio');
  await press('Print');
  expect(screen.getByText('Last printed label ID')).toBeVisible();
  await press('Confirm');

  await screen.findByText('Submit Print Success');
  // A reprint names the label by its id and sends no quantity, the reverse of a new case label.
  expect(jobs()[0]?.body).toMatchObject({ tagID: '555', totalQty: null });
});

test('a failed case pack can be asked for again, and an unknown one is typed', async () => {
  fakeServer.fail('casePackQuantities');
  await openWith('Backroom case label');
  await press('Print');
  expect(await screen.findByText('Error getting case pack quantities. Please try again.')).toBeVisible();

  // Now the lookup succeeds but knows no case pack, which asks for typing and is no failure.
  fakeServer.answer('casePackQuantities', () => fakeServer.reply(204));
  await press('Print');
  expect(screen.queryByText('Submit Print Failed')).toBeNull();
  // The letters must be dropped: `24abc` goes out as the number 24.
  fireEvent.changeText(await screen.findByPlaceholderText('Enter the case pack quantity'), '24abc');
  await press('Confirm');

  await screen.findByText('Submit Print Success');
  expect(jobs()[0]?.body).toMatchObject({ tagID: null, totalQty: 24 });
});

// A 201 is a success in HTTP, but not for `isPrinted`, and its description carries the reason. The
// last row is a web page with status 200, as a guest network may send in place of the service.
test.each([
  [201, 'Failed to submit a PRNQ printing job: no such printer', 'Error looking up printer by MAC'],
  [503, '', 'Printing failed!'],
  [200, undefined, 'Printing failed!'],
])('a job answered with %s is shown as failed, with its reason', async (status, description, reason) => {
  fakeServer.answer('/react', () =>
    fakeServer.reply(status, description === undefined ? '<html>Guest Wi-Fi' : { description }),
  );
  await openWith('React');
  await press('Print');

  expect(await screen.findByText('Submit Print Failed')).toBeVisible();
  await press('Details');
  expect(await screen.findByText(reason)).toBeVisible();
});

test.each([
  ['the device is locked', () => fakeDevice.moveTo('background')],
  // As when the network changes, and the printing service has another address.
  ['its sheet has gone', () => fireEvent.press(screen.getByText(/^leave$/i))],
])('a label that fails while %s is told by the notice above all screens', async (_, leave) => {
  // Does nothing until the request has arrived and put its own function here. That is why the test
  // waits for the job before it calls `fail`.
  let fail = () => {};
  fakeServer.answer('/react', () => new Promise(resolve => (fail = () => resolve(fakeServer.reply(503)))));
  // Can remove the host altogether, which a closed sheet does not show: state held inside it is
  // then lost.
  function Screen() {
    const [isOpen, setOpen] = useState(true);
    return (
      <>
        <Button title="Leave" onPress={() => setOpen(false)} />
        {isOpen && <Host params={{ labelTypes: ['React'], itemDescription: 'Oat Cereal' }} />}
      </>
    );
  }
  await renderMiniApp(Screen);
  await press('Print');
  await waitFor(() => expect(jobs()).toHaveLength(1));

  // `void` keeps the result of `leave` from `act`, which would take a returned promise as work to
  // await.
  act(() => void leave());
  await act(async () => fail());

  // The sheet cannot tell of the failure any more, so the notice has to name the item itself.
  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^Oat Cereal: The label could not be printed/);
});

test('a failure that shows in the sheet, which is open again for the next label, is not told twice', async () => {
  let fail = () => {};
  fakeServer.answer('/react', () => new Promise(resolve => (fail = () => resolve(fakeServer.reply(503)))));
  await renderMiniApp(() => <Host params={{ labelTypes: ['React'] }} />);
  await press('Print');
  await waitFor(() => expect(jobs()).toHaveLength(1));
  // Printing has closed the sheet; it is open again before the failure arrives.
  await press(/^open$/i);

  await act(async () => fail());
  // The notice can come with a delay, so its absence counts only after this wait.
  await act(() => jest.advanceTimersByTimeAsync(2000));

  expect(screen.getByText('Submit Print Failed')).toBeVisible();
  expect(screen.queryByTestId('unsentNotice')).toBeNull();
});

test('a failure that the next item follows at once is told by the notice, and is not taken for that item’s', async () => {
  fakeServer.fail('/react', 503);
  const params = { labelTypes: ['React'], itemDescription: 'Oat Cereal' };
  function Screen() {
    const [gtin, setGtin] = useState(GTIN);
    return (
      <>
        <Button title="Scan" onPress={() => setGtin('0007999092002')} />
        <Host params={{ ...params, gtin }} />
      </>
    );
  }
  await renderMiniApp(Screen);
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await press('Print');
  // Long enough for the failure to show in the sheet, and too short for the notice, as the next
  // two checks confirm.
  await wait(300);
  expect(screen.getByText('Submit Print Failed')).toBeVisible();
  expect(screen.queryByTestId('unsentNotice')).toBeNull();

  // The new item takes the failure out of the sheet before it has stood there long, so the notice
  // must take over.
  await press(/^scan$/i);
  expect(screen.queryByText('Submit Print Failed')).toBeNull();
  await wait(2000);

  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^Oat Cereal: The label could not be printed/);
});

// After the two words for the title come the locations pressed on the second visit, those the
// second job must hold, and the number of failures shown. The first job is for A. Pressing A and B
// then unticks A and ticks B, which leaves B; pressing nothing repeats A.
test.each([
  ['a loss', 'another label', ['A', 'B'], ['B'], 1],
  ['none', 'the same label', [], ['A'], 0],
])(
  'a printer that hangs holds up no other, and its late failure is %s once that has printed %s',
  async (...row) => {
    // The first two entries serve the title alone.
    const [, , changes, modSections, failures] = row;
    let fail = () => {};
    fakeServer.answer('modSections', ['A', 'B']);
    fakeServer.answer(
      '/shelfLabel',
      () => new Promise(resolve => (fail = () => resolve(fakeServer.reply(503)))),
    );
    render(<Host params={{ labelTypes: ['Shelf Label'] }} />);
    await press('Edit');
    await press('A', 'checkbox');
    await press('Print');
    await waitFor(() => expect(jobs()).toHaveLength(1));

    // Meant for the second job; the first still hangs on its own promise.
    fakeServer.answer('/shelfLabel', {});
    await press(/^open$/i);
    await press('Edit');
    for (const location of changes) await press(location, 'checkbox');
    await press('Print');
    expect(await screen.findByText('Submit Print Success')).toBeVisible();
    expect(jobs()[1]?.body).toMatchObject({ modSections });

    // If the same label has been printed since, nothing is lost and no failure may show. For
    // another label it must.
    await act(async () => fail());
    expect(screen.queryAllByText('Submit Print Failed')).toHaveLength(failures);
  },
);

describe('whoever closes the sheet while the case pack is looked up', () => {
  const NEXT_GTIN = '0007999090001';
  const SEVERAL = { totalQtyOptions: [{ totalQty: 12 }, { totalQty: 24 }] };

  // Closes the sheet while the lookup is pending, moves on to the next item if `goesOn` is set,
  // and only then lets the lookup end with `reply`.
  async function printAndLeave(goesOn: boolean, reply: unknown) {
    let answer = (_: unknown) => {};
    fakeServer.answer('casePackQuantities', () => new Promise(resolve => (answer = resolve)));
    function Screen() {
      const [gtin, setGtin] = useState(GTIN);
      return (
        <>
          <Button title="Next" onPress={() => setGtin(NEXT_GTIN)} />
          <Host params={{ gtin, labelTypes: ['Backroom case label'], itemDescription: `Item ${gtin}` }} />
        </>
      );
    }
    await renderMiniApp(Screen);
    await press('Print');
    // Until the request is there, `answer` is still the empty function and the reply would go
    // nowhere.
    await waitFor(() => expect(fakeServer.requests('casePack')).toHaveLength(1));
    await press('Close');
    if (goesOn) await press(/^next$/i);
    await act(async () => answer(reply));
  }

  test.each([false, true])('gets the label (with the next item in view: %s)', async goesOn => {
    await printAndLeave(goesOn, { totalQtyOptions: [{ totalQty: 12 }] });

    expect(await screen.findByText('Submit Print Success')).toBeVisible();
    // The job must carry the GTIN it was started for, even with the next item in view.
    expect(jobs().map(({ body }) => body)).toMatchObject([{ gtin: GTIN, totalQty: 12 }]);
  });

  // Both cases need the person again: one to retry, the other to choose between 12 and 24. With
  // the same item still in view, Details leads there.
  test.each([
    ['fails', fakeServer.reply(503), 'Error getting case pack quantities. Please try again.'],
    ['leaves a choice', SEVERAL, 'Select a case pack quantity for the label you want to print'],
  ])('is told when it %s, and led to what comes next', async (_, reply, next) => {
    await printAndLeave(false, reply);
    expect(await screen.findByText('Submit Print Failed')).toBeVisible();
    await press('Details');
    expect(await screen.findByText(next)).toBeVisible();
  });

  // Here the sheet already belongs to another item, so the notice tells of the failure and names
  // the earlier one.
  test.each([
    ['fails', fakeServer.reply(503)],
    ['leaves a choice', SEVERAL],
  ])('is told above the next item when it %s', async (_, reply) => {
    await printAndLeave(true, reply);
    expect(screen.getByTestId('unsentNotice')).toHaveTextContent(
      `Item ${GTIN}: The label could not be printed. Please try again.`,
      { exact: false },
    );
    await press(/^open$/i);
    // The next item must not inherit the error or the open choice.
    expect(screen.queryByText(/case pack quantit/)).toBeNull();
  });
});

// Null stands for no printer. Going back and then to Edit must still lead to the quantity of the
// single type.
test('without a printer nothing is sent until a valid address is typed; the only type survives backing out', async () => {
  render(<Host printMacAddress={null} params={{ labelTypes: ['1X1 Label'] }} />);
  await press('Back');
  await press('Edit');
  await press('+');
  await press('Continue');
  // A quantity alone is not enough; the address is still missing.
  expect(screen.getByRole('button', { name: 'Print' })).toBeDisabled();

  await press(/Enter MAC address/);
  // Twelve characters, but four of them are colons, so a check of the length alone would let it
  // through.
  fireEvent.changeText(screen.getByLabelText('Enter MAC address'), 'ac:3f:a4:1b:');
  expect(screen.getByText('Enter a valid mac address')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Enter MAC address'), 'ac3fa41b2c3d');
  await press('Submit');
  await press('Print');

  await screen.findByText('Submit Print Success');
  // The address goes out in lower case as typed, and one press on + has made the quantity 1.
  expect(jobs().map(({ body }) => body)).toEqual([
    { printerInfo: { macAddress: 'ac3fa41b2c3d' }, gtin: GTIN, quantity: 1 },
  ]);
});

test('a failed discovery can be tried again', async () => {
  fakeServer.fail('labelDiscovery');
  render(<Host />);
  await screen.findByText('The label types could not be loaded.');

  // With one type discovered there is nothing to select, so the sheet goes straight on to its
  // quantity.
  fakeServer.answer('labelDiscovery', { templateNames: ['USEBY'] });
  await press('Try again');
  expect(await screen.findByText('Select Quantity')).toBeVisible();
});

test('the log tells of a job, and nothing of the token', async () => {
  defaultHttpClient.mergeConfig({ headers: { authorization: 'Bearer secret-token' } });
  await openWith('React');
  await press('Print');
  await screen.findByText('Submit Print Success');

  // Shows that the token really was sent; otherwise its absence from the log would prove nothing.
  expect(jobs()[0]?.headers).toMatchObject({
    authorization: 'Bearer secret-token',
    'user-id': 'Default-API-Client',
  });
  // Likewise, the log must hold the job before it can count as free of the token.
  expect(JSON.stringify(fakeDevice.logs)).toContain('submit print success');
  expect(JSON.stringify(fakeDevice.logs)).not.toContain('secret-token');
});
