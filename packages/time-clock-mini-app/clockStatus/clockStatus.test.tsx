import { render } from '@testing-library/react-native';
import { getStore, StoreProvider } from '@velmora/global-store';
import { fakeServer } from '@velmora/platform/testing';
import { getKorvaniTimeThenStartTimer } from '../serverTime/workflows/serverClock';
import { ClockStatusSelectors } from '../state/clockStatus';
import { GlobalSelectors } from '../state/globalSelectors';
import { PunchSelectors } from '../state/punch';
import {
  ana,
  answerLater,
  at,
  configure,
  leaveAppFor,
  MINUTE,
  pass,
  pushStatus,
  read,
  run,
  signIn,
  storePunch,
  timeClockForEachTest,
} from '../testing/timeClock';
import { getCurrentDayPunches } from '../todaysPunches/loadPunches';
import { ClockStatusNotification } from './components/ClockStatusNotification';
import { ClockStatusTimer } from './components/ClockStatusTimer';
import { recheckClockStatusNow } from './workflows/readClockStatus';

timeClockForEachTest();

const status = () => read(GlobalSelectors.getClockStatus);
const lastPunch = () => [
  read(PunchSelectors.getLastPunchType),
  read(PunchSelectors.getLastPunchTime)?.format('HH:mm'),
];
const reads = () => fakeServer.requests('/graphql').length;

async function openTimeClock(settings = {}) {
  configure({ clockStatusNotifications: true, ...settings });
  await signIn();
  render(
    <StoreProvider store={getStore()}>
      <ClockStatusTimer />
      <ClockStatusNotification />
    </StoreProvider>,
  );
}

function openClockedIn(settings = {}) {
  fakeServer.answer('/graphql', storePunch('1', 1, '08:00'));
  return openTimeClock(settings);
}

test.each([
  [{}, 30],
  [{ clockStatusPollIntervalSec: '600' }, 10],
  [{ clockStatusPollIntervalSec: 'often' }, 30],
  [{ clockStatusPollIntervalSec: null }, 30],
  [{ clockStatusPollIntervalSec: -1 }, 30],
  [{ clockStatusPollIntervalSec: 3_000_000 }, 35_792],
])('with %j a punch made elsewhere shows after %i minutes', async (settings, minutes) => {
  await openClockedIn(settings);
  fakeServer.answer('/graphql', storePunch('2', 5, '13:01'));

  await pass((minutes - 1) * MINUTE);
  expect([status(), ...lastPunch()]).toEqual(['1', '01', '08:00']);
  await pass(MINUTE);
  expect([status(), ...lastPunch()]).toEqual(['2', '05', '13:01']);
});

test('the poll rests in the background; a return reads again unless the last read is recent', async () => {
  await openClockedIn();

  await leaveAppFor(4 * MINUTE);
  expect(reads()).toBe(1);
  await leaveAppFor(120 * MINUTE);
  expect(reads()).toBe(2);
  await pass(30 * MINUTE);
  expect(reads()).toBe(3);
});

test('someone who leaves the app twice during the first read still gets their status', async () => {
  const answer = answerLater('/graphql');
  await openTimeClock();
  await leaveAppFor(1000);
  await leaveAppFor(1000);

  await answer(storePunch('2', 2, '07:00'));
  await answer(storePunch('1', 1, '08:00'));

  expect(status()).toBe('1');
});

test("a return reads again when the device's clock was set back meanwhile", async () => {
  await openClockedIn();

  jest.setSystemTime(at('06:00'));
  await leaveAppFor(10 * MINUTE);

  expect(reads()).toBe(2);
});

test.each([
  ['is refused', fakeServer.reply(503), /failed with status: .*503/],
  ['times out', fakeServer.reply('timeout'), /failed with status: /],
  ['meets a Wi-Fi log-in page', '<h1>Accept our terms</h1>', /web page/],
])('a read that %s keeps the status, and the poll goes on', async (_, answer, error) => {
  await openClockedIn();
  fakeServer.answer('/graphql', () => answer);
  await pass(30 * MINUTE);

  expect(status()).toBe('1');
  expect(read(ClockStatusSelectors.getClockStatusReqError)).toMatch(error);

  fakeServer.answer('/graphql', storePunch('2', 2, '13:45'));
  await pass(30 * MINUTE);
  expect(status()).toBe('2');
});

test.each([
  [1, '1'],
  ['none', '9'],
])('with the default %j, an undetermined status counts as "%s"', async (setting, reported) => {
  configure({ defaultIndeterminateClockStatus: setting });
  fakeServer.answer('/graphql', storePunch('9', 1, '08:00'));
  await signIn();

  expect(status()).toBe(reported);
});

