/*
 * Serves a person's choice of metric cards and the figures that fill them. Each request first
 * passes subjectOf, which settles whose metrics are asked for and whether the caller may see them.
 * The configuration depends on that person, whereas the figures depend on the store, the
 * departments and the current five-minute round.
 */
import { moment } from '@velmora/dates';
import { findPerson, findStore, stores } from '../../company';
import { type Desk, Refusal, Reply, SERVICES, type SignedRequest } from '../../desk';
import { configurationOf } from './layouts';
import { figuresOf } from './summaries';

export const METRICS = `${SERVICES}/metrics`;

/** The figures are gathered every so often, and may be kept until the next time. */
const ROUND_MS = 5 * 60_000;

/** Whom the app says it asks for. */
function subjectOf({ headers, person, impersonating }: SignedRequest) {
  if (!headers['x-request-entity-name']) throw new Refusal(400, 'x-request-entity-name is missing');
  let userId: unknown;
  try {
    // The destructuring belongs inside the try as well: a record of null parses, but can't be
    // taken apart, and must end in the same refusal.
    ({ userId } = JSON.parse(Buffer.from(headers['x-user-info'] ?? '', 'base64').toString('latin1')));
  } catch {
    throw new Refusal(400, 'x-user-info must be a user record in Base64');
  }
  const subject = findPerson(String(userId));
  // Someone else's metrics are open only to a request that is impersonating. An unknown user gets
  // the same 403.
  if (!subject || (subject !== person && !impersonating)) throw new Refusal(403, 'Not your metrics');
  return subject;
}

const cacheable = (body: unknown) =>
  new Reply(200, JSON.stringify(body), {
    'content-type': 'application/json',
    'cache-control': `private, max-age=${ROUND_MS / 1000}`,
  });

/** The store metrics: the service that chooses a person's cards, and the families that have the figures. */
export function addMetrics(desk: Desk) {
  desk.route('GET', `${METRICS}/multi-instance/v1/v1/config/employeeStatus/:status`, request =>
    cacheable(configurationOf(subjectOf(request))),
  );

  // Called once for its keys alone, so the store and time passed here don't matter. A summary
  // added to figuresOf gets its route by itself.
  const summaries = Object.keys(figuresOf(stores.supercenter, moment(), [])) as (keyof ReturnType<
    typeof figuresOf
  >)[];
  for (const summary of summaries) {
    desk.route('GET', `${METRICS}/${summary}/countries/:country/stores/:store`, request => {
      subjectOf(request);
      const store = findStore(request.params.store ?? '');
      if (store?.kind !== 'store') throw new Refusal(404, 'No such store');
      // Rounds down to the start of the round, so 10:07 becomes 10:05 and requests within one
      // round get the same figures.
      const gathered = moment.tz(Math.floor(desk.clock.now() / ROUND_MS) * ROUND_MS, store.timeZone);
      // "5,14" becomes [5, 14]. Without the parameter the list is empty, which means the whole
      // store.
      const departments = request.query.departmentNumbers?.split(',').map(Number) ?? [];
      return cacheable(figuresOf(store, gathered, departments)[summary]());
    });
  }
}
