/*
 * Runs several handhelds against one gateway and checks who hears whom, who is reachable, and what
 * the screens say. The newHandheld fixture opens each app in a browser context of its own and
 * collects page errors, which fail the test at the end. A typical test puts people at work in
 * groups with atWork, brings them on air one by one with onAir, and then lets them speak through
 * talk. Sound is judged by a test tone in place of a real voice: expectTone waits for it, and
 * takeSounds reads what a handheld has played. Readings of takeSounds build on each other, so a
 * leftover has to be cleared before silence can be asserted.
 */
import type { BrowserContext } from '@playwright/test';
import type { Gateway, Person } from '@velmora/gateway';
import { test as base, expect, people, stores } from './support';
import { expectAccessible } from './support/accessibility';
import { Handheld, toneMicrophoneFlags } from './support/walkie';

const { hourly: ana, colleague: ben, salaried: dev, manager: grace, otherStore } = people;
const FRONT_END = 2;
const STOCKING = 3;
const MINUTE = 60_000;

type NewHandheld = (options?: { isNew?: boolean }) => Promise<Handheld>;

const test = base.extend<{ newHandheld: NewHandheld }>({
  // Appends to the arguments already configured rather than replacing them, so flags set elsewhere
  // survive.
  launchOptions: ({ launchOptions }, use) =>
    use({ ...launchOptions, args: [...(launchOptions.args ?? []), ...toneMicrophoneFlags()] }),

  newHandheld: async ({ browser, gateway, viewport, locale, timezoneId }, use) => {
    // Both lists belong to one test: the contexts are closed after it, and the crashes are
    // gathered from all its handhelds.
    const contexts: BrowserContext[] = [];
    const crashes: string[] = [];
    // The PIN prompt has journeys of its own.
    gateway.remoteConfig.change('core', { inactivityTimeMs: 24 * 60 * MINUTE });
    // On a busy machine, the steps of one hold can take longer than a talk may.
    gateway.remoteConfig.change('ptt', { maxPttMessageLength: 300 });
    await use(async options => {
      // A separate context gives each handheld its own storage and permissions, so several people
      // can be signed in side by side and one can lose the microphone alone.
      const context = await browser.newContext({ viewport, locale, timezoneId, hasTouch: true });
      contexts.push(context);
      const page = await context.newPage();
      page.on('pageerror', error => crashes.push(error.stack ?? error.message));
      return Handheld.open(page, gateway, options);
    });
    // Closing comes first, so an error thrown while the pages shut down is still in the list when
    // it is compared. A test whose steps all passed fails here if a page threw.
    await Promise.all(contexts.map(context => context.close()));
    expect(crashes).toEqual([]);
  },
});

// Up to four apps share one browser.
test.use({ actionTimeout: 60_000 });
// Ten minutes per test, in keeping with the long action timeout above.
test.describe.configure({ timeout: 600_000 });

/**
 * Hourly people are clocked in five minutes before the gateway's present time; for others no punch
 * is made and just the groups are set. The tests call it before the person's app starts, so the
 * app finds the shift and the groups on its first load.
 */
function atWork(gateway: Gateway, person: Person, ...groups: number[]) {
  if (person.payType === 'H')
    gateway.time.punchAtStoreClock(person, 'clockIn', gateway.clock.now() - 5 * MINUTE);
  gateway.walkie.setGroups(person, groups);
}

/** One after the other: apps that start at once on a busy machine hold each other up for too long. */
async function onAir(newHandheld: NewHandheld, person: Person) {
  const handheld = await newHandheld();
  await handheld.goOnAir(person);
  return handheld;
}

/** Holds the button of the open dialog until all listeners have heard the tone, and they until it is over. */
async function talk(speaker: Handheld, ...listeners: Handheld[]) {
  // The button stays down until each listener has reported the tone, so a slow listener prolongs
  // the talk instead of missing it.
  await speaker.hold('talkButton', () => Promise.all(listeners.map(listener => listener.expectTone())));
  // Letting go must also close the microphone, which may take a moment, hence the poll.
  await expect.poll(() => speaker.isMicrophoneOpen()).toBe(false);
  // Reads every half second until a reading is 0. Without this, the tail of one talk could be
  // taken for sound of the next, and a later check for silence would fail.
  for (const listener of listeners)
    await expect.poll(() => listener.takeSounds(), { intervals: [500] }).toBe(0);
}

