/*
 * Joins the assistant's reducers and workflows to the shared store, and applies any configuration
 * that the caller hands over.
 */
import {
  addReducerIfAbsent,
  addSagas,
  combineReducers,
  createRestartableSagas,
  getStore,
} from '@velmora/global-store';
import { all } from '@velmora/global-store/effects';
import { REDUX_STORE_KEY } from './constants';
import { logGeneralError } from './services/reporting';
import { ChatReducer } from './state/chat';
import { type AskDunmereConfig, ConfigActions, ConfigReducer } from './state/config';
import { ModularReducer } from './state/modular';
import { NetworkReducer } from './state/network';
import { AnalyticsSagas } from './workflows/analytics';
import { ChatSagas } from './workflows/chat';
import { LifeCycleSagas } from './workflows/lifeCycle';
import { NetworkSagas } from './workflows/network';

const reducer = combineReducers({
  chat: ChatReducer,
  config: ConfigReducer,
  modular: ModularReducer,
  network: NetworkReducer,
});

function* rootSaga() {
  const workflows = [...AnalyticsSagas, ...ChatSagas, ...LifeCycleSagas, ...NetworkSagas];
  // They run side by side under one effect, so no workflow waits for another to end.
  yield* all(createRestartableSagas(workflows, logGeneralError));
}

function initAskDunmereRedux() {
  // A reducer that is there already means that the sagas run too. Adding them again would handle
  // each action twice.
  if (addReducerIfAbsent(REDUX_STORE_KEY, reducer)) addSagas(rootSaga);
}

/** The main stack calls this whenever it mounts. Only the first call registers anything. */
export function init(config?: Partial<AskDunmereConfig>) {
  // Registration comes first, or ConfigReducer would not be there to take up the configuration.
  initAskDunmereRedux();
  if (config) getStore().dispatch(ConfigActions.setConfig(config));
}
