/*
 * Drives the punch log through the mounted tabs as a user would, with a fake server behind it, and
 * checks both what the screen shows and what was sent. Helpers open the log with given days and
 * take an edit from the options to its confirmation. Between the steps a test swaps the server's
 * answer, holds one back, or clocks the user out elsewhere. An answer has to be set before the
 * press that asks for it. The last group mounts single sheets with given contents instead.
 */
import { act, screen } from '@testing-library/react-native';
import { moment } from '@velmora/dates';
import { getStore, ssoActions } from '@velmora/global-store';
import { fakeServer } from '@velmora/platform/testing';
import { signInAs } from '@velmora/ui-components/testing';
import { TimeClockTabs } from '../screens/TimeClockTabs';
import { emptyPunch } from '../shared/defaultPunches';
import { PunchLogActions, PunchLogSelectors } from '../state/punchLog';
import { clockingForEachTest, havePunched, hourly, press, settle, show } from '../testing/clocking';
import { pickTime } from '../testing/pickTime';
import { ALL_SWITCHES, aDay, aShift, choose, chooseReason, haveDays, SUMMARY } from '../testing/punchLog';
import { answerLater, ben, configure, MINUTE, pass, read, run } from '../testing/timeClock';
import { AddShiftDialog } from './dialogs/AddShiftDialog';
import { EditShiftDialog } from './dialogs/EditShiftDialog';
import { ReviewPunchAdjustmentDialog } from './dialogs/ReviewPunchAdjustmentDialog';
import { getAssociatePunchLogs, loadMonthQuietly, reloadShownMonth } from './workflows/loadMonth';

clockingForEachTest();

const EDIT = { method: 'put', url: '/punches' };
/**
 * Three days in a row, of which the first lies in February and the others in March, so that one
 * week reaches over two months.
 */
const [SUNDAY, MONDAY, TODAY] = ['2027-02-28', '2027-03-01', '2027-03-02'];
const REASON = 'Badge not available';

/** The rest of a shift that the system has carried over midnight. */
function aRest(date: string, clockOut: string) {
  // The clock in at midnight is marked as a phantom, which sets the rest apart from a shift that
  // really began then.
  const shift = aShift(date, '00:00', '', '', clockOut);
  return { ...shift, clockIn: { ...shift.clockIn, isPhantomPunch: true } };
}

/**
 * Undefined while no summary is held, which is not the same as a summary without days.
 */
const heldDays = () => read(PunchLogSelectors.getPunchLogSummary)?.map(({ date }) => date.format('MM-DD'));
const openOptions = (day: string) => press(`Options for ${day}`);

/**
 * Days are set only when some are given: a test that has prepared its own answer for the summary
 * calls this without any and keeps it. Either way the answer must stand before the tab is chosen,
 * since that loads the month.
 */
async function openPunchLog(...days: Parameters<typeof haveDays>) {
  configure(ALL_SWITCHES);
  havePunched([1, '08:00']);
  if (days.length) haveDays(...days);
  await show(TimeClockTabs);
  await choose('tab', 'Punch Log');
}

/** A clock out that was made elsewhere takes the punch log away, and a clock in brings it back. */
async function leavePunchLog({ andReturn = false } = {}) {
  // The screen settles after each status, so that the log has really gone before the clock in
  // brings it back. Both statuses at once could pass without its sheets being removed.
  for (const clockStatus of andReturn ? (['2', '1'] as const) : (['2'] as const)) {
    act(() => void ssoActions.clockCheckSuccess({ clockStatus }));
    await settle();
  }
}

