/*
 * Drives the home, Me and inbox tabs in a browser against a gateway that each journey has to
 * itself, and checks what is on the screen, what was requested and what the gateway has recorded.
 * Faults that must meet the first load are set before `app.open()`, because the app starts asking
 * from then on. `hold` and `fail` give back a function that ends the fault, so a journey can see
 * the broken state first and the recovery after it. Pictures are taken along the way, but the
 * expectations alone decide the result.
 */
import { findPerson, type Gateway, type Person } from '@velmora/gateway';
import { type App, expect, people, stores, test } from './support';
import { stroke } from './support/touch';

// `stroke` sends touch events, which the pull on the home tab needs. The setting holds for the
// Spanish journeys below too.
test.use({ hasTouch: true });

/**
 * Takes the login without its ending: `praman1` is looked up as `praman1.s00100`.
 */
const staff = (login: string) => findPerson(`${login}.s00100`) as Person;
/**
 * Searches inside the inbox tab only. `toBeHidden` on it passes both when the badge is invisible
 * and when there is none in the page.
 */
const badge = (app: App) => app.page.getByTestId('inbox').getByTestId('badge');
/**
 * Reads the gateway's record rather than the screen, so it tells whether reading a message has
 * reached the service.
 */
const unreadOf = (gateway: Gateway, person: Person) =>
  gateway.company.messages.of(person).filter(({ metaData }) => !metaData.readInd);

async function lookAt(app: App, testId: string, name: string) {
  // Scrolls even when `look` takes no picture, so the call waits for a visible element with this
  // test id and fails if none comes.
  await app.element(testId).evaluate(element => element.scrollIntoView());
  await app.look(name);
}

/** Gives all the code that the page has downloaded since. */
function watchScripts({ page }: App) {
  const addresses = new Set<string>();
  // Only requests made after this call are noted, so it must come before `app.open()`. An address
  // with anything after `.js`, such as a query, is passed over.
  page.on('request', request => request.url().endsWith('.js') && addresses.add(request.url()));
  // The scripts are fetched again from the test's process, which the page's listener does not see.
  // The set is never emptied, so a later call gives the earlier scripts as well; a check that some
  // code is absent has to come before the step that loads it.
  return async () => (await Promise.all([...addresses].map(async url => (await fetch(url)).text()))).join();
}

function postTimeOffAnswers(gateway: Gateway, person: Person) {
  const answer = { component: 'torWidget', quiet: true } as const;
  const { messages } = gateway.company;
  messages.post(person, { ...answer, title: 'Your time off on Dec 24 was rejected', text: 'No Coverage' });
  messages.post(person, { ...answer, title: 'Your time off on Dec 30 was approved', read: true });
}

async function setTime(app: App, gateway: Gateway, time: string) {
  // The gateway and the page must agree on the time, or they would disagree on what today is.
  // Callers do this before `app.open()`, so the app starts with the right day.
  gateway.clock.set(time);
  await app.page.clock.setSystemTime(time);
}

/** This year, on a day such as "03-02". */
const afternoonOf = (day = '03-02') => `${new Date().getFullYear()}-${day}T20:02:00Z`;

test('an hourly associate can clock in while slower widgets load, and then sees the team’s metrics', async ({
  app,
  gateway,
}) => {
  gateway.wifi.store = stores.supercenter;
  // The anniversaries stay unanswered until `release()`, which keeps their card loading while the
  // clock-in button is checked.
  const release = gateway.faults.hold('/anniversaries/');
  const downloaded = watchScripts(app);
  await app.open();
  await app.signIn(people.hourly);

  await expect(app.text('Hey there, Ana!')).toBeVisible();
  await expect(app.button('Clock in')).toBeEnabled();
  await app.look('home');
  await lookAt(app, 'anniversaryCard', 'celebrations-loading');
  // These two look at a single moment and do not wait. They mean something because the greeting
  // and the button above have already shown that the home tab is up.
  expect(gateway.requests('/summary/')).toEqual([]);
  expect(gateway.requests(/MetricsWidget|CelebrationListScreen|MeMiniApp|InboxMiniApp/)).toEqual([]);
  // A card's request, a card's text and a layout.
  expect(await downloaded()).not.toMatch(/first-time-pick|TW vs\. LW|stockingLayout/);
  release();

  // The punch is made at the gateway and not with the app's button, so the metrics can appear only
  // if the app learns of it by itself.
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  await expect(app.text('Stocking metrics')).toBeVisible();
  await expect(app.element('zraCard')).toContainText('ZRA top 25 items on watch');
  expect(gateway.requests(/MetricsWidget/)).toHaveLength(1);
  // The counterpart of the check before the punch: it proves that this text really occurs in the
  // metrics' code, so its absence earlier was no accident of spelling.
  expect(await downloaded()).toContain('first-time-pick');
  await lookAt(app, 'layoutTitle', 'stocking');
});

