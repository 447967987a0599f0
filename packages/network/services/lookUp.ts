import { call, type Workflow } from '@velmora/global-store/effects';

/**
 * Calls a service from a workflow, and gives the request up when the workflow is cancelled: on slow Wi-Fi, lookups that
 * nobody waits for any longer hold up the current one. Not for what changes something: that goes through the outbox.
 */
export function* lookUp<Result>(send: (signal: AbortSignal) => Promise<Result>): Workflow<Result> {
  const controller = new AbortController();
  try {
    return (yield* call(() => send(controller.signal))) as Result;
  } finally {
    // Also after an answer, when it does nothing. To ask `cancelled()` here would let the caller's `yield*` go on.
    controller.abort();
  }
}
