/*
 * Brings about events that cross an open sheet, dialog or notice: a sign-out, an ended session, a
 * notification, or a punch on the wall clock. The helpers expect somebody to be signed in and
 * leave a list or time picker open, and each test then lets the event happen and looks for the
 * screen that should follow. Requests are held or made to fail before the step that sends them, so
 * that their answers come at a chosen moment. Where a walk ends with a press instead of a look, it
 * also shows that the button can be reached.
 */
import { findItem, type Item } from '@velmora/gateway';
import { expect, people, stores, test } from './support';
import type { Phone } from './support/Phone';

const HOUR_MS = 3_600_000;
const granola = findItem('079990920025') as Item;

async function openListInSheet(phone: Phone) {
  await phone.chooseInMenu('Item information');
  await phone.scan(granola.upc);
  await phone.press('MainHeader PrintButton');
  await phone.press(/^Select a type/);
  await phone.sees('Shelf Label');
  // Gives the sheet a second to settle, so that what follows meets it fully open.
  await phone.rests(1000);
}

/** For a time that was forgotten. On Android the system asks for it, in a dialog that this phone has not. */
async function openTimePickerInSheet(phone: Phone) {
  // Inside a running test, a skip ends it on the spot. On Android the sign-in has been walked by
  // then, but nothing after this line is.
  test.skip(test.info().project.name === 'android');
  await phone.press('ViewTimeClockLinkButton');
  await phone.press('Punch Log');
  await phone.press('expandButton');
  await phone.press('Edit');
  await phone.press('Add time: Clock out');
  await phone.sees('ConfirmButton');
  await phone.rests(1000);
}

/**
 * Goes through the time picker first, so its skip on Android holds here too.
 */
async function openReasonsInSheet(phone: Phone) {
  await openTimePickerInSheet(phone);
  await phone.press('ConfirmButton');
  await phone.press('continueButton');
  await phone.press('reasonPicker');
  await phone.rests(1000);
}

/** The same for a punch that is just being made. */
async function openTimePickerOfPunch(phone: Phone) {
  test.skip(test.info().project.name === 'android');
  await phone.press('ViewTimeClockLinkButton');
  await phone.press('MealStart');
  await phone.press('SecondaryButton');
  await phone.press('inputShowTimePicker');
  await phone.sees('ConfirmButton');
  await phone.rests(1000);
}

// The Wi-Fi and the position both name the same store. The shift began at 09:00, seven hours
// before the time on the clock.
test.beforeEach(({ gateway, phone }) => {
  gateway.clock.set('2027-03-12T16:00:00-06:00');
  gateway.wifi.store = stores.supercenter;
  phone.standAt(stores.supercenter);
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn', '2027-03-12 09:00');
});

test('at the PIN prompt, somebody signs out although a notice of something unsent is unread', async ({
  gateway,
  phone,
}) => {
  // Less than the 4000 ms that the clock moves later, so that the PIN is asked for.
  gateway.remoteConfig.change('core', { backgroundIdleTimeMs: 3000 });
  await phone.signIn(people.hourly);

  // A count that is refused after its sender has gone on.
  await phone.chooseInMenu('Item information');
  await phone.sees('Scan items and more');
  await phone.scan(granola.upc);
  await phone.press('Edit on hand');
  await phone.press('One more');
  // The colleague's count lands between the change and its submission, so what is then sent starts
  // from an outdated number.
  gateway.company.counts.add({
    item: granola,
    store: stores.supercenter,
    countedBy: people.colleague,
    newOnHand: 400,
  });
  // Has to come before the submission to catch its request. Calling the returned function lets the
  // answer through.
  const answer = gateway.faults.hold('/adjustment-count');
  await phone.press('Submit');
  await phone.rests(500);
  await phone.press('Close');
  await phone.press('header-back-icon');
  await phone.sees('Scan items and more');
  answer();
  await phone.sees('unsentNotice');

  // The phone lies about, and the next person takes it.
  phone.leave();
  gateway.clock.advance(4000);
  phone.comeBack();
  await phone.sees('Enter your PIN');
  await phone.rests(1000);
  await phone.press('Sign out');
  await phone.sees('leavingDialog');
  await phone.press('primary-button');
  await phone.sees('retryButton');
});

test('somebody signs out, and their punch arrives just as the phone begins to say that it waits for it', async ({
  gateway,
  phone,
}) => {
  await phone.signIn(people.hourly);

  // Holds the punch under either of two addresses, from before it is made until the phone says
  // that it is sending it.
  const arrive = gateway.faults.hold(/sendPunchInfo$|v1\/punches$/);
  await phone.press('ViewTimeClockLinkButton');
  await phone.press('MealStart');
  await phone.press('PrimaryButton');
  await phone.rests(800);
  await phone.goBack();
  await phone.chooseInMenu('Sign out');
  await phone.press('primary-button');
  // Only once this text is there may the punch arrive, or the walk would miss the moment that it
  // is about.
  await phone.sees(/^Sending your punch/);
  arrive();
  await phone.sees('retryButton');
  await phone.press('retryButton');
});

