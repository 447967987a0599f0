export { EFormat, ELevel, type LogFields, Logger, Logger as default } from '@velmora/platform/logWriter';
export { describeError, describeFailure, errorMessage } from './errors';
export { DefaultLogger, logger, SESSION_ID } from './setup';
