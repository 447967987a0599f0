import { convertStringToPunchType, PunchNumber, PunchType } from '../shared/punchCodes';
import type { ClockAuthAnswer } from './wireFormats';

/** The code of a service's punch number. Someone who has never punched (0) counts as clocked out. */
export function transformPunchType(value: number | string | null | undefined) {
  const code = String(value).padStart(2, '0');
  return code === '00' && value !== '' ? PunchType.ClockOut : convertStringToPunchType(code);
}

export const transformExpectedPunchToPunchFlow = (expectedPunch: number | undefined) =>
  expectedPunch === PunchNumber.ClockIn ? 'cin' : 'reg';

/** Mid-shift without one real punch today, any punch may be the missing one. */
export function transformPunchApiRespToPunchFlow({ expectedPunch, currentPunches }: ClockAuthAnswer) {
  const isOutOfSequence =
    expectedPunch !== PunchNumber.ClockIn && currentPunches.every(punch => punch.isEstimatedPunch);
  return isOutOfSequence ? 'osp' : transformExpectedPunchToPunchFlow(expectedPunch);
}
