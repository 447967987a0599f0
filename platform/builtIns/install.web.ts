// What the app and its libraries use, and the browsers of tablets that get no updates any more lack. Without these it
// would not start there, or open no PDF. Each can go once the browsers of its year are gone: 2022, and 2023 for
// `toReversed` and `canParse`.

import { cloneStructured } from './cloneStructured';

type List = readonly unknown[];
type Test = (value: unknown, index: number, list: List) => unknown;

const LIST_FUNCTIONS = {
  at(this: List, index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  findLastIndex(this: List, test: Test) {
    let index = this.length - 1;
    while (index >= 0 && !test(this[index], index, this)) index -= 1;
    return index;
  },
  findLast(this: List, test: Test) {
    return this[this.findLastIndex(test)];
  },
  toReversed(this: List) {
    return [...this].reverse();
  },
};

for (const [name, value] of Object.entries(LIST_FUNCTIONS))
  if (!(name in Array.prototype))
    // Not by assignment, or every `for … in` over a list would meet them.
    Object.defineProperty(Array.prototype, name, { value, configurable: true, writable: true });

Object.hasOwn ??= (record, key) => !!Object.getOwnPropertyDescriptor(record, key);

globalThis.structuredClone ??= cloneStructured;

URL.canParse ??= (url, base) => {
  try {
    return !!new URL(url, base);
  } catch {
    return false;
  }
};
