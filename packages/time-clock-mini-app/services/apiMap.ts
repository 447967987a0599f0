/*
 * Holds one set of service clients, built together for a single environment and shared through a
 * module variable. The getters read that variable at each call and give undefined before
 * `initApis` and after `purgeApis`, so callers such as `getKorvaniTime` check for a client before
 * they use it.
 */
import {
  GeoValidationApi,
  KorvaniTimeApi,
  MdmApiRequest,
  MervaneApi,
  PmsApi,
  PunchTransporterApi,
  TimeConfigApi,
  YmkApi,
  YmkZqClockAuthApi,
} from './clients';

const buildClients = (env: string) => ({
  ymk: new YmkApi(env, 'ymkUrl'),
  ymkZqClockAuth: new YmkZqClockAuthApi(env, 'ymkZqClockAuthUrl'),
  punchTransporter: new PunchTransporterApi(env, 'sendPunchUrl'),
  punchMicroService: new PmsApi(env, 'pmsUrl'),
  korvaniTime: new KorvaniTimeApi(env, 'korvaniTimeUrl'),
  timeConfig: new TimeConfigApi(env, 'timeConfigUrl'),
  geoValidation: new GeoValidationApi(env, 'geoValidationUrl'),
  mdmGetStore: new MdmApiRequest(env, 'mdmGetStoresUrl'),
  mervane: new MervaneApi(env, 'mervaneUrl'),
});

/**
 * A purge drops this reference only: code that took a client out earlier keeps one bound to the
 * old environment, so fetch it through the getter each time.
 */
let apiMap: ReturnType<typeof buildClients> | undefined;

/** The first call decides the environment, until the clients are purged. */
export function initApis(environment: string) {
  apiMap ??= buildClients(environment);
}

/** The next `initApis` builds the clients again. */
export function purgeApis() {
  apiMap = undefined;
}

export const getYmkApi = () => apiMap?.ymk;
export const getYmkZqClockAuthApi = () => apiMap?.ymkZqClockAuth;
export const getPunchTransporterApi = () => apiMap?.punchTransporter;
export const getPunchMicroserviceApi = () => apiMap?.punchMicroService;
export const getKorvaniTimeApi = () => apiMap?.korvaniTime;
export const getTimeConfigApi = () => apiMap?.timeConfig;
export const getGeoValidationApi = () => apiMap?.geoValidation;
export const getMdmNearByStoresApi = () => apiMap?.mdmGetStore;
export const getMervaneApi = () => apiMap?.mervane;
