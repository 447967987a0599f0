import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { Status } from '../../shared/enums';
import { ClockStatusSelectors } from '../../state/clockStatus';
import { PunchSelectors } from '../../state/punch';
import type { SendError } from '../../state/sendPunch';
import { type ConfirmedPunch, recheckClockStatus } from './reportPunch';
import { waitAtMost } from './waitAtMost';

const BOOKS_WAIT_MS = 5000;

export interface Outcome {
  /** None when a step stopped the punch before it was sent. */
  readonly status?: Status;
  readonly error?: SendError;
}

/**
 * Takes the steps of sending a punch, unless an earlier try has booked it without a word. Where they fail, the books
 * decide: the answer may have been lost, and a refusal may mean that the punch is there already.
 */
export const sendUnlessBooked = (
  punch: ConfirmedPunch,
  steps: FunctionAction<Promise<Outcome | undefined>>,
) =>
  forCurrentUser(async (dispatch, getState) => {
    // Without a known punch, one of the same kind may also be yesterday's, whose end was forgotten.
    const known = PunchSelectors.getLastPunchTime(getState()) ?? punch.punchTime?.clone().subtract(1, 'hour');
    const findBooked = async () => {
      await waitAtMost(BOOKS_WAIT_MS, dispatch(recheckClockStatus));
      const state = getState();
      const last = PunchSelectors.getLastPunchTime(state);
      if (!last?.isAfter(known) || PunchSelectors.getLastPunchType(state) !== punch.punchType)
        return undefined;
      // A push tells no time, only that the punch has been booked.
      const punchTime = PunchSelectors.getLastUpdateSource(state) === 'pelko' ? punch.punchTime : last;
      return { status: Status.succeeded, punch: { ...punch, punchTime } };
    };

    const isInDoubt = ClockStatusSelectors.getIsClockStatusAssumed(getState());
    const booked = isInDoubt && (await findBooked());
    if (booked) return booked;
    const outcome = await dispatch(steps);
    return (outcome?.status === Status.failed && (await findBooked())) || { ...outcome, punch };
  });
