/*
 * Wires a whole company together: one desk takes the routes of all the services, and a server then
 * answers from it. Services that depend on each other are built in order, each receiving the
 * functions it needs from those before it. The server starts last, so no request arrives before
 * every route is registered. The caller gets the services' own objects back, and closes them
 * through a single `close`.
 */
import { createCompany } from './company';
import { createDesk, type ServerOptions, startServer } from './desk';
import { addAnniversaries } from './services/anniversaries';
import { addAssistant } from './services/assistant';
import { addAssociateRead } from './services/associateRead';
import { addCollectors } from './services/collectors';
import { addCounts } from './services/counts';
import { addFeedback } from './services/feedback';
import { addGlobalNav } from './services/globalNav';
import { addHealth } from './services/health';
import { addInbox } from './services/inbox';
import { addItemInfo } from './services/itemInfo';
import { addItemPictures } from './services/itemPictures';
import { addMetrics } from './services/metrics';
import { addOnboarding } from './services/onboarding';
import { addPush } from './services/push';
import { addRbac } from './services/rbac';
import { addRemoteConfig } from './services/remoteConfig';
import { addScheduling, createShiftBook } from './services/scheduling';
import { addShelf } from './services/shelf';
import { addSignOn } from './services/signOn';
import { addStoreConfig } from './services/storeConfig';
import { addStoreNetwork } from './services/storeNetwork';
import { addTime } from './services/time';
import { addWalkie } from './services/walkie';

/**
 * Everything except `staffCount` is passed on to the server.
 */
export interface GatewayOptions extends ServerOptions {
  /** How many people work in store 100: 40 unless given, 400 at most. */
  readonly staffCount?: number;
}

/** Starts a company of its own, with all its services. What it returns is how a test steers and watches it. */
export async function createGateway({ staffCount, ...options }: GatewayOptions = {}) {
  const desk = createDesk();
  // These are the desk's own objects, returned below as well, so a test that sets the clock or the
  // Wi-Fi changes what the services see.
  const { clock, tokens, wifi } = desk;

  // Browsers ask for the icon of the services' own pages, which have none.
  desk.open('GET', '/favicon.ico', () => undefined);
  // The desk tries routes in the order of registration and the first match answers, so where two
  // patterns overlap, the order of these calls decides.
  addStoreNetwork(desk);
  addStoreConfig(desk);
  addGlobalNav(desk);
  addRbac(desk);
  const feedback = addFeedback(desk);
  const health = addHealth(desk);
  const collectors = addCollectors(desk);
  const remoteConfig = addRemoteConfig(desk);
  const push = addPush(desk);
  const onboarding = addOnboarding(desk, push);
  // Comes after push, whose `send` the company uses to notify.
  const company = createCompany({ now: clock.now, notify: push.send, staffCount });
  const shelf = addShelf(desk, company);
  const itemInfo = addItemInfo(desk, company);
  addCounts(desk, company);
  addItemPictures(desk);
  addAnniversaries(desk, company);
  addMetrics(desk);
  addInbox(desk, company);
  const shifts = createShiftBook(clock);
  const time = addTime(desk, push, shifts, company);
  const associateRead = addAssociateRead(desk, time.storePunchOf);
  // Someone without a store punch counts as "NOT_REQUIRED". The status is looked up at each call,
  // not fixed here.
  const signOn = addSignOn(desk, person => time.storePunchOf(person)?.clockStatus ?? 'NOT_REQUIRED');
  const walkie = await addWalkie(desk, { company, associateRead, push, time, shiftsOn: shifts.shiftsOn });
  // Needs the walkie-talkie's `clockInIfDue`, and in turn gives the assistant `isAbsent`, which
  // sets the order of these three.
  const scheduling = addScheduling(desk, shifts, {
    company,
    associateRead,
    clockInIfDue: walkie.clockInIfDue,
  });
  const assistant = addAssistant(desk, {
    company,
    time,
    shiftsOn: shifts.shiftsOn,
    isAbsent: scheduling.isAbsent,
    talkPresenceOf: walkie.presenceOf,
    clockInIfDue: walkie.clockInIfDue,
  });

  // The walkie-talkie is already running here, so it is closed before a failed start is passed on;
  // otherwise it would outlive a gateway that nobody received.
  const server = await startServer(desk, options).catch(async error => {
    await walkie.close();
    throw error;
  });
  return {
    ...server,
    ...collectors,
    assistant,
    associateRead,
    clock,
    company,
    feedback,
    health,
    itemInfo,
    onboarding,
    push,
    remoteConfig,
    scheduling,
    shelf,
    shifts,
    signOn,
    time,
    tokens,
    walkie,
    wifi,
    // Stands after the spread of `server` and so replaces the server's own `close`, which would
    // leave the walkie-talkie open.
    async close() {
      await walkie.close();
      await server.close();
    },
  };
}

export type Gateway = Awaited<ReturnType<typeof createGateway>>;
