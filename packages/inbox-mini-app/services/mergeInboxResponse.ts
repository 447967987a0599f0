import { moment } from '@velmora/dates';
import {
  hasServiceId,
  type InboxCache,
  type InboxMessage,
  idOf,
  isMessage,
  type MetaData,
  withFields,
} from './messages';

interface InboxSourceResult {
  readonly status?: number;
  readonly messages?: readonly unknown[];
  /** The flags of messages that were sent earlier. */
  readonly messageStates?: readonly ({
    messageId: string | number;
    messageFlags?: Partial<MetaData>;
  } | null)[];
}

const SCHEDULING = 'scheduling';
const PELKO = 'pelko';
const NOT_APPLICABLE = 417;
const ACCEPTED_SWAP_DAYS = 3;

const swapCodeOf = ({ metaData }: InboxMessage) => metaData.customPayload?.swappeeStatusCode;

/** Whether the scheduling source sent it. A shift's id may bring a hyphen into a swap's, but only after the "_". */
export const isSwap = (message: InboxMessage) => !!swapCodeOf(message) && /^[^-_]*(_|$)/.test(idOf(message));

function withSwapId(message: InboxMessage) {
  const shiftId = message.metaData.customPayload?.lostShift?.shiftId;
  return withFields(message, { alertId: shiftId == null ? idOf(message) : `${idOf(message)}_${shiftId}` });
}

/** A swap is shown while it waits for an answer, and for a few days once it is accepted. */
function toShownSwap(message: InboxMessage) {
  const payload = message.metaData.customPayload;
  if (payload?.swappeeStatusCode === 'r') return message;
  if (payload?.swappeeStatusCode !== 'a') return undefined;
  if (moment().diff(new Date(payload.lastUpdatedTimestamp ?? Date.now()), 'days') > ACCEPTED_SWAP_DAYS)
    return undefined;
  const customPayload = { ...payload, swap: JSON.stringify(payload), swapper: 'false' };
  return { ...withFields(message, { customPayload }), component: 'ssrAccept' };
}

/** The push platform keeps a message's flags, and the cache its content. For all other sources it is the reverse. */
function withCached(source: string, sent: InboxMessage, { metaData: cached }: InboxMessage) {
  const { readInd, deleteInd } = sent.metaData;
  if (source === PELKO) return withFields(sent, { ...cached, readInd, deleteInd });
  return withFields(sent, {
    readInd: cached.readInd,
    deleteInd: swapCodeOf(sent) === 'a' ? deleteInd : cached.deleteInd,
  });
}

/** The new cache after one answer of the service. */
export function mergeInboxResponse(
  cache: InboxCache,
  answer: Readonly<Record<string, unknown>>,
  onSourceFailed: (source: string, status?: number) => void,
): InboxCache {
  const leftovers = new Map(Object.entries(cache).map(([id, [message]]) => [id, message]));
  const fresh = new Map<string, InboxMessage>();
  const usable = new Set<string>();
  let hasFailure = false;

  function take(source: string, sent: InboxMessage) {
    const named = source === SCHEDULING ? withSwapId(sent) : sent;
    const shown = source === SCHEDULING ? toShownSwap(named) : named;
    const id = idOf(named);
    const cached = leftovers.get(id);
    leftovers.delete(id);
    if (!shown) return;
    const message = cached ? withCached(source, shown, cached) : shown;
    // Only the cache knows that such a message was deleted, and must for as long as the service sends it.
    if (!message.metaData.deleteInd || source !== PELKO) fresh.set(id, message);
  }

  for (const [source, result] of Object.entries(answer)) {
    const { status, messages, messageStates } = (result ?? {}) as InboxSourceResult;
    if (Array.isArray(messageStates)) {
      for (const state of messageStates) {
        const cached = leftovers.get(String(state?.messageId));
        if (cached) leftovers.set(idOf(cached), withFields(cached, state?.messageFlags));
      }
    } else if ((status === 200 || status === 204) && Array.isArray(messages ?? [])) {
      usable.add(source);
      for (const message of messages ?? []) if (isMessage(message)) take(source, message);
    } else if (status !== NOT_APPLICABLE) {
      hasFailure = true;
      onSourceFailed(source, status);
    }
  }

  // Only now, after all sources, and never on the word of a source that did not answer.
  const hasEnded = (message: InboxMessage) =>
    isSwap(message) ? usable.has(SCHEDULING) : !hasServiceId(message) && usable.size > 0 && !hasFailure;

  const kept = [...fresh, ...[...leftovers].filter(([, message]) => !hasEnded(message))];
  return Object.fromEntries(kept.map(([id, message]) => [id, [message] as const]));
}
