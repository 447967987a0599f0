/*
 * Runs punches through the whole gateway by its three entrances (the store clock, the transporter
 * and the punch service) and checks that they meet in one ledger, whatever route reads them back.
 * Each test starts with the clock at 13:00 on one fixed day, so times before that are past and
 * later ones lie in the future. The helpers build a valid request and let a test override single
 * fields, so a refusal can be traced to the field that was changed.
 */
import { type Person, people, stores } from '../../company';
import { SERVICES } from '../../desk';
import { type Call, gatewayForEachTest } from '../../testing';

const { gateway, call } = gatewayForEachTest();
const { hourly, colleague, minor, salaried, support } = people;

const AUTH = `${SERVICES}/ZQCLOCKAUTH/EXTERNAL/v1`;
const PUNCHES = `${SERVICES}/punch/microservice/v1/punches`;
const TRANSPORTER = `${SERVICES}/Punch-Transporter/External/v1/PunchTransporter/web/sendPunchInfo`;
const AT_THE_STORE = { latitude: stores.supercenter.latitude, longitude: stores.supercenter.longitude };
const AT_HOME = { latitude: 41.2, longitude: -89.1 };

/**
 * The offset is fixed at six hours, which suits the store on this winter day: "08:00" becomes
 * 14:00 UTC.
 */
const instant = (time: string) => new Date(`2027-03-02T${time}:00-06:00`).toISOString();

beforeEach(() => gateway().clock.set(instant('13:00')));

/**
 * Sends a clock in unless `change` says otherwise. `change` is spread last, so it can also replace
 * the time built here, in which "09:00" becomes 20270302090000.
 */
const transport = (time: string, change: object = {}, how: Call = {}) =>
  call(TRANSPORTER, {
    ...how,
    body: [
      {
        qinNbr: hourly.qin,
        punchType: '01',
        timeCode: '',
        clockName: 'HBX95.S00100.US',
        punchDateTime: `20270302${time.replace(':', '')}00`,
        extraData: 'Dst=F&TZNAME=GMT-06:00N&Actiontime=20270302130000&DKT=00100&S=Y&PN=Velmora^&VL=Y&W=Y',
        ...change,
      },
    ],
  });

/**
 * The person who signs the call is also the one named in the header. `change` comes last so that
 * another position can replace that of the store.
 */
const post = (as: Person, punchType: string, time: string, change: object = {}) =>
  call(PUNCHES, {
    as,
    headers: { 'x-qin': as.qin },
    body: {
      punchType,
      punchTime: instant(time),
      siteNumber: 100,
      isGeoVal: true,
      ...AT_THE_STORE,
      ...change,
    },
  });

/**
 * Only the header changes with the argument, not the caller, so passing a colleague's number asks
 * for someone else's record.
 */
const authenticate = (qinStr = hourly.qin) =>
  call(
    `${AUTH}/facade/timeClock/authenticate?currentTimeStamp=2027-03-02 13:00:00&previousPunchIntervalInDays=0`,
    { headers: { qinStr } },
  );

const readPunches = () =>
  call(`${PUNCHES}?time=${instant('13:00')}&timeZone=America-Chicago`, { headers: { 'x-qin': hourly.qin } });

