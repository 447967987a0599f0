/*
 * Checks which lines a package's logger and the core's write under a remote level and under
 * impersonation.
 */
import { fakeDevice } from '@velmora/platform/testing';
import { DefaultLogger, logger } from '.';

const packageLogger = DefaultLogger.clone({}, { id: 'a-package' });

test.each([
  [{ appConfigLogLevel: 'error', impersonating: 'false' }, ['core info', 'error']],
  [{ appConfigLogLevel: 'error', impersonating: 'true' }, ['core info', 'debug', 'error']],
])('with %j a package follows the remote level, while the core keeps its own', (userInfo, written) => {
  // Both loggers already exist here, so user info that arrives later has to reach earlier clones
  // too.
  DefaultLogger.setUserInfo(userInfo);

  logger.debug('core debug');
  logger.info('core info');
  packageLogger.debug('debug');
  packageLogger.error('error');

  expect(fakeDevice.logs.map(line => line.message)).toEqual(written);
  expect(fakeDevice.logs.at(-1)?.userInfo).toMatchObject({ ...userInfo, env: 'dev' });
});
