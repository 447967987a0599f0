import { act, screen } from '@testing-library/react-native';
import { getStore, ssoActions } from '@velmora/global-store';
import { decideLeaving, finishSendings, getLeaving } from '@velmora/global-store/outbox';
import { geolocation } from '@velmora/platform/location';
import { fakeDevice, fakeServer, fakeSignOn } from '@velmora/platform/testing';
import { TimeClockScreen } from '../screens/TimeClockScreen';
import { ClockAppActions, ClockAppSelectors } from '../state/clockApp';
import { GlobalSelectors } from '../state/globalSelectors';
import { PunchSelectors } from '../state/punch';
import {
  atStore,
  clockingForEachTest,
  haveLinkedRecord,
  havePunched,
  hourly,
  nearStore,
  PUNCH_SERVICE,
  press,
  SEARCH,
  scheduleShift,
  sentPunches,
  settle,
  show,
  TODAYS_PUNCHES,
  TRACKING,
  TRANSPORTER,
  tap,
} from '../testing/clocking';
import { pickTime } from '../testing/pickTime';
import { aShift, chooseReason } from '../testing/punchLog';
import {
  answerLater,
  ben,
  configure,
  leaveAppFor,
  MINUTE,
  pass,
  pushStatus,
  read,
  run,
  signIn,
  signOut,
  storePunch,
} from '../testing/timeClock';
import { reloadToday } from '../todaysPunches/reloadToday';
import { TimeClockWidget } from '../widgets/TimeClockWidget';
import { confirmPunchDialog } from './workflows/confirmPunch';

clockingForEachTest();
afterEach(() => jest.restoreAllMocks());

const status = () => read(GlobalSelectors.getClockStatus);
const ACCEPTED = [{ respCode: 200 }];

describe('a punch that cannot go says why, and claims no status that may be wrong', () => {
  const mocked = { coords: { latitude: 1, longitude: 1, accuracy: 5 }, timestamp: 1, mocked: true };
  const trackingError = (statusCode: number) => ({ status: 'ERROR', errors: [{ statusCode }] });

  test.each<[string, () => unknown, string, string]>([
    [
      'location refused',
      () => Object.assign(fakeDevice, { locationAuthorization: 'never_ask_again' }),
      'Enable location settings',
      '2',
    ],
    [
      'another window has ended the session',
      () => Object.assign(fakeSignOn, { user: undefined }),
      'You are signed out',
      '2',
    ],
    [
      'a made-up location',
      () => jest.spyOn(geolocation, 'getCurrentPosition').mockResolvedValue(mocked),
      'Geo-spoofing software detected',
      '2',
    ],
    [
      "no fix, even on the store's Wi-Fi",
      () => Object.assign(fakeDevice, { coords: undefined, wifiStoreIds: ['100'] }),
      'Location services error',
      '9',
    ],
    ['no store near', () => fakeServer.fail(SEARCH, 404, { statusCode: 404 }), 'Proximity error', '2'],
    ['the search is down', () => fakeServer.fail(SEARCH), 'Location services error', '9'],
    [
      'a Wi-Fi portal answers the search',
      () => fakeServer.answer(SEARCH, '<h1>Welcome</h1>'),
      'Location services error',
      '9',
    ],
    [
      'near a store but not at it',
      () => fakeServer.answer(TRACKING, trackingError(404)),
      'Proximity error',
      '2',
    ],
    ['tracking is down', () => fakeServer.fail(TRACKING, 'timeout'), 'Location services error', '9'],
    [
      'the search answers nonsense',
      () => fakeServer.answer(SEARCH, { geoLocations: [null] }),
      'System error',
      '9',
    ],
    [
      'at a store whose zone is unknown',
      () => fakeServer.answer(TRACKING, atStore(205)),
      'Unable to get Time zone',
      '9',
    ],
  ])('%s', async (_, arrange, message, statusAfter) => {
    await show(TimeClockScreen);
    arrange();
    await press('Clock in', 'Confirm');

    expect(screen.getByText(message)).toBeOnTheScreen();
    expect([sentPunches(), status(), read(ClockAppSelectors.getLoading)]).toEqual([[], statusAfter, false]);
  });

  test('a refused send changes no shift, and the next attempt is reported by its own outcome', async () => {
    fakeServer.answer(TRANSPORTER, [{ respCode: 500, respMsg: 'No' }]);
    await show(TimeClockScreen);
    await press('Clock in', 'Confirm');
    expect(screen.getByText('Unable to send punch')).toBeOnTheScreen();
    expect([status(), read(PunchSelectors.getShifts)?.[0]?.clockIn.punchTime]).toEqual(['9', null]);

    fakeServer.fail(SEARCH, 404, { statusCode: 404 });
    await press('Close', 'Clock in', 'Confirm');
    expect(screen.getByText('Proximity error')).toBeOnTheScreen();
  });

  test('an associate number that the directory lacks is never sent', async () => {
    fakeServer.fail(TODAYS_PUNCHES);
    await show(TimeClockScreen, { ...hourly, qin: 'NOT_FOUND' });
    await press('Clock out', 'Confirm');
    expect(screen.getByText('Punch failed. Missing QIN')).toBeOnTheScreen();
    expect(sentPunches()).toEqual([]);
  });
});

