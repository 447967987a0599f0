/*
 * Takes associates through clocking in, meals and clocking out, and checks three sides of each
 * punch: what the app shows, what it sends and what the company books. Workday holds the gateway's
 * clock and the page's clock together, and its begin or beginAt must come first in a test, after
 * any settings the app should start with. The transporter and the punch service are two routes for
 * the same punch, chosen by remote configuration. The later tests break one link at a time, such
 * as place, time, network or answer, and expect neither a lost nor a doubled punch.
 */
import type { Gateway, Person } from '@velmora/gateway';
import { type App, test as base, expect, people, stores } from './support';

const { hourly: ana, minor } = people;
const store = stores.supercenter;
const MINUTE = 60_000;

const SEARCH = '/getlocations/cache';
const TRACKING = '/track';
const TRANSPORTER = '/sendPunchInfo';
const PUNCH_SERVICE = '/v1/punches';

/** A Tuesday at the store, with the company's clock and the device's in the test's hand. */
class Workday {
  constructor(
    private readonly app: App,
    private readonly gateway: Gateway,
  ) {}

  /**
   * Leaves the person signed in at the store at 8:00, an hour before a shift from 9:00 to 17:00.
   * The gateway is prepared first and the page's clock is installed before the app opens, so the
   * app never sees the real time.
   */
  async begin(person: Person = ana) {
    const { app, gateway } = this;
    gateway.clock.set('2027-03-02T08:00:00-06:00');
    gateway.time.setSchedule(person, [{ start: '2027-03-02 09:00', end: '2027-03-02 17:00' }]);
    // The PIN prompt has journeys of its own.
    gateway.remoteConfig.change('core', { inactivityTimeMs: 24 * 60 * MINUTE });
    // So have attestation and the reason for an adjusted time.
    gateway.remoteConfig.change('timeClock', {
      isPunchAttestationVisible: false,
      isPunchAdjustmentVisible: false,
    });
    await app.page.clock.install({ time: gateway.clock.now() });
    await app.open();
    await app.standAt(store);
    await app.signIn(person);
  }

  /**
   * Works for the default associate only. It waits until status and shift have loaded, then moves
   * on to the given time.
   */
  async beginAt(time: string) {
    await this.begin();
    // The jump of the clock would time out what is still on its way.
    await expect(this.app.text('Clocked out')).toBeVisible();
    await expect(this.app.text('9:00am – 5:00pm')).toBeVisible();
    await this.skipTo(time);
  }

  /**
   * Moves both clocks by the same gap, so they stay in step. It lands one second into the minute:
   * from 08:00:04 to "09:00" is a gap of 59 minutes and 57 seconds. The time must lie ahead, as
   * the page's clock can only be wound forward.
   */
  async skipTo(time: string) {
    const gap = Date.parse(`2027-03-02T${time}:01-06:00`) - this.gateway.clock.now();
    this.gateway.clock.advance(gap);
    await this.app.page.clock.fastForward(gap);
  }

  async punch(name: string) {
    await this.app.press(name);
    await this.app.press('Confirm');
  }

  /** The bodies of what the app has posted to this path. */
  sent(path: string) {
    // Paths are compared by their end, so the constants above need not know what precedes them. A
    // body for the transporter is itself a list of punches, which is why callers flatten the
    // result.
    return this.gateway
      .requests(request => request.method === 'POST' && request.path.endsWith(path))
      .map(({ body }) => body);
  }

  /** Today's punches in the company's books. */
  booked(person: Person = ana) {
    // The British format gives 24 hours with a leading zero, as in "09:00", and the zone is the
    // store's, wherever the test runs.
    const clock = new Intl.DateTimeFormat('en-GB', { timeStyle: 'short', timeZone: store.timeZone });
    return this.gateway.time
      .punchesOf(person)
      .slice(2)
      .map(({ kind, time }) => `${kind} ${clock.format(time)}`);
  }
}

const test = base.extend<{ day: Workday }>({
  // A new Workday is made for a test that asks for it, and it does nothing until begin or beginAt
  // is called.
  day: ({ app, gateway }, use) => use(new Workday(app, gateway)),
});

