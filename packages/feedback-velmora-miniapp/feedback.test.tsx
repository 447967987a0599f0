/*
 * Drives the rendered mini app as a user would and checks what appears, which route is current and
 * what the fake server received. One group covers problem reports and feature requests, the other
 * the satisfaction survey, opened from the menu or as a pop-up. Before each test the server is set
 * to answer with success, and a test overrides that where it needs a failure or a delay. The clock
 * is faked, so delays can be skipped.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { aUser, fakeServer } from '@velmora/platform/testing';
import { navigate } from '@velmora/shared-navigation';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { checkAndShowAvailableSurveyAction, FeedbackDialogScreen, FeedbackMiniApp } from '.';

const TROUBLE = "We're having technical difficulties. Please try again.";
const THANKS = 'Thanks for your feedback!';

const aQuestion = (number: number, answerType: string, content: string) => ({
  id: `q${number}`,
  number,
  answerType,
  translations: [{ languageCode: 'EN', content }],
});

/**
 * Question 2 comes before question 1, so the tests notice if the sorting is lost.
 */
const survey = {
  id: 'app',
  questions: [aQuestion(2, 'OPEN_ENDED', 'Anything else?'), aQuestion(1, 'HAPPYFACES', 'Easy to use?')],
};

/**
 * Waits for the text to appear, so presses can follow one another across screen changes and
 * requests.
 */
const press = async (text: string) => fireEvent.press(await screen.findByText(text));
const sentTo = (address: string) => fakeServer.requests(address).map(({ body }) => body);

/**
 * The dialog is a route of its own beside `Feedback`, so it can open over the home route without
 * the menu.
 */
const openHome = (user = aUser()) =>
  renderMiniApp(() => null, {
    name: 'home',
    user,
    config: { feedback: { enableAppInitiatedSurveys: true } },
    routes: { Feedback: FeedbackMiniApp, FeedbackDialogScreen, Settings: () => null },
  });

async function openMenuEntry(entry: string, breadCrumbs?: string[]) {
  // The site id 0123 turns up in a sent report as store number 123, without the leading zero.
  const app = await openHome(aUser({ siteId: '0123' }));
  await act(async () => navigate('Feedback', { feedbackMiniAppReferrerBreadCrumbs: breadCrumbs }));
  await press(entry);
  return app;
}

/** An answer that the test lets go when it likes. */
function holdAnswer(address: string, answer: unknown) {
  // Replaced at once, because a promise runs its executor immediately. The returned function
  // therefore calls the real resolver.
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  fakeServer.answer(address, () => released.then(() => answer));
  // Inside `act`, the updates that the answer sets off are rendered before the test goes on.
  return () => act(async () => release());
}

beforeEach(() => {
  jest.useFakeTimers();
  fakeServer.answer(/asussurvey|surveys\/app$/, survey);
  // The finished survey stands first, so taking simply the first entry would offer the wrong one.
  fakeServer.answer('/pendingsurveys', {
    surveys: [
      { id: 'old', status: 'DONE' },
      { id: 'app', status: 'NEW' },
    ],
  });
  fakeServer.answer('/acknowledgedsurveys', {});
  // Submissions succeed only with status 201, so the answer is a reply that carries it.
  fakeServer.answer(/bugs|featurerequests|submit/, () => fakeServer.reply(201));
});
afterEach(() => jest.useRealTimers());

describe('a request', () => {
  test('needs a comment, and arrives with its topic and where it came from', async () => {
    fakeServer.answer('/widget/', { feedbackConfig: { translations: { EN: { categories: ['Printers'] } } } });
    await openMenuEntry('Report a Problem', ['home', 'schedule']);
    await press('Submit feedback');
    expect(screen.getByText('*Required response')).toBeVisible();

    // `Other` is the topic set beforehand, and pressing it brings up the list that holds
    // `Printers`.
    await press('Other');
    await press('Printers');
    fireEvent.changeText(screen.getByLabelText('Explain the issue*'), 'No paper');
    await press('Submit feedback');

    expect(await screen.findByText(THANKS)).toBeVisible();
    expect(sentTo('/bugs')).toMatchObject([
      { subject: 'Printers', body: 'No paper', storeNbr: 123, breadCrumbs: 'home>schedule' },
    ]);
  });

  // Even 200 is a failure here, since only 201 confirms that the request was taken in.
  test.each([200, 500, 'timeout'] as const)('answered with %s is kept for another try', async status => {
    fakeServer.fail('/featurerequests', status);
    await openMenuEntry('Feature Request');
    fireEvent.changeText(screen.getByLabelText('Explain your feature*'), 'Dark mode');
    await press('Submit feedback');
    expect(await screen.findByText(TROUBLE)).toBeVisible();

    fakeServer.answer('/featurerequests', () => fakeServer.reply(201));
    // The comment is not typed again, so the body of this second request shows that the form has
    // kept it.
    await press('Submit feedback');
    expect(await screen.findByText(THANKS)).toBeVisible();
    expect(sentTo('/featurerequests')[1]).toMatchObject({ subject: 'Other', body: 'Dark mode' });
  });

  // The last column is the notice expected on the other screen: none after a late success, and
  // after a failure one that starts with `Your feedback:`.
  test.each([
    ['answer comes late does not pull the user back', 201, null],
    ['failure comes late is told where the user is by then', 500, `Your feedback: ${TROUBLE}`],
  ])('whose %s', async (_, status, notice) => {
    const release = holdAnswer('/bugs', fakeServer.reply(status));
    const { currentRoute } = await openMenuEntry('Report a Problem');
    fireEvent.changeText(screen.getByLabelText('Explain the issue*'), 'Slow');
    await press('Submit feedback');

    act(() => navigate('Settings'));
    await release();
    // Five seconds give a delayed closing or navigation the time to show itself, if there were
    // one.
    await act(() => jest.advanceTimersByTimeAsync(5000));

    expect(currentRoute()?.name).toBe('Settings');
    expect(screen.queryByText(/^Your feedback: /)?.props.children ?? null).toBe(notice);

    // After the late answer a new request must still go through, and its success leaves no notice
    // of the earlier failure.
    fakeServer.answer('/bugs', () => fakeServer.reply(201));
    await act(async () => navigate('Feedback'));
    await press('Report a Problem');
    fireEvent.changeText(screen.getByLabelText('Explain the issue*'), 'Slow');
    await press('Submit feedback');
    expect(await screen.findByText(THANKS)).toBeVisible();
    expect(screen.queryByText(/^Your feedback: /)).toBeNull();
  });
});