test('a talk is heard by the person, the group or the store, and by nobody else', async ({
  gateway,
  newHandheld,
}) => {
  atWork(gateway, ana, FRONT_END);
  atWork(gateway, ben, STOCKING);
  atWork(gateway, dev, FRONT_END);
  // Same group number as Ana and Dev, but in another store: the number alone must not carry a talk
  // across stores.
  atWork(gateway, otherStore, FRONT_END);
  const anas = await onAir(newHandheld, ana);
  const bens = await onAir(newHandheld, ben);
  const devs = await onAir(newHandheld, dev);
  const elsewhere = await onAir(newHandheld, otherStore);
  await elsewhere.look('alone in the store');

  // Ben leaves the team screen, so the call has to reach him on the home screen.
  await bens.element('home').click();
  await anas.press('Talk: Ben Okafor');
  await anas.look('talk dialog');
  // The checks run while Ana still holds the button, since the busy label, the answer button and
  // the disabled talk button are states of a talk in progress.
  await anas.hold('talkButton', async () => {
    await bens.expectTone();
    await expect(devs.button('Busy: Ana Reyes')).toBeVisible();
    await anas.look('talking');
    await bens.look('called at home');
    await bens.press('Answer Ana R.');
    await expect(bens.button('Ana is talking')).toBeDisabled();
    await bens.look('hearing');
  });
  // Ben replies from the dialog that answering opened, without choosing Ana himself.
  await talk(bens, anas);
  // The result is dropped on purpose: this empties Ben's count, so the 0 expected after the group
  // talk covers that talk alone.
  await bens.takeSounds();
  // Dev shares a group with Ana, yet must have heard nothing of the two talks between her and Ben.
  expect(await devs.takeSounds()).toBe(0);
  await anas.press('Close');
  await bens.press('Close');

  await anas.press('Talk: Front End');
  await talk(anas, devs);
  expect(await bens.takeSounds()).toBe(0);
  await anas.press('Close');
  await devs.press('Recent calls');
  await expect(devs.text('Ana R. contacted Front End group')).toBeVisible();
  await devs.look('recent calls');

  await devs.walkieSwitch.click();
  await devs.look('switching off');
  await devs.press('Got It');
  await expect(devs.text('Your walkie-talkie is off')).toBeVisible();
  // Once Dev is off the air, Ana's roster offers him a message where it offered a talk before.
  await expect(anas.button('Leave message: Dev Patel')).toBeVisible();

  await anas.press('Show all groups');
  await anas.press('Talk: Talk to All');
  await anas.look('whole store');
  // Talking to the whole store has to be confirmed before the talk button can be held.
  await anas.press('Yes');
  await talk(anas, bens);
  // Dev is in the store and in a group, but his walkie-talkie is switched off, so even a talk to
  // everyone passes him by.
  expect(await devs.takeSounds()).toBe(0);
  expect(await elsewhere.takeSounds()).toBe(0);

  // The switch position has to outlast a restart of the app.
  await devs.restartAndUnlock();
  await devs.openTeam();
  await expect(devs.text('Walkie-talkie off')).toBeVisible();
});

