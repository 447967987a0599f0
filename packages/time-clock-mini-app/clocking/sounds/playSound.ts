import { sound } from '@velmora/platform/sound';
import { ClockStatus, type PunchType, punchTypeClockStatus } from '../../shared/punchCodes';
import clockfailure from './clockfailure.mp3';
import clockin from './clockin.mp3';
import clockout from './clockout.mp3';

/** Going on the clock rises and going off it falls, so an associate can tell without looking. */
export async function playSound(success: boolean, punchType?: PunchType | null, repeats = 0) {
  const punchSound = punchType && (punchTypeClockStatus[punchType] === ClockStatus.On ? clockin : clockout);
  const asset = success ? punchSound : clockfailure;
  if (!asset) return;
  for (let played = 0; played <= repeats; played++) {
    if (!(await sound.play(asset))) return;
  }
}
