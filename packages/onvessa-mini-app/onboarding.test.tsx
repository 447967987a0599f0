/*
 * Runs the whole mini app against a faked server, push service and device, and checks what the
 * candidate sees, what the service receives and what stays in the store. Before each test the
 * clock is set to noon on 1 March 2027, and a log-in, a token renewal and Kim's record are
 * prepared; a test replaces an answer before the request that is to meet it. Time passes through
 * `settle` and `wait`, and while `findBy` and `waitFor` poll, so the delays given to answers
 * decide the order of events.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { StoreConfiguration } from '@velmora/global-store';
import { decideLeaving, getLeaving } from '@velmora/global-store/outbox';
import { secureStorage } from '@velmora/platform/secureStorage';
import { KVSingleSignOn } from '@velmora/platform/signOn';
import { aUser, fakeDevice, fakePush, fakeServer, type ReceivedRequest } from '@velmora/platform/testing';
import { KVNotification, PelkoPushEventTypes } from '@velmora/push-sdk';
import { navigate } from '@velmora/shared-navigation';
import { getLanguage } from '@velmora/texts';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { OnvessaMiniApp } from '.';
import type { OnvessaRoutes } from './routes';
import { logger } from './services/reporting';
import type { Candidate } from './state/candidate';
import { updateFeedbackData, updateLanguageToggleData } from './workflows/saves';

/**
 * The record is read and the gear is saved at the same address, so the method has to be part of
 * both matchers.
 */
const RECORD = { url: '/candidate/7', method: 'GET' };
const GEAR = { url: '/candidate/7', method: 'POST' };
const TROUBLE = /technical difficulties/;
const { ON_FOREGROUND_NOTIFICATION } = PelkoPushEventTypes;

/**
 * The log-in is expected to send '42' as the applicant's id, which comes from `employeeID`;
 * `employeeId`, with its small d, holds 'NOT_FOUND'.
 */
const aCandidate = (emailId = 'kim@mail.example') =>
  aUser({
    userType: 'PRE_HIRE',
    userId: undefined,
    siteId: undefined,
    emailId,
    employeeId: 'NOT_FOUND',
    employeeID: '42',
  });

/**
 * The numeric `siteId` is deliberate input: the store is expected to hold it as the text '100'.
 */
const kim: Candidate = {
  candidateId: 7,
  firstName: 'Kim',
  totalPay: '19.25',
  siteId: 100,
  preferredLanguage: 1,
  candidateStatus: 'ORIENTATIONSCHEDULED',
  orientationDate: '2027-03-05T09:05:00',
};

/**
 * With 0 ms it still runs the pending promises and the timers that are due, inside `act`, so that
 * React has rendered before the next check.
 */
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
/** In steps, so that what is on the screen keeps up with its timers. */
async function wait(ms: number) {
  // One long jump would render at its end, and a timer started by an effect would then begin too
  // late. Steps of 100 ms let it start close to its real moment.
  for (let passed = 0; passed < ms; passed += 100) await settle(100);
}
async function press(text: string) {
  const target = await screen.findByText(text);
  await act(async () => void fireEvent.press(target));
}
const tokensSentTo = (matcher: Parameters<typeof fakeServer.requests>[0]) =>
  fakeServer.requests(matcher).map(({ headers }) => headers['kv-authorization']);

/** Answers come a moment later, as on a real network. */
const later = (body: unknown, ms = 10) => new Promise(resolve => setTimeout(resolve, ms, body));

/**
 * The 100 ms cover the prepared log-in, which answers after 10 ms, and the record that follows, so
 * a route is opened with the candidate already loaded.
 */
async function open(route?: keyof OnvessaRoutes, site?: StoreConfiguration, emailId?: string) {
  const app = await renderMiniApp(OnvessaMiniApp, { user: aCandidate(emailId), site });
  await settle(100);
  if (route) await act(async () => navigate(route));
  return app;
}

async function deliver(title: string, body?: string) {
  await act(async () => fakePush.deliver(ON_FOREGROUND_NOTIFICATION, { title, body }));
  await settle();
}

/**
 * A request with another token gets a 401, so a save succeeds here after a renewal and not before.
 */
const acceptsOnly = (token: string) => (request: ReceivedRequest) =>
  request.headers['kv-authorization'] === `JWT ${token}` ? { message: 'Saved' } : fakeServer.reply(401);

