import { DefaultLogger, ELevel } from '@velmora/logger';
import { APP_KEY } from '../routes';

const logger = DefaultLogger.clone({}, { id: APP_KEY });

// A page of history can hold 3,000 events, which must not go back up the same weak connection as a log line.
const LONGEST_TEXT = 4000;

const asJson = (fields: unknown) => JSON.stringify(fields ?? {}).slice(0, LONGEST_TEXT);

export const itemInfoLoggingService = {
  info: (message: string, fields?: unknown) => logger.info(message, asJson(fields)),

  error(message: string, fields: object = {}) {
    const own = (fields as { message?: unknown }).message;
    // The message of an `Error` is not enumerable.
    logger.error(message, {
      error: asJson({ ...fields, message: own }),
      message: own || 'message is missing',
    });
  },

  setLogLevelToInfo: () => logger.setLogLevel({ defaultLevel: ELevel.INFO, overrides: [] }),
};