test('a voice message is recorded, sent at the second try, and played', async ({ gateway, newHandheld }) => {
  atWork(gateway, ana, FRONT_END);
  atWork(gateway, ben, FRONT_END);
  // Ben has no app running yet, so Ana is offered a message to him and not a talk.
  const anas = await onAir(newHandheld, ana);

  await anas.press('Leave message: Ben Okafor');
  await anas.look('recorder');
  await anas.hold('recordButton', async () => {
    await expect(anas.button('Release to end')).toBeVisible();
    await anas.look('recording');
    // Gives the recording a few seconds of length, which the slider check near the end depends on.
    await anas.page.waitForTimeout(4000);
  });
  await anas.press('Play');
  await anas.expectTone();
  // Ana hears her own recording here; the microphone must be closed again, or the tone could not
  // be told from a live one.
  expect(await anas.isMicrophoneOpen()).toBe(false);

  const mend = gateway.faults.fail('/azure/');
  await anas.press('Send message');
  await anas.look('sending');
  await expect(anas.text('Voice message failed to send.')).toBeVisible();
  await anas.look('not sent');
  // It slides up from below.
  await expect
    .poll(async () => {
      // The lower edge of the toast must be at or above the upper edge of the play button: a toast
      // at 500 with a height of 60 passes if the button starts at 560 or below. A missing box
      // counts as not there yet and the poll goes on.
      const toast = await anas.element('vmTransmissionFailure').boundingBox();
      const playButton = await anas.button('Play').boundingBox();
      return !!toast && !!playButton && toast.y + toast.height <= playButton.y;
    })
    .toBe(true);
  mend();
  // The signed address has expired meanwhile.
  gateway.clock.advance(61 * MINUTE);
  await anas.press('Send message');
  await expect(anas.text('Voice message has been sent!')).toBeVisible();

  // Ben's app starts after the message was sent, so the message has to be waiting for him rather
  // than arrive live.
  const bens = await onAir(newHandheld, ben);
  await expect(bens.element('myTeam')).toContainText('1');
  await bens.press(/^Messages\s\(1\)$/);
  await bens.look('messages');
  await expectAccessible(bens.page);
  await bens.press('Play');
  await bens.expectTone();
  await expect(bens.button('Messages')).toBeVisible();
  await expect(bens.text('0:00')).toBeVisible();
  // The array is compared with its length, so the failed first try must not have left a second
  // message behind.
  expect(gateway.walkie.voiceMessagesFor(ben)).toMatchObject([{ fromUser: 'areyes', isRead: true }]);

  // A click lands in the middle of the slider; with about four seconds recorded, the position
  // moves to roughly 0:02.
  await bens.page.getByRole('slider').click();
  await expect(bens.text(/^0:0[1-9]$/)).toBeVisible();

  // Evaluated as text inside the page, where it lists the file names in the origin's private
  // storage. A missing folder would reject, so after signing out the folder must still exist and
  // be empty.
  const storedFiles = `navigator.storage.getDirectory().then(root => root.getDirectoryHandle('ptt-audios'))
    .then(folder => Array.fromAsync(folder.keys()))`;
  expect(await bens.page.evaluate(storedFiles)).toHaveLength(1);
  await bens.signOut();
  await expect.poll(() => bens.page.evaluate(storedFiles)).toEqual([]);
});