test('a coarse fix is taken again after three seconds, and the second one counts', async () => {
  const fix = (accuracy: number) => ({
    coords: { latitude: accuracy, longitude: 2, accuracy },
    timestamp: accuracy,
  });
  jest
    .spyOn(geolocation, 'getCurrentPosition')
    .mockResolvedValueOnce(fix(101))
    .mockResolvedValueOnce(fix(400));
  await show(TimeClockScreen);
  await press('Clock in', 'Confirm');
  expect(sentPunches()).toEqual([]);

  await pass(3000);
  expect(sentPunches()[0]?.extraData).toContain('&g=400,2^');
});

describe('the store of a punch', () => {
  test("on the own store's Wi-Fi it is the own store, wherever the punch before was made", async () => {
    fakeServer.answer(TRACKING, atStore(205));
    fakeServer.answer('getClockConfig', { timeZone: 'America/Chicago' });
    await show(TimeClockScreen);
    await press('Clock in', 'Confirm');

    fakeDevice.wifiStoreIds = [' 100 ', '200'];
    await pass(MINUTE);
    await press('Clock out', 'Confirm');

    expect(sentPunches()).toMatchObject([
      { clockName: 'HBX95.S00205.US', extraData: expect.stringMatching(/DKT=00205.*W=N$/) },
      { clockName: 'HBX95.S00100.US', extraData: expect.stringMatching(/DKT=00100.*W=Y$/) },
    ]);
    expect(fakeServer.requests(SEARCH)).toHaveLength(1);
  });

  test('it is the own store when the tracking service cannot name one', async () => {
    fakeServer.answer(TRACKING, { status: 'ERROR', errors: [{ statusCode: 500 }] });
    await show(TimeClockScreen);
    await press('Clock in', 'Confirm');
    expect(sentPunches()).toMatchObject([{ clockName: 'HBX95.S00100.US' }]);
  });
});

describe('after midnight', () => {
  async function pressOnNewDay() {
    havePunched([1, '08:00']);
    await show(TimeClockScreen);
    // The app sleeps through midnight, and the press comes before the clock's first tick can tell the screen.
    await leaveAppFor(12 * 60 * MINUTE);
    const answer = answerLater(TODAYS_PUNCHES);
    await press('Clock out');
    return async () => {
      await answer({ currentPunches: [], lastPunchType: 1, expectedPunch: 2 });
      await settle();
    };
  }

  test('the sheet opens once the new day has loaded, and nothing is left that would open it again', async () => {
    const finishLoading = await pressOnNewDay();
    expect(screen.queryByText('Confirm Clock out at')).toBeNull();

    await finishLoading();
    expect(screen.getByText('Confirm Clock out at')).toBeOnTheScreen();
    expect(read(ClockAppSelectors.getDiffDayFlag)).toBe(false);
  });

  test('no sheet opens for someone who has left the app meanwhile', async () => {
    const finishLoading = await pressOnNewDay();
    act(() => fakeDevice.moveTo('background'));
    await finishLoading();
    expect([read(ClockAppSelectors.getShowDialog), read(ClockAppSelectors.getDiffDayFlag)]).toEqual([
      false,
      false,
    ]);
  });
});