describe('the months', () => {
  // February is asked for twice at the same time, on top of what opening the log has loaded.
  // Counted once each, Sunday's usual 5 hours and Monday's 2.5 make 07:30; a day held twice would
  // raise the sum.
  test('a week that begins in the month before counts the hours of both, each day once', async () => {
    await openPunchLog(aDay(SUNDAY), aDay(MONDAY, { numHoursWorked: 2.5 }));
    await act(() => Promise.all([1, 2].map(() => run(getAssociatePunchLogs(moment(SUNDAY), true)))));

    expect(screen.getByText('07:30')).toBeOnTheScreen();
    expect(heldDays()).toEqual(['02-28', '03-01']);
    // Months in the address count from zero, so month=2 is March.
    expect(fakeServer.requests(SUMMARY)[0]?.url).toContain('month=2&year=2027&timeZone=America-Chicago');
  });

  test('a month that failed comes with a refresh, and one that is held is not asked for again', async () => {
    await openPunchLog(aDay('2027-01-20'), aDay(MONDAY));
    fakeServer.fail(SUMMARY);
    await press('Previous month', 'Previous month');
    expect(screen.getByText(/punch activity has failed to load/)).toBeOnTheScreen();

    // The server works again, but the screen still shows the failure until the reload has run.
    haveDays(aDay('2027-01-20'));
    await act(() => run(reloadShownMonth()));
    await settle();
    expect(screen.getByText('Wednesday, January 20')).toBeOnTheScreen();

    // Counted after the reload, so that only a request made by the step to March could change the
    // number. March is the current month, which is why no further step is offered there.
    const asked = fakeServer.requests(SUMMARY).length;
    await press('Next month', 'Next month');
    expect(screen.getByText('Monday, March 01')).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Next month' })).toBeNull();
    expect(fakeServer.requests(SUMMARY)).toHaveLength(asked);
  });

  test('a week whose first days cannot be loaded says so, and has its hours after another try', async () => {
    const february = aDay(SUNDAY);
    // Only February fails. Monday's hours are known then, but the week shows dashes rather than a
    // sum that lacks its Sunday.
    fakeServer.answer(SUMMARY, ({ url }) =>
      url.includes('month=1&') ? fakeServer.reply(500) : { summary: [aDay(MONDAY)] },
    );
    await openPunchLog();
    expect(screen.getByText('--:--')).toBeOnTheScreen();
    expect(screen.getByText('The hours of this week could not be loaded.')).toBeOnTheScreen();

    // The second try adds Sunday's 5 hours to the 5 of Monday that are already held, which makes
    // 10:00.
    haveDays(february);
    await press('Try again');
    expect(screen.getByText('10:00')).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
  });

  // An object without a summary, a date that cannot be read, and a page of markup where data is
  // due. The server answers in each case, so the failure has to be found in the content.
  test.each([{}, { summary: [{ date: 'soon' }] }, '<h1>Accept our terms</h1>'])(
    'the answer %j is a failure',
    async answer => {
      fakeServer.answer(SUMMARY, answer);
      await openPunchLog();
      expect(screen.getByText(/punch activity has failed to load/)).toBeOnTheScreen();
    },
  );

  // The request belongs to the first associate and is answered after the second has signed in.
  // Nothing of it may be held, not even an empty summary.
  test('a late answer does not reach the next associate', async () => {
    const answer = answerLater(SUMMARY);
    await openPunchLog();
    act(() => signInAs({ ...hourly, ...ben }));
    await answer({ summary: [aDay(MONDAY)] });
    expect(heldDays()).toBeUndefined();
  });
});