beforeEach(() => {
  // The time has no zone and is therefore local, like the orientation dates in the records. That
  // day is a Monday.
  jest.useFakeTimers({ now: new Date('2027-03-01T12:00') });
  fakeServer.answer('/validatelogin', () =>
    later({ data: { candidateId: 7 }, token: 'first', refreshtoken: 'spare' }),
  );
  // The renewal brings a new refresh token as well, so a test can tell whether the old one was
  // replaced in the storage.
  fakeServer.answer('/refreshtoken', { token: 'second', refreshtoken: 'next-spare' });
  fakeServer.answer(RECORD, { data: kim });
});
afterEach(() => jest.useRealTimers());

describe('the session', () => {
  test('tells the shell the store, and logs neither tokens nor pay', async () => {
    const logged = jest.spyOn(logger, 'info');
    const { store } = await open();

    expect(screen.getByText('Hi Kim!')).toBeVisible();
    expect(store.getState().user.data?.siteId).toBe('100');
    expect(fakeServer.requests('/validatelogin')[0]?.body).toEqual({
      emailAddress: 'kim@mail.example',
      applicantId: '42',
    });
    // Without this check the next one would also pass if nothing had been logged at all.
    expect(logged).toHaveBeenCalled();
    // 'first' and 'spare' are the tokens of the prepared log-in and 19.25 is the pay. 'first'
    // would match the field name `firstName` as well, so logging the whole record fails too.
    expect(JSON.stringify(logged.mock.calls)).not.toMatch(/first|spare|19\.25|mail/);
  });

  // The rows fail at different steps: the request itself, `keepTokens`, then the check for an
  // empty record. The last one is a record with a field in it, so it passes that check and has to
  // be refused later on.
  test.each([
    ['a refused log-in', '/validatelogin', fakeServer.reply(401)],
    ['a log-in without tokens', '/validatelogin', { data: { candidateId: 7 } }],
    ['a reply without a record', RECORD, {}],
    ['an empty record', RECORD, { data: {} }],
    ['a list in place of the record', RECORD, { data: [kim] }],
    ['a record that was not found', RECORD, { data: { message: 'Not Found' } }],
  ])('ends after %s, and says so', async (_, matcher, answer) => {
    fakeServer.answer(matcher, () => later(answer));
    const { store } = await open();

    expect(store.getState().user.data).toBeNull();
    expect(fakeDevice.alerts).toMatchObject([{ message: expect.stringMatching(/sign in again/) }]);
  });

  test('renews an expired token once for all the requests that met it', async () => {
    // Both saves set out with 'first' and are refused. The first to fail starts the renewal, the
    // other waits for the same one, and both are repeated with 'second'.
    fakeServer.answer(/feedback|language/, acceptsOnly('second'));
    const { store } = await open();

    const saves = [updateFeedbackData(0, ''), updateLanguageToggleData(1)];
    expect(await act(() => Promise.all(saves.map(save => store.dispatch(save))))).toEqual([true, true]);
    // A single entry proves the sharing: two renewals would have listed 'JWT spare' twice.
    expect(tokensSentTo('/refreshtoken')).toEqual(['JWT spare']);
    expect(await secureStorage.getItem('@refresh_Token')).toBe('next-spare');
  });

  test('does not go on renewing a token that is refused again', async () => {
    // The renewal succeeds, yet 'second' is refused as well. The repeated request has no further
    // catch, so the save reports false after two attempts.
    fakeServer.fail('/feedback', 401);
    const { store } = await open();

    expect(await act(() => store.dispatch(updateFeedbackData(5, '')))).toBe(false);
    expect(tokensSentTo('/feedback')).toEqual(['JWT first', 'JWT second']);
  });

  test('does not wait for minutes when the service hangs', async () => {
    // The server stays silent for as long as the request's own timeout, 10 seconds for this
    // client, and then fails it. The 60 seconds below must be enough for all attempts and the
    // pauses between them.
    const hang = ({ timeout }: ReceivedRequest) => later(fakeServer.reply('timeout'), timeout);
    fakeServer.answer('/validatelogin', hang);
    const { store } = await open();
    await settle(60_000);

    expect(store.getState().user.data).toBeNull();
  });

  test('ends when the renewal is refused, and says so; only the same person finds what they had typed', async () => {
    const nameField = () => screen.getByPlaceholderText('Enter preferred name');
    // With a vest size in the record, the form has nothing missing and the save really goes out.
    fakeServer.answer(RECORD, { data: { ...kim, vestSize: 'M' } });
    fakeServer.fail('/refreshtoken', 401);
    // The refused save leads to a renewal, which is refused too, and that ends the session while
    // the typed name is still unsaved.
    fakeServer.answer(GEAR, fakeServer.reply(401));
    const { store } = await open('onvessaCustomizeGear');
    fireEvent.changeText(nameField(), 'KIMMY');
    await press('Save');
    await settle();

    expect(store.getState().user.data).toBeNull();
    expect(fakeDevice.alerts).toMatchObject([{ message: expect.stringMatching(/sign in again/) }]);

    // Kim finds the draft again. Lee is served the same record but must not see the draft, so the
    // field falls back to the record's first name.
    for (const [emailId, name] of [
      ['kim@mail.example', 'KIMMY'],
      ['lee@mail.example', 'Kim'],
    ]) {
      screen.unmount();
      await open('onvessaCustomizeGear', undefined, emailId);
      expect(nameField()).toHaveDisplayValue(`${name}`);
    }
  });

  test('ends on the sign-in screen even when the sign-on component fails', async () => {
    const { store } = await open();
    // The rejection applies to one call. Signing out of the mini app must not depend on its
    // success.
    jest.spyOn(KVSingleSignOn, 'signOut').mockRejectedValueOnce(new Error('The key store is locked'));
    await press('Sign out');
    await settle();

    expect(store.getState().user.data).toBeNull();
  });

  test('leaves nothing behind when the shell signs the candidate out', async () => {
    fakeServer.answer('/feedback', fakeServer.reply(401));
    // The renewal is still under way when the shell changes the user after 500 ms. Its answer then
    // arrives for a session that is no longer current, and `keepTokens` has to turn it away.
    fakeServer.answer('/refreshtoken', () => later({ token: 'late', refreshtoken: 'late' }, 1000));
    const { store } = await open();
    // The save is not awaited, as its outcome hangs on the late renewal and would hold the test up
    // before the sign-out.
    await act(async () => void store.dispatch(updateFeedbackData(5, '')));
    await settle(500);

    await act(async () => signInAs(aUser()));
    await settle(1000);
    const inbox = jest.fn();
    // A listener added after the mini app's session has ended must still get pushes: the clean-up
    // may not switch them off for the rest of the app.
    const subscription = KVNotification.addListener(ON_FOREGROUND_NOTIFICATION, inbox);
    fakePush.deliver(ON_FOREGROUND_NOTIFICATION, { title: 'Your shift changed' });
    subscription.remove();

    expect(inbox).toHaveBeenCalled();
    expect(store.getState()['onvessa-mini-app']?.candidate.candidateData).toBeNull();
    // The user who has just signed in through the shell must stay; the clean-up concerns the
    // candidate's own data.
    expect(store.getState().user.data).not.toBeNull();
    expect(await secureStorage.getItem('@refresh_Token')).toBeNull();

    screen.unmount();
    await open();
    // Both log-ins, the one before and the one after the sign-out, go out without a token, so the
    // old session's token has not leaked into the new one.
    expect(tokensSentTo('/validatelogin')).toEqual([undefined, undefined]);
  });

  test('of someone who left during the log-in signs nobody back in', async () => {
    // The log-in is answered within the first 100 ms, but the record takes another second, and the
    // candidate leaves in between. Its language, 2 for Spanish, would show whether the late record
    // was still applied.
    fakeServer.answer(RECORD, () => later({ data: { ...kim, preferredLanguage: 2 } }, 1000));
    const { store } = await open();
    await act(async () => signInAs(null));
    await settle(1000);

    expect(store.getState().user.data).toBeNull();
    expect(getLanguage()).toBe('en-US');
  });
});

