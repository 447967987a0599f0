/*
 * Runs the whole mini app against a fake server, scanner and device, and checks what is posted,
 * what the screen says and which route is on top. Most tests scan labels, hold back, fail or lose
 * one answer, act in the meantime and then let it go on. The first scan is made on the home
 * screen, which opens the scan screen with it. Timers are fake, so delays pass only when a test
 * advances them. Where the server's own state matters, keepSessions replaces the fixed answers.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { aUser, fakeDevice, fakeScanner, fakeServer } from '@velmora/platform/testing';
import { goBack, navigateByName } from '@velmora/shared-navigation';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { ShelfAvailabilityMiniApp } from '..';
import { getDateInterval } from '../home/getDateInterval';

/**
 * A twelve-digit label with the item number before the last digit: labelOf(1) is 400000000010. The
 * lookup drops the last digit, so its address ends in 1. This holds for one-digit numbers only.
 */
const labelOf = (number: number) => `4000000000${number}0`;
/**
 * The async act also lets the promises that a scan sets off settle, as far as the server's answers
 * allow.
 */
const scan = (value: string) => act(async () => fakeScanner.pullTrigger(value));
/**
 * getByRole throws if there is no such button, so each press also checks that the button is there.
 */
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
/**
 * Everything sent to be saved, in order, including what the server refused or never answered.
 */
const posted = () => fakeServer.requests('/scans?').map(({ body }) => body);
/**
 * Meant for toMatchObject: a post may carry more fields than these.
 */
const aPost = (itemNumber: number) => ({ sessionId: 'of-the-server', scanItemsInfo: [{ itemNumber }] });
const started = { data: { sessionId: 'of-the-server' } };

/** The sessions of a service that takes nothing more into a completed one, with the numbers of their items. */
function keepSessions() {
  // The index is the session's identifier: the first session is '0', the second '1'.
  const sessions: { outs: number[]; isCompleted: boolean }[] = [];
  // By address, a promise that delays an answer or takes its place.
  const onTheirWay = new Map<string, Promise<unknown>>();
  type Body = { sessionId: string; gtin?: string; scanItemsInfo?: [{ itemNumber: number }] };

  const serve = (url: string, work: (session: (typeof sessions)[number], body: Body) => object) =>
    fakeServer.answer(url, async request => {
      const body = request.body as Body;
      const session = sessions[Number(body.sessionId)];
      // An unknown or missing identifier finds no session and gets 404.
      if (!session) return fakeServer.reply(404);
      // A completed session refuses scans and removals with 409 but may be completed again, as
      // happens when the first answer was lost and "Done" is pressed once more.
      if (session.isCompleted && url !== '/completeSession') return fakeServer.reply(409);
      // The work is done before the wait, so the session has already changed while the app still
      // knows nothing. A held promise gives undefined and lets the real answer through; a lost one
      // gives the timeout reply, which replaces it.
      const answer = work(session, body);
      return (await onTheirWay.get(url)) ?? answer;
    });

  fakeServer.answer('/startSession', () => {
    sessions.push({ outs: [], isCompleted: false });
    return { data: { sessionId: String(sessions.length - 1) } };
  });
  serve('/scans?', ({ outs }, { scanItemsInfo }) => ({
    outs: outs.push(scanItemsInfo?.[0].itemNumber ?? 0),
  }));
  serve('/updateScans', (session, { gtin }) => {
    // An item is found by the end of its gtin: 0007999092001 takes out item 1, every time it
    // occurs. Without a gtin nothing is removed.
    session.outs = session.outs.filter(itemNumber => !gtin?.endsWith(String(itemNumber)));
    return {};
  });
  serve('/completeSession', session => {
    session.isCompleted = true;
    return { data: { status: 'COMPLETED' } };
  });

  return {
    sessions,
    /** The service does its work; its answer comes when the function that this gives is called, or is lost. */
    holdAnswer(url: string) {
      // The promise sets release at once, so the returned function works even before a request has
      // come in. After the release, later requests to the address pass without delay.
      let release = () => {};
      onTheirWay.set(url, new Promise<void>(resolve => (release = resolve)));
      return () => act(async () => release());
    },
    loseAnswer(url: string) {
      // The work still happens; only the answer is replaced by a timeout. The returned function
      // restores normal answers.
      onTheirWay.set(url, Promise.resolve(fakeServer.reply('timeout')));
      return () => onTheirWay.delete(url);
    },
  };
}

