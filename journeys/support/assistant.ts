import { expect } from '@playwright/test';
import { type Person, people } from '@velmora/gateway';
import type { App } from './App';

export async function openAssistant(app: App, person: Person = people.hourly) {
  await app.open();
  await app.signIn(person);
  await app.element('askDunmere').click();
  await expect(app.element('WelcomeMessage')).toBeVisible();
}

/** Types a question, and waits until the assistant has stopped typing. */
export async function ask(app: App, question: string) {
  await expect(async () => {
    if (await app.element('SearchButton').isVisible())
      await app.element('SearchButton').click({ timeout: 1000 });
    await app.element('ChatTextInput').fill(question, { timeout: 1000 });
    await expect(app.element('SendButton')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await app.element('SendButton').click();
  await expect(app.text(question)).toBeVisible();
  await expect(app.element('LoadingMessage')).toBeHidden();
}

/** The newest of its kind: the list is upside down, so that one comes first in the page. */
export const newest = (app: App, testId: string) => app.page.getByTestId(testId).first();
