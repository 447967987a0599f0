/*
 * Draws the picture of an item as a PNG without any image library. A shape is a list of rounded
 * rectangles on a canvas of 100 by 100, painted one over the other. For each pixel, pictureOf
 * starts from white and mixes in each patch by the share of the pixel it covers; toPng collects
 * the colours in rows, compresses them and wraps them in the chunks of the format.
 */
import { crc32, deflateSync } from 'node:zlib';

type Paint = 'main' | 'dark' | 'light' | 'white' | 'metal' | 'shadow';

/** A rounded rectangle on a canvas of 100 by 100. */
type Patch = readonly [paint: Paint, x: number, y: number, width: number, height: number, radius: number];

/** A white label with an emblem and a line of print, around a point. */
const label = (x: number, y: number, width: number): Patch[] => [
  ['white', x - width / 2, y - 13, width, 26, 4],
  ['light', x - 7, y - 10, 14, 14, 7],
  ['main', x - 4, y - 7, 8, 8, 4],
  ['dark', x - width / 2 + 4, y + 7, width - 8, 2.4, 1.2],
];

// biome-ignore format: one shape a line
const SHAPES = {
  box: [['dark', 30, 12, 46, 76, 3], ['main', 24, 12, 45, 76, 3], ['light', 30, 20, 33, 5, 2.5], ...label(46.5, 54, 33)],
  bag: [['main', 25, 17, 50, 68, 11], ['dark', 24, 13, 52, 8, 2], ['dark', 24, 81, 52, 7, 2], ...label(50, 51, 34)],
  can: [['metal', 28, 22, 44, 66, 5], ['main', 29, 28, 42, 54, 1], ['light', 32, 28, 2, 54, 1], ...label(51, 55, 28)],
  jar: [['main', 27, 30, 46, 58, 11], ['dark', 31, 20, 38, 12, 3], ...label(50, 60, 34)],
  bottle: [['main', 44, 16, 12, 24, 3], ['main', 33, 30, 34, 58, 11], ['dark', 42, 9, 16, 9, 2], ...label(50, 62, 26)],
  carton: [['dark', 33, 12, 34, 12, 2], ['light', 30, 19, 40, 24, 7], ['main', 30, 33, 40, 55, 2], ['white', 45, 22, 10, 8, 4], ...label(50, 60, 30)],
  tub: [['main', 23, 42, 54, 46, 10], ['dark', 19, 37, 62, 10, 3], ...label(50, 66, 36)],
  tube: [['dark', 41, 74, 18, 14, 3], ['main', 35, 13, 30, 64, 9], ['dark', 34, 10, 32, 7, 1.5], ...label(50, 45, 22)],
  spray: [['metal', 45, 20, 11, 22, 2], ['metal', 35, 18, 4, 14, 2], ['dark', 29, 11, 32, 11, 4], ['main', 33, 36, 35, 52, 11], ...label(50.5, 64, 26)],
  ball: [['dark', 18, 24, 64, 64, 32], ['main', 19, 24, 59, 59, 29.5], ['light', 30, 34, 18, 18, 9], ['white', 34, 38, 7, 7, 3.5]],
  mug: [['dark', 56, 44, 28, 32, 14], ['white', 62, 51, 15, 18, 7.5], ['main', 22, 34, 46, 54, 9], ['dark', 22, 32, 46, 7, 3], ['light', 36, 53, 18, 18, 9]],
  screen: [['metal', 46, 70, 8, 16, 0], ['metal', 32, 84, 36, 4, 2], ['dark', 10, 24, 80, 52, 4], ['light', 13, 27, 74, 46, 2], ['main', 13, 57, 74, 16, 2], ['white', 66, 33, 12, 12, 6]],
} as const satisfies Record<string, readonly Patch[]>;

/**
 * Follows from the table, so a new shape needs only a new entry there.
 */
export type Shape = keyof typeof SHAPES;

/**
 * Red, green and blue from 0 to 255; fractions are allowed until the bytes are written.
 */
type Colour = readonly number[];

const WHITE = [255, 255, 255];
const SIDE = 300;
/**
 * Pixels to one unit of the canvas: 3.
 */
