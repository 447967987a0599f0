/*
 * Walks a guest and a candidate through the screens before the first working day, then checks the
 * candidate's home by status and the delivery of pushes. The tour and the guide run once per
 * language, each on its own screen size. The gateway stands behind the app: tests set its record,
 * clock, tokens and faults first, act in the app, and then read back what arrived. Since requests
 * may land after the screen has changed, its state is mostly polled.
 */
import { type App, expect, people, test } from './support';

/**
 * `say` picks the text for its language: for `es`, `say('Save', 'Guardar')` gives 'Guardar'. The
 * Spanish run also has the smaller screen, where longer words have less room.
 */
const LANGUAGES = [
  { id: 'en', viewport: { width: 390, height: 844 }, say: (english: string, _: string) => english },
  { id: 'es', viewport: { width: 320, height: 568 }, say: (_: string, spanish: string) => spanish },
];

async function chooseLanguage(app: App, id: string) {
  await app.element('languageSwitch').click();
  await app.element(`langSelection-${id}`).click();
  await app.look('language');
  // The dialog must be gone before the caller goes on, or it could cover the next button.
  await expect(app.element('langDialogExitButton')).toBeHidden();
}

/**
 * Leaves the candidate past the agreement; a language is not chosen here, so callers do that
 * themselves if they need one.
 */
async function signInAsCandidate(app: App) {
  await app.authenticate(people.candidate, 'CandidateSignIn');
  await app.element('AgreeButton').click();
}

/** The site that a press opens beside the app. */
async function opens(app: App, press: () => Promise<void>, text: string | RegExp) {
  // The wait starts together with the press. Begun after it, it could miss a tab that opens at
  // once.
  const [tab] = await Promise.all([app.page.context().waitForEvent('page'), press()]);
  await expect(tab.getByText(text)).toBeVisible();
  await tab.close();
}

/** Looks at the top of a screen and at the place of a text further down. */
async function read(app: App, name: string, text: RegExp) {
  await app.look(name);
  await app.text(text).scrollIntoViewIfNeeded();
  await app.look(`${name}-below`);
}

