import { call, race, take, type Workflow } from '@velmora/global-store/effects';
import { SpeechTypes } from '../state/speech';

/**
 * The workflow, cancelled when the walkie-talkie stops: at a sign-out, a change of hands or a clock-out. It takes
 * the place of `whileSameUser`, because an impersonation does not change whose walkie-talkie this is.
 */
export const untilStopped = <Args extends unknown[]>(workflow: (...args: Args) => Workflow<unknown>) =>
  function* (...args: Args): Workflow {
    yield* race({ stopped: take(SpeechTypes.RESET_SPEECH), done: call(workflow, ...args) });
  };
