import { address, env } from '@velmora/env';
import { serviceClient } from '@velmora/network';
import type { HttpResponse } from '@velmora/platform/http';

export const gateways = {
  stage: address('feedbackStageGateway'),
  production: address('feedbackGateway'),
} as const;

/** The directory and the feedback service. Every build but "dev" uses production, so this is not `externalGateway`. */
export const SERVICES_URL = `${env.env === 'dev' ? gateways.stage : gateways.production}/api-proxy/service`;

/** Serves the feedback service, the survey-taking service and the directory, so each request names its whole address. */
export const client = serviceClient('feedback-miniApp-httpClient', () => ({
  headers: { 'kv_consumer.id': env.consumerId, ping_token_idp: 'yes' },
}));

/** The body of an answer with this status. These services have done the work only then, not on any 2xx. */
export async function expectStatus<Data>(status: number, request: Promise<HttpResponse<Data>>) {
  const response = await request;
  if (response.status !== status) throw Object.assign(new Error(`Expected status ${status}`), { response });
  return response.data;
}
