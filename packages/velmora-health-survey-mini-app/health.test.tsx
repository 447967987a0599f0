/*
 * Drives the cards, the questionnaire and the summary through what is on the screen, against a
 * fake server, device and clock. A test sets its answers, renders with `open` and acts with
 * `press`. Answers arrive through timers of the fake clock, so they come only when a test advances
 * it or waits with a `find` query. A later `answer` for the same request takes over from an
 * earlier one, which is how a test changes the server's mind halfway.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { aUser, fakeDevice, fakeServer } from '@velmora/platform/testing';
import {
  DEFAULT_CONFIG,
  type FeatureFlags,
  getKnownDays,
  useFeatureFlags,
} from '@velmora/schedule-mini-app/data';
import { goBack } from '@velmora/shared-navigation';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import type { ComponentType } from 'react';
import { HealthSurveyMiniApp, StatusBox } from '.';
import { HealthCard } from './cards/HealthCard';
import { HomeHealthCard } from './cards/HomeHealthCard';
import { StatusChip } from './components/StatusChip';
import { getQRCode } from './services/getQRCode';
import { loadLastAssessment } from './services/lastAssessment';

// Keeps the real module but for the flags and the known days. Both flag functions are one mock, so
// a component and code outside React read the same values. The mocks are made inside the factory
// because Jest lifts it above the imports. `getKnownDays` gives undefined until a test sets it.
jest.mock('@velmora/schedule-mini-app/data', () => {
  const flags = jest.fn();
  const actual = jest.requireActual('@velmora/schedule-mini-app/data');
  return { ...actual, useFeatureFlags: flags, getFeatureFlags: flags, getKnownDays: jest.fn() };
});

/**
 * Shares its address with SUBMIT; the method alone tells loading from sending.
 */
const LAST = { url: '/riskassessments', method: 'GET' };
const SUBMIT = { url: '/riskassessments', method: 'POST' };
/**
 * Has no day of return, so the first test can expect that no such line appears.
 */
const AT_RISK = { lastAssessment: { riskLevel: 2 } };

/**
 * The flags are set before the render because the first render already reads them. Advancing by 0
 * ms runs what is due at once, without waiting for the slower answers that some tests rely on.
 */
async function open(flags: Partial<FeatureFlags> = {}, Tab: ComponentType = HomeHealthCard, user = aUser()) {
  jest.mocked(useFeatureFlags).mockReturnValue({ ...DEFAULT_CONFIG, ...flags });
  const app = await renderMiniApp(Tab, {
    name: 'home',
    user,
    routes: { HealthSurveyNav: HealthSurveyMiniApp },
  });
  await act(() => jest.advanceTimersByTimeAsync(0));
  return app;
}

/**
 * Presses one after another. `findByText` moves the fake clock while it waits, so a text may
 * depend on an answer that is still 10 ms away; one of 5000 ms outlasts its default wait and needs
 * the clock advanced by hand.
 */
async function press(...texts: string[]) {
  for (const text of texts) fireEvent.press(await screen.findByText(text));
}

/** Answers come a moment later, as on a real network. */
const answer = (matcher: Parameters<typeof fakeServer.answer>[0], body: unknown, afterMs = 10) =>
  fakeServer.answer(matcher, () => new Promise(resolve => setTimeout(resolve, afterMs, body)));

beforeEach(() => {
  // A time without a zone is read as local, so it is nine in the morning wherever the tests run.
  // The shifts and the '9:00am' below count on that.
  jest.useFakeTimers({ now: new Date('2027-03-02T09:00') });
  // This name is expected back as `associate` in the body of a submission.
  answer(LAST, { associate: { firstName: 'ANA' } });
  answer('/assessments/users/', {});
});
afterEach(() => jest.useRealTimers());

