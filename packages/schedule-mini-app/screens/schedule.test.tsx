/*
 * Tests the mini app and its cards from the outside: each test renders a card or the whole stack,
 * presses visible texts and checks what is shown or what was sent to the fake server. `beforeEach`
 * sets the clock, the flags and the default answers, and a test replaces an answer by giving
 * another for the same path. Time is faked, so nothing loads or moves on until `settle` lets it.
 * Many tests hold an answer back or lose it, to check what the user is told when it comes late or
 * not at all.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as env from '@velmora/env';
import { addReducerIfAbsent, type GlobalState, ssoActions } from '@velmora/global-store';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { goBack, navigateByName } from '@velmora/shared-navigation';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { AvailabilityCard, DashboardCard, ScheduleMiniApp, ShiftSwapWidget, SwapResponseCard } from '..';
import type { ScheduleEntry } from '../library/wireFormats';
import { answerFlags, aScheduledUser, aShift, aWeek } from '../testing';
import { provideTimeOff } from '../workflows/timeOff';

// Copies the module into a plain object, whose functions `jest.spyOn` can replace. One test below
// does so with `isProduction`.
jest.mock('@velmora/env', () => ({ __esModule: true, ...jest.requireActual('@velmora/env') }));

/**
 * Has to be the same day as the clock that `beforeEach` sets.
 */
const TODAY = '2027-03-02';
const ana = aScheduledUser();
/**
 * Nine to five less half an hour for the meal makes 7.5 paid hours. Wednesday's shift has 6, so
 * trading this one for that one loses 1.5.
 */
const monday = aShift('2027-03-08', '09:00', '17:00', { id: 'hers', meal: ['13:00', '13:30'] });
const wednesday = aShift('2027-03-10', '12:00', '18:00', { id: 'his', job: '0201: Cashier' });

/**
 * Swap records and inbox messages name the fields of a shift differently from the schedule, so the
 * same shift is renamed here.
 */
const payloadOf = ({ scheduleId, shiftStartTime, shiftEndTime, events }: ScheduleEntry) => ({
  shiftId: scheduleId,
  shiftStart: shiftStartTime,
  shiftEnd: shiftEndTime,
  events,
});
/**
 * `lostShift` is Ana's own in both uses, whether she has asked for the swap or was asked.
 */
const swap = { lostShift: payloadOf(monday), gainedShift: payloadOf(wednesday) };

// The shell's slice, which is not there when a mini app runs alone.
const NOBODY: NonNullable<GlobalState['impersonation']> = { impersonator: null, impersonatee: null };
/**
 * The reducer returns whatever this variable holds at the time. A new value therefore reaches the
 * store with the next dispatched action, not with the assignment.
 */
let impersonation = NOBODY;
addReducerIfAbsent('impersonation', () => impersonation);

/**
 * Moves the fake clock on and lets promises finish in between, inside `act`, so that React has
 * rendered the outcome before the next check.
 */
const settle = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * Presses the texts one after another, since a text may not exist until the press before it has
 * opened its screen.
 */
async function press(...texts: (string | RegExp)[]) {
  for (const text of texts) {
    fireEvent.press(screen.getByText(text));
    await settle();
    // A screen that is done leaves after it has rendered.
    await settle();
  }
}

/**
 * Loads the cards before rendering, and returns the app once the first requests have had time to
 * be answered. `cover` is an empty route that a test can put in front of the others.
 */
async function show(Screen: ComponentType, { user = ana, language = 'en-US', params = {} } = {}) {
  await Promise.all([DashboardCard, AvailabilityCard, ShiftSwapWidget].map(card => card.load()));
  await SwapResponseCard.load();
  const app = await renderMiniApp(Screen, {
    user,
    language,
    params,
    // Days then begin on the device, wherever the tests run.
    site: {},
    routes: { scheduleScreen: ScheduleMiniApp, cover: View },
  });
  await settle();
  return app;
}

/**
 * Starts the mini app directly on one of its inner screens, by way of nested navigation params.
 */
const open = (name: string, params?: object) =>
  show(ScheduleMiniApp, { params: { screen: `scheduleNav.${name}`, params } });