// Not the store's zone: nothing may go by the device's.
test.use({ timezoneId: 'America/Los_Angeles' });

/**
 * Ends on the home screen with the associate clocked in, which is where takeMealAndLeave starts.
 */
async function clockInAtNine(app: App, day: Workday) {
  await day.beginAt('09:00');
  await expect(app.text('Clocked out')).toBeVisible();
  await app.look('01 clocked out');
  await app.press('Clock in');
  await expect(app.element('punchTime')).toHaveText('9:00am');
  await app.look('02 confirm');
  // Two quick clicks must make one punch. The callers prove it by finding a single clock-in in
  // what was sent or booked.
  await app.button('Confirm').dblclick();
  await expect(app.text('Clock in at 9:00am')).toBeVisible();
  await expect(app.text('Clocked in')).toBeVisible();
  await app.look('03 clocked in');
}

/**
 * Needs somebody who has been clocked in since 9:00, and looks at the home screen. Both routes for
 * punches share these steps, so they hold for either.
 */
async function takeMealAndLeave(app: App, day: Workday) {
  await app.press('View time clock');
  await expect(app.button('Meal start')).toBeEnabled();
  await day.skipTo('12:00');
  await expect(app.element('korvaniTimeValue')).toHaveText('12:00pm');
  await app.look('04 today');
  await day.punch('Meal start');
  await expect(app.text('Meal start at 12:00pm')).toBeVisible();
  await expect(app.button('Meal start')).toBeDisabled();
  await app.look('05 on meal');

  await day.skipTo('12:10');
  // A meal lasts at least 30 minutes. It began at 12:00, so at 12:10 another 20 are missing, and
  // at 12:30 the same press is accepted.
  await day.punch('Meal end');
  await expect(
    app.text('You have another 20 minute(s) before you are able to end your meal break'),
  ).toBeVisible();
  await app.look('06 too early');
  await app.press('Close');

  await day.skipTo('12:30');
  await day.punch('Meal end');
  await expect(app.text('Meal end at 12:30pm')).toBeVisible();

  await day.skipTo('17:00');
  await day.punch('Clock out');
  await expect(app.text('Clock out at 5:00pm')).toBeVisible();
  await expect(app.button('Clock in')).toBeEnabled();
  await app.look('07 day done');
  // The list is compared as a whole, so the meal end that was refused at 12:10 must have left
  // nothing in the books.
  expect(day.booked()).toEqual(['clockIn 09:00', 'mealStart 12:00', 'mealEnd 12:30', 'clockOut 17:00']);
}

const { latitude, longitude } = store;

