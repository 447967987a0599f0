import { Reply, type Request } from './messages';

/** A part of the path, a pattern for it, or a test of the whole request. */
export type Matcher = string | RegExp | ((request: Request) => boolean);

export function matches(matcher: Matcher, request: Request) {
  if (typeof matcher === 'function') return matcher(request);
  return typeof matcher === 'string' ? request.path.includes(matcher) : matcher.test(request.path);
}

/** The connection ends without an answer. */
export const DROPPED = Symbol('dropped');

export type Outcome = Reply | typeof DROPPED;

type Mischief = (serve: () => Promise<Outcome>) => Promise<Outcome>;

/** Makes routes misbehave. Each way returns the function that mends it again. */
export function createFaults() {
  const faults = new Set<{ matcher: Matcher; mischief: Mischief }>();

  function add(matcher: Matcher, mischief: Mischief) {
    const fault = { matcher, mischief };
    faults.add(fault);
    return () => void faults.delete(fault);
  }

  return {
    slow: (matcher: Matcher, milliseconds: number) =>
      add(matcher, async serve => {
        await new Promise(resolve => setTimeout(resolve, milliseconds).unref());
        return serve();
      }),

    /** Answers are made at once, but leave only when the fault is mended. */
    hold(matcher: Matcher) {
      let release = () => {};
      const released = new Promise<void>(resolve => {
        release = resolve;
      });
      const mend = add(matcher, serve => serve().finally(() => released));
      return () => {
        mend();
        release();
      };
    },

    fail: (matcher: Matcher, status = 500) =>
      add(matcher, async () => Reply.json(status, { error: 'Out of order' })),

    /** Answers with status 200 and this instead; by default with something that is not even JSON. */
    lie: (matcher: Matcher, body?: unknown) =>
      add(matcher, async () =>
        body === undefined ? Reply.html('<h1>Accept our terms</h1>') : Reply.json(200, body),
      ),

    drop: (matcher: Matcher) => add(matcher, async () => DROPPED),

    /** The service does its work, and the caller never hears of it. */
    loseAnswer: (matcher: Matcher) => add(matcher, serve => serve().then((): Outcome => DROPPED)),

    applyTo(request: Request, serve: () => Promise<Outcome>) {
      const newest = [...faults].findLast(({ matcher }) => matches(matcher, request));
      return newest ? newest.mischief(serve) : serve();
    },
  };
}