describe('the home', () => {
  // Calendar days count, not hours. At noon on 1 March, a start at 8:00 that morning still brings
  // the welcome, while 23:00 the evening before is a missed day, though only 13 hours ago. In the
  // same way 23:00 on 2 March is tomorrow, although 35 hours away. The last row has a date that
  // cannot be read and gets a neutral text.
  test.each([
    ['ORIENTATIONSCHEDULED', '2027-03-05T09:05', '9:05am, Friday, March 5'],
    ['ORIENTATIONSCHEDULED', '2027-03-02T23:00', 'Get ready!'],
    ['HIRED', '2027-03-01T08:00', 'Welcome to the team!'],
    ['HIRED', '2027-02-28T23:00', 'Oops!'],
    ['HIRED', '2027-03-08T08:00', /background check/],
    ['OFFERACCEPTED', '2027-02-28T08:00', /background check/],
    ['ORIENTATIONRESCHEDULEDLATER', null, 'Pending to be rescheduled'],
    ['ORIENTATIONSCHEDULED', 'soon', 'Ready to start'],
  ])('on 1 March, for %s with the date %s, says %s', async (candidateStatus, orientationDate, text) => {
    fakeServer.answer(RECORD, { data: { ...kim, candidateStatus, orientationDate } });
    await open();

    expect(screen.getByText(text)).toBeOnTheScreen();
    // The missed first day is the one case in the table without a way to sign out.
    expect(screen.queryByText('Sign out') === null).toBe(text === 'Oops!');
    expect(screen.queryAllByText('Pending to be rescheduled')).toHaveLength(
      candidateStatus === 'ORIENTATIONRESCHEDULEDLATER' ? 1 : 0,
    );
  });

  // A date in the body is read and written anew in the candidate's language, with 14:30 becoming
  // 02:30pm. A body without a date is shown as it came, and a known title without a body brings
  // its own text.
  test.each([
    [1, 'Orientation Scheduled', 'It is scheduled: 2027-03-09T09:00', /scheduled:03\/09\/2027 09:00am$/],
    [2, 'New orientation date', 'It is: 2027-03-10T14:30', /es miércoles, marzo 10 a las 02:30pm$/],
    [1, 'New orientation date', 'Call your store', /^Call your store$/],
    [1, 'Customize your gear', undefined, /choose your vest and badge name/],
  ])('in language %s shows the push "%s: %s"', async (preferredLanguage, title, body, text) => {
    fakeServer.answer(RECORD, { data: { ...kim, preferredLanguage } });
    await open();
    await deliver(title, body);

    expect(screen.getByText(text)).toBeOnTheScreen();
  });

  test('keeps the news of a new date up while other pushes come', async () => {
    await open();
    await deliver('New orientation date', 'It is: 2027-03-10T14:30');
    await deliver('Customize your gear');
    await deliver('Happy Monday');

    expect(screen.getByText(/the new date is Wednesday, March 10/)).toBeOnTheScreen();
    // Closing the news of the date brings up the gear message that had waited behind it, so a push
    // that arrives meanwhile is not lost.
    fireEvent.press(screen.getByLabelText('Close'));
    expect(await screen.findByText(/choose your vest and badge name/)).toBeOnTheScreen();
    // One request comes from the start and one from the new date. The other two pushes give no
    // reason to load the record again.
    expect(fakeServer.requests(RECORD)).toHaveLength(2);
  });

  test('shows the later of two new dates, whichever answer comes last', async () => {
    await open();
    // The answer to the first push takes 2 seconds and that to the second 10 ms, so the older date
    // arrives last and must not replace the newer one.
    for (const [orientationDate, ms] of [
      ['2027-03-09T09:00', 2000],
      ['2027-03-10T09:00', 10],
    ] as const) {
      fakeServer.answer(RECORD, () => later({ data: { ...kim, orientationDate } }, ms));
      await deliver('New orientation date', `It is: ${orientationDate}`);
    }
    await settle(2000);

    expect(
      screen.getByText('9:00am, Wednesday, March 10', { includeHiddenElements: true }),
    ).toBeOnTheScreen();
  });
});

