import { ActionTypes, USER_CHANGED_ACTIONS } from './state/actions';
import { getUserPresent, getUserSession } from './state/selectors';
import type { Dispatch, FunctionAction, GlobalState, PlainAction } from './state/types';
import { getStore } from './store';
import {
  call,
  cancel,
  fork,
  type Matched,
  type Pattern,
  race,
  select,
  type Task,
  take,
  takeEvery,
  type Workflow,
} from './workflows/effects';

// Handhelds change hands all day, and answers come late. These keep one person's work from reaching the next.

/** Gives a function that tells whether the current user has been the user ever since. */
export function rememberUser() {
  const { getState } = getStore();
  const session = getUserSession(getState());
  return () => getUserSession(getState()) === session;
}

/**
 * For a place that shows one answer, such as a list or a field. Call what it gives before each question: the answers
 * to earlier ones then count no more, nor do those for a former user. What a person chooses or sends there is newer
 * than any answer on its way, so call it then, too.
 */
export function latestOnly() {
  let latest = new AbortController();
  return () => {
    latest.abort();
    latest = new AbortController();
    const { signal } = latest;
    const isSameUser = rememberUser();
    /** `signal` gives up the request, which leaves the line to the next one. */
    return { signal, isLatest: () => !signal.aborted && isSameUser() };
  };
}

/**
 * A function action on behalf of whoever is signed in when it starts. Once they have gone, all that it and its
 * steps dispatch is dropped. Before it navigates or stores something it asks `isSameUser`.
 */
export const forCurrentUser =
  <Result>(
    steps: (dispatch: Dispatch, getState: () => GlobalState, isSameUser: () => boolean) => Result,
  ): FunctionAction<Result> =>
  (dispatch, getState) => {
    const session = getUserSession(getState());
    const isSameUser = () => getUserSession(getState()) === session;
    const guarded = ((action: PlainAction | FunctionAction<unknown>) => {
      if (!isSameUser()) return undefined;
      return typeof action === 'function' ? action(guarded, getState) : dispatch(action);
    }) as Dispatch;
    return steps(guarded, getState, isSameUser);
  };

const MAY_CHANGE_USER = [...USER_CHANGED_ACTIONS, ActionTypes.SIGN_OUT_SUCCESS];

/** Ends when the user signs out or another takes their place; a repeated announcement does not end it. */
export function* waitForUserChange(getOwner: (state: GlobalState) => unknown = getUserSession) {
  const owner = yield* select(getOwner);
  do yield* take(MAY_CHANGE_USER);
  while ((yield* select(getOwner)) === owner);
}

/** The workflow, cancelled as soon as the user changes: `takeLatest(requested, whileSameUser(loadRoster))`. */
export const whileSameUser = <Args extends unknown[], Result>(
  workflow: (...args: Args) => Workflow<Result>,
) =>
  function* (...args: Args): Workflow<Result | undefined> {
    // The wait comes first, so that it also hears of a change that the workflow's own first step makes.
    const { result } = yield* race({ gone: call(waitForUserChange), result: call(workflow, ...args) });
    return result as Result | undefined;
  };

const getSessionOfUser = (state: GlobalState) => (getUserPresent(state) ? getUserSession(state) : undefined);

/**
 * Like `takeLeading`, but a run only holds up its own user's triggers: when the user changes it is dropped, and
 * the next one's starts. Nothing runs while `getOwner` gives nobody.
 */
export function takeLeadingPerUser<const Given extends Pattern>(
  pattern: Given,
  worker: (action: Matched<Given>) => Workflow<unknown>,
  getOwner: (state: GlobalState) => unknown = getSessionOfUser,
) {
  let run: { readonly owner: unknown; readonly task: Task } | undefined;

  function* work(action: Matched<Given>) {
    yield* race({ gone: call(waitForUserChange, getOwner), done: call(worker, action) });
  }

  return takeEvery(pattern, function* (action) {
    const owner = yield* select(getOwner);
    if (run?.task.isRunning()) {
      if (run.owner === owner) return;
      yield* cancel(run.task);
    }
    if (owner !== undefined) run = { owner, task: yield* fork(work, action) };
  });
}
