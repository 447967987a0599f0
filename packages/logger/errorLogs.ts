import type { HttpError } from '@velmora/platform/http';
import type { Logger } from '@velmora/platform/logWriter';

const UNKNOWN = 'UNKNOWN';
const LONGEST_RESPONSE = 500;

/** The two error lines of a package that calls services. */
export function errorLogs(logger: Pick<Logger, 'error'>) {
  return {
    logGeneralError(text: string, error?: unknown, extra: object = {}) {
      const { name = UNKNOWN, stack = UNKNOWN, message = UNKNOWN } = (error ?? {}) as Partial<Error>;
      logger.error(text, { name, stack, message, ...extra });
    },

    /** Without the query and the body of the request, which name people and hold what they typed. */
    logServiceError(text: string, error?: unknown, extra: object = {}) {
      const { name, message, config, request, response } = (error ?? {}) as Partial<HttpError>;
      logger.error(text, {
        name: name ?? UNKNOWN,
        message: message ?? UNKNOWN,
        url: config?.url.split('?')[0] ?? UNKNOWN,
        method: config?.method ?? UNKNOWN,
        response: request?.responseText.slice(0, LONGEST_RESPONSE) ?? UNKNOWN,
        responseCode: response?.status ?? UNKNOWN,
        ...extra,
      });
    },
  };
}