test('a guest leaves in English, also by a swipe', async () => {
  await renderMiniApp(OnvessaMiniApp, { user: null, language: 'es-MX' });
  expect(screen.getByText('Aplica ya')).toBeVisible();
  // Unmounting stands for leaving without pressing a button of the mini app, so the language has
  // to be reset on the way out and not in a press handler.
  screen.unmount();
  await settle();

  expect(getLanguage()).toBe('en-US');
});

test('values of the wrong kind, from the service or of the store, break no screen', async () => {
  // The job title must turn into the text '17', and a preferred name that is an object must give
  // way to the first name.
  const record = { ...kim, displayConfetti: true, jobTitle: 17, preferredName: {}, vestSize: 4 };
  fakeServer.answer(RECORD, { data: record });
  const address = { addressLine1: null, city: 'PEORIA', state: 'IL', postalCode: 61615 };
  // The cast lets the test pass a site that breaks its own type, with a null address line and a
  // numeric postal code.
  await open(undefined, { siteId: '100', location: { address }, contacts: {} } as never);

  expect(screen.getByText('17')).toBeVisible();
  await press("Let's get started");
  expect(await screen.findByText('Peoria, IL 61615')).toBeVisible();
  await act(async () => navigate('onvessaCustomizeGear'));
  expect(screen.getByDisplayValue('Kim')).toBeVisible();
});

