/*
 * Drives a time-off request from picking days to the closing of the review. The chosen days, type,
 * reason and hours live in the store, and so do the outcomes, which pile up there as days are sent
 * or cancelled. Days are first checked against the existing requests, then submitted one at a time
 * or all together, and leaving the submission turns the unsent ones into cancelled records. The
 * loading flag keeps a second submit or a close from cutting in while days are being sent.
 */
import { moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser, type GlobalState } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { setCalendarRefreshAction, setRequestsRefreshNeeded } from '@velmora/schedule-mini-app/data';
import { navigate } from '@velmora/shared-navigation';
import { RequestStatus } from '@velmora/wfm-ui/requestStatus';
import { getQrx } from '../../employee/loadRecords';
import type { NewRequestNode } from '../../services/linkedFormats';
import { dayKey, getMomentObject } from '../../shared/dates';
import { dayText } from '../../shared/dayText';
import { sendEvent } from '../../shared/logging';
import { DATE_FORMAT_NO_TZ } from '../../shared/timeFormats';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { getQrxOf, LinkedTypes } from '../../state/linked';
import { modalMessages } from '../../state/modalMessages';
import { getValidQin } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { type SubmittedTorRecord, TorAppActions, TorAppSelectors } from '../../state/timeOffRequest';
import { t } from '../../texts';
import { loadTorBalances } from './loadBalances';
import { loadTorJoinFields } from './loadDocuments';
import { getAllTorDetails } from './loadRequests';
import { submitTor } from './submitTor';

/**
 * At this limit toggleDay ignores a further day, but a chosen one can still be taken off.
 */
const MOST_DAYS = 14;

export const setSelectedDays = TorAppActions.selectedDaysSet;

const getDays = (state: GlobalState) => TorAppSelectors.getSelectedDays(state) ?? [];
const getNow = (state: GlobalState) => getMomentObject(TimeSelectors.getKorvaniTime(state));
/**
 * Calculated in UTC, so a change of daylight saving time cannot shift the result. One day after 31
 * March is midnight on 1 April.
 */
const midnight = (day: string, daysLater = 0) =>
  moment.utc(day).add(daysLater, 'days').format(DATE_FORMAT_NO_TZ);

export const toggleDay =
  (day: string): FunctionAction =>
  (dispatch, getState) => {
    // The days stay sorted, and submitDays relies on that when it takes the first one as the
    // earliest.
    const days = getDays(getState());
    if (days.includes(day)) dispatch(setSelectedDays(days.filter(other => other !== day)));
    else if (days.length < MOST_DAYS) dispatch(setSelectedDays([...days, day].sort()));
  };

/**
 * A new request takes the place of one for the same day, so the associate is asked first. The lists are loaded anew:
 * they may be on their way, or older than the latest request.
 */
export const continueWithDays = (isShown: () => boolean) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    // Both outcomes become a boolean, so a failed load does not end the flow. The answer is needed
    // further down, where no clash was found.
    const hasLists = await dispatch(getAllTorDetails()).then(
      () => true,
      () => false,
    );
    const state = getState();
    const days = getDays(state);
    // Whoever went back meanwhile has left no days, and whoever is elsewhere stays there.
    if (!isSameUser() || days.length === 0 || !isShown()) return;
    // After a failed load these may be earlier lists or none at all. A clash found in them still
    // counts, while finding none proves nothing, so the associate is then asked with a different
    // text.
    const held = [
      ...(TorAppSelectors.getCurrentTors(state) ?? []),
      ...(TorAppSelectors.getPastTors(state) ?? []),
    ];
    const { torRequestOverride } = modalMessages;
    if (held.some(request => days.includes(dayKey(request.timeoffStartDate))))
      dispatch(ClockAppActions.showModalMessage(torRequestOverride));
    else if (!hasLists)
      dispatch(
        ClockAppActions.showModalMessage({
          ...torRequestOverride,
          bodyText1: 'tor.newTorScreen.requestsUnknown',
        }),
      );
    else navigate('torSubmission');
  });

/** "7.33" is 7 hours and 33 hundredths. */
function minutesOf(hoursText: string) {
  // "7.33" gives (42000 + 1980) / 100 = 439.8 minutes, "8" gives 480 and an empty text gives 0.
  // The part after the point is read as a whole number of hundredths, so it needs two digits.
  const [hours = 0, hundredths = 0] = hoursText.split('.').map(Number);
  return (6000 * hours + 60 * hundredths) / 100;
}

const clearTypeAndReason: FunctionAction = dispatch => {
  dispatch(TorAppActions.setSelectedType());
  dispatch(TorAppActions.setSelectedReason(''));
};

const clearChoices = (): FunctionAction => dispatch => {
  dispatch(clearTypeAndReason);
  dispatch(TorAppActions.setSelectedHours(''));
  dispatch(setSelectedDays(null));
};

export const openSubmission = (): FunctionAction => dispatch => {
  // closeSubmission takes an empty list to mean that nothing has been sent, so outcomes of an
  // earlier round must go first.
  dispatch(TorAppActions.submittedTorsSet([]));
  dispatch(clearTypeAndReason);
  void dispatch(loadTorJoinFields());
};

/**
 * Appends to the list as it stands at the time of the call, so days that finish one after another
 * do not overwrite each other's outcome.
 */
const addOutcomes =
  (records: readonly SubmittedTorRecord[]): FunctionAction =>
  (dispatch, getState) =>
    void dispatch(
      TorAppActions.submittedTorsSet([...TorAppSelectors.getSubmittedTors(getState()), ...records]),
    );

