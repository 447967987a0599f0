import type { Moment } from '@velmora/dates';
import { type Company, departments, type Item, type Person, type Store } from '../../company';
import { SERVICES } from '../../desk';
import type { Shift } from '../scheduling/shifts';
import type { addTime } from '../time';

export const ASSISTANT = `${SERVICES}/velmora`;

/** The other services that the assistant knows the company by. */
export interface Sources {
  readonly company: Company;
  readonly time: ReturnType<typeof addTime>;
  shiftsOn(person: Person, day: Moment): readonly Shift[];
  isAbsent(person: Person, day: Moment): boolean;
  talkPresenceOf(person: Person): object;
  /** Brings those of the staff whom nobody plays to work when their shift has begun. */
  clockInIfDue(person: Person): void;
}

/** All that an answer may depend on. */
export interface Asking extends Sources {
  /** In lower case, without accents and punctuation. */
  readonly text: string;
  readonly person: Person;
  readonly store: Store;
  readonly staff: readonly Person[];
  /** In the store's zone. Clone it before changing it. */
  readonly now: Moment;
  readonly origin: string;
  /** The item that each associate has chosen to push. */
  readonly vpis: Map<Person, Item>;
}

export interface Message {
  readonly type: string;
  readonly [field: string]: unknown;
}

/** The first intent whose pattern is found in the question, and which has an answer, gives it. */
export interface Intent {
  readonly name: string;
  readonly pattern: RegExp;
  answer(asking: Asking): readonly Message[] | undefined;
}

export const say = (displayText: string): Message => ({ type: 'TEXT', displayText, speech: displayText });

/** Chips under the answer. A text alone is a question to ask next. */
export const offer = (...chips: readonly (string | object)[]): Message => ({
  type: 'ACTION_LIST',
  suggestions: chips.map(chip => (typeof chip === 'string' ? { text: chip } : chip)),
});

export const simplify = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/[^a-z\d]+/gi, ' ')
    .trim()
    .toLowerCase();

export const mentions = (text: string, words: string) => new RegExp(`\\b${simplify(words)}s?\\b`).test(text);

export const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`;

/** Those whose whole name stands in the question; failing that, their first or last name. */
export function peopleIn({ text, staff }: Asking) {
  const inFull = staff.filter(person => mentions(text, nameOf(person)));
  if (inFull.length > 0) return inFull;
  return staff.filter(({ firstName, lastName }) => mentions(text, firstName) || mentions(text, lastName));
}

export const departmentIn = (text: string) =>
  departments.find(
    ({ number, name }) =>
      new RegExp(`\\b(dept|department) ${number}\\b`).test(text) ||
      name.split(' ').some(word => word.length > 3 && mentions(text, word.replace(/s$/, ''))),
  );

export const toCents = (dollars: number) => Math.round(dollars * 100) / 100;
export const toTenths = (value: number) => Math.round(value * 10) / 10;
export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