describe('a minor', () => {
  const minor = { ...hourly, dateOfBirth: '2010-06-01' };
  beforeEach(() => scheduleShift('13:10', '17:00'));

  test.each([
    ['whose linked record did not load', minor, () => undefined],
    ['by the linked record alone', hourly, () => haveLinkedRecord({ empBirthDate: '2010-06-01T00:00:00' })],
  ])('%s is refused outside the shift', async (_, user, arrange) => {
    arrange();
    await show(TimeClockWidget, user);
    await press('Clock in', 'Confirm');
    expect(screen.getByText('No shift found within the next 5 minutes.')).toBeOnTheScreen();
    expect(sentPunches()).toEqual([]);
  });

  test('whose linked record did not load is still named a minor to the punch service', async () => {
    configure({ timeClockComponent: true, isPunchMsPostEnabled: true });
    await show(TimeClockWidget, minor);
    await press('Clock in', 'Confirm');
    expect(fakeServer.requests(PUNCH_SERVICE)).toMatchObject([{ body: { isMinor: true } }]);
  });

  test('is judged by the shift of the day also when the device is pocketed', async () => {
    configure({ timeClockComponent: true, isPunchMsPostEnabled: true });
    fakeDevice.coords = { latitude: 40.7, longitude: -89.6, accuracy: 500 };
    await show(TimeClockWidget, minor);
    await press('Clock in', 'Confirm');
    act(() => fakeDevice.moveTo('background'));
    await pass(3000);
    expect(fakeServer.requests(PUNCH_SERVICE)).toMatchObject([{ body: { schedules: [expect.anything()] } }]);
  });
});

test('a clock out at the wall clock counts from its own time, however late the push about it comes', async () => {
  configure({ timeClockComponent: true, clockStatusNotifications: true });
  havePunched([1, '08:00']);
  await show(TimeClockWidget);
  havePunched([1, '08:00'], [2, '12:00']);
  pushStatus('2', '2');
  await settle();
  await press('Clock in', 'Confirm');
  expect(sentPunches()).toHaveLength(1);
});

test('a late push about the clock out before lunch does not keep a failed clock in from being made again', async () => {
  configure({ timeClockComponent: true, clockStatusNotifications: true });
  havePunched([1, '08:00'], [2, '12:00']);
  await show(TimeClockScreen);
  fakeServer.fail(TRANSPORTER, 'unreachable');
  fakeServer.fail(TODAYS_PUNCHES);
  await press('Clock in', 'Confirm', 'Close');
  pushStatus('2', '2');
  await pass(MINUTE);
  await press('Clock in', 'Confirm');
  expect(sentPunches()).toHaveLength(2);
});

test('a reload while the sheet is leaving does not lose the confirmed punch', async () => {
  await show(TimeClockWidget);
  await press('Clock in');
  answerLater(TODAYS_PUNCHES);
  tap('Confirm');
  act(() => void run(reloadToday()));
  await pass();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();

  await settle();
  expect(sentPunches()).toHaveLength(1);
});

