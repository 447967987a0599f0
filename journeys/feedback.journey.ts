/*
 * Drives the app in a browser page against a simulated gateway and checks both sides: what the
 * screen says, and which reports or answers the gateway has recorded. The problem report starts
 * from the menu, while the surveys start from a pop-up that `waitForPopup` brings about with a
 * remote-config switch. Faults are set on the gateway just before the press that should meet them,
 * and the function they return ends them, so the retry that follows runs against a working
 * gateway.
 */
import type { Gateway } from '@velmora/gateway';
import { type App, expect, people, test } from './support';

const TROUBLE = "We're having technical difficulties. Please try again.";

/**
 * Without a group the whole page is searched, which suits a screen with a single question. `exact`
 * matters for ratings: a loose match on '1' would also find '10', and Playwright refuses to click
 * when two elements match.
 */
const choose = (app: App, name: string, group?: string) =>
  (group ? app.page.getByRole('radiogroup', { name: group }) : app.page)
    .getByRole('radio', { name, exact: true })
    .click();

/**
 * Takes the last text box in page order and replaces whatever it holds.
 */
const type = (app: App, text: string) => app.page.getByRole('textbox').last().fill(text);

/** Signs in on the clock. The pop-up is switched on last, so that it cannot come between the prompts. */
async function waitForPopup(app: App, gateway: Gateway, switches: object) {
  await app.open();
  await app.signIn(people.hourly);
  // The delay stands after the spread, so it wins over a delay passed in `switches`.
  gateway.remoteConfig.change('feedback', { ...switches, surveyDelayTimeSeconds: 1 });
  gateway.time.punchAtStoreClock(people.hourly, 'clockIn');
  // The pop-up need not be on screen yet when this returns, so callers begin by waiting for its
  // text or button.
  await app.restartAndUnlock();
}

test('a problem report arrives', async ({ app, gateway }) => {
  await app.open();
  await app.signIn(people.hourly);
  await app.chooseInMenu('Give feedback');
  await app.look('menu');
  await app.press('Report a Problem');
  // Sent with nothing chosen or typed, to bring up the required-field message.
  await app.press('Submit feedback');
  await expect(app.text('*Required response')).toBeVisible();
  await app.look('comment-missing');

  await app.element('feedbackSimpleFormPicker').click();
  await choose(app, 'Schedule');
  await expect(app.page.getByRole('dialog')).toBeHidden();
  await type(app, 'Next week is empty.');
  await app.press('Submit feedback');

  await expect(app.text('Thanks for your feedback!')).toBeVisible();
  await app.look('thanks');
  // An array in `toMatchObject` must have the same length, so this also shows that the empty
  // submit above sent nothing. Further fields on the report are allowed.
  expect(gateway.feedback.bugs).toMatchObject([
    { subject: 'Schedule', body: 'Next week is empty.', userId: people.hourly.login, storeNbr: 100 },
  ]);
  await app.press('Close');
  await expect(app.tabs).toBeVisible();
});

