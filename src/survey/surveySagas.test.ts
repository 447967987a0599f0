import { addSagas, appConfigActions, ssoActions } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { screenTracker } from '../appState/screenTracker';
import { surveySagas } from '.';

jest.mock('@velmora/shared-navigation', () => ({
  ...jest.requireActual('@velmora/shared-navigation'),
  navigate: jest.fn(),
}));

const passMinutes = (minutes: number) => jest.advanceTimersByTimeAsync(minutes * 60_000);
const reportClock = (clockStatus: string) => ssoActions.clockCheckSuccess({ clockStatus });

function configure(fields: object = {}) {
  const feedback = { enableSurveySaysSurveys: true, opinaraSurveys: [{ surveyId: 'shifts' }], ...fields };
  appConfigActions.appConfigFetchSuccess({ feedback });
}

beforeAll(() => addSagas(surveySagas));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(navigate).mockClear();
  configure();
  screenTracker('homeNav.home');
});
afterEach(() => jest.useRealTimers());

test('a survey pops up half an hour after the last clock report, and only once', async () => {
  reportClock('1');
  await passMinutes(20);
  reportClock('1');
  await passMinutes(29);
  expect(navigate).not.toHaveBeenCalled();

  await passMinutes(1);
  reportClock('1');
  await passMinutes(30);
  expect(jest.mocked(navigate).mock.calls).toEqual([
    ['SurveySaysDialog', { status: 'NEW', surveyId: 'shifts' }],
  ]);
});

test('someone at work on another screen is asked when they come home', async () => {
  configure({ surveyDelayTimeSeconds: 600 });
  screenTracker('Settings');
  reportClock('1');
  await passMinutes(10);
  expect(navigate).not.toHaveBeenCalled();

  screenTracker('homeNav.home', 'Settings');
  await passMinutes(0);
  expect(navigate).toHaveBeenCalled();
});

test.each([
  ['has clocked out', () => reportClock('2')],
  ['has surveys switched off', () => configure({ enableSurveySaysSurveys: false })],
])('someone who %s is not asked', async (_, change) => {
  reportClock('1');
  change();
  await passMinutes(60);

  expect(navigate).not.toHaveBeenCalled();
});
