/*
 * Runs the time off feature against a fake server, from the calendar through choosing and
 * submitting to the review, and also calls single workflows directly. The setup gives each test a
 * linked employee record, an empty list of requests, eligibility and a balance, and the tests
 * replace the answers they care about. Many hold an answer back, then act in between and release
 * it, which fixes the order of events that would otherwise be a race. What went out is read from
 * the requests that the fake server recorded.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appConfigActions, getStore, ssoActions } from '@velmora/global-store';
import { fakeServer } from '@velmora/platform/testing';
import { goBack, navigate } from '@velmora/shared-navigation';
import { signInAs } from '@velmora/ui-components/testing';
import { getQrx } from '../employee/loadRecords';
import { getAllTorDetails, getCurrentTors } from '../facade';
import { NewTorScreen, TorReviewScreen, TorSubmissionScreen } from '../screens/requestFlow';
import { TorInboxScreen } from '../screens/TorInboxScreen';
import { dropServerClock } from '../serverTime/workflows/serverClock';
import { GlobalSelectors } from '../state/globalSelectors';
import { LinkedSelectors } from '../state/linked';
import { TorAppActions, TorAppSelectors } from '../state/timeOffRequest';
import {
  clockingForEachTest,
  haveLinkedRecord,
  hourly,
  press,
  scheduleShift,
  settle,
  show,
  tap,
} from '../testing/clocking';
import { choose } from '../testing/punchLog';
import { answerLater, ben, pass, read, run } from '../testing/timeClock';
import { RequestTorWidget } from '../widgets/RequestTorWidget';
import { TorInboxWidget } from '../widgets/TorInboxWidget';
import { loadTorBalances } from './workflows/loadBalances';
import { loadTimeOffRequests } from './workflows/loadRequests';
import { submitTor } from './workflows/submitTor';

clockingForEachTest();

const SUBMIT = { method: 'post', url: 'ptoRqst' };
/**
 * The list and the submission share a path, so the method tells them apart. The pattern ends after
 * the digits and therefore leaves out the request for past ones, whose address carries more
 * parameters.
 */
const REQUESTS = { method: 'get', url: /ptoRqst\/\?emp=emp:\d+$/ };
const HOURS = /Hours requested/;
const routes = {
  newTor: NewTorScreen,
  torSubmission: TorSubmissionScreen,
  torReview: TorReviewScreen,
  torInbox: TorInboxScreen,
};

/**
 * The default runs from 9:00 to 16:30, which is 7.5 hours or 450 minutes. The overrides are spread
 * last, so a test names just the fields it is about.
 */
const aRequest = (more: object = {}) => ({
  '@id': 'ptoRqst:1',
  tcode: 'tcode:12281',
  timeoffMinQty: 450,
  timeoffReason: 'timeoffReason:1020',
  timeoffStatus: 'timeoffStatus:2001',
  timeoffStartDate: '2027-03-10T09:00:00.000-06:00',
  timeoffEndDate: '2027-03-10T16:30:00.000-06:00',
  createTime: '2027-03-01T14:15:00.000-06:00',
  ...more,
});

/**
 * The first node of each submission, in the order sent.
 */
const sent = () =>
  fakeServer.requests(SUBMIT).map(({ body }) => (body as { '@graph': object[] })['@graph'][0]);

async function openFlow(...days: number[]) {
  const shown = await show(RequestTorWidget, hourly, { routes });
  await press('Request time off');
  // The comma in the pattern keeps March 1 from also matching March 10 to 19.
  for (const day of days) fireEvent.press(screen.getByRole('button', { name: new RegExp(`March ${day},`) }));
  await press('Continue');
  return shown;
}

/**
 * Moves a wheel by its accessibility action, one step per call, with no need to imitate scrolling.
 */
const turn = (wheel: string, actionName: 'increment' | 'decrement') =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } });

async function chooseVacation() {
  await choose('radio', 'Paid Time Off (PTO)');
  await choose('radio', 'Vacation');
}

beforeEach(() => {
  // The spaces around the name are deliberate: the card of a rejected request is expected to show
  // it without them.
  haveLinkedRecord({ empFullname: ' Grace Nowak ' });
  // Covers both listing and submitting, so by default no day has a request yet and a submission
  // succeeds.
  fakeServer.answer('ptoRqst', { '@graph': [] });
  fakeServer.answer('isMobileTorEligible', { '@graph': [{ isMobileTorEligible: true }] });
  fakeServer.answer('balances', { '@graph': [{ '2027-03-02': [{ tcode: '10128', balance: 56 }] }] });
});
// Undoes the mocked environment, which would otherwise leak into later tests.
afterEach(() => jest.restoreAllMocks());

