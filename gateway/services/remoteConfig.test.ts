/*
 * Checks that a scoped change reaches its own scope but not a sibling that merely starts with the
 * same characters, as "dev/US/10" does with "dev/US/1".
 */
import { CORE_SERVICES } from '../desk';
import { gatewayForEachTest } from '../testing';

const { gateway, call } = gatewayForEachTest();

test.each([
  ['dev/US/1', { on: true }],
  ['dev/US/10', undefined],
])('a change made for "dev/US/1" reads in %s as %j', async (scope, section) => {
  gateway().remoteConfig.change('trial', { on: true }, 'dev/US/1');

  const { body } = await call(`${CORE_SERVICES}/appConfig/v1`, { body: { appId: 'app', scope, params: {} } });

  expect(body.configs.trial).toEqual(section);
});
