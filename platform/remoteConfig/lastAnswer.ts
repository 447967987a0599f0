import { storage } from '../storage';
import type { ConfigRequest, ConfigSections } from './types';

const STORAGE_KEY = 'appConfig-lastAnswer';

export interface Answer {
  readonly configs: ConfigSections;
  /** Differs whenever the configuration does. */
  readonly revision: string;
}

interface Held extends Answer {
  readonly request: string;
  readonly receivedAt: number;
}

let held: Held | undefined;

export function isAnswer(body: unknown): body is Answer {
  const { configs, revision } = (body ?? {}) as Partial<Answer>;
  return typeof revision === 'string' && typeof configs === 'object' && configs !== null;
}

const matching = (request: ConfigRequest, answer?: Held | null) =>
  answer?.request === JSON.stringify(request) ? answer : undefined;

export const getHeldAnswer = (request: ConfigRequest) => matching(request, held);

export const getHeldSections = () => held?.configs;

export function holdAnswer(request: ConfigRequest, { configs, revision }: Answer) {
  held = { configs, revision, request: JSON.stringify(request), receivedAt: Date.now() };
  // The stored copy only serves a launch without network, so a full disk must not fail the fetch.
  storage.setItem(STORAGE_KEY, JSON.stringify(held)).catch(() => {});
}

/** The last answer to this request however old, from this launch or an earlier one. */
export async function recallAnswer(request: ConfigRequest): Promise<Answer | undefined> {
  const stored = await storage
    .getItem(STORAGE_KEY)
    .then((text): Held | null => JSON.parse(text ?? 'null'))
    .catch(() => null);
  if (!held && isAnswer(matching(request, stored)) && stored) held = { ...stored, receivedAt: 0 };
  return getHeldAnswer(request);
}
