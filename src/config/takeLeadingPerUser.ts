import {
  ActionTypes,
  type GlobalState,
  getOriginalSite,
  getOriginalUser,
  getOriginalUserId,
} from '@velmora/global-store';
import { call, cancel, fork, select, type Task, take, type Workflow } from '@velmora/global-store/effects';

/** Nobody while signed out, and for the moment between the start of an impersonation and its impersonator. */
const getOwner = (state: GlobalState) =>
  getOriginalUser(state) ? `${getOriginalUserId(state)}/${getOriginalSite(state)}` : undefined;

function* watch(triggers: readonly string[], worker: () => Workflow) {
  let run: { readonly owner: string; readonly task: Task } | undefined;
  while (true) {
    yield* take([...triggers, ActionTypes.SIGN_OUT_SUCCESS]);
    const owner = yield* select(getOwner);
    if (run?.task.isRunning()) {
      if (run.owner === owner) continue;
      yield* cancel(run.task);
    }
    run = owner ? { owner, task: yield* fork(worker) } : undefined;
  }
}

/**
 * Runs `worker` for the person who signed in, one run at a time. A repeated trigger is ignored while it runs;
 * when the device changes hands or the store number changes, the run is dropped and the new one starts.
 */
export const takeLeadingPerUser = (triggers: readonly string[], worker: () => Workflow) =>
  call(watch, triggers, worker);
