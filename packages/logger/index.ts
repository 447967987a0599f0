export { EFormat, ELevel, type LogFields, Logger, Logger as default } from '@velmora/platform/logWriter';
export { errorLogs } from './errorLogs';
export { describeError, describeFailure, errorMessage } from './errors';
export { DefaultLogger, logger, SESSION_ID } from './setup';
