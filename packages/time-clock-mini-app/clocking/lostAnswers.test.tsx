/*
 * Checks what happens to a punch that the server may have recorded although its answer never came
 * back. Each test runs against both services that take punches: it makes the punch, cuts the line,
 * and then lets the truth arrive through the status service, the punches of the day or a push. Two
 * things are watched throughout: whether the failure message is still up, and how many POSTs were
 * sent, since a punch that is in the books must not be sent twice. Times follow from a clock that
 * starts at 13:00 on 2 March 2027.
 */
import { act, screen } from '@testing-library/react-native';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { TimeClockScreen } from '../screens/TimeClockScreen';
import {
  clockingForEachTest,
  havePunched,
  PUNCH_SERVICE,
  press,
  settle,
  show,
  TODAYS_PUNCHES,
  TRANSPORTER,
} from '../testing/clocking';
import { aShift } from '../testing/punchLog';
import { configure, MINUTE, pass, pushStatus, storePunch } from '../testing/timeClock';
import { TimeClockWidget } from '../widgets/TimeClockWidget';

clockingForEachTest();

type Day = Parameters<typeof havePunched>;

const services = [
  ['the transporter', TRANSPORTER, false],
  ['the punch service', PUNCH_SERVICE, true],
] as const;

/** The service does its work, and then nothing gets through any more. */
function loseLineAfter(path: string | RegExp) {
  // The books fail from inside the handler, so they can still be read up to the moment the punch
  // arrives. The request is recorded as sent even though its answer is lost, and later punches to
  // this path are lost in the same way.
  fakeServer.answer(path, () => {
    for (const books of ['/graphql', TODAYS_PUNCHES, 'korvani-time']) fakeServer.fail(books, 'unreachable');
    return fakeServer.reply('unreachable');
  });
}

/**
 * Sets what the books now say; called with no punches, it means that nothing was recorded. The
 * punch path itself is not restored, so a second attempt would still be counted and still fail.
 */
function bringLineBack(...punches: Day) {
  havePunched(...punches);
  fakeServer.answer('korvani-time', () => ({ utcDate: Date.now() }));
}

/**
 * Only the device's connection changes here. What the services answer has to be set beforehand,
 * because the app may ask as soon as it is back on wifi.
 */
const reconnect = () => {
  act(() => fakeDevice.connect('none'));
  act(() => fakeDevice.connect('wifi'));
};

/**
 * Reads of the same path are left out, so the length is the number of attempts to punch.
 */
const sent = (path: string | RegExp) => fakeServer.requests(path).filter(({ method }) => method === 'POST');

