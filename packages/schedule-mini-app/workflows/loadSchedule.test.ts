/*
 * Drives the loads through the real store against a fake server, device and clock, and checks what
 * the selectors then return. Every test starts with Ana signed in at 10:00 on 2 March 2027, with
 * one week of shifts on the server and no time off. From there the tests move the clock, swap or
 * hold back answers, or change the user. Many load twice, since the second load shows what the
 * cache kept of the first.
 */
import { getStore } from '@velmora/global-store';
import { storage } from '@velmora/platform/storage';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { signInAs, startMiniApp } from '@velmora/ui-components/testing';
import { CACHED_SCHEDULE, expireCachedDays } from '../library/dayCache';
import { parseShift } from '../library/parsing';
import type { ScheduleEntry } from '../library/wireFormats';
import { claimShift } from '../openShifts/claimShift';
import { getAssociate, getFlags, getKnownDays, getSchedule } from '../state/selectors';
import { answerFlags, aScheduledUser, aShift, aWeek } from '../testing';
import { decideAssociate, IMPERSONATION_DETAILS } from './associate';
import { getFeatureFlags } from './featureFlags';
import { loadAssignedShifts, setScheduleItemsAsync } from './loadSchedule';
import { provideTimeOff, type TimeOffRequest } from './timeOff';

const TODAY = '2027-03-02';
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/**
 * Six days from today, without open shifts, as opposed to the five weeks that a load without dates
 * asks for.
 */
const HOME_SPAN = { startDate: TODAY, endDate: '2027-03-07', pullAvailableShifts: false };

const ana = aScheduledUser();
const ben = aScheduledUser({ userId: 'bokafor.s00100', qin: '210000102' });
/**
 * Four hours yesterday and eight today, hence the 12 weekly hours expected below.
 */
const anasWeek = aWeek('2027-02-27', aShift('2027-03-01', '06:00', '10:00'), aShift(TODAY, '09:00', '17:00'));

/**
 * Advancing by zero lets pending promises and due timers run without making the cached days any
 * older.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const load = (options = {}, user = ana) =>
  getStore().dispatch(setScheduleItemsAsync({ qin: user.qin, site: '100' }, options));
const shown = () => getSchedule(getStore().getState());
const todaysSpan = () => shown().current?.items?.[TODAY]?.assigned?.[0]?.span;
/**
 * Reduces each request to its month and day pairs. In 2027-03-02 the lookahead rejects '27-03',
 * which a dash follows, and so leaves '03-02'.
 */
const spansAsked = () =>
  fakeServer.requests('/assigned').map(({ url }) => url.match(/\d\d-\d\d(?!-)/g)?.join(' '));

async function pickUp(shift: ScheduleEntry) {
  const { dispatch } = getStore();
  await dispatch(decideAssociate());
  return dispatch(claimShift(parseShift(shift), () => {}));
}

/**
 * Holds back each matching request until the returned function is called, which answers the oldest
 * one first. Requests already held keep waiting when a test sets a new answer for the same path.
 */
function answerLater(matcher: string) {
  const waiting: ((answer: object) => void)[] = [];
  fakeServer.answer(matcher, () => new Promise(resolve => waiting.push(resolve)));
  return async (answer: object) => {
    waiting.shift()?.(answer);
    await settle();
  };
}

/**
 * The source returns an action to dispatch and not the promise itself, hence the extra function
 * around getAllTorDetails.
 */
function haveTimeOff(getAllTorDetails: () => Promise<TimeOffRequest[]>) {
  const none = () => async () => [];
  provideTimeOff({ getAllTorDetails: () => getAllTorDetails, getCurrentTors: none, getPastTors: none });
}

beforeEach(async () => {
  // Months count from zero, so this is 2 March. The clock is set before the app starts, so that
  // nothing sees the real date.
  jest.useFakeTimers({ now: new Date(2027, 2, 2, 10) });
  await startMiniApp({ user: ana });
  fakeServer.answer('/assigned', anasWeek);
  haveTimeOff(async () => []);
});
afterEach(() => jest.useRealTimers());

