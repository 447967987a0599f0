import { test as base, expect } from '@playwright/test';
import { createGateway, type Gateway } from '@velmora/gateway';
import { App } from './App';

export { people, stores } from '@velmora/gateway';
export { type App, PIN } from './App';
export { expect };

/**
 * A faked clock leaves the browser its own frames. With faked ones, which lag on a busy machine, a sheet that slides in
 * seems to rest, and is pressed where it was.
 */
const KEEP_FRAMES = `
  for (const name of ['requestAnimationFrame', 'cancelAnimationFrame']) {
    const own = window[name];
    Object.defineProperty(window, name, { get: () => own, set() {} });
  }`;

/** Each journey has a company and a device of its own. An uncaught exception in the page fails it, and so does a broken screen. */
export const test = base.extend<{ webFolder: string; staffCount?: number; gateway: Gateway; app: App }>({
  browser: [
    async ({ browser }, use) => {
      // For every context, as some journeys open more of them.
      browser.on('context', context => context.addInitScript(KEEP_FRAMES));
      await use(browser);
    },
    { scope: 'worker' },
  ],

  webFolder: [process.env.VELMORA_WEB ?? 'dist/web', { option: true }],

  staffCount: [undefined, { option: true }],

  gateway: async ({ webFolder, staffCount }, use) => {
    const gateway = await createGateway({ webFolder, staffCount });
    await use(gateway);
    await gateway.close();
  },

  app: async ({ page, gateway }, use, info) => {
    const crashes: string[] = [];
    page.on('pageerror', error => crashes.push(error.stack ?? error.message));
    await use(new App(page, gateway));
    // Where only the printed log is kept, this is the picture of a failure. What is on top comes last.
    if (info.status !== info.expectedStatus)
      console.log((await page.locator('body').ariaSnapshot()).slice(-2500));
    expect(crashes).toEqual([]);
    expect(gateway.logs.filter(({ message }) => message === 'A screen could not be rendered')).toEqual([]);
  },
});