test('a day at work: in, a meal that cannot be cut short, out', async ({ app, gateway, day }) => {
  await clockInAtNine(app, day);

  // The group picks the end of each path, which leaves the order of calls behind one clock-in: the
  // time, the Wi-Fi, the search for the store, the tracking and last the punch. The comparison
  // also fails if one of them is made twice.
  const steps = /(korvani-time|store-wifi|getlocations\/cache|track|sendPunchInfo)$/;
  expect(gateway.requests(steps).map(({ path }) => steps.exec(path)?.[1])).toEqual([
    'korvani-time',
    'store-wifi',
    'getlocations/cache',
    'track',
    'sendPunchInfo',
  ]);
  // Without the store's Wi-Fi the app has to look up which store is near, and it sends the
  // position of the device for that.
  expect(day.sent(SEARCH)).toEqual([{ latitude, longitude, country: 'US', distance: 1, numOfLocations: 5 }]);
  expect(day.sent(TRACKING)).toEqual([
    {
      payload: [
        {
          trackingId: 'mobile-clocking',
          latitude,
          longitude,
          additionalInfo: { stores: [{ id: 100, code: '100001' }] },
        },
      ],
    },
  ]);
  // Seconds depend on how fast the test runs, so the two digits after the twelve of date, hour and
  // minute are masked: 20270302090003 becomes 202703020900ss. The punchDateTime needs no mask
  // because it is cut to the full minute. Comparing text also fixes the order of the fields.
  expect(JSON.stringify(day.sent(TRANSPORTER)).replace(/(?<=Actiontime=\d{12})\d\d/, 'ss')).toBe(
    JSON.stringify([
      [
        {
          qinNbr: ana.qin,
          deptNbr: '',
          punchType: '01',
          extraData:
            'Dst=F&TZNAME=GMT-06:00N&Actiontime=202703020900ss&DKT=00100&S=Y&g=40.7731,-89.6312^&PN=Velmora^&VL=Y&W=N',
          storeNbr: '',
          divNbr: '',
          jobNbr: '',
          timeCode: '',
          clockName: 'HBX95.S00100.US',
          punchDateTime: '20270302090000',
        },
      ],
    ]),
  );

  await app.chooseInMenu('Item information');
  await expect(app.text('Scan Item')).toBeVisible();
  await expect(app.text('Must be clocked in')).toBeHidden();
  // Returns to the home screen, where takeMealAndLeave expects to find its button.
  await app.page.goBack();

  await takeMealAndLeave(app, day);
  // Start and end of a meal go out with the same punchType, 06, and differ in timeCode alone: MEAL
  // against WRK.
  expect(day.sent(TRANSPORTER).flat()).toMatchObject([
    { punchType: '01', timeCode: '' },
    { punchType: '06', timeCode: 'MEAL' },
    { punchType: '06', timeCode: 'WRK' },
    { punchType: '02', timeCode: '' },
  ]);

  await app.page.getByRole('tab', { name: 'Punch Log' }).click();
  await expect(app.text('To access Punch log you need to be on the clock')).toBeInViewport();
  await app.look('08 punch log');
});

test('the same day through the punch service', async ({ app, gateway, day }) => {
  // Sending and reading have a switch each, and this test moves both to the punch service.
  gateway.remoteConfig.change('timeClock', { isPunchMsPostEnabled: true, isPunchMsReadEnabled: true });
  await clockInAtNine(app, day);

  // A punch that has not been made is still listed, with its type but without a time.
  const unmade = (punchType: string) => expect.objectContaining({ punchType, punchTime: null });
  // The shifts describe the day before this punch, so even the clock-in is still empty in them.
  // Nine o'clock at the store is 15:00 UTC. The actionTime keeps its seconds, while punchTime is
  // cut to the minute.
  expect(day.sent(PUNCH_SERVICE)).toEqual([
    {
      actionTime: expect.stringMatching(/^2027-03-02T15:00:\d\d\.\d{3}Z$/),
      businessUnit: 'S',
      clockName: 'HBX95',
      countryCode: 'US',
      lastPunchTime: expect.stringMatching(/^2027-03-01T/),
      lastPunchType: '02',
      latitude,
      longitude,
      isGeoVal: true,
      parentName: 'Velmora',
      punchTime: expect.stringMatching(/^2027-03-02T15:00:00\.\d{3}Z$/),
      punchType: '01',
      schedules: [{ startTime: '2027-03-02T09:00:00-06:00', endTime: '2027-03-02T17:00:00-06:00' }],
      shifts: [
        {
          clockIn: unmade('01'),
          meals: [{ mealStart: unmade('05'), mealEnd: unmade('06') }],
          clockOut: unmade('02'),
        },
      ],
      siteNumber: 100,
      timeZone: 'America/Chicago',
      isConnectedToStoreWifi: false,
    },
  ]);

  await takeMealAndLeave(app, day);
  // With the service in use, the older route must stay silent, including its search for the store
  // and its tracking.
  expect([SEARCH, TRACKING, TRANSPORTER].flatMap(path => day.sent(path))).toEqual([]);
});

