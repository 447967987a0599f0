/*
 * Takes associates through the self-assessment, from the card that asks for it, over the
 * questions, to the result and the card that remains afterwards. One route ends cleared, with a QR
 * pass that is read back from a screenshot and compared with the gateway's records; the others end
 * at risk, once in the second version of the questionnaire and once in Spanish from the Me tab.
 * Incomplete forms, going back and a failed load are met on the way.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { type App, expect, people, test } from './support';

/**
 * Returns the text of each barcode found in the picture, or an empty list if there is none.
 * `createRequire` finds the decoder's binary inside the installed package, because an ES module
 * has no `require` of its own.
 */
async function decode(picture: Buffer) {
  // Without this the decoder fetches its code from a public address.
  const packaged = readFileSync(
    createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm'),
  );
  // A Node `Buffer` may be a view into a larger block of memory. Copying it into a new
  // `Uint8Array` gives a buffer that holds exactly the file. This has to happen before
  // `readBarcodes`, which loads the module.
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(packaged).buffer } });
  return (await readBarcodes(picture)).map(({ text }) => text);
}

/**
 * `name` matches any part of a label, ignoring case, so it must fit a single answer within the
 * group.
 */
const choose = (app: App, question: RegExp, name: string) =>
  app.page.getByRole('radiogroup', { name: question }).getByRole('radio', { name }).click();

test('an associate is cleared to work, with a pass that scans and that the next one does not see', async ({
  app,
  gateway,
}) => {
  await app.open();
  await app.signIn(people.hourly);
  await app.button('Screen now').scrollIntoViewIfNeeded();
  await app.look('card-due');
  await app.press('Screen now');
  await choose(app, /fever/, 'No');
  await choose(app, /close to someone/, 'Yes');
  // Two of the three questions are answered here, which is not enough to submit.
  await expect(app.button('Submit')).toBeDisabled();
  await choose(app, /vaccinated/, 'Yes');
  await app.look('questionnaire');
  await app.press('Submit');

  await expect(app.text('No Identifiable Risk')).toBeVisible();
  const pass = await app.page.getByRole('img', { name: 'QR code' }).screenshot();
  // Comparing whole lists means the pass must carry the id of the one assessment just recorded,
  // and nothing else.
  expect(await decode(pass)).toEqual(gateway.health.assessments.map(({ id }) => id));
  await app.look('pass');

  await app.press('Done');
  await expect(app.text('Cleared to work')).toBeVisible();
  await app.look('card-cleared');

  await app.signOut();
  await app.signIn(people.colleague);
  // The device is the same but the person is not: the previous associate's clearance must not
  // show.
  await expect(app.text('Time to self assess')).toBeVisible();
});

test('version 2 leads someone with symptoms to stay at home', async ({ app, gateway }) => {
  gateway.scheduling.setFlags({ covidV2: true });
  await app.open();
  await app.signIn(people.hourly);
  await app.press('Screen now');
  await app.text('Fever or chills').click();
  await app.look('first-step');
  await app.press('Next');
  await choose(app, /tested positive/, 'No');
  await app.press('Next');
  // Next was pressed without a date, so the step stays and says what is lacking.
  await expect(app.text('No date selected.')).toBeVisible();
  await app.look('incomplete');

  await app.element('backButton').click();
  await expect(app.page.getByRole('checkbox', { name: 'Fever or chills' })).toBeChecked();
  await app.press('Next');
  // Answered afresh after the trip back to the first step; the date follows this time.
  await choose(app, /tested positive/, 'No');
  await app.press('Date');
  // Accepts the date the picker offers. The wait for the button to go keeps the picker from
  // covering Next.
  await app.press('Done');
  await expect(app.button('Done')).toBeHidden();
  await app.press('Next');

  await expect(app.text('Please stay home today')).toBeVisible();
  // The date depends on the day of the run, so just its form is checked: 'Thursday, March 5.'
  // would fit.
  await expect(app.text(/back at work on \w+day, \w+ \d+\./)).toBeVisible();
  await app.look('result');
  // A single assessment shows that the attempt without a date was not sent.
  expect(gateway.health.assessments).toMatchObject([{ atRisk: true, answers: { symptoms: ['fever'] } }]);

  await app.press('Close');
  await app.text(/^Estimated Return-to-Work Date: /).scrollIntoViewIfNeeded();
  await app.look('card-at-risk');
});

test.describe('in Spanish on a small screen', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

  test('the Me tab leads past a failure to the guidance for someone at risk', async ({ app, gateway }) => {
    await app.open();
    await app.signIn(people.otherStore);
    await app.button('Evaluarme').scrollIntoViewIfNeeded();
    await app.look('card-due');

    // Set before the tab is opened, so that the card's first load there runs into it.
    const mend = gateway.faults.fail('/riskassessments');
    await app.element('me').click();
    await app.text('No se pudo cargar la última evaluación').scrollIntoViewIfNeeded();
    await app.look('me-failed');
    mend();
    // Looked up within the health card, so that a retry button elsewhere on the tab cannot be
    // taken for it.
    await app.element('healthCard').getByRole('button', { name: 'Reintentar' }).click();
    await app.button('Iniciar evaluación').scrollIntoViewIfNeeded();
    await app.look('me-due');

    await app.press('Iniciar evaluación');
    await choose(app, /fiebre/, 'Sí');
    await app.press(/Cuándo empezaron/);
    await app.look('date');
    await app.press('Confirmar');
    await choose(app, /cerca de alguien/, 'No');
    await app.press('Enviar');
    await expect(app.text('Gracias por completar tu autoevaluación')).toBeVisible();
    await app.look('result');
    await app.press(/licencia de emergencia/);
    await app.text(/nivel 3/).scrollIntoViewIfNeeded();
    await app.look('guidance');

    await app.press('Ok');
    // The same card that offered to start the assessment now leads to its summary.
    await app.element('healthCard').getByRole('button', { name: 'Más información' }).click();
    await app.text('Maximiliana Villanueva featherstonehaugh').scrollIntoViewIfNeeded();
    await app.look('summary');
  });
});
