/*
 * Joins the metrics reducer and the sagas of this package to the shared store.
 */
import {
  addReducerIfAbsent,
  addSagas,
  combineReducers,
  createRestartableSagas,
  resetOnUserChange,
} from '@velmora/global-store';
import { all } from '@velmora/global-store/effects';
import { REDUX_STORE_KEY } from '../constants';
import { logGeneralError } from '../services/reporting';
import { MetricsConfigReducer } from '../state/metricsConfig';
import { AnalyticsSagas } from './analytics';
import { MetricsConfigSagas } from './metricsConfig';

function* rootSaga() {
  yield* all(createRestartableSagas([...AnalyticsSagas, ...MetricsConfigSagas], logGeneralError));
}

export function addReducersToStore() {
  const reducer = resetOnUserChange(combineReducers({ metricsConfig: MetricsConfigReducer }));
  // The sagas start only along with a newly added reducer. A second set would log each event twice
  // and fetch twice.
  if (addReducerIfAbsent(REDUX_STORE_KEY, reducer)) addSagas(rootSaga);
}
