import { createDesk, type ServerOptions, startServer } from './desk';
import { addCollectors } from './services/collectors';
import { addStoreNetwork } from './services/storeNetwork';

/** Starts a company of its own, with all its services. What it returns is how a test steers and watches it. */
export async function createGateway(options: ServerOptions = {}) {
  const desk = createDesk();
  const { clock, tokens, wifi } = desk;

  addStoreNetwork(desk);
  const collectors = addCollectors(desk);

  const server = await startServer(desk, options);
  return { ...server, ...collectors, clock, tokens, wifi };
}

export type Gateway = Awaited<ReturnType<typeof createGateway>>;
