/*
 * Registers the reducer, and adds the sagas only if it was absent, which keeps them from running
 * twice.
 */
import { addReducerIfAbsent, addSagas, resetOnUserChange } from '@velmora/global-store';
import { APP_KEY } from './routes';
import { rootReducer } from './state/slice';
import { rootSaga } from './workflows/rootSaga';

if (addReducerIfAbsent(APP_KEY, resetOnUserChange(rootReducer))) addSagas(rootSaga);