describe('changing punches', () => {
  // Goes the whole way from the options to the confirmation and leaves the outcome to the caller,
  // who sets the server's answer beforehand. It needs an open punch log and a Monday whose clock
  // out has a time, since otherwise the row would be named for adding one.
  async function editMondaysClockOut(time: string) {
    await openOptions('Monday, March 01');
    await press('Edit');
    await pickTime('Edit Clock out', time);
    await press('Continue');
    await chooseReason(REASON);
    await press('Confirm');
  }

  test('a new shift sends only the punches that have a time, and keeps them and the reason after a refusal', async () => {
    await openPunchLog(aDay(MONDAY, { hasPunches: false, shifts: [], numHoursWorked: 0 }));
    await openOptions('Monday, March 01');
    await press('Add shift');
    // The other rows wait for the clock in, as there is nothing yet that their times could follow.
    expect(screen.getByRole('button', { name: 'Add time: Clock out' })).toBeDisabled();
    await pickTime('Add time: Clock in', '22:00');
    await pickTime('Add time: Clock out', '23:30');
    await press('Add');
    await chooseReason(REASON);
    // The message is put together from two text keys with the number between them, which gives the
    // sentence expected below.
    const wait = {
      bodyText1: 'modalMessages.clockOutLockOut.bodyText1',
      minutes: 12,
      bodyText2: 'dateAndTimes.minutesBig',
    };
    fakeServer.fail(EDIT, 400, { clockError: wait });
    await press('Confirm');
    expect(screen.getByText('You have another 12 minutes')).toBeOnTheScreen();

    fakeServer.answer(EDIT, { shifts: [aShift(MONDAY, '22:00', '', '', '23:30')], numHoursWorked: 1.5 });
    // The refusal has led back to the punches. Nothing is picked again here, so the second sending
    // can succeed only if the times and the reason were kept.
    await press('Add', 'Confirm');
    // An array must match in length too, so the two punches also prove that the meal rows without
    // a time were left out.
    expect(fakeServer.requests(EDIT)[1]?.body).toMatchObject({
      date: '2027-03-01T00:00:00-06:00',
      reasonName: 'ETARS_BADGE_NOT_AVAILABLE',
      timeZone: 'America/Chicago',
      punches: [
        { actionType: 'create', punchType: '01', newPunchTime: '2027-03-01T22:00:00-06:00', siteNumber: 100 },
        { actionType: 'create', punchType: '02', newPunchTime: '2027-03-01T23:30:00-06:00' },
      ],
    });
    for (const text of ['Punches successfully updated', '01:30'])
      expect(screen.getByText(text)).toBeOnTheScreen();
    // Left over, it would be told as the time of the next punch.
    expect(read(PunchLogSelectors.getAdjustedPunchTime)).toBeNull();
  });

  // Each row gives the day and time of the present clock out, the time picked, and the moment that
  // must be sent. In the second, 23:50 in place of 00:30 goes back to Monday; in the third, 00:45
  // in place of 22:00 goes on to Tuesday.
  test.each([
    [TODAY, '00:30', '00:45', `${TODAY}T00:45`],
    [TODAY, '00:30', '23:50', `${MONDAY}T23:50`],
    [MONDAY, '22:00', '00:45', `${TODAY}T00:45`],
  ])('a clock out on %s at %s that is set to %s stays in its night', async (date, time, picked, sent) => {
    // The shift begins on Monday at 18:00 and takes just its clock out from the other day, so both
    // evening and early morning belong to the same night.
    const shift = { ...aShift(MONDAY, '18:00'), clockOut: aShift(date, '', '', '', time).clockOut };
    await openPunchLog(aDay(MONDAY, { shifts: [shift] }));
    await editMondaysClockOut(picked);
    expect(fakeServer.requests(EDIT)[0]?.body).toMatchObject({
      punches: [{ newPunchTime: `${sent}:00-06:00` }],
    });
  });

  test('an added shift that ends on the morning after counts there too', async () => {
    await openPunchLog(aDay(MONDAY, { hasPunches: false, shifts: [] }), aDay(TODAY, { numHoursWorked: 0 }));
    await openOptions('Monday, March 01');
    await press('Add shift');
    await pickTime('Add time: Clock in', '18:00');
    await pickTime('Add time: Clock out', '06:00');
    await press('Add');
    await chooseReason(REASON);
    fakeServer.answer(EDIT, { shifts: [aShift(MONDAY, '18:00', '', '', '23:59')], numHoursWorked: 2 });
    // The answer to the edit tells of Monday alone. Tuesday's 6 hours can come only from a summary
    // that is loaded again after saving, and with Monday's 2 they make the 08:00 below.
    haveDays(aDay(MONDAY, { numHoursWorked: 2 }), aDay(TODAY, { numHoursWorked: 6 }));
    await press('Confirm');
    expect(fakeServer.requests(EDIT)[0]?.body).toMatchObject({
      punches: [{}, { newPunchTime: `${TODAY}T06:00:00-06:00` }],
    });
    expect(screen.getByText('08:00')).toBeOnTheScreen();
  });

  test('"am" for "pm" is refused before a reason is asked for, and can be mended', async () => {
    await openPunchLog(aDay(MONDAY));
    await openOptions('Monday, March 01');
    await press('Edit');
    // 05:00 lies before the clock in at 09:00 and so counts as the next morning. That is a shift
    // of 20 hours, over the limit of 15. The 17:05 entered afterwards makes it 8 hours and 5
    // minutes.
    await pickTime('Edit Clock out', '05:00');
    await press('Continue');
    expect(screen.getByText(/more than 15 hours/)).toBeOnTheScreen();
    expect(screen.queryByTestId('editReasonPicker')).toBeNull();

    await pickTime('Edit Clock out', '17:05');
    await press('Continue');
    expect(screen.getByTestId('editReasonPicker')).toBeOnTheScreen();
  });

  test('a clock in that moves to the day after leaves its day empty', async () => {
    // Eight minutes before midnight, so a clock in set to 00:00 means the midnight that follows,
    // not the one 23 hours and 52 minutes earlier.
    const shift = { ...aShift(MONDAY, '23:52'), clockOut: aShift(TODAY, '', '', '', '06:00').clockOut };
    await openPunchLog(aDay(MONDAY, { shifts: [shift] }));
    await openOptions('Monday, March 01');
    await press('Edit');
    await pickTime('Edit Clock in', '00:00');
    await press('Continue');
    await chooseReason(REASON);
    // An empty list of shifts is a valid answer and clears the day, unlike an answer that has no
    // list.
    fakeServer.answer(EDIT, { shifts: [], numHoursWorked: 0 });
    // With the reload failing, the empty Monday on the screen can come only from the answer to the
    // edit.
    fakeServer.fail(SUMMARY);
    await press('Confirm');
    expect(fakeServer.requests(EDIT)).toMatchObject([
      { body: { punches: [{ newPunchTime: `${TODAY}T00:00:00-06:00` }] } },
    ]);
    for (const text of ['Punches successfully updated', 'No punch activity', '00:00'])
      expect(screen.getByText(text)).toBeOnTheScreen();
  });

  test('an edit tells the service what it has told of the day before', async () => {
    await openPunchLog(aDay(MONDAY));
    await editMondaysClockOut('15:00');
    // The body carries the day as it was held before the change: 5 hours and a clock out at 14:00,
    // which is 20:00 in UTC, although 15:00 was picked.
    expect(fakeServer.requests(EDIT)).toMatchObject([
      {
        body: {
          numHoursWorked: 5,
          shifts: [{ startEndTime: '09:00 - 14:00', clockOut: { punchTime: '2027-03-01T20:00:00.000Z' } }],
        },
      },
    ]);
  });

  // Either flag is enough to lock editing, so each case sets a different one.
  test.each([
    ['closed', { isEditable: false, isAddable: false }],
    ['adjusted', { isEdited: true, isAddable: false }],
  ])('a day that is %s is locked', async (_, day) => {
    await openPunchLog(aDay(MONDAY, day));
    await openOptions('Monday, March 01');
    // A locked row for adding reads "Add", the options' fallback text, where an open day has "Add
    // shift".
    for (const name of ['Edit', 'Add']) expect(screen.getByRole('button', { name })).toBeDisabled();
  });

  test('an older answer does not undo what has been saved', async () => {
    const saved = { shifts: [aShift(MONDAY, '09:00', '', '', '15:00')], numHoursWorked: 6 };
    await openPunchLog(aDay(MONDAY));
    const answer = answerLater(SUMMARY);
    // Not awaited, because its answer is held back and the test would wait for ever. The request
    // goes out before the edit and so knows nothing of it.
    void run(loadMonthQuietly(moment(MONDAY)));
    fakeServer.answer(EDIT, saved);
    await editMondaysClockOut('15:00');
    // Monday comes here with its old clock out, which must not replace the saved one.
    await answer({ summary: [aDay(MONDAY)] });
    expect(screen.getByText('09:00 - 15:00')).toBeOnTheScreen();

    // This answer contains what was saved and is taken in, which shows in the Tuesday it adds.
    // Ignoring every summary after a save would fail here.
    await answer({ summary: [aDay(MONDAY, saved), aDay(TODAY)] });
    expect([heldDays(), screen.queryByText('09:00 - 15:00')]).toEqual([
      ['03-01', '03-02'],
      expect.anything(),
    ]);
  });

  test('a refusal is told also to someone who has left the punch log', async () => {
    await openPunchLog(aDay(MONDAY));
    const answer = answerLater('/punches');
    await editMondaysClockOut('15:00');
    // The sheet that would show the refusal has gone by the time it comes, so the notice outside
    // the punch log has to name the day and the reason.
    await leavePunchLog();
    await answer(
      fakeServer.reply(400, { clockError: { bodyText1: 'modalMessages.previousPunchError.bodyText1' } }),
    );
    await settle();
    expect(screen.getByTestId('unsentNotice')).toHaveTextContent(
      /^Your punches for Monday, March 1: not saved. Punch must be after the previous punch/,
    );
  });

  // Both outcomes would act on an open sheet: a success closes it, a refusal leads from the reason
  // back to the punches. Here the sheet open by then is a new one for the same day, so comparing
  // days would not tell the two apart.
  test.each([
    ['success', { shifts: [aShift(MONDAY, '09:00', '', '', '15:00')], numHoursWorked: 6 }],
    ['refusal', fakeServer.reply(400)],
  ])('a late %s leaves the next correction of that day as it is', async (_, late) => {
    await openPunchLog(aDay(MONDAY));
    const answer = answerLater('/punches');
    await editMondaysClockOut('15:00');
    await leavePunchLog({ andReturn: true });
    await openOptions('Monday, March 01');
    await press('Edit');
    await pickTime('Edit Clock in', '08:30');
    await press('Continue');
    await answer(late);
    await settle();
    // Still at the reason and without an error: the late answer has neither closed this sheet nor
    // moved it.
    expect(screen.getByTestId('editReasonPicker')).toBeOnTheScreen();
    expect(screen.queryByTestId('errorBanner')).toBeNull();
  });

  test('punches that have changed on another device are shown, and the entered time can be sent again', async () => {
    await openPunchLog(aDay(MONDAY));
    fakeServer.fail(EDIT, 409);
    // Set before the edit, so that the load after the conflict finds the changed shift. The clock
    // in then shows the new 8:45, while the clock out keeps the entered 15:00.
    haveDays(aDay(MONDAY, { shifts: [aShift(MONDAY, '08:45', '', '', '14:10')] }));
    await editMondaysClockOut('15:00');
    for (const text of [/have changed meanwhile/, '8:45am', '3:00pm'])
      expect(screen.getByText(text)).toBeOnTheScreen();

    fakeServer.answer(EDIT, { shifts: [aShift(MONDAY, '08:45', '', '', '15:00')] });
    await press('Continue', 'Confirm');
    // The second sending starts from 14:10, the time that was loaded after the conflict, not from
    // the 14:00 that the edit began with.
    expect(fakeServer.requests(EDIT)[1]?.body).toMatchObject({
      punches: [{ currentPunchTime: `${MONDAY}T14:10:00-06:00`, newPunchTime: `${MONDAY}T15:00:00-06:00` }],
    });
    expect(screen.getByText('Punches successfully updated')).toBeOnTheScreen();
  });

  test('an entered time stays with its shift when one from the night before comes first', async () => {
    await openPunchLog(aDay(MONDAY));
    await openOptions('Monday, March 01');
    await press('Edit');
    await pickTime('Edit Clock out', '15:00');
    // The entry was made when Monday's shift was the first in the list, and the rest from Sunday
    // now pushes it to second place. Kept by index alone, 15:00 would land on the clock out at
    // 06:00.
    const shifts = [aRest(MONDAY, '06:00'), aShift(MONDAY, '09:00', '', '', '14:00')];
    haveDays(aDay(SUNDAY, { shifts: [aShift(SUNDAY, '22:00')] }), aDay(MONDAY, { shifts }));
    // The load happens while the sheet is open with its entry. The current time of 14:00 in the
    // request below shows which shift the entry was applied to.
    await act(() => run(loadMonthQuietly(moment(MONDAY))));
    await press('Continue');
    await chooseReason(REASON);
    await press('Confirm');
    expect(fakeServer.requests(EDIT)).toMatchObject([
      {
        body: {
          punches: [
            { currentPunchTime: `${MONDAY}T14:00:00-06:00`, newPunchTime: `${MONDAY}T15:00:00-06:00` },
          ],
        },
      },
    ]);
  });

  test('a shift over midnight is known whole, also when it began in a month that is not loaded', async () => {
    const [APRIL_30, MAY_1] = ['2027-04-30', '2027-05-01'];
    // Moved before the log opens, so that it begins with May and the first half of the shift lies
    // in a month that it has not loaded.
    jest.setSystemTime(Date.parse(`${MAY_1}T18:00-05:00`));
    const days = [
      aDay(APRIL_30, { shifts: [aShift(APRIL_30, '15:30')] }),
      aDay(MAY_1, { shifts: [aRest(MAY_1, '00:40')] }),
    ];
    await openPunchLog(...days);
    // The log is open by now, so this failure meets the load of April that continuing asks for.
    // Without that half the length cannot be checked, and the sheet stays at the punches.
    fakeServer.fail(SUMMARY);
    await openOptions('Saturday, May 01');
    await press('Edit');
    await pickTime('Edit Clock out', '12:15');
    await press('Continue');
    expect(screen.getByText(/There may be a connectivity issue/)).toBeOnTheScreen();

    haveDays(...days);
    await press('Continue');
    // From 15:30 on Friday to 12:15 on Saturday is 20 hours and 45 minutes. Measured from midnight
    // it would be 12 hours and 15 minutes and would pass, so the refusal proves that both halves
    // were joined.
    expect(screen.getByText(/more than 15 hours/)).toBeOnTheScreen();
  });

  test('half a shift that cannot be loaded leaves the next correction as it is', async () => {
    const [APRIL_30, MAY_1] = ['2027-04-30', '2027-05-01'];
    jest.setSystemTime(Date.parse(`${MAY_1}T18:00-05:00`));
    await openPunchLog(aDay(APRIL_30), aDay(MAY_1, { shifts: [aRest(MAY_1, '00:40')] }));
    // Set after opening, so what is held back is the load of April that continuing starts.
    const answer = answerLater(SUMMARY);
    await openOptions('Saturday, May 01');
    await press('Edit');
    await pickTime('Edit Clock out', '12:15');
    await press('Continue');
    await leavePunchLog({ andReturn: true });
    await openOptions('Saturday, May 01');
    await press('Edit');
    // The failure belongs to the sheet that was left. The one open now is for the same day and has
    // asked for nothing yet, so it must not show the error.
    await answer(fakeServer.reply(500));
    await settle();
    expect(screen.queryByText(/There may be a connectivity issue/)).toBeNull();
  });

  test('an edit of a day that was adjusted meanwhile says so, also when it is sent again', async () => {
    await openPunchLog(aDay(MONDAY));
    // The refusal gives no cause. The message has to come from the day as it is loaded afterwards,
    // which by then is marked as adjusted.
    fakeServer.fail(EDIT, 400);
    haveDays(aDay(MONDAY, { isEdited: true, isEditable: false }));
    await editMondaysClockOut('15:00');
    expect(screen.getByText(/adjusted or reviewed meanwhile/)).toBeOnTheScreen();
    await press('Continue', 'Confirm');
    // The second try really goes to the server, and its refusal is explained in the same way
    // although the day was already known to be adjusted.
    expect(fakeServer.requests(EDIT)).toHaveLength(2);
    expect(screen.getByText(/adjusted or reviewed meanwhile/)).toBeOnTheScreen();
  });

  test('a meal that was saved, though its answer was lost, is not sent a second time', async () => {
    await openPunchLog(aDay(MONDAY, { shifts: [aShift(MONDAY, '09:00', '10:00', '10:15', '17:00')] }));
    await openOptions('Monday, March 01');
    await press('Edit');
    await pickTime('Add time: Meal start (optional)', '13:00');
    await pickTime('Add time: Meal end (optional)', '13:30');
    await press('Continue');
    await chooseReason(REASON);
    const shift = aShift(MONDAY, '09:00', '10:00', '10:15', '17:00');
    // Only the meal of this second shift is used. Added to the first shift, it makes the day look
    // as if the sending had arrived.
    const { meals } = aShift(MONDAY, '', '13:00', '13:30', '');
    haveDays(aDay(MONDAY, { shifts: [{ ...shift, meals: [...shift.meals, ...meals] }] }));
    fakeServer.fail(EDIT);
    // The first confirmation fails and the day is loaded with the meal in it. The second then
    // finds no difference left to send, which is why the count of requests stays at one.
    await press('Confirm', 'Continue', 'Confirm');
    expect(fakeServer.requests(EDIT)).toHaveLength(1);
    expect(screen.getByText('No punches to update')).toBeOnTheScreen();
  });

  test('a time that was still to come when it was entered is sent with its day', async () => {
    await openPunchLog(aDay(TODAY, { shifts: [aShift(TODAY, '09:00', '', '', '')] }));
    await openOptions('Tuesday, March 02');
    await press('Edit');
    await pickTime('Add time: Clock out', '13:04');
    // Five minutes pass between the entry and its sending, so the picked time changes from one to
    // come to one gone by. The day sent with it must not change.
    await pass(5 * MINUTE);
    await press('Continue');
    await chooseReason(REASON);
    await press('Confirm');
    expect(fakeServer.requests(EDIT)).toMatchObject([
      { body: { punches: [{ newPunchTime: `${TODAY}T13:04:00-06:00` }] } },
    ]);
  });

  test('an answer without shifts is a failure, and the entered time stays', async () => {
    // An object without a list of shifts cannot tell what the day looks like now, so it may not
    // pass for a save, even though the server reports no error.
    fakeServer.answer(EDIT, {});
    await openPunchLog(aDay(MONDAY));
    await editMondaysClockOut('15:00');
    for (const text of [/Something went wrong/, '3:00pm']) expect(screen.getByText(text)).toBeOnTheScreen();
  });

  test('a clock out elsewhere leaves no sheet and no time behind', async () => {
    await openPunchLog(aDay(MONDAY));
    await openOptions('Monday, March 01');
    await press('Edit');
    await pickTime('Edit Clock out', '15:00');
    act(() => void ssoActions.clockCheckSuccess({ clockStatus: '2' }));
    await settle();
    // Both values live in the store and outlast the sheet. A flag left set would open the sheet
    // again on return, and a time left over would be told for another punch.
    expect([
      read(PunchLogSelectors.getShowEditShiftDialog),
      read(PunchLogSelectors.getAdjustedPunchTime),
    ]).toEqual([false, null]);
  });

  test('a meal of a new shift is corrected where it stands', async () => {
    await openPunchLog(aDay(MONDAY));
    await openOptions('Monday, March 01');
    await press('Add shift');
    await pickTime('Add time: Clock in', '15:00');
    await pickTime('Add time: Meal start (optional)', '16:00');
    await pickTime('Add time: Meal end (optional)', '16:30');
    // The meal's rows have times now, so they are picked without their type and replaced. With it,
    // each correction would count as part of a further meal.
    await pickTime('Edit Meal start (optional)', '16:05');
    await pickTime('Edit Meal end (optional)', '16:35');
    await press('Add');
    await chooseReason(REASON);
    await press('Confirm');
    // Five times were picked, but three punches are expected, the meal with its corrected times.
    // The clock out was never given and is not sent.
    const times = ['15:00', '16:05', '16:35'].map(time => ({ newPunchTime: `${MONDAY}T${time}:00-06:00` }));
    expect(fakeServer.requests(EDIT)[0]?.body).toMatchObject({ punches: times });
  });
});

