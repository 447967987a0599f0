/*
 * Gathers what the scheduling requests share: the API roots, the logger, and the addresses, key
 * and consumer ids that depend on the environment. `getConfig` builds its object anew on each
 * call, so environment and settings are read at that moment and not when the module loads.
 * `isReviewAccount` compares in lower case and ignores spaces around the commas of its list.
 */
import { address, env, forEnvironment, setting } from '@velmora/env';
import { DefaultLogger } from '@velmora/logger';

export const SCHEDULES_ROOT = '/api/schedules/v1';
export const ASSOCIATES_ROOT = '/api/associates/v1';
export const DEFAULT_LANG = 'en-US';

export const logger = DefaultLogger.clone({}, { id: 'schedule-mini-app' });

/**
 * Dev and stage share this id; prod has its own.
 */
const TEST_CONSUMER_ID = '4e8a2c6d-1b3f-4d7a-9e5c-8b0d2f4a6c1e';

export const getConfig = () => ({
  env: env.env.toUpperCase(),
  api: address('schedulingGateway'),
  mockApi: address('schedulingMockGateway'),
  auxBase: `${env.externalBffUrl}/api-proxy/service/hvlt/auxiliary/v1/graphql`,
  rosterBase: `${env.externalBffUrl}/api-proxy/service/Associate/Read-Orchestrator/v1/graphql`,
  auxConsumer: setting(
    'schedulingConsumerId',
    forEnvironment({
      dev: TEST_CONSUMER_ID,
      stage: TEST_CONSUMER_ID,
      prod: 'b1d7f3a9-6c2e-4f80-a4d5-3e9c7b1f5a28',
    }),
  ),
  /** Despite its name, the API key. */
  consumerId: setting('schedulingApiKey', '7c1e9a3b-5d2f-4a8c-b6e0-1f3d5b7a9c2e'),
  headers: { CLIENT_NAME: 'Tethered-Associate' },
});

/** The accounts of the app stores' reviewers, who must not see real schedules. */
export const isReviewAccount = (userId?: string | null) =>
  !!userId &&
  setting('reviewAccounts', 'svc-review-android,svc-review-phones,svc-review3')
    .toLowerCase()
    .split(/\s*,\s*/)
    .includes(userId.toLowerCase());