test('someone who has never punched is clocked out, and their first punch is heard', async () => {
  fakeServer.answer('/graphql', {
    data: { getAssociateById: { storePunch: { clockStatus: '2', lastPunchType: 0, lastPunchTime: null } } },
  });
  await signIn();
  expect(lastPunch()).toEqual(['02', undefined]);

  fakeServer.answer('/graphql', storePunch('1', 1, '13:10'));
  await pass(30 * MINUTE);
  expect(status()).toBe('1');
});

test('a push shows at once, and for an hour the service, which may lag behind it, does not undo it', async () => {
  await openClockedIn();

  pushStatus('2', '2');
  await pass(30 * MINUTE);
  expect([status(), ...lastPunch()]).toEqual(['2', '02', '13:00']);
  expect(reads()).toBe(2);

  await pass(30 * MINUTE);
  expect([status(), ...lastPunch()]).toEqual(['1', '01', '08:00']);
});

test('a push is heard on a device whose clock is hours behind', async () => {
  jest.setSystemTime(at('06:00'));
  fakeServer.answer('korvani-time', { utcDate: at('13:00') });
  await openClockedIn();
  await run(getKorvaniTimeThenStartTimer());

  pushStatus('2', '5');

  expect([status(), ...lastPunch()]).toEqual(['2', '05', '13:00']);
});

test('a punch in the second of two equal hours is later than one in the first', async () => {
  const night = '2027-11-07';
  jest.setSystemTime(Date.parse(`${night}T01:55-05:00`));
  fakeServer.answer('/graphql', storePunch('1', 1, '01:50', night));
  await openTimeClock();

  fakeServer.answer('/graphql', storePunch('2', 2, '01:10', night));
  await pass(30 * MINUTE);

  expect([status(), read(PunchSelectors.getLastPunchTime)?.toISOString()]).toEqual([
    '2',
    `${night}T07:10:00.000Z`,
  ]);
});

test.each([
  ['the switch is off', { clockStatusNotifications: false }, 'YMK-ClockStatus'],
  ['it is of another category', {}, 'pushtotalk'],
])('a push changes nothing when %s', async (_, settings, category) => {
  await openClockedIn(settings);

  pushStatus('2', '2', category);

  expect(status()).toBe('1');
});

test.each([
  ['answered', storePunch('1', 6, '13:29')],
  ['failed', fakeServer.reply('timeout')],
])('a read overtaken by a push is dropped when it has %s, and the next one counts', async (_, late) => {
  await openClockedIn();
  const answer = answerLater('/graphql');
  await pass(30 * MINUTE);

  pushStatus('2');
  await answer(late);
  expect([status(), ...lastPunch()]).toEqual(['2', '01', '08:00']);

  fakeServer.answer('/graphql', storePunch('1', 6, '13:50'));
  await pass(30 * MINUTE);
  expect([status(), ...lastPunch()]).toEqual(['1', '06', '13:50']);
});

test('an older question that fails late casts no doubt on the newer answer', async () => {
  await openClockedIn();
  const answerOlder = answerLater('/graphql');
  await pass(30 * MINUTE);

  fakeServer.answer('/graphql', storePunch('2', 2, '13:20'));
  await run(recheckClockStatusNow);
  await answerOlder(fakeServer.reply('timeout'));

  expect([status(), read(ClockStatusSelectors.getClockStatusReqError)]).toEqual(['2', null]);
});

test("a push is not undone by the older answer about today's punches", async () => {
  await openClockedIn();
  await run(getKorvaniTimeThenStartTimer());
  const answer = answerLater('timeClock/authenticate');
  void run(getCurrentDayPunches());
  await pass();

  pushStatus('2', '2');
  await answer({ lastPunchType: 1, currentPunches: [] });
  expect(status()).toBe('2');

  await answer({ lastPunchType: 2, currentPunches: [{ punchType: 2, date: '2027-03-02 13:00:00' }] });
  expect(read(PunchSelectors.getShifts)?.[0]?.clockOut.punchTime?.valueOf()).toBe(at('13:00'));
});

test('a store number typed with quotes stays inside its literal', async () => {
  await signIn({ ...ana, siteId: '100") { secret } x(y: "\\' });

  expect(fakeServer.requests('/graphql')[0]?.body).toEqual({
    query: expect.stringContaining('storeId: "100\\") { secret } x(y: \\"\\\\", countryCode: "US"'),
  });
});