/**
 * Sends the first of the remaining days, or all of them, one after the other. A refused day stops nothing. After one
 * without an answer the rest stays unsent, for each would only wait for its time-out.
 */
export const submitDays = (applyToAll: boolean) =>
  forCurrentUser(async (dispatch, getState) => {
    // The choices are read once, so every day of this round is sent with the same type, reason and
    // hours.
    const state = getState();
    const remaining = getDays(state);
    const tcode = TorAppSelectors.getSelectedType(state);
    const timeoffReason = TorAppSelectors.getSelectedReason(state);
    // There is no await between this check and the setting of the flag, so a second tap cannot
    // slip in between.
    if (ClockAppSelectors.getLoading(state) || !remaining.length || !tcode || !timeoffReason) return;

    dispatch(ClockAppActions.setLoading(true));
    sendEvent(applyToAll ? 'submit_all_tor_c' : 'submit_tor_clicked');
    const days = applyToAll ? remaining : remaining.slice(0, 1);
    const date = getNow(state);
    // Started here but awaited in each send, so the days are handed to the queue without waiting
    // for it.
    const ownRecord = dispatch(getQrx());
    // The associate's emp is read from the present state, as the user record may arrive only after
    // the submit began. A day runs from its own midnight to the next.
    const requestFor = (day: string): NewRequestNode => ({
      emp: getQrxOf(getState(), getValidQin(state))?.['@graph']?.[0]?.emp,
      tcode,
      timeoffMinQty: minutesOf(TorAppSelectors.getSelectedHours(state)),
      timeoffReason,
      timeoffStartDate: midnight(day),
      timeoffEndDate: midnight(day, 1),
    });

    /** Without an answer, a day may have been booked all the same. Then it has a request that was not there before. */
    async function isBooked(day: string) {
      // Uses the lists from before the submit, since only they show which ids are new. If either
      // is missing, no request can be told to be new, and the day counts as not booked.
      const [current, past] = [TorAppSelectors.getCurrentTors(state), TorAppSelectors.getPastTors(state)];
      if (!current || !past) return false;
      const known = [...current, ...past].map(({ id }) => id);
      // A failed reload gives an empty list, and so the answer false.
      const requests = await dispatch(getAllTorDetails()).catch(() => []);
      return requests.some(
        ({ id, timeoffStartDate }) => dayKey(timeoffStartDate) === day && !known.includes(id),
      );
    }

    // Shared by the days of this round: once one has gone unanswered and is not found booked, the
    // later sends throw before they reach the API.
    let isServiceSilent = false;
    async function submitDay(day: string) {
      const delivery = await deliver({
        about: `time off ${day}`,
        queue: 'time off',
        name: t('tor.yourRequest', { day: dayText(moment(day)) }),
        async send() {
          await ownRecord;
          if (isServiceSilent) throw new Error('Not sent');
          const outcome = await dispatch(submitTor(date.valueOf(), requestFor(day)));
          // Success is told by the type of the action that submitTor gives back. A refusal leaves
          // the silent flag false, so the next day is still tried.
          if (outcome?.type === LinkedTypes.LINKED_TOR_SUBMIT_REQ_SUCCESS) return;
          const isUnanswered = !!outcome && 'isUnanswered' in outcome && outcome.isUnanswered;
          if (isUnanswered && (await isBooked(day))) return;
          isServiceSilent = isUnanswered;
          throw new Error('Not submitted');
        },
        shownHere: true,
        shownToo: 'torReview',
        tell: t('tor.notSubmitted'),
      });
      // Sent does not mean approved, so a delivered day is listed as pending.
      const timeoffStatus = delivery ? RequestStatus.pending : RequestStatus.failed;
      dispatch(addOutcomes([{ ...requestFor(day), date, timeoffStatus }]));
    }
    await Promise.all(days.map(submitDay));

    // With days A, B and C, sending one leaves B and C; sending all leaves none. Type and reason
    // are cleared for the next day, while the hours stay.
    dispatch(setSelectedDays(remaining.slice(days.length)));
    dispatch(clearTypeAndReason);
    dispatch(ClockAppActions.setLoading(false));
    // Not awaited, so the screen is free again before the new balances arrive.
    void dispatch(loadTorBalances());
  });

/** Back to the calendar while nothing has been sent; else on to the review, which lists the rest as cancelled. */
export const closeSubmission = (): FunctionAction => (dispatch, getState) => {
  const state = getState();
  if (ClockAppSelectors.getLoading(state)) return;
  if (TorAppSelectors.getSubmittedTors(state).length === 0) navigate('newTor');
  else {
    // The remaining days must be read before clearChoices below empties them.
    const date = getNow(state);
    dispatch(
      addOutcomes(
        getDays(state).map(day => ({
          date,
          timeoffStartDate: midnight(day),
          timeoffStatus: RequestStatus.cancelled,
        })),
      ),
    );
    navigate('torReview');
  }
  dispatch(clearChoices());
};

export const closeReview = (): FunctionAction => (dispatch, getState) => {
  // Read before the next step empties the list, as the choice to refresh depends on them.
  const outcomes = TorAppSelectors.getSubmittedTors(getState()).map(record => record.timeoffStatus);
  dispatch(TorAppActions.submittedTorsSet([]));
  dispatch(clearChoices());
  // Also after failures alone: a day whose answer was lost on the way has been booked all the same.
  if (outcomes.some(status => status !== RequestStatus.cancelled)) {
    dispatch(setRequestsRefreshNeeded(true));
    dispatch(setCalendarRefreshAction());
  }
  navigate('scheduleScreen');
};
