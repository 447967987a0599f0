/*
 * Pins that a second `initApis` changes nothing while clients exist, and that a purge makes room
 * for another environment.
 */
import { getPunchMicroserviceApi, initApis, purgeApis } from './apiMap';

test('the clients keep their first environment until they are purged', () => {
  initApis('teflon');
  initApis('dev');
  expect(getPunchMicroserviceApi()?.env).toBe('teflon');

  purgeApis();
  expect(getPunchMicroserviceApi()).toBeUndefined();
  initApis('dev');
  expect(getPunchMicroserviceApi()?.env).toBe('dev');
});