/**
 * An empty screen to navigate to, so that the app's own screen loses focus.
 */
const Elsewhere = () => null;
/**
 * A test's surroundings come last and can override the network type.
 */
const open = (surroundings = {}) =>
  renderMiniApp(ShelfAvailabilityMiniApp, { networkType: 'Internal', ...surroundings });

/** Items 8 and 9 are of the department without labels. */
const aRecord = (itemNumber: number) => ({
  gtinWithoutCheckDigit: `000799909200${itemNumber}`,
  basicInfo: {
    itemNumber,
    itemDesc: `Item ${itemNumber}`,
    departmentNumber: { 8: '19', 9: 19 }[itemNumber] ?? 92,
  },
  locations: {},
});

function holdStart() {
  // Set only when the start request arrives. Calling the returned function before that would do
  // nothing and leave the request hanging.
  let give = (_: unknown) => {};
  fakeServer.answer('/startSession', () => new Promise(resolve => (give = resolve)));
  return () => act(async () => give(started));
}

beforeEach(() => {
  jest.useFakeTimers();
  fakeServer.answer('', {});
  fakeServer.answer('/startSession', started);
  fakeServer.answer('/completeSession', { data: { status: 'COMPLETED' } });
  // Every identifier ends in the number of its item.
  fakeServer.answer('/itemIdentifiers/', ({ url }) => aRecord(Number(url.at(-1))));
});
afterEach(() => jest.useRealTimers());

test('what is scanned before the session has started is posted then, after one start', async () => {
  const start = holdStart();
  await open();
  for (const number of [1, 2, 3]) await scan(labelOf(number));
  await press('Done scanning');
  // There is no session to post into yet, so even "Done" must wait.
  expect(posted()).toEqual([]);

  await start();

  expect(fakeServer.requests('/startSession')).toHaveLength(1);
  expect(posted()).toMatchObject([aPost(1), aPost(2), aPost(3)]);
  // The last request about a session must be the completion, sent after the start and with all
  // three items counted.
  expect(fakeServer.requests().findLast(({ url }) => url.includes('Session'))?.body).toEqual({
    sessionId: 'of-the-server',
    totalItemScanned: 3,
  });
});

test('labels scanned faster than the service answers are looked up one after the other, and none is lost', async () => {
  const answers: (() => void)[] = [];
  fakeServer.answer('/itemIdentifiers/', ({ url }) => {
    const itemNumber = Number(url.at(-1));
    // Item 2 gets an empty answer, which the app takes as not found.
    return new Promise(resolve => answers.push(() => resolve(itemNumber === 2 ? {} : aRecord(itemNumber))));
  });
  await open();
  for (const number of [1, 2, 3, 4]) await scan(labelOf(number));
  expect(screen.getAllByText('Looking up…')).toHaveLength(4);

  for (const index of [0, 1, 2, 3]) {
    // The next lookup may start only after the one before it was answered, so exactly one more
    // request is waiting at each step.
    expect(answers).toHaveLength(index + 1);
    await act(async () => answers[index]?.());
  }

  // Item 2 is missing from the posts, but its row stays with a message until it is removed by
  // hand.
  expect(posted()).toMatchObject([aPost(1), aPost(3), aPost(4)]);
  expect(screen.getByText('3 Outs scanned')).toBeVisible();
  expect(screen.getByText('Not found. Scan it again.')).toBeVisible();

  await press(`Remove ${labelOf(2)}`);
  expect(screen.queryByText('Not found. Scan it again.')).toBeNull();
});

