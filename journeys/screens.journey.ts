// Every main screen, in English at a phone's width and in Spanish at a small handheld's.
import type { Person } from '@velmora/gateway';
import { type App, expect, people, test } from './support';
import { findViolations } from './support/accessibility';

/**
 * A failure is noted and the test goes on, though it still counts as failed at the end.
 */
const softly = expect.configure({ soft: true });

/**
 * Handed to `test.use` whole, so the keys have to be Playwright's own option names.
 */
const DEVICES = [
  { locale: 'en-US', viewport: { width: 390, height: 844 } },
  { locale: 'es-MX', viewport: { width: 320, height: 568 } },
];

/** The way to a screen from the home tab, and a text or a test id that shows once it is there. */
type Row = readonly [name: string, open: (app: App) => Promise<unknown>, shows: RegExp | string];

/**
 * Presses the test ids one after the other. Each click waits for its element, so a later id may
 * belong to a screen that an earlier one opens: `me`, then `onTimeOffRequests`, then `torRequest`.
 */
const pressing =
  (...testIds: string[]) =>
  async (app: App) => {
    for (const testId of testIds) await app.element(testId).click();
  };
/**
 * The entries are matched by their text, so each pattern has to hold both languages.
 */
const inMenu = (entry: RegExp) => (app: App) => app.chooseInMenu(entry);

/**
 * Each way starts from home. A string in the last place is a test id and a pattern is a text,
 * which is how the test below tells them apart.
 */
const SCREENS: readonly { title: string; person: Person; rows: readonly Row[] }[] = [
  {
    title: 'the tabs and the assistant',
    person: people.salaried,
    rows: [
      ['home', pressing('home'), /^(Store metrics|Métricas.*)$/],
      ['me', pressing('me'), /^(Screen now|Iniciar evaluación|Evaluarme)$/],
      ['team', pressing('myTeam'), /^(Get started|Comenzar|Empezar)$/],
      ['inbox', pressing('inbox'), /^(Team meeting|Reunión de equipo)/],
      ['assistant', pressing('askDunmere'), 'WelcomeMessage'],
    ],
  },
  {
    title: 'time and schedule',
    person: people.hourly,
    rows: [
      ['today', pressing('ViewTimeClockLinkButton'), 'korvaniTimeValue'],
      [
        'punch-log',
        async app => {
          // The tab is taken by its place and not by its name, which differs by language. The
          // clock's value shows that the screen is there.
          await app.element('ViewTimeClockLinkButton').click();
          await expect(app.element('korvaniTimeValue')).toBeVisible();
          await app.page.getByRole('tab').last().click();
        },
        'weekHours',
      ],
      ['schedule', pressing('ViewScheduleButton'), 'weekHeader'],
      ['my-requests', pressing('me', 'onTimeOffRequests'), 'torRequest'],
      ['time-off', pressing('me', 'onTimeOffRequests', 'torRequest'), 'balance.pto'],
      ['health', app => app.press(/^(Screen now|Evaluarme)$/), /^(Submit|Enviar)$/],
    ],
  },
  {
    title: 'the side menu’s tools',
    person: people.manager,
    rows: [
      ['item-information', inMenu(/^(Item information|Información de artículos)$/), /^Scan items and more$/],
      ['exceptions', inMenu(/^Vantra$/), /(Welcome to|Bienvenido a) Vantra/],
      ['shelf-availability', inMenu(/^(Shelf availability|Disponibilidad en estantes)$/), /Dry Grocery/i],
      ['approvals', inMenu(/^(Manager approvals|Aprobaciones)$/), 'ma-total-approvals-value-0'],
      ['feedback', inMenu(/^(Give feedback|Dar opinión)$/), /problem/i],
      ['settings', inMenu(/^(Settings|Ajustes)$/), /^(App version|Versión)$/],
    ],
  },
];

async function inspect(app: App, name: string) {
  const spinners = app.page.getByRole('progressbar').filter({ visible: true });
  // A screen that is still loading would be checked without its content, so the spinners have to
  // go first.
  await softly(spinners, `${name} has loaded`).toHaveCount(0);
  await app.look(name);
  // Asked again until whatever is fading in has its colours. Soft, so that one run tells of every screen.
  await softly.poll(() => findViolations(app.page), { message: name, timeout: 15_000 }).toEqual([]);
}

// Two devices with three groups and the way in give eight tests.
for (const device of DEVICES) {
  test.describe(`in ${device.locale}`, () => {
    test.use(device);

    for (const { title, person, rows } of SCREENS) {
      test(`${title} are accessible`, async ({ app, gateway }) => {
        test.slow();
        // Hourly people are clocked in before the app opens, so that its first load already shows
        // them at work.
        if (person.payType === 'H') gateway.time.punchAtStoreClock(person, 'clockIn');
        await app.open();
        await app.signIn(person);
        for (const [name, open, shows] of rows) {
          await open(app);
          await expect.soft(typeof shows === 'string' ? app.element(shows) : app.text(shows)).toBeVisible();
          await inspect(app, name);
          // Brings the app back to home, where the next row starts, whatever this row has left
          // open.
          await app.restartAndUnlock();
        }
      });
    }

    test('the screens on the way in are accessible', async ({ app, gateway }) => {
      await app.open();
      // The button shows the short name of a language, so either may be there.
      await app.text(/^(EN|ES)$/).click();
      await expect(app.element('closeButton')).toBeVisible();
      await inspect(app, 'language');
      await app.element('closeButton').click();

      // With no token the sign-in ends in its error screen. The fault is lifted before the
      // restart, or the next sign-in would end the same way.
      const mend = gateway.faults.fail('/sign-on/token');
      await app.authenticate(people.hourly);
      await expect(app.element('errorMessage')).toBeVisible();
      await inspect(app, 'sign-in-failed');
      mend();

      await app.restart();
      // Stops at the news, which covers home after a first sign-in. It is checked before it is
      // dismissed.
      await app.reachMain(people.hourly);
      await expect(app.element('GotItButton')).toBeVisible();
      await inspect(app, 'news');
      await app.dismissWhatsNew();
      await inspect(app, 'home');

      await app.page.context().setOffline(true);
      await inspect(app, 'home-offline');

      // The browser has not downloaded the settings yet.
      await app.chooseInMenu(/^(Settings|Ajustes)$/);
      await expect(app.text(/^(This page could not be loaded|No se pudo cargar esta página)$/)).toBeVisible();
      await inspect(app, 'not-loaded');
      await app.page.context().setOffline(false);
      // Nothing is pressed to try again: once the connection is back, the settings have to load by
      // themselves, and the click waits for them.
      await app.text(/^(App version|Versión)$/).click();
      await expect(app.element('section-list')).toBeVisible();
      await inspect(app, 'versions');
    });
  });
}