describe('the cards', () => {
  test('never show an assessment to the next person, not even one that comes late', async () => {
    answer(LAST, AT_RISK);
    const { store } = await open();
    expect(await screen.findByText('Stay at home')).toBeVisible();
    expect(screen.queryByText(/Return-to-Work/)).toBeNull();

    // The second person's answer takes five seconds. The third signs in before that and gets an
    // empty one, so the late answer arrives while somebody else is signed in.
    answer(LAST, AT_RISK, 5000);
    await act(async () => signInAs(aUser({ userId: 'second', qin: '2' })));
    // Checked before any new answer is in: signing in as another person empties the state by
    // itself.
    expect(store.getState().healthSurvey).toEqual({});
    answer(LAST, {});
    await act(async () => signInAs(aUser({ userId: 'third', qin: '3' })));
    await act(() => jest.advanceTimersByTimeAsync(5000));

    expect(screen.getByText('Time to self assess')).toBeVisible();
  });

  test('show the day of return as the service means it, in every zone', async () => {
    // The user id 'a/b' has to be encoded in the path. The date is midnight UTC on March 5th, as
    // months count from 0, sent as milliseconds in a string. West of Greenwich that is still March
    // 4th in local time, so the expected day appears there only when it is written in UTC.
    answer('/users/id/a%2Fb', {
      assessmentOutcome: { atRisk: true, returnDate: String(Date.UTC(2027, 2, 5)) },
    });
    await open({ covidV2: true }, HomeHealthCard, aUser({ userId: 'a/b' }));

    expect(await screen.findByText('Estimated Return-to-Work Date: Fri, Mar 5')).toBeVisible();
  });

  test('stop clearing someone at midnight', async () => {
    answer(LAST, { lastAssessment: { riskLevel: 0, dateCreated: new Date().toISOString() } });
    await open();
    expect(await screen.findByText('Cleared to work')).toBeVisible();

    // Setting the system time fires no timers. The minute that follows runs the pending ones, so
    // that the screen can notice the new day.
    jest.setSystemTime(new Date('2027-03-03T00:00'));
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    expect(screen.getByText('Time to self assess')).toBeVisible();
  });

  test("end the home tab's refresh when their load has ended, also in failure", async () => {
    const onRefreshEnd = jest.fn();
    // Half a second leaves room to see that the refresh has not ended while the load still runs.
    answer(LAST, fakeServer.reply(500), 500);
    await open({}, () => <HomeHealthCard refresh onRefreshEnd={onRefreshEnd} />);
    expect(onRefreshEnd).not.toHaveBeenCalled();

    expect(await screen.findByText('Could not load assessment status.')).toBeVisible();
    // Compares the whole list of calls, so a second call would fail as well.
    expect(onRefreshEnd.mock.calls).toEqual([['healthSurvey']]);
  });

  test('can be tried again after nonsense', async () => {
    // A successful reply of the wrong shape has to count as a failed load, not as a person without
    // an assessment.
    answer(LAST, 'maintenance');
    await open({}, HealthCard);
    await screen.findByText('Could not load last assessment');
    answer(LAST, AT_RISK);
    await press('Retry');

    expect(await screen.findByText('Stay at home')).toBeVisible();
  });

  // Apart from case, both ids begin alike, so a match on that beginning alone would fail the
  // second row.
  test.each([
    ['SVC-Review-Phones', true],
    ['svc-review3', false],
  ])('ask the demonstration server for %s: %s', async (userId, isDemo) => {
    await open({}, HomeHealthCard, aUser({ userId }));
    expect(fakeServer.requests(LAST)[0]?.url.includes('/wrenfold-core-data-library/')).toBe(isDemo);
  });

  test('ask nothing while they are switched off', async () => {
    await open({ covidQuestions: false });
    // Without a matcher this lists every request, so it covers more than the last assessment.
    expect(fakeServer.requests()).toEqual([]);
  });

  // The clock stands at 09:00 and the gate opens 15 minutes before a shift. One at 09:16 is 16
  // minutes away and refused; one at 09:14 is 14 minutes away and let through. Without a start
  // there are no known days, which brings the other message.
  test.each([
    [undefined, /wait for Me@Korvani/],
    ['09:16', /only available 15 minutes/],
    ['09:14', undefined],
  ])('at nine, with a shift from %s, refuse the questionnaire with %s', async (start, refusal) => {
    const assigned = [{ startTime: `2027-03-02T${start}`, endTime: '2027-03-02T17:00' }];
    jest.mocked(getKnownDays).mockReturnValue((start ? { '2027-03-02': { assigned } } : {}) as never);
    const { currentRoute } = await open({ covidScheduleCheck: true });
    await press('Screen now');

    await waitFor(() => expect(currentRoute()?.name).toBe(refusal ? 'home' : 'healthNav.Questionnaire'));
    expect(fakeDevice.alerts.map(({ message }) => message)).toEqual(
      refusal ? [expect.stringMatching(refusal)] : [],
    );
  });
});

