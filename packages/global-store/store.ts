import { describeError, logger } from '@velmora/logger';
import { applyMiddleware, legacy_createStore, type Middleware, type Store } from 'redux';
import createSagaMiddleware, { type SagaMiddleware } from 'redux-saga';
import { staticReducers } from './state/reducers';
import { getSiteOfUser } from './state/selectors';
import type { Dispatch, GlobalState, PlainAction, SSOUser } from './state/types';
import type { Workflow } from './workflows/effects';

/** A reducer names the actions that it handles; it is handed all the others too, and ignores them. */
export type SliceReducer<State> = (state: State | undefined, action: never) => State;

const reducers = new Map<string, SliceReducer<never> | SliceReducer<unknown>>(
  Object.entries(staticReducers) as [string, SliceReducer<unknown>][],
);
const removedKeys = new Set<string>();

const personalReducers = new WeakSet<object>();

/** The slice goes back to its initial state whenever the user changes. Use it on a slice's outermost reducer. */
export function resetOnUserChange<Reducer extends (state: never, action: never) => unknown>(
  reducer: Reducer,
) {
  personalReducers.add(reducer);
  return reducer;
}

/** One person at one store; empty for nobody. */
export const identityOf = (user?: SSOUser | null) =>
  user ? [user.userId, user.emailId, user.qin, getSiteOfUser(user)].join('|') : '';

/** Viewing someone as support staff is not being them. */
const sessionOf = ({ data, impersonated }: Partial<GlobalState['user']> = {}) =>
  data ? `${identityOf(data)}|${impersonated}` : '';

function rootReducer(state: Partial<GlobalState> = {}, action: PlainAction) {
  const previous = state as Record<string, never>;
  const next: Record<string, unknown> = {};
  const user = staticReducers.user(removedKeys.has('user') ? undefined : state.user, action as never);
  const userChanged = user !== state.user && sessionOf(user) !== sessionOf(state.user);
  for (const [key, reducer] of reducers) {
    const startsAnew = removedKeys.has(key) || (userChanged && personalReducers.has(reducer));
    next[key] = reducer(startsAnew ? undefined : previous[key], action as never);
  }
  next.userSession = (state.userSession ?? 0) + (userChanged ? 1 : 0);
  removedKeys.clear();
  return next;
}

type SliceKey = keyof GlobalState;

export const reducerManager = {
  /** The slice enters the state at the next action. */
  addReducer<Key extends SliceKey>(key: Key, reducer: SliceReducer<NonNullable<GlobalState[Key]>>) {
    if (!key) throw new Error('attempting to add reducer without giving key');
    if (reducers.has(key)) throw new Error(`attempting to overwrite existing reducer with key ${key}`);
    reducers.set(key, reducer as SliceReducer<unknown>);
  },

  /** The slice leaves the state at the next action. */
  removeReducer(key: SliceKey) {
    if (!key) throw new Error('attempting to remove reducer without giving key');
    if (!reducers.delete(key))
      throw new Error(`attempting to remove reducer with key that does not exist ${key}`);
    removedKeys.add(key);
  },
};

/** Adds a slice unless it is there, and says whether it did. The state cannot tell: it lags by one action. */
export function addReducerIfAbsent<Key extends SliceKey>(
  key: Key,
  reducer: SliceReducer<NonNullable<GlobalState[Key]>>,
) {
  if (reducers.has(key)) return false;
  reducerManager.addReducer(key, reducer);
  return true;
}

const roots: (() => Workflow<unknown>)[] = [];
let workflowRunner: SagaMiddleware;
let replaceRunner: () => void;

const workflows: Middleware = api => next => {
  let handle: (action: unknown) => unknown;
  replaceRunner = () => {
    const runner = createSagaMiddleware({
      onError: error => logger.error('A workflow ended with an exception', describeError(error)),
      // The workflows of a runner that was replaced stop at their next step.
      effectMiddlewares: [run => effect => runner === workflowRunner && run(effect)],
    });
    workflowRunner = runner;
    handle = runner(api)(next);
  };
  replaceRunner();
  return action => handle(action);
};

const functionActions: Middleware =
  ({ dispatch, getState }) =>
  next =>
  action =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

export type GlobalStore = Omit<Store<GlobalState>, 'dispatch'> & { readonly dispatch: Dispatch };

const store = legacy_createStore(rootReducer, applyMiddleware(workflows, functionActions));

export const getStore = () => store as unknown as GlobalStore & Store<GlobalState>;

/** Starts a root workflow at once. Nothing can stop it later. */
export function addSagas(root: () => Workflow<unknown>) {
  roots.push(root);
  workflowRunner.run(root);
}

/** For tests: every slice is as at the start, and every root workflow begins anew. */
export function restartStore() {
  replaceRunner();
  for (const key of reducers.keys()) removedKeys.add(key);
  store.dispatch({ type: 'core/RESTART' });
  for (const root of roots) workflowRunner.run(root);
}