test('the clock card works while the other widgets’ code, the metrics and the inbox hang', async ({
  app,
  gateway,
  page,
}) => {
  await setTime(app, gateway, '2027-03-02T09:00:00-06:00');
  gateway.time.setSchedule(people.hourly, [{ start: '2027-03-02 09:00', end: '2027-03-02 17:00' }]);
  const hanging: string[] = [];
  // The handler neither continues, answers nor aborts a request, so each one that matches hangs
  // until the end. The first half of the pattern takes built scripts, such as
  // `DashboardCard-x1.js`, and the second takes calls to services.
  await page.route(
    /(DashboardCard|HomeHealthCard|SurveySaysCard|MetricsWidget|CelebrationCard)-\w+\.js|\/(metrics|zelq-anniversary|systems-inbox)\//,
    route => void hanging.push(route.request().url()),
  );
  await app.open();
  await app.standAt(stores.supercenter);
  await app.signIn(people.hourly);

  await expect(app.button('Clock in')).toBeEnabled();
  await app.look('others-hanging');
  await app.press('Clock in');
  await app.press('Confirm');

  await expect(app.text('Clocked in')).toBeVisible();
  // Guards the pattern above: if the built files were named differently, nothing would hang and
  // the journey would pass without testing anything.
  expect(hanging.join()).toMatch(/DashboardCard/);
  await expect(app.element('anniversaryCard')).toBeHidden();
});

test('a day without a truck says so', async ({ app, gateway }) => {
  // An empty list is a successful answer, so this asks for the card's empty state and not for its
  // error.
  gateway.faults.lie('/truck-freight/summary', []);
  await app.open();
  await app.signIn(people.manager);

  await expect(app.text('No freight scheduled today')).toBeVisible();
  await lookAt(app, 'ntcCard', 'no-freight');
});

test('a manager’s failing metric fails alone; a pull reloads all, past the cache', async ({
  app,
  gateway,
}) => {
  await setTime(app, gateway, afternoonOf());
  const mend = gateway.faults.fail('/first-time-pick/');
  await app.open();
  await app.signIn(people.manager);

  await expect(app.element('salesCurrency')).toHaveText(/^\$\d+\.\dk$/);
  await expect(app.element('ftpErrorCard')).toContainText('Unable to load.');
  await lookAt(app, 'layoutTitle', 'one-failing');
  await lookAt(app, 'customerExpCard', 'more-cards');
  // The fault has to end before Retry is pressed, or the new request would fail like the first.
  mend();
  await app.element('ftpError').getByText('Retry').click();
  await expect(app.element('ftpPercentage')).toHaveText(/%$/);

  const asked = () => ['/sales/summary', '/anniversaries/'].map(part => gateway.requests(part).length);
  // Counts taken before the pull. If they are 2 and 1, the last expectation waits for 3 and 2: one
  // new request for each, so neither was spared by a cache.
  const before = asked();
  // Holding one answer keeps the refresh going long enough to see its indicator and take a
  // picture.
  const release = gateway.faults.hold('/anniversaries/');
  // Also brings the page back up from the cards pictured above, as a pull has to start at the top.
  await lookAt(app, 'Home.Greeting', 'manager');
  await stroke(app.element('Home.Greeting'), { down: 200 });
  await expect(app.element('homeRefreshing')).toBeVisible();
  await app.look('refreshing');
  release();
  // The `pm` relies on the afternoon set at the start; with the real clock this would depend on
  // the hour of the run.
  await expect(app.text(/^Last updated, today at \d+:\d\dpm$/)).toBeVisible();
  await expect(app.element('homeRefreshing')).toBeHidden();
  await app.look('refreshed');
  await expect.poll(asked).toEqual(before.map(count => count + 1));
});

