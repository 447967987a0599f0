import { call, type Effect, race, take, type Workflow } from '@velmora/global-store/effects';
import { AssociateActions } from '../state/associates';
import { SpeechTypes } from '../state/speech';

// These take the place of `whileSameUser`, because an impersonation does not change whose walkie-talkie this is.

const until =
  (end: Effect<unknown>) =>
  <Args extends unknown[]>(workflow: (...args: Args) => Workflow<unknown>) =>
    function* (...args: Args): Workflow {
      yield* race({ end, done: call(workflow, ...args) });
    };

/** The workflow, cancelled when the walkie-talkie stops: at a sign-out, a change of hands or a clock-out. */
export const untilStopped = until(take(SpeechTypes.RESET_SPEECH));

function* waitForSignOut() {
  while ((yield* take(AssociateActions.resetAssociates)).softSignOut);
}

/** For what goes on through a clock-out. */
export const untilSignedOut = until(call(waitForSignOut));