test('day by day, each day starts from its own hours, and the back key lists the rest as cancelled', async () => {
  scheduleShift('13:00', '20:20');
  // Pressed out of order on purpose: the flow starts with March 2, as the dates sent below show.
  const { currentRoute } = await openFlow(4, 2, 3);
  // The shift lasts 7 hours and 20 minutes, shown as 7.33 h.
  expect(screen.getByTestId('selectedHour')).toHaveTextContent('7.33 h');
  await chooseVacation();
  await press('Submit and continue');

  expect(screen.getByText('Day 2 of 3')).toBeOnTheScreen();
  await press(HOURS);
  // The second day has no shift and starts from 8 hours. One step down and one quarter of an hour
  // up make 7.25 hours, the 435 minutes expected below.
  turn('hours', 'decrement');
  turn('minutes', 'increment');
  await press('Done');
  await chooseVacation();
  await press('Submit and continue', HOURS, 'Done');
  // The third day starts from 8 hours again, so the choice made for the second day did not carry
  // over.
  expect(screen.getByTestId('selectedHour')).toHaveTextContent('8.00 h');
  // Leaving at the third day cancels that day alone; the two before it have been sent already.
  act(() => goBack());
  await settle();

  // The minutes come from the rounded hours: 7.33 × 60 = 439.8, not 440. The end of a day is
  // midnight of the next one.
  expect(sent()).toEqual([
    {
      emp: `emp:${hourly.qin}`,
      tcode: 'tcode:12281',
      timeoffMinQty: 439.8,
      timeoffReason: 'timeoffReason:1020',
      timeoffStartDate: '2027-03-02T00:00:00',
      timeoffEndDate: '2027-03-03T00:00:00',
    },
    expect.objectContaining({ timeoffMinQty: 435, timeoffStartDate: '2027-03-03T00:00:00' }),
  ]);
  expect(currentRoute()?.name).toBe('torReview');
  expect(screen.getByText('You cancelled the submission for some days.')).toBeOnTheScreen();
});

test('a second press sends nothing twice, and a Wi-Fi log-in page is no success', async () => {
  await openFlow(10);
  await chooseVacation();
  // Holding the answer back keeps the first submission open while the second tap arrives.
  const answer = answerLater(/ptoRqst$/);
  tap('Submit');
  tap('Submit');
  await settle();
  // A page of HTML is what a captive network sends in place of the service's answer. It has no
  // graph, so the day must count as not submitted.
  await answer('<h1>Accept our terms</h1>');
  await settle();
  expect(sent()).toHaveLength(1);
  expect(screen.getByText(/Some days were not submitted/)).toBeOnTheScreen();
});

test('whoever has left is told by its day what was not submitted, and stays where they are', async () => {
  const { currentRoute } = await openFlow(10, 11);
  await chooseVacation();
  await choose('switch', 'Apply selection to all days');
  const answer = answerLater('linked/ptoRqst');
  await press('Submit all');
  // Leaves while the first day is still waiting for its answer.
  act(() => navigate('torInbox', { NavProps: {} }));
  // The days go out one after the other, so the first answer belongs to March 10 and the second, a
  // failure, to March 11. The notice names just the latter.
  await answer({ '@graph': [] });
  await answer(fakeServer.reply(500));
  await settle();
  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(
    /^Your time off request for Thursday, March 11: not submitted. Please try again.Got it/,
  );
  expect(currentRoute()?.name).toBe('torInbox');
  // Going back leads to the review, although the user was elsewhere when the sending ended.
  act(() => goBack());
  await settle();
  expect(currentRoute()?.name).toBe('torReview');
});

test('after a day without an answer the rest is not sent, and each of them is named', async () => {
  // After the timeout the list of requests is still empty, so nothing shows that the first day
  // arrived. The flow stops there, and all three days must appear as not submitted.
  fakeServer.fail(SUBMIT, 'timeout');
  await openFlow(10, 11, 12);
  await chooseVacation();
  await choose('switch', 'Apply selection to all days');
  await press('Submit all');

  expect(sent()).toHaveLength(1);
  expect(screen.getByText(/Some days were not submitted/)).toBeOnTheScreen();
  for (const day of [10, 11, 12]) expect(screen.getByText(new RegExp(`Mar.* ${day}`))).toBeOnTheScreen();
});

