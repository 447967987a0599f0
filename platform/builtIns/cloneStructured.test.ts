/*
 * Holds the copier against the engine's own structuredClone, then checks what equality alone would
 * miss: loops, shared buffers and independence from the original.
 */
import { cloneStructured } from './cloneStructured';

test('a copy equals its original, and shares nothing with it', () => {
  const page = { widths: [500, undefined, 250], title: 'Milk', parent: null as unknown };
  const { buffer } = Uint8Array.of(1, 2, 3, 4, 5, 6, 7, 8);
  const original = {
    pages: new Map([['7R', page]]),
    changed: new Set(['7R']),
    glyphs: new Uint8Array(buffer, 1, 3),
    outline: new Uint16Array(buffer, 2, 2),
    table: new DataView(buffer, 4, 2),
  };
  page.parent = original;

  const copy = cloneStructured(original);

  expect(copy).toEqual(structuredClone(original));
  expect(copy.pages.get('7R')?.parent).toBe(copy);
  expect(copy.outline.buffer).toBe(copy.glyphs.buffer);
  // Changes the original only now, so a copy that still shared memory or lists would show it.
  new Uint8Array(buffer).fill(0);
  page.widths.pop();
  expect([...copy.glyphs]).toEqual([2, 3, 4]);
  expect(copy.pages.get('7R')?.widths).toHaveLength(3);
});

test('what is handed over is not copied', () => {
  const data = Uint8Array.of(1, 2, 3);

  const copy = cloneStructured({ data }, { transfer: [data.buffer] });

  expect(copy.data).toEqual(data);
  expect(copy.data.buffer).toBe(data.buffer);
});
