import type { Locator } from '@playwright/test';

/** Puts a finger on the middle of an element, moves it and lifts it. The journey needs `hasTouch`. */
export async function stroke(element: Locator, { right = 0, down = 0 }) {
  const device = await element.page().context().newCDPSession(element.page());
  const { x = 0, y = 0, width = 0, height = 0 } = (await element.boundingBox()) ?? {};
  for (let step = 0; step <= 10; step += 1) {
    await device.send('Input.dispatchTouchEvent', {
      type: step === 0 ? 'touchStart' : 'touchMove',
      touchPoints: [{ x: x + width / 2 + (right * step) / 10, y: y + height / 2 + (down * step) / 10 }],
    });
  }
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
