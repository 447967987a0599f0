import { type Person, people } from './people';
import { type Store, stores } from './stores';

export * from './people';
export * from './stores';

export const allPeople: readonly Person[] = Object.values(people);
export const allStores: readonly Store[] = Object.values(stores);

export const findPerson = (login: string) =>
  allPeople.find(person => person.login === login.trim().toLowerCase());

export const findPersonByQin = (qin: string | number) => allPeople.find(person => person.qin === String(qin));

/** "100", "0100" and 100 are the same store. */
export const findStore = (number: string | number) =>
  allStores.find(store => Number(store.number) === Number(number));

/** "YYYY-MM-DD": a birthday half a year away, so that nobody grows older while the gateway runs. */
export function birthDate({ age }: Person, now: number) {
  const date = new Date(now);
  date.setUTCMonth(date.getUTCMonth() - age * 12 - 6, 15);
  return date.toISOString().slice(0, 10);
}
