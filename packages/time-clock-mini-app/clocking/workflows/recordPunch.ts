import { type FunctionAction, ssoActionCreators } from '@velmora/global-store';
import { transformExpectedPunchToPunchFlow } from '../../services/punchFlow';
import type { TransporterPunch } from '../../services/punchFormats';
import { generateDefaultShift } from '../../shared/defaultPunches';
import {
  lastPunchTypeExpectedPunch,
  type PunchRecord,
  type PunchType,
  punchTypeClockStatus,
} from '../../shared/punchCodes';
import { addPunch, type Shifts } from '../../shared/shifts';
import { PunchActions, PunchSelectors, type UpdateSource } from '../../state/punch';
import { transformSendPunchToLocalPunch } from '../rules/localPunch';

/** Brings everything that follows from an accepted punch up to date. */
export const recordPunch =
  (
    { punchType, punchTime }: Pick<PunchRecord, 'punchType' | 'punchTime'>,
    shifts: Shifts,
    source: UpdateSource,
  ): FunctionAction =>
  dispatch => {
    const expectedPunch = lastPunchTypeExpectedPunch[punchType];
    dispatch(PunchActions.setLastPunchType(punchType, source));
    dispatch(PunchActions.setLastPunchTime(punchTime));
    // Not by the shifts: after midnight or a failed read they lack the clock in, and would always say "out".
    dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus: punchTypeClockStatus[punchType] }));
    dispatch(PunchActions.setExpectedPunch(expectedPunch));
    dispatch(PunchActions.setPunchFlow(transformExpectedPunchToPunchFlow(expectedPunch)));
    dispatch(PunchActions.setShifts(shifts));
  };

/** For a punch that is booked although no service has told its shifts: the app adds it to those it holds. */
export const insertPunch =
  (punch: PunchRecord): FunctionAction =>
  (dispatch, getState) => {
    const held = PunchSelectors.getShifts(getState());
    const shifts = addPunch(held ?? [generateDefaultShift()], punch);
    dispatch(recordPunch(punch, shifts, held ? 'local' : 'local-refresh'));
  };

/** The transporter answers with no shifts. */
export const insertPunchIntoCurrentShift = (
  sent: TransporterPunch,
  serverTime: number,
  zone: string,
  punchType: PunchType,
) => insertPunch(transformSendPunchToLocalPunch(sent, punchType, serverTime, zone));