test('a day of which only the answer was lost counts as submitted, and the next one goes out', async () => {
  await openFlow(10, 11);
  await chooseVacation();
  await choose('switch', 'Apply selection to all days');
  // The list gets its request inside this handler, that is, once the submission has reached the
  // server. Set any earlier, it would make the flow ask about an existing request first. The
  // current submission is already recorded here, so a length of 1 means the first day, which is
  // the one that times out.
  fakeServer.answer(SUBMIT, () => {
    fakeServer.answer(REQUESTS, { '@graph': [aRequest()] });
    return fakeServer.reply(sent().length === 1 ? 'timeout' : 200, { '@graph': [] });
  });
  await press('Submit all');

  expect(sent()).toHaveLength(2);
  expect(screen.getByText('Time off requests submitted!')).toBeOnTheScreen();
});

test('a request that was just sent is in the list, also when that was on its way already', async () => {
  await show(RequestTorWidget);
  const answer = answerLater(REQUESTS.url);
  const cards = run(getCurrentTors());
  // Lets the load set off, so that its answer is from before the submission.
  await pass();
  fakeServer.answer(REQUESTS, { '@graph': [aRequest()] });
  await act(() => run(submitTor(Date.now(), aRequest())));
  // The late answer knows nothing of the new request. The card must be there all the same, so the
  // stale empty list may not be what the caller gets.
  await answer({ '@graph': [] });
  expect(await cards).toHaveLength(1);
});

describe('a day that has a request is asked about first', () => {
  async function chooseDay() {
    const shown = await show(NewTorScreen, hourly, { routes });
    // Puts the day straight into the store, since these tests start on the screen itself and not
    // at the calendar's buttons.
    act(() => void getStore().dispatch(TorAppActions.selectedDaysSet(['2027-03-10'])));
    return shown;
  }

  test('also when the list of requests is still on its way', async () => {
    const answer = answerLater(REQUESTS.url);
    const { currentRoute } = await chooseDay();
    await press('Continue');
    // Until the list arrives nobody can tell whether the day is taken, so the flow has to wait.
    expect(currentRoute()?.name).not.toBe('torSubmission');
    await answer({ '@graph': [aRequest({ timeoffStatus: 'timeoffStatus:2002' })] });
    await settle();
    expect(screen.getByText('Request override')).toBeOnTheScreen();
    // The second press confirms the override and moves on.
    await press('Continue');
    expect(currentRoute()?.name).toBe('torSubmission');
  });

  test('but whoever has gone on by then stays where they are', async () => {
    const answer = answerLater(REQUESTS.url);
    const { currentRoute } = await openFlow(10);
    // Leaves while the check is still running. Its result must not pull the user into the
    // submission screen.
    act(() => navigate('torInbox', { NavProps: {} }));
    await answer({ '@graph': [] });
    await settle();
    expect(currentRoute()?.name).toBe('torInbox');
  });

  test('and so is one of which nobody can tell', async () => {
    // A list that cannot be loaded must not pass for an empty one, so the user is asked.
    fakeServer.fail(REQUESTS);
    const { currentRoute } = await chooseDay();
    await press('Continue');
    expect(screen.getByText(/We could not check/)).toBeOnTheScreen();
    await press('Reselect dates');
    // Now that the list can be loaded, the next press checks again and goes on without a question.
    fakeServer.answer(REQUESTS, { '@graph': [] });
    await press('Continue');
    expect(currentRoute()?.name).toBe('torSubmission');
  });
});

test('hours that were chosen stay when the schedule comes late', async () => {
  const answer = answerLater(/schedul/i);
  await openFlow(2);
  await press(HOURS);
  // Takes the 8 hours of a day without a known shift down to 7.
  turn('hours', 'decrement');
  await press('Done');
  const shift = { shiftStartTime: '2027-03-02T13:00:00-06:00', shiftEndTime: '2027-03-02T19:00:00-06:00' };
  // The late shift lasts from 13:00 to 19:00. Its 6 hours appear on the screen, but the chosen 7
  // remain.
  await answer({ associates: [{ weeks: [{ schedules: [shift] }] }] });
  await settle();
  expect(screen.getByText('6.00 h')).toBeOnTheScreen();
  expect(screen.getByTestId('selectedHour')).toHaveTextContent('7.00 h');
});

