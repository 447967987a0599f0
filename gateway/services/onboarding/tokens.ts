/*
 * Issues pairs of random tokens and keeps them in memory only, so a restart forgets them. Issuing
 * records when the first token of a pair expires and remembers the second as unused. Checking
 * reads the expiry, while refreshing consumes the second token and issues a whole new pair.
 */
import { randomUUID } from 'node:crypto';
import { type Clock, Refusal, type Request } from '../../desk';

const TOKEN_LIFE_MS = 15 * 60_000;

const tokenIn = ({ headers }: Request) => /^JWT (.+)$/.exec(headers['kv-authorization'] ?? '')?.[1] ?? '';

/** The onboarding service's own tokens. A refresh token works once. */
export function createCandidateTokens(clock: Clock) {
  const expiries = new Map<string, number>();
  const refreshTokens = new Set<string>();

  function issue() {
    const pair = { token: randomUUID(), refreshtoken: randomUUID() };
    expiries.set(pair.token, clock.now() + TOKEN_LIFE_MS);
    refreshTokens.add(pair.refreshtoken);
    return pair;
  }

  return {
    issue,
    // Refresh tokens stay, so a new pair can still be had afterwards.
    expire: () => expiries.clear(),

    check(request: Request) {
      // An unknown token counts as expired at 0, and a known one is refused from the very
      // millisecond of its expiry.
      if ((expiries.get(tokenIn(request)) ?? 0) <= clock.now())
        throw new Refusal(401, 'The token is unknown or expired');
    },

    refresh(request: Request) {
      // Deleting tells whether the token was there, so the test and the using up are one step.
      if (!refreshTokens.delete(tokenIn(request)))
        throw new Refusal(401, 'The refresh token is unknown or used');
      return issue();
    },
  };
}