test('an empty reply is logged without token and associate number', async () => {
  fakeServer.answer(TRANSPORTER, []);
  await show(TimeClockWidget);
  await press('Clock in', 'Confirm');

  const reported = JSON.stringify([
    fakeDevice.logs.map(({ fields }) => fields),
    fakeDevice.telemetry.map(({ params }) => params),
  ]);
  expect(screen.getByText('Unable to send punch')).toBeOnTheScreen();
  expect(reported).toContain('send_punch_no_res');
  expect(reported).not.toMatch(new RegExp(`${hourly.qin}|authorization|KV_CONSUMER`, 'i'));
});

test('a sign-out names a punch that has failed, until its associate has read why, or has clocked in after all', async () => {
  const askToLeave = async () => {
    const answer = finishSendings();
    await settle();
    const { lost } = getLeaving(getStore().getState()) ?? {};
    act(() => void getStore().dispatch(decideLeaving(false)));
    await answer;
    await settle();
    return lost;
  };
  fakeServer.fail(TRANSPORTER);
  await show(TimeClockScreen);
  await press('Clock in', 'Confirm');
  await pass(MINUTE);
  expect(await askToLeave()).toEqual(['your punch']);

  await press('Close');
  expect(await askToLeave()).toBeUndefined();

  await press('Clock in', 'Confirm');
  expect(await askToLeave()).toEqual(['your punch']);
  fakeServer.answer(TRANSPORTER, ACCEPTED);
  await press('Close', 'Clock in', 'Confirm');
  expect(await askToLeave()).toBeUndefined();
});

describe('a punch under way', () => {
  test('is sent once, however often it is confirmed', async () => {
    const answer = answerLater(TRANSPORTER);
    await show(TimeClockScreen);
    await press('Clock in');
    tap('Confirm');
    await settle();
    act(() => void run(confirmPunchDialog()));
    await settle();
    await answer(ACCEPTED);

    expect(sentPunches()).toHaveLength(1);
    expect(screen.getByText('Clock in at 1:00pm')).toBeOnTheScreen();
  });

  test.each([
    [SEARCH, { geoLocations: [] }, 0],
    [TRACKING, atStore(100), 0],
    [TRANSPORTER, ACCEPTED, 1],
  ])('leaves no trace with the next associate when %s answers late', async (path, late, sent) => {
    const answer = answerLater(path);
    await show(TimeClockWidget);
    await press('Clock in', 'Confirm');
    await signOut();
    await signIn({ ...hourly, ...ben });
    await answer(late);
    await settle();

    expect(sentPunches().map(({ qinNbr }) => qinNbr)).toEqual(Array(sent).fill(hourly.qin));
    expect(screen.getByText('Clocked out')).toBeOnTheScreen();
    expect(read(PunchSelectors.getShifts)).toBeNull();
    expect([read(ClockAppSelectors.getToastMessage), read(ClockAppSelectors.getModalMessage)]).toEqual([
      null,
      null,
    ]);
  });

  test.each([
    [TRANSPORTER, false],
    [PUNCH_SERVICE, true],
  ])(
    'still reaches %s when the device is pocketed right after "Confirm"',
    async (path, isPunchMsPostEnabled) => {
      configure({ timeClockComponent: true, isPunchMsPostEnabled });
      fakeDevice.coords = { latitude: 40.7, longitude: -89.6, accuracy: 500 };
      await show(TimeClockWidget);
      await press('Clock in');
      tap('Confirm');
      act(() => fakeDevice.moveTo('background'));
      await pass(3000);
      expect(fakeServer.requests(path)).toHaveLength(1);
    },
  );

  test.each([
    [TRANSPORTER, false, ACCEPTED],
    [PUNCH_SERVICE, true, { shifts: [aShift('2027-03-02', '13:00')] }],
  ])(
    'is heard and told when the device is pocketed before %s accepts it',
    async (path, isPunchMsPostEnabled, accepted) => {
      jest.spyOn(GlobalSelectors, 'getHapticsState').mockReturnValue(true);
      configure({ timeClockComponent: true, isPunchMsPostEnabled });
      const answer = answerLater(path);
      await show(TimeClockScreen);
      await press('Clock in', 'Confirm');
      act(() => fakeDevice.moveTo('background'));
      await answer(accepted);
      expect(fakeDevice.sounds).toHaveLength(1);

      await pass(MINUTE);
      act(() => fakeDevice.moveTo('active'));
      await settle();
      expect(screen.getByText('Clock in at 1:00pm')).toBeOnTheScreen();
      await pass(5000);
      expect(screen.queryByText('Clock in at 1:00pm')).toBeNull();
    },
  );

  test.each<[string, Parameters<typeof havePunched>, [string, string]]>([
    ['Clock out', [[1, '08:00']], ['1', '1']],
    [
      'Clock in',
      [
        [1, '08:00'],
        [2, '12:00'],
      ],
      ['2', '2'],
    ],
  ])('is sent although the push about the one before it comes only now: %s', async (button, day, late) => {
    configure({ timeClockComponent: true, clockStatusNotifications: true });
    havePunched(...day);
    await show(TimeClockScreen);
    const answer = answerLater(SEARCH);
    await press(button, 'Confirm');
    pushStatus(...late);
    await answer(nearStore(100));
    await settle();
    expect(screen.getByText(`${button} at 1:00pm`)).toBeOnTheScreen();
    expect(sentPunches()).toHaveLength(1);
  });

  test('is dropped when the device changes hands while the sheet is leaving', async () => {
    await show(TimeClockWidget);
    await press('Clock in');
    tap('Confirm');
    await signIn({ ...hourly, ...ben });
    await settle();
    expect([fakeServer.requests(SEARCH), read(ClockAppSelectors.getShowModalMessage)]).toEqual([[], false]);
  });
});

