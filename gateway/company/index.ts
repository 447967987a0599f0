/*
 * Gathers what the other services use of the company and adds the lookups of people and stores.
 * The lookups search fixed lists built once at load, not the staff of a running gateway, so they
 * also find colleagues whom a smaller staffCount leaves out.
 */
import { nearbyStores } from './nearbyStores';
import { type Person, people } from './people';
import { possibleStaff } from './staff';
import { type Store, stores } from './stores';

export type { Count } from './counts';
export { type Company, createCompany } from './createCompany';
export * from './dice';
export * from './items';
export type { Message, MessageSource, NewMessage } from './messageBox';
export * from './nearbyStores';
export { IMPERSONATOR_GROUP, type Person, people } from './people';
export type { Quantities, StockChange } from './stock';
export * from './stores';

/** A person of every kind. */
export const accountsToTry: readonly Person[] = Object.values(people);
/**
 * The Set is needed because the neighbour store stands in both lists as the same object.
 */
export const allStores: readonly Store[] = [...new Set([...Object.values(stores), ...nearbyStores])];

/**
 * The named associates of store 100 stand here twice, as the same objects, so it does not matter
 * which one a search meets.
 */
const directory = [...accountsToTry, ...possibleStaff];

/**
 * Only the typed text is lowered and trimmed, so " HKim " finds hkim; a login stored with a
 * capital would not be found.
 */
export const findPerson = (login: string) =>
  directory.find(person => person.login === login.trim().toLowerCase());

export const findPersonByQin = (qin: string | number) => directory.find(person => person.qin === String(qin));

/** "100", "0100" and 100 are the same store. */
export const findStore = (number: string | number) =>
  allStores.find(store => Number(store.number) === Number(number));

/** "YYYY-MM-DD", such that the person is as old as their record says on whatever day the gateway runs. */
export function birthDate({ age, birthday }: Person, now: number) {
  const date = new Date(now);
  if (birthday) {
    // Texts of the form "MM-DD" compare in calendar order. On 2026-06-15, age 31 and "10-20" give
    // 1994-10-20; a birthday that is today counts as reached.
    const isStillToCome = birthday > date.toISOString().slice(5, 10);
    return `${date.getUTCFullYear() - age - Number(isStillToCome)}-${birthday}`;
  }
  // Goes back the full years and six months more: age 31 on 2026-06-20 gives 1994-12-15. Month and
  // day are set in one call, so a 31st cannot spill over into the next month.
  date.setUTCMonth(date.getUTCMonth() - age * 12 - 6, 15);
  return date.toISOString().slice(0, 10);
}
export { retailWeek, startOfWeek } from './retailWeek';
