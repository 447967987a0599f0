import { address, forEnvironment, setting } from '@velmora/env';
import {
  type GlobalState,
  getImpersonator,
  getUser,
  hasValidValue,
  type SSOUser,
} from '@velmora/global-store';
import { serviceAdapter, serviceClient } from '@velmora/network';
import type { HttpAdapter } from '@velmora/platform/http';

export const ENVS = { DEV: 'DEV', STAGE: 'STAGE', PROD: 'PROD', DEMO: 'DEMO' } as const;
export type ENVS = keyof typeof ENVS;

export const BUILD_ENV = forEnvironment<ENVS>({ dev: 'DEV', stage: 'STAGE', prod: 'PROD' });

// Not the schedule's list, which has a third account.
const REVIEW_ACCOUNTS = setting('healthReviewAccounts', 'svc-review-android,svc-review-phones')
  .toLowerCase()
  .split(/\s*,\s*/);

const isReviewAccount = (userId?: string) => !!userId && REVIEW_ACCOUNTS.includes(userId.toLowerCase());

/** The accounts with which the app stores review the app never reach real health data. */
export const getENV = (state: GlobalState): ENVS =>
  [getUser(state), getImpersonator(state)].some(user => isReviewAccount(user?.userId)) ? 'DEMO' : BUILD_ENV;

const demoServerUrl = () => `${address('healthDemoServer')}/wrenfold-core-data-library`;

export const healthServiceUrl = (env: ENVS) =>
  `${env === 'DEMO' ? demoServerUrl() : address('healthService', '/health')}/api/v1`;

export const workforceUrl = (env: ENVS) =>
  `${env === 'DEMO' ? demoServerUrl() : address('healthWorkforceGateway', '/workforce')}/healthsurvey`;

/** Outside production, version 1 is reached through the workforce gateway. */
export const version1Url = (env: ENVS) =>
  env === 'PROD' || env === 'DEMO' ? healthServiceUrl(env) : `${workforceUrl(env)}/v1`;

export const getSiteFromRedux = (user?: SSOUser | null) =>
  [user?.siteId, user?.workingSite].find(hasValidValue) ?? user?.siteId;

/** The service reads the token, without "Bearer", from a header of its own. */
const withBareToken: HttpAdapter = request => {
  const token = String(request.headers.authorization ?? '').replace(/^Bearer /, '');
  return serviceAdapter({ ...request, headers: { ...request.headers, 'KV_SEC.AUTH_TOKEN': token } });
};

export const httpClient = serviceClient('health-survey-mini-app', () => ({
  timeout: 30_000,
  headers: { Accept: 'application/json', 'Content-Type': 'application/json', 'Cache-Control': 'no-store' },
  adapter: withBareToken,
}));
