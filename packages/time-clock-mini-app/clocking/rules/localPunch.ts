import type { Moment } from '@velmora/dates';
import { findPastMeaning, getMomentObject, readTime } from '../../shared/dates';
import { emptyPunch } from '../../shared/defaultPunches';
import type { PunchRecord, PunchType } from '../../shared/punchCodes';
import { SEND_PUNCH_TIMESTAMP_FORMAT } from '../../shared/timeFormats';

type Details = Partial<
  Pick<
    PunchRecord,
    'extraData' | 'readerName' | 'isEdit' | 'isEstimatedPunch' | 'isPhantomPunch' | 'isPending'
  >
>;

/** A punch that the app has just made, to be shown until a service lists it. */
const createLocalPunch = (
  punchType: PunchType,
  punchTime: Moment | null,
  korvaniTime: Moment,
  details: Details = {},
): PunchRecord => ({
  ...emptyPunch(punchType),
  ...details,
  punchTime,
  korvaniTime,
  isLocalPunch: true,
});

/** The type is given apart because the transporter's record calls both meal punches "06". */
export const transformSendPunchToLocalPunch = (
  sent: { readonly punchDateTime: string; readonly extraData: string },
  punchType: PunchType,
  korvaniTime: number,
  zone: string,
) => {
  const now = getMomentObject(korvaniTime, zone);
  const punchTime = readTime(sent.punchDateTime, SEND_PUNCH_TIMESTAMP_FORMAT, zone);
  return createLocalPunch(punchType, punchTime && findPastMeaning(punchTime, now), now, {
    extraData: sent.extraData,
  });
};
