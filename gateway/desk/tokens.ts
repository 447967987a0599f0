import { randomBytes } from 'node:crypto';
import type { Person } from '../company';

/**
 * The bearer tokens that the sign-on provider has handed out. They age in real time, so that a test which
 * moves the company's clock by a working day does not sign everybody out.
 */
export function createTokens() {
  const issued = new Map<string, { person: Person; expiresAt: number }>();
  return {
    issue(person: Person, lifetimeSeconds = 3600) {
      const token = randomBytes(32).toString('base64url');
      issued.set(token, { person, expiresAt: Date.now() + lifetimeSeconds * 1000 });
      return token;
    },

    holderOf(token: string | undefined) {
      const grant = issued.get(token ?? '');
      return grant && grant.expiresAt > Date.now() ? grant.person : undefined;
    },

    revoke: (token: string) => void issued.delete(token),
  };
}

export type Tokens = ReturnType<typeof createTokens>;
