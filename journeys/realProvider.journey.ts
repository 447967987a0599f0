/*
 * Runs the app against a real oidc-provider server on a free local port, from sign-in through
 * renewal to sign-out and a second attempt. The page's discovery request is answered with the
 * provider's own document, and the provider writes what happens to it into `seen`, which the test
 * reads in order. Login and consent pages are replaced by code that finishes each interaction at
 * once.
 */
import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { directoryRecord } from '@velmora/gateway';
import Provider from 'oidc-provider';
import { expect, people, test } from './support';
import { openProviderPage } from './support/signOn';

const HOUR_MS = 3_600_000;
const record = directoryRecord(people.hourly, Date.now());

/**
 * A certified provider that is not ours, set up as docs/settings.md says. The build's issuer is the gateway's
 * address, so the provider goes by that name, and listens on a port of its own.
 */
async function startProvider(appOrigin: string) {
  const provider = new Provider(`${appOrigin}/sign-on`, {
    clients: [
      {
        client_id: 'velmora',
        token_endpoint_auth_method: 'none',
        grant_types: ['authorization_code', 'refresh_token'],
        redirect_uris: [`${appOrigin}/SSOLogin.html`],
      },
    ],
    claims: { openid: ['sub'], profile: Object.keys(record) },
    // It has no grace time to offer, and the restart below may cut off a renewal's answer.
    rotateRefreshToken: false,
    conformIdTokenClaims: false,
    // The page has the gateway's origin and the provider has another port, so without CORS headers
    // the browser would keep the answers from the app.
    clientBasedCORS: () => true,
    features: { devInteractions: { enabled: false }, revocation: { enabled: true } },
    // `sub` comes last, so it wins over a `sub` that the record may hold.
    findAccount: (_context, sub) => ({ accountId: sub, claims: () => ({ ...record, sub }) }),
    ttl: {
      AccessToken: 3600,
      IdToken: 3600,
      RefreshToken: 86_400,
      Grant: 86_400,
      Interaction: 600,
      Session: 86_400,
    },
  });
  const seen: string[] = [];
  provider.on('grant.success', ({ oidc }) => seen.push(String(oidc.params?.grant_type)));
  provider.on('grant.revoked', () => seen.push('revoked'));

  /** In place of the provider's pages: the person gives their password and consents. */
  async function interact(request: IncomingMessage, response: ServerResponse) {
    const { prompt, params } = await provider.interactionDetails(request, response);
    if (prompt.name === 'login') seen.push('password');
    const accountId = people.hourly.qin;
    const grant = new provider.Grant({ accountId, clientId: 'velmora' });
    grant.addOIDCScope(String(params.scope));
    // A first sign-in passes here twice, for login and then for consent. The grant is saved only
    // in the consent round; in the login round it is dropped.
    const result =
      prompt.name === 'login' ? { login: { accountId } } : { consent: { grantId: await grant.save() } };
    await provider.interactionFinished(request, response, result);
  }

  const answer = provider.callback();
  const server = createServer((request, response) =>
    request.url?.startsWith('/interaction/')
      ? void interact(request, response)
      : void answer(request, response),
  );
  // Port 0 lets the system choose a free port, which `address()` can tell only once the server is
  // listening.
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;
  // `close` alone would leave busy connections open, and they would keep the server alive.
  return { url, seen, close: () => server.close().closeAllConnections() };
}

test('an independent provider signs a person in, renews and signs out, and its session admits nobody else', async ({
  app,
  gateway,
  page,
}) => {
  const provider = await startProvider(gateway.url);
  await page.route('**/sign-on/.well-known/*', async route =>
    route.fulfill({
      response: await route.fetch({ url: `${provider.url}/.well-known/openid-configuration` }),
    }),
  );
  await app.open();
  await openProviderPage(page, () => app.element('retryButton').click());
  await app.passPrompts();
  await app.dismissWhatsNew();
  expect(provider.seen).toEqual(['password', 'authorization_code']);

  // Only the page's clock moves. Two hours is past the 3600 seconds of the access token, while the
  // refresh token, good for 86,400 seconds, still holds at the provider.
  await page.clock.setSystemTime(Date.now() + 2 * HOUR_MS);
  await app.restart();
  await expect.poll(() => provider.seen).toContain('refresh_token');
  await app.press('Sign out');
  await expect.poll(() => provider.seen).toContain('revoked');

  // The next person takes the demand for a password out of the address.
  await page.context().route(/\/auth\?.*prompt=/, route => {
    // Without `prompt` the provider may go by the session it still has, and grant a code without
    // asking for a password.
    const tampered = new URL(route.request().url());
    tampered.searchParams.delete('prompt');
    return route.fulfill({ status: 302, headers: { location: tampered.href } });
  });
  await app.element('retryButton').click();
  await expect(app.element('errorMessage')).toBeVisible();
  // Still one password, yet the last event is a code exchange: the provider let the second person
  // through, so the error comes from the app's own check.
  expect(provider.seen.filter(event => event === 'password')).toHaveLength(1);
  expect(provider.seen.at(-1)).toBe('authorization_code');
  provider.close();
});