test.each([
  ["today's punches cannot be read", () => fakeServer.fail(TODAYS_PUNCHES)],
  ['the shift began yesterday', () => undefined],
])('back from a meal, someone is clocked in even when %s', async (_, arrange) => {
  havePunched([5, '12:00']);
  arrange();
  await show(TimeClockScreen);
  await press('Meal end', 'Confirm');
  expect([sentPunches().length, status()]).toEqual([1, '1']);
});

describe('the status after a failed punch', () => {
  test.each([9, 1])('is the true one once the message is closed, with %d for "unknown"', async unknown => {
    configure({ timeClockComponent: true, defaultIndeterminateClockStatus: unknown });
    fakeServer.fail(TRANSPORTER);
    await show(TimeClockWidget);
    await press('Clock in', 'Confirm');
    expect(status()).toBe(String(unknown));

    await press('Close');
    expect(screen.getByText('Clocked out')).toBeOnTheScreen();
  });

  test('is unavailable while nobody can tell, until the next poll', async () => {
    await show(TimeClockWidget);
    for (const path of [TRANSPORTER, '/graphql']) fakeServer.fail(path);
    await press('Clock in', 'Confirm', 'Close');
    expect(screen.getByText('Unavailable')).toBeOnTheScreen();

    havePunched();
    await pass(30 * MINUTE);
    expect(screen.getByText('Clocked out')).toBeOnTheScreen();
  });
});

describe.each([
  [TRANSPORTER, false],
  [PUNCH_SERVICE, true],
])('a punch that counted although the answer of %s was lost', (path, isPunchMsPostEnabled) => {
  beforeEach(async () => {
    configure({ timeClockComponent: true, isPunchMsPostEnabled });
    await show(TimeClockScreen);
    fakeServer.fail(path, 'timeout');
  });

  test('is told as such', async () => {
    havePunched([1, '13:00']);
    await press('Clock in', 'Confirm');
    expect(screen.getByText('Clock in at 1:00pm')).toBeOnTheScreen();
    expect(status()).toBe('1');
  });

  test('is not booked twice by someone who could not know, and tries again', async () => {
    for (const books of ['/graphql', TODAYS_PUNCHES]) fakeServer.fail(books, 'timeout');
    await press('Clock in', 'Confirm', 'Close');
    havePunched([1, '13:00']);
    fakeServer.fail(PUNCH_SERVICE, 400, { clockError: { headerText: 'Alert' } });
    await press('Clock in', 'Confirm');
    expect(screen.getByText('Clock in at 1:00pm')).toBeOnTheScreen();
    expect(sentPunches()).toHaveLength(isPunchMsPostEnabled ? 0 : 1);
  });
});

