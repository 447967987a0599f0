import type { Moment } from '@velmora/dates';
import type { GlobalState } from '@velmora/global-store';
import { PunchSelectors } from '../../state/punch';
import { getStoreNow } from '../../state/selectors';
import { type ConfirmedPunch, SendPunchSelectors } from '../../state/sendPunch';

/** By the clock rules, two punches of one kind lie further apart. */
const SHORTEST_GAP_MINUTES = 30;
/** Whoever was told that their punch had failed tries again within this time. A later one may be of another shift. */
const LONGEST_PAUSE_MINUTES = 4 * 60;

const minutesBetween = (earlier: Moment, later: Moment) =>
  later.clone().startOf('minute').diff(earlier.clone().startOf('minute'), 'minutes');

/** The punch that nobody has answered, if whoever presses now means the same one. */
export function findFormerTry(state: GlobalState, { punchType, punchTime }: ConfirmedPunch) {
  const unanswered = SendPunchSelectors.getUnansweredPunch(state);
  if (!punchTime || unanswered?.punchType !== punchType) return undefined;
  const { foundAt, pressTime } = unanswered;
  const isSame = foundAt
    ? minutesBetween(foundAt, punchTime) < SHORTEST_GAP_MINUTES
    : pressTime && minutesBetween(pressTime, punchTime) < LONGEST_PAUSE_MINUTES;
  return isSame ? unanswered : undefined;
}

/**
 * The punch as the books have it, as far as the app knows them: the last one there is of its kind, new since the press
 * or a former one, and no older than that can be. Without a time when only a push has told of it.
 */
export function findBooked(state: GlobalState, press: ConfirmedPunch): ConfirmedPunch | undefined {
  const { punchType, pressTime, knownBefore, formerTry } = press;
  const last = PunchSelectors.getLastPunchTime(state);
  if (!last || !pressTime || PunchSelectors.getLastPunchType(state) !== punchType) return undefined;

  const isPushed = PunchSelectors.getIsLastPunchPushed(state);
  const isNew = !knownBefore || last.isAfter(knownBefore);
  const minutesBefore = minutesBetween(last, pressTime);
  // A later one was made elsewhere, because this one had failed. But a push only comes later.
  const isSamePress = isNew && minutesBefore < SHORTEST_GAP_MINUTES && (isPushed || minutesBefore >= 0);
  if (isSamePress) {
    // Who presses again does not renew the time for which it counts.
    const foundAt = press.foundAt ?? formerTry?.foundAt ?? getStoreNow(state);
    return { ...press, punchTime: isPushed ? null : last, foundAt };
  }
  return formerTry && findBooked(state, formerTry);
}