test("on the store's Wi-Fi, a punch is set back to when the shift began, but never ahead", async ({
  app,
  gateway,
  day,
}) => {
  // Opens the dialog afresh and first checks that the picker starts at the present 09:07, so that
  // a time from an earlier round cannot have stayed behind.
  async function adjustTo(time: string) {
    await app.press('Clock in');
    await app.press('Adjust time');
    await expect(app.element('AdjustTimePicker')).toHaveValue('09:07');
    await app.element('AdjustTimePicker').fill(time);
  }
  gateway.wifi.store = store;
  await day.beginAt('09:07');

  // This time is cancelled, so it must leave no trace in the books.
  await adjustTo('08:00');
  await app.look('picker');
  await app.press('Cancel');

  // At 09:07 a punch for 09:30 lies ahead and is refused after the confirmation, not in the
  // picker.
  await adjustTo('09:30');
  await app.press('Done');
  await app.press('Confirm');
  await expect(app.text('Punch cannot be in the future.')).toBeVisible();
  await app.press('Close');

  await adjustTo('09:00');
  await app.press('Done');
  await expect(app.element('punchTime')).toHaveText('9:00am');
  await app.press('Confirm');
  await expect(app.text('Clock in at 9:00am')).toBeVisible();
  expect(day.booked()).toEqual(['clockIn 09:00']);
  // The Wi-Fi already tells which store it is, so no position is looked up.
  expect(day.sent(SEARCH)).toEqual([]);
  // The punch counts from 9:00, but Actiontime still says when it was really made, 09:07. The W at
  // the end is Y on the store's Wi-Fi and N in the test without it.
  expect(day.sent(TRANSPORTER).flat()).toMatchObject([
    { extraData: expect.stringMatching(/Actiontime=202703020907.*&W=Y$/) },
  ]);
});

test('a second shift begins no sooner than half an hour after the first, on a card of its own', async ({
  app,
  gateway,
  day,
}) => {
  await day.beginAt('11:00');
  // Both punches are entered after the clock has reached 11:00, so that they lie in the past for
  // the app as well.
  gateway.time.punchAtStoreClock(ana, 'clockIn', '2027-03-02 09:00');
  gateway.time.punchAtStoreClock(ana, 'clockOut', '2027-03-02 10:42');
  await app.chooseInMenu('Time clock');
  await expect(app.text('10:42am')).toBeVisible();
  await day.punch('Clock in');
  // The first shift ended at 10:42, and half an hour later is 11:12, so 12 minutes are missing at
  // 11:00.
  await expect(app.text('You have another 12 minute(s) before you are able to clock in again')).toBeVisible();
  await app.press('Close');

  await day.skipTo('11:12');
  await day.punch('Clock in');
  // Row 0 now belongs to the new shift. Label and time are joined without a space because the text
  // of the whole row is compared. The earlier shift is folded up until its heading is pressed.
  await expect(app.element('punchRow.0')).toHaveText('Clock in11:12am');
  await expect(app.text('10:42am')).toBeHidden();
  await app.look('two shifts');
  await app.page.getByRole('button', { name: 'Tuesday, March 2', expanded: false }).click();
  await expect(app.text('10:42am')).toBeVisible();
  await app.look('both open');
});

