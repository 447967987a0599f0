import { createHash } from 'node:crypto';

/** A number from 0 up to 1 that looks random, and is the same whenever the keys are. */
export const chance = (...keys: readonly (string | number)[]) =>
  createHash('md5').update(keys.join('|')).digest().readUInt32BE() / 2 ** 32;

/** A whole number from `least` to `most`, the same whenever the keys are. */
export const between = (least: number, most: number, ...keys: readonly (string | number)[]) =>
  least + Math.floor(chance(...keys) * (most - least + 1));

/** The entry at `index`, going round and round the list. */
export const nth = <Entry>(list: readonly Entry[], index: number) => list[index % list.length] as Entry;
