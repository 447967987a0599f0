/*
 * Checks how a build and a network type combine into the engine's environment; a missing network
 * type counts as internal.
 */
import { getPttEnvironment } from './engine';

test.each([
  ['prod', 'External', 'productionExternal'],
  ['prod', null, 'productionInternal'],
  ['beta', 'External', 'stagingExternal'],
  ['dev', 'Internal', 'stagingInternal'],
])('the build "%s" on the network %s talks over %s', (environment, networkType, expected) => {
  expect(getPttEnvironment(environment, networkType)).toBe(expected);
});