test("a clock in that failed is not taken for yesterday's, after which nobody clocked out", async () => {
  for (const books of ['/graphql', TODAYS_PUNCHES]) fakeServer.fail(books, 'timeout');
  await show(TimeClockScreen);
  fakeServer.answer('/graphql', storePunch('1', 1, '08:00', '2027-03-01'));
  fakeServer.fail(TRANSPORTER);
  await press('Clock in', 'Confirm');
  expect(screen.getByText('Unable to send punch')).toBeOnTheScreen();
});

test('other news neither stop a punch under way nor hide what became of it', async () => {
  fakeDevice.coords = { latitude: 40.7, longitude: -89.6, accuracy: 500 };
  fakeServer.fail(TRANSPORTER);
  await show(TimeClockScreen);
  await press('Clock in', 'Confirm');
  fakeServer.answer(TODAYS_PUNCHES, { currentPunches: [], hasMissingPunchesGreaterThanTwoDays: true });
  act(() => void run(reloadToday()));
  await pass(3000);
  await settle();
  expect(sentPunches()).toHaveLength(1);
  expect(screen.getByText('Missing punches')).toBeOnTheScreen();

  await press('Close');
  expect(screen.getByText('Unable to send punch')).toBeOnTheScreen();
});

test('whose session another window has ended is told so before the time is missed', async () => {
  fakeServer.fail('korvani-time');
  await show(TimeClockWidget);
  fakeSignOn.user = undefined;
  await press('Clock in');
  expect(screen.getByText('You are signed out')).toBeOnTheScreen();
});

test('a screen without the time says so, and offers to ask for it again', async () => {
  fakeServer.fail('korvani-time');
  havePunched([1, '08:00']);
  await show(TimeClockScreen);
  expect(screen.getByText('Unable to get Korvani Time')).toBeOnTheScreen();

  fakeServer.answer('korvani-time', () => ({ utcDate: Date.now() }));
  await press('Try again');
  expect(screen.getByText('8:00am')).toBeOnTheScreen();
  expect(screen.queryByText('Unable to get Korvani Time')).toBeNull();
});

test('a time service that hangs is asked less and less often, and the screen rests meanwhile', async () => {
  const timeOut = (resolve: (answer: unknown) => void) =>
    setTimeout(() => resolve(fakeServer.reply('timeout')), 15_000);
  fakeServer.answer('korvani-time', () => new Promise(timeOut));
  await show(TimeClockScreen);
  await pass(15_000);
  for (let second = 0; second < 600; second += 4) {
    await pass(4000);
    expect(screen.getByText('Unable to get Korvani Time')).toBeOnTheScreen();
  }
  expect(fakeServer.requests('korvani-time').length).toBeLessThan(10);
});

test('a salaried associate who reaches the screen through the menu cannot punch', async () => {
  haveLinkedRecord({ empVal6: 'S' });
  await show(TimeClockScreen, { ...hourly, employeeType: 'S' });
  expect(screen.getByRole('button', { name: 'Clock in' })).toBeDisabled();
  expect(screen.getByText('Only hourly associates of a store can clock in this app.')).toBeOnTheScreen();
});

