/*
 * Works out the address of every service for each environment. One function lays out the gateway
 * paths, and `generateConfig` then spreads direct hosts over them, the later spread winning. The
 * clients look up their environment's set when they are built.
 */
import { address, setting } from '@velmora/env';
import type { Environment } from '../shared/enums';

export interface Endpoints {
  readonly ymkConsumerId: string;
  readonly ymkUrl: string;
  readonly ymkZqClockAuthUrl: string;
  readonly sendPunchUrl: string;
  /**
   * Undefined in the `test` set, which leaves `PmsApi` without a base address there.
   */
  readonly pmsUrl: string | undefined;
  readonly korvaniTimeUrl: string;
  readonly timeConfigUrl: string;
  readonly geoValidationUrl: string;
  readonly mdmGetStoresUrl: string;
  readonly mervaneUrl: string;
}

/**
 * `getKorvaniTime` measures its wait against this same value to spot a late answer, so the time
 * client must keep using it.
 */
export const defaultTimeout = 15_000;
const useApiProxy = true;
const useExternal = true;

const SERVICES = '/api-proxy/service';
const TEST_CONSUMER_ID = setting('timeClockConsumerId', 'b6d8f0a2-4c6e-4b1d-93f5-a7c9e1b3d5f7');
const PROD_CONSUMER_ID = setting('timeClockConsumerId', 'd1f3b5a7-9e2c-4d6a-a8b0-c2e4f6a8b0d2');

/**
 * Only the tracking address uses `global`; with one argument it shares the other services' base.
 */
const throughGateway = (us: string, global = us): Endpoints => ({
  ymkConsumerId: TEST_CONSUMER_ID,
  ymkUrl: `${us}/ymk/rest/v1`,
  ymkZqClockAuthUrl: `${us}/ZQCLOCKAUTH/EXTERNAL/v1`,
  sendPunchUrl: `${us}/Punch-Transporter/External/v1`,
  pmsUrl: `${us}/punch/microservice/v1`,
  korvaniTimeUrl: `${us}/ymk/tms/v1`,
  timeConfigUrl: `${us}/Get-ClockConfig/External/v1`,
  geoValidationUrl: `${global}/transportation/trackr/v2`,
  mdmGetStoresUrl: `${us}/Location/Geospatial-Search/v1`,
  mervaneUrl: `${us}/Associate/Read-Orchestrator/v1`,
});

/** A build is made for one environment, and its settings name that environment's hosts. */
export function generateConfig(
  viaGateway: boolean,
  external: boolean,
): Readonly<Record<Environment, Endpoints>> {
  const gateway = address('externalGateway');
  const outside = throughGateway(gateway + SERVICES, setting('globalGateway', gateway) + SERVICES);
  // This choice affects `dev` and `teflon`; `stage` and `prod` take the outside gateway either
  // way.
  const forTesters = external ? outside : throughGateway(address('internalGateway', '/internal') + SERVICES);

  const attendance = `${address('timeAndAttendanceHost')}/ymkapp/ymk/rest`;
  const punchHosts = {
    ymkUrl: attendance,
    ymkZqClockAuthUrl: attendance,
    sendPunchUrl: address('punchTransporterHost'),
  };
  // False when the gateway is used, and spreading false adds nothing. `teflon` still gets
  // `punchHosts`, which it spreads separately.
  const ownHosts = !viaGateway && {
    ...punchHosts,
    pmsUrl: address('punchServiceHost'),
    korvaniTimeUrl: `${address('timeServiceHost')}/api/v1`,
    timeConfigUrl: address('clockMaintenanceHost'),
  };

  return {
    dev: { ...forTesters, ...ownHosts },
    test: { ...throughGateway(address('timeClockMockServer', SERVICES)), pmsUrl: undefined },
    teflon: { ...forTesters, ...punchHosts, pmsUrl: forTesters.pmsUrl?.replace(/v1$/, 'v0'), ...ownHosts },
    stage: { ...outside, ...ownHosts },
    prod: { ...outside, ymkConsumerId: PROD_CONSUMER_ID, ...ownHosts },
  };
}

/**
 * Computed once, when the module loads.
 */
export const Config = generateConfig(useApiProxy, useExternal);
