import { defaultGatewayUrl } from './gatewayUrl';
import type { EnvironmentName } from './types';

export type { EnvironmentName } from './types';

const ENVIRONMENTS: readonly EnvironmentName[] = ['dev', 'teflon', 'beta', 'prod'];

function chosenEnvironment(): EnvironmentName {
  const chosen = process.env.EXPO_PUBLIC_ENVIRONMENT || 'dev';
  const known = ENVIRONMENTS.find(name => name === chosen);
  if (!known)
    throw new Error(`EXPO_PUBLIC_ENVIRONMENT is "${chosen}"; use one of ${ENVIRONMENTS.join(', ')}`);
  return known;
}

/** The environment that this build was made for. */
export const environment = chosenEnvironment();

const given: Readonly<Record<string, string | undefined>> = JSON.parse(
  process.env.EXPO_PUBLIC_SETTINGS || '{}',
);

/** A value that the build may replace: an id, a key, a name. */
export const setting = (name: string, fallback: string): string => given[name] ?? fallback;

/**
 * The address of a service. In "dev" it defaults to `devPath` on the local gateway. Elsewhere an address that
 * the build left out names itself in a host that can never answer, so nothing goes to the wrong place.
 */
export function address(name: string, devPath = ''): string {
  const gatewayUrl = process.env.EXPO_PUBLIC_GATEWAY_URL || defaultGatewayUrl();
  return given[name] ?? (environment === 'dev' ? gatewayUrl + devPath : `https://${name}.invalid`);
}
