import { rememberUser, type SSOUser } from '@velmora/global-store';
import { deliver, takeBack } from '@velmora/global-store/outbox';
import { createSignal } from '@velmora/platform/emitter';
import { HttpError } from '@velmora/platform/http';
import { uuid } from '@velmora/platform/random';
import { nameOf, type ScanItemInfo } from '../services/records';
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

const rowsOf = (scans: readonly ScanItemInfo[]) =>
  scans.filter((scan, at) => !scans.slice(at + 1).some(older => isSameItem(older, scan)));

/** With these the service refuses whatever concerns a session that is closed, or that it no longer knows. */
const CLOSED = [404, 409, 410];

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
  const queue = `outs ${uuid()}`;
  let lastLookup: Promise<unknown> = Promise.resolve();
  /** Each starts a lookup that waits for the one before. */
  let waiting: (() => void)[] = [];
  const changed = createSignal();
  /** Newest first, as all lists here. */
  let visit: Visit = { labels: [], items: [], isUnsaved: false };
  /** One for each GTIN. */
  let scans: readonly ScanItemInfo[] = [];
  let sessionId = '';
  let isPostingDue = false;
  /** "Done" is under way or has succeeded, so the screen may go at any moment. */
  let isLeaving = false;
  /** A "Done" waits for its turn. It will post what there is, and tell of what is not saved. */
  let isDoneQueued = false;
  const unposted = new Set<ScanItemInfo>();
  /** By which label each was scanned. */
  const labelOf = new Map<ScanItemInfo, string>();
  const unwanted = new Set<ScanItemInfo>();
  /** The sessions that may have a GTIN. When its post failed, only the answer may have been lost. */
  const holders = new Map<string, Set<string>>();

  function change(fields: Partial<Visit>) {
    visit = { ...visit, ...fields };
    changed.send();
  }

  function list(next: readonly ScanItemInfo[]) {
    scans = next;
    change({ items: rowsOf(next) });
  }

  /** Nothing is sent for a person who has left. */
  async function attempt(failureMessage: string, request: () => Promise<unknown>) {
    if (!isSameUser()) return 'unanswered';
    try {
      await request();
      return 'done';
    } catch (error) {
      logServiceError(failureMessage, error);
      const status = error instanceof HttpError && error.response?.status;
      if (!status) return 'unanswered';
      return CLOSED.includes(status) ? 'closed' : 'refused';
    }
  }

  const start = () =>
    attempt('Post Start Session Service Error', async () => {
      sessionId = await VelmoraApi.postStartSession(user);
    });

  async function post(item: ScanItemInfo) {
    if (!sessionId && (await start()) !== 'done') return 'unanswered';
    const result = await attempt('Post Scan Service Error', () =>
      VelmoraApi.postScanItem(user, sessionId, item),
    );
    if (result !== 'closed') holders.set(item.gtin, new Set(holders.get(item.gtin)).add(sessionId));
    return result;
  }

  /** Whether the server has every listed item afterwards. */
  async function postUnposted() {
    isPostingDue = false;
    for (const item of unposted) {
      let result = await post(item);
      if (result === 'closed') {
        // By a "Done" whose answer was lost, or by a colleague. What it has is saved; the rest needs a new one.
        sessionId = '';
        result = await post(item);
      }
      if (result === 'done') {
        unposted.delete(item);
        takeBack(`${queue} ${labelOf.get(item)}`);
      }
      // One refused item must not hold up the rest. Without an answer, each would only wait for its time-out.
      if (result === 'unanswered') break;
    }
    change({ isUnsaved: unposted.size > 0 });
    return unposted.size === 0;
  }

  /** What the server may have stays listed until the server has withdrawn it. */
  async function withdraw(item: ScanItemInfo) {
    unposted.delete(item);
    for (const holder of holders.get(item.gtin) ?? []) {
      const result = await attempt('Update Scans Service Error', () =>
        VelmoraApi.postUpdateScans(user, holder, item),
      );
      if (result === 'closed') return 'alreadySaved';
      if (result !== 'done') {
        // It may have been withdrawn all the same, and what is listed must be in the session.
        unposted.add(item);
        return 'notRemoved';
      }
      holders.get(item.gtin)?.delete(holder);
    }
    unwanted.delete(item);
    const scannedAgain = [...unposted].filter(({ gtin }) => gtin === item.gtin).slice(-1);
    list([...scannedAgain, ...scans.filter(({ gtin }) => gtin !== item.gtin)]);
    if (unposted.size === 0) change({ isUnsaved: false });
    return undefined;
  }

  /** An item that is scanned again is posted again, and keeps its place. */
  function add(scanned: ScanItemInfo) {
    // A removal that still waits for its turn would take this scan along.
    for (const item of unwanted) if (item.gtin === scanned.gtin) unwanted.delete(item);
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
    if (typeof found !== 'string') {
      labelOf.set(found, value);
      add(found);
    }
    return found;
  }

  /** One after the other. "Done" starts the rest, so that those that hang give up together. */
  function lookUpInTurn(value: string) {
    const turn = new Promise<void>(begin => {
      void lastLookup.then(() => begin());
      waiting.push(begin);
    });
    if (isLeaving) startWaiting();
    const lookup = turn.then(() => lookUp(value));
    lastLookup = lookup;
    return lookup;
  }

  function startWaiting() {
    for (const begin of waiting) begin();
    waiting = [];
  }

  return {
    subscribe: changed.listen,
    getVisit: () => visit,

    /** Gives what was found, unless the code is being looked up already. */
    async scan(value: string) {
      if (visit.labels.some(label => label.value === value && !label.isUnknown)) return undefined;
      change({ labels: [{ value, isUnknown: false }, ...labelsBut(value)] });
      const lookup = lookUpInTurn(value);
      let failure: keyof typeof UNSENT_TEXTS = 'notSaved';
      void deliver({
        about: `${queue} ${value}`,
        queue,
        name: t('unsent.label', { value }),
        async send() {
          const found = await lookup;
          if (typeof found === 'string') {
            failure = found;
            throw new Error('Not an out');
          }
          if (isDoneQueued) return;
          // An earlier one may have taken it along.
          if (isPostingDue) await postUnposted();
          if (unposted.has(found)) throw new Error('An out is not saved');
        },
        // What is not saved keeps "Done" from leading home.
        shownHere: () => failure === 'notSaved' || !isLeaving,
        tell: () => t(UNSENT_TEXTS[failure]),
      });
      return lookup;
    },

    dismiss: ({ value }: ScannedLabel) => change({ labels: labelsBut(value) }),

    /** Gives why it failed, if it did. */
    async remove(item: ScanItemInfo) {
      unwanted.add(item);
      for (const scan of unposted) if (scan.gtin === item.gtin) unposted.delete(scan);
      let failure: 'notRemoved' | 'alreadySaved' = 'notRemoved';
      const removal = await deliver({
        about: `${queue} ${item.gtin}`,
        queue,
        name: nameOf(item),
        async send() {
          // A "Done" may have taken it along.
          const result = unwanted.has(item) && (await withdraw(item));
          unwanted.delete(item);
          if (!result) return;
          failure = result;
          throw new Error('An out could not be withdrawn');
        },
        shownHere: () => !isLeaving,
        tell: () => t(`scanOutsScreen.${failure}`),
      });
      return removal ? undefined : failure;
    },

    async complete(): Promise<SessionOutcome> {
      isLeaving = true;
      isDoneQueued = true;
      startWaiting();
      const completion = await deliver({
        about: queue,
        name: t('unsent.outs'),
        async send() {
          isDoneQueued = false;
          if (!(await postUnposted())) throw new Error('Some outs are not saved');
          for (const item of unwanted) {
            if ((await withdraw(item)) === 'notRemoved') throw new Error('An out could not be withdrawn');
          }
          const inSession = rowsOf(scans.filter(({ gtin }) => holders.get(gtin)?.has(sessionId)));
          if (inSession.length === 0) return 'completed';
          let status: string | undefined;
          const result = await attempt('Complete Scan Service Error', async () => {
            status = await VelmoraApi.postCompleteSession(user, sessionId, inSession.length);
          });
          if (status !== 'COMPLETED' && result !== 'closed') return 'notCompleted';
          // For a scan that comes after all.
          sessionId = '';
          return 'completed';
        },
        shownHere: true,
        tell() {
          const lost = [...unposted].filter(item => !unwanted.has(item));
          // A removal that has failed is told by itself.
          return lost.length === 0
            ? Promise.resolve()
            : t('unsent.outsNotSaved', { names: lost.map(nameOf).join(', ') });
        },
      });
      const outcome = completion?.answer ?? 'notSaved';
      isLeaving = outcome === 'completed';
      return outcome;
    },
  };
}
