import { getOriginalUserId, getStore } from '@velmora/global-store';
import type { RequestConfig } from '@velmora/platform/http';

/** By the request's `metadata`, which its retries and replays share. */
const owners = new WeakMap<object, string>();

/** Stays after a sign-out: what is asked for then is left over from that person's work. */
let lastUserId: string | undefined;

export function trackLastUser() {
  const store = getStore();
  const note = () => {
    lastUserId = getOriginalUserId(store.getState()) ?? lastUserId;
  };
  note();
  store.subscribe(note);
}

/** A request made before anybody signed in belongs to nobody yet. */
export function tagWithOwner({ metadata }: RequestConfig) {
  if (lastUserId && !owners.has(metadata)) owners.set(metadata, lastUserId);
}

export const belongsToFormerUser = ({ metadata }: RequestConfig) =>
  owners.has(metadata) && owners.get(metadata) !== lastUserId;