test.describe('a punch that does not count', () => {
  // Expects the message first and the status after it is closed, because a refused punch must
  // leave the person as they were.
  async function expectRefusal(app: App, message: string, status: string) {
    await expect(app.text(message)).toBeVisible();
    await app.look('message');
    await app.press('Close');
    await expect(app.text(status)).toBeVisible();
    await app.look('status');
  }

  test('away from the store', async ({ app, day }) => {
    await day.beginAt('09:00');
    // A twentieth of a degree of latitude is about five and a half kilometres.
    await app.standAt({ latitude: latitude + 0.05, longitude });
    await day.punch('Clock in');
    await expectRefusal(app, 'Proximity error', 'Clocked out');
    // The search for the store is left out of this check, since it is how the app finds out that
    // none is near.
    expect([TRACKING, TRANSPORTER].flatMap(path => day.sent(path))).toEqual([]);
  });

  test('a minor an hour before the shift', async ({ app, day }) => {
    // It is still 8:00 here, so the shift at 9:00 lies well beyond the five minutes that the
    // message names.
    await day.begin(minor);
    await day.punch('Clock in');
    await expectRefusal(app, 'No shift found within the next 5 minutes.', 'Clocked out');
    expect(day.booked(minor)).toEqual([]);
  });

  test('without the server time, until a refresh brings it', async ({ app, gateway, day }) => {
    await day.begin();
    // The fault begins after the sign-in, so that only the punch meets it. Calling the returned
    // function ends it.
    const mend = gateway.faults.fail('/korvani-time');
    await app.press('Clock in');
    await expectRefusal(app, 'Unable to get Korvani Time', 'Clocked out');

    await app.chooseInMenu('Time clock');
    await expect(app.element('korvaniTimeValue')).toHaveText('N/A');
    await app.look('no time');
    mend();
    await app.press('Refresh');
    await expect(app.element('punchRow.0')).toBeVisible();
  });

  test('refused by the transporter', async ({ app, gateway, day }) => {
    await day.beginAt('09:00');
    // The transporter does answer here, but with a code that says the punch was not accepted.
    gateway.faults.lie(TRANSPORTER, [{ respCode: 500, respMsg: 'Out of order' }]);
    await day.punch('Clock in');
    await expect(app.text('Unavailable')).toBeVisible();
    await expectRefusal(app, 'Unable to send punch', 'Clocked out');
    // A clear refusal must not be followed by a second try.
    expect(day.sent(TRANSPORTER)).toHaveLength(1);
  });

  test('offline, none can be started until the network is back', async ({ app, context, day }) => {
    const offline = app.text('To activate your time clock in this app you must be connected to the Internet');
    await day.begin();
    await expect(app.button('Clock in')).toBeVisible();
    await context.setOffline(true);
    await expect(offline).toBeVisible();
    // The card takes its button away while offline, whereas the time clock screen further down
    // keeps it and disables it.
    await expect(app.button('Clock in')).toBeHidden();
    await app.look('card');

    await context.setOffline(false);
    await app.chooseInMenu('Time clock');
    await expect(app.element('punchRow.0')).toBeVisible();
    await context.setOffline(true);
    await expect(app.element('ClockIn')).toBeDisabled();
    await expect(offline).toBeVisible();
    await app.look('screen');
    await context.setOffline(false);
    await expect(app.element('ClockIn')).toBeEnabled();
  });
});

test.describe('someone who signs out while the place of their punch is still being found', () => {
  test.beforeEach(async ({ app, day }) => {
    await day.beginAt('09:00');
    // A coarse fix is taken again after three seconds.
    await app.standAt(store, 500);
    // Returns as soon as the punch is confirmed, without waiting for its result, so the tests
    // below begin while it is still on its way.
    await day.punch('Clock in');
  });

  test('leaves once it is booked', async ({ app, day }) => {
    // Not awaited yet, because the sign-out stays open until the punch is through and the notice
    // has to be seen meanwhile.
    const leaving = app.signOut();
    await expect(app.text('Sending your punch…')).toBeVisible();
    await app.look('sending');
    await leaving;
    expect(day.booked()).toEqual(['clockIn 09:00']);
  });

  test('hears that it failed, and stays to read why', async ({ app, gateway }) => {
    gateway.faults.fail(TRANSPORTER);
    // The steps are taken one by one here, since this sign-out is broken off and never completes.
    await app.chooseInMenu('Sign out');
    await app.element('primary-button').click();
    await expect(app.text('Not sent: your punch')).toBeVisible();
    // The reason waits behind the notice and is shown once the person decides to stay.
    await expect(app.text('Unable to send punch')).toBeHidden();
    await app.look('not sent');
    await app.press('Stay');
    await expect(app.text('Unable to send punch')).toBeVisible();
    await app.look('why');
  });
});

test('a punch whose answer is lost is not sent again, and the time clock shows that it counted', async ({
  app,
  gateway,
  day,
}) => {
  await day.beginAt('09:00');
  // The punch is booked, but the app does not hear so. The single entry in the books at the end
  // shows that it asked what had happened instead of sending the punch again.
  gateway.faults.loseAnswer(TRANSPORTER);
  await day.punch('Clock in');
  await expect(app.text('Clock in at 9:00am')).toBeVisible();
  await expect(app.text('Clocked in')).toBeVisible();
  await app.press('View time clock');
  await expect(app.element('punchRow.0')).toHaveText('Clock in9:00am');
  expect(day.booked()).toEqual(['clockIn 09:00']);
});

