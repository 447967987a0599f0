import { getOriginalUserId, getStore, getUserPresent } from '@velmora/global-store';
import type { RequestConfig } from '@velmora/platform/http';

/** By the request's `metadata`, which its retries and replays share. */
const owners = new WeakMap<object, string>();

/** Stays after a sign-out: what is asked for then is left over from that person's work. */
let lastUserId: string | undefined;
let signOuts = 0;

export function trackLastUser() {
  const store = getStore();
  let isSignedIn = false;
  const note = () => {
    const state = store.getState();
    const wasSignedIn = isSignedIn;
    isSignedIn = getUserPresent(state);
    if (wasSignedIn && !isSignedIn) signOuts++;
    lastUserId = getOriginalUserId(state) ?? lastUserId;
  };
  note();
  store.subscribe(note);
}

/** What they sent before a sign-out, such as a punch, must not go out when they sign in again. */
const getOwner = () => lastUserId && `${lastUserId} ${signOuts}`;

/** A request made before anybody signed in belongs to nobody yet. */
export function tagWithOwner({ metadata }: RequestConfig) {
  const owner = getOwner();
  if (owner && !owners.has(metadata)) owners.set(metadata, owner);
}

export const belongsToFormerUser = ({ metadata }: RequestConfig) =>
  owners.has(metadata) && owners.get(metadata) !== getOwner();