test('only stale days are fetched again, unless the load is forced', async () => {
  await load();
  jest.advanceTimersByTime(30 * MINUTE);
  await load();
  jest.advanceTimersByTime(MINUTE);
  await load();
  await load({ force: true });

  // Four loads make three requests. After 30 minutes the days are still fresh; after 31 they are
  // fetched from today on, because days that are over do not go stale; the forced load asks for
  // all 35 again.
  expect(spansAsked()).toEqual(['02-13 03-19', '03-02 03-19', '02-13 03-19']);
  expect(shown().current?.days).toHaveLength(35);
  expect(shown().current?.items?.['2027-03-01']).toMatchObject({
    weeklyHours: '12',
    assigned: [{ duration: '4.00' }],
  });
});

test("days that were fetched while the device's clock was ahead are fetched again, and are still the backup", async () => {
  // The first load gets a time 16 hours ahead of the clock that the second one sees. A plain check
  // of the age would find it negative and take the days for fresh.
  jest.setSystemTime(new Date(2027, 2, 3, 2));
  await load();
  jest.setSystemTime(new Date(2027, 2, 2, 10));
  fakeServer.fail('/assigned');
  await load();
  expect([todaysSpan(), shown().error?.cacheUsed]).toEqual(['9:00am – 5:00pm', true]);

  fakeServer.answer('/assigned', aWeek('2027-02-27', aShift(TODAY, '12:00', '20:00')));
  await load();
  expect([todaysSpan(), shown().error]).toEqual(['12:00pm – 8:00pm', null]);
});

// The limit for a backup is three days. In the second row the home tab's days are 2 days, 23 hours
// and 1 minute old at the end, but the rest of the five weeks is past the limit, so the newer part
// must not make the whole pass.
test.each([
  [2 * DAY, '9:00am – 5:00pm', true],
  [3 * DAY + MINUTE, undefined, undefined],
])(
  "when the service is down, five weeks fetched %i ms ago show %s, even after the home tab's load",
  async (age, span, cacheUsed) => {
    await load();
    jest.advanceTimersByTime(60 * MINUTE);
    await load(HOME_SPAN);
    jest.advanceTimersByTime(age - 60 * MINUTE);
    // The request itself succeeds here, but a page instead of a schedule has to count as a
    // failure.
    fakeServer.answer('/assigned', '<h1>Accept our terms</h1>');

    await load();

    expect([todaysSpan(), shown().error?.cacheUsed, shown().status]).toEqual([
      span,
      cacheUsed,
      'finish_loading',
    ]);
    expect(shown().error?.message).toBe('Failed to load schedule.');
  },
);

test("a change of the week's hours also shows on its days that are over, and only on those", async () => {
  await load();
  jest.advanceTimersByTime(31 * MINUTE);
  // Today's shift is gone, which leaves 4 hours. The load asks only from 03-02 on, yet 02-27 is in
  // the same week and must change too, while 02-26 is in the week before and keeps its '0'.
  fakeServer.answer('/assigned', aWeek('2027-02-27', aShift('2027-03-01', '06:00', '10:00')));
  await load();

  const hours = ['02-26', '02-27', '03-02'].map(day => shown().current?.items?.[`2027-${day}`]?.weeklyHours);
  expect(hours).toEqual(['0', '4', '4']);
});

test('after news of a change the days are fetched again, and are still the backup', async () => {
  await load();
  await expireCachedDays(ana.qin);
  // A list is not a schedule, so this load fails and has to fall back on the days that were just
  // expired.
  fakeServer.answer('/assigned', []);
  await load();

  expect([todaysSpan(), shown().error?.cacheUsed]).toEqual(['9:00am – 5:00pm', true]);
});