test('the trigger of a handheld whose Wi-Fi is too slow for the store network still counts', async () => {
  await open({ networkType: 'External' });
  for (const number of [1, 2]) await scan(labelOf(number));

  expect(posted()).toMatchObject([aPost(1), aPost(2)]);
});

test('a label that is not found while "Done" leads home is told there', async () => {
  const { currentRoute } = await open();
  await scan(labelOf(1));
  // Replaces the default answer after the first label, so only the second lookup is held.
  let find = (_: object) => {};
  fakeServer.answer('/itemIdentifiers/', () => new Promise(resolve => (find = resolve)));
  await scan(labelOf(2));
  await press('Done scanning');

  await act(async () => find({}));
  await act(() => jest.advanceTimersByTimeAsync(100));

  expect(currentRoute()?.name).toBe('Home');
  // Nothing is known of the item, so the notice has to name the scanned label itself.
  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^Label 400000000020: We're unable to locate/);
});

test('a label that is scanned behind the dialog for a wrong one counts', async () => {
  await open();
  // The first value is looked up as item 1 of department 92 and refused, which opens the dialog;
  // the label is then scanned while the dialog is still up.
  for (const value of ['079990920018', labelOf(1)]) await scan(value);

  expect(screen.getByText(/doesn't look like a shelf label/)).toBeVisible();
  expect(posted()).toMatchObject([aPost(1)]);
});

test.each([
  ['is saved', {}, [aPost(1)], undefined],
  [
    'is told when it could not be saved',
    fakeServer.reply(400),
    [aPost(1)],
    /^Label 400000000010: This out was not saved/,
  ],
])('an out whose sender goes on while its label is looked up %s', async (_, answer, sent, notice) => {
  let find = () => {};
  fakeServer.answer('/itemIdentifiers/', () => new Promise(resolve => (find = () => resolve(aRecord(1)))));
  fakeServer.answer('/scans?', answer);
  await open({ routes: { Elsewhere } });
  await scan(labelOf(1));
  // The lookup is still open when the screen loses focus, so the out has to be posted from behind
  // another screen.
  act(() => navigateByName('Elsewhere'));

  await act(async () => find());

  expect(posted()).toMatchObject(sent);
  if (notice) expect(screen.getByTestId('unsentNotice')).toHaveTextContent(notice);
  else expect(screen.queryByTestId('unsentNotice')).toBeNull();

  fakeServer.answer('/scans?', {});
  fakeServer.answer('/itemIdentifiers/', aRecord(2));
  // Back on the scan screen the server accepts again, and the next scan must clear the notice in
  // both cases.
  act(() => goBack());
  await scan(labelOf(2));
  // The next one takes along what is still to be saved.
  expect(screen.queryByTestId('unsentNotice')).toBeNull();
});

test.each([
  ['/startSession', /not saved yet/],
  ['/scans?', /not saved yet/],
  ['/completeSession', /could not be finished/],
])('while %s fails, "Done" stays and says so', async (failing, message) => {
  fakeServer.fail(failing);
  const { currentRoute } = await open();
  await scan(labelOf(1));
  await press('Done scanning');

  expect(screen.getByText(message)).toBeVisible();
  expect(currentRoute()?.name).toBe('ScanOuts');

  // One answer with both a session identifier and a status suits whichever of the three addresses
  // was failing.
  fakeServer.answer(failing, { data: { ...started.data, status: 'COMPLETED' } });
  await press('Done scanning');
  await act(() => jest.advanceTimersByTimeAsync(0));
  // Only the last post is checked, because the out may have been tried more than once while the
  // service failed.
  expect(posted().at(-1)).toMatchObject(aPost(1));
  expect(currentRoute()?.name).toBe('Home');
});

// The number says how often "Done" is pressed while its answer gets lost. With 0 it is not
// pressed, and the test closes the session itself.
test.each([
  ['the answer to "Done" was lost', 1],
  ['it was lost twice', 2],
  ['a colleague has closed the session', 0],
])('a scan counts after %s', async (_, times) => {
  const { sessions, loseAnswer } = keepSessions();
  const { currentRoute } = await open();
  await scan(labelOf(1));
  const mend = loseAnswer('/completeSession');
  for (let count = 0; count < times; count++) await press('Done scanning');
  // Changes nothing where "Done" was pressed, as the fake completed the session before losing the
  // answer.
  for (const session of sessions) session.isCompleted = true;

  mend();
  await scan(labelOf(2));
  await press('Done scanning');
  await act(() => jest.advanceTimersByTimeAsync(0));

  // Item 2 must end up in a second session, since the first takes nothing more, and item 1 must
  // not be booked twice.
  expect(sessions).toEqual([
    { outs: [1], isCompleted: true },
    { outs: [2], isCompleted: true },
  ]);
  expect(currentRoute()?.name).toBe('Home');
});

/**
 * Answers with a timeout only once the request's own time limit has passed, so the clock has to be
 * advanced for anything to happen.
 */
const hang = (url: string) =>
  fakeServer.answer(
    url,
    ({ timeout }) => new Promise(resolve => setTimeout(resolve, timeout, fakeServer.reply('timeout'))),
  );

test('"Done" does not wait for each out whose saving hangs', async () => {
  await open();
  hang('/scans?');
  for (const number of [1, 2, 3, 4]) await scan(labelOf(number));
  await press('Done scanning');

  // Four outs hang, yet the message must be there after 20.1 seconds: "Done" may not spend a full
  // time limit on each.
  await act(() => jest.advanceTimersByTimeAsync(20_100));

  expect(screen.getByText(/not saved yet/)).toBeVisible();
});

test('"Done" waits for all lookups that hang together', async () => {
  const { currentRoute } = await open();
  await scan(labelOf(1));
  hang('/itemIdentifiers/');
  for (const number of [2, 3, 4, 5, 6, 7, 8, 9]) await scan(labelOf(number));
  await press('Done scanning');

  // Eight lookups hang at once and "Done" must still get home within 10.1 seconds, so their time
  // limits may not add up.
  await act(() => jest.advanceTimersByTimeAsync(10_100));

  expect(currentRoute()?.name).toBe('Home');
});

test('an out that is removed while "Done" still sends others is not booked', async () => {
  const { sessions } = keepSessions();
  const { currentRoute } = await open();
  for (const number of [1, 2]) await scan(labelOf(number));
  // The open lookup of item 3 keeps "Done" busy, which leaves time to remove item 1.
  let find = () => {};
  fakeServer.answer('/itemIdentifiers/', () => new Promise(resolve => (find = () => resolve(aRecord(3)))));
  await scan(labelOf(3));
  await press('Done scanning');

  await press('Remove Item 1');
  await act(async () => find());
  await act(() => jest.advanceTimersByTimeAsync(0));

  // Item 1 is gone, while item 3, found only after the press, is still booked before the session
  // completes.
  expect(sessions).toEqual([{ outs: [2, 3], isCompleted: true }]);
  expect(currentRoute()?.name).toBe('Home');
});

test('a label that is scanned again while its removal is on its way counts', async () => {
  const { sessions, holdAnswer } = keepSessions();
  await open();
  await scan(labelOf(1));
  // The fake has already withdrawn item 1 when it is scanned again; only the answer is late. When
  // it comes, it must not take the new scan off the list.
  const answer = holdAnswer('/updateScans');
  await press('Remove Item 1');
  await scan(labelOf(1));
  await answer();

  expect(sessions).toEqual([{ outs: [1], isCompleted: false }]);
  expect(screen.getByText('1 Outs scanned')).toBeVisible();
});

test('a label that is scanned again while its removal waits behind a slow out counts', async () => {
  const { sessions, holdAnswer } = keepSessions();
  await open();
  // The first out is saved but not yet answered, so the second out, its removal and its new scan
  // all queue up behind it.
  const answer = holdAnswer('/scans?');
  for (const number of [1, 2]) await scan(labelOf(number));
  await press('Remove Item 2');
  await scan(labelOf(2));
  await answer();

  // Item 2 is booked once, and no message claims a removal that the new scan has overtaken.
  expect(sessions).toEqual([{ outs: [1, 2], isCompleted: false }]);
  expect(screen.getByText('2 Outs scanned')).toBeVisible();
  expect(screen.queryByText(/removed/)).toBeNull();
});

test('an out that is removed while its session closes is told to be saved already', async () => {
  const { sessions, holdAnswer } = keepSessions();
  const { currentRoute } = await open();
  await scan(labelOf(1));
  // The session is completed in the fake before the answer is released, so the removal comes too
  // late and item 1 stays booked.
  const answer = holdAnswer('/completeSession');
  await press('Done scanning');

  await press('Remove Item 1');
  await answer();
  await act(() => jest.advanceTimersByTimeAsync(100));

  expect(sessions).toEqual([{ outs: [1], isCompleted: true }]);
  expect(currentRoute()?.name).toBe('Home');
  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^Item 1: This out is already saved/);
});

test('a service that is down keeps nobody on the screen, but leaving is offered only after a try', async () => {
  fakeServer.fail('/startSession');
  const { currentRoute } = await open();
  await scan(labelOf(1));

  await press('Close');
  // Closing first offers to finish properly. The way out without saving appears only after that
  // attempt has failed.
  expect(screen.queryByText('Leave without saving')).toBeNull();
  await act(async () => fireEvent.press(screen.getByTestId('modal-done')));
  await press('Leave without saving');

  expect(currentRoute()?.name).toBe('Home');
});

test('an item that the server refuses does not hold up the later ones', async () => {
  // Refuses by description, so only the first item fails, however often it is sent.
  fakeServer.answer('/scans?', ({ body }) =>
    JSON.stringify(body).includes('Item 1') ? fakeServer.reply(400) : {},
  );
  await open();

  for (const number of [1, 2]) await scan(labelOf(number));

  expect(posted().at(-1)).toMatchObject(aPost(2));
});

test('each colour of an item is posted as its own lookup gave it, and withdrawn by itself', async () => {
  // Both colours share item number 9, so only the gtin and the description tell them apart.
  const colour = (gtin: string, itemDesc: string) => ({
    gtinWithoutCheckDigit: gtin,
    basicInfo: { itemNumber: 9, itemDesc, departmentNumber: 19 },
    locations: {},
  });
  fakeServer.answer('/itemIdentifiers/7999019001', colour('0007999019001', 'Red felt'));
  fakeServer.answer('/itemIdentifiers/7999019002', colour('0007999019002', 'Blue felt'));
  await open();
  for (const upc of ['079990190018', '079990190025']) await scan(upc);

  expect(posted()).toMatchObject([
    { scanItemsInfo: [{ gtin: '0007999019001', itemDescription: 'Red felt' }] },
    { scanItemsInfo: [{ gtin: '0007999019002', itemDescription: 'Blue felt' }] },
  ]);

  await press('Remove Red felt');
  // Only the red gtin is withdrawn. Matching by item number would have taken the blue one off as
  // well.
  expect(fakeServer.requests('/updateScans').map(({ body }) => body)).toMatchObject([
    { gtin: '0007999019001' },
  ]);
  expect(screen.getByRole('button', { name: 'Remove Blue felt' })).toBeVisible();
});

test('an item whose removal failed is in the session again before it is completed', async () => {
  await open();
  await scan(labelOf(1));
  fakeServer.fail('/updateScans');

  await press('Remove Item 1');
  await press('Done scanning');

  // One post is from the scan, the other comes before completion: after a failed removal the out
  // is sent again rather than assumed to be in the session.
  expect(posted()).toMatchObject([aPost(1), aPost(1)]);
});

// A label loses its last digit, and a code with a leading 0 loses that too: 079990920018 becomes
// 7999092001. Items 8 and 9 may be listed by product code, with their department given once as
// text and once as a number. A thirteen-digit value is looked up but not listed, and text that is
// no code causes no lookup.
test.each([
  [labelOf(1), '40000000001', true],
  ['079990920018', '7999092001', false],
  ['079990920098', '7999092009', true],
  ['079990920081', '7999092008', true],
  [`${labelOf(1)}1`, '400000000010', false],
  ['LOC-A1-1', undefined, false],
])('a scan of %s is looked up as %s; listed: %s', async (value, identifier, isListed) => {
  await open();
  await scan(value);

  expect(fakeServer.requests('/itemIdentifiers/').map(({ url }) => url.split('/').at(-1))).toEqual(
    identifier ? [identifier] : [],
  );
  expect(screen.getByText(isListed ? '1 Outs scanned' : /doesn't look like a shelf label/)).toBeVisible();
});

test('an item stays listed until the server has withdrawn it', async () => {
  await open();
  await scan(labelOf(1));
  // The same label twice makes two posts but a single row, which is why the count further down is
  // still 1.
  await scan(labelOf(1));
  expect(posted()).toHaveLength(2);

  fakeServer.fail('/updateScans');
  await press('Remove Item 1');
  expect(screen.getByText('The label could not be removed. Try again.')).toBeVisible();
  expect(screen.getByText('1 Outs scanned')).toBeVisible();

  fakeServer.answer('/updateScans', {});
  await press('Remove Item 1');
  expect(screen.getByText('Label 2001 removed sucessfully')).toBeVisible();
  // With the last item gone there is nothing to finish, so the button is disabled.
  expect(screen.getByRole('button', { name: 'Done scanning' })).toBeDisabled();
});

test('a removal that fails while the device is locked is told afterwards', async () => {
  await open();
  await scan(labelOf(1));
  fakeServer.fail('/updateScans');
  // The removal fails while the app is in the background, so its message has to wait for the
  // return to the front.
  act(() => fakeDevice.moveTo('background'));
  await press('Remove Item 1');

  act(() => fakeDevice.moveTo('active'));

  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^Item 1: The label could not be removed/);
});

test('the back button asks before it ends a visit with items', async () => {
  const { currentRoute } = await open();
  await scan(labelOf(1));
  act(() => void fakeDevice.pressBack());

  // The back press is held up by the question, and the route stays as it was.
  expect(screen.getByText('Are you done scanning?')).toBeVisible();
  expect(currentRoute()?.name).toBe('ScanOuts');
});

test('the next person sees and sends nothing of an unfinished visit', async () => {
  const start = holdStart();
  const { currentRoute } = await open();
  await scan(labelOf(1));

  // The user changes while the start of the session is still open. Its answer then arrives for
  // someone who has left and must not set off the waiting post.
  await act(async () => signInAs(aUser({ userId: 'next', qin: '2' })));
  await start();

  expect(posted()).toEqual([]);
  expect(currentRoute()?.name).toBe('Home');
});

test('a handheld with the RFID app offers it in a week without outs', async () => {
  // Set before the app opens, because the home screen asks for the installed app when it gains
  // focus.
  fakeDevice.installedApps = ['com.korvani.rfid'];
  await open();
  fireEvent.press(await screen.findByText('Start RFID scan'));

  expect(fakeDevice.openedUrls).toEqual(['korvanirfid://scan']);
  expect(screen.queryByText('Start scanning')).toBeNull();
});

// One row for each form: the second date leaves out the month if both share it, and the first
// shows its year only if the years differ.
test.each([
  ['2023-03-04', '2023-03-10', 'Mar 4 - 10, 2023'],
  ['2023-02-25', '2023-03-03', 'Feb 25 - Mar 3, 2023'],
  ['2022-12-31', '2023-01-06', 'Dec 31, 2022 - Jan 6, 2023'],
])('the week from %s to %s reads %s', (start, end, text) => {
  expect(getDateInterval(start, end)).toBe(text);
});
