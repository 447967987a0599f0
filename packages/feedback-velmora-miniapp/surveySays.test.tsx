/*
 * Drives the survey flow through rendered screens: the cards, the invitation, the paged form and
 * the sheets that end it. `open` mounts a card with one configured survey and the routes the flow
 * can reach, `press` taps by text, and fakeServer answers the requests. Timers are fake, so a
 * delayed answer arrives only while a find query waits or a test advances the clock. A test that
 * goes into the form calls answerSurvey first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ssoActions } from '@velmora/global-store';
import { aUser, fakeServer } from '@velmora/platform/testing';
import { navigate } from '@velmora/shared-navigation';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import {
  checkAndShowAvailableSurveyAction,
  FeedbackMiniApp,
  SurveySaysCard,
  SurveySaysDialogScreen,
  SurveySaysInboxCard,
} from '.';
import { useGetSurveySaysStatus } from './surveySays/cards/useGetSurveySaysStatus';
import { recordPopup } from './surveySays/offer/popupRecords';

/**
 * The title holds markup and an entity, so finding "About colours" shows that both became plain
 * text. `more` is spread last and can override a default, as the optional question does with
 * '#required'.
 */
const aQuestion = (id: string, type: string, more: object = {}) => ({
  '#question_id': id,
  '#type': type,
  '#title': `<b>About</b>&nbsp;${id}`,
  '#required': true,
  ...more,
});

const options = { '#options': [{ key: 'Red' }, { key: 'Blue' }] };
/**
 * The id and modified_on come back in the submitted body, where the first test checks them.
 */
const answerSurvey = (...questions: object[]) =>
  fakeServer.answer(/surveytaker\/s$/, { message: { survey: { id: 's', modified_on: 'then', questions } } });

/**
 * The ñ of the hidden answer takes two bytes in UTF-8, so decoding the Base64 as one character per
 * byte would garble the town that the first test expects.
 */
const configured = {
  surveyId: 's',
  dismissedTo: 'home',
  hiddenAnswersEncoded: Buffer.from('{"town":"Peñasco"}').toString('base64'),
  // The invitation's group is missing on purpose.
  translations: {
    en: { card: { button: 'Take it' }, finished: { title: 'Thanks' }, reminder: { title: 'Later then' } },
  },
};

const open = (Card: ComponentType = SurveySaysCard, survey = configured, clockStatus = '1') =>
  renderMiniApp(Card, {
    name: 'home',
    clockStatus,
    config: { feedback: { opinaraSurveys: [survey] } },
    routes: { Feedback: FeedbackMiniApp, SurveySaysDialog: SurveySaysDialogScreen, Settings: () => null },
  });

/**
 * Waits for each text before tapping it, so a later text may belong to a page that an earlier tap
 * opened. Under fake timers the waiting also moves the clock, which lets the delayed status
 * arrive.
 */
async function press(...texts: string[]) {
  for (const text of texts) fireEvent.press(await screen.findByText(text));
}
/**
 * Next and Submit are the same button with one testID, looked up afresh at each call.
 */
const mainButton = () => screen.getByTestId('SurveySaysFormSubmitBtn');

const ANSWER_MS = 100;

beforeEach(() => {
  jest.useFakeTimers();
  // The delay leaves room to act between the request and its result. setTimeout passes its third
  // argument to resolve, so the promise yields the object with survey_id.
  fakeServer.answer(
    '/status',
    () => new Promise(resolve => setTimeout(resolve, ANSWER_MS, { survey_id: 's' })),
  );
  fakeServer.answer('/submit', {});
});
afterEach(() => jest.useRealTimers());

