import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import JsBarcode from 'jsbarcode';
import { encode } from 'uqr';
import { test as base } from '.';

export type CodeFormat = 'UPC' | 'UPCE' | 'EAN13' | 'CODE128' | 'QR';

const WIDTH = 640;
const HEIGHT = 480;
const BAR_HEIGHT = 160;
const DARK = 16;
const LIGHT = 200;
const VIDEO_FILE = join(tmpdir(), `velmora-camera-${process.pid}.y4m`);

function modulesOf(value: string, format: CodeFormat): boolean[][] {
  if (format === 'QR') return encode(value, { border: 0 }).data;
  const result: { encodings?: { data: string }[] } = {};
  JsBarcode(result, value, { format, flat: true });
  return [[...(result.encodings ?? []).map(({ data }) => data).join('')].map(bit => bit === '1')];
}

/** A video of one grey frame, which Chromium plays in a loop. */
function videoOf(rows: boolean[][]) {
  const columns = rows[0]?.length ?? 1;
  const unitX = Math.max(2, Math.floor(240 / columns));
  const unitY = rows.length > 1 ? unitX : BAR_HEIGHT;
  const left = Math.floor((WIDTH - columns * unitX) / 2);
  const top = Math.floor((HEIGHT - rows.length * unitY) / 2);
  const brightness = Uint8Array.from({ length: WIDTH * HEIGHT }, (_, at) => {
    const row = rows[Math.floor((Math.floor(at / WIDTH) - top) / unitY)];
    return row?.[Math.floor(((at % WIDTH) - left) / unitX)] ? DARK : LIGHT;
  });
  const header = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F5:1 Ip A1:1 C420jpeg\nFRAME\n`;
  return Buffer.concat([Buffer.from(header), brightness, Buffer.alloc((WIDTH * HEIGHT) / 2, 128)]);
}

/** Chromium reads the file anew for every frame, so writing over it changes what an open camera sees. */
const camera = {
  /** Holds a code before the camera until the next `show` or `hide`. Twelve digits are a UPC-A unless told otherwise. */
  show(value: string, format: CodeFormat = /^\d{12}$/.test(value) ? 'UPC' : 'CODE128') {
    writeFileSync(VIDEO_FILE, videoOf(modulesOf(value, format)), { flag: 'r+' });
  },
  hide: () => writeFileSync(VIDEO_FILE, videoOf([]), { flag: 'r+' }),
};

export type Camera = typeof camera;

/**
 * Journeys with a camera. A journey that takes the fixture `camera` has allowed it; one that does not has refused it,
 * once `app.open()` has granted the usual permissions.
 */
export const test = base.extend<{ camera: Camera }>({
  launchOptions: [
    async ({ launchOptions }, use) => {
      writeFileSync(VIDEO_FILE, videoOf([]));
      const args = ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${VIDEO_FILE}`];
      await use({ ...launchOptions, args: [...(launchOptions.args ?? []), ...args] });
      rmSync(VIDEO_FILE);
    },
    { scope: 'worker' },
  ],

  camera: async ({ context }, use) => {
    await context.grantPermissions(['camera']);
    await use(camera);
    camera.hide();
  },
});

// How a scanner types what is no character.
const CONTROL_KEYS = {
  '\t': { key: 'Tab', windowsVirtualKeyCode: 9 },
  '\r': { key: 'Enter', text: '\r', windowsVirtualKeyCode: 13 },
} as const;

/**
 * A scan with a handheld's scanner: a burst of keys closed by Enter. A code may hold "\t" and "\r" too.
 * All keys bear one time, so a busy machine cannot slow them. A page whose clock is faked takes its own time instead,
 * so they also go out at once.
 */
export async function scanWithHardware(page: Page, code: string) {
  const session = await page.context().newCDPSession(page);
  const timestamp = Date.now() / 1000;
  await Promise.all(
    Array.from(`${code}\r`).flatMap(character => {
      const event = CONTROL_KEYS[character as '\t'] ?? { key: character, text: character };
      return [
        session.send('Input.dispatchKeyEvent', { type: 'keyDown', timestamp, ...event }),
        session.send('Input.dispatchKeyEvent', { type: 'keyUp', timestamp, ...event, text: undefined }),
      ];
    }),
  );
  await session.detach();
}