test('the status box tells the day of return', async () => {
  await open({}, () => <StatusBox type="BAD" header="Stay home" returnDate="2027-03-05T00:00:00" />);
  expect(await screen.findByText('Friday: March 5th 2027')).toBeVisible();
});

// The cast gets an unknown status past the types. The chip then has no words of its own, but the
// host's still show.
test("a chip takes a host's own words, also for a status that it does not know", async () => {
  await open({}, () => (
    <>
      <StatusChip status="GOOD" text="Welcome" />
      <StatusChip status={'LATER' as never} text="Not yet" />
    </>
  ));
  expect(screen.getByText('Welcome')).toBeVisible();
  expect(screen.getByText('Not yet')).toBeVisible();
  expect(screen.queryByText('Go to work')).toBeNull();
});

test.each([
  ['PROD', '/workforce/healthsurvey/qrcode'],
  ['DEMO', '/wrenfold-core-data-library/healthsurvey/qrcode'],
] as const)('in %s a value becomes a QR code at %s', async (env, address) => {
  await open();
  answer('/qrcode', 'picture', 0);
  // Not awaited here, because the answer hangs on a timer that moves only on the next line. The
  // value holds '&' and '=', which unencoded would split it into two parameters.
  const code = getQRCode('a&b=c', { env });
  await act(() => jest.advanceTimersByTimeAsync(10));

  expect(await code).toBe('picture');
  expect(fakeServer.requests(`${address}?value=a%26b%3Dc`)).toHaveLength(1);
});

