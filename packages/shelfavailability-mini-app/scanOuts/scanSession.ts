import { rememberUser, type SSOUser } from '@velmora/global-store';
import { createSignal } from '@velmora/platform/emitter';
import { HttpError } from '@velmora/platform/http';
import { takeTurns } from '@velmora/platform/turns';
import type { ScanItemInfo } from '../services/records';
import { logServiceError } from '../services/reporting';
import { VelmoraApi } from '../services/VelmoraApi';

/** "notSaved": the server lacks some scans. "notCompleted": it has them all, and has not closed the session. */
export type SessionOutcome = 'completed' | 'notSaved' | 'notCompleted';

const isSameItem = (one: ScanItemInfo, other: ScanItemInfo) =>
  one.itemNumber !== undefined && one.itemNumber === other.itemNumber;

/**
 * The outs of one visit, and their session on the server. An item is listed at once and posted when it can be.
 * Requests go one after another, so a removal or the completion never overtakes a post.
 */
export function createScanSession(user: SSOUser) {
  const isSameUser = rememberUser();
  const inTurn = takeTurns();
  const changed = createSignal();
  /** One for each GTIN, newest first. */
  let scans: readonly ScanItemInfo[] = [];
  let items: readonly ScanItemInfo[] = [];
  let sessionId = '';
  let isPostingDue = false;
  const unposted = new Set<ScanItemInfo>();
  /** The GTINs, also of those whose post failed: only its answer may have been lost. */
  const sent = new Set<string>();

  function list(next: readonly ScanItemInfo[]) {
    scans = next;
    items = next.filter((scan, at) => !next.slice(at + 1).some(older => isSameItem(older, scan)));
    changed.send();
  }

  /** Nothing is sent for a person who has left. */
  async function attempt(failureMessage: string, request: () => Promise<unknown>) {
    if (!isSameUser()) return 'unanswered';
    try {
      await request();
      return 'done';
    } catch (error) {
      logServiceError(failureMessage, error);
      return error instanceof HttpError && error.response ? 'refused' : 'unanswered';
    }
  }

  const start = () =>
    attempt('Post Start Session Service Error', async () => {
      sessionId = await VelmoraApi.postStartSession(user);
    });

  /** Whether the server has every listed item afterwards. */
  async function postUnposted() {
    for (const item of unposted) {
      if (!sessionId && (await start()) !== 'done') break;
      sent.add(item.gtin);
      const result = await attempt('Post Scan Service Error', () =>
        VelmoraApi.postScanItem(user, sessionId, item),
      );
      if (result === 'done') unposted.delete(item);
      // One refused item must not hold up the rest. Without an answer, each would only wait for its time-out.
      if (result === 'unanswered') break;
    }
    return unposted.size === 0;
  }

  return {
    subscribe: changed.listen,
    /** Newest first. Colours share an item number, and so a row: the next one shows when the first is removed. */
    getItems: () => items,

    /** An item that is scanned again is posted again, and keeps its place. */
    add(scanned: ScanItemInfo) {
      if (!scans.some(({ gtin }) => gtin === scanned.gtin)) list([scanned, ...scans]);
      unposted.add(scanned);
      if (isPostingDue) return;
      isPostingDue = true;
      void inTurn(() => {
        isPostingDue = false;
        return postUnposted();
      });
    },

    /** Whether it is gone. What the server may have stays listed until the server has withdrawn it. */
    remove: (item: ScanItemInfo) =>
      inTurn(async () => {
        const withdraw = () => VelmoraApi.postUpdateScans(user, sessionId, item);
        if (sent.has(item.gtin) && (await attempt('Update Scans Service Error', withdraw)) !== 'done') {
          // It may have been withdrawn all the same, and what is listed must be in the session.
          unposted.add(item);
          return false;
        }
        sent.delete(item.gtin);
        for (const scan of unposted) if (scan.gtin === item.gtin) unposted.delete(scan);
        list(scans.filter(({ gtin }) => gtin !== item.gtin));
        return true;
      }),

    complete: () =>
      inTurn(async (): Promise<SessionOutcome> => {
        if (!(await postUnposted())) return 'notSaved';
        if (items.length === 0) return 'completed';
        let status: string | undefined;
        await attempt('Complete Scan Service Error', async () => {
          status = await VelmoraApi.postCompleteSession(user, sessionId, items.length);
        });
        return status === 'COMPLETED' ? 'completed' : 'notCompleted';
      }),
  };
}
