import { getStore, ssoActions, storeConfigActions } from '@velmora/global-store';
import { fakeServer } from '@velmora/platform/testing';
import { getKorvaniTimeThenStartTimer } from '../serverTime/workflows/serverClock';
import { ClockAppActions, ClockAppSelectors } from '../state/clockApp';
import { GlobalSelectors } from '../state/globalSelectors';
import { LinkedSelectors } from '../state/linked';
import { modalMessages } from '../state/modalMessages';
import { PunchSelectors } from '../state/punch';
import { getIsBusy } from '../state/selectors';
import {
  ana,
  answerLater,
  at,
  ben,
  MINUTE,
  pass,
  read,
  run,
  signIn,
  signOut,
  storePunch,
  timeClockForEachTest,
} from '../testing/timeClock';
import { getCurrentDayPunches } from '../todaysPunches/loadPunches';

timeClockForEachTest();

const ANSWERS = {
  '/graphql': storePunch('1', 1, '08:00'),
  'timeClock/authenticate': {
    lastPunchType: 1,
    currentPunches: [{ punchType: 1, date: '2027-03-02 08:00:00' }],
  },
  'linked/emp/77': {
    '@graph': [
      { '@id': 'emp:77', empBirthDate: '2010-05-01T00:00:00.000-05:00', empVal5: 'S', empVal6: 'H' },
    ],
  },
  '/assigned': {
    associates: [
      {
        weeks: [
          {
            schedules: [
              { shiftStartTime: '2027-03-02T08:00:00-06:00', shiftEndTime: '2027-03-02T16:00:00-06:00' },
            ],
          },
        ],
      },
    ],
  },
};

const NOTHING = {
  status: undefined,
  lastPunch: null,
  shifts: null,
  linked: null,
  schedule: null,
  message: null,
};

const held = () => ({
  status: read(GlobalSelectors.getClockStatus),
  lastPunch: read(PunchSelectors.getLastPunchType),
  shifts: read(PunchSelectors.getShifts),
  linked: read(LinkedSelectors.getYmkLinkedUser),
  schedule: read(GlobalSelectors.getSchedule),
  message: read(ClockAppSelectors.getModalMessage),
});

beforeEach(() => fakeServer.answer('linked/qrx', { '@graph': [{ emp: 'emp:77', qrxName: ana.qin }] }));

async function anaOpensTheTimeClock() {
  await signIn(ana);
  await run(getKorvaniTimeThenStartTimer());
  void run(getCurrentDayPunches());
  await pass();
}

async function anaIsAtWork() {
  for (const [path, answer] of Object.entries(ANSWERS)) fakeServer.answer(path, answer);
  await anaOpensTheTimeClock();
}

test('a sign-in brings the status, the linked record and the schedule; announced again, it changes nothing', async () => {
  await anaIsAtWork();
  const before = held();
  expect(before).toMatchObject({
    status: '1',
    lastPunch: '01',
    linked: { isMinor: true, businessUnit: 'S', payType: 'H' },
    schedule: { '2027-03-02': {} },
  });

  await signIn({ ...ana });

  expect(held()).toEqual(before);
  expect(fakeServer.requests('/graphql')).toHaveLength(1);
});

test('the schedule stays when its next read meets a Wi-Fi log-in page', async () => {
  await anaIsAtWork();
  fakeServer.answer('/assigned', '<h1>Accept our terms</h1>');

  await pass(30 * MINUTE);

  expect(held().schedule).toHaveProperty('2027-03-02');
});

test('without an associate number nothing is asked', async () => {
  await signIn({ ...ana, qin: 'NOT_FOUND' });

  expect(fakeServer.requests()).toEqual([]);
});

test('after a sign-out nothing of the associate is held and nothing more is asked', async () => {
  await anaIsAtWork();
  getStore().dispatch(ClockAppActions.setNetworkStatus(true));
  getStore().dispatch(ClockAppActions.showModalMessage(modalMessages.proximityError));

  await signOut();
  fakeServer.reset();
  await pass(60 * MINUTE);

  expect(held()).toEqual(NOTHING);
  expect(read(ClockAppSelectors.getNetworkStatus)).toBe(true);
  expect(fakeServer.requests()).toEqual([]);
  expect(jest.getTimerCount()).toBe(0);
});

test.each([
  ['signs in', () => [ssoActions.signOutSuccess(), ssoActions.signInSuccess(ben)]],
  ['is impersonated', () => ssoActions.startImpersonation(ben)],
])(
  'the next associate who %s within minutes gets their own status, and no punch of the first',
  async (_, takeOver) => {
    await anaIsAtWork();
    fakeServer.answer('/graphql', storePunch('2', 2, '06:00'));
    await pass(MINUTE);

    takeOver();
    await pass(30 * MINUTE);

    expect(held()).toMatchObject({ status: '2', lastPunch: '02', shifts: null });
    const askedAbout = fakeServer
      .requests(/Read-Orchestrator/i)
      .map(({ body }) => /\d{9}/.exec(JSON.stringify(body))?.[0]);
    expect(askedAbout).toEqual([ana.qin, ben.qin, ben.qin]);
  },
);

test('answers that come when the device has changed hands are dropped', async () => {
  const late = Object.entries(ANSWERS).map(([path, body]) => ({ answer: answerLater(path), body }));
  await anaOpensTheTimeClock();
  await signOut();
  fakeServer.reset();
  await signIn(ben);

  for (const { answer, body } of late) await answer(body);
  await pass(30 * MINUTE);

  expect(held()).toEqual(NOTHING);
  expect(JSON.stringify(fakeServer.requests())).not.toContain(ana.qin);
});

test('what a page has asked for after a sign-out keeps nobody waiting who signs in next', async () => {
  await signIn();
  await signOut();
  // On a phone, a request without a user waits for the next sign-in.
  const answer = answerLater('korvani-time');
  void run(getKorvaniTimeThenStartTimer());
  await signIn(ben);
  await answer({ utcDate: Date.now() });

  expect(read(getIsBusy)).toBe(false);
});

test("the last punch is read in the zone of the associate's own store, not the former one's", async () => {
  fakeServer.answer('/graphql', storePunch('1', 1, '08:00'));
  storeConfigActions.storeConfigProgress();
  await signIn();

  storeConfigActions.storeConfigSuccess({ timeZone: { timeZoneId: 'America/New_York' } });
  await pass();

  expect(read(PunchSelectors.getLastPunchTime)?.valueOf()).toBe(at('07:00'));
});
