import { describeFailure } from '@velmora/logger';
import { serviceClient } from '@velmora/network';
import { type ClientConfig, type HttpHeaders, type HttpResponse, isHttpError } from '@velmora/platform/http';
import { logger } from '../shared/reporting';

/** What the groups and presence services wrap each answer in. */
export interface Envelope<Response = unknown> {
  readonly success?: boolean;
  readonly message?: string;
  readonly response?: Response | null;
}

/** A client that gets its address at the first `initClient`, and keeps it. */
export function createClient(name: string, label: string, extraHeaders?: HttpHeaders) {
  let config: ClientConfig | undefined;

  const client = serviceClient(name, () => {
    if (!config) throw new Error(`${label} is not initialized`);
    return config;
  });

  function initClient(baseUrl: string, consumerId: string) {
    if (config) return;
    const headers = { 'cache-control': 'no-cache', ping_token_idp: 'yes', 'kv_consumer.id': consumerId };
    config = {
      baseURL: baseUrl,
      headers: { ...headers, ...extraHeaders },
      timeout: 10_000,
      retry: true,
      retryCount: 3,
      retryDelay: 1000,
    };
    logger.info(`${label} initialized`, { baseUrl });
  }

  /** Gives what the answer holds under the operation's root field. */
  async function graphql<Answer>(rootField: string, query: string, variables?: object) {
    const reply = await client.post<{ data?: Record<string, Answer | null> } | null>('/graphql', {
      data: { query, variables },
    });
    return { reply, answer: reply.data?.data?.[rootField] };
  }

  return { ...client, initClient, graphql };
}

export const extractCorrelationId = (reply?: HttpResponse) => reply?.headers['kv_qos.correlation_id'] ?? null;

// Neither log takes a reply or a failure whole: they hold the bearer token and the signed address.

/** The service answered, but not with what was asked for. */
export function logBadReply(operation: string, reply: HttpResponse, envelope?: Envelope | null) {
  const message = `${operation} request failed`;
  const correlationId = extractCorrelationId(reply);
  logger.error(message, { message, response: envelope?.message, statusCode: reply.status, correlationId });
}

export function logFailedRequest(operation: string, error: unknown) {
  const correlationId = extractCorrelationId(isHttpError(error) ? error.response : undefined);
  logger.error(`${operation} network request failed`, { ...describeFailure(error), correlationId });
}