describe('the satisfaction survey', () => {
  test('needs every scale answered, and sends the answers in the order of the questions', async () => {
    await openMenuEntry('General Feedback');
    await press('Submit feedback');
    // There are two questions but one notice, because the open question may stay empty.
    expect(screen.getAllByText('*Required response')).toHaveLength(1);

    await press('4');
    await press('Submit feedback');

    expect(await screen.findByText(THANKS)).toBeVisible();
    // A survey taken from the menu is acknowledged too, although no dialog has offered it.
    expect(sentTo('/acknowledgedsurveys')).toMatchObject([{ surveyIds: ['app'] }]);
    expect(sentTo('/submit')).toMatchObject([
      { answers: [{ questionId: 'q1', value: 4 }, { questionId: 'q2' }] },
    ]);
  });

  // None of these holds a survey: an empty object, `questions` that are not a list, and a web page
  // in place of JSON.
  test.each([{}, { id: 'app', questions: 'none' }, '<h1>Log in</h1>'])(
    'that comes as %j can be tried again',
    async answer => {
      fakeServer.answer('/asussurvey', answer);
      await openMenuEntry('General Feedback');
      expect(await screen.findByText('Survey is not available at this time')).toBeVisible();

      fakeServer.answer('/asussurvey', survey);
      await press('Try again');
      expect(await screen.findByText('Easy to use?')).toBeVisible();
    },
  );

  test('pops up, thanks the user, and closes together with its dialog', async () => {
    // The slash and the question mark must reach the server as %2F and %3F, or they would split
    // the address.
    const { currentRoute } = await openHome(aUser({ userId: 'a/b?c' }));
    await act(() => checkAndShowAvailableSurveyAction(['home']));
    await press('Give feedback');
    await press('5');
    await press('Submit feedback');
    expect(await screen.findByText(THANKS)).toBeVisible();

    // The thanks stay for 3000 ms, so 4000 leaves room for closing. Being back at `home` means
    // that the dialog's route has gone along with the survey.
    await waitFor(() => expect(currentRoute()?.name).toBe('home'), { timeout: 4000 });
    expect(sentTo('/user/a%2Fb%3Fc/acknowledgedsurveys')).toMatchObject([
      { surveyIds: ['app'], version: expect.stringMatching(/-app-initiated$/) },
    ]);
    expect(sentTo('/submit')).toMatchObject([
      { breadCrumbs: 'home', version: expect.stringMatching(/_app_initiated$/) },
    ]);
  });

  test('closed during its thanks closes nothing else later', async () => {
    const { currentRoute } = await openHome();
    await act(() => checkAndShowAvailableSurveyAction());
    await press('Give feedback');
    await press('5');
    await press('Submit feedback');
    await screen.findByText(THANKS);

    fireEvent.press(screen.getByLabelText('Close'));
    await waitFor(() => expect(currentRoute()?.name).toBe('home'));
    await act(async () => navigate('Feedback'));
    // The time for the thanks runs out within these five seconds. A timer that outlived the early
    // close would now close the menu opened since.
    await act(() => jest.advanceTimersByTimeAsync(5000));

    expect(currentRoute()?.name).toBe('feedbackNav.menu');
  });

  // The second column is the route that must still be current, and the third is how the user
  // leaves while the request is open.
  test.each([
    ['left', 'home', () => signInAs(aUser({ userId: 'next' }))],
    ['moved on', 'Settings', () => navigate('Settings')],
  ])('that was pending for someone who has %s does not pop up', async (_, route, leave) => {
    const release = holdAnswer('/pendingsurveys', { surveys: [{ id: 'app', status: 'NEW' }] });
    const { currentRoute } = await openHome();
    await act(() => checkAndShowAvailableSurveyAction());
    // Without this wait the user might leave before the request has gone out, and the test would
    // say nothing about a late answer.
    await waitFor(() => expect(sentTo('/pendingsurveys')).toHaveLength(1));

    await act(async () => leave());
    await release();

    expect(currentRoute()?.name).toBe(route);
  });
});
