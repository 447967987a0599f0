import { createDesk, type ServerOptions, startServer } from './desk';
import { addAssociateRead } from './services/associateRead';
import { addCollectors } from './services/collectors';
import { addGlobalNav } from './services/globalNav';
import { addPush } from './services/push';
import { addRbac } from './services/rbac';
import { addRemoteConfig } from './services/remoteConfig';
import { addSignOn } from './services/signOn';
import { addStoreConfig } from './services/storeConfig';
import { addStoreNetwork } from './services/storeNetwork';
import { addTime } from './services/time';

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
  const time = addTime(desk, push);
  addAssociateRead(desk, time.storePunchOf);
  const signOn = addSignOn(desk, person => time.storePunchOf(person)?.clockStatus ?? 'NOT_REQUIRED');

  const server = await startServer(desk, options);
  return { ...server, ...collectors, clock, tokens, wifi, remoteConfig, push, signOn, time };
}

export type Gateway = Awaited<ReturnType<typeof createGateway>>;
