import { setTimeout } from 'node:timers/promises';
import { DEVELOPMENT_PASSWORD, type Person } from '@velmora/gateway';
import { PIN } from '../../journeys/support';
import type { Device } from '../native/Device';
import type { View } from '../native/View';
import type { System } from '../offers';

const PATIENCE_MS = 30_000;

const isText = ({ type }: View) => /^RCT(Selectable)?Text$/.test(type);

/** Icons are texts without a letter. */
const textsOf = (views: readonly View[]) =>
  views
    .filter(isText)
    .map(({ text }) => text)
    .filter(text => /\w/.test(text));

/** An error that points to the line of the walk, not to its tools. */
function failure(message: string) {
  const error = new Error(message);
  error.stack = error.stack?.replace(/^ +at .*\/phones\/support\/.*\n/gm, '');
  return error;
}

/** What a person does with a phone. A thing goes by its text, its label or its test id. */
export class Phone {
  private readonly knownPeople = new Set<Person>();

  constructor(
    private readonly device: Device,
    private readonly system: System,
  ) {}

  /** What can be read on the screen. */
  get texts() {
    return textsOf(this.device.screen.visibleViews);
  }

  /** With what can be read on the screens below. */
  get allTexts() {
    return textsOf(this.device.screen.allViews);
  }

  /** Fails for what has gone wrong in the app. */
  checkApp() {
    const faults = this.device.engine.faults.take();
    if (faults.length > 0) throw failure(`Something went wrong in the app:\n\n${faults.join('\n\n')}\n`);
  }

  /** Waits for something to be there. A fault of the app ends the wait. */
  private async until<Found>(find: () => Found | undefined, wanted: string): Promise<Found> {
    const deadline = Date.now() + PATIENCE_MS;
    while (Date.now() < deadline) {
      this.checkApp();
      const found = find();
      if (found) return found;
      await setTimeout(20);
    }
    const labels = this.device.screen.pressableViews.map(({ props }) => props.accessibilityLabel);
    const rest = new Set(labels.filter(label => label && !this.texts.includes(String(label))));
    throw failure(
      `${wanted} never came. On the screen:\n  ${this.texts.join('\n  ')}\nAnd without a text: ${[...rest].join(', ')}`,
    );
  }

  private findAmong(views: readonly View[], what: string | RegExp) {
    const fits = (name: unknown) =>
      typeof what === 'string' ? name === what : typeof name === 'string' && what.test(name);
    return (
      views.findLast(({ props }) => fits(props.testID) || fits(props.accessibilityLabel)) ??
      views.findLast(view => isText(view) && fits(view.text))
    );
  }

  private isThere = (what: string) => !!this.findAmong(this.device.screen.visibleViews, what);

  async sees(what: string | RegExp) {
    await this.until(() => this.findAmong(this.device.screen.visibleViews, what), `"${what}"`);
  }

  async press(what: string | RegExp) {
    const { screen } = this.device;
    screen.touch(await this.until(() => this.findAmong(screen.pressableViews, what), `"${what}" to press`));
  }

  /** By hand, into the field that has the focus. */
  async type(text: string) {
    const { screen } = this.device;
    await this.until(() => screen.focusedField, 'A field to type in');
    for (const key of text) {
      await screen.type(key);
      await setTimeout(60);
    }
  }

  /** With a handheld's scanner, which types like a keyboard. A hand needs a moment to point it. */
  async scan(code: string) {
    await setTimeout(300);
    await this.until(() => this.device.screen.focusedField, 'A field that takes what is scanned');
    await this.pullTrigger(code);
  }

  /** Scans, whether or not anything waits for it. */
  async pullTrigger(code: string) {
    await this.device.screen.type(`${code}\n`);
  }

  /** With Android's back key. An iPhone has a button in the header. */
  async goBack() {
    if (this.system === 'ios') await this.press(/\b(back|close)(button)?$/i);
    else this.device.screen.pressBack();
  }

  /** Runs code as a part of the app. */
  run(code: string) {
    this.device.engine.run('a walk', code);
  }

  standAt({ latitude, longitude }: { latitude: number; longitude: number }) {
    this.device.position = { latitude, longitude };
  }

  /** Puts the app into the background. */
  leave() {
    this.device.engine.moveTo('background');
  }

  comeBack() {
    this.device.engine.moveTo('active');
  }

  /** The screen goes dark for a while. */
  async putAway(ms: number) {
    this.leave();
    await setTimeout(ms);
    this.comeBack();
  }

  /** Gives the app the time to do something that cannot be waited for, such as nothing. */
  rests = (ms: number) => setTimeout(ms);

  async openNotification(title: string) {
    const { notifications } = this.device;
    const find = () => notifications.find(({ content }) => content.title === title);
    this.device.openNotification(await this.until(find, `The notification "${title}"`));
  }

  /** From the sign-in screen to the home tab. */
  async signIn(person: Person) {
    await this.press('retryButton');
    await this.signInAtProvider(person);
    await this.passPrompts();
    if (!this.knownPeople.has(person)) await this.press('GotItButton');
    this.knownPeople.add(person);
  }

  async signInAtProvider({ login }: Person) {
    const { device } = this;
    const { url, leave } = await this.until(() => device.signInPage, 'The sign-in page');
    device.signInPage = undefined;
    const { headers } = await device.network.send({
      method: 'POST',
      url,
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: String(new URLSearchParams({ login, password: DEVELOPMENT_PASSWORD })),
    });
    leave(headers.location ?? '');
  }

  /** Through whichever of terms, permissions and PIN creation come. */
  async passPrompts() {
    const prompts = ['createPIN', 'AgreeButton', 'continueButton', 'skipButton'];
    const ends = ['Home', 'GotItButton'];
    for (;;) {
      const next = await this.until(() => [...ends, ...prompts].find(this.isThere), 'The home tab');
      if (ends.includes(next)) return;
      if (next === 'createPIN') await this.createPin();
      else await this.press(next);
      await this.until(() => !this.isThere(next), `What follows "${next}"`);
    }
  }

  async enterPin() {
    for (const digit of PIN) await this.press(`pinAccessDigit${digit}`);
  }

  private async createPin() {
    await this.press('createPIN');
    await this.enterPin();
    await this.press('nextButton');
    await this.enterPin();
    await this.press('confirmButton');
    await this.press('okayButton');
  }

  async chooseInMenu(entry: string) {
    await this.press(/^(DrawerButton|header-menu-icon)$/);
    await this.press(entry);
  }

  async signOut() {
    await this.chooseInMenu('Sign out');
    await this.press('primary-button');
    await this.sees('retryButton');
  }
}