describe('the forms', () => {
  test('the gear needs a size and a printable name, and is kept through a failure', async () => {
    // A 204 has no body, and `save` takes an empty answer for a failure.
    fakeServer.answer(GEAR, fakeServer.reply(204));
    const { currentRoute } = await open('onvessaCustomizeGear');
    const nameField = screen.getByPlaceholderText('Enter preferred name');
    // Two faults at once, a digit in the name and no size chosen, must both be reported after one
    // press.
    fireEvent.changeText(nameField, 'K1M');
    await press('Save');
    expect(screen.getByText('Response Required')).toBeVisible();
    expect(screen.getByText(/only accepts A-Z/)).toBeVisible();

    // The spaces around the name are expected to be gone from the saved body, while the curly
    // apostrophe is kept.
    fireEvent.changeText(nameField, ' D’ARCY ');
    fireEvent.press(screen.getByRole('button', { name: 'Size, Size' }));
    await press('Extra Large');
    await settle(500);
    await press('Save');
    expect(await screen.findByText(TROUBLE)).toBeVisible();
    await settle(5000);

    fakeServer.answer(GEAR, { message: 'Saved' });
    await press('Save');
    await waitFor(() => expect(currentRoute()?.name).toBe('onvessaCandidateHome'), { timeout: 4000 });
    expect(screen.getByText('Hi D’ARCY!')).toBeVisible();
    // The failed save has been recorded too, so the last request is the one to look at. 'Extra
    // Large' on the screen travels as 'XL'.
    expect(fakeServer.requests(GEAR).at(-1)?.body).toEqual({ vestSize: 'XL', preferredName: 'D’ARCY' });
  });

  test('a first name that is too long for a badge is offered as far as it fits', async () => {
    fakeServer.answer(RECORD, { data: { ...kim, firstName: 'Maximiliana Josefina', vestSize: 'M' } });
    fakeServer.answer(GEAR, { message: 'Saved' });
    await open('onvessaCustomizeGear');
    await press('Save');

    expect(await screen.findByText('Saved')).toBeOnTheScreen();
    // The first name has 20 characters, of which the first 15 are kept: 'Maximiliana', the space
    // and 'Jos'.
    expect(fakeServer.requests(GEAR)[0]?.body).toMatchObject({ preferredName: 'Maximiliana Jos' });
  });

  test('a new name from the profile keeps the vest size', async () => {
    // The profile changes the name alone, but the gear is saved as a pair, so the known size has
    // to go along with the new name.
    fakeServer.answer(RECORD, { data: { ...kim, vestSize: '4XL' } });
    fakeServer.answer(GEAR, { message: 'Saved' });
    await open('onvessaCandidateProfile');
    fireEvent.press(screen.getByLabelText('Change your preferred name'));
    fireEvent.changeText(screen.getByPlaceholderText('Enter preferred name'), 'KIMMY');
    await press('Save');

    expect(await screen.findByText('Saved')).toBeOnTheScreen();
    expect(fakeServer.requests(GEAR)[0]?.body).toEqual({ vestSize: '4XL', preferredName: 'KIMMY' });
  });

  // The second row ends in the same text as the first try. It checks that showing an equal message
  // starts its time anew.
  test.each([
    ['saved', { message: 'Saved' }, 'Saved'],
    ['failed again', fakeServer.reply(400), TROUBLE],
  ])(
    'the outcome of a second try, %s, can be read as long as that of the first',
    async (_, answer, outcome) => {
      fakeServer.fail(GEAR, 400);
      await open('onvessaCandidateProfile');
      const edit = () => fireEvent.press(screen.getByLabelText('Change your preferred name'));
      edit();
      fireEvent.changeText(screen.getByPlaceholderText('Enter preferred name'), 'KIMMY');
      await press('Save');
      await wait(4500);
      expect(screen.getByText(TROUBLE)).toBeOnTheScreen();

      fakeServer.answer(GEAR, answer);
      edit();
      await press('Save');
      // About 9 seconds have now passed since the first outcome, which would be gone by itself
      // after at most 6.5. The second must have its own full time and not end with the first one's
      // timer.
      await wait(4500);
      expect(screen.getByText(outcome)).toBeOnTheScreen();
      await wait(2000);
      expect(screen.queryByText(outcome)).toBeNull();
    },
  );
});

