// What people feel: a remembered, clocked-out associate starts the app, gives the PIN, and opens things.
import type { Browser, Page } from '@playwright/test';
import { createGateway, type Person, people } from '@velmora/gateway';
import { App } from '../../journeys/support/App';
import { heapKb, medianOf, onNewDevice, untilQuiet, watchWork } from './measure';

/** A store's Wi-Fi at the far end of an aisle. On it, what is fetched side by side holds each other up. */
const SLOW_LINE = { offline: false, latency: 100, downloadThroughput: 200_000, uploadThroughput: 100_000 };

// Runs in the page: notes when the PIN pad and "Clock in" first show.
const PROBE = `
  performance.setResourceTimingBufferSize(5000);
  new MutationObserver(() => {
    if (document.querySelector('[data-testid=pinAccessDigit1]')) window.pinAt ??= performance.now();
    if ([...document.querySelectorAll('[role=button]')].some(each => each.textContent === 'Clock in'))
      window.clockInAt ??= performance.now();
  }).observe(document, { subtree: true, childList: true });`;

const READ_SCRIPTS = `(() => {
  const scripts = performance.getEntriesByType('resource').filter(each => each.name.endsWith('.js'));
  const kb = (size, until = Infinity) =>
    scripts.filter(each => each.responseEnd <= until).reduce((sum, each) => sum + each[size], 0) / 1024;
  return {
    untilPinKb: kb('decodedBodySize', window.pinAt),
    untilClockInKb: kb('decodedBodySize', window.clockInAt),
    wireKb: kb('encodedBodySize'),
  };
})()`;

type ScriptFigures = Record<'untilPinKb' | 'untilClockInKb' | 'wireKb', number>;

async function rememberedOn<Result>(
  browser: Browser,
  webFolder: string,
  person: Person,
  use: (app: App, page: Page) => Promise<Result>,
) {
  const gateway = await createGateway({ webFolder });
  const result = await onNewDevice(browser, async page => {
    const app = new App(page, gateway);
    await app.open();
    await app.signIn(person);
    return use(app, page);
  });
  await gateway.close();
  return result;
}

/** With none of the app's files on the device, as after an update. */
export const measureRoadToHome = (browser: Browser, webFolder: string) =>
  rememberedOn(browser, webFolder, people.hourly, async (app, page) => {
    const devTools = await watchWork(page);
    await untilQuiet(page, devTools);
    await devTools.send('Network.enable');
    await devTools.send('Network.clearBrowserCache');
    await devTools.send('Network.emulateNetworkConditions', SLOW_LINE);
    await page.addInitScript(PROBE);
    await app.restart();
    await app.enterPin();
    await app.button('Clock in').waitFor();
    await page.waitForLoadState('networkidle');
    await page.waitForTimeout(3000);
    await untilQuiet(page, devTools);
    return { ...(await page.evaluate<ScriptFigures>(READ_SCRIPTS)), heapKb: await heapKb(devTools) };
  });

// The first two are test ids.
const SCHEDULE = 'ViewScheduleButton';
const TABS = ['me', 'myTeam', 'inbox', 'askDunmere'];
const MENU = [
  'Time clock',
  'Item information',
  'Vantra',
  'Shelf availability',
  'Give feedback',
  'Settings',
  'Manager approvals',
];

const OPENINGS = 5;

/** Main-thread milliseconds from the press until the page is quiet again: medians of openings after a start each. */
export async function measureOpenings(browser: Browser, webFolder: string) {
  const openings: Record<string, number> = {};

  async function openEach(app: App, page: Page, names: readonly string[]) {
    const devTools = await watchWork(page);
    async function open(name: string) {
      await app.restartAndUnlock();
      const isInMenu = MENU.includes(name);
      if (isInMenu) await app.openMenu();
      const target = isInMenu ? app.button(name) : app.element(name);
      await target.waitFor();
      const before = await untilQuiet(page, devTools);
      await target.dispatchEvent('click');
      return (await untilQuiet(page, devTools)) - before;
    }
    for (const name of names) {
      const figures = [];
      for (let opening = 0; opening < OPENINGS; opening++) figures.push(await open(name));
      openings[name] = medianOf(figures);
    }
  }

  await rememberedOn(browser, webFolder, people.hourly, (app, page) => openEach(app, page, [SCHEDULE]));
  // A manager counts as clocked in, and has every tool.
  await rememberedOn(browser, webFolder, people.manager, (app, page) =>
    openEach(app, page, [...TABS, ...MENU]),
  );
  return openings;
}
