/*
 * Sets up logging once, as the module loads: a session id, the process logger with its levels and
 * device facts, and the core's clone, which then announces the session.
 */
import { env } from '@velmora/env';
import { device } from '@velmora/platform/device';
import { ELevel, Logger } from '@velmora/platform/logWriter';
import { uuid } from '@velmora/platform/random';

export const SESSION_ID = uuid();

/** The process logger. A package logs through its own clone: `DefaultLogger.clone({}, { id })`. */
export const DefaultLogger = new Logger();

DefaultLogger.setConfig(env.splunk);
DefaultLogger.setSessionInfo(SESSION_ID);
// Overrides match user info: an appConfigLogLevel of 'error' selects that level, yet impersonating
// 'true' still lets debug lines through.
DefaultLogger.setLogLevel({
  defaultLevel: env.logLevel,
  overrides: [
    ...Object.values(ELevel).map(level => ({ key: 'appConfigLogLevel', value: level, level })),
    { key: 'impersonating', value: 'true', level: ELevel.DEBUG },
  ],
});
DefaultLogger.setUserInfo({
  env: env.env,
  deployment: env.deployment,
  os: device.os,
  device: device.deviceId,
  appBundleId: device.bundleId,
  appBuildNumber: device.buildNumber,
  model: device.model,
  appVersion: device.appVersion,
  osVersion: device.osVersion,
  deviceId: device.uniqueId,
});

/** The core's own clone. */
export const logger = DefaultLogger.clone({}, { id: 'velmora-core' });
// Without overrides the core stays at INFO, whatever the remote level says.
logger.setLogLevel({ defaultLevel: ELevel.INFO, overrides: [] });
logger.info('Session Started', { session: SESSION_ID });
