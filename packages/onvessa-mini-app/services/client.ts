import { env, isProduction, setting } from '@velmora/env';
import { describeFailure } from '@velmora/logger';
import { serviceClient } from '@velmora/network';
import type { RequestOptions } from '@velmora/platform/http';
import { getRefreshToken, setRefreshToken } from './refreshToken';
import { logger } from './reporting';
import { isCurrent, type Session } from './session';
import { candidateLogout } from './signOut';

export interface Tokens {
  readonly token?: string;
  readonly refreshtoken?: string;
}

const ENV_CONFIG = {
  dev: { version: 'v2', consumerId: '5f7d9b1f-3d5b-4c6a-8e0c-b2d4a6c8e0a2' },
  prod: { version: 'v3', consumerId: '9b1f3d5b-7f9d-4d8e-a2c4-f6b8d0a2c4e6' },
};

export const client = serviceClient('onvessa-mini-app', () => {
  const { version, consumerId } = isProduction() ? ENV_CONFIG.prod : ENV_CONFIG.dev;
  return {
    baseURL: `${env.externalBffUrl}/api-proxy/service/PREBOARDING/API/${version}/api/`,
    headers: {
      'Content-Type': 'application/json',
      'cache-control': 'no-cache',
      'KV_CONSUMER.ID': setting('onboardingConsumerId', consumerId),
      'kv_qos.correlation_id': 'request-id-1',
    },
    // A candidate can do nothing else while the log-in waits, and each attempt may take this long.
    timeout: 10_000,
    retry: true,
    retryDelay: 3000,
  };
});

const signedWith = (token?: string | null) => ({ 'kv-authorization': `JWT ${token ?? ''}` });

function ensureCurrent(session: Session) {
  if (!isCurrent(session)) throw new Error('The candidate has signed out');
}

export function keepTokens(session: Session, { token, refreshtoken }: Tokens = {}) {
  ensureCurrent(session);
  if (!token || !refreshtoken) throw new Error('The answer holds no tokens');
  session.token = token;
  void setRefreshToken(refreshtoken);
}

async function refreshTokens(session: Session) {
  try {
    const refreshToken = await getRefreshToken();
    ensureCurrent(session);
    keepTokens(
      session,
      (await client.get<Tokens>('refreshtoken', { headers: signedWith(refreshToken) })).data,
    );
  } catch (error) {
    if (isCurrent(session)) {
      logger.info('user sesion expired', describeFailure(error));
      candidateLogout();
    }
    throw error;
  } finally {
    session.refreshing = undefined;
  }
}

/** A request with the candidate's token. When that has expired, it is renewed and the request repeated, once. */
export async function requestAs<Data>(session: Session, options: RequestOptions) {
  function send() {
    ensureCurrent(session);
    return client.request<Data>({ ...options, headers: signedWith(session.token) });
  }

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
  return send();
}
