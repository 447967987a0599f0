import { type GlobalState, getIsImpersonated, getUser } from '@velmora/global-store';
import { personalStorage } from '@velmora/global-store/personalStorage';
import { entriesThatFit, storage, storedJson } from '@velmora/platform/storage';
import { takeTurns } from '@velmora/platform/turns';
import { type InboxCache, isMessage, timeOf } from './messages';

export const LOCAL_STORAGE_MINI_APP_KEY = 'inboxMiniApp';
export const LOCAL_STORAGE_MINI_APP_SPOTLIGHT_KEY = 'inboxMiniAppSpotLight';

/** Begins the entries of all else that is kept for the inbox, so that they touch no other package's. */
export const OTHER_ENTRIES = `${LOCAL_STORAGE_MINI_APP_KEY}/`;

export type SpotlightStatus = Readonly<Record<string, boolean | undefined>>;

const storedMessages = storedJson<Readonly<Record<string, unknown>>>(LOCAL_STORAGE_MINI_APP_KEY, {});
const storedSpotlights = storedJson<SpotlightStatus>(LOCAL_STORAGE_MINI_APP_SPOTLIGHT_KEY, {});

/** Of messages that have gathered over years, the newest stay. */
const storeMessages = (cache: InboxCache) => {
  const newestFirst = Object.entries(cache).sort(([, [one]], [, [other]]) => timeOf(other) - timeOf(one));
  return storedMessages.write(Object.fromEntries(entriesThatFit(newestFirst)));
};

/** The device event after messages have been marked read. */
export const UPDATE_BADGE_COUNT = 'inbox.updateBadgeCount';

const getOwner = (state: GlobalState) => (getIsImpersonated(state) ? null : getUser(state));

/** But for the coach marks: they are the device's, and hold nothing of anybody. */
async function clearEntries() {
  await storedMessages.remove();
  const keys = await storage.getAllKeys();
  await storage.multiRemove(keys.filter(key => key.startsWith(OTHER_ENTRIES)));
}

const ownStorage = personalStorage(LOCAL_STORAGE_MINI_APP_KEY, clearEntries, getOwner);

/** Runs a job on what the device keeps of the current user's inbox, and none while it keeps nothing of them. */
export const inCurrentStorage = <Result>(job: () => Promise<Result>) => ownStorage.open()(job);

async function readMessages() {
  const entries = Object.entries(await storedMessages.read());
  return Object.fromEntries(
    entries.filter(([, row]) => Array.isArray(row) && isMessage(row[0])),
  ) as InboxCache;
}

const openMessages = ownStorage.value(readMessages, storeMessages);

const inTurn = takeTurns();

/**
 * What the device keeps of the current user's inbox. Once they have gone, and while they are only being viewed by
 * support, it reads as empty and keeps nothing.
 */
export function openInboxStorage() {
  const inOwnStorage = ownStorage.open();
  const messages = openMessages();
  const read = async () => (await messages.read()) ?? {};

  return {
    /** Drops what another person left. */
    claim: () => ownStorage.claim().catch(() => {}),

    read,

    /** Gives the new cache. While the stored one cannot be read, it stays as it is. */
    update: (change: (cache: InboxCache) => InboxCache) =>
      inTurn(async () => {
        const stored = await read().catch(() => undefined);
        const cache = change(stored ?? {});
        if (stored) await messages.write(cache);
        return cache;
      }),

    readSpotlights: async () => (await inOwnStorage(storedSpotlights.read).catch(() => undefined)) ?? {},

    closeSpotlight: (key: string) =>
      inOwnStorage(() => storedSpotlights.update(status => ({ ...status, [key]: true }))).catch(() => {}),
  };
}