describe("a manager's adjustment", () => {
  const CONFIRM = 'confirmEdit';

  beforeEach(async () => {
    // The adjustment moved the clock out from 15:00 to 14:00: the shift holds the new time and
    // `prevPunchTime` the old one. The details must be ready before the review is pressed, with
    // which each test of this group begins.
    const shift = aShift(MONDAY, '09:00', '', '', '14:00');
    const clockOut = { ...shift.clockOut, isEdit: true, prevPunchTime: `${MONDAY}T15:00:00-06:00` };
    fakeServer.answer('punchLog/details', {
      reason: 'ETARS_LOA_ISSUE',
      adjustedBy: 'Grace Nowak',
      shifts: [{ ...shift, clockOut }],
    });
    await openPunchLog(aDay(MONDAY, { isEdited: true }));
    await press('Review');
  });

  test('is confirmed for the first instant of its day, after a failure that is told', async () => {
    expect(screen.getByText('Reason: LOA Issue')).toBeOnTheScreen();
    fakeServer.fail(CONFIRM);
    await press('Confirm');
    expect(screen.getByText(/There may be a connectivity issue/)).toBeOnTheScreen();

    fakeServer.answer(CONFIRM, { status: 'OK' });
    // The reload after confirming fails, so the review button and the badge must vanish on the
    // strength of the confirmation alone.
    fakeServer.fail(SUMMARY);
    await press('Confirm');
    // The day is sent as its midnight in Chicago, which is 06:00 in UTC. The comparison is exact,
    // so nothing else may be in the body.
    expect(fakeServer.requests(CONFIRM)[1]?.body).toEqual({
      date: '2027-03-01T06:00:00.000Z',
      timeZone: 'America/Chicago',
    });
    expect(screen.getByText('Adjustments have been submitted')).toBeOnTheScreen();
    expect([screen.queryByText('Review'), screen.queryByTestId('punchLogBadge')]).toEqual([null, null]);
  });

  test('that could not be confirmed is told also to someone who has left, and only once', async () => {
    const answer = answerLater(CONFIRM);
    await press('Confirm');
    await leavePunchLog({ andReturn: true });
    await answer(fakeServer.reply(500));
    await settle();
    expect(screen.getByText(/^Your punches for Monday, March 1: not saved/)).toBeOnTheScreen();
    // The notice has told of the failure already. Opened again, the review must start without it,
    // although the confirmation's state is kept in the store.
    await press('Got it', 'Review');
    expect(screen.queryByText(/There may be a connectivity issue/)).toBeNull();
  });

  test("that was rejected too late leaves the next day's review as it is", async () => {
    const adjusted = (day: string, clockOut: string) => ({
      punchStatus: 'edited',
      shifts: [aShift(day, '09:00', '', '', clockOut)],
    });
    const answer = answerLater('/punches');
    await pickTime('Edit Clock out', '14:30');
    await press('Continue');
    await chooseReason(REASON);
    await press('Confirm');
    await leavePunchLog({ andReturn: true });

    haveDays(aDay(MONDAY), aDay(TODAY, { isEdited: true }));
    await act(() => run(loadMonthQuietly(moment(TODAY))));
    // Each review loads its details when it opens, so Tuesday's must be in place before the press.
    fakeServer.answer('punchLog/details', adjusted(TODAY, '11:45'));
    await press('Review');
    // If the late refusal made the details load again, the server would now give Monday's, and
    // 14:00 would replace the 11:45 on the screen.
    fakeServer.answer('punchLog/details', adjusted(MONDAY, '14:00'));
    await answer(fakeServer.reply(400));
    await settle();
    expect(screen.getByText('11:45am')).toBeOnTheScreen();
  });

  test('cannot be confirmed unseen', async () => {
    // Details without shifts count as failed. The group has already opened the review with good
    // ones, so it is closed and opened again to load these.
    fakeServer.answer('punchLog/details', {});
    await press('Close', 'Review');
    expect(screen.getByRole('button', { name: 'Try again' })).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull();
  });

  test("is rejected from the manager's time to the last one chosen", async () => {
    await pickTime('Edit Clock out', '14:30');
    // The second pick is the very time that the adjustment had replaced. It still counts as a
    // change, since the manager's 14:00 is the start, and one punch is sent rather than one for
    // each pick.
    await pickTime('Edit Clock out', '15:00');
    await press('Continue');
    await chooseReason(REASON);
    await press('Confirm');
    // The reason has the same text as in an ordinary edit but another name, since a rejection
    // takes it from its own list.
    expect(fakeServer.requests(EDIT)[0]?.body).toMatchObject({
      reasonName: 'ETAREJ_BADGE_NOT_AVAILABLE',
      punches: [
        {
          actionType: 'edit',
          currentPunchTime: `${MONDAY}T14:00:00-06:00`,
          newPunchTime: `${MONDAY}T15:00:00-06:00`,
        },
      ],
    });
  });
});

