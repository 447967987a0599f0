import { createDesk, type ServerOptions, startServer } from './desk';
import { addCollectors } from './services/collectors';
import { addGlobalNav } from './services/globalNav';
import { addPush } from './services/push';
import { addRbac } from './services/rbac';
import { addRemoteConfig } from './services/remoteConfig';
import { addSignOn } from './services/signOn';
import { addStoreConfig } from './services/storeConfig';
import { addStoreNetwork } from './services/storeNetwork';

/** Starts a company of its own, with all its services. What it returns is how a test steers and watches it. */
export async function createGateway(options: ServerOptions = {}) {
  const desk = createDesk();
  const { clock, tokens, wifi } = desk;

  addStoreNetwork(desk);
  addStoreConfig(desk);
  addGlobalNav(desk);
  addRbac(desk);
  const collectors = addCollectors(desk);
  const remoteConfig = addRemoteConfig(desk);
  const push = addPush(desk);
  const signOn = addSignOn(desk, ({ payType }) => (payType === 'H' ? '2' : 'NOT_REQUIRED'));

  const server = await startServer(desk, options);
  return { ...server, ...collectors, clock, tokens, wifi, remoteConfig, push, signOn };
}

export type Gateway = Awaited<ReturnType<typeof createGateway>>;