test('all requests come at once with those who decided them, also when the past ones fail', async () => {
  const decided = (by: string) => ({ '@graph': [aRequest({ timeoffValidateEmp: `emp:${by}` })] });
  // The past requests fail while the others name the employee who decided them. That employee's
  // record must still be loaded, so one failure may not end the whole load.
  fakeServer.answer('ptoRqst', ({ url }) =>
    url.includes('previous=true') ? fakeServer.reply(500) : decided('66'),
  );
  await show(RequestTorWidget);
  await act(() => run(loadTimeOffRequests()));
  expect(read(LinkedSelectors.getTorPastReq).status).toBe('failed');
  expect(read(LinkedSelectors.getEmpReq).data?.map(({ '@graph': [node] = [] }) => node?.['@id'])).toContain(
    'emp:66',
  );
});

test("a rejected request stays rejected when the service's tables are nonsense", async () => {
  fakeServer.answer(REQUESTS, { '@graph': [aRequest({ timeoffStatus: 'timeoffStatus:2003' })] });
  // Each table answers with a graph whose one node is null, which a join has to survive.
  for (const table of ['tofftyp', 'timeoffReason', 'timeoffStatus', 'validateRsn'])
    fakeServer.answer(`linked/${table}`, { '@graph': [null] });
  // Has the app ask the service for the tables. With its own copies the nonsense would not be
  // used.
  appConfigActions.appConfigFetchSuccess({ tor: { loadJoinDataFromLocal: false } });
  await show(RequestTorWidget);
  // The status survives without its table, whereas the type falls back to the single space that
  // keeps the card visible.
  expect(await act(() => run(getCurrentTors()))).toMatchObject([
    { requestStatus: 'rejected', requestType: ' ' },
  ]);
});

test('balances that failed can be tried again on a device that has forgotten the time', async () => {
  fakeServer.fail('balances');
  await openFlow(10);
  // Drops the server's clock between the failure and the retry, so the retry has to manage without
  // the time known before.
  act(() => run(dropServerClock()));
  fakeServer.answer('balances', { '@graph': [{ '2027-03-02': [{ tcode: '10128', balance: 40 }] }] });
  await press('Try again');
  expect(screen.getByText('40')).toBeOnTheScreen();
});

test('balances from before a request do not replace those after it', async () => {
  const balances = (balance: number) => ({ '@graph': [{ '2027-03-02': [{ tcode: '10128', balance }] }] });
  await show(RequestTorWidget);
  const answer = answerLater('balances');
  void run(loadTorBalances());
  // Gives the first load time to send its request before the second one starts.
  await pass();
  fakeServer.answer('balances', balances(48));
  await act(() => run(loadTorBalances()));
  // The older load answers last. Its 56 must not overwrite the 48 of the newer load.
  await answer(balances(56));
  expect(read(TorAppSelectors.getTorBalances)?.pto).toBe(48);
});

test('no more than 14 days are taken', async () => {
  // Presses 15 days, March 10 to 24; one of them is not taken.
  await openFlow(...Array.from({ length: 15 }, (_, index) => index + 10));
  expect(screen.getByText('Day 1 of 14')).toBeOnTheScreen();
});

describe('when the device changes hands', () => {
  test('the days that were still to be sent stay unsent, and nothing of them is left', async () => {
    await openFlow(10, 11);
    await chooseVacation();
    await choose('switch', 'Apply selection to all days');
    const answer = answerLater('linked/ptoRqst');
    await press('Submit all');
    // Another associate signs in while the first day is waiting for its answer. The second day
    // must then not be sent, and the store must hold neither submitted nor selected days.
    act(() => signInAs({ ...hourly, ...ben }));
    await answer({ '@graph': [] });
    await settle();
    expect(sent()).toHaveLength(1);
    expect([read(TorAppSelectors.getSubmittedTors), read(TorAppSelectors.getSelectedDays)]).toEqual([
      [],
      null,
    ]);
  });

  test("a request never goes out under somebody else's record", async () => {
    await openFlow(10);
    await chooseVacation();
    // Loads somebody else's details first, so that a wrong record is at hand when the request is
    // made.
    await act(() => run(getAllTorDetails(ben.qin)));
    fakeServer.fail('linked/qrx');
    await press('Submit');
    // Searches all that was sent as text, so the test holds whether the submission is given up or
    // goes out under the right record.
    expect(JSON.stringify(sent())).not.toContain(ben.qin);
  });

  test('whoever waits for a record as they leave asks for none any more', async () => {
    await show(RequestTorWidget);
    const answer = answerLater('linked/qrx');
    // Two callers want the same record while the first request is held back.
    for (const _ of [1, 2]) void run(getQrx(ben.qin));
    await pass();
    act(() => signInAs({ ...hourly, userId: 'next', qin: '7' }));
    await answer({ '@graph': [] });
    await settle();
    const asked = fakeServer.requests('linked/qrx').map(({ headers }) => headers.empname);
    // Just the first caller's request may be on record. The second caller, released after the
    // change of user, must not send one of its own.
    expect(asked.filter(qin => qin === ben.qin)).toHaveLength(1);
  });

  test("another associate's requests that fail to load are not replaced by the last one's", async () => {
    fakeServer.answer(REQUESTS, { '@graph': [aRequest()] });
    await show(RequestTorWidget);
    // Loads the signed-in user's list, so that there is an earlier result that could be returned
    // by mistake.
    await act(() => run(getCurrentTors()));
    fakeServer.fail(REQUESTS);
    await act(() => expect(run(getCurrentTors(ben.qin))).rejects.toThrow('Invalid current TOR response'));
  });
});

