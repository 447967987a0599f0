import { ActionTypes, addSagas, createRestartableSaga, getSettingsAppConfig } from '@velmora/global-store';
import { select, takeLatest } from '@velmora/global-store/effects';
import { HttpClient } from '@velmora/platform/http';
import { getConnectivity, SET_CONNECTIVITY } from '@velmora/settings-mini-app';

// Once the feature is off, the flag is no longer kept current: requests stopped until then must go again.
const CONFIG_CHANGES = [
  ActionTypes.CONFIG_FETCH_SUCCESS,
  ActionTypes.CONFIG_FETCH_ERROR,
  ActionTypes.CONFIG_BACKGROUND_REFRESH,
];

function* onConnectivityChange() {
  const isOffered = (yield* select(getSettingsAppConfig))?.enableDataSaver === true;
  if (isOffered && !(yield* select(getConnectivity))) HttpClient.cancelRequests();
  else HttpClient.resumeRequests();
}

function* cellularDataSaverSagas() {
  yield* createRestartableSaga(takeLatest([SET_CONNECTIVITY, ...CONFIG_CHANGES], onConnectivityChange));
}

export function initCellularDataSaverSaga() {
  addSagas(cellularDataSaverSagas);
}