test('another week is no backup for today', async () => {
  // These days overlap the home span on 03-06 and 03-07 but lack today, so the error must come
  // without cacheUsed.
  await load({ startDate: '2027-03-06', endDate: '2027-03-12' });
  fakeServer.fail('/assigned');
  await load(HOME_SPAN);

  expect(shown().error).toEqual({ message: 'Failed to load schedule.', type: 'error', retry: true });
});

// Text that is cut off, a list in place of a record, and an entry of the right outline with
// unusable contents.
test.each([
  '{"2100',
  '[]',
  `{"${ana.qin}":{"days":[],"lastUpdateTime":"x","items":{"${TODAY}":{"assigned":7}}}}`,
])('a cache that holds %s is replaced', async text => {
  await storage.setItem(CACHED_SCHEDULE, text);
  await load();
  await load();

  // One request for two loads shows that the first one wrote a cache that the second could read.
  expect([todaysSpan(), shown().error, spansAsked().length]).toEqual(['9:00am – 5:00pm', null, 1]);
});

describe('what the device keeps of everybody who was here', () => {
  const kept = () => Object.keys(JSON.parse(fakeDevice.storage.get(CACHED_SCHEDULE) ?? '{}'));

  /** Who was here an hour ago, two hours ago and so on, with some 20 kB for each. */
  async function haveColleagues(count: number) {
    await load();
    const { [ana.qin ?? '']: entry } = JSON.parse(fakeDevice.storage.get(CACHED_SCHEDULE) ?? '{}');
    const colleagues = Array.from({ length: count }, (_, index) => [
      `c${index}`,
      { ...entry, lastUpdateTime: new Date(Date.now() - (index + 1) * 60 * MINUTE), job: 'x'.repeat(15_000) },
    ]);
    // Ana's own entry is left out, so the next load has to add her to a cache that holds only
    // others.
    fakeDevice.storage.set(CACHED_SCHEDULE, JSON.stringify(Object.fromEntries(colleagues)));
  }

  // At about 20 kB each these are some 100 kB, 1.2 MB and 4.8 MB.
  test.each([
    ['few', 5, 'stay', ['c0', 'c4']],
    ['many', 60, 'make way, those first who were here longest ago', ['c0', 'c4']],
    ['more than a phone can read back', 240, 'are forgotten', []],
  ])('%s colleagues (%i) %s', async (_, count, __, stay) => {
    await haveColleagues(count);
    await load();

    expect([todaysSpan(), shown().error]).toEqual(['9:00am – 5:00pm', null]);
    expect(kept()).toEqual(expect.arrayContaining([ana.qin, ...stay]));
    expect(kept().length).toBeLessThan(40);
    // In the second row c59 is the one who was here longest ago, so it has to be among the first
    // to go.
    expect(kept()).not.toContain('c59');
  });

  test('a device that is full shows what came, also when the line is gone, and no former shifts after a change', async () => {
    await load();
    // From here on writes fail, but the entry of the first load is still stored. The forced load
    // has to show its answer without reading it back.
    fakeDevice.storageSpace = 0;
    await load({ force: true });
    expect([todaysSpan(), shown().error]).toEqual(['9:00am – 5:00pm', null]);

    fakeServer.fail('/assigned');
    await load({ force: true });
    expect([todaysSpan(), shown().error?.cacheUsed]).toEqual(['9:00am – 5:00pm', true]);

    // The news of the change cannot be written down either, and the next load must still not take
    // the stored days for fresh.
    await expireCachedDays(ana.qin);
    fakeServer.answer('/assigned', aWeek('2027-02-27', aShift(TODAY, '12:00', '20:00')));
    await load();
    expect([todaysSpan(), shown().error]).toEqual(['12:00pm – 8:00pm', null]);

    fakeDevice.storageSpace = 5_000_000;
    await load({ force: true });
    expect(kept()).toEqual([ana.qin]);
  });
});

