import { describeError, logger } from '@velmora/logger';
import { call, delay, type Effect, spawn, type Workflow } from './effects';

export const SAGA_ERROR_STRING = 'Caught exception in saga';

const SHORTEST_RUN_MS = 1000;

function* runToEnd(effect: Effect<unknown>): Workflow {
  yield* effect;
}

type Report = (text: string, error: unknown) => void;

const reportToCore: Report = (text, error) => logger.error(text, describeError(error));

function* supervise(effect: Effect<unknown>, report: Report): Workflow {
  while (true) {
    const startedAt = Date.now();
    try {
      yield* effect.loop ?? call(runToEnd, effect);
      return;
    } catch (error) {
      report(SAGA_ERROR_STRING, error);
    }
    // A watcher waits for its next action anyway. Anything else that fails at once would spin and freeze the app.
    if (!effect.loop && Date.now() - startedAt < SHORTEST_RUN_MS) yield* delay(SHORTEST_RUN_MS);
  }
}

/** Starts a watcher or a call on its own; when it throws, that is logged and it starts again. */
export const createRestartableSaga = (effect: Effect<unknown>, report = reportToCore) =>
  spawn(supervise, effect, report);

export const createRestartableSagas = (effects: readonly Effect<unknown>[], report?: Report) =>
  effects.map(effect => createRestartableSaga(effect, report));