test('punches made in three ways show in every answer and are pushed', async () => {
  // The spy must be in place before the first punch, or the count of pushes below would fall
  // short.
  const send = jest.spyOn(gateway().push, 'send');

  gateway().time.punchAtStoreClock(hourly, 'clockIn', '2027-03-02 08:00');
  // The transporter takes a meal start as "06" with MEAL, while "06" in the punch service on the
  // next line is a meal end. The answers below tell them apart as 5 and 6.
  await transport('12:00', { punchType: '06', timeCode: 'MEAL' });
  await post(hourly, '06', '12:30');

  // After a meal end the expected punch is 2, because a clock out stands first among the punches
  // that may follow it.
  expect((await authenticate()).body).toMatchObject({
    lastPunchType: 6,
    expectedPunch: 2,
    currentPunches: [
      { punchType: 1, date: '2027-03-02 08:00:00' },
      { punchType: 5, date: '2027-03-02 12:00:00' },
      { punchType: 6, date: '2027-03-02 12:30:00' },
    ],
  });
  expect((await readPunches()).body).toMatchObject({
    clockStatus: 1,
    punchButtonState: 'reg',
    shifts: [
      {
        clockIn: { punchTime: instant('08:00') },
        meals: [{ mealStart: { punchTime: instant('12:00') }, mealEnd: { punchTime: instant('12:30') } }],
        clockOut: { punchTime: null },
      },
    ],
  });
  expect(gateway().time.storePunchOf(hourly)).toEqual({
    clockStatus: '1',
    lastPunchType: 6,
    lastPunchTime: '2027-03-02 12:30:00',
  });
  // One push per punch, in order: clocked in gives 1, the meal start 2, and the meal end 1 again.
  expect(send.mock.calls.map(([, { customData }]) => customData?.clockStatus)).toEqual(['1', '2', '1']);
  expect(gateway().time.storePunchOf(colleague)?.clockStatus).toBe('2');
});

test('a punch in the hour that comes twice is booked in the one that the sender names', async () => {
  // On this night 01:10 comes first at -05:00 and again at -06:00. The clock stands at the second
  // one, and the extra data of `transport` names GMT-06:00, so the punch must not land an hour
  // earlier.
  gateway().clock.set('2027-11-07T01:10:00-06:00');
  gateway().time.punchAtStoreClock(hourly, 'clockIn', '2027-11-06 22:00');

  await transport('01:10', { punchType: '02', punchDateTime: '20271107011000' });

  expect(gateway().time.punchesOf(hourly).at(-1)?.time).toBe(Date.parse('2027-11-07T01:10:00-06:00'));
});

test('a night shift is carried over midnight', async () => {
  // The shift is still open at midnight, so the day's list begins with a clock in of the system's
  // own at 00:00 in place of the real one at 22:00.
  gateway().time.punchAtStoreClock(hourly, 'clockIn', '2027-03-01 22:00');

  expect((await authenticate()).body.currentPunches).toMatchObject([
    { punchType: 1, date: '2027-03-02 00:00:00', isPhantomPunch: true },
  ]);
});

describe('after a clock in at 9:00, the transporter refuses', () => {
  beforeEach(() => gateway().time.punchAtStoreClock(hourly, 'clockIn', '2027-03-02 09:00'));
  // Checked after every case in this block: whatever was refused, the card must still end in a
  // clock in.
  afterEach(() => expect(gateway().time.punchesOf(hourly).at(-1)?.kind).toBe('clockIn'));

  // These entries can be read but break a rule of the ledger, so the request itself succeeds with
  // 200 and the refusal sits in the entry's own code. 14:00 counts as future because the clock
  // stands at 13:00.
  test.each([
    ['the same punch again', '09:00', {}, 409],
    ['a second clock in', '10:00', {}, 409],
    ['a meal end without a meal', '10:00', { punchType: '06', timeCode: 'WRK' }, 409],
    ['a clock out before it', '08:00', { punchType: '02' }, 409],
    ['a clock out in the future', '14:00', { punchType: '02' }, 400],
  ])('%s', async (_, time, change, respCode) => {
    expect(await transport(time, change)).toMatchObject({ status: 200, body: [{ respCode }] });
  });

  // These fail before the ledger is asked, so the whole request is refused by its status. Each is
  // otherwise a clock out at 10:00, which could follow the clock in at 9:00.
  test.each([
    ['a punch for someone else', { qinNbr: colleague.qin }, 403],
    ['a meal start sent as "05"', { punchType: '05', timeCode: 'MEAL' }, 400],
    ['a clock without a store', { clockName: 'HBX95.Sundefined.US' }, 400],
    ['a date that does not exist', { punchDateTime: '20270231100000' }, 400],
    ['extra data that it cannot read', { extraData: 'Dst=F' }, 400],
  ])('%s', async (_, change, status) => {
    expect((await transport('10:00', { punchType: '02', ...change })).status).toBe(status);
  });
});

