/*
 * Turns a plain request into a signed one, or throws a `Refusal` with the status to answer. The
 * token is checked first, then the app's headers if the route asks for them, and last the right to
 * impersonate. A request with several faults therefore gets the status of the first.
 */
import { IMPERSONATOR_GROUP, type Person } from '../company';
import { Refusal, type Request } from './messages';
import type { Tokens } from './tokens';

export interface SignedRequest extends Request {
  /** Who signed in: the support user, while one impersonates. */
  readonly person: Person;
  readonly impersonating: boolean;
}

/** "bearer" asks for the token alone; "app" also for the headers that the app's HTTP client adds. */
export type Admission = 'bearer' | 'app';

/**
 * A country, an optional middle part and a lower-case version 4 UUID: "US-100-1234" fails for want
 * of the UUID.
 */
const CORRELATION_ID = /^[A-Z]{2}-(.+-)?[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

function checkAppHeaders({ headers }: Request) {
  if (headers.sourceclient !== 'VELMORA') throw new Refusal(400, 'SourceClient must be VELMORA');
  if (!/^\d{13}$/.test(headers.tokenapplied ?? '')) throw new Refusal(400, 'TokenApplied must be a time');
  if (!CORRELATION_ID.test(headers['kv_qos.correlation_id'] ?? '')) {
    throw new Refusal(400, 'KV_QOS.CORRELATION_ID is missing or malformed');
  }
  if (!headers['kv_consumer.id']) throw new Refusal(400, 'KV_CONSUMER.ID is missing');
}

export function admit(request: Request, admission: Admission, tokens: Tokens): SignedRequest {
  const person = tokens.holderOf(/^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1]);
  if (!person) throw new Refusal(401, 'The bearer token is missing, unknown or expired');
  if (admission === 'app') checkAppHeaders(request);
  // Only the exact text "true" counts; any other value is an ordinary request.
  const impersonating = request.headers.impersonated_user === 'true';
  if (impersonating && !person.groups.includes(IMPERSONATOR_GROUP))
    throw new Refusal(403, 'Not allowed to impersonate');
  return { ...request, person, impersonating };
}