test('a whole day: clocked out, in, out and in again, then in other hands', async ({
  gateway,
  newHandheld,
}) => {
  // Returns the poll itself, not a promise; the caller adds the matcher, as in
  // presenceOf(ana).toBe('Online').
  const presenceOf = (person: Person) => expect.poll(() => gateway.walkie.presenceOf(person).status);
  function punch(kind: 'clockIn' | 'clockOut') {
    // Moves the clock first, so that successive punches lie two minutes apart and keep a clear
    // order.
    gateway.clock.advance(2 * MINUTE);
    gateway.time.punchAtStoreClock(ana, kind);
  }
  gateway.wifi.store = stores.supercenter;
  atWork(gateway, dev, FRONT_END);
  atWork(gateway, ben, STOCKING);
  const devs = await onAir(newHandheld, dev);
  // Ana gets no atWork call: she starts this handheld without a punch or a group, which is what
  // leads to the time clock notice and then the onboarding.
  const shared = await newHandheld({ isNew: true });
  await shared.standAt(stores.supercenter);

  await shared.signIn(ana);
  await shared.openTeam();
  await expect(shared.text('View time clock')).toBeVisible();
  await shared.look('clocked out');
  expect(gateway.walkie.presenceOf(ana).status).toBe('Offline');

  // The punch is made at the store clock while the team screen is open; the screen has to follow
  // without a press.
  punch('clockIn');
  await expect(shared.button('Get started')).toBeVisible();
  await shared.look('onboarding');
  await shared.press('Get started');
  await shared.press('Join');
  // Joining with nothing ticked is refused, and the picker stays open for the next step.
  await expect(shared.text('You must join at least one group.')).toBeVisible();
  await shared.look('picker');
  await shared.page.getByRole('checkbox', { name: 'Front End' }).click();
  await shared.press('Join');
  await expect(shared.text('Turn off walkie-talkie with this toggle')).toBeVisible();
  await shared.look('spotlight');
  await shared.press('Got it');

  await devs.press('Talk: Front End');
  // The first talk she receives is what brings up the second hint, about the floating button.
  await talk(devs, shared);
  await expect(shared.text(/^Tap this walkie shortcut/)).toBeVisible();
  await shared.look('spotlight on the floating button');
  await shared.press('Got it');
  await devs.press('Close');

  punch('clockOut');
  await expect(shared.text('View time clock')).toBeVisible();
  await presenceOf(ana).toBe('Offline');
  await shared.look('clocked out again');

  punch('clockIn');
  await presenceOf(ana).toBe('Online');
  // Back on the clock, she can talk straight away: the onboarding and the choice of groups are not
  // asked for again.
  await shared.press('Talk: Dev Patel');
  await talk(shared, devs);
  await shared.press('Close');
  await devs.press('Talk: Ana Reyes');
  await talk(devs, shared);
  await devs.press('Close');

  await shared.signOut();
  await presenceOf(ana).toBe('Offline');
  await shared.authenticate(ben);
  await expect(shared.element(/^(AgreeButton|createPIN)$/)).toBeVisible();
  // Ben is clocked in and has authenticated, but he must not count as reachable while the first
  // prompts are still open.
  expect(gateway.walkie.presenceOf(ben).status).toBe('Offline');
  await shared.passPrompts();
  await shared.dismissWhatsNew();
  await shared.openTeam();
  await shared.press('Recent calls');
  // The list on the shared device must not show Ben the talks Ana had on it.
  await expect(shared.text("You don't have any recent calls")).toBeVisible();
  await devs.press('Talk: Ben Okafor');
  await talk(devs, shared);
  // The recent calls are still open beneath, so the new talk has to appear in the list without
  // reloading it.
  await expect(shared.text('Dev P. contacted you')).toBeVisible();
});

test('a lost line and a refused microphone are said, and the line comes back', async ({
  gateway,
  newHandheld,
}) => {
  atWork(gateway, dev, FRONT_END);
  atWork(gateway, grace, FRONT_END);
  const devs = await onAir(newHandheld, dev);
  const graces = await onAir(newHandheld, grace);
  await devs.press('Talk: Front End');

  await devs.hold('talkButton', async () => {
    await graces.expectTone();
    // Set before the sockets are dropped; otherwise the app could reconnect at once and the notice
    // might never be seen.
    await devs.page.evaluate('window.socketsFail = true');
    gateway.dropSockets();
    await expect(devs.text(/^Not connected/)).toBeVisible();
    // The button is still held at this point, so it is the lost line and not the release that
    // closes the microphone.
    expect(await devs.isMicrophoneOpen()).toBe(false);
    await devs.look('line lost');
  });
  await devs.page.evaluate('window.socketsFail = false');
  await expect(devs.text(/^Not connected/)).toBeHidden();
  // The drop is not limited to Dev, so Grace's handheld has to be back as well before the next
  // talk.
  await expect(graces.walkieSwitch).toBeChecked();
  // Clears what she heard before the line broke, so that it does not count towards the talk below.
  await graces.takeSounds();
  await talk(devs, graces);

  // Clearing takes away everything granted to the context; geolocation is given back, which leaves
  // the microphone without a grant.
  await devs.page.context().clearPermissions();
  await devs.page.context().grantPermissions(['geolocation']);
  await devs.hold('talkButton', () => expect(devs.text(/^The microphone could not be opened/)).toBeVisible());
  await devs.look('no microphone');
});