describe('version 1', () => {
  // The question's text is its id with a question mark, which is what the tests look for on the
  // screen.
  const aRadio = (id: string, ...names: string[]) => ({
    id,
    type: 'RADIO',
    name: `${id}?`,
    options: names.map(name => ({ name, value: name })),
  });
  // 'gone' is in the sequence but has no question, so the screen has to pass over it. 'fever'
  // applies only while 'ill' is answered with 'Ill'.
  const questionnaire = {
    questionnaireId: 'q',
    sequence: ['ill', 'gone', 'fever'],
    baseQuestions: [aRadio('ill', 'Ill', 'Well')],
    followupQuestions: [{ ...aRadio('fever', 'Hot'), criteria: [{ questionId: 'ill', value: 'Ill' }] }],
  };

  test('needs the follow-ups that apply, and keeps the answers through a failed submission', async () => {
    answer('/questionnaires', questionnaire);
    answer(SUBMIT, fakeServer.reply(503));
    await open();
    // 'Ill' brings up the follow-up, and Submit stays disabled until that is answered too.
    await press('Screen now', 'Ill');
    expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();

    // 'Hot' answers the follow-up; 'Well' then takes it off the screen.
    await press('Hot', 'Well');
    expect(screen.queryByText('fever?')).toBeNull();
    await press('Submit');
    expect(await screen.findByText('Self assessment not submitted.')).toBeVisible();

    answer(SUBMIT, {
      assessmentId: 'x',
      lastAssessment: { riskLevel: 0, dateCreated: new Date().toISOString() },
    });
    await press('Submit');
    expect(await screen.findByText('Screening completed 03/02/2027 at 9:00am')).toBeVisible();
    expect(screen.queryByLabelText('QR code')).toBeNull();

    // The second submission, after the one that failed. It still carries 'Hot', although its
    // question is no longer shown.
    const sent = fakeServer.requests(SUBMIT)[1];
    expect(sent?.body).toMatchObject({
      associate: { firstName: 'ANA' },
      questions: [
        { id: 'ill', values: ['Well'] },
        { id: 'fever', values: ['Hot'] },
      ],
    });
  });

  test('shows the answers that are being sent, and takes others only after a failure', async () => {
    answer('/questionnaires', questionnaire);
    answer(SUBMIT, fakeServer.reply(503), 5000);
    await open();
    // The last press comes while the answers are on their way, so 'Well' has to stay checked. Once
    // the failure is in, the same press works.
    await press('Screen now', 'Well', 'Submit', 'Ill');
    expect(screen.getByRole('radio', { name: 'Well' })).toBeChecked();

    await act(() => jest.advanceTimersByTimeAsync(5000));
    await press('Ill');
    expect(screen.getByRole('radio', { name: 'Ill' })).toBeChecked();
  });

  test('opens once for a double tap', async () => {
    answer('/questionnaires', questionnaire);
    answer(LAST, AT_RISK);
    await open();
    await press('Learn more');
    const retake = await screen.findByText('Retake Assessment');

    // Two presses with nothing awaited between them, as a double tap gives.
    fireEvent.press(retake);
    fireEvent.press(retake);

    // A second questionnaire would cover the first, and a query leaves hidden elements out by
    // default; they are included so that both would be counted.
    expect(await screen.findAllByText('ill?', { includeHiddenElements: true })).toHaveLength(1);
  });

  test("keeps its result when the other card's slow answer brings an older one", async () => {
    answer('/questionnaires', questionnaire);
    answer(SUBMIT, AT_RISK);
    const { store } = await open();
    await press('Screen now', 'Well');
    // Twenty seconds put this older answer well behind the submission's. Were it to win, the card
    // would say 'Cleared to work'. The dispatch is not awaited, as it would not settle before the
    // clock has moved that far.
    answer(LAST, { lastAssessment: { riskLevel: 0, dateCreated: new Date().toISOString() } }, 20_000);
    void store.dispatch(loadLastAssessment(false));

    await press('Submit');
    await screen.findByText('Thank you for completing your self assessment');
    await act(() => jest.advanceTimersByTimeAsync(20_000));

    expect(screen.getByText('Stay at home')).toBeVisible();
  });

  test('tells of answers that did not arrive after their sender has gone on', async () => {
    answer('/questionnaires', questionnaire);
    answer(SUBMIT, fakeServer.reply(503), 5000);
    await open();
    await press('Screen now', 'Well', 'Submit');
    // Leaves before the failure arrives, so the home screen has to tell of it.
    act(() => goBack());
    await act(() => jest.advanceTimersByTimeAsync(5000));

    expect(screen.getByText('Your self assessment: Self assessment not submitted.')).toBeVisible();

    answer(SUBMIT, AT_RISK);
    await press('Screen now', 'Well', 'Submit');
    await screen.findByText('Thank you for completing your self assessment');
    // A submission that succeeds also takes away the notice of the earlier failure.
    expect(screen.queryByText(/^Your self assessment: /)).toBeNull();
  });

  test('tells of no failure when the answers of a second try, begun meanwhile, arrive', async () => {
    answer('/questionnaires', questionnaire);
    answer(SUBMIT, fakeServer.reply(503), 5000);
    await open();
    await press('Screen now', 'Well', 'Submit');
    // Goes back while the first try is still under way, so that a second run begins before its
    // failure is known.
    act(() => goBack());
    await press('Screen now', 'Well', 'Submit');
    answer(SUBMIT, AT_RISK);
    await act(() => jest.advanceTimersByTimeAsync(5000));

    await screen.findByText('Thank you for completing your self assessment');
    expect(screen.queryByText(/^Your self assessment: /)).toBeNull();
  });

  test('thanks nobody for the answers of someone who has left', async () => {
    answer('/questionnaires', questionnaire);
    answer(SUBMIT, AT_RISK, 5000);
    const { currentRoute } = await open();
    await press('Screen now', 'Well', 'Submit');

    // The next person signs in while the answers of the first are still being sent.
    await act(async () => signInAs(aUser({ userId: 'next', qin: '2' })));
    await act(() => jest.advanceTimersByTimeAsync(5000));
    // A further second leaves time for a move to the thanks that must not happen. The
    // questionnaire is still there, with nothing answered, hence the disabled Submit.
    await act(() => jest.advanceTimersByTimeAsync(1000));

    expect(currentRoute()?.name).toBe('healthNav.Questionnaire');
    expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  });

  // A failure or a malformed body may be gone on a second try. A 204 is a proper reply without
  // content, so asking again is not offered.
  test.each([
    ['a failure', fakeServer.reply(500), true],
    ['nonsense', { sequence: 7 }, true],
    ['no questionnaire', fakeServer.reply(204), false],
  ])('after %s offers to refresh: %#', async (_, body, offersRefresh) => {
    answer('/questionnaires', body);
    await open();
    await press('Screen now');

    expect(await screen.findByText(/Unable to retrieve/)).toBeVisible();
    expect(screen.queryByText('Refresh') !== null).toBe(offersRefresh);
  });
});

