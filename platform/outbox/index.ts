import { toJson } from './toJson';

const SEND_AFTER_MS = 1000;
const LONGEST_PAUSE_MS = 60_000;
const TIMEOUT_MS = 15_000;
const BATCH_SIZE = 100;
const MOST_HELD = 1000;

/** True when the batch is dealt with: taken, or refused in a way that sending it again would not change. */
async function post(url: string, batch: readonly string[]) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIMEOUT_MS);
  try {
    const { status } = await fetch(url, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: `[${batch.join(',')}]`,
      signal: abort.signal,
    });
    return status < 500 && status !== 429;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Sends records to a collector as JSON lists, in the background and in order. While the network is away it
 * holds the newest ones and tries again ever more rarely. Adding never fails.
 */
export function createOutbox(getUrl: () => string | undefined) {
  let held: string[] = [];
  let busy = false;

  async function send(pause: number) {
    const url = getUrl();
    const batch = held.splice(0, BATCH_SIZE);
    const done = url !== undefined && (await post(url, batch));
    if (!done) held = [...batch, ...held].slice(-MOST_HELD);
    busy = false;
    sendAfter(done ? SEND_AFTER_MS : Math.min(pause * 2, LONGEST_PAUSE_MS));
  }

  function sendAfter(pause: number) {
    if (busy || held.length === 0) return;
    busy = true;
    setTimeout(() => send(pause), pause);
  }

  return {
    add(record: object) {
      if (held.push(toJson(record)) > MOST_HELD) held.shift();
      sendAfter(SEND_AFTER_MS);
    },
  };
}