describe.each(services)(
  'a punch whose answer from %s is lost with the line',
  (_, path, isPunchMsPostEnabled) => {
    beforeEach(() =>
      configure({ timeClockComponent: true, clockStatusNotifications: true, isPunchMsPostEnabled }),
    );

    const failure = () =>
      screen.queryByText(isPunchMsPostEnabled ? 'There was an error' : 'Unable to send punch');

    // The columns are the button, the day before it, the punch as the books will have it, the
    // button offered next and one that must be gone. For Meal start, the day holds a clock in at
    // 08:00, the books add code 5 at 13:00, and Meal end is offered.
    test.each<[string, Day, Day[number], string, string]>([
      ['Clock in', [], [1, '13:00'], 'Clock out', 'Clock in'],
      ['Meal start', [[1, '08:00']], [5, '13:00'], 'Meal end', 'Clock in'],
      [
        'Meal end',
        [
          [1, '08:00'],
          [5, '12:00'],
        ],
        [6, '13:00'],
        'Clock out',
        'Clock in',
      ],
      ['Clock out', [[1, '08:00']], [2, '13:00'], 'Clock in', 'Clock out'],
    ])('%s: is told as made once the line is back', async (button, before, punch, next, unwanted) => {
      havePunched(...before);
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press(button, 'Confirm');
      expect(failure()).toBeOnTheScreen();

      bringLineBack(...before, punch);
      reconnect();
      await settle();
      expect(failure()).toBeNull();
      expect(screen.getByText(`${button} at 1:00pm`)).toBeOnTheScreen();
      expect(screen.getByRole('button', { name: next })).toBeEnabled();
      expect(screen.queryByRole('button', { name: unwanted })).toBeNull();
      // The success message has to come from reading the books, not from sending the punch again.
      expect(sent(path)).toHaveLength(1);
    });

    test.each([
      ['nobody says that the line is back', () => undefined, () => undefined],
      [
        'only the punches of the day can be read',
        () => undefined,
        () => fakeServer.fail('/graphql', 'unreachable'),
      ],
      [
        'only the punches of the day can be read, and the app was put away for a moment',
        () => {
          act(() => fakeDevice.moveTo('background'));
          act(() => fakeDevice.moveTo('active'));
        },
        () => fakeServer.fail('/graphql', 'unreachable'),
      ],
      [
        'the app was put away meanwhile',
        () => act(() => fakeDevice.moveTo('background')),
        () => act(() => fakeDevice.moveTo('active')),
      ],
    ])('the home card claims no status, and finds the true one also when %s', async (__, leave, comeBack) => {
      await show(TimeClockWidget);
      loseLineAfter(path);
      await press('Clock in', 'Confirm', 'Close');
      expect(screen.getByText('Unavailable')).toBeOnTheScreen();

      // No connection event follows, so the card must find the punch by asking again or on return
      // to the app. comeBack runs after bringLineBack because in some rows it takes the status
      // service away again.
      leave();
      await pass(4 * MINUTE);
      bringLineBack([1, '13:00']);
      comeBack();
      await pass(2 * MINUTE);
      expect(screen.getByText('Clocked in')).toBeOnTheScreen();
    });

    test('it is not sent again when only a push has told of it', async () => {
      havePunched([1, '08:00']);
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press('Clock out', 'Confirm');
      pushStatus('2', '2');
      await settle();
      expect(failure()).toBeNull();

      // The books are still out of reach, so the button is still on offer. Pressing it must settle
      // on what the push said and send nothing.
      await pass(MINUTE);
      await press('Clock out', 'Confirm');
      expect([failure(), sent(path).length]).toEqual([null, 1]);
      expect(screen.getByText('Clocked out')).toBeOnTheScreen();

      bringLineBack([1, '08:00'], [2, '13:00']);
      await pass(2 * MINUTE);
      expect(screen.queryByRole('button', { name: 'Clock out' })).toBeNull();
    });

    // The same press ends differently depending on how the first clock out is known. One that was
    // answered is closed business, so a second is a new punch and makes two; one known by a push
    // alone may be the very punch being tried again, so the count stays at one.
    test.each([
      ['was answered, and may have been removed since, the next one is sent', 2, () => undefined],
      ['only a push has told of, the next one is not sent', 1, () => loseLineAfter(path)],
    ])('after a clock out that %s', async (__, times, goWrong) => {
      havePunched([1, '08:00']);
      fakeServer.answer(PUNCH_SERVICE, { shifts: [aShift('2027-03-02', '08:00', '', '', '13:00')] });
      fakeServer.fail(TODAYS_PUNCHES);
      await show(TimeClockScreen);
      goWrong();
      // This question never settles, so in the first row the status service can neither confirm
      // nor deny what the push says.
      fakeServer.answer('/graphql', () => new Promise(() => undefined));
      await press('Clock out', 'Confirm');
      pushStatus('2', '2');
      await pass(10 * MINUTE);
      expect(failure()).toBeNull();

      await press('Clock out', 'Confirm');
      expect(sent(path)).toHaveLength(times);
    });

    test('a clock in of yesterday, whose end was forgotten, is not taken for it', async () => {
      fakeServer.answer('/graphql', storePunch('2', 2, '17:00', '2027-02-28'));
      await show(TimeClockWidget);
      loseLineAfter(path);
      await press('Clock in', 'Confirm');
      // The status changes from a clock out to a clock in at 13:00, the same time of day as the
      // lost punch but a day earlier. Matching by type and clock time alone would wrongly clear
      // the failure.
      fakeServer.answer('/graphql', storePunch('1', 1, '13:00', '2027-03-01'));
      await pass(MINUTE);
      expect(failure()).toBeOnTheScreen();
    });

    test('it stays failed, and can be made again, when it never arrived', async () => {
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press('Clock in', 'Confirm');
      bringLineBack();
      reconnect();
      await settle();
      expect(failure()).toBeOnTheScreen();

      await press('Close', 'Clock in', 'Confirm');
      expect(sent(path)).toHaveLength(2);
    });

    // Delays the status service alone; the other services keep whatever answer they have.
    const afterSeconds = (seconds: number, answer: object) =>
      fakeServer.answer(
        '/graphql',
        () => new Promise(resolve => setTimeout(() => resolve(answer), seconds * 1000)),
      );

    // Each row sets up a different wait between the lost punch and the next try. In the first, the
    // slow answer is in place before Close and replaced afterwards, so an old question hangs while
    // new ones are answered at once; in the second, every status answer takes six seconds.
    test.each<[string, () => unknown]>([
      [
        'at once, while an older question about it still hangs',
        async () => {
          afterSeconds(15, fakeServer.reply('timeout'));
          await press('Close');
          bringLineBack([1, '13:00']);
        },
      ],
      [
        'over a line so slow that only an older question is answered in time',
        async () => {
          bringLineBack([1, '13:00']);
          afterSeconds(6, storePunch('1', 1, '13:00'));
          await press('Close');
        },
      ],
      [
        'after 35 minutes without a line',
        async () => {
          await press('Close');
          await pass(35 * MINUTE);
          bringLineBack([1, '13:00']);
        },
      ],
    ])('it is not sent again by whoever tries %s', async (__, wait) => {
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press('Clock in', 'Confirm');
      await wait();
      // With the day unreadable, the status service is the one place left that can tell of the
      // punch.
      fakeServer.fail(TODAYS_PUNCHES, 'unreachable');
      // Twice, because its button stays on offer until the day can be read.
      for (const _try of ['next', 'last']) {
        await press('Clock in', 'Confirm');
        await screen.findByText('Clock in at 1:00pm', {}, { timeout: 6000 });
        expect([failure(), sent(path).length]).toEqual([null, 1]);
        await pass(MINUTE);
      }
    });

    test.each<[string, boolean, () => unknown]>([
      ['at once, where only the answer is lost', false, () => undefined],
      ['once its owner tries again', true, () => press('Close', 'Clock in', 'Confirm')],
      ['once the line is back', true, reconnect],
    ])('a clock in after a clock out that the app has missed is found %s', async (__, losesLine, find) => {
      // The last known status is already a clock in, from yesterday at 09:00, so the type does not
      // change when the lost punch turns up. It can be told apart by its time alone, 13:00 today.
      fakeServer.answer('/graphql', storePunch('1', 1, '09:00', '2027-03-01'));
      fakeServer.fail(TODAYS_PUNCHES, 'unreachable');
      await show(TimeClockScreen);
      const learn = () => fakeServer.answer('/graphql', storePunch('1', 1, '13:00'));
      fakeServer.answer(path, () => {
        // Either the status goes down together with the answer, or it knows of the punch at once
        // and just the answer is missing.
        if (losesLine) fakeServer.fail('/graphql', 'unreachable');
        else learn();
        return fakeServer.reply('unreachable');
      });
      await press('Clock in', 'Confirm');
      learn();
      await find();
      await settle();
      expect([failure(), sent(path).length]).toEqual([null, 1]);
      expect(screen.getByText('Clock in at 1:00pm')).toBeOnTheScreen();
    });

    test.each([
      ['fails', () => fakeServer.fail('/graphql')],
      ['hangs', () => afterSeconds(15, fakeServer.reply('timeout'))],
    ])('the day tells of it while the status service %s', async (__, takeStatusAway) => {
      havePunched([1, '08:00']);
      await show(TimeClockScreen);
      fakeServer.answer(path, () => {
        havePunched([1, '08:00'], [2, '13:00']);
        // Done after havePunched, so that nothing it sets up can bring the status service back.
        takeStatusAway();
        return fakeServer.reply('unreachable');
      });
      await press('Clock out', 'Confirm');
      await screen.findByText('Clock out at 1:00pm', {}, { timeout: 6000 });
      expect([failure(), sent(path).length]).toEqual([null, 1]);
    });

    test('it is not sent again when it never arrived, and was made at the clock on the wall instead', async () => {
      havePunched([1, '08:00']);
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press('Clock out', 'Confirm');
      await pass(3 * MINUTE);
      // The app tried at 13:00 and the wall clock took the punch at 13:02. At 13:03 the new try
      // finds that one, reports its time and sends nothing.
      fakeServer.answer('/graphql', storePunch('2', 2, '13:02'));
      await press('Close', 'Clock out', 'Confirm');
      expect([failure(), sent(path).length]).toEqual([null, 1]);
      expect(screen.getByText('Clock out at 1:02pm')).toBeOnTheScreen();
    });

    test('each of several tries can be the one that is in the books', async () => {
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press('Clock in', 'Confirm', 'Close');
      await pass(35 * MINUTE);
      await press('Clock in', 'Confirm');
      expect(failure()).toBeOnTheScreen();

      // The tries were made at 13:00 and 13:35, and the books hold the first. Comparing with the
      // latest try alone would miss it.
      bringLineBack([1, '13:00']);
      reconnect();
      await settle();
      expect(failure()).toBeNull();
      expect(screen.getByText('Clock in at 1:00pm')).toBeOnTheScreen();
    });

    // Marks where a repeated press stops being the same punch. Once found at 13:00, a press at
    // 13:25 still sends nothing, but one 25 minutes later does, as does one at 14:00. A punch that
    // nobody has found is still looked for after 35 minutes in the test above, yet after five
    // hours a clock in counts as a new one.
    test.each<[string, number, () => unknown]>([
      ['was found, and whose end only the clock on the wall knows', 60, reconnect],
      [
        'was found, and then pressed again',
        25,
        async () => {
          reconnect();
          await pass(25 * MINUTE);
          await press('Clock in', 'Confirm');
          expect(sent(path)).toHaveLength(1);
        },
      ],
      ['nobody has found yet, and whose end was forgotten', 5 * 60, () => undefined],
    ])('the clock in of another shift is sent, after one that %s', async (__, minutes, find) => {
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press('Clock in', 'Confirm', 'Close');
      fakeServer.answer('/graphql', storePunch('1', 1, '13:00'));
      await find();
      await settle();
      fakeServer.fail('/graphql', 'unreachable');
      await pass(minutes * MINUTE);
      fakeServer.answer('/graphql', storePunch('1', 1, '13:00'));

      await press('Clock in', 'Confirm');
      expect(sent(path)).toHaveLength(2);
    });

    test('once found, it is not announced again beside the failure of a later one', async () => {
      await show(TimeClockScreen);
      loseLineAfter(path);
      await press('Clock in', 'Confirm');
      bringLineBack([1, '13:00']);
      reconnect();
      await settle();
      await pass(MINUTE);

      // Refusing the location makes the meal start fail for a reason of its own, so a message
      // appears beside which the old clock in could wrongly be repeated.
      fakeDevice.locationAuthorization = 'never_ask_again';
      await press('Meal start', 'Confirm');
      expect(screen.getByText('Enable location settings')).toBeOnTheScreen();
      expect(screen.queryByText('Clock in at 1:00pm')).toBeNull();
    });

    test('it stays failed when another one was made at the clock on the wall', async () => {
      await show(TimeClockWidget);
      loseLineAfter(path);
      await press('Clock in', 'Confirm');
      await pass(7 * MINUTE);
      // The books have a clock in at 13:06, six minutes after the lost one at 13:00, which is too
      // far apart to be the same punch. The status still becomes true while the failure stays.
      bringLineBack([1, '13:06']);
      pushStatus('1', '1');
      await settle();
      expect(failure()).toBeOnTheScreen();
      expect(screen.getByText('Clocked in')).toBeOnTheScreen();
    });
  },
);
