import { ActionTypes, addReducerIfAbsent, addSagas, createRestartableSaga } from '@velmora/global-store';
import { put, takeEvery } from '@velmora/global-store/effects';
import { ClockAppActions } from '@velmora/time-clock-mini-app/data';
import { REDUX_STORE_KEY } from './constants';
import { impersonationReducer } from './state/impersonation';

/** Whoever signs in next must be at the store to clock, however the last person left the switch. */
function* enableGeoValidation() {
  yield* put(ClockAppActions.setDisableGeoValidation(false));
}

// A device can also change hands without a sign-out.
const HANDOVERS = [ActionTypes.SIGN_OUT_SUCCESS, ActionTypes.SIGN_IN_SUCCESS];

addReducerIfAbsent(REDUX_STORE_KEY, impersonationReducer);
addSagas(function* () {
  yield* createRestartableSaga(takeEvery(HANDOVERS, enableGeoValidation));
});
