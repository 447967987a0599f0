import { secureStorage } from '../secureStorage';
import { parseStored } from '../storage';
import { takeTurns } from '../turns';
import { announce } from './events';
import { type Endpoints, revokeTokens, type Tokens } from './provider';
import { withdrawSitePrompt } from './sitePrompt';
import type { SSOEnvironment, SSOUser } from './types';

const STORAGE_KEY = 'signOnSession';

export interface Session {
  /** Tells one sign-in from the next, also of the same person. */
  readonly id: string;
  readonly user: SSOUser;
  readonly tokens: Tokens;
  readonly endpoints: Endpoints;
  readonly environment?: SSOEnvironment;
}

// A late write must not bring back a session that a sign-out has just removed.
const inTurn = takeTurns();

/** Undefined until the storage has been read. */
let current: Session | null | undefined;

async function load() {
  if (current === undefined) current = JSON.parse((await secureStorage.getItem(STORAGE_KEY)) ?? 'null');
  return current ?? null;
}

/** What the storage holds now. One that cannot be read just now signs nobody out. */
const reread = (known: Session) => secureStorage.getItem(STORAGE_KEY).then(parseStored<Session>, () => known);

const isReplaced = async (session: Session) => (await reread(session))?.id !== session.id;

/** Nothing waits for the provider here, and offline the tokens are simply forgotten. */
function revoke(session: Session | null | undefined) {
  if (session) revokeTokens(session.endpoints, session.tokens).catch(() => {});
}

export const readSession = () => inTurn(load);

/** In a browser, another tab may have ended or renewed this tab's session, or signed somebody else in. */
export const followOtherTabs = () =>
  inTurn(async () => {
    if (!current) return;
    const stored = await reread(current);
    if (stored?.id !== current.id) current = null;
    // A provider that rotates refresh tokens would refuse this tab's former one, and end the session of both.
    else if (stored.tokens.receivedAt > current.tokens.receivedAt) current = stored;
  });

export const startSession = (session: Session) =>
  inTurn(async () => {
    await secureStorage.setItem(STORAGE_KEY, JSON.stringify(session));
    // Whoever has pressed "Sign in" twice is still being asked.
    if (current?.user.userId !== session.user.userId) withdrawSitePrompt();
    revoke(current);
    current = session;
    announce({ ...session.user, action: 'ssoAuthSuccess' });
  });

/**
 * In a browser: whether another tab has signed somebody in, so that all that the tabs share is that person's now. A
 * sign-out here must leave it alone.
 */
export const isHeldByOtherTab = () =>
  inTurn(async () => {
    const stored = parseStored<Session>(await secureStorage.getItem(STORAGE_KEY));
    return !!stored && stored.id !== (await load())?.id;
  }).catch(() => false);

/** Does nothing when that session has ended meanwhile. */
export const updateSession = (id: string, fields: Partial<Session>) =>
  inTurn(async () => {
    if (current?.id !== id) return;
    current = { ...current, ...fields };
    if (await isReplaced(current)) return;
    // The stored session is still this person's, only older: no reason to stop their work.
    await secureStorage.setItem(STORAGE_KEY, JSON.stringify(current)).catch(() => {});
  });

/** With an id, only that session is ended. Fails, and leaves the person signed in, when it cannot be removed. */
export const endSession = (id?: string) =>
  inTurn(async () => {
    if (id && current?.id !== id) return;
    const ended = await load().catch(() => undefined);
    // What another tab has stored meanwhile stays. One that cannot be read is of no use to any.
    const isOwn = ended === undefined || (ended && !(await isReplaced(ended)));
    if (isOwn) await secureStorage.removeItem(STORAGE_KEY);
    current = null;
    withdrawSitePrompt();
    revoke(ended);
    announce({ action: 'ssoUserSignedOut' });
  });
