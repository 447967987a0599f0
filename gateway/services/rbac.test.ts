/*
 * Asks the role service for tokens on behalf of various people and looks at the status or at the
 * claims inside. The subject goes in a header and the asker is the signed-in person, so the two
 * can differ.
 */
import { type Person, people } from '../company';
import { CORE_SERVICES } from '../desk';
import { gatewayForEachTest } from '../testing';

const { call } = gatewayForEachTest();

const askFor = (subject: Person, as: Person, headers = {}) =>
  call(`${CORE_SERVICES}/rbac/token`, {
    as,
    headers: { 'X-userid': subject.email, 'pvq-appId': 'app', ...headers },
  });

/**
 * Decodes the middle of the three dot-separated parts, without checking the signature.
 */
const claimsOf = (token: string) =>
  JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());

test('only the salaried may see margins', async () => {
  const [manager, hourly] = await Promise.all(
    [people.manager, people.hourly].map(person => askFor(person, person)),
  );

  // The "act" claim is itself a JSON string, so this is a search for a substring.
  expect(claimsOf(manager?.body.token).act).toContain('/show_profit_margin');
  expect(claimsOf(hourly?.body.token).act).not.toContain('/show_profit_margin');
});

test('another person’s permissions go only to a support user who impersonates', async () => {
  expect((await askFor(people.manager, people.hourly)).status).toBe(403);
  expect((await askFor(people.manager, people.support, { impersonated_user: 'true' })).status).toBe(200);
});