test('time off stands on its first day unless it was withdrawn, and its failure costs no shifts', async () => {
  // 480 minutes are the 8.00 hours expected below. The request lasts until 03-05 but is expected
  // once, on 03-04.
  const request = (id: string, timeoffStatusDesc: string) => ({
    id,
    timeoffStatusDesc,
    timeoffMinQty: 480,
    timeoffStartDate: '2027-03-04T09:00',
    timeoffEndDate: '2027-03-05T17:00',
  });
  haveTimeOff(async () => [request('a', 'PENDING'), request('b', 'CANCELLED_AFTER_APPROVED')]);
  await load();
  expect(Object.values(shown().current?.items ?? {}).flatMap(day => day?.tors ?? [])).toMatchObject([
    { id: 'a', duration: '8.00', startDate: '2027-03-04' },
  ]);

  haveTimeOff(() => Promise.reject(new Error('down')));
  await load({ force: true });
  expect([todaysSpan(), shown().error]).toEqual(['9:00am – 5:00pm', null]);
});

test('days that were cached without their open shifts do not hide them from the calendar', async () => {
  answerFlags('availableShifts');
  fakeServer.answer('/available', { availableSchedules: [aShift('2027-03-03', '08:00', '12:00')] });
  // The flags are still on their way during this load, so its days are cached without open shifts.
  // The second load knows the flag and must fetch again although the days are fresh.
  await load();
  await settle();
  await load();

  expect(shown().current?.items?.['2027-03-03']?.available?.shifts).toHaveLength(1);
});

test("the home tab's late answer does not replace the calendar's five weeks", async () => {
  // Matches only the home tab's request, since the five weeks start on 02-13.
  const answerHome = answerLater('startDate=2027-03-02');
  void load(HOME_SPAN);
  await settle();
  await load();
  await answerHome(anasWeek);

  expect(shown().current?.days).toHaveLength(35);
});

describe('a load that began before a shift was new, and answers late', () => {
  const NEW_DAY = '2027-03-05';
  const open = aShift(NEW_DAY, '18:00', '22:00');
  const loadForRules = () => getStore().dispatch(loadAssignedShifts());
  const reload = () => load({ force: true });

  // Two ways to get a new shift, each crossed with two kinds of load that may be under way at the
  // time.
  test.each([
    ['picked up', 'a screen', load, () => pickUp(open)],
    ['picked up', 'the clock rules', loadForRules, () => pickUp(open)],
    ['assigned and seen', 'a screen', load, reload],
    ['assigned and seen', 'the clock rules', loadForRules, reload],
  ])('does not hide it: one %s, and a load for %s', async (_, __, beginLoad, getShift) => {
    const answerLate = answerLater('/assigned');
    void beginLoad();
    await settle();
    // The held request is not affected: it later gets Ana's old week, which has nothing on 03-05.
    fakeServer.answer('/assigned', aWeek('2027-02-27', open));
    await getShift();
    await answerLate(anasWeek);
    // Read before the next load, which could otherwise put back a shift that the late answer had
    // removed.
    const known = getKnownDays(getStore().getState());
    await load();

    for (const days of [known, shown().current?.items, shown().known])
      expect(days?.[NEW_DAY]?.assigned).toHaveLength(1);
  });
});

test('associate numbers are enciphered in the telemetry', async () => {
  await load();
  await pickUp(aShift(TODAY, '18:00', '22:00'));

  const enciphered = expect.objectContaining({ qin: expect.stringMatching(/^U2FsdGVkX1/) });
  // Matching an array also fixes its length and order, so there must be exactly these two events.
  expect(fakeDevice.telemetry).toMatchObject([
    { name: 'ScheduleCall', params: enciphered },
    { name: 'AvailableShiftPickupError', params: enciphered },
  ]);
  expect(JSON.stringify(fakeDevice.telemetry)).not.toContain(ana.qin);
});