test('a survey goes from pop-up to thanks, and a failed submit loses no answer', async ({ app, gateway }) => {
  await waitForPopup(app, gateway, { enableSurveySaysSurveys: true });
  await expect(app.element('SurveySaysDialogSecondaryButton')).toBeVisible();
  await app.look('invitation');
  await app.press('Take the survey');

  // The picture is taken before the press, so it shows the question with its answer.
  async function next(picture: string) {
    await app.look(picture);
    await app.press('Next');
  }
  await expect(app.button('Next')).toBeDisabled();
  await choose(app, '9');
  await next('rating');
  await choose(app, 'Sometimes');
  await next('single');
  await app.text('Weak Wi-Fi').click();
  await next('multiple');
  await choose(app, 'Thumbs up');
  await next('thumbs');
  await app.text('Please Select').click();
  await choose(app, 'Evenings');
  await next('dropdown');
  // Both rows of the matrix offer the same numbers, so the row's name has to pick the group.
  await choose(app, '5', 'We help each other');
  await choose(app, '2', 'We hear news in time');
  await next('matrix');
  // Nothing is chosen or typed at this step, and Next must work all the same.
  await next('short');
  await type(app, 'More handhelds');

  const mend = gateway.faults.fail('/survey/submit');
  await app.press('Submit');
  await expect(app.text(TROUBLE)).toBeVisible();
  await app.look('failed');
  // From here the gateway accepts submits again. Nothing is filled in a second time, so the
  // answers checked below must have survived the failure.
  mend();
  await app.press('Submit');

  await expect(app.text('Thank you!')).toBeVisible();
  await app.look('finished');
  // One entry means the failed attempt was not recorded. The stored values differ from what was
  // clicked: thumbs up becomes 5, and '5' in the matrix becomes '5 - Strongly agree', while '2'
  // stays bare.
  expect(gateway.feedback.submissions.map(({ answers }) => answers)).toEqual([
    {
      recommend: '9',
      notice: 'Sometimes',
      obstacles: ['Weak Wi-Fi'],
      breaks: 5,
      daypart: 'Evenings',
      team: [
        { question: 'We help each other', answer: '5 - Strongly agree' },
        { question: 'We hear news in time', answer: '2' },
      ],
      idea: 'More handhelds',
      channel: 'Me@Korvani',
    },
  ]);
  await app.element('SurveySaysDialogFinishedPrimaryButton').click();
  await expect(app.tabs).toBeVisible();
  await expect(app.text('How are your shifts going?')).toBeHidden();
});

test.describe('in Spanish on a small screen', () => {
  test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

  test('the satisfaction survey pops up, is tried again and closes by itself', async ({ app, gateway }) => {
    await waitForPopup(app, gateway, { enableAppInitiatedSurveys: true });
    await expect(app.text('¡Tu opinión importa!')).toBeVisible();
    await app.look('dialog');

    const mend = gateway.faults.lie('/surveys/app-satisfaction');
    await app.press('Dar mi opinión');
    await expect(app.text('La encuesta no está disponible en este momento')).toBeVisible();
    await app.look('unavailable');
    mend();
    await app.press('Intentar de nuevo');
    await choose(app, '4', 'Me@Korvani es fácil de usar.');
    await app.press('Enviar comentarios');
    await app.look('unanswered');
    await choose(app, '5', 'Me@Korvani me ahorra tiempo.');
    // The first submit had one answer and must not go out. This one has two, and the third
    // question stays open.
    await app.press('Enviar comentarios');

    await expect(app.text('¡Gracias por tus comentarios!')).toBeVisible();
    await expect(app.tabs).toBeVisible();
    // The single response shows that the incomplete submit was held back. `{}` matches whatever
    // the third entry contains, so it demands no value there.
    expect(gateway.feedback.appSurveyResponses).toMatchObject([
      { languageCode: 'ES', answers: [{ value: 4 }, { value: 5 }, {}] },
    ]);
  });

  test('a survey that is left early waits on its card', async ({ app, gateway }) => {
    await waitForPopup(app, gateway, { enableSurveySaysSurveys: true });
    await expect(app.button('Responder la encuesta')).toBeVisible();
    await app.look('invitation');
    await app.press('Responder la encuesta');
    await choose(app, '10');
    await app.look('rating');
    await app.element('SurveySaysFormCloseBtn').click();
    await expect(app.text('¿No tienes tiempo ahora?')).toBeVisible();
    await app.look('reminder');
    await app.element('SurveySaysDialogReminderPrimaryButton').click();

    await app.button('Responder').scrollIntoViewIfNeeded();
    await app.look('card');
    await app.press('Responder');
    // The survey was left on its first question, so the card leads back to that one.
    await expect(app.text('Question 1 of 8')).toBeVisible();
  });
});
