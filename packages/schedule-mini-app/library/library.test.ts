/*
 * Checks the library through its exported functions: the parsing of shifts, their breakdown round
 * meals, the rule for being on shift, the telling of changes, the cipher and the requests. The
 * first tests work without starting the mini app. Those under 'a request' start it, let a fake
 * server stand in for the services, and then mostly look at the requests which that server
 * recorded. `ana` serves both forms of request: whole for the headers, and as `qin` and `site` for
 * the path.
 */
import { createDecipheriv, createHash } from 'node:crypto';
import { defaultHttpClient } from '@velmora/platform/http';
import { fakeServer } from '@velmora/platform/testing';
import { startMiniApp } from '@velmora/ui-components/testing';
import { aScheduledUser, aShift } from '../testing';
import { determineBreakdown } from './breakdown';
import * as byPath from './byPath';
import { checkForChanges } from './changes';
import { encipherQin } from './cipher';
import { logger } from './config';
import { timestamp } from './dayCache';
import { isScheduledAt } from './isScheduledAt';
import { acceptSwap, getAvailability } from './operations';
import { calculateWeeklyHoursAndParseShifts, parseEvents, parseShift } from './parsing';
import { getDailyRoster } from './rosterQueries';

const DAY = '2027-03-02';
const ana = { qin: '210000101', site: '100', countryCode: 'US' };

// One test makes `logger.error` throw. Without this, the spy would stay in place and disturb the
// tests after it.
afterEach(() => jest.restoreAllMocks());

test("meals are not paid, and the week's hours are added up before they are rounded", () => {
  // Each shift lasts 8 h 20 min less a meal of 30 minutes, so 7.8333 hours. Three of them make
  // 23.5, whereas three durations already rounded to 7.83 would make 23.49; the ten digits of
  // precision below tell the two apart.
  const short = [1, 2, 3].map(day =>
    aShift(`2027-03-0${day}`, '08:00', '16:20', { meal: ['12:00', '12:30'] }),
  );
  const { hoursForWeek, shifts } = calculateWeeklyHoursAndParseShifts(short);

  expect(Number(hoursForWeek)).toBeCloseTo(23.5, 10);
  expect(shifts[DAY]).toMatchObject([{ duration: '7.83', span: '8:00am – 4:20pm', job: '0470: Stocker' }]);
});

test('a job without a proper name and a meal without its times do not spoil the shift', () => {
  const { events: _, ...entry } = aShift(DAY, '09:00', '17:00');
  const endTime = `${DAY}T13:00:00`;
  // The job's description is an object without a text, which must end as null. The meal has no
  // start, so it is dropped and takes nothing off the eight hours.
  const [job, meal] = [
    { type: 'JOB', startTime: endTime, endTime, jobDescription: {} },
    { type: 'MEAL', endTime },
  ];

  expect(parseShift({ ...entry, events: [job, meal] as never })).toMatchObject({
    job: null,
    duration: '8.00',
    meals: [],
  });
});

// Hours stand for whole times: '09-17' is a job from 09:00 to 17:00. In the second row the jobs
// come in the wrong order on purpose, as the breakdown has to sort that out itself. In the third
// the meal shortens the first job and delays the start of the second.
test.each([
  ['inside a job', ['09-17'], '12-13', '9-12 meal 13-17'],
  ['at the end of a job', ['13-17', '09-13'], '12-13', '9-12 meal 13-17'],
  ['across two jobs', ['09-13', '13-17'], '12-14', '9-12 meal 14-17'],
  ['before the first job', ['09-17'], '08-10', 'meal 10-17'],
])('a meal %s is cut in', (_, jobs, meal, expected) => {
  const event = (type: string) => (hours: string) => {
    const [startTime = '', endTime = ''] = hours.split('-').map(hour => `${DAY}T${hour}:00:00`);
    return { type, startTime, endTime };
  };
  // The types are written 'job' and 'Meal' here, which also shows that `parseEvents` does not care
  // about upper and lower case.
  const { transitions, meals } = parseEvents([...jobs.map(event('job')), event('Meal')(meal)]);
  // The times carry no zone, so they are parsed as local and read back as local: the hours come
  // out the same wherever the test runs.
  const hourOf = (time: string) => new Date(time).getHours();

  // An entry with a type, such as a meal, is told by that type; one without is work and is told by
  // its hours.
  const told = determineBreakdown(transitions, meals).map(
    entry => entry.type ?? `${hourOf(entry.startTime)}-${hourOf(entry.endTime)}`,
  );
  expect(told.join(' ')).toBe(expected);
});

