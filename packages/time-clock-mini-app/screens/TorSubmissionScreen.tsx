/*
 * Asks for the hours, type and reason of the first selected day and submits that day, or all
 * remaining days at once. The selected days live in the store and act as a queue: as it shrinks,
 * the next day becomes the active one, and an empty queue leads on to the review. Hours, type and
 * reason are in the store too, while component state holds only what concerns this page: the first
 * count of days, the switch for all days, and the warnings.
 */
import { moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { getKnownDays, type ScheduleShift } from '@velmora/schedule-mini-app/data';
import { navigate } from '@velmora/shared-navigation';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { ToggleItem } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Card, Rule } from '../components/Card';
import { ButtonRow, LargeButton } from '../components/LargeButton';
import { Loading } from '../components/Loading';
import { useDayText } from '../components/useDayText';
import { useLastValue } from '../components/useLastValue';
import { dayKey } from '../shared/dates';
import { getTestProps } from '../shared/testProps';
import { TorAppActions, TorAppSelectors } from '../state/timeOffRequest';
import { useTexts } from '../texts';
import { Balances } from '../timeOff/components/Balances';
import { DayCounter } from '../timeOff/components/DayCounter';
import { HourMinutePicker } from '../timeOff/components/HourMinutePicker';
import { MissingChoice } from '../timeOff/components/MissingChoice';
import { ScheduledHours } from '../timeOff/components/ScheduledHours';
import { TimeOffHours } from '../timeOff/components/TimeOffHours';
import { TimeOffPage, useExit } from '../timeOff/components/TimeOffPage';
import { TimeOffReason } from '../timeOff/components/TimeOffReason';
import { TimeOffType } from '../timeOff/components/TimeOffType';
import { closeSubmission, openSubmission, submitDays } from '../timeOff/workflows/requestFlow';

const USUAL_HOURS = '8.00';

/**
 * A duration that is not a number counts as 0. Durations of 4.5 and 3.25 give '7.75', and no
 * shifts give '0.00'.
 */
const paidHours = (shifts: readonly ScheduleShift[] = []) =>
  shifts.reduce((sum, shift) => sum + (Number(shift.duration) || 0), 0).toFixed(2);

/** The second step of a request: hours, type and reason, day by day or for all days at once. */
export function TorSubmissionScreen() {
  const t = useTexts();
  const dayText = useDayText();
  const dispatch = useDispatch();
  const selectedDays = useSelector(TorAppSelectors.getSelectedDays);
  // The last day stays on the screen while that leaves.
  const days = useLastValue(selectedDays, !!selectedDays?.length) ?? [];
  // Fixed at the first render, since later arguments to useState are ignored. It stays at the full
  // count while days gets shorter.
  const [dayCount] = useState(days.length);
  const [wantsAll, setWantsAll] = useState(false);
  // Holds the day instead of a flag, so the choice lapses by itself once another day becomes
  // active.
  const [dayWithChosenHours, setDayWithChosenHours] = useState<string>();
  const schedule = useSelector(getKnownDays);
  const selectedHours = useSelector(TorAppSelectors.getSelectedHours);
  const hasType = !!useSelector(TorAppSelectors.getSelectedType);
  const hasReason = !!useSelector(TorAppSelectors.getSelectedReason);
  // The type comes before the reason: with both missing, only the type is named.
  const nextChoice = hasType ? (hasReason ? undefined : 'missingReason') : 'missingType';
  const [missingChoice, setMissingChoice] = useState<typeof nextChoice>();

  const [activeDay] = days;
  // Undefined while the schedule or this day is unknown, which is not the same as an empty list.
  // An unknown day proposes the usual '8.00', a known day without shifts '0.00'.
  const shifts = schedule?.[activeDay ?? '']?.assigned;
  const previousShifts = schedule?.[dayKey(moment(activeDay).subtract(1, 'day'))]?.assigned;
  const defaultHours = shifts ? paidHours(shifts) : USUAL_HOURS;
  const hasMore = days.length > 1;
  // The switch can still be on when a single day is left, so it counts only together with hasMore.
  const appliesToAll = wantsAll && hasMore;

  // React takes what the dispatch returns as the effect's cleanup, so openSubmission may return
  // only a function or nothing.
  useEffect(() => dispatch(openSubmission()), [dispatch]);
  const hasChosenHours = activeDay === dayWithChosenHours;
  // Runs again when defaultHours changes. If the schedule arrives with a shift of 6.5 hours,
  // '8.00' becomes '6.50', unless hours were picked for this day.
  useEffect(() => {
    // The schedule can come late, and never replaces what the associate has chosen.
    if (activeDay && !hasChosenHours) dispatch(TorAppActions.setSelectedHours(defaultHours));
  }, [activeDay, hasChosenHours, defaultHours, dispatch]);
  // The review tells what has become of each day, also to those who come back to it.
  useOnceFocused(selectedDays?.length === 0, () => navigate('torReview'));
  useExit({ icon: 'close', testID: 'CloseTorSubmissionScreen', onPress: () => dispatch(closeSubmission()) });

  function submit() {
    // Remembers what was missing at the press, so that no warning appears before the first
    // attempt.
    setMissingChoice(nextChoice);
    void dispatch(submitDays(appliesToAll));
  }

  // Shown only while that same choice is still missing. Making it removes the warning without
  // resetting the state.
  const warning = missingChoice && missingChoice === nextChoice && (
    <MissingChoice>{t(`tor.torSubmissionScreen.${missingChoice}`)}</MissingChoice>
  );
  const action = appliesToAll ? 'submitAll' : hasMore ? 'submitAndContinue' : 'submit';
  // The counter is derived from what is left: of three days with two remaining, 3 - 2 + 1 gives
  // day 2 of 3. It is hidden when one press covers all days.
  const footer = (
    <>
      {dayCount > 1 && !appliesToAll && <DayCounter day={dayCount - days.length + 1} count={dayCount} />}
      <ButtonRow>
        <LargeButton
          primary
          disabled={!selectedDays?.length || !hasReason}
          onPress={submit}
          {...getTestProps('submitTor')}
        >
          {t(`tor.torSubmissionScreen.${action}`)}
        </LargeButton>
      </ButtonRow>
    </>
  );
  return (
    <>
      <TimeOffPage testID="TorSubmissionScreen" title={dayText(moment(activeDay))} footer={footer}>
        <Balances />
        <ScheduledHours
          selectedItems={shifts}
          previousItems={previousShifts}
          displayHours={paidHours(shifts)}
        />
        <TimeOffHours hours={selectedHours || defaultHours} />
        <Card>
          <TimeOffType />
          <TimeOffReason />
          {warning}
          {hasMore && (
            <>
              <Rule />
              <ToggleItem value={wantsAll} onValueChange={setWantsAll} {...getTestProps('torAllDays')}>
                {t(`tor.torSubmissionScreen.${days.length < dayCount ? 'applyToRemaining' : 'applyToAll'}`)}
              </ToggleItem>
            </>
          )}
        </Card>
      </TimeOffPage>
      <HourMinutePicker
        hours={selectedHours || defaultHours}
        onChoose={() => setDayWithChosenHours(activeDay)}
      />
      <Loading />
    </>
  );
}