test('what support staff request in production is not sent', async () => {
  // The mocked environment and the impersonation below together bring about the case where nothing
  // may be sent.
  jest.spyOn(GlobalSelectors, 'getEnvironment').mockReturnValue('beta');
  await show(RequestTorWidget);
  act(() => void ssoActions.startImpersonation({ ...hourly, ...ben }));
  const outcome = await act(() => run(submitTor(Date.now(), aRequest())));
  // The outcome is still the success action, so the flow goes on as after a real submission, but
  // the server has received nothing.
  expect([outcome.type, sent()]).toEqual(['tor/linked/LINKED_TOR_SUBMIT_REQ_SUCCESS', []]);
});

// Each row gives the fields that differ from the default request and the part of the card they
// affect. 'tcode:1' belongs to no known kind, so its type is a single space. Status 2005 still
// opens with 'Submitted' and ends in dots where the zone would be. In the first row no zone is
// known, hence the trailing space after the time.
test.each([
  [
    {},
    {
      requestStatus: 'pending',
      requestHours: '7.50 h',
      requestStatusDate: 'Submitted 03/01/27 02:15pm ',
      requestDescription: 'Vacation',
    },
  ],
  [
    { tcode: 'tcode:10', timeoffMinQty: 0 },
    { requestType: 'Paid Time Off (PTO)', requestHours: '0.0 h' },
  ],
  [
    { tcode: 'tcode:1', timeoffStatus: 'timeoffStatus:2005' },
    { requestType: ' ', requestStatusDate: 'Submitted 03/01/27 02:15pm ...' },
  ],
  [
    { timeoffStatus: 'timeoffStatus:2003', validateRsn: 'validateRsn:3001', timeoffValidateEmp: 'emp:66' },
    { requestStatus: 'rejected', requestStatusMessage: 'Rejected by Grace Nowak: No Coverage' },
  ],
  [
    { timeoffStatus: 'timeoffStatus:2003', validateRsn: 'validateRsn:0', timeoffValidateEmp: 'emp:0' },
    { requestStatusMessage: undefined },
  ],
])('the request %j becomes its card', async (request, card) => {
  fakeServer.answer(REQUESTS, { '@graph': [aRequest(request)] });
  await show(RequestTorWidget);
  expect(await act(() => run(getCurrentTors()))).toMatchObject([card]);
});

// The payload is text that has to be parsed. The first entry has neither a decision time nor a
// name and still becomes a card; an unknown status and text that is no JSON both end in the same
// apology.
test.each([
  [
    JSON.stringify([
      {
        status: 'REJECTED',
        startDate: '2027-03-10 00:00:00.000',
        type: 'PTO',
        rejectedReason: 'No Coverage',
      },
    ]),
    'Rejected: No Coverage',
  ],
  [
    JSON.stringify([{ status: 'LOST', startDate: '2027-03-10 00:00:00.000', type: 'PTO' }]),
    "Sorry, we're unable to retrieve the notification details",
  ],
  ['not JSON', "Sorry, we're unable to retrieve the notification details"],
])('the inbox row with the payload %s leads to "%s"', async (data, text) => {
  const onPress = jest.fn();
  // The title has surplus spaces that must be collapsed, and the text is the word 'null', which
  // must not appear as a subtitle.
  const notification = { alertId: 7, alertTitle: ' Time  off ', alertText: 'null', customPayload: { data } };
  await show(() => <TorInboxWidget notification={notification} onPress={onPress} />, hourly, { routes });
  expect(screen.queryByTestId('subTitle')).toBeNull();
  fireEvent.press(screen.getByText('Time off'));
  await settle();
  // The numeric id is handed on as a string.
  expect(onPress).toHaveBeenCalledWith('7');
  expect(screen.getByText(text)).toBeOnTheScreen();
});