test('when all metrics and the celebrations fail, each can be tried again', async ({ app, gateway }) => {
  await setTime(app, gateway, afternoonOf());
  const mends = [gateway.faults.fail('/summary/'), gateway.faults.fail('/anniversaries/')];
  await app.open();
  await app.signIn(people.salaried);

  await expect(app.text('Unable to load Store metrics data.')).toBeVisible();
  await lookAt(app, 'layoutTitle', 'all-failing');
  // Both faults end first, yet each part still needs its own Retry: the card and the metrics are
  // loaded apart.
  for (const mend of mends) mend();
  await app.element('anniversaryCard').getByText('Retry').click();
  await app.element('layoutConfig').getByText('Retry').click();

  await expect(app.element('fppBakeryTitle')).toHaveText("Today's Bakery");
  await expect(app.text('Retry')).toBeHidden();
  await lookAt(app, 'layoutTitle', 'coach');
});

test('a birthday is celebrated in the greeting, on the card and in the list', async ({ app, gateway }) => {
  const priya = staff('praman1');
  // The birthday goes in as month and day: in 2027, `05-09` would give `2027-05-09T20:02:00Z`.
  await setTime(app, gateway, afternoonOf(priya.birthday));
  await app.open();
  await app.signIn(priya);

  await expect(app.text('Happy birthday, Priya!')).toBeVisible();
  await app.look('birthday');
  // The texts of neighbouring elements are joined with nothing between them, hence no space before
  // the name. The list below is matched in the same way.
  await expect(app.element('anniversaryCard')).toContainText("Today's birthdaysPriya Raman");
  await lookAt(app, 'anniversaryCard', 'card');

  await app.element('anniversaryCard').getByRole('button').click();
  await expect(app.element('birthdayList')).toContainText('Priya RamanCashier');
  await app.look('list');
  await app.element('birthdayList').evaluate(list => list.scrollBy(0, 119));
  await app.look('collapsed');
  await app.page.getByRole('tab', { name: 'Anniversaries' }).click();
  // The other list must take over the offset: the 119 pixels scrolled under birthdays are expected
  // here without any scrolling of its own. Polled, as the offset may be set only after the tab has
  // changed.
  await expect.poll(() => app.element('anniversaryList').evaluate(list => list.scrollTop)).toBe(119);
  await app.look('anniversaries');
  await app.press('Back');
  await expect(app.element('birthdayList')).toBeHidden();
});

test('Me shows the associate and their store, and copies their number', async ({ app, page }) => {
  // A list given here replaces the default one, so the usual two are repeated. Reading the
  // clipboard is needed for the last expectation.
  await app.open({ permissions: ['geolocation', 'notifications', 'clipboard-read', 'clipboard-write'] });
  await app.signIn(people.hourly);
  await app.element('me').click();

  await expect(app.text('Hired: April 12, 2021')).toBeVisible();
  await expect(app.element('StorePhoneNumber')).toHaveText('(309) 555-0100');
  await app.element('copyQin').click();
  await expect(app.text('QIN number copied')).toBeVisible();
  await app.look('me');
  await app.element('StorePhoneNumber').evaluate(element => element.scrollIntoView());
  await app.look('me-below');
  // The message on the screen only claims that the number was copied; this reads what the
  // clipboard holds.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(people.hourly.qin);
});

test('a push raises the badge, and its message is opened and read', async ({ app, gateway }) => {
  const person = people.salaried;
  await app.open();
  await app.signIn(person);
  await expect(badge(app)).toBeVisible();
  await app.element('inbox').click();
  await expect(app.text('Team meeting on Friday')).toBeVisible();
  // The visit to the inbox clears the badge, so when it shows again below, the new message must be
  // the cause.
  await app.element('home').click();
  await expect(badge(app)).toBeHidden();

  // A message posted before the device is registered could not reach it as a push, so this wait
  // must come first.
  await expect.poll(() => gateway.push.isRegistered(person)).toBe(true);
  gateway.company.messages.post(person, { title: 'The truck is early', text: 'Come to the dock at 2:00.' });
  await expect(badge(app)).toBeVisible();
  await app.element('inbox').click();
  await expect(app.element('inbox-unread-message')).toBeVisible();
  await app.look('unread');
  await app.text('The truck is early').click();

  await expect(app.element('inbox-unread-message')).toBeHidden();
  await expect(badge(app)).toBeHidden();
  expect(unreadOf(gateway, person)).toEqual([]);
});

