import { address, setting } from '@velmora/env';
import { gateways } from './client';

const PATH = '/api-proxy/service/qlvt/feedback-api/v1';

/** Where the feedback service can be reached. The app itself only goes through the external gateways. */
export const FeedbackEnvironment = {
  LOCAL: setting('feedbackLocalServer', 'http://localhost:9090'),
  DEV: address('feedbackDevServer'),
  QA: address('feedbackTestServer'),
  PRD: address('feedbackServer'),
  STG_API_PROXY: address('feedbackStageProxy') + PATH,
  PRD_API_PROXY: address('feedbackProxy') + PATH,
  STG_FARVEL: gateways.stage + PATH,
  PRD_FARVEL: gateways.production + PATH,
} as const;

export const VelmoraEnv = { DEV: 'dev', PROD: 'prod' } as const;

export const getEnv = (name: string) =>
  name === VelmoraEnv.DEV ? FeedbackEnvironment.STG_FARVEL : FeedbackEnvironment.PRD_FARVEL;
