import { type Page, test } from '@playwright/test';
import type { Gateway } from '@velmora/gateway';

export const PIN = '2580';

/** The app on one device, and what a person does with it in many journeys. */
export class App {
  constructor(
    readonly page: Page,
    private readonly gateway: Gateway,
  ) {}

  /** Starts the app. Unless told otherwise, the device has been allowed location and notifications before. */
  async open({ permissions = ['geolocation', 'notifications'] }: { permissions?: string[] } = {}) {
    await this.page.context().grantPermissions(permissions);
    await this.page.goto(this.gateway.url);
  }

  async restart() {
    await this.page.reload();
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

  /** With VELMORA_SHOTS=1, keeps a picture of this step in the journey's results. */
  async look(name: string) {
    if (!process.env.VELMORA_SHOTS) return;
    await this.page.waitForTimeout(600);
    await this.page.screenshot({ path: test.info().outputPath(`${name}.png`) });
  }
}
