/*
 * Exercises the scheduling routes through a gateway: reading schedules, claiming open shifts and
 * swapping shifts, plus which fields of a colleague's record may be read. The tests send requests
 * as a given person, then judge the status, the schedule read back and the inbox messages. Where
 * particular shifts matter, a test first writes them into the books with setSchedule; otherwise it
 * relies on the shifts that shiftBook.ts derives from the date.
 */
import { moment } from '@velmora/dates';
import { type Person, people } from '../../company';
import { type Call, gatewayForEachTest } from '../../testing';
import { ASSOCIATE_READ } from '../associateRead';

const { gateway, call } = gatewayForEachTest();
const { hourly: ana, colleague: ben, minor, homeOffice, otherStore } = people;

interface Entry {
  readonly scheduleId: string;
  readonly shiftStartTime: string;
  readonly events: readonly { readonly type: string }[];
}

// A Tuesday in the schedule week that began on Saturday 2027-02-27. The hour matters too: at 13:20
// a shift on trial starts at 13:00.
beforeEach(() => gateway().clock.set('2027-03-02T13:20:00-06:00'));

/**
 * The given headers are spread last, so a test can replace one of them, such as qin, and keep the
 * rest.
 */
const ask = (as: Person, path: string, more: Call = {}) =>
  call(`/api/schedules/v1/${path}`, {
    as,
    ...more,
    headers: { qin: as.qin, store: '100', 'KRV-API-KEY': 'key', ...more.headers },
  });

/**
 * The default span is exactly one schedule week, Saturday to Friday, and lies after today's shift.
 */
async function shiftsOf(person: Person, span = 'startDate=2027-03-06&endDate=2027-03-12'): Promise<Entry[]> {
  const { body } = await ask(person, `assigned?${span}`);
  return body.associates[0].weeks.flatMap((week: { schedules: Entry[] }) => week.schedules);
}

/**
 * Cuts "2027-03-09T08:00:00-06:00" down to "03-09T08:00".
 */
const startsOf = async (person: Person) =>
  (await shiftsOf(person)).map(shift => shift.shiftStartTime.slice(5, 16));

test("it answers whole weeks, in which today's shift is on whenever the company starts", async () => {
  // The span ends on a Saturday, the first day of the next schedule week, so two weeks come back.
  const { body } = await ask(ana, 'assigned?startDate=2027-03-02&endDate=2027-03-06');

  const [thisWeek, nextWeek] = body.associates[0].weeks;
  expect([thisWeek.scheduleWeekStartDate, nextWeek.scheduleWeekStartDate]).toEqual([
    '2027-02-27',
    '2027-03-06',
  ]);
  expect(thisWeek.schedules).toContainEqual(
    expect.objectContaining({
      shiftStartTime: '2027-03-02T13:00:00-06:00',
      shiftEndTime: '2027-03-02T21:00:00-06:00',
    }),
  );
  // A full-timer's usual week has two days off and one split shift, hence six shifts on five days.
  const days = nextWeek.schedules.map((shift: Entry) => shift.shiftStartTime.slice(0, 10));
  expect([days.length, new Set(days).size]).toEqual([6, 5]);
});

test("only the home office may read another associate's schedule", async () => {
  // The asker signs in as themselves, while the qin header names the associate whose schedule is
  // wanted.
  const statusFor = async (asker: Person) =>
    (await ask(asker, 'assigned?startDate=2027-03-02&endDate=2027-03-02', { headers: { qin: ana.qin } }))
      .status;

  expect([await statusFor(ben), await statusFor(homeOffice)]).toEqual([403, 200]);
});

test('an open shift goes to whoever is first, and not to someone who works then or has the day off', async () => {
  // Empty schedules replace the usual shifts, which could otherwise overlap the open one.
  for (const person of [ana, ben]) gateway().time.setSchedule(person, []);
  gateway().time.setSchedule(minor, [{ start: '2027-03-09 10:00', end: '2027-03-09 14:00' }]);
  gateway().shifts.giveTimeOff(ben, '2027-03-07');
  const open = async (person: Person, day = '2027-03-09'): Promise<Entry[]> =>
    (await ask(person, `available?startDate=${day}&endDate=${day}`)).body.availableSchedules;
  const [shift] = await open(ben);
  const claim = async (person: Person) =>
    (await ask(person, `shift/${shift?.scheduleId}`, { method: 'POST' })).status;

  // The awaits run in order, and that decides the result: the minor's 10:00 to 14:00 overlaps the
  // open shift, ana takes it, and ben comes too late.
  expect([await claim(minor), await claim(ana), await claim(ben)]).toEqual([409, 200, 409]);
  expect(await startsOf(ana)).toEqual(['03-09T08:00']);
  expect([await open(ben), await open(ben, '2027-03-07')]).toEqual([[], []]);
});