test("a slow history does not answer for the next day's", async () => {
  await openPunchLog(aDay(MONDAY), aDay(TODAY));
  // Monday's request is caught here and stays open, while the one for Tuesday gets the answer set
  // further down.
  const answerMonday = answerLater('punchLog/history');
  await openOptions('Monday, March 01');
  await press('View full punch history', 'Close');
  fakeServer.answer('punchLog/history', [
    { punchStatus: 'edited', adjustedBy: 'Today' },
    { punchStatus: 'punches', adjustTime: '2027-03-02T12:30:00Z' },
  ]);
  await openOptions('Tuesday, March 02');
  await press('View full punch history');

  // Monday's answer comes last but was asked for first. Taken in, its single entry would be headed
  // "Adjustment 1" instead of the 2 that Tuesday's two entries give.
  await answerMonday([{ punchStatus: 'edited', adjustedBy: 'Monday' }]);
  for (const text of ['Adjustment 2', 'Adjusted by: Today', '03/02/27 6:30am (CST)'])
    expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a day whose confirmation is taken back is not said to be confirmed', async () => {
  // Only taking back is given an answer. For a day that is already confirmed, the same option and
  // button have to lead there.
  fakeServer.answer('removeAttestation', { status: 'OK' });
  await openPunchLog(aDay(MONDAY, { isAttested: true }));
  await openOptions('Monday, March 01');
  await press('Confirm all punches', 'Confirm');
  for (const text of ['Not confirmed', 'Mon, Mar 1 has been moved to not confirmed'])
    expect(screen.getByText(text)).toBeOnTheScreen();
});

