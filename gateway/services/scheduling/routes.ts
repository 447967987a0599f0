/*
 * Holds what the schedule routes have in common: the API key check, finding the associate a
 * request is about, and reading its dates. A route added here runs its handler only after the key
 * and the associate have passed, so handlers receive a person and need not look one up. Dates are
 * read in that person's store time.
 */
import { findPersonByQin, findStore, type Person } from '../../company';
import { type Desk, Refusal, type SignedRequest } from '../../desk';
import { associateNamed, fieldsIn } from '../time/requests';
import { storeTime } from '../time/timeCard';

const LONGEST_SPAN_DAYS = 62;

export const mayViewOthers = ({ domain, payType }: Person) => domain === 'homeoffice' && payType === 'S';

function associateOf(request: SignedRequest) {
  // Path parameters are spread last and so win over headers of the same name.
  const { qin = '', store = '' } = { ...request.headers, ...request.params };
  // Salaried home office people may name anybody; for others the look-up also depends on their own
  // request.
  const associate = mayViewOthers(request.person) ? findPersonByQin(qin) : associateNamed(request, qin);
  if (!associate || !findStore(store)) throw new Refusal(404, 'No such associate or store');
  return associate;
}

type Handler = (associate: Person, request: SignedRequest) => unknown;

/** Adds routes below "/api". Their mock forms answer the same, since this whole company is one. */
export const routesOf = (desk: Desk) => (method: 'GET' | 'POST', path: string, handler: Handler) => {
  for (const root of ['/api', '/api/mock']) {
    desk.route(method, root + path, request => {
      if (!request.headers['krv-api-key']) throw new Refusal(401, 'KRV-API-KEY is missing');
      return handler(associateOf(request), request);
    });
  }
};

export type Route = ReturnType<typeof routesOf>;

export const dateIn = (fields: unknown, name: string, person: Person) => {
  const day = storeTime(person, fieldsIn(fields).text(name, /^\d{4}-\d\d-\d\d$/));
  // The pattern checks only the shape, and a thirtieth of February would pass it.
  if (!day.isValid()) throw new Refusal(400, `${name} is no date`);
  return day;
};

export function spanIn({ query }: SignedRequest, person: Person) {
  const first = dateIn(query, 'startDate', person);
  const last = dateIn(query, 'endDate', person);
  // Both ends count, so the same day twice gives 1. An end before the start gives 0 or less and is
  // refused, as is anything over 62.
  const length = last.diff(first, 'days') + 1;
  if (length < 1 || length > LONGEST_SPAN_DAYS)
    throw new Refusal(400, 'The dates are no span that can be served');
  return { first, last, length };
}

export const serviceName = ({ firstName, lastName }: Person) => `${lastName}, ${firstName}`.toUpperCase();