test('whoever changes their mind about the language sees the second choice as long as the first', async () => {
  await open();
  fireEvent.press(screen.getByTestId('languageSwitch'));
  fireEvent.press(screen.getByTestId('langSelection-es'));
  // The first choice would close the sheet at 1000 ms. The second, made at 800, moves that to
  // 1800, so the sheet is still there at 1600 and gone at 2400.
  await wait(800);
  fireEvent.press(screen.getByTestId('langSelection-en'));
  await wait(800);
  expect(screen.getByTestId('langSelection-en')).toBeOnTheScreen();
  await wait(800);
  expect(screen.queryByTestId('langSelection-en')).toBeNull();
});

describe('what a candidate has sent', () => {
  const sendFeedback = async () => {
    // The refusal takes 5 seconds, so it arrives after the candidate has left the form.
    fakeServer.answer('/feedback', () => later(fakeServer.reply(400), 5000));
    const app = await open('onvessaCandidateFeedback');
    fireEvent.press(screen.getByText('5'));
    await press('Submit feedback');
    await act(async () => navigate('onvessaCandidateHome'));
    return app;
  };

  test('and did not arrive is told when they have gone on', async () => {
    await sendFeedback();
    await act(async () => navigate('onvessaCandidateFeedback'));
    await settle(5000);

    expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^Your feedback: We’re having technical/);

    // A new attempt takes the old notice away, whatever had become of the earlier one.
    fakeServer.answer('/feedback', {});
    fireEvent.press(screen.getByText('5'));
    await press('Submit feedback');
    expect(screen.queryByTestId('unsentNotice')).toBeNull();
  });

  test('holds up their sign-out, which it may not survive', async () => {
    const { store } = await sendFeedback();
    await press('Sign out');
    // An empty list means that the sign-out is waiting and nothing has been lost yet. Once the
    // feedback fails, it is named there and the candidate, still signed in, has to decide.
    expect(getLeaving(store.getState())).toEqual({ lost: [] });
    await settle(5000);
    expect(getLeaving(store.getState())).toEqual({ lost: ['your feedback'] });
    expect(store.getState().user.data).not.toBeNull();

    act(() => void store.dispatch(decideLeaving(true)));
    await settle();

    expect(store.getState().user.data).toBeNull();
  });

  test('last is the language that the service keeps', async () => {
    // Spanish, asked for first, is answered after 5000 ms and English after 10. The 6 seconds
    // below cover both, whether they run side by side or in turn, and the later wish must win.
    fakeServer.answer('/language/7', ({ body }) =>
      later({}, Object(body).preferredLanguage === 2 ? 5000 : 10),
    );
    const { store } = await open();
    for (const language of [2, 1]) void store.dispatch(updateLanguageToggleData(language));
    await settle(6000);

    expect(store.getState()['onvessa-mini-app']?.candidate.candidateData?.preferredLanguage).toBe(1);
  });
});

test('the spinner over a portal page ends, whether the page hangs or fails', async () => {
  await open('onvessaCovidScreen');
  // No load event is fired for the page, so the spinner has to end by its own time limit within
  // these 10 seconds.
  await settle(10_000);
  expect(screen.queryByTestId('spinner')).toBeNull();

  // The second case: loading starts again and fails, and the error must remove the spinner at
  // once, without any time passing.
  fireEvent(screen.getByTestId('CandidateCovid19Screen'), 'loadStart');
  fireEvent(screen.getByTestId('CandidateCovid19Screen'), 'error');
  expect(screen.queryByTestId('spinner')).toBeNull();

  await press('Try again');
  expect(screen.getByTestId('CandidateCovid19Screen')).toBeVisible();
});
