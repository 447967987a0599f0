import { ImPresenceEnum } from '../shared/constants';
import { getPresence, isClockedIn, isDndPresence } from '../shared/people';
import type { TalkTarget } from '../shared/types';
import type { PttTextKey } from '../texts';

/** Why nobody can be talked to just now, as the button's label; nothing when they can. */
export function getObstacle(
  { associate, group }: TalkTarget,
  isOwnWalkieOff: boolean,
): PttTextKey | undefined {
  if (isOwnWalkieOff) return 'talkModal.userIsDnd';
  if (group) return group.clockedCount ? undefined : 'talkModal.groupClockedOut';
  const presence = getPresence(associate);
  if (presence === ImPresenceEnum.Busy) return 'talkModal.busy';
  if (isDndPresence(presence)) return 'talkModal.dnd';
  return isClockedIn(associate) ? undefined : 'common.clockedOutUpper';
}
