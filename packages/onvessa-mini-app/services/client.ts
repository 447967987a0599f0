/*
 * Holds the HTTP client of the candidate service and the life of the tokens that sign its
 * requests. `requestAs` sends with the session's token; after a 401 it renews the token through
 * `refreshTokens` and sends once more. The session object is the shared state: it carries the
 * token and the renewal under way. A candidate can sign out during any wait, so steps that use or
 * store tokens first check that the session is still current.
 */
import { env, isProduction, setting } from '@velmora/env';
import { describeFailure } from '@velmora/logger';
import { NetworkType, serviceClient } from '@velmora/network';
import { alerts } from '@velmora/platform/alerts';
import type { RequestOptions } from '@velmora/platform/http';
import { t } from '../texts';
import { getRefreshToken, setRefreshToken } from './refreshToken';
import { logger } from './reporting';
import { isCurrent, type Session } from './session';
import { candidateLogout } from './signOut';

export interface Tokens {
  readonly token?: string;
  readonly refreshtoken?: string;
}

const endpoint = (version: string) =>
  `${env.externalBffUrl}/api-proxy/service/PREBOARDING/API/${version}/api/`;

export const ENV_CONFIG = {
  dev: { endpointUrl: endpoint('v2'), consumerId: '5f7d9b1f-3d5b-4c6a-8e0c-b2d4a6c8e0a2' },
  prod: { endpointUrl: endpoint('v3'), consumerId: '9b1f3d5b-7f9d-4d8e-a2c4-f6b8d0a2c4e6' },
};

const getRecord = () => (isProduction() ? ENV_CONFIG.prod : ENV_CONFIG.dev);

let givenBaseURL: string | undefined;

export const getBaseURL = () => givenBaseURL ?? getRecord().endpointUrl;

/** In place of the environment's own address, for all requests to come. */
export function setBaseURL(address: string) {
  givenBaseURL = address;
}

interface ServiceAddresses {
  readonly internalUrl: string;
  readonly externalUrl: string;
  readonly velmoraUrlPath: string;
}

export const determineBaseUrl = (record: ServiceAddresses, networkType: string) =>
  `${networkType === NetworkType.internal ? record.internalUrl : record.externalUrl}/${record.velmoraUrlPath}`;

export const client = serviceClient('onvessa-mini-app', () => ({
  baseURL: getBaseURL(),
  headers: {
    'Content-Type': 'application/json',
    'cache-control': 'no-cache',
    'KV_CONSUMER.ID': setting('onboardingConsumerId', getRecord().consumerId),
    'kv_qos.correlation_id': 'request-id-1',
  },
  // A candidate can do nothing else while the log-in waits, and each attempt may take this long.
  timeout: 10_000,
  retry: true,
  retryDelay: 3000,
}));

const signedWith = (token?: string | null) => ({ 'kv-authorization': `JWT ${token ?? ''}` });

function ensureCurrent(session: Session) {
  if (!isCurrent(session)) throw new Error('The candidate has signed out');
}

export function setToken(session: Session, token: string) {
  session.token = token;
}

/**
 * Both tokens must be there before either is kept. The refresh token is stored without waiting, as
 * the session can already go on with the new token.
 */
export function keepTokens(session: Session, { token, refreshtoken }: Tokens = {}) {
  ensureCurrent(session);
  if (!token || !refreshtoken) throw new Error('The answer holds no tokens');
  setToken(session, token);
  void setRefreshToken(refreshtoken);
}

export async function getApiRefreshToken(session: Session) {
  const refreshToken = await getRefreshToken();
  // The candidate may have signed out while the storage was being read.
  ensureCurrent(session);
  return client.get<Tokens>('refreshtoken', { headers: signedWith(refreshToken) });
}

async function refreshTokens(session: Session) {
  try {
    keepTokens(session, (await getApiRefreshToken(session)).data);
  } catch (error) {
    // After a sign-out the failure is expected, so there is no alert and no second sign-out.
    if (isCurrent(session)) {
      logger.info('user sesion expired', describeFailure(error));
      alerts.alert('', t('common.sessionEnded'));
      candidateLogout();
    }
    // Passed on, so that the requests waiting for this renewal fail too and are not repeated.
    throw error;
  } finally {
    // Cleared after success as well, or a later expiry would wait on this finished renewal and get
    // no new token.
    session.refreshing = undefined;
  }
}

/** A request with the candidate's token. When that has expired, it is renewed and the request repeated, once. */
export async function requestAs<Data>(session: Session, options: RequestOptions) {
  function send() {
    ensureCurrent(session);
    return client.request<Data>({ ...options, headers: signedWith(session.token) });
  }

  // Remembered to tell, after a 401, whether another request has renewed the token meanwhile. In
  // that case the renewal is skipped and the request just repeated.
  const usedToken = session.token;
  try {
    return await send();
  } catch (error) {
    if (describeFailure(error).status !== 401) throw error;
  }
  // A refresh token works only once, so requests that fail together share one refresh.
  if (session.token === usedToken) {
    session.refreshing ??= refreshTokens(session);
    await session.refreshing;
  }
  // Outside the `try`, so a second 401 goes to the caller and cannot start a loop.
  return send();
}
