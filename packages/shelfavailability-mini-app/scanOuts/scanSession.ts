import { rememberUser, type SSOUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { createSignal } from '@velmora/platform/emitter';
import { HttpError } from '@velmora/platform/http';
import { uuid } from '@velmora/platform/random';
import { takeTurns } from '@velmora/platform/turns';
import { isOnShow } from '@velmora/shared-navigation';
import { ROUTES } from '../constants';
import type { ScanItemInfo } from '../services/records';
import { logServiceError } from '../services/reporting';
import { VelmoraApi } from '../services/VelmoraApi';
import { t } from '../texts';
import { lookUpScan } from './lookUpScan';

/** "notSaved": the server lacks some scans. "notCompleted": it has them all, and has not closed the session. */
export type SessionOutcome = 'completed' | 'notSaved' | 'notCompleted';

/** A scanned code whose item is being looked up, or was not found. */
export interface ScannedLabel {
  readonly value: string;
  readonly isUnknown: boolean;
}

export interface Visit {
  readonly labels: readonly ScannedLabel[];
  /** Colours share an item number, and so a row: the next one shows when the first is removed. */
  readonly items: readonly ScanItemInfo[];
  /** The server lacks some of them, and the last attempt has failed. */
  readonly isUnsaved: boolean;
}

const isSameItem = (one: ScanItemInfo, other: ScanItemInfo) =>
  one.itemNumber !== undefined && one.itemNumber === other.itemNumber;

const UNSENT_TEXTS = {
  invalidLabel: 'scanOutsScreen.invalidShelfLabel',
  notFound: 'upcItemList.messageError',
  notSaved: 'unsent.outNotSaved',
} as const;

/**
 * The outs of one visit, and their session on the server. A code is looked up in its turn, its item is listed at once
 * and posted when it can be. The visit's own screen tells of failures, while people see it.
 */
export function createScanSession(user: SSOUser) {
  const isSameUser = rememberUser();
  /** One after the other, so a removal or the completion never overtakes a post. */
  const about = `outs ${uuid()}`;
  const lookUpInTurn = takeTurns();
  const changed = createSignal();
  /** Newest first, as all lists here. */
  let visit: Visit = { labels: [], items: [], isUnsaved: false };
  /** One for each GTIN. */
  let scans: readonly ScanItemInfo[] = [];
  let sessionId = '';
  let isPostingDue = false;
  let isCompleting = false;
  const unposted = new Set<ScanItemInfo>();
  /** The GTINs, also of those whose post failed: only its answer may have been lost. */
  const sent = new Set<string>();

  const isSeen = () => isOnShow(ROUTES.scanOuts);
  /** While "Done" is under way, the screen may go at any moment. */
  const staysOnShow = () => isSeen() && !isCompleting;

  function change(fields: Partial<Visit>) {
    visit = { ...visit, ...fields };
    changed.send();
  }

  function list(next: readonly ScanItemInfo[]) {
    scans = next;
    change({ items: next.filter((scan, at) => !next.slice(at + 1).some(older => isSameItem(older, scan))) });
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
    isPostingDue = false;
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
    change({ isUnsaved: unposted.size > 0 });
    return unposted.size === 0;
  }

  /** An item that is scanned again is posted again, and keeps its place. */
  function add(scanned: ScanItemInfo) {
    if (!scans.some(({ gtin }) => gtin === scanned.gtin)) list([scanned, ...scans]);
    unposted.add(scanned);
    isPostingDue = true;
  }

  const labelsBut = (value: string) => visit.labels.filter(label => label.value !== value);

  async function lookUp(value: string) {
    const found = isSameUser() ? await lookUpScan(user, value) : 'notFound';
    const asUnknown = visit.labels.map(label => ({
      ...label,
      isUnknown: label.isUnknown || label.value === value,
    }));
    change({ labels: found === 'notFound' ? asUnknown : labelsBut(value) });
    if (typeof found !== 'string') add(found);
    return found;
  }

  return {
    subscribe: changed.listen,
    getVisit: () => visit,

    /** Gives what was found, unless the code is being looked up already. */
    async scan(value: string) {
      if (visit.labels.some(label => label.value === value && !label.isUnknown)) return undefined;
      change({ labels: [{ value, isUnknown: false }, ...labelsBut(value)] });
      const lookup = lookUpInTurn(() => lookUp(value));
      let failure: keyof typeof UNSENT_TEXTS = 'notSaved';
      void deliver({
        about,
        name: t('unsent.label', { value }),
        async send() {
          const found = await lookup;
          if (typeof found === 'string') {
            failure = found;
            throw new Error('Not an out');
          }
          // An earlier one may have taken it along.
          if (isPostingDue) await postUnposted();
          if (unposted.has(found)) throw new Error('An out is not saved');
        },
        tell() {
          // What is not saved keeps "Done" from leading home.
          const isTold = failure === 'notSaved' ? isSeen() : staysOnShow();
          return isTold ? undefined : t(UNSENT_TEXTS[failure]);
        },
      });
      return lookup;
    },

    dismiss: ({ value }: ScannedLabel) => change({ labels: labelsBut(value) }),

    /** Whether it is gone. What the server may have stays listed until the server has withdrawn it. */
    async remove(item: ScanItemInfo) {
      const removal = await deliver({
        about,
        name: item.itemDescription ?? item.gtin,
        async send() {
          const withdraw = () => VelmoraApi.postUpdateScans(user, sessionId, item);
          if (sent.has(item.gtin) && (await attempt('Update Scans Service Error', withdraw)) !== 'done') {
            // It may have been withdrawn all the same, and what is listed must be in the session.
            unposted.add(item);
            throw new Error('An out could not be withdrawn');
          }
          sent.delete(item.gtin);
          for (const scan of unposted) if (scan.gtin === item.gtin) unposted.delete(scan);
          list(scans.filter(({ gtin }) => gtin !== item.gtin));
          if (unposted.size === 0) change({ isUnsaved: false });
        },
        tell: () => (staysOnShow() ? undefined : t('scanOutsScreen.notRemoved')),
      });
      return removal !== undefined;
    },

    async complete(): Promise<SessionOutcome> {
      isCompleting = true;
      const completion = await deliver({
        about,
        name: t('unsent.outs'),
        async send() {
          if (!(await postUnposted())) throw new Error('Some outs are not saved');
          if (visit.items.length === 0) return 'completed';
          let status: string | undefined;
          await attempt('Complete Scan Service Error', async () => {
            status = await VelmoraApi.postCompleteSession(user, sessionId, visit.items.length);
          });
          if (status !== 'COMPLETED') return 'notCompleted';
          // For a scan that comes after all.
          sessionId = '';
          return 'completed';
        },
        tell() {
          const names = [...unposted].map(({ itemDescription, gtin }) => itemDescription ?? gtin).join(', ');
          return isSeen() ? undefined : t('unsent.outsNotSaved', { names });
        },
      });
      isCompleting = false;
      return completion?.answer ?? 'notSaved';
    },
  };
}