test('required answers gate the pages, stay when paging back, and go out with the hidden ones', async () => {
  // Two of these six questions are hidden and take no page. `town` finds its answer in the
  // configuration through '#jsonKey'; `unset` has no entry there and is left out of the body. The
  // empty label of `mood` falls back to its key, which the tap on "Good" relies on.
  answerSurvey(
    aQuestion('colours', 'checkboxes', options),
    aQuestion('town', 'hidden', { '#jsonKey': 'town' }),
    aQuestion('unset', 'hidden', { '#jsonKey': 'unset' }),
    aQuestion('mood', 'radios', { '#options': [{ key: 'Good', label: '' }] }),
    aQuestion('cleared', 'select', { ...options, '#required': false }),
    aQuestion('grid', 'matrix', {
      '#rowAndColumn': {
        matrixRow: [{ label: 'A' }, { label: 'B' }],
        matrixColumn: [{ label: '1 - Very bad' }],
      },
    }),
  );
  await open();
  // The second tap on "Red" takes the choice back, which leaves a required question without an
  // answer.
  await press('Take it', 'Red', 'Red');
  expect(screen.getByText('About colours')).toBeVisible();
  expect(mainButton()).toBeDisabled();

  // Blue is chosen before Red, against the order of the options, and the body keeps the order of
  // choice.
  await press('Blue', 'Red', 'Next');
  fireEvent.press(screen.getByLabelText('Previous question'));
  expect(screen.getByRole('checkbox', { name: 'Blue' })).toBeChecked();

  await press('Next', 'Good', 'Next', 'Please Select', 'Red');
  // Moves the fake clock by the one second that the body reports as spent_time.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // Choosing "Please Select" takes Red back. The question is optional, so Next still works, and
  // `cleared` is missing from the body.
  await press('Red', 'Please Select', 'Next');
  // The column "1 - Very bad" shows as "1" in each row, so the first match belongs to row A and
  // the second to row B. One answered row of two is not enough to submit, and B comes first in the
  // body because it was tapped first.
  const [first, second] = screen.getAllByText('1');
  fireEvent.press(second as never);
  expect(mainButton()).toBeDisabled();
  fireEvent.press(first as never);
  await press('Submit');

  expect(await screen.findByText('Thanks')).toBeVisible();
  expect(fakeServer.requests('/submit')[0]?.body).toEqual({
    survey_id: 's',
    modified_on: 'then',
    spent_time: 1,
    answers: {
      colours: ['Blue', 'Red'],
      town: 'Peñasco',
      mood: 'Good',
      grid: [
        { question: 'B', answer: '1 - Very bad' },
        { question: 'A', answer: '1 - Very bad' },
      ],
    },
  });
});

test('an invitation never comes over a screen that was opened meanwhile, but with the next check', async () => {
  const { currentRoute } = await renderMiniApp(() => null, {
    name: 'home',
    config: { feedback: { enableSurveySaysSurveys: true, opinaraSurveys: [configured] } },
    routes: { Feedback: FeedbackMiniApp, Settings: () => null, SurveySaysDialog: SurveySaysDialogScreen },
  });
  // The check is started without waiting for it, so the navigation takes place while the status
  // request is still open.
  async function checkAndGoTo(route: 'home' | 'Settings') {
    const check = checkAndShowAvailableSurveyAction();
    await act(async () => navigate(route));
    await act(() => jest.advanceTimersByTimeAsync(ANSWER_MS));
    await act(() => check);
    return currentRoute()?.name;
  }

  // The first round leaves home during the check, so no invitation comes. The second starts on
  // Settings and stays there, so the same check may open it.
  expect(await checkAndGoTo('Settings')).toBe('Settings');
  expect(await checkAndGoTo('Settings')).toBe('SurveySaysDialog');
});

test('leaving early shows the reminder in place of the invitation', async () => {
  // A '#max' of 11 still gives ten radios, as expected below.
  answerSurvey(aQuestion('points', 'range', { '#max': 11 }));
  // Clock status "2" keeps the card away. Its button has the same testID as the invitation's, so
  // with both on screen getByTestId would find two and throw.
  const { currentRoute } = await open(SurveySaysCard, configured, '2');
  await act(async () => navigate('SurveySaysDialog', { status: 'NEW', surveyId: 's' }));
  fireEvent.press(screen.getByTestId('SurveySaysDialogPrimaryButton'));
  expect(await screen.findAllByRole('radio')).toHaveLength(10);

  fireEvent.press(screen.getByLabelText('Close'));
  expect(await screen.findByText('Later then')).toBeVisible();
  fireEvent.press(screen.getByTestId('SurveySaysDialogReminderPrimaryButton'));

  expect(currentRoute()?.name).toBe('home');
});

// "%" is no Base64 character, so the second case fails on the hidden answers although its question
// is visible.
test.each([
  ['has no visible question', aQuestion('town', 'hidden'), configured],
  [
    'has unreadable hidden answers',
    aQuestion('points', 'range'),
    { ...configured, hiddenAnswersEncoded: '%' },
  ],
])('a survey that %s says so, and closes', async (_, question, survey) => {
  answerSurvey(question);
  const { currentRoute } = await open(SurveySaysCard, survey);
  await press('Take it');
  expect(await screen.findByText('Something went wrong, try again later')).toBeVisible();

  await press('Close');
  expect(currentRoute()?.name).toBe('home');
});

