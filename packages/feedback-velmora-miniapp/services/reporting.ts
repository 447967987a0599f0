import { DefaultLogger, describeFailure } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';

type Fields = Readonly<Record<string, string>>;

const logger = DefaultLogger.clone({}, { id: 'feedback-mini-app' });

export const logInfo = (message: string, fields: Fields = {}) => logger.info(message, fields);

export function logError(message: string, error: unknown, fields: Fields = {}) {
  const { name, stack } = error instanceof Error ? error : {};
  logger.error(message, { name, stack, ...describeFailure(error), ...fields });
}

const logEvent = (name: string) => telemetry.logEvent('feedback', name);

/** For what is both counted and logged. */
export function track(name: string, fields: Fields) {
  logEvent(name);
  logInfo(name, fields);
}

interface Report {
  readonly success: string;
  readonly failure: string;
  readonly fields?: Fields;
  /** The outcome is a telemetry event too. */
  readonly counted?: boolean;
}

/** Logs how a request ended, and passes its result or its failure on. */
export async function reported<Result>(request: Promise<Result>, report: Report) {
  const { success, failure, fields, counted } = report;
  try {
    const result = await request;
    if (counted) logEvent(success);
    logInfo(success, fields);
    return result;
  } catch (error) {
    if (counted) logEvent(failure);
    logError(failure, error, fields);
    throw error;
  }
}
