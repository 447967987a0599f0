/*
 * Plugs push notifications into the global store by adding the reducer, the SDK listeners and the
 * sagas that answer changes of user, token and opt-in choice.
 */
import {
  ActionTypes,
  addReducerIfAbsent,
  addSagas,
  createRestartableSagas,
  StartupTypes,
  TOKEN_CHANGED_ACTION,
  USER_CHANGED_ACTIONS,
} from '@velmora/global-store';
import { all, takeEvery, takeLatest, takeLeading } from '@velmora/global-store/effects';
import { onTokenChanged } from './charge';
import { persistOptInSetting } from './optIn';
import { initPelkoListeners, NotificationRef, onMiniAppReplay } from './pelkoListeners';
import { PelkoActionCreators, pelkoReducer } from './pelkoState';
import { onOptInRequest, onSignOut, onUserChange } from './registration';

export * from './pelkoState';

/**
 * `takeLeading` ignores repeats while its handler still runs, whereas `takeLatest` cancels the
 * running handler in favour of the newer action.
 */
function* pelkoSagas() {
  yield* all(
    createRestartableSagas([
      takeLeading(USER_CHANGED_ACTIONS, onUserChange),
      takeLeading(ActionTypes.SIGN_OUT_SUCCESS, onSignOut),
      takeLatest(PelkoActionCreators.optInRequest, onOptInRequest),
      takeLatest(PelkoActionCreators.profileSuccess, persistOptInSetting),
      takeLatest(TOKEN_CHANGED_ACTION, onTokenChanged),
      takeLatest(StartupTypes.MINI_APP_NAV_STACK_LOADED, onMiniAppReplay),
      // What one person opened must not be replayed to the next.
      takeEvery(ActionTypes.SIGN_OUT_SUCCESS, NotificationRef.clear),
    ]),
  );
}

export function initNotifications() {
  // The reducer goes in before the sagas, so that the actions they put find it in place.
  addReducerIfAbsent('pelko', pelkoReducer);
  initPelkoListeners();
  addSagas(pelkoSagas);
}
