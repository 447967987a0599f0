import { getIsImpersonated, getStore, getUser, rememberUser } from '@velmora/global-store';
import { createSignal } from '@velmora/platform/emitter';
import { storedJson } from '@velmora/platform/storage';
import { takeTurns } from '@velmora/platform/turns';
import { type InboxCache, isMessage } from './messages';

const LOCAL_STORAGE_MINI_APP_KEY = 'inboxMiniApp';
const LOCAL_STORAGE_MINI_APP_SPOTLIGHT_KEY = 'inboxMiniAppSpotLight';

export type SpotlightStatus = Readonly<Record<string, boolean | undefined>>;

const storedMessages = storedJson<Readonly<Record<string, unknown>>>(LOCAL_STORAGE_MINI_APP_KEY, {});
const storedOwner = storedJson(`${LOCAL_STORAGE_MINI_APP_KEY}Owner`, '');
const storedSpotlights = storedJson<SpotlightStatus>(LOCAL_STORAGE_MINI_APP_SPOTLIGHT_KEY, {});

/** Sent when messages have been marked read. */
export const updateBadgeCount = createSignal();

export const withoutStoreSuffix = (userId?: string) => userId?.replace(/\.s\d+/, '');

const inTurn = takeTurns();

/**
 * What the device keeps of the current user's inbox. Once they have gone, and while they are only being viewed by
 * support, it reads as empty and keeps nothing.
 */
export function openInboxStorage() {
  const state = getStore().getState();
  const user = getUser(state);
  const owner = [user?.qin, withoutStoreSuffix(user?.userId)].join('|');
  const isSameUser = rememberUser();
  const isOwn = () => !!user && !getIsImpersonated(state) && isSameUser();

  /** What a full device could not keep. Without it the list would empty at the next tap. */
  let unsaved: InboxCache | undefined;

  async function claim() {
    if ((await storedOwner.read()) === owner) return;
    // In this order, so that a crash in between never leaves one person's messages under another's name.
    await storedMessages.remove();
    await storedOwner.write(owner);
  }

  async function readOwn() {
    if (unsaved) return unsaved;
    await claim();
    const entries = Object.entries(await storedMessages.read());
    return Object.fromEntries(
      entries.filter(([, row]) => Array.isArray(row) && isMessage(row[0])),
    ) as InboxCache;
  }

  return {
    /** Drops what another person left. */
    claim: () => inTurn(async () => isOwn() && claim().catch(() => {})),

    read: () => inTurn<InboxCache>(async () => (isOwn() ? readOwn() : {})),

    /** Gives the new cache, also when the device could not keep it. */
    update: (change: (cache: InboxCache) => InboxCache) =>
      inTurn(async () => {
        const before = isOwn() ? await readOwn().catch(() => undefined) : undefined;
        const cache = change(before ?? {});
        if (before)
          unsaved = await storedMessages.write(cache).then(
            () => undefined,
            () => cache,
          );
        return cache;
      }),

    readSpotlights: async () => (isOwn() ? storedSpotlights.read().catch(() => ({})) : {}),

    async closeSpotlight(key: string) {
      if (isOwn()) await storedSpotlights.update(status => ({ ...status, [key]: true })).catch(() => {});
    },
  };
}