// The two kinds of refusal differ: support without the header is turned away by status, whereas
// the salaried associate may send the entry and gets 403 inside the answer.
test('only support staff who impersonate may punch for someone else, and the salaried not at all', async () => {
  expect((await transport('09:00', {}, { as: support })).status).toBe(403);
  expect(
    (await transport('09:00', {}, { as: support, headers: { impersonated_user: 'true' } })).body,
  ).toMatchObject([{ respCode: 200 }]);
  expect((await transport('09:00', { qinNbr: salaried.qin }, { as: salaried })).body).toMatchObject([
    { respCode: 403 },
  ]);
});

// The colleague is named in three ways, by two different headers and within the path, since each
// route finds the person by its own means.
test("nobody reads another associate's punches or records", async () => {
  const answers = await Promise.all([
    authenticate(colleague.qin),
    call(`${AUTH}/linked/qrx/`, { headers: { empName: colleague.qin } }),
    call(`${AUTH}/linked/emp/7${colleague.qin}`),
  ]);

  expect(answers.map(({ status }) => status)).toEqual([403, 403, 403]);
});

test('the punch service applies the clock rules itself', async () => {
  // Gives undefined when the answer holds no clock error, which is how the accepted punches below
  // are recognised.
  const refusal = async (...punch: Parameters<typeof post>) => (await post(...punch)).body.clockError;
  const message = (name: string) => ({ headerText: `modalMessages.${name}.headerText` });

  // With `isGeoVal` false the same position passes, and that clock in at 08:00 stays on the card.
  // The next check needs it there to meet the same minute.
  expect(await refusal(hourly, '01', '08:00', AT_HOME)).toMatchObject(message('proximityError'));
  expect(await refusal(hourly, '01', '08:00', { ...AT_HOME, isGeoVal: false })).toBeUndefined();
  expect(await refusal(hourly, '05', '08:00')).toMatchObject(message('sameMinuteError'));
  await post(hourly, '05', '12:00');
  // Ten minutes of the meal have passed at 12:10 and 20 are still to go, so the meal must last 30.
  expect(await refusal(hourly, '06', '12:10')).toMatchObject({ ...message('mealConstraint'), minutes: 20 });

  gateway().time.setSchedule(minor, []);
  expect(await refusal(minor, '01', '09:54')).toMatchObject(message('minorNoSchedule'));
  // The shift starts at 10:00: six minutes early is refused, five is allowed. The refused attempts
  // leave no punch behind, so the same person can try again.
  gateway().time.setSchedule(minor, [{ start: '2027-03-02 10:00', end: '2027-03-02 14:00' }]);
  expect(await refusal(minor, '01', '09:54')).toMatchObject(message('minorFiveMinutes'));
  expect(await refusal(minor, '01', '09:55')).toBeUndefined();
});

test('down the road the search finds the store but tracking does not; at home neither', async () => {
  // A hundredth of a degree of latitude is about 1.1 kilometres, chosen to fall between the reach
  // of the search and that of tracking.
  const downTheRoad = { ...AT_THE_STORE, latitude: AT_THE_STORE.latitude + 0.01 };
  const search = (position: object) =>
    call(`${SERVICES}/Location/Geospatial-Search/v1/geospatial/getlocations/cache`, {
      body: { ...position, country: 'US', distance: 1, numOfLocations: 5 },
    });
  const track = (position: object) =>
    call(`${SERVICES}/transportation/trackr/v2/track`, {
      body: { payload: [{ ...position, additionalInfo: { stores: [{ id: 100, code: '100001' }] } }] },
    });

  expect((await search(downTheRoad)).body.geoLocations).toMatchObject([
    { number: 100, locationTypeCode: '100001' },
  ]);
  expect((await track(downTheRoad)).body).toMatchObject({ status: 'ERROR', errors: [{ statusCode: 404 }] });
  expect((await track(AT_THE_STORE)).body).toEqual({ status: 'OK', payload: { stores: [{ id: 100 }] } });
  expect(await search(AT_HOME)).toMatchObject({ status: 404, body: { statusCode: 404 } });
});