const SCALE = SIDE / 100;

/**
 * A share of 0 keeps the lower colour and 1 gives the upper one. From 255 towards 20 with a share
 * of 0.4 makes 161.
 */
const mix = (under: Colour, over: Colour, share: number) =>
  under.map((value, channel) => value + ((over[channel] ?? 0) - value) * share);

/** How much of the pixel at a point the patch covers, so that edges are smooth. */
function coverage([, left, top, width, height, radius]: Patch, x: number, y: number) {
  // Measured from the centre of the nearest corner's circle, so that the edge lies exactly at
  // `radius`. For a patch from 24 to 69 with radius 3, x = 69 gives 22.5 - 22.5 + 3 = 3.
  const across = Math.abs(x - left - width / 2) - width / 2 + radius;
  const down = Math.abs(y - top - height / 2) - height / 2 + radius;
  // Saves the square root for far points. The result would be 0 for them anyway, as the soft edge
  // ends a sixth of a unit outside.
  if (across > radius + 1 || down > radius + 1) return 0;
  // Beyond a corner's centre the first term gives the round distance; further inside it is 0 and
  // the second term turns negative.
  const outside = Math.hypot(Math.max(across, 0), Math.max(down, 0)) + Math.min(Math.max(across, down), 0);
  // The distance to the edge, counted in pixels, becomes a ramp one pixel wide: 0.5 on the edge, 1
  // from half a pixel inside, 0 from half a pixel outside.
  return Math.min(Math.max(0.5 - (outside - radius) * SCALE, 0), 1);
}

/**
 * A chunk is the length, a type of four letters, the data and a checksum.
 */
function chunk(type: string, data: Buffer) {
  const bytes = Buffer.concat([Buffer.alloc(4), Buffer.from(type), data, Buffer.alloc(4)]);
  // The length counts the data alone, without type and checksum.
  bytes.writeUInt32BE(data.length);
  // The checksum covers type and data but not the length, hence the cut of four bytes at both
  // ends.
  bytes.writeUInt32BE(crc32(bytes.subarray(4, -4)), bytes.length - 4);
  return bytes;
}

function toPng(colourAt: (x: number, y: number) => Colour) {
  // Each row begins with a byte that names its filter: none.
  const rowLength = 1 + SIDE * 3;
  // Zero-filled, which already sets each row's filter byte to none.
  const rows = Buffer.alloc(rowLength * SIDE);
  // A row takes 901 bytes, so the pixel at x = 2, y = 1 starts at 901 + 1 + 6 = 908. Storing a
  // colour drops its fractions.
  for (let y = 0; y < SIDE; y++)
    for (let x = 0; x < SIDE; x++) rows.set(colourAt(x, y), y * rowLength + 1 + x * 3);

  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 2, 0, 0, 0]); // 8 bits each of red, green and blue
  // Width and height overwrite the first eight zeros.
  header.writeUInt32BE(SIDE, 0);
  header.writeUInt32BE(SIDE, 4);
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** A package of that shape and colour, on white. A PNG, since a phone's image view takes no SVG. */
export function pictureOf(shape: Shape, main: Colour) {
  // One main colour is enough for a whole package: [200, 40, 40] gets a dark tone of about [128,
  // 34, 40].
  const paints: Record<Paint, Colour> = {
    main,
    dark: mix(main, [20, 24, 40], 0.4),
    light: mix(main, WHITE, 0.65),
    white: WHITE,
    metal: [186, 192, 200],
    shadow: [232, 234, 238],
  };
  // Order matters, as later patches cover earlier ones: the shadow goes first so that the package
  // stands on it.
  const patches: Patch[] = [['shadow', 18, 85, 64, 6, 3], ...SHAPES[shape]];
  return toPng((x, y) =>
    patches.reduce<Colour>((colour, patch) => {
      // Takes the middle of the pixel, in canvas units: pixel 0 lies at 0.17 and pixel 299 at
      // 99.83.
      const share = coverage(patch, (x + 0.5) / SCALE, (y + 0.5) / SCALE);
      return share ? mix(colour, paints[patch[0]], share) : colour;
    }, WHITE),
  );
}
