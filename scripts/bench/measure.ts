import type { Browser, CDPSession, Page } from '@playwright/test';

export interface Subject {
  readonly url: string;
  /** The button to press, by its text, and a selector of what the page shows once it has answered. */
  readonly press: string;
  readonly answer: string;
}

export interface Figures {
  readonly firstPaintMs: number;
  readonly answerMs: number;
  readonly memoryKb: number;
  readonly scriptKb: number;
  /** The main thread's time for the whole start. */
  readonly workMs: number;
}

export const medianOf = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

// Runs in the page: presses the button as soon as a finger could reach it, until the answer is shown.
const probe = ({ press, answer }: Subject) => `
  // Making a second window is the browser's own work, and the baseline makes none.
  window.open = () => ({ closed: false, location: { replace() {} }, close() {} });
  let pressedAt = -Infinity;
  new MutationObserver(() => {
    if (pressedAt > 0 && document.querySelector(${JSON.stringify(answer)})) window.answeredAt ??= performance.now();
  }).observe(document, { subtree: true, childList: true, attributes: true });
  (function tick() {
    if (window.answeredAt) return;
    const button = [...document.querySelectorAll('[role=button]')].find(each =>
      each.textContent.includes(${JSON.stringify(press)}));
    if (button && !document.getElementById('splash') && performance.now() - pressedAt > 50) {
      pressedAt = performance.now();
      button.click();
    }
    requestAnimationFrame(tick);
  })();`;

const READ_TIMES = `(() => {
  const [paint] = performance.getEntriesByName('first-contentful-paint');
  const scripts = performance.getEntriesByType('resource').filter(each => each.name.endsWith('.js') && each.responseEnd < window.answeredAt);
  return paint && window.answeredAt && {
    firstPaintMs: paint.startTime,
    answerMs: window.answeredAt,
    scriptKb: scripts.reduce((sum, each) => sum + each.decodedBodySize, 0) / 1024,
  };
})()`;

export async function watchWork(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  return devTools;
}

/** Gives the main thread's milliseconds so far. A page that never rests is given up on after five seconds. */
export async function untilQuiet(page: Page, devTools: CDPSession) {
  let workDone = 0;
  for (let quietSpells = 0, spells = 0; quietSpells < 3 && spells < 50; spells++) {
    await page.waitForTimeout(100);
    const { metrics } = await devTools.send('Performance.getMetrics');
    const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    quietSpells = seconds - workDone < 0.01 ? quietSpells + 1 : 0;
    workDone = seconds;
  }
  return workDone * 1000;
}

export async function heapKb(devTools: CDPSession) {
  await devTools.send('HeapProfiler.collectGarbage');
  return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1024;
}

/** One start on a device that has never seen the app. */
export async function onNewDevice<Result>(browser: Browser, use: (page: Page) => Promise<Result>) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
  const result = await use(await context.newPage());
  await context.close();
  return result;
}

async function timeToAnswer(page: Page, subject: Subject) {
  await page.addInitScript(probe(subject));
  await page.goto(subject.url, { waitUntil: 'commit' });
  const times = await page.waitForFunction<Omit<Figures, 'memoryKb' | 'workMs'>>(READ_TIMES, null, {
    polling: 50,
  });
  return times.jsonValue();
}

/** On a start of its own: after the press the app would be on its way to the next screen. */
async function memoryAtRest(page: Page, { url, press }: Subject) {
  const devTools = await watchWork(page);
  await page.goto(url);
  await page.waitForFunction(`document.body.textContent.includes(${JSON.stringify(press)})`, null, {
    polling: 50,
  });
  const workMs = await untilQuiet(page, devTools);
  return { workMs, memoryKb: await heapKb(devTools) };
}

export const measure = async (browser: Browser, subject: Subject): Promise<Figures> => ({
  ...(await onNewDevice(browser, page => timeToAnswer(page, subject))),
  ...(await onNewDevice(browser, page => memoryAtRest(page, subject))),
});
