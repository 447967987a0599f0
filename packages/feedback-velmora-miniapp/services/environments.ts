import { address, env, setting } from '@velmora/env';

const SERVICES = '/api-proxy/service';
const FEEDBACK = `${SERVICES}/qlvt/feedback-api/v1`;

const stageGateway = address('feedbackStageGateway');
const gateway = address('feedbackGateway');

/** Where the feedback service can be reached. The app itself only goes through the external gateways. */
export const FeedbackEnvironment = {
  LOCAL: setting('feedbackLocalServer', 'http://localhost:9090'),
  DEV: address('feedbackDevServer'),
  QA: address('feedbackTestServer'),
  PRD: address('feedbackServer'),
  STG_API_PROXY: address('feedbackStageProxy') + FEEDBACK,
  PRD_API_PROXY: address('feedbackProxy') + FEEDBACK,
  STG_FARVEL: stageGateway + FEEDBACK,
  PRD_FARVEL: gateway + FEEDBACK,
} as const;

export const VelmoraEnv = { DEV: 'dev', PROD: 'prod' } as const;

/** Every build but "dev" uses production, so this is not `forEnvironment`. */
export const getEnv = (name: string) =>
  name === VelmoraEnv.DEV ? FeedbackEnvironment.STG_FARVEL : FeedbackEnvironment.PRD_FARVEL;

/** The other services behind the same gateway. */
export const SERVICES_URL = (env.env === VelmoraEnv.DEV ? stageGateway : gateway) + SERVICES;
