import type { Page } from '@playwright/test';
import { DEVELOPMENT_PASSWORD, type Person } from '@velmora/gateway';

/** Gives the provider's window that the press opens. */
export async function openProviderPage(page: Page, press: () => Promise<unknown>) {
  const [provider] = await Promise.all([page.waitForEvent('popup'), press()]);
  return provider;
}

export async function submitCredentials(provider: Page, person: Person, password = DEVELOPMENT_PASSWORD) {
  await provider.locator('[name=login]').fill(person.login);
  await provider.locator('[name=password]').fill(password);
  // The app may close the window before the press has been acknowledged.
  await provider
    .getByRole('button')
    .click()
    .catch(error => provider.isClosed() || Promise.reject(error));
}

/** Presses the app's sign-in button and completes the provider's page for an account. */
export async function signInAtProvider(page: Page, person: Person, press: () => Promise<unknown>) {
  const provider = await openProviderPage(page, press);
  await submitCredentials(provider, person);
  if (!provider.isClosed()) await provider.waitForEvent('close');
}