test.describe('a punch of which nothing is heard, neither by answer nor by push nor from the books', () => {
  for (const [service, path, isPunchMsPostEnabled] of [
    ['transporter', TRANSPORTER, false],
    ['punch service', PUNCH_SERVICE, true],
  ] as const)
    test(`is found by itself when the line is back (${service})`, async ({ app, context, gateway, day }) => {
      // Switches off the push, the first of the ways in which the app could learn what became of
      // the punch. The faults below close the others.
      gateway.remoteConfig.change('timeClock', { isPunchMsPostEnabled, clockStatusNotifications: false });
      await day.beginAt('09:00');
      const failure = app.text(/Unable to send punch|There was an error/);
      // These stop the answer to the punch, the query for the status and the sign-in to the time
      // clock. A request may have no body, and without the fallback to an empty string,
      // JSON.stringify would return undefined and the search in it would throw.
      const mends = [
        gateway.faults.loseAnswer(path),
        gateway.faults.drop(({ body }) => JSON.stringify(body ?? '').includes('storePunch')),
        gateway.faults.drop('/timeClock/authenticate'),
      ];
      await day.punch('Clock in');
      await expect(failure).toBeVisible();
      await expect(app.text('Unavailable')).toBeVisible();
      await app.look('1 not known');

      // The faults end first, but nothing tells the app so. Going offline and coming back is what
      // makes it look again.
      for (const mend of mends) mend();
      await context.setOffline(true);
      // Shows that the app has noticed the loss of the network. If it came back sooner, there
      // might be no change for the app to react to.
      await expect(app.text('Unavailable')).toBeHidden();
      await context.setOffline(false);
      await expect(app.text('Clock in at 9:00am')).toBeVisible();
      await expect(failure).toBeHidden();
      await expect(app.text('Clocked in')).toBeVisible();
      await app.look('2 found');
      expect(day.booked()).toEqual(['clockIn 09:00']);
    });
});

test("support staff see an associate's day under one impersonation strip", async ({ app, gateway, day }) => {
  await day.begin(people.support);
  // The support person has not clocked in, so an enabled "Clock out" can only come from the day of
  // the associate being viewed.
  gateway.time.punchAtStoreClock(people.otherStore, 'clockIn');
  await app.chooseInMenu('Developers');
  await app.page.getByLabel('User ID').fill('mvillan');
  await app.page.getByLabel('Site ID').fill('5260');
  await app.press('Start impersonation');
  await app.press('View time clock');

  await expect(app.button('Clock out')).toBeEnabled();
  // Screens underneath may hold a strip of their own, so only those that can be seen are counted.
  await expect(app.page.getByText('Impersonation mode').filter({ visible: true })).toHaveCount(1);
  await app.look('strip');
});

test.describe('on a Spanish device', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 640 } });

  test('an early clock in and a meal, from the card and from the Me tab', async ({ app, day }) => {
    // It is 8:00 and the shift begins at 9:00. This associate gets a warning and may go on, where
    // the minor above is refused.
    await day.begin();
    await expect(app.text('Fuera del turno')).toBeVisible();
    await app.look('1 card');
    await app.press('Inicio del turno');
    await expect(app.text('Revisa tu horario')).toBeVisible();
    await app.look('2 warning');
    await app.press('Iniciar turno');
    await app.press('Confirmar');
    await expect(app.text('En turno')).toBeVisible();
    await app.look('3 clocked in');

    await app.element('me').click();
    await app.look('4 me');
    await app.press('Reloj checador');
    // Waits until the screen has loaded, since the jump to noon could time out a request that is
    // still open.
    await expect(app.button('Iniciar comida')).toBeEnabled();
    await day.skipTo('12:00');
    await app.press('Iniciar comida');
    await expect(app.text('Confirmar Inicio de la comida a las')).toBeVisible();
    await app.look('5 confirm');
    await app.press('Confirmar');
    await expect(app.text('Inicio de la comida a las 12:00pm')).toBeVisible();
    await app.look('6 on meal');
  });
});