describe('version 2', () => {
  // Only 'None' gets type 2, which makes it exclude the other options.
  const aStep = (questionId: string, questionType: string, ...labels: string[]) => ({
    processId: 7,
    questions: [
      {
        questionId,
        questionType,
        question: `${questionId}?`,
        questionOptions: labels.map(label => ({ label, value: label, type: label === 'None' ? 2 : 1 })),
      },
    ],
  });
  const symptoms = aStep('symptoms', 'checkbox', 'Fever', 'Cough', 'None');
  const tested = aStep('tested', 'radio', 'Yes', 'No');
  // `Object` turns a missing body into an empty object, so this gives undefined instead of
  // throwing when nothing was sent.
  const lastSent = () => Object(fakeServer.requests('/workflow/next').at(-1)?.body).previousAnswers;

  async function reachSecondStep() {
    answer('/workflow/next', symptoms);
    await open({ covidV2: true });
    // Next without a choice has to stay on the step and say so.
    await press('Screen now', 'Next');
    expect(screen.getByText('No response selected.')).toBeVisible();

    answer('/workflow/next', tested);
    // 'None' clears 'Fever' and 'Cough' clears 'None', so only 'Cough' is sent. 'Yes' answers the
    // second step and has not been sent yet.
    await press('Fever', 'None', 'Cough', 'Next', 'Yes');
    expect(lastSent()).toEqual([{ questionId: 'symptoms', answers: ['Cough'] }]);
  }

  test('goes back to the answers that were given', async () => {
    await reachSecondStep();
    // The step comes back from the server without answers, so the checked 'Cough' can only be what
    // the app has kept.
    answer('/workflow/previous', symptoms);
    await press('Back');

    expect(await screen.findByRole('checkbox', { name: 'Cough' })).toBeChecked();
    expect(screen.queryByText('Back')).toBeNull();
  });

  test('tells of answers that did not arrive after their sender has gone on', async () => {
    await reachSecondStep();
    answer('/workflow/next', fakeServer.reply(500), 5000);
    await press('Next');
    fireEvent.press(screen.getByLabelText('Close'));
    await act(() => jest.advanceTimersByTimeAsync(5000));

    expect(screen.getByText(/^Your self assessment: There was an error/)).toBeVisible();
  });

  test('sends nothing of an abandoned run', async () => {
    await reachSecondStep();
    answer('/workflow/previous', fakeServer.reply(500));
    answer('/workflow/next', symptoms);
    // Going back fails, and Refresh starts a new run at the first step. 'Cough' belonged to the
    // old run, so the last request must carry 'None' alone.
    await press('Back', 'Refresh', 'None');

    answer('/workflow/next', { userAssessmentResult: { assessmentOutcome: { atRisk: true } } });
    await press('Next');

    expect(await screen.findByText('Thank you for completing your self assessment')).toBeVisible();
    expect(lastSent()).toEqual([{ questionId: 'symptoms', answers: ['None'] }]);
  });
});
