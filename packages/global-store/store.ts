import { describeError, logger } from '@velmora/logger';
import { applyMiddleware, legacy_createStore, type Middleware, type Store } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { staticReducers } from './state/reducers';
import type { Dispatch, GlobalState, PlainAction } from './state/types';
import type { Workflow } from './workflows/effects';

/** A reducer names the actions that it handles; it is handed all the others too, and ignores them. */
export type SliceReducer<State> = (state: State | undefined, action: never) => State;

const reducers = new Map<string, SliceReducer<never> | SliceReducer<unknown>>(
  Object.entries(staticReducers) as [string, SliceReducer<unknown>][],
);
const removedKeys = new Set<string>();

function rootReducer(state: object = {}, action: PlainAction) {
  const previous = state as Record<string, never>;
  const next: Record<string, unknown> = {};
  for (const [key, reducer] of reducers) {
    next[key] = reducer(removedKeys.has(key) ? undefined : previous[key], action as never);
  }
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

const workflowRunner = createSagaMiddleware({
  onError: error => logger.error('A workflow ended with an exception', describeError(error)),
});

const functionActions: Middleware =
  ({ dispatch, getState }) =>
  next =>
  action =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

export type GlobalStore = Omit<Store<GlobalState>, 'dispatch'> & { readonly dispatch: Dispatch };

const store = legacy_createStore(rootReducer, applyMiddleware(workflowRunner, functionActions));

export const getStore = () => store as unknown as GlobalStore & Store<GlobalState>;

/** Starts a root workflow at once. Nothing can stop it later. */
export function addSagas(root: () => Workflow<unknown>) {
  workflowRunner.run(root);
}
