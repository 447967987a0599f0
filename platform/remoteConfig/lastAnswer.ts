import { parseStored, storedJson } from '../storage';
import type { ConfigRequest, ConfigSections } from './types';

export interface Answer {
  readonly configs: ConfigSections;
  /** Differs whenever the configuration does. */
  readonly revision: string;
}

interface Held extends Answer {
  readonly request: string;
  readonly receivedAt: number;
}

const storedAnswer = storedJson<Held | undefined>('appConfig-lastAnswer', undefined);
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
  storedAnswer.write(held).catch(() => {});
}

const readStored = () =>
  storedAnswer.read().then(
    stored => (isAnswer(stored) ? stored : undefined),
    () => undefined,
  );

/** The last answer to this request however old, from this launch or an earlier one. */
export async function recallAnswer(request: ConfigRequest): Promise<Answer | undefined> {
  const stored = matching(request, await readStored());
  if (!held && stored) held = { ...stored, receivedAt: 0 };
  return getHeldAnswer(request);
}

/** The last answer, if its request had these parameters among others. */
export async function recallAnswerFor(params: object): Promise<Answer | undefined> {
  const last = held ?? (await readStored());
  const asked = parseStored<ConfigRequest>(last?.request ?? null)?.params ?? {};
  return Object.entries(params).every(([name, value]) => Reflect.get(asked, name) === value)
    ? last
    : undefined;
}
