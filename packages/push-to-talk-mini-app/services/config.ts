import { env, setting } from '@velmora/env';

const WALKIE = '/api-proxy/service/directedvoice/ptt/v1';

/** The addresses of the environment that this build was made for. */
export const Config = {
  internalUrl: setting('walkieInternalGateway', env.internalBffUrl),
  externalUrl: setting('walkieGateway', env.externalBffUrl),
  mervaneInternalUrl: setting('directoryInternalGateway', env.internalBffUrl),
  mervaneExternalUrl: setting('directoryGateway', env.externalBffUrl),
  groupPath: `${WALKIE}/groups`,
  presencePath: WALKIE,
  azurePath: `${WALKIE}/azure`,
  mervanePath: '/api-proxy/service/Associate/Read-Orchestrator/v1',
};

/** What the broker is offered while the user has no token. */
export const FALLBACK_TOKEN = setting('walkieFallbackToken', 'stub-grant');