test("the clock rules know today's shifts without a screen, and keep them through a screen's failing load", async () => {
  const known = () => getKnownDays(getStore().getState())?.[TODAY]?.assigned;
  await getStore().dispatch(loadAssignedShifts());
  expect(known()).toHaveLength(1);

  // Without the cache there is no backup, so the screen ends up empty while the known days have to
  // last.
  await storage.removeItem(CACHED_SCHEDULE);
  fakeServer.fail('/assigned');
  await load();

  expect([todaysSpan(), known()?.length]).toEqual([undefined, 1]);
});

test('the clock rules do not wait for time off that hangs', async () => {
  haveTimeOff(() => new Promise(() => {}));
  // Not awaited, because it cannot finish while the time off hangs. The shifts are known by then
  // because the weeks are dispatched on their own first.
  void getStore().dispatch(loadAssignedShifts());
  await settle();

  expect(getKnownDays(getStore().getState())?.[TODAY]?.assigned).toHaveLength(1);
});

test("the next user gets nothing of the former's, who finds their own again", async () => {
  await load();
  const answerAna = answerLater('/assigned');
  // Forced, because the days are fresh and a plain load would make no request to hold back.
  void load({ force: true });
  await settle();

  signInAs(ben);
  await answerAna(aWeek('2027-02-27', aShift(TODAY, '12:00', '20:00')));
  expect(shown()).toMatchObject({ status: null, known: null, current: { items: null } });

  signInAs(ana);
  await load();
  // Requests are still held back here, so these days can only come from the cache. They show the
  // first load's hours and not those that arrived after Ana had left.
  expect(todaysSpan()).toBe('9:00am – 5:00pm');
});

test.each([
  ['by themselves', 'hkim', ben.qin],
  ['by the one before them', 'another', ana.qin],
])('a home-office user sees the schedule of whom was chosen %s: %s', async (_, chosenBy, qin) => {
  fakeServer.answer('/auth/impersonate', {});
  signInAs({ ...ana, userId: 'hkim', domain: 'homeoffice', employeeType: 'S' });
  // The choice is stored with the one who made it. It counts only when that is the signed-in user;
  // otherwise they see their own record.
  await storage.setItem(IMPERSONATION_DETAILS, JSON.stringify({ qin: ben.qin, site: '100', chosenBy }));
  await getStore().dispatch(decideAssociate());

  expect(getAssociate(getStore().getState())).toMatchObject({ qin, allowed: true });
});

describe('the flags', () => {
  const flags = async () => {
    getFeatureFlags();
    await settle();
    return getFlags(getStore().getState());
  };

  test('are fetched once a user, and stand in for a fetch that fails', async () => {
    // Of the two values for freshLimit the first is expected to win, read as the number 45.
    answerFlags('swapShifts', 'availability', 'freshLimit=45min', 'freshLimit=1');
    await flags();
    expect(await flags()).toMatchObject({
      shiftSwaps: true,
      freshLimit: 45,
      covidQuestions: false,
      covidScheduleCheck: true,
    });
    // A single entry, although the flags were asked for twice.
    expect(fakeServer.requests('/auxiliary/')).toMatchObject([
      {
        body: {
          variables: {
            featureUser: { userId: 'areyes', domain: 'korvani', divisionNbr: '1', storeNbr: '100' },
          },
        },
      },
    ]);

    // The failing fetch is for another user of the same device. shiftSwaps stays on from the
    // earlier answer, while availability, which that answer also named, is expected off.
    fakeServer.fail('/auxiliary/');
    signInAs({ ...ben, employeeType: 'S' });
    expect(await flags()).toMatchObject({
      shiftSwaps: true,
      noSchedule: true,
      availability: false,
      covidScheduleCheck: false,
    });
  });

  test("that come late are not the next user's", async () => {
    const answer = answerLater('/auxiliary/');
    // Returns although the answer is held back, since getFeatureFlags starts the fetch without
    // waiting for it.
    await flags();
    signInAs(ben);
    await answer({ data: { flags: ['noschedule'] } });

    expect(getFlags(getStore().getState()).noSchedule).toBe(false);
  });
});