test('the floating button lists the last talks, moves aside, covers no sheet, and is thrown away', async ({
  gateway,
  newHandheld,
}) => {
  atWork(gateway, dev, FRONT_END);
  atWork(gateway, grace, FRONT_END);
  const devs = await onAir(newHandheld, dev);
  const graces = await onAir(newHandheld, grace);
  const button = graces.element('walkieFab');
  // Drags in two legs with a stop at (200, 400). The optional callback runs at that stop, with the
  // mouse still down, so it can check what is visible just during a drag.
  async function dragTo(x: number, y: number, meanwhile?: () => Promise<unknown>) {
    await graces.button('Recent walkie calls').locator('svg').hover();
    await graces.page.mouse.down();
    await graces.page.mouse.move(200, 400, { steps: 30 });
    await meanwhile?.();
    await graces.page.mouse.move(x, y, { steps: 5 });
    await graces.page.mouse.up();
  }

  await devs.press('Talk: Front End');
  await talk(devs, graces);
  await graces.press('Roster');
  await expect(graces.text('Schedule status')).toBeVisible();
  await expect(button).toBeHidden();
  await graces.press('Close');

  await dragTo(60, 200);
  // Let go at x = 60, the button slides to the left edge and partly beyond it, which gives it a
  // negative x.
  await expect.poll(async () => (await button.boundingBox())?.x).toBeLessThan(0);
  await button.locator('svg').click();
  // The dot stands for a one-letter unit of time, so both "5s ago" and "1m ago" would match.
  await expect(graces.button(/^Front End Dev P\. \d+. ago$/)).toBeVisible();
  await graces.look('last talks');
  await button.locator('svg').click();

  // The trash can shows while the button is being dragged; letting go over it removes the button.
  await dragTo(195, 714, () => expect(graces.element('trashCan')).toBeVisible());
  await expect(button).toBeHidden();
  // Throwing it away is not final: the next incoming talk brings the button back.
  await devs.hold('talkButton', async () => {
    await expect(graces.button('Answer Front End Dev P.')).toBeVisible();
    await graces.look('back on the left');
  });
});

test('a push and a link open the talk dialog, whose button a finger can hold', async ({
  gateway,
  newHandheld,
}) => {
  atWork(gateway, dev, FRONT_END);
  const devs = await newHandheld();
  const heading = (name: string) => devs.page.getByRole('heading', { name });
  await devs.signIn(dev);

  // The push can reach the app once its registration is known to the gateway, so sending waits for
  // that.
  await expect.poll(() => gateway.push.isRegistered(dev)).toBe(true);
  gateway.push.send(dev, { customData: { category: 'pushtotalk', senderid: 'GNOWAK.s00100' } });
  await expect(heading('Grace Nowak')).toBeVisible();

  await expect(devs.text(/^Not connected/)).toBeHidden();
  // Playwright's own touchscreen offers a tap but no hold, so the touches are sent through the
  // DevTools protocol, which ties this test to Chromium.
  const screen = await devs.page.context().newCDPSession(devs.page);
  // Called without points, it sends an empty list, which is what the protocol requires for
  // touchEnd.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });
  // Hovering waits until the button is in view and has stopped moving; the touches after it use
  // fixed coordinates and would not wait.
  await devs.element('talkButton').hover();
  await touch('touchStart', { x: 195, y: 700 });
  await expect(devs.button('Release to end')).toBeVisible();
  // Long enough for a long press, and drifting.
  await devs.page.waitForTimeout(1500);
  // The finger drifts 20 pixels to the right and 40 up without lifting, and the talk must go on.
  await touch('touchMove', { x: 215, y: 660 });
  expect(await devs.isMicrophoneOpen()).toBe(true);
  await touch('touchEnd');
  await expect.poll(() => devs.isMicrophoneOpen()).toBe(false);

  // The userid of a conversation can also hold a group number: here it is "3", which opens
  // Stocking, whereas the push above named a person.
  await devs.page.goto(`${gateway.url}/#velmora://ptt/talk?conversation={"userid":"${STOCKING}"}`);
  await expect(heading('Stocking')).toBeVisible();
});

test.describe('in a store of 400', () => {
  test.use({ staffCount: 400 });

  test('only the rows near the screen are rendered', async ({ gateway, newHandheld }) => {
    atWork(gateway, dev, FRONT_END);
    const devs = await onAir(newHandheld, dev);
    const rows = devs.page.getByTestId('associateRow');
    // Places the mouse over the list, so that the wheel further down scrolls the list.
    await rows.first().hover();
    expect(await rows.count()).toBeLessThan(80);

    // Far more than the list is long, so it stops at the end, where the last names and the recent
    // calls button must both be on screen.
    await devs.page.mouse.wheel(0, 100_000);
    await expect(devs.text(/^Yolanda /)).toBeInViewport();
    await expect(devs.button('Recent calls')).toBeInViewport();
    expect(await rows.count()).toBeLessThan(80);
    await devs.look('end of the roster');
  });
});

