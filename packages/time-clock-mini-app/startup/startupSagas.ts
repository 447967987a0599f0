import { env } from '@velmora/env';
import { ActionTypes, addSagas, createRestartableSaga, type FunctionAction } from '@velmora/global-store';
import { call, cancel, fork, put, select, take, takeEvery } from '@velmora/global-store/effects';
import { loadAssignedShifts } from '@velmora/schedule-mini-app/data';
import { followClockStatus, stopClockStatusTimer } from '../clockStatus/workflows/pollClockStatus';
import { loadLinkedYmkUserData } from '../employee/loadLinkedUser';
import { stopKorvaniTimeTimer } from '../serverTime/workflows/serverClock';
import { initApis } from '../services/apiMap';
import { getAssociateKey, isUserFieldValid } from '../shared/associate';
import { ClockStatusTypes } from '../state/clockStatus';
import { GlobalSelectors } from '../state/globalSelectors';
import { PunchTypes } from '../state/punch';
import { forgetAssociate } from '../state/timeClockState';

const CHANGES_OF_HANDS = [
  ActionTypes.SIGN_IN_SUCCESS,
  ActionTypes.START_IMPERSONATION,
  ActionTypes.SIGN_OUT_SUCCESS,
];

function* onStartup() {
  initApis((yield* select(GlobalSelectors.getEnvironment)) ?? env.env);
  const qin = yield* select(GlobalSelectors.getQin);
  if (!isUserFieldValid(qin)) return;
  yield* put(loadLinkedYmkUserData(qin));

  // The last punch comes as the store's wall clock: read in another store's zone, it would be hours off.
  const { fetchingSite } = yield* select(GlobalSelectors.getSiteData);
  if (fetchingSite) yield* take([ActionTypes.STORE_CONFIG_SUCCESS, ActionTypes.STORE_CONFIG_ERROR]);
  yield* put(followClockStatus());
}

const leaveAssociate: FunctionAction = dispatch => {
  dispatch(stopClockStatusTimer());
  stopKorvaniTimeTimer();
  dispatch(forgetAssociate());
};

/** Serves one associate after the other. A sign-in that is announced again changes nothing. */
function* serveAssociates() {
  while (true) {
    const associate = yield* select(getAssociateKey);
    const startup = associate && (yield* fork(onStartup));
    while ((yield* select(getAssociateKey)) === associate) yield* take(CHANGES_OF_HANDS);
    if (startup) {
      yield* cancel(startup);
      yield* put(leaveAssociate);
    }
  }
}

/** The clock rules go by the schedule, so it is kept as fresh as the status and the punches. */
function* refreshSchedule() {
  yield* put(loadAssignedShifts());
}

function* startupSagas() {
  // The package may be loaded by a render, and no action belongs in the middle of one.
  yield* call(() => Promise.resolve());
  yield* createRestartableSaga(
    takeEvery([ClockStatusTypes.CLOCK_STATUS_REQ_CREATE, PunchTypes.CREATE_PUNCH_REQ], refreshSchedule),
  );
  yield* createRestartableSaga(call(serveAssociates));
}

export function initStartupSaga() {
  addSagas(startupSagas);
}