// NOT_FOUND shows the card although getIsClockedIn is false for it: the card only asks that clock
// data exists and that the user is not clocked out.
test.each([
  ['home', '1', true],
  ['home', 'NOT_FOUND', true],
  ['home', '2', false],
  ['inbox', '1', false],
])('a survey for %s with the clock status %s is on the home card: %s', async (dismissedTo, clock, shows) => {
  await open(SurveySaysCard, { ...configured, dismissedTo }, clock);
  // Without this wait the card would be absent in every case, and the rows that expect false would
  // prove nothing.
  await act(() => jest.advanceTimersByTimeAsync(ANSWER_MS));

  expect(screen.queryByText('Take it') !== null).toBe(shows);
});

// The inbox survey is filtered out for the home tab, so the check ends with an error. Clocked out,
// the check gives no answer at all, and the hook stays at loading.
test.each([
  ['home', '1', 'NEW'],
  ['inbox', '1', 'Error while fetching survey status'],
  ['home', '2', 'loading'],
])('a card of a survey for %s knows with the clock status %s: %s', async (dismissedTo, clock, known) => {
  function Status() {
    const { status, loading, error } = useGetSurveySaysStatus('home');
    return <Text>{loading ? 'loading' : (error?.message ?? status)}</Text>;
  }
  await open(Status, { ...configured, dismissedTo }, clock);
  await act(() => jest.advanceTimersByTimeAsync(ANSWER_MS));

  expect(screen.getByText(known)).toBeVisible();
});

test('the inbox tile tells when the survey popped up, and is gone for the next person', async () => {
  // Recorded before the tile mounts, so that its read of the records finds a time for this survey.
  await recordPopup('s');
  await open(SurveySaysInboxCard, { ...configured, dismissedTo: 'inbox' });
  expect(await screen.findByTestId('inbox-notification-timestamp')).toBeVisible();

  await act(async () => signInAs(aUser({ userId: 'next' })));
  // The clock has not moved since the sign-in, so the new status is still unanswered: the tile
  // goes because the hook drops a result of another session at once.
  expect(screen.queryByText('Take it')).toBeNull();
});

test('a targeted survey asks for the job once each time the tab comes into view', async () => {
  // Division, department and job category join to "1-82-7", the code that the survey below is
  // meant for.
  const associate = { mdseDivNumber: 1, department: 82, jobCategoryCode: '7' };
  fakeServer.answer('/graphql', { data: { getAssociateById: associate } });
  await renderMiniApp(SurveySaysCard, {
    name: 'home',
    clockStatus: '1',
    config: {
      feedback: { enableJobCodeTargeting: true, opinaraSurveys: [{ ...configured, jobCodes: ['1-82-7'] }] },
    },
    routes: { Settings: () => null },
  });
  await screen.findByText('Take it');
  // Neither a repeated clock check nor leaving the tab may ask again; only coming back to it does,
  // which makes the count 2.
  await act(async () => ssoActions.clockCheckSuccess({ clockStatus: '1' }));
  await act(async () => navigate('Settings'));
  await act(() => jest.advanceTimersByTimeAsync(ANSWER_MS));
  expect(fakeServer.requests('/graphql')).toHaveLength(1);

  await act(async () => navigate('home'));
  await act(() => jest.advanceTimersByTimeAsync(ANSWER_MS));
  expect(fakeServer.requests('/graphql')).toHaveLength(2);
});

test('answers that are saved after the user has moved on bring no thanks over the other screen', async () => {
  answerSurvey(aQuestion('points', 'range'));
  fakeServer.answer('/submit', () => new Promise(resolve => setTimeout(resolve, 5000, {})));
  const { currentRoute } = await open();
  await press('Take it', '3', 'Submit');

  // Saving takes 5000 ms and the user leaves before that. The 6000 ms go past its end, and one
  // more second gives a late thanks sheet time to show up.
  await act(async () => navigate('Settings'));
  await act(() => jest.advanceTimersByTimeAsync(6000));
  await act(() => jest.advanceTimersByTimeAsync(1000));

  expect(fakeServer.requests('/submit')).toHaveLength(1);
  expect(currentRoute()?.name).toBe('Settings');
});