test('a notification pressed while the app is away leads to the inbox, from any screen', async ({
  app,
  gateway,
  page,
}) => {
  // A test cannot press a notification of the system. Instead, whatever handler the app assigns to
  // `onclick` is kept on `window`, to be called later. An init script runs before the page's own
  // code, so it has to be added before `app.open()`.
  await page.addInitScript(() => {
    Object.defineProperty(Notification.prototype, 'onclick', {
      set: (press: () => void) => Object.assign(window, { pressNotification: press }),
    });
  });
  const setVisibility = (value: string) =>
    page.evaluate(state => {
      // `configurable` lets the second call define the property again; without it, going back to
      // `visible` would throw. The event is sent by hand, since overriding the value fires none.
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, value);
  await app.open();
  await app.signIn(people.salaried);
  await app.chooseInMenu('Settings');
  await expect.poll(() => gateway.push.isRegistered(people.salaried)).toBe(true);

  await setVisibility('hidden');
  gateway.company.messages.post(people.salaried, { title: 'The truck is early' });
  // The handler exists once the app has created its notification, so this waits for the push to
  // arrive while the app seems hidden.
  await page.waitForFunction('window.pressNotification !== undefined');
  await setVisibility('visible');
  await page.evaluate('pressNotification()');

  await expect(app.text('The truck is early')).toBeVisible();
});

test('without the right to notify, the inbox still lists, and its banner goes once that is given', async ({
  app,
  gateway,
  page,
}) => {
  postTimeOffAnswers(gateway, people.salaried);
  await app.open({ permissions: ['geolocation'] });
  await app.signIn(people.salaried);
  await app.element('inbox').click();

  await expect(app.text('Your time off on Dec 24 was rejected')).toBeVisible();
  await expect(app.button('Update device settings')).toBeVisible();
  await app.look('banner-and-time-off');

  // Nothing is pressed or restarted after this, so the banner has to notice the new permission by
  // itself.
  await page.context().grantPermissions(['geolocation', 'notifications']);
  await expect(app.button('Update device settings')).toBeHidden();
});

test('a swap answered from the inbox does not come back, even from a service that lags', async ({
  app,
  gateway,
  page,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  // Waiting starts before the press, or a quick answer could be missed.
  const listed = page.waitForResponse(/inbox\/v1\/messages$/);
  await app.element('inbox').click();
  // Repeats the first real answer from now on. The service therefore still lists the swap after it
  // has been rejected, and only the app can keep it off the screen.
  gateway.faults.lie(/inbox\/v1\/messages$/, await (await listed).json());
  const request = app.text(/^Swap shifts with/);
  await expect(request).toBeVisible();
  await expect(app.button('Got it')).toBeVisible();
  await app.look('coach-mark');
  await app.press('Got it');
  await app.look('tiles');

  await request.click();
  await app.press('Reject');
  await expect(app.text('Schedule updates')).toBeVisible();
  await expect(request).toBeHidden();

  const before = gateway.requests('/inbox/v1/messages').length;
  await app.restartAndUnlock();
  await app.element('inbox').click();
  // More than one further request is needed: with 5 before, it passes at 7 and not at 6. So the
  // stale list has been asked for again before the swap is looked for.
  await expect.poll(() => gateway.requests('/inbox/v1/messages').length).toBeGreaterThan(before + 1);
  await expect(app.element('inboxList').getByRole('progressbar')).toBeHidden();
  // Shows that the list has been filled; in an empty one the swap would be hidden too.
  await expect(app.text('Team meeting on Friday')).toBeVisible();
  await expect(request).toBeHidden();
});

test('after a change of hands no tab holds anything of the first person', async ({ app, gateway, page }) => {
  gateway.company.messages.post(people.manager, { title: 'For Grace alone', quiet: true });
  await app.open();
  await app.signIn(people.manager);
  // The first person's data must really have been on the screen, or finding none of it later would
  // prove nothing.
  await expect(app.element('ntcCard')).toBeVisible();
  await app.element('me').click();
  await expect(app.text('Store Manager')).toBeVisible();
  await expect(app.element('viewFullSchedule')).toBeHidden();
  await app.element('inbox').click();
  await expect(app.text('For Grace alone')).toBeVisible();
  await app.signOut();

  // The second person's messages fail to load, so anything left over from the first would have
  // nothing to replace it and would show.
  gateway.faults.fail('/inbox/v1/messages');
  await app.signIn(people.salaried);
  await expect(app.element('fppBakeryCard')).toBeVisible();
  await app.element('me').click();
  await expect(app.text('Dev Patel')).toBeVisible();
  await app.element('inbox').click();
  await expect(app.text('Could not load new schedule updates')).toBeVisible();
  await app.look('inbox-failed');

  await expect(badge(app)).toBeHidden();
  // Unlike `app.text`, this does not filter by visibility, so it also finds what remains in
  // screens lying below the top one.
  await expect(page.getByText(/For Grace alone|Hey there, Grace|210000106|NTCs/)).toHaveCount(0);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/For Grace alone|ntcCard/);
  expect(gateway.requests('/inbox/v1/messages').filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('an inbox of 500 messages renders only the rows near the screen', async ({ app, gateway, page }) => {
  for (let number = 1; number <= 500; number++) {
    // Each message is one second older than the one before: number 1 is the newest and number 500
    // is 500 seconds old.
    const time = gateway.clock.now() - number * 1000;
    gateway.company.messages.post(people.salaried, {
      title: `Message ${number}`,
      text: 'Short.',
      time,
      quiet: true,
    });
  }
  await app.open();
  await app.signIn(people.salaried);
  await app.element('inbox').click();
  await expect(app.text('Message 1')).toBeVisible();

  await expect(async () => {
    // Every failed round scrolls another 2000 pixels, so the loop goes on until rows further down
    // have been drawn.
    await app.element('inboxList').evaluate(list => list.scrollBy(0, 2000));
    await expect(app.text('Message 20')).toBeHidden({ timeout: 200 });
    // Three digits mean message 100 or later. Without this, a list that went blank while scrolling
    // would pass, as message 20 is hidden there too.
    expect(await page.getByText(/^Message \d{3}$/).count()).toBeGreaterThan(0);
  }).toPass({ intervals: [100] });
  expect(await page.getByTestId('inboxRow').count()).toBeLessThan(100);
});

test.describe('on a small Spanish device', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 640 } });

  test('a long name fits every tab', async ({ app, gateway }) => {
    const person = people.otherStore;
    // The greeting depends on this day. The year is the current one, so the expectation below
    // leaves the number of years open.
    await setTime(app, gateway, afternoonOf('04-13'));
    gateway.faults.lie('/inbox/v1/messages', {});
    gateway.faults.fail('/first-time-pick/');
    // Already clocked in when the app opens, so the metrics are there to be pictured, with one of
    // them failing.
    gateway.time.punchAtStoreClock(person, 'clockIn');
    await app.open();
    await app.signIn(person);

    await expect(app.text(/^¡Feliz aniversario de \d+ años, Maximiliana!$/)).toBeVisible();
    await app.look('es-home');
    await lookAt(app, 'layoutTitle', 'es-metrics');
    await lookAt(app, 'anniversaryCard', 'es-card');
    await app.element('anniversaryCard').getByRole('button').click();
    await app.look('es-list');
    await app.element('birthdayList').evaluate(list => list.scrollBy(0, 119));
    await app.look('es-collapsed');
    await app.press('Atrás');
    await app.element('me').click();
    await expect(app.text('Mi tienda')).toBeVisible();
    await app.look('es-me');
    await app.element('inbox').click();
    await expect(app.text('You are all caught up!')).toBeVisible();
    await app.look('es-inbox');
  });

  test('the banner, a failure and every kind of tile fit the inbox', async ({ app, gateway }) => {
    // Her first messages hold a swap, a change of schedule and two answers about time off.
    gateway.faults.lie('/truck-freight/summary', []);
    gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
    // Leaving out notifications is what brings up the banner in the inbox.
    await app.open({ permissions: ['geolocation'] });
    await app.signIn(people.hourly);
    await lookAt(app, 'truckFreightListEmptyTitle', 'es-no-freight');
    await app.element('inbox').click();
    await app.press('Entendido');
    await app.look('es-tiles');
    await app.element('inboxList').evaluate(list => list.scrollBy(0, 450));
    await app.look('es-tiles-below');

    // Set only after the first list has loaded. Leaving the inbox and coming back asks again, and
    // the failure must then show together with the messages that were already there.
    gateway.faults.fail('/inbox/v1/messages');
    await app.element('inboxList').evaluate(list => list.scrollTo(0, 0));
    await app.element('home').click();
    await app.element('inbox').click();

    await expect(app.text('Could not load new schedule updates')).toBeVisible();
    await expect(app.text(/^Your time off on .* was approved$/)).toBeVisible();
    await app.look('es-failed');
  });
});
