import { accountsToTry, findStore, type Person } from '../../company';
import { type Arguments, Refusal, SERVICES } from '../../desk';

export const WALKIE_SERVICES = `${SERVICES}/directedvoice/ptt/v1`;

/** The walkie-talkie knows people by their login without the store's suffix. */
export const baseIdOf = (login: unknown) => String(login).toLowerCase().split('.')[0] ?? '';

/** The generated staff, whom nobody is likely to sign in as: the gateway plays them. */
export const isExtra = (person: Person) => !accountsToTry.includes(person);

/** Refuses a request about another store. */
export function checkStore(person: Person, { store, countryCode }: Arguments) {
  const isOwn = person.store && findStore(String(store)) === person.store;
  if (!isOwn || String(countryCode).toUpperCase() !== person.store.country)
    throw new Refusal(403, 'Not your store');
}

/** Refuses a request in another person's name. */
export function checkUser(person: Person, userId: unknown) {
  if (baseIdOf(userId) !== baseIdOf(person.login)) throw new Refusal(403, 'Not your user id');
}

/** The one argument that all operations of these services have. */
export const parametersIn = ({ parameters }: Arguments) => (parameters ?? {}) as Arguments;

export const accepted = (response?: unknown) => ({ success: true, code: 200, message: 'OK', response });
export const declined = (message: string) => ({ success: false, code: 400, message, response: null });
