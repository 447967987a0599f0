/*
 * Asks for long answers on a very small Spanish phone and checks that each question stays wholly
 * in view, then closes and reopens the assistant and expects the same chat with the cursor in its
 * input.
 */
import { expect, test } from './support';
import { ask, openAssistant } from './support/assistant';

test.use({ locale: 'es-MX', viewport: { width: 320, height: 568 } });

test('on a small phone a long answer is shown from its question on, also late in a chat', async ({ app }) => {
  await openAssistant(app);
  await app.look('welcome');
  // Sixty letters without a space offer no place to wrap a line.
  await ask(app, `Is ${'x'.repeat(60)} a word?`);
  await app.look('long word');

  for (const question of ['Store hours', 'Top items yesterday', "What's my schedule next week?"]) {
    await ask(app, question);
    await app.look(question.replace(/\W/g, ' '));
    await expect(app.text(question)).toBeInViewport({ ratio: 1 });
  }

  await app.press('Cerrar');
  await app.element('askDunmere').click();
  await expect(app.element('ChatTextInput')).toBeFocused();
  await expect(app.text('Store hours')).toBeAttached();
  await app.look('opened again');
});