// The padding moves the first start from 09:00 to 08:45. That very moment is still outside, one
// second later is inside. 14:00 falls in the gap, since the second shift reaches back only to
// 15:45.
test.each([
  ['08:45:00', false],
  ['08:45:01', true],
  ['14:00:00', false],
  ['17:00:00', true],
])('at %s, with 15 minutes to spare, a split shift is on: %s', (time, isOn) => {
  const assigned = [aShift(DAY, '09:00', '13:00'), aShift(DAY, '16:00', '20:00')].map(parseShift);

  // The day `other` has no `assigned` list and must be passed over without an error.
  expect(
    isScheduledAt({ [DAY]: { assigned }, other: {} }, { beforePadding: 15, time: `${DAY}T${time}` }),
  ).toBe(isOn);
});

// The three calls build on each other through the cache, so their order matters. The first finds
// nothing to compare with, the second finds the start moved from 09:00 to 10:00 and new days, and
// the third finds its own schedule again.
test('changes are told against the cached schedule, which the new one replaces', async () => {
  const schedule = (start: string, more = {}) => ({
    days: [DAY],
    lastUpdateTime: timestamp(),
    items: { [DAY]: { assigned: [parseShift(aShift(DAY, start, '17:00'))] }, ...more },
  });
  const strings = { shift_start_time_has_changed: 'New start on {0}', new_schedule_week: 'Week {0} is out' };
  // Two days are added, but only 2027-03-06 is expected to be announced as a new week.
  const later = schedule('10:00', { '2027-03-05': {}, '2027-03-06': {} });

  expect(await checkForChanges(ana.qin, schedule('09:00'), strings)).toBeNull();
  // No strings are passed this time, yet the wording is that of the first call, so it has to be
  // kept between calls.
  expect(await checkForChanges(ana.qin, later)).toEqual([
    { day: DAY, description: 'New start on Mar 2nd' },
    { day: '2027-03-06', description: 'Week 6 is out' },
  ]);
  expect(await checkForChanges(ana.qin, later)).toBeNull();
});

test("an enciphered number is read with OpenSSL's key derivation, and there is none without a key", () => {
  // The layout is eight bytes of marker, eight bytes of salt, then the ciphertext.
  const bytes = Buffer.from(encipherQin(ana.qin, 'secret') ?? '', 'base64');
  // One step of the derivation: MD5 over the digest before it, the passphrase and the salt.
  const md5 = (before: Buffer) =>
    createHash('md5').update(before).update('secret').update(bytes.subarray(8, 16)).digest();
  const first = md5(Buffer.alloc(0));
  // The first two digests of 16 bytes make the 32-byte key, and the third is the initialization
  // vector. Decrypting with Node's own crypto keeps the check independent of the code under test.
  const decipher = createDecipheriv('aes-256-cbc', Buffer.concat([first, md5(first)]), md5(md5(first)));

  expect(bytes.toString('ascii', 0, 8)).toBe('Salted__');
  expect(Buffer.concat([decipher.update(bytes.subarray(16)), decipher.final()]).toString()).toBe(ana.qin);
  expect(encipherQin(ana.qin, '')).toBeUndefined();
});

