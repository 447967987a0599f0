import { rememberUser, type SSOUser } from '@velmora/global-store';
import { createSignal } from '@velmora/platform/emitter';
import { takeTurns } from '@velmora/platform/turns';
import type { ScanItemInfo } from '../services/records';
import { logServiceError } from '../services/reporting';
import { VelmoraApi } from '../services/VelmoraApi';

/**
 * The outs of one visit, and their session on the server. An item is listed at once and posted when it can be.
 * Requests go one after another, so a removal or the completion never overtakes a post.
 */
export function createScanSession(user: SSOUser) {
  const isSameUser = rememberUser();
  const inTurn = takeTurns();
  const changed = createSignal();
  let items: readonly ScanItemInfo[] = [];
  let sessionId = '';
  let isPostingDue = false;
  const unposted = new Set<ScanItemInfo>();
  /** Also those whose post failed: only its answer may have been lost. */
  const sent = new Set<ScanItemInfo>();

  function list(next: readonly ScanItemInfo[]) {
    items = next;
    changed.send();
  }

  /** Whether it went through. Nothing is sent for a person who has left. */
  async function attempt(failureMessage: string, request: () => Promise<unknown>) {
    if (!isSameUser()) return false;
    try {
      await request();
      return true;
    } catch (error) {
      logServiceError(failureMessage, error);
      return false;
    }
  }

  const start = () =>
    attempt('Post Start Session Service Error', async () => {
      sessionId = await VelmoraApi.postStartSession(user);
    });

  /** Whether the server has every listed item afterwards. */
  async function postUnposted() {
    for (const item of unposted) {
      if (!sessionId && !(await start())) return false;
      sent.add(item);
      if (!(await attempt('Post Scan Service Error', () => VelmoraApi.postScanItem(user, sessionId, item))))
        return false;
      unposted.delete(item);
    }
    return true;
  }

  return {
    subscribe: changed.listen,
    /** Newest first. */
    getItems: () => items,

    /** An item that is scanned again is posted again, and keeps its place. */
    add(scanned: ScanItemInfo) {
      const listed = items.find(({ itemNumber }) => itemNumber === scanned.itemNumber);
      if (!listed) list([scanned, ...items]);
      unposted.add(listed ?? scanned);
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
        if (
          sent.has(item) &&
          !(await attempt('Update Scans Service Error', () =>
            VelmoraApi.postUpdateScans(user, sessionId, item),
          ))
        )
          return false;
        sent.delete(item);
        unposted.delete(item);
        list(items.filter(other => other !== item));
        return true;
      }),

    /** Whether the visit may end. */
    complete: () =>
      inTurn(async () => {
        if (!(await postUnposted())) return false;
        if (items.length === 0) return true;
        let status: string | undefined;
        const isAnswered = await attempt('Complete Scan Service Error', async () => {
          status = await VelmoraApi.postCompleteSession(user, sessionId, items.length);
        });
        // Unanswered, the session stays open on the server, which has all its scans.
        return !isAnswered || status === 'COMPLETED';
      }),
  };
}
