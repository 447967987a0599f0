import { addSagas } from '@velmora/global-store';
import { spawn } from '@velmora/global-store/effects';
import { watchInteractiveSignIns } from '../signIn/signInMark';
import { surveySagas } from '../survey';
import { loginFlow } from './loginFlow';
import { startupFlow } from './startupFlow';

// Not restarted after an exception: a second run would wait for a start-up or a sign-in that is long past.
function* startupSagas() {
  yield* spawn(startupFlow);
  yield* spawn(loginFlow);
}

export function initStartupSaga() {
  watchInteractiveSignIns();
  addSagas(startupSagas);
  addSagas(surveySagas);
}
