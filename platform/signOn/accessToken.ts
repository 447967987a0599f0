import { GrantRefused, requestTokens } from './provider';
import { endSession, readSession, type Session, updateSession } from './session';

const RENEW_AFTER_SHARE_OF_LIFE = 0.75;
// A token must still hold when its request arrives, and on weak Wi-Fi that takes a while.
const SPENT_AFTER_SHARE_OF_LIFE = 0.95;

// The first use after a launch asks the provider too, which may have ended the session meanwhile.
const launchedAt = Date.now();

let renewal: { readonly sessionId: string; readonly done: Promise<void> } | undefined;

export async function requireSession() {
  const session = await readSession();
  if (!session) throw new Error('No user signed in');
  return session;
}

function hasLived({ tokens: { receivedAt, expiresAt } }: Session, shareOfLife: number) {
  return Date.now() - receivedAt >= (expiresAt - receivedAt) * shareOfLife;
}

const isSpent = (session: Session) => hasLived(session, SPENT_AFTER_SHARE_OF_LIFE);

function isDue(session: Session) {
  const { receivedAt } = session.tokens;
  const wasClockSetBack = Date.now() < receivedAt;
  return receivedAt < launchedAt || wasClockSetBack || hasLived(session, RENEW_AFTER_SHARE_OF_LIFE);
}

async function renew(session: Session) {
  const { id, endpoints, tokens } = session;
  if (!tokens.refreshToken) return isSpent(session) ? endSession(id) : undefined;
  try {
    const grant = { grant_type: 'refresh_token', refresh_token: tokens.refreshToken };
    await updateSession(id, { tokens: (await requestTokens(endpoints, grant)).tokens });
  } catch (error) {
    // Only the provider's own refusal ends a session. Bad Wi-Fi never signs anybody out.
    if (error instanceof GrantRefused) await endSession(id);
  }
}

function renewOnce(session: Session) {
  if (renewal?.sessionId === session.id) return renewal.done;
  const done = renew(session).finally(() => {
    if (renewal?.done === done) renewal = undefined;
  });
  renewal = { sessionId: session.id, done };
  return done;
}

/** In the background. It is also how the app learns that the provider has ended the session. */
export function renewIfDue(session: Session) {
  if (isDue(session)) renewOnce(session).catch(() => {});
}

/** A token that still holds is given at once and renewed in the background; offline, so is a spent one. */
export async function getFreshAccessToken() {
  const session = await requireSession();
  if (!isSpent(session)) {
    renewIfDue(session);
    return session.tokens.accessToken;
  }
  await renewOnce(session);
  return (await requireSession()).tokens.accessToken;
}
