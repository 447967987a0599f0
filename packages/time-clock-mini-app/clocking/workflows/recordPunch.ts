import { type FunctionAction, ssoActionCreators } from '@velmora/global-store';
import { transformSendPunchToLocalPunch } from '../../punches/localPunch';
import { transformExpectedPunchToPunchFlow } from '../../punches/punchFlow';
import { addPunch, getClockStatusFromShifts, type Shifts } from '../../punches/shifts';
import { PunchActions, PunchSelectors, type UpdateSource } from '../../punches/state/punch';
import { generateDefaultShift } from '../../shared/defaultPunches';
import {
  lastPunchTypeExpectedPunch,
  type PunchRecord,
  type PunchType,
  punchTypeClockStatus,
} from '../../shared/punchCodes';
import type { TransporterPunch } from '../services/wireFormats';

/** Brings everything that follows from an accepted punch up to date. */
export const recordPunch =
  (
    { punchType, punchTime }: Pick<PunchRecord, 'punchType' | 'punchTime'>,
    shifts: Shifts,
    source: UpdateSource,
    clockStatus = getClockStatusFromShifts(shifts),
  ): FunctionAction =>
  dispatch => {
    const expectedPunch = lastPunchTypeExpectedPunch[punchType];
    dispatch(PunchActions.setLastPunchType(punchType, source));
    dispatch(PunchActions.setLastPunchTime(punchTime));
    dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus }));
    dispatch(PunchActions.setExpectedPunch(expectedPunch));
    dispatch(PunchActions.setPunchFlow(transformExpectedPunchToPunchFlow(expectedPunch)));
    dispatch(PunchActions.setShifts(shifts));
  };

/** The transporter answers with no shifts, so the app adds the punch to those it holds. */
export const insertPunchIntoCurrentShift =
  (sent: TransporterPunch, serverTime: number, zone: string, punchType: PunchType): FunctionAction =>
  (dispatch, getState) => {
    const punch = transformSendPunchToLocalPunch(sent, punchType, serverTime, zone);
    const held = PunchSelectors.getShifts(getState());
    if (held) return dispatch(recordPunch(punch, addPunch(held, punch), 'local'));

    // A shift made up for this punch lacks its clock in, and would call someone back from a meal clocked out.
    const shifts = addPunch([generateDefaultShift()], punch);
    dispatch(recordPunch(punch, shifts, 'local-refresh', punchTypeClockStatus[punchType]));
  };