// Registers the same journey once per device; the locale in the group title keeps the two apart in
// the results.
for (const device of [
  { locale: 'en-US', viewport: { width: 390, height: 844 } },
  { locale: 'es-MX', viewport: { width: 320, height: 568 } },
]) {
  test.describe(`in ${device.locale}`, () => {
    test.use(device);

    test('every screen can be reached after a failed start, and is accessible', async ({
      gateway,
      newHandheld,
    }) => {
      const app = await newHandheld({ isNew: true });
      // Wraps the accessibility check in a step named after the screen, so that a failure tells
      // which screen it came from.
      async function inspect(name: string) {
        await app.look(name);
        await test.step(name, () => expectAccessible(app.page, 10_000));
      }
      // The labels come in either language, so one pattern serves both runs; the anchors keep it
      // from matching longer labels.
      const gotIt = /^(Got it|Entendido)$/;
      const close = /^(Close|Cerrar)$/;

      // Set before signing in, so that the very first load of the groups fails and the banner
      // appears.
      const mend = gateway.faults.fail('/groups/graphql');
      await app.signIn(grace);
      await app.openTeam();
      await expect(app.element('linkButtonMessageBanner')).toBeVisible();
      await inspect('01 failed');
      mend();
      await app.element('linkButtonMessageBanner').click();
      await expect(app.element('getStartedButton')).toBeVisible();
      await inspect('02 onboarding');
      await app.element('getStartedButton').click();
      await app.page.getByRole('checkbox', { name: 'Food and Consumables' }).click();
      await inspect('03 picker');
      await app.press(/^(Join|Unirme)$/);
      await app.press(gotIt);
      await inspect('04 roster');

      await app.press(/^(Roster|Lista)$/);
      await inspect('05 filters');
      await app.press(/^(Clocked in|En turno)$/);
      await app.press(/^(Show all groups|Mostrar todos los grupos)$/);
      await inspect('06 groups');
      await app.press(/^Stocking/);
      await app.press(/^(Join|Unirme)$/);
      await expect(app.text(/^(Joined the|Te uniste)/)).toBeVisible();
      await inspect('07 group details');
      await app.press(/^(Talk to group|Hablar con el grupo)$/);
      await inspect('08 group talk');
      await app.press(/^(View all|Ver a todos).*/);
      await inspect('09 members');
      await app.press(close);
      await app.press(/^(Leave group|Salir del grupo)$/);
      // She joined two groups and left Stocking, so one remains. The poll waits for the gateway to
      // record it before the test goes back.
      await expect.poll(() => gateway.walkie.groupsOf(grace)).toHaveLength(1);
      await app.press(/^(Back|Atrás|Regresar|Volver)$/);

      await app.press(/^(Search|Buscar)$/);
      await app.page.getByRole('textbox').pressSequentially('ana re');
      // Matches the end of the label, whatever action and language stand before the name.
      await expect(app.button(/: Ana Reyes$/)).toBeVisible();
      await inspect('10 search');
      await app.press(/: Ana Reyes$/);
      await inspect('11 messages introduced');
      await app.element('vm_onboarding_confirm').click();
      await app.hold('recordButton', async () => {
        await expect(app.button(/^(Release to end|Suelta para terminar)$/)).toBeVisible();
        await app.look('12 recording');
        await app.page.waitForTimeout(1000);
      });
      await expect(app.button(/^(Send message|Enviar mensaje)$/)).toBeVisible();
      await inspect('13 recorded');
      // Closes the recorder without sending, then leaves the search, so that the messages screen
      // can be reached from the roster.
      await app.press(close);
      await app.press(/^(Cancel|Cancelar)$/);
      await app.press(/^(Messages|Mensajes)$/);
      await inspect('14 no messages');
    });
  });
}