for (const { id, viewport, say } of LANGUAGES)
  test.describe(`in ${id}`, () => {
    test.use({ viewport });

    test('a guest takes the tour and leaves in English', async ({ app }) => {
      await app.open();
      await app.element('GuestButton').click();
      await chooseLanguage(app, id);
      await read(app, 'home', /first store|primera tienda/);
      await opens(app, () => app.press(say('Apply now', 'Aplica ya')), 'Before you apply');

      // Each key serves as the tile's id and as the name of the look, and each pattern matches a
      // text in either language.
      const tour = {
        benefits: /Sled Fund|del Trineo/,
        history: /^1972$/,
        cultures: /Look up|Levanta la vista/,
      };
      for (const [name, text] of Object.entries(tour)) {
        await app.element(`tile-${name}`).click();
        await read(app, name, text);
        // Back to home every time, because the next tile is pressed from there.
        await app.element('GuestHome').click();
      }

      await app.element('homeBackExitBtn').click();
      await expect(app.text('Hello Associates!')).toBeVisible();
    });

    test('a candidate reads the guide, chooses a vest and gives feedback, with an expired token', async ({
      app,
      gateway,
    }) => {
      test.slow();
      // Several screens carry this same button, so two calls in a row need a wait between them
      // that proves the first screen has gone.
      const back = () => app.element('GoBackHome').click();
      await app.open();
      await signInAsCandidate(app);
      await chooseLanguage(app, id);
      await app.look('welcome');
      await app.element('letsget_Button').click();
      await expect(app.text('400 Alder Creek Road')).toBeVisible();
      await read(app, 'home', /^(Profile|Perfil)$/);
      await opens(app, () => app.text(/#100$/).click(), /Directions to Korvani #100/);

      await app.press(say('What to wear', '¿Qué ponerse?'));
      await read(app, 'wear', /perfume/i);
      await back();
      await app.press(/^(What to bring|¿Que traer)/);
      await read(app, 'bring', /acceptable documents|documentos aceptables/);
      await opens(app, () => app.element('nav_link').click(), say('List A', 'Lista A'));
      await back();
      await app.press(/^(Helpful tips|Consejos)/);
      await app.look('tips');
      await back();
      await app.press(/^COVID-19/);
      await expect(
        app.page.frameLocator('iframe').getByText(say('wear a mask', 'usar mascarilla')),
      ).toBeVisible();
      await app.look('covid');
      await back();
      await app.press(say('Explore', 'Explorar'));
      await app.look('explore');
      await app.element('tile-benefits').click();
      await app.look('benefits');
      await back();
      await app.element('tile-history').click();
      await expect(app.page.frameLocator('iframe').getByText('1963')).toBeVisible();
      await app.look('history');
      await back();
      // The frame belongs to the history screen. Its absence shows that the screen has been left,
      // so the next press goes back from the tiles and not from history again.
      await expect(app.page.locator('iframe')).toHaveCount(0);
      await back();

      // The tokens expire while the app is in use, so the save below has to get a new one and
      // still succeed without another sign-in.
      gateway.onboarding.expireTokens();
      await app.press(say('Customize', 'Personalizar'));
      await app.press(/^(Size|Tamaño)/);
      await app.page.getByRole('radio', { name: say('Medium', 'Mediano') }).click();
      await expect(app.page.getByRole('dialog')).toBeHidden();
      await app.page.getByRole('textbox').fill('MAXIMILIANA-ANN');
      await app.look('gear');
      await app.press(say('Save', 'Guardar'));
      await expect(app.text(/ MAXIMILIANA-ANN!$/)).toBeVisible();
      await app.text(/ MAXIMILIANA-ANN!$/).scrollIntoViewIfNeeded();
      await app.look('long-name');
      // Exactly one refresh: several requests that find the token expired must share it.
      expect(gateway.requests('/refreshtoken')).toHaveLength(1);
      // The record holds codes, not the labels on the screen: Medium is stored as 'M', English as
      // 1 and Spanish as 2.
      await expect
        .poll(() => gateway.onboarding.record)
        .toMatchObject({ vestSize: 'M', preferredLanguage: id === 'en' ? 1 : 2 });

      await app.press(/^(Frequently asked|Preguntas frecuentes)/);
      await app.element('faq_button0').getByRole('button').click();
      await app.look('questions');
      await app.text(say('My profile', 'Mi perfil')).click();
      await read(app, 'profile', /^3095550100$/);
      await app.press(/preferred name|nombre preferido/);
      await app.look('name');
      await app.press(say('Close', 'Cerrar'));
      await back();
      // Waits for the profile to close before going back once more, as the button is found by the
      // same id on both screens.
      await expect(app.text(/^3095550100$/)).toBeHidden();
      await back();

      await app.press(say('Give feedback', 'Dar opinion'));
      await app.page.getByRole('radio', { name: '9' }).click();
      await app.page.getByRole('textbox').fill('Very clear');
      // Spoils the answer to the feedback call until `mend` is called, so that the first
      // submission fails on the screen.
      const mend = gateway.faults.lie('/api/feedback', '');
      await app.press(say('Submit feedback', 'Enviar comentarios'));
      await expect(app.text(/technical difficulties|dificultades técnicas/)).toBeVisible();
      await app.look('feedback');
      mend();
      // Nothing is filled in again, so the form has to keep the rating and the comment through the
      // failure.
      await app.press(say('Submit feedback', 'Enviar comentarios'));
      // The array must match in length too: one entry, although the form was submitted twice.
      await expect
        .poll(() => gateway.onboarding.feedback)
        .toMatchObject([{ ratingValue: 9, comments: 'Very clear' }]);
    });
  });

// The dates are read against a clock set to March 12 at 8:00: March 13 is the day before the
// start, and 9:00 on March 12 is the first day, one hour ahead.
for (const [when, candidateStatus, orientationDate, text] of [
  ['before there is a date', 'OFFERACCEPTED', null, /verificación de antecedentes/],
  ['on the day before', 'ORIENTATIONSCHEDULED', '2027-03-13T09:00:00-06:00', '¡Preparate!'],
  ['on the first day', 'HIRED', '2027-03-12T09:00:00-06:00', '¡Bienvenido al equipo!'],
] as const)
  test(`the candidate's home ${when}`, async ({ app, gateway }) => {
    gateway.clock.set('2027-03-12T08:00:00-06:00');
    const record = { candidateStatus, orientationDate, preferredLanguage: 2, displayConfetti: false };
    // Changed before sign-in, so the first home screen already shows this state. Language 2 is why
    // the expected texts are Spanish though no language is chosen.
    Object.assign(gateway.onboarding.record, record);
    await app.page.setViewportSize({ width: 320, height: 568 });
    // Gives the browser the gateway's time before the app loads, so that both agree on which day
    // it is.
    await app.page.clock.install({ time: gateway.clock.now() });
    await app.open();
    await signInAsCandidate(app);

    await expect(app.text(text)).toBeVisible();
    await app.look('home');
  });

test('pushes reach the candidate, and then the associate who has the device next', async ({
  app,
  gateway,
}) => {
  gateway.onboarding.record.displayConfetti = false;
  await app.open();
  await signInAsCandidate(app);
  await expect(app.text('Ready to start')).toBeVisible();
  // A push sent before the device is registered would have nobody to reach, so registration is
  // awaited first.
  await expect.poll(() => gateway.push.isRegistered(people.candidate)).toBe(true);

  gateway.onboarding.moveOrientation();
  await expect(app.text('Orientation rescheduled')).toBeVisible();
  await expect(app.text('Pending to be rescheduled')).toBeVisible();
  await app.look('rescheduled');
  await app.press('Close');

  // The same call with -3 leads to the closing screen, which offers the way to an associate's
  // sign-in.
  gateway.onboarding.moveOrientation(-3);
  await expect(app.text('Oops!')).toBeVisible();
  await app.look('over');
  await app.press('Log in as an associate');

  await app.signIn(people.colleague);
  // The device now belongs to the colleague, and the message must be posted only after that
  // registration.
  await expect.poll(() => gateway.push.isRegistered(people.colleague)).toBe(true);
  await app.element('inbox').click();
  gateway.company.messages.post(people.colleague, {
    component: 'DefaultNotificationTile',
    title: 'Truck is early',
    text: 'Dock 2',
  });
  // The inbox was already open when the message was posted, so it has to appear without a reload.
  await expect(app.text('Truck is early')).toBeVisible();
});
