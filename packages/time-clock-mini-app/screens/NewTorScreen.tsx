/*
 * Shows the first page of a time off request and starts the loads it depends on. The server time
 * comes first: the balances and the calendar wait for it, while the schedule loads on its own when
 * too few days are known. Going on is possible once a day is selected, and leaving by the back
 * button drops the selection.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { getKnownDays, loadAssignedShifts } from '@velmora/schedule-mini-app/data';
import { Spinner } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonRow, LargeButton } from '../components/LargeButton';
import { LoadFailure } from '../components/LoadFailure';
import { Note } from '../components/Note';
import { getKorvaniTimeThenStartTimer } from '../serverTime/workflows/serverClock';
import { Status } from '../shared/enums';
import { getTestProps } from '../shared/testProps';
import { TimeSelectors } from '../state/time';
import { TorAppSelectors } from '../state/timeOffRequest';
import { useTexts } from '../texts';
import { Balances } from '../timeOff/components/Balances';
import { TimeOffPage, useExit } from '../timeOff/components/TimeOffPage';
import { WeeklyCalendar } from '../timeOff/components/WeeklyCalendar';
import { loadTorBalances } from '../timeOff/workflows/loadBalances';
import { continueWithDays, setSelectedDays } from '../timeOff/workflows/requestFlow';

/** The schedule's full load brings five weeks. */
const LEAST_KNOWN_DAYS = 34;

/** The first step of a request: the balances, and the choice of days. */
export function NewTorScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  const timeStatus = useSelector(TimeSelectors.getKorvaniTimeStatus);
  const hasTime = useSelector(state => !!TimeSelectors.getKorvaniTime(state));
  // Counts 0 when nothing is known yet. With 34 days or more the load is skipped.
  const hasSchedule = useSelector(state => Object.keys(getKnownDays(state) ?? {}).length >= LEAST_KNOWN_DAYS);
  const hasDays = useSelector(state => !!TorAppSelectors.getSelectedDays(state)?.length);
  const [isChecking, setIsChecking] = useState(false);

  useEffect(() => {
    // Only the idle state starts this, so a failed load is not repeated by itself but waits for
    // the retry button below.
    if (timeStatus === Status.idle) void dispatch(getKorvaniTimeThenStartTimer());
  }, [timeStatus, dispatch]);
  useEffect(() => {
    if (hasTime) void dispatch(loadTorBalances());
  }, [hasTime, dispatch]);
  useEffect(() => {
    // Runs again only when the flag changes, so a load that brings too few days does not set off
    // another one in a loop.
    if (!hasSchedule) void dispatch(loadAssignedShifts());
  }, [hasSchedule, dispatch]);

  const navigation = useNavigation();
  useExit({
    icon: 'back',
    onPress() {
      // Cleared before leaving, so a later request does not begin with these days.
      dispatch(setSelectedDays(null));
      // Opened from a menu, this page must not stay below the schedule, whose back button would lead here again.
      navigation.dispatch(StackActions.popTo('scheduleScreen'));
    },
  });

  async function goOn() {
    setIsChecking(true);
    // Handed over as a function, so the workflow can ask whether this page is still in front at
    // the moment it matters, not just at the press.
    await dispatch(continueWithDays(navigation.isFocused));
    setIsChecking(false);
  }

  const footer = (
    <ButtonRow>
      <LargeButton
        primary
        disabled={!hasDays}
        loading={isChecking}
        onPress={() => void goOn()}
        {...getTestProps('torContinue')}
      >
        {t('buttons.continueButton')}
      </LargeButton>
    </ButtonRow>
  );
  // A time that is held wins over the status: the calendar stays even if a later load fails.
  // Spinner and failure appear only while there is no time at all.
  return (
    <TimeOffPage title={t('tor.newTorScreen.title')} footer={footer}>
      <Note note={t('tor.newTorScreen.note')} />
      <Balances />
      {hasTime && <WeeklyCalendar />}
      {!hasTime && timeStatus === Status.loading && <Spinner style={styles.spinner} />}
      {!hasTime && timeStatus === Status.failed && (
        <LoadFailure
          text={t('modalMessages.noKorvaniTime.headerText')}
          onRetry={() => dispatch(getKorvaniTimeThenStartTimer())}
        />
      )}
    </TimeOffPage>
  );
}

const styles = StyleSheet.create({ spinner: { alignSelf: 'center' } });