describe('a request', () => {
  test('that fails is logged without credentials or associate number, and a failing log does not hide it', async () => {
    await startMiniApp();
    defaultHttpClient.mergeConfig({ headers: { authorization: 'Bearer her-token' } });
    const log = jest.spyOn(logger, 'error');
    // The server's message repeats the associate number, so it could reach the log through the
    // answer as well as through the address.
    fakeServer.fail('/api/', 500, { message: `No schedule for ${ana.qin}` });

    await expect(getAvailability(ana)).rejects.toMatchObject({ code: 500 });
    await expect(byPath.getAvailability(ana.qin, 100)).rejects.toMatchObject({ code: 500 });

    // Taken from the request as it was sent, so that the log is searched for the very values that
    // went out.
    const { authorization, 'krv-api-key': key } = fakeServer.requests()[0]?.headers ?? {};
    const logged = JSON.stringify(log.mock.calls);
    expect(logged).toMatch(/Scheduling Network Error.*\/qin\/U2FsdGVkX1/);
    for (const secret of [ana.qin, authorization, key]) expect(logged).not.toContain(secret);

    // From here on logging itself fails. The caller must still get the 500, not the error of the
    // log.
    log.mockImplementation(() => {
      throw new Error('The log is full');
    });
    await expect(getAvailability(ana)).rejects.toMatchObject({ code: 500 });
  });

  test('keeps an id from a message inside its part of the address', async () => {
    await startMiniApp();
    // Unencoded, this id would climb out of `/shifts/` and turn the address into `/shift/7`, the
    // one for claiming a shift. The outcome of the call does not matter here, so a failure is
    // swallowed.
    await acceptSwap({ ...ana, swapId: '../shift/7?x=' }).catch(() => {});

    expect(fakeServer.requests()[0]?.url).toMatch(
      /\/api\/schedules\/v1\/shifts\/\.\.%2Fshift%2F7%3Fx%3D\/swapResponse$/,
    );
  });

  // In the order of the positional arguments: swap id, the swappee's shift, the name, the
  // swapper's shift, then the swapper's start before the swappee's. Each value is different, so
  // that two arguments in the wrong order would show in the body.
  const SWAP = [3, 'his', 'Reyes, Ana', 'hers', 'nine', 'ten'] as const;
  const answerOf = (requestStatus: string) => ({
    swapRequestId: '3',
    swappeeScheduledShiftId: 'his',
    requestStatus,
    associateName: 'Reyes, Ana',
    swapperShiftId: 'hers',
    swapperStartTime: 'nine',
    swappeeStartTime: 'ten',
  });
  const initiation = { swapperScheduledShiftId: 7, requestedScheduledShiftIds: [8] };

  // Each row holds the method, service and end of the address in one string, then the expected
  // body, then the call. `who` is the associate number followed by the store. The row for the last
  // modification passes a time late in the evening, which has to be cut down to its day.
  test.each<[string, object | undefined, (...who: [string, string]) => Promise<unknown>]>([
    [
      'GET schedules /assigned?startDate=a&endDate=b',
      undefined,
      (...who) => byPath.getVelmoraScheduleByQinNbr(...who, 'a', 'b'),
    ],
    [
      'GET schedules /available?startDate=a&endDate=b',
      undefined,
      (...who) => byPath.getAvailableShifts(...who, 'a', 'b'),
    ],
    ['POST schedules /shift/7', undefined, (...who) => byPath.claimAvailableShift(...who, 7)],
    ['GET schedules /swapeeStatus', undefined, byPath.getOfferedSwaps],
    ['GET schedules /swapperStatus', undefined, byPath.getMySwaps],
    ['GET schedules /shiftSwap/7/available', undefined, (...who) => byPath.getPossibleSwaps(...who, 7)],
    ['POST schedules /shiftSwap/initiate', initiation, (...who) => byPath.initiateSwap(...who, 7, [8])],
    [
      'POST schedules /shifts/3/swapResponse',
      answerOf('AwaitingManager'),
      (...who) => byPath.acceptSwap(...who, ...SWAP),
    ],
    [
      'POST schedules /shifts/3/swapResponse',
      answerOf('RecipientDenied'),
      (...who) => byPath.denySwap(...who, ...SWAP),
    ],
    [
      'POST schedules /shifts/3/swapResponse',
      answerOf('SenderCanceled'),
      (...who) => byPath.cancelSwap(...who, ...SWAP),
    ],
    [
      `GET associates /date/${DAY}/lastModification`,
      undefined,
      (qin, store) => byPath.getLastModificationByQinNbr(qin, `${DAY}T23:00`, store),
    ],
    ['GET associates /availability', undefined, byPath.getAvailability],
  ])('in the older form names the associate in its path: %s', async (expected, body, ask) => {
    await startMiniApp();
    fakeServer.answer('/api/', {});
    await ask(ana.qin, ana.site);

    const [request] = fakeServer.requests();
    const [method, service, rest] = expected.split(' ');
    expect(request).toMatchObject({ method, body });
    // A string given to `toMatch` is looked for as it stands, so the question marks in the rows
    // are no pattern.
    expect(request?.url).toMatch(`/api/${service}/v1/store/100/qin/${ana.qin}${rest}`);
    expect(request?.headers).not.toHaveProperty('qin');
  });

  // The first row differs from the listed account in its capitals and still goes to the mock
  // services. An unknown user is treated like an ordinary one.
  test.each([
    ['SVC-Review3', '/api/mock/associates/'],
    ['areyes.s00100', '/api/associates/'],
    [undefined, '/api/associates/'],
  ])('of the user %s goes to %s', async (userId, path) => {
    await startMiniApp({ user: aScheduledUser({ userId }) });
    await getAvailability(ana).catch(() => {});

    expect(fakeServer.requests()[0]?.url).toContain(path);
  });

  test('for the roster is taken in spite of errors only when it holds somebody', async () => {
    await startMiniApp();
    const errors = [{ message: 'No presence' }];
    const rosterWith = (getDailyRosterAnswer: object[]) => {
      // The server answers with errors and data together, which GraphQL allows, so that the list
      // alone decides between the two outcomes.
      fakeServer.answer('/graphql', { errors, data: { getDailyRoster: getDailyRosterAnswer } });
      return getDailyRoster({ storeId: '100', countryCode: 'US', startDate: DAY, days: 1 });
    };

    await expect(rosterWith([{ userId: 'a' }])).resolves.toHaveLength(1);
    await expect(rosterWith([])).rejects.toEqual(errors);
  });
});
