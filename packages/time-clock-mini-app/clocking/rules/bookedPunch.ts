import type { GlobalState } from '@velmora/global-store';
import { PunchSelectors } from '../../state/punch';
import type { ConfirmedPunch } from '../../state/sendPunch';

/** By the clock rules, two punches of one kind lie further apart. A sooner one is the same press again. */
const SHORTEST_GAP_MINUTES = 30;

/**
 * The punch as the books have it, as far as the app knows them: the last one there is of its kind, and either new
 * since the press or so recent that an earlier press must have made it. Without a time when only a push has told of it.
 */
export function findBooked(
  state: GlobalState,
  { punchType, punchTime, knownBefore }: ConfirmedPunch,
): ConfirmedPunch | undefined {
  const last = PunchSelectors.getLastPunchTime(state);
  if (!last || !punchTime || PunchSelectors.getLastPunchType(state) !== punchType) return undefined;

  const isPushed = PunchSelectors.getIsLastPunchPushed(state);
  const isNew = knownBefore ? last.isAfter(knownBefore) : isPushed;
  const minutesBefore = punchTime.clone().startOf('minute').diff(last.clone().startOf('minute'), 'minutes');
  // A later one was made elsewhere, because this one had failed. But a push only comes later.
  const isSamePress = isNew
    ? isPushed || minutesBefore >= 0
    : minutesBefore >= 0 && minutesBefore < SHORTEST_GAP_MINUTES;
  return isSamePress ? { punchType, punchTime: isPushed ? null : last } : undefined;
}
