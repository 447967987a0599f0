/*
 * Checks when the survey sagas ask for a survey, with the function that shows it replaced by a
 * mock. The sagas are added once, and each test starts on the home screen with fake timers and a
 * cleared mock. Clock reports, screen changes and passing minutes then drive the wait.
 */
import { checkAndShowAvailableSurveyAction as check } from '@velmora/feedback-velmora-miniapp/surveys';
import { addSagas, ssoActions } from '@velmora/global-store';
import { aUser } from '@velmora/platform/testing';
import { signInAs, startMiniApp } from '@velmora/ui-components/testing';
import { screenTracker } from '../appState/screenTracker';
import { surveySagas } from '.';

// Only this function is replaced; the sagas still need the real getFeedbackConfig.
jest.mock('@velmora/feedback-velmora-miniapp/surveys', () => ({
  ...jest.requireActual('@velmora/feedback-velmora-miniapp/surveys'),
  checkAndShowAvailableSurveyAction: jest.fn(),
}));

const passMinutes = (minutes: number) => jest.advanceTimersByTimeAsync(minutes * 60_000);
const reportClock = (clockStatus: string) => ssoActions.clockCheckSuccess({ clockStatus });

beforeAll(() => addSagas(surveySagas));
beforeEach(async () => {
  await startMiniApp();
  jest.useFakeTimers();
  jest.mocked(check).mockClear();
  screenTracker('homeNav.home');
});
afterEach(() => jest.useRealTimers());

test('a survey may pop up half an hour after the last clock report', async () => {
  reportClock('1');
  await passMinutes(20);
  // The second report restarts the wait, so 49 minutes after the first one nothing has been shown.
  // The default of 1,800,000 ms runs out at minute 50.
  reportClock('1');
  await passMinutes(29);
  expect(check).not.toHaveBeenCalled();

  await passMinutes(1);
  expect(check).toHaveBeenCalledTimes(1);
});

test('someone at work on another screen is asked when they come home', async () => {
  // 600 seconds times 1000 is 600,000 ms, the ten minutes that pass below.
  await startMiniApp({ config: { feedback: { surveyDelayTimeSeconds: 600 } } });
  screenTracker('Settings');
  reportClock('1');
  await passMinutes(10);
  expect(check).not.toHaveBeenCalled();

  // The wait is over by now, and the saga only stands by for the return to the home screen.
  screenTracker('homeNav.home', 'Settings');
  await passMinutes(0);
  expect(check).toHaveBeenCalled();
});

test('someone who has clocked out is not asked', async () => {
  reportClock('1');
  reportClock('2');
  await passMinutes(60);

  expect(check).not.toHaveBeenCalled();
});

test('the next person is not asked as soon as they arrive', async () => {
  reportClock('1');
  // The sign-out must end the wait. Otherwise it would run out during the next hour, and the next
  // arrival on the home screen would set off the survey.
  signInAs(null);
  screenTracker('login', 'homeNav.home');
  await passMinutes(60);

  signInAs(aUser({ userId: 'next' }));
  screenTracker('homeNav.home', 'login');
  await passMinutes(0);
  expect(check).not.toHaveBeenCalled();
});
