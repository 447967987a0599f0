/*
 * Adds the reducer, and starts the sagas only if the reducer was not there yet, so that loading
 * twice does not run them twice.
 */
import { addReducerIfAbsent, addSagas, resetOnUserChange } from '@velmora/global-store';
import { REDUX_KEY } from './constants';
import { rootReducer } from './state/slice';
import { rootSaga } from './workflows/rootSaga';

if (addReducerIfAbsent(REDUX_KEY, resetOnUserChange(rootReducer))) addSagas(rootSaga);
