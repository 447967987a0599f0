import { getCountryCode, getSiteOfUser, getStore, getUser, type SSOUser } from '@velmora/global-store';
import type { HttpHeaders } from '@velmora/platform/http';
import { uuid } from '@velmora/platform/random';

export const formatToken = (token: string) => `Bearer ${token}`;

export const getCorrelationId = (user: SSOUser | null = getUser(getStore().getState())) =>
  [getCountryCode(user), getSiteOfUser(user), uuid()].filter(Boolean).join('-');

/** What every server of the company expects of a request, for whoever is signed in now. */
export function authHeaders(token: string): HttpHeaders {
  const { user, impersonation } = getStore().getState();
  return {
    authorization: formatToken(token),
    TokenApplied: String(Date.now()),
    'KV_QOS.CORRELATION_ID': getCorrelationId(user.data),
    SourceClient: 'VELMORA',
    // Without a value they are not sent, and a replayed request loses those of an impersonation that has ended.
    impersonated_user: user.impersonated || undefined,
    impersonated_jwt: user.impersonated ? (impersonation?.impersonatee?.token ?? '') : undefined,
  };
}
