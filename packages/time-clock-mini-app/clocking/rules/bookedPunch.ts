import type { GlobalState } from '@velmora/global-store';
import { PunchSelectors } from '../../state/punch';
import type { ConfirmedPunch } from '../../state/sendPunch';

/** By the clock rules, two punches of one kind lie further apart. */
const SHORTEST_GAP_MINUTES = 30;

/**
 * The punch as the books have it, as far as the app knows them: the last one there is of its kind, new since the first
 * press, and no older than that can be. Without a time when only a push has told of it.
 */
export function findBooked(state: GlobalState, press: ConfirmedPunch): ConfirmedPunch | undefined {
  const { punchType, punchTime, knownBefore } = press;
  const last = PunchSelectors.getLastPunchTime(state);
  if (!last || !punchTime || PunchSelectors.getLastPunchType(state) !== punchType) return undefined;
  if (knownBefore && !last.isAfter(knownBefore)) return undefined;

  const isPushed = PunchSelectors.getIsLastPunchPushed(state);
  const minutesBefore = punchTime.clone().startOf('minute').diff(last.clone().startOf('minute'), 'minutes');
  // A later one was made elsewhere, because this one had failed. But a push only comes later.
  const isSamePress = minutesBefore < SHORTEST_GAP_MINUTES && (isPushed || minutesBefore >= 0);
  return isSamePress ? { ...press, punchTime: isPushed ? null : last, isFromBooks: true } : undefined;
}