beforeEach(() => {
  impersonation = NOBODY;
  // Months count from 0, so this is 2 March at ten in the morning, local time: today's shift from
  // 9 to 5 has begun, and the open one at 18:00 is still to come.
  jest.useFakeTimers({ now: new Date(2027, 2, 2, 10) });
  answerFlags('swapShifts', 'availableShifts', 'availability');
  fakeServer.answer('/assigned', aWeek('2027-02-27', aShift(TODAY, '09:00', '17:00'), monday));
  fakeServer.answer('/available?', {
    availableSchedules: [aShift(TODAY, '18:00', '22:00', { id: 'open', job: 'Greeter' })],
  });
  fakeServer.answer('/swapperStatus', { shiftSwap: [] });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('the home card', () => {
  test('shows a working day without rows for its open shifts, and nothing of it to the next user', async () => {
    await show(DashboardCard);
    // Opening the full schedule loads the open shifts as well. Back on the card, they must not
    // appear beside the associate's own shift.
    await press('View full schedule');
    expect(screen.getByText('View available shifts (1)')).toBeOnTheScreen();
    fireEvent.press(screen.getByLabelText(/back/i));
    await settle();
    expect(screen.getByText('9:00am – 5:00pm')).toBeOnTheScreen();
    expect(screen.queryByText('Not scheduled')).toBeNull();

    // With the schedule failing for the next user, any shift still on the card could come only
    // from the one before.
    fakeServer.fail('/assigned');
    act(() => signInAs(aScheduledUser({ userId: 'ben', qin: '210000102' })));
    await settle();
    expect(screen.getByText("Could not load today's schedule.")).toBeOnTheScreen();
    expect(screen.queryByText('9:00am – 5:00pm')).toBeNull();
  });

  test("still has today's shift after a search for swaps in another week", async () => {
    await show(DashboardCard);
    // 8 March lies in the week after today's, so this search loads days that do not include today.
    const params = { date: '2027-03-08', loadSchedule: true };
    act(() => navigateByName('scheduleScreen', { screen: 'scheduleNav.availableSwaps', params }));
    await settle();
    act(() => goBack());
    await settle();

    expect(screen.getByText('9:00am – 5:00pm')).toBeOnTheScreen();
    expect(screen.getByText('View full schedule')).toBeOnTheScreen();
  });

  test('shows a shift of today that was picked up when its owner had gone home already', async () => {
    fakeServer.answer('/assigned', aWeek('2027-02-27', monday));
    let answer = () => {};
    // The request stays open until the test calls `answer`, which lets the user leave both screens
    // first.
    fakeServer.answer('/shift/open', () => new Promise(resolve => (answer = () => resolve({}))));
    await show(DashboardCard);
    expect(screen.getByText('Not scheduled')).toBeOnTheScreen();
    await press('View full schedule', 'View available shifts (1)', 'Greeter', 'Pick up shift', 'Yes');
    for (const _ of ['shifts', 'schedule']) {
      act(() => goBack());
      await settle();
    }

    // Changed before the pick-up is answered, so that a reload which follows the answer finds the
    // new shift.
    fakeServer.answer('/assigned', aWeek('2027-02-27', aShift(TODAY, '18:00', '22:00'), monday));
    answer();
    await settle();
    await settle();

    expect(screen.getByText('6:00pm – 10:00pm')).toBeOnTheScreen();
    expect(screen.queryByText('Not scheduled')).toBeNull();
  });

  test('is not there for someone who is not hourly', async () => {
    await show(DashboardCard, { user: { ...ana, employeeType: 'S' } });

    expect(screen.queryByText('View full schedule')).toBeNull();
  });
});

test('a long press on "Refresh" clears the cached days, for support staff only', async () => {
  await show(ScheduleMiniApp);
  // Counts the schedule requests that a long press causes, leaving out those made before it.
  async function fetchesOnLongPress() {
    const before = fakeServer.requests('/assigned').length;
    fireEvent(screen.getByLabelText('Refresh'), 'longPress');
    await settle();
    return fakeServer.requests('/assigned').length - before;
  }
  expect(await fetchesOnLongPress()).toBe(0);

  // Set before the action below is dispatched, since that action is what carries it into the
  // store.
  impersonation = { impersonator: ana, impersonatee: null };
  act(() => void ssoActions.startImpersonation(aScheduledUser({ userId: 'other' })));
  await settle();

  expect(await fetchesOnLongPress()).toBe(1);
  expect(screen.getByText('Schedule cache cleared')).toBeOnTheScreen();
});

test('someone without an associate number does not wait for a schedule or requests that never come', async () => {
  await show(ScheduleMiniApp, { user: { ...ana, qin: 'NOT_FOUND' } });

  expect(screen.getByText('No schedule to display')).toBeOnTheScreen();
  // Hidden elements are included, because a spinner could also be turning in a tab that is not in
  // front.
  expect(screen.queryByLabelText('Loading', { includeHiddenElements: true })).toBeNull();
});

test('the calendar speaks French', async () => {
  await show(ScheduleMiniApp, { language: 'fr-CA' });

  // The week runs from Saturday to Friday, so 2 March falls into the one from 27 February to 5
  // March.
  for (const text of ['Mon horaire', 'SEMAINE', 'Mars', 'Févr. 27 - Mars 05']) {
    expect(screen.getByText(text, { includeHiddenElements: true })).toBeOnTheScreen();
  }
});

test('a pick-up that fails can be tried again, is sent once for a double tap, and reloads the calendar', async () => {
  await show(ScheduleMiniApp);
  // No answer is set for `/shift/open` yet, so this first attempt fails.
  await press('View available shifts (1)', 'Greeter', 'Pick up shift', 'Yes');
  expect(screen.getByText(/^Sorry, an error has occured/)).toBeOnTheScreen();

  fakeServer.answer('/shift/open', {});
  fakeServer.answer('/assigned', aWeek('2027-02-27', aShift(TODAY, '18:00', '22:00')));
  await press('Pick up shift');
  const yes = screen.getByText('Yes');
  // Both presses go into one `act`, on an element fetched beforehand, so no render between them
  // can take the button away.
  act(() => {
    fireEvent.press(yes);
    fireEvent.press(yes);
  });
  await settle();
  await settle();

  // One is the failed attempt and one the double tap. A tap that was sent twice would make three.
  expect(fakeServer.requests('/shift/open')).toHaveLength(2);
  expect(screen.getByText('New shift has been picked up.')).toBeOnTheScreen();
  expect(screen.getAllByTestId('CLICKABLE_SHIFT')[0]).toHaveTextContent(/6:00pm – 10:00pm/);
});

// After a failure the reloaded schedule decides. The open shift has the id `open`: if a shift with
// that id is now assigned, the pick-up did succeed. A shift at the same hours with another id does
// not count as that success.
test.each([
  ['is theirs when only its answer was lost', 'timeout', 'open', /^New shift has been picked up/],
  ['is not when somebody else was faster', 409, 'another', /^Sorry, an error has occured/],
] as const)('a shift whose pick-up failed %s', async (_, failure, assignedId, notice) => {
  await show(ScheduleMiniApp);
  await press('View available shifts (1)', 'Greeter', 'Pick up shift');
  fakeServer.fail('/shift/open', failure);
  fakeServer.answer('/assigned', aWeek('2027-02-27', aShift(TODAY, '18:00', '22:00', { id: assignedId })));
  fakeServer.answer('/available?', { availableSchedules: [] });
  await press('Yes');
  expect(screen.getByText(notice)).toBeOnTheScreen();
  // After the failure the screen of the shift is still there and has to be left by hand. After the
  // success it has closed by itself.
  if (screen.queryByText('Pick up shift')) fireEvent.press(screen.getByLabelText(/back/i));
  await settle();

  expect(screen.getByTestId(`agendaDay-${TODAY}`)).toHaveTextContent(/6:00pm – 10:00pm/);
  expect(screen.queryByText(/^View available shifts/)).toBeNull();
});

/**
 * Leaves the list of open shifts and enters it again from the calendar, so that the sender's
 * screen is gone and a new one of the same kind is in front.
 */
async function openAnotherDay() {
  fireEvent.press(screen.getByLabelText(/back/i));
  await settle();
  await press('View available shifts (1)');
}

test.each([
  ['has opened such a screen anew', openAnotherDay],
  ['has locked the phone', () => act(() => fakeDevice.moveTo('background'))],
])('a pick-up that fails after its sender %s is told by name, and only once', async (_, leave) => {
  // A placeholder until the request is made; then it holds the function that answers it.
  let answer = (_reply: object) => {};
  fakeServer.answer('/shift/open', () => new Promise(resolve => (answer = resolve)));
  await show(ScheduleMiniApp);
  await press('View available shifts (1)', 'Greeter', 'Pick up shift', 'Yes');
  await leave();

  answer(fakeServer.reply(500));
  await settle();

  // The notice names the day, because the user no longer has the shift in view. Exactly one match,
  // hidden elements included, shows that no screen behind repeats the message.
  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^The shift on 03\/02: Sorry, /);
  expect(screen.getAllByText(/Sorry, an error/, { includeHiddenElements: true })).toHaveLength(1);
});

test('a shift that is theirs at the second try is not called lost by the first, which was still on its way', async () => {
  // Collects the open requests in the order they were sent, so that each can be answered on its
  // own.
  const answers: ((reply: object) => void)[] = [];
  fakeServer.answer('/shift/open', () => new Promise(resolve => answers.push(resolve)));
  await show(ScheduleMiniApp);
  await press('View available shifts (1)', 'Greeter', 'Pick up shift', 'Yes');
  await openAnotherDay();
  await press('Greeter', 'Pick up shift', 'Yes');

  // The first attempt fails while the second is still under way. Reporting it now would call a
  // shift lost that the next answer grants.
  answers[0]?.(fakeServer.reply(500));
  await settle();
  answers[1]?.({});
  await settle();
  await settle();

  expect(screen.getByText('New shift has been picked up.')).toBeOnTheScreen();
  expect(screen.queryByText(/Sorry, an error/)).toBeNull();
});

// Broken data and a failing server lead to the same error text, while the 400 whose message names
// the swap window means that there is nothing to swap. The last case differs by its date: 3 March
// is the day after today, too soon for a swap.
test.each([
  [
    'offers a shift without times',
    { associates: [{ weeks: [{ schedules: [{}] }] }] },
    '2027-03-08',
    'Error retrieving available swaps',
  ],
  ['fails', fakeServer.reply(500), '2027-03-08', 'Error retrieving available swaps'],
  ['answers nonsense', { associates: [{}] }, '2027-03-08', 'Error retrieving available swaps'],
  [
    'has its own deadline',
    fakeServer.reply(400, { developerMessage: 'x OriginalShiftIsNotInAvailableSwapWindow' }),
    '2027-03-08',
    'No shifts available to swap',
  ],
  ['is not asked', {}, '2027-03-03', 'Shift is not eligible for swap'],
])('when the search for swaps %s', async (_, answer, date, text) => {
  fakeServer.answer('/shiftSwap/', answer);
  await open('availableSwaps', { date, shift: { scheduleId: 'hers', startTime: `${date}T10:00:30` } });

  expect(screen.getByText(text)).toBeOnTheScreen();
});

/**
 * Status `r` is a request that still waits for an answer. The id 7 comes back in the path of the
 * response, `/shifts/7/`.
 */
const record = { ...swap, requestStatus: 'r', swapRequestId: 7, lastUpdatedTimestamp: '2027-03-01 16:05:00' };

test('a swap whose cancellation was only answered into the void is gone from My Requests', async () => {
  fakeServer.answer('/swapperStatus', { shiftSwap: [{ ...record, swappeeName: 'OKAFOR, BEN' }] });
  await open('schedule', { tabIndex: 1 });
  await press('View Details');
  // The cancellation times out, but the list fetched afterwards no longer holds the swap. That
  // list is what My Requests has to go by.
  fakeServer.fail('/swapResponse', 'timeout');
  fakeServer.answer('/swapperStatus', { shiftSwap: [] });
  await press('Cancel request');
  fireEvent.press(screen.getByLabelText(/back/i));
  await settle();

  expect(screen.getByText("You don't have any current requests.")).toBeOnTheScreen();
});

test('My Requests lists the swaps that can still be answered, and one can be cancelled', async () => {
  // Three requests, of which one is to be listed: Al has already answered, and the shift to be
  // gained from Sue is tomorrow.
  const shiftSwap = [
    { ...record, swappeeName: 'OKAFOR, BEN' },
    { ...record, swappeeName: 'ANSWERED, AL', requestStatus: 'n' },
    { ...record, swappeeName: 'SOON, SUE', gainedShift: payloadOf(aShift('2027-03-03', '09:00', '12:00')) },
  ];
  fakeServer.answer('/swapperStatus', { shiftSwap });
  fakeServer.answer('/swapResponse', {});
  await open('schedule', { tabIndex: 1 });
  // `getByText` throws if several elements match, so this also proves that the other two are left
  // out.
  expect(screen.getByText(/^Shift swap with/)).toHaveTextContent('Shift swap with Ben');

  await press('View Details');
  // An answer without the `shiftSwap` list counts as a failed load, not as an empty one. The last
  // check of this test relies on that.
  fakeServer.answer('/swapperStatus', {});
  await press('Cancel request');

  // Ana is the one who asked, so her shift goes out as the swapper's. In the inbox tests below the
  // ids are the other way round.
  expect(fakeServer.requests('/shifts/7/')).toMatchObject([
    {
      body: {
        requestStatus: 'SenderCanceled',
        swapperShiftId: 'hers',
        swappeeScheduledShiftId: 'his',
        associateName: 'Reyes, Ana',
      },
    },
  ]);
  expect(screen.getByText('Could not load current requests.')).toBeOnTheScreen();
});

test('My Requests does not claim that there are none when the time off cannot be loaded', async () => {
  const none = () => async () => [];
  const fails = () => async () => {
    throw new Error('The service is down');
  };
  // Past requests load and current ones fail. The end of the test provides working functions
  // again, so that the tests after it do not meet the failing one.
  provideTimeOff({ getAllTorDetails: none, getCurrentTors: fails, getPastTors: none });
  await open('schedule', { tabIndex: 1 });

  expect(screen.getByText('Could not load current requests.')).toBeOnTheScreen();
  provideTimeOff({ getAllTorDetails: none, getCurrentTors: none, getPastTors: none });
});

describe('a request in the inbox', () => {
  const customPayload = { ...swap, swapId: 7, swappeeStatusCode: 'r', swapperName: 'OKAFOR, BEN' };

  // Shows the inbox message and opens its request. The given name in the text is taken from
  // `OKAFOR, BEN`.
  async function openRequest(markAsDeleted = jest.fn()) {
    const app = await show(() => (
      <ShiftSwapWidget
        spotlightShown
        notification={{ alertId: 7, customPayload }}
        markAsDeleted={markAsDeleted}
      />
    ));
    await press('Swap shifts with Ben?');
    return app;
  }

  test('stays when the answer fails; once accepted it is no failure that the message cannot be deleted', async () => {
    const markAsDeleted = jest.fn().mockRejectedValue(new Error('offline'));
    const { currentRoute } = await openRequest(markAsDeleted);
    // Her 7.5 paid hours on Monday against 6 on Wednesday: 7.5 - 6 = 1.50.
    expect(screen.getByText('You will lose 1.50 h by picking up this shift.')).toBeOnTheScreen();
    // Fails, since `/swapResponse` has no answer yet. The message must then stay, so that the
    // request can be answered again.
    await press('Accept');
    expect(screen.getByText('Error accepting swap. Please try again later!')).toBeOnTheScreen();
    expect(markAsDeleted).not.toHaveBeenCalled();

    fakeServer.answer('/swapResponse', {});
    await press('Accept');

    // The last of the requests is the second attempt; the failed one went to the same path.
    expect(fakeServer.requests('/shifts/7/').at(-1)?.body).toMatchObject({
      requestStatus: 'AwaitingManager',
      swappeeScheduledShiftId: 'hers',
      swapperShiftId: 'his',
    });
    // The alert id comes in as the number 7 and is passed on as text. This call is rejected, and
    // the request closes all the same.
    expect(markAsDeleted).toHaveBeenCalledWith('7', true);
    // `screen` is the route of the component that `show` was given, here the inbox widget.
    expect(currentRoute()?.name).toBe('screen');
  });

  test.each([
    ['closes only its own screen', {}, null, 'screen'],
    [
      'is told there',
      fakeServer.reply(500),
      /^The swap of your shift on 03\/08: Error accepting/,
      'shiftSwapRequest',
    ],
  ])('whose answer comes while another screen is in front %s', async (_, reply, notice, route) => {
    let answer = (_reply: object) => {};
    fakeServer.answer('/swapResponse', () => new Promise(resolve => (answer = resolve)));
    const { currentRoute } = await openRequest();
    await press('Accept');
    // Puts another screen in front while the answer is still on its way. Closing whatever is on
    // top would now remove the wrong one.
    act(() => navigateByName('cover'));
    answer(reply);
    await settle();
    await settle();
    expect(currentRoute()?.name).toBe('cover');
    if (notice) expect(screen.getByTestId('unsentNotice')).toHaveTextContent(notice);
    else expect(screen.queryByTestId('unsentNotice')).toBeNull();

    // Going back shows what lay beneath: the inbox after a success, the request itself after a
    // failure.
    act(() => goBack());
    await settle();
    expect(currentRoute()?.name).toContain(route);
    if (!notice) return;

    // In the failed case a second attempt that succeeds must also take away the notice of the
    // first.
    fakeServer.answer('/swapResponse', {});
    await press('Accept');
    expect(screen.queryByTestId('unsentNotice')).toBeNull();
  });

  test('cannot be answered in production by support staff who impersonate', async () => {
    jest.spyOn(env, 'isProduction').mockReturnValue(true);
    await show(() => <ShiftSwapWidget spotlightShown notification={{ alertId: 7, customPayload }} />);
    act(() => void ssoActions.startImpersonation(aScheduledUser({ userId: 'other' })));
    await press('Swap shifts with Ben?');

    expect(screen.getByTestId('accept')).toBeDisabled();
    expect(screen.getByTestId('reject')).toBeDisabled();
  });
});

// Three ways for the payload to be unusable: JSON that breaks off, JSON that parses to null, and a
// swap whose events are a number instead of a list.
test.each([
  '{"lostShift',
  'null',
  JSON.stringify({ ...swap, gainedShift: { ...swap.gainedShift, events: 7 } }),
])('an answer whose swap is %s has a title, and is only marked as read', async json => {
  const markAsRead = jest.fn();
  const { currentRoute } = await show(() => (
    <SwapResponseCard type="n" alertId="a" customPayload={{ swap: json }} markAsRead={markAsRead} />
  ));
  await press('Shift swap rejected by you');

  // The message is marked as read once, and the route is still that of the card, so no details
  // were opened.
  expect([markAsRead.mock.calls, currentRoute()?.name]).toEqual([[['a']], 'screen']);
});

test('the availability card can be reloaded, and says so when none holds today', async () => {
  // `/availability` has no answer at first, which is what brings up the error and the way to
  // reload.
  await show(AvailabilityCard);
  expect(screen.getByText('Availability could not be retrieved.')).toBeOnTheScreen();

  // Ends on 1 March, the day before today, so the load succeeds and yet nothing applies.
  fakeServer.answer('/availability', [{ effectiveFrom: '2026-01-03', endsAfter: '2027-03-01' }]);
  await press('Reload');

  expect(screen.getByText('No availability applies today.')).toBeOnTheScreen();
});

test("the roster goes by start and name, and leads to a colleague's shift that has no job", async () => {
  // Shifts of today that all end at 20:00 and have no events, hence no job.
  const works = (...starts: string[]) =>
    starts.map(start => ({ startTime: `${TODAY}T${start}:00`, endTime: `${TODAY}T20:00:00` }));
  const getDailyRoster = [
    { userId: 'a', displayName: 'Al Off', jobCategoryCodeDesc: 'SALES FLOOR' },
    { userId: 'z', displayName: 'Zoe Twice', facilityNumber: 100, storeSchedule: works('06:00', '16:00') },
    {
      userId: 'b',
      displayName: 'bo sick',
      // A partial answer has gaps.
      storeSchedule: [null, { ...works('16:00')[0], events: [null] }],
      absentData: { absenceTypeCode: 1 },
    },
  ];
  // The roster and the colleague's five weeks are read from the same address, so one answer serves
  // both.
  fakeServer.answer('/Read-Orchestrator/', { data: { getDailyRoster, schedule: { week3: works('16:00') } } });
  await open('roster');

  // Zoe's two shifts make two rows. At four o'clock Bo stands before her although his name is
  // written in lower case, which holds because case is ignored: by character code `Z` would come
  // before `b`. Al is first by name but has no shift, so he is last.
  const rows = [
    'Zoe Twice6:00am – 8:00pm',
    'Bo SickAbsent',
    'Zoe Twice4:00pm – 8:00pm',
    'Al OffSales floorNot scheduled',
  ];
  for (const [index, text] of rows.entries())
    expect(screen.getByTestId(`associateCard_${index}`)).toHaveTextContent(text);
  await press('Tomorrow', 'Today');
  // One request for today and one for tomorrow. Going back to today makes no third.
  expect(fakeServer.requests('/Read-Orchestrator/')).toHaveLength(2);

  fireEvent.press(screen.getByTestId('associateCard_0'));
  await settle();
  await press('4:00pm – 8:00pm');
  expect(screen.getByText('Shift schedule')).toBeOnTheScreen();
  // A colleague's shift offers no swap, and opening it does not ask for the last modification
  // either.
  expect([screen.queryByTestId('availSwapsButton'), fakeServer.requests('/lastModification')]).toEqual([
    null,
    [],
  ]);
});