describe('where "Adjust time" asks for a reason', () => {
  beforeEach(async () => {
    configure({ isTimeClockTabsVisible: true, isPunchAdjustmentVisible: true });
    await show(TimeClockScreen);
    await press('Clock in', 'Adjust time');
    await pickTime('1:00pm', '12:45');
  });

  test('the punch goes to the punch service with it, and shows its adjusted time', async () => {
    fakeServer.answer(PUNCH_SERVICE, { shifts: [aShift('2027-03-02', '12:45')] });
    expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
    await chooseReason('Timeclock not working');
    await press('Confirm');

    expect(fakeServer.requests(PUNCH_SERVICE)).toMatchObject([
      { body: { punchTime: '2027-03-02T18:45:00.000Z', reasonName: 'ETARS_TIMECLOCK_NOT_WORKING' } },
    ]);
    expect(screen.getByText('Clock in at 12:45pm')).toBeOnTheScreen();
  });

  test('a time that was given up is not told as that of the next punch', async () => {
    await press('Close', 'Clock in', 'Confirm');
    expect(screen.getByText('Clock in at 1:00pm')).toBeOnTheScreen();
  });
});

test.each([
  ['Meal end', [], 'You are missing your meal start time', 'Meal start'],
  ['Clock out', [[5, '12:00']], 'You are missing your meal end time', 'Meal end'],
] as const)('%s first offers the missing half of the meal', async (button, punches, message, offered) => {
  havePunched([1, '08:00'], ...punches);
  await show(TimeClockScreen);
  await press(button);
  expect(screen.getByText(message)).toBeOnTheScreen();

  await press(offered);
  expect(screen.getByText(`Confirm ${offered} at`)).toBeOnTheScreen();
});

test.each(['prod', 'beta'])(
  'a punch that support staff make in %s in the name of someone else is shown but not sent',
  async environment => {
    jest.spyOn(GlobalSelectors, 'getEnvironment').mockReturnValue(environment);
    await show(TimeClockWidget);
    act(() => {
      ssoActions.startImpersonation({ ...hourly, ...ben });
      getStore().dispatch(ClockAppActions.setDisableGeoValidation(true));
    });
    await settle();
    await press('Clock in', 'Confirm');
    act(() => void getStore().dispatch(ClockAppActions.setDisableGeoValidation(false)));

    expect(screen.getByText('Clocked in')).toBeOnTheScreen();
    expect([sentPunches(), fakeServer.requests(SEARCH)]).toEqual([[], []]);
  },
);

test.each([
  [true, ACCEPTED, [[400, 400]], 1],
  [true, [], [[100, 400, 100, 400, 100, 400]], 4],
  [false, ACCEPTED, [], 0],
])('with haptics %s, the reply %j is felt and heard', async (hapticsOn, reply, vibrations, sounds) => {
  jest.spyOn(GlobalSelectors, 'getHapticsState').mockReturnValue(hapticsOn);
  fakeServer.answer(TRANSPORTER, reply);
  await show(TimeClockWidget);
  await press('Clock in', 'Confirm');
  expect([fakeDevice.vibrations, fakeDevice.sounds.length]).toEqual([vibrations, sounds]);
});

test.each([
  [fakeServer.reply(200, { shifts: [] }), 'There was an error', 0],
  [fakeServer.reply(502, '<h1>Bad gateway</h1>'), 'There was an error', 0],
  [
    fakeServer.reply(400, { clockError: { headerText: 'modalMessages.proximityError.headerText' } }),
    'Proximity error',
    0,
  ],
  [
    fakeServer.reply(500, { clockError: { headerText: 'general.error' } }),
    'Something went wrong, please try again later',
    1,
  ],
])("the punch service's reply %j shows as %s", async (reply, message, reports) => {
  configure({ timeClockComponent: true, isPunchMsPostEnabled: true });
  fakeServer.answer(PUNCH_SERVICE, reply);
  await show(TimeClockWidget);
  await press('Clock in', 'Confirm');

  expect(screen.getByText(message)).toBeOnTheScreen();
  expect(status()).toBe('2');
  expect(fakeDevice.telemetry.filter(({ name }) => name === 'send_punch_adj_api_failed')).toHaveLength(
    reports,
  );
});