// These sheets are mounted on their own, without the punch log or a selected day, and show what
// their props give them.
describe('a sheet that is given its contents', () => {
  const clockOut = { ...emptyPunch('02'), isEdit: true, punchTime: moment(`${MONDAY}T20:00`) };
  const adjusted = { reviewAdjustmentPunchInit: [{ reason: 'ETARS_LOA_ISSUE', shifts: [clockOut] }] };

  // Each text shows that one starting value arrived: the step, the punches, the adjustment's
  // reason, and the changed state, which turns the button from confirming to continuing.
  test.each([
    ['Select a reason', <AddShiftDialog key="add" stepInit={1} />],
    ['8:00pm', <EditShiftDialog key="edit" editedShiftPunchListInit={[{ punchLogList: [clockOut] }]} />],
    ['Reason: LOA Issue', <ReviewPunchAdjustmentDialog key="review" {...adjusted} />],
    ['Continue', <ReviewPunchAdjustmentDialog key="changed" isPunchModified {...adjusted} />],
  ])('begins with "%s"', async (text, sheet) => {
    await show(() => sheet);
    // Shown only after mounting, since the sheet reads its starting values on the first render and
    // must still have them when it opens. All three flags are set, so that one body serves every
    // row; the mounted sheet reads its own.
    for (const open of [
      PunchLogActions.setShowAddShiftDialog,
      PunchLogActions.setShowEditShiftDialog,
      PunchLogActions.setShowReviewAdjustmentsDialog,
    ])
      act(() => void getStore().dispatch(open(true)));
    await settle();
    expect(screen.getByText(text)).toBeOnTheScreen();
  });
});
