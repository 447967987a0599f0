import { writeFile } from 'node:fs/promises';
import { expect, type Page, test } from '@playwright/test';
import type { Gateway, Person } from '@velmora/gateway';
import { findViolations } from './accessibility';
import { signInAtProvider } from './signOn';

export const PIN = '2580';

/** The app on one device, and what a person does with it in many journeys. */
export class App {
  private readonly knownPeople = new Set<Person>();

  constructor(
    readonly page: Page,
    private readonly gateway: Gateway,
  ) {}

  /** Starts the app. Unless told otherwise, the device has been allowed location and notifications before. */
  async open({ permissions = ['geolocation', 'notifications'] }: { permissions?: string[] } = {}) {
    // Granting some refuses all others, so a device that was never asked must be left alone.
    if (permissions.length) await this.page.context().grantPermissions(permissions);
    await this.page.goto(this.gateway.url);
  }

  async restart() {
    await this.page.reload();
  }

  async restartAndUnlock() {
    await this.restart();
    await this.enterPin();
    await expect(this.tabs).toBeVisible();
  }

  /** Presses the sign-in button and gives the person's password at the provider. */
  authenticate(person: Person, button = 'retryButton') {
    return signInAtProvider(this.page, person, () => this.element(button).click());
  }

  /** From the sign-in screen to the home tab, past the news that come once a person. Without news: `reachMain`. */
  async signIn(person: Person) {
    const isFirstTime = !this.knownPeople.has(person);
    await this.reachMain(person);
    if (isFirstTime) await this.dismissWhatsNew();
  }

  /** From the sign-in screen to the main screens, through whichever of terms, permissions and PIN creation come. */
  async reachMain(person: Person) {
    this.knownPeople.add(person);
    await this.authenticate(person);
    await this.passPrompts();
  }

  async passPrompts() {
    const prompt = this.element(/^(AgreeButton|continueButton|skipButton)$/);
    await expect(async () => {
      if (await this.element('createPIN').isVisible()) await this.createPin();
      else if (await prompt.isVisible()) await prompt.click({ timeout: 1000 });
      await expect(this.tabs.or(this.element('GotItButton')).first()).toBeVisible({ timeout: 100 });
    }).toPass({ intervals: [100], timeout: 60_000 });
  }

  async dismissWhatsNew() {
    await this.element('GotItButton').click();
    await expect(this.element('GotItButton')).toBeHidden();
  }

  async openMenu() {
    await this.element('DrawerButton').click();
  }

  async chooseInMenu(entry: string | RegExp) {
    await this.openMenu();
    await this.press(entry);
  }

  /** Through the side menu, in either language. */
  async signOut() {
    await this.chooseInMenu(/^(Sign out|Cerrar sesión)$/);
    await this.element('primary-button').click();
    await expect(this.element('retryButton')).toBeVisible();
  }

  async createPin(pin = PIN) {
    await this.element('createPIN').click();
    await this.enterPin(pin);
    await this.element('nextButton').click();
    await this.enterPin(pin);
    await this.element('confirmButton').click();
    await this.element('okayButton').click();
    await expect(this.element('okayButton')).toBeHidden();
  }

  async enterPin(pin = PIN) {
    for (const digit of pin) await this.element(`pinAccessDigit${digit}`).click();
  }

  /** The tab bar: there exactly when the main screens can be used. */
  get tabs() {
    return this.page.getByRole('tab').first();
  }

  element(testId: string | RegExp) {
    return this.page.getByTestId(testId).filter({ visible: true }).last();
  }

  /** A text that can be seen: screens below the top one stay in the page. */
  text(text: string | RegExp) {
    return this.page.getByText(text, { exact: true }).filter({ visible: true }).last();
  }

  button(name: string | RegExp) {
    return this.page.getByRole('button', { name, exact: true }).last();
  }

  press(name: string | RegExp) {
    return this.button(name).click();
  }

  standAt({ latitude, longitude }: { latitude: number; longitude: number }, accuracy = 10) {
    return this.page.context().setGeolocation({ latitude, longitude, accuracy });
  }

  /** With VELMORA_SHOTS=1, keeps a picture of this step in the journey's results; with VELMORA_AXE=1 too, what axe finds. */
  async look(name: string) {
    if (!process.env.VELMORA_SHOTS) return;
    await this.page.waitForTimeout(600);
    await this.page.screenshot({ path: test.info().outputPath(`${name}.png`) });
    if (!process.env.VELMORA_AXE) return;
    const violations = await findViolations(this.page);
    if (violations.length > 0)
      await writeFile(test.info().outputPath(`${name}.axe.txt`), violations.join('\n\n'));
  }
}
