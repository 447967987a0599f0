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
}

// Runs in the page: presses the button as soon as it is there, again and again, until the answer is shown.
const probe = ({ press, answer }: Subject) => `
  let pressedAt = -Infinity;
  new MutationObserver(() => {
    if (pressedAt > 0 && document.querySelector(${JSON.stringify(answer)})) window.answeredAt ??= performance.now();
  }).observe(document, { subtree: true, childList: true, attributes: true });
  (function tick() {
    if (window.answeredAt) return;
    const button = [...document.querySelectorAll('[role=button]')].find(each =>
      each.textContent.includes(${JSON.stringify(press)}));
    if (button && performance.now() - pressedAt > 50) {
      pressedAt = performance.now();
      button.click();
    }
    requestAnimationFrame(tick);
  })();`;

const READ_TIMES = `(() => {
  const [paint] = performance.getEntriesByName('first-contentful-paint');
  const scripts = performance.getEntriesByType('resource').filter(each => each.name.endsWith('.js') && each.startTime < window.answeredAt);
  return paint && window.answeredAt && {
    firstPaintMs: paint.startTime,
    answerMs: window.answeredAt,
    scriptKb: scripts.reduce((sum, each) => sum + each.decodedBodySize, 0) / 1024,
  };
})()`;

async function untilQuiet(page: Page, devTools: CDPSession) {
  let workDone = 0;
  for (let quietSpells = 0; quietSpells < 3; ) {
    await page.waitForTimeout(100);
    const { metrics } = await devTools.send('Performance.getMetrics');
    const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    quietSpells = seconds - workDone < 0.01 ? quietSpells + 1 : 0;
    workDone = seconds;
  }
}

/** One start on a device that has never seen the app. */
export async function measure(browser: Browser, subject: Subject): Promise<Figures> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Performance.enable');
  await page.addInitScript(probe(subject));
  await page.goto(subject.url, { waitUntil: 'commit' });
  const times = await page.waitForFunction<Omit<Figures, 'memoryKb'>>(READ_TIMES, null, { polling: 50 });

  await untilQuiet(page, devTools);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const figures = { ...(await times.jsonValue()), memoryKb: usedSize / 1024 };
  await context.close();
  return figures;
}