describe('a swap', () => {
  // 5001 is also the number that swaps.ts gives to the first swap.
  const swapMessages = (person: Person) =>
    gateway()
      .company.messages.of(person)
      .filter(({ component, metaData }) => component.startsWith('ssr') && metaData.alertId !== 5001);

  async function anaAsksBen() {
    // Both shifts lie in one schedule week and more than 24 hours ahead, as a swap requires.
    gateway().time.setSchedule(ana, [{ start: '2027-03-08 09:00', end: '2027-03-08 17:00' }]);
    gateway().time.setSchedule(ben, [{ start: '2027-03-10 12:00', end: '2027-03-10 18:00' }]);
    const [[hers], [his]] = [await shiftsOf(ana), await shiftsOf(ben)];
    const request = {
      swapperScheduledShiftId: hers?.scheduleId,
      requestedScheduledShiftIds: [his?.scheduleId],
    };
    await ask(ana, 'shiftSwap/initiate', { body: request });
    // The same request again must not make a second swap, or the partner's inbox would show two.
    await ask(ana, 'shiftSwap/initiate', { body: request });
    const [{ swapRequestId }] = (await ask(ana, 'swapperStatus')).body.shiftSwap;
    return async (person: Person, requestStatus: string) => {
      const body = { requestStatus, swappeeScheduledShiftId: his?.scheduleId };
      return (await ask(person, `shifts/${swapRequestId}/swapResponse`, { body })).status;
    };
  }

  test("reaches the partner's inbox once, and changes both schedules when he accepts", async () => {
    const respond = await anaAsksBen();
    expect(swapMessages(ben)).toMatchObject([
      {
        component: 'ssrPending',
        metaData: { customPayload: { swapperName: 'REYES, ANA', swappeeStatusCode: 'r' } },
      },
    ]);

    // Only the swappee can accept, so ana's attempt gets 404 and leaves the swap waiting for ben.
    expect([await respond(ana, 'AwaitingManager'), await respond(ben, 'AwaitingManager')]).toEqual([
      404, 200,
    ]);

    expect([await startsOf(ana), await startsOf(ben)]).toEqual([['03-10T12:00'], ['03-08T09:00']]);
    expect(swapMessages(ana)).toMatchObject([{ component: 'ssrAccept' }]);
  });

  test.each([
    ['rejected', ben, 'RecipientDenied'],
    ['cancelled', ana, 'SenderCanceled'],
  ])('that is %s cannot be accepted', async (_, person, answer) => {
    const respond = await anaAsksBen();

    // Either answer settles the swap, after which a different one is refused with 409.
    expect([await respond(person, answer), await respond(ben, 'AwaitingManager')]).toEqual([200, 409]);
    expect(await startsOf(ana)).toEqual(['03-08T09:00']);
  });

  test("is not offered for today's shift", async () => {
    // This shift began 20 minutes ago. The zone in which the date is parsed does not matter, as
    // shiftsOn reads only the date shown.
    const [today] = gateway().shifts.shiftsOn(ana, moment('2027-03-02'));
    const { body } = await ask(ana, `shiftSwap/${today?.id}/available`);

    expect(body.developerMessage).toBe('OriginalShiftIsNotInAvailableSwapWindow');
  });
});

test("colleagues may read each other's shifts, but not their records, and other stores nothing", async () => {
  // Asks for a single field of ben's record, so the status shows the rule for that field alone.
  const statusOf = async (as: Person, field: string) => {
    const query = `{ getAssociateById(id: "${ben.login}", idType: USERID) { ${field} } }`;
    return (await call(ASSOCIATE_READ, { as, body: { query }, headers: { ping_token_idp: 'yes' } })).status;
  };
  const shifts = 'storeSchedule(stores: ["100"], startDate: "2027-03-06", days: 7) { startTime }';

  expect([
    await statusOf(ana, shifts),
    await statusOf(ana, 'hireDate'),
    await statusOf(otherStore, shifts),
  ]).toEqual([200, 403, 403]);
});