test('a notification leads to its message although a list is open in a sheet', async ({ gateway, phone }) => {
  await phone.signIn(people.hourly);
  // The registration goes on after the sign-in has finished, and the message must not be posted
  // before the gateway knows the phone.
  await expect.poll(() => gateway.push.isRegistered(people.hourly)).toBe(true);
  await openListInSheet(phone);

  phone.leave();
  gateway.company.messages.post(people.hourly, { title: 'Meeting at nine', text: 'In the break room' });
  await phone.openNotification('Meeting at nine');
  await phone.sees('In the break room');
  await phone.rests(1000);
  await phone.press('Home');
  await phone.sees('ViewScheduleButton');
});

// Makes one test for each helper, with the key as a part of its title. The reasons and the times
// are skipped on Android, which leaves the labels there.
for (const [list, open] of Object.entries({
  labels: openListInSheet,
  reasons: openReasonsInSheet,
  times: openTimePickerOfPunch,
}))
  test(`a session that the company ends while a list of ${list} is open in a sheet leaves nothing over the sign-in screen`, async ({
    gateway,
    phone,
  }) => {
    // Both limits are a day, far more than the two hours that pass below, so it is the ended
    // session and not idleness that leads to the sign-in screen.
    const idleTimes = { inactivityTimeMs: 24 * HOUR_MS, backgroundIdleTimeMs: 24 * HOUR_MS };
    gateway.remoteConfig.change('core', idleTimes);
    await phone.signIn(people.hourly);
    await open(phone);

    gateway.signOn.endSessionsOf(people.hourly);
    gateway.clock.advance(2 * HOUR_MS);
    phone.leave();
    phone.comeBack();
    await phone.sees('retryButton');
    // A visible button might still be covered. A press needs it among the pressable views, so a
    // leftover sheet would show here.
    await phone.press('retryButton');
  });

test('a meal begins at the clock on the wall while a list is open in a sheet', async ({ gateway, phone }) => {
  await phone.signIn(people.hourly);
  await expect.poll(() => gateway.push.isRegistered(people.hourly)).toBe(true);
  await openListInSheet(phone);

  // The punch is made at the store's clock and not on the phone, so the app has to learn of it
  // while the sheet is open.
  gateway.time.punchAtStoreClock(people.hourly, 'mealStart');
  await phone.sees('Must be clocked in');
  await phone.press('home-button');
  await phone.sees('ViewScheduleButton');
});

test('somebody clocks out on the wall while a time is picked in a sheet', async ({ gateway, phone }) => {
  await phone.signIn(people.hourly);
  await expect.poll(() => gateway.push.isRegistered(people.hourly)).toBe(true);
  await openTimePickerInSheet(phone);

  // Comes from outside the phone, while the picker still holds a time that was not confirmed.
  gateway.time.punchAtStoreClock(people.hourly, 'clockOut');
  await phone.sees(/need to be on the clock/);
  await phone.press('Back');
  await phone.sees('ViewScheduleButton');
});

test('somebody whose account has no store number signs in', async ({ gateway, phone }) => {
  gateway.faults.slow('/sign-on/token', 200);
  await phone.press('retryButton');
  // signIn would not do, because it goes straight on to passPrompts, which does not know the
  // question for a store number and would wait in vain.
  await phone.signInAtProvider(people.withoutStore);
  await phone.press('Store number');
  await phone.type('100');
  await phone.press('Continue');
  // Serves as the final check too: it returns only at the home tab or its introduction, and fails
  // if neither comes.
  await phone.passPrompts();
});

test('a candidate whose orientation is over signs out although a notice of something unsent is unread', async ({
  gateway,
  phone,
}) => {
  await phone.press('CandidateSignIn');
  await phone.signInAtProvider(people.candidate);
  await phone.press('AgreeButton');
  await phone.press('letsget_Button');
  await expect.poll(() => gateway.push.isRegistered(people.candidate)).toBe(true);

  // Set before the feedback is sent, so that it stays unsent and the notice appears.
  gateway.faults.fail('/api/feedback');
  await phone.press(/Give feedback$/);
  await phone.press('9');
  await phone.press('Submit feedback');
  await phone.press('GoBackHome');
  await phone.sees('unsentNotice');

  // Moved only after the notice has been seen, so that the sign-out meets both conditions at once.
  gateway.onboarding.moveOrientation(-3);
  await phone.press('associateLoginButton');
  await phone.sees('leavingDialog');
  await phone.press('primary-button');
  await phone.sees('retryButton');
});
