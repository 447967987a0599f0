/*
 * Ties the week's hours, the calendar and the list of cards to one selected date. That date is
 * kept locally, while the loaded days, the load status and the selected month live in the store.
 * Choosing a date in another month records the month and asks for its days, and the list is
 * replaced by a spinner until the status settles. When the selected week reaches into a month that
 * is not loaded, that month is fetched in the background and the hours are withheld meanwhile.
 */
import { moment } from '@velmora/dates';
import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { Spinner } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AlertBanner } from '../../components/banners';
import { LoadFailure } from '../../components/LoadFailure';
import { useStoreToday } from '../../components/useStoreToday';
import { dayKey } from '../../shared/dates';
import { Status } from '../../shared/enums';
import { YEAR_MONTH } from '../../shared/timeFormats';
import { getWeekDates } from '../../shared/weeks';
import { PunchLogActions, PunchLogSelectors, TimeClockTab } from '../../state/punchLog';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { getWeekHours } from '../rules/days';
import { getAssociatePunchLogs, loadMonthQuietly } from '../workflows/loadMonth';
import { AgendaList } from './AgendaList';
import { PunchLogCalendar } from './PunchLogCalendar';
import { WeekHeader } from './WeekHeader';

/**
 * Cuts a day key down to its month, so that months can be compared as strings: with a pattern such
 * as YYYY-MM, '2024-07-15' becomes '2024-07'. This needs keys that begin with the year and month.
 */
const monthOf = (date: string) => date.slice(0, YEAR_MONTH.length);

/** A punch and midnight set the status back to "idle". The zone is waited for, unless it has failed. */
const getNeedsLoad = (state: GlobalState) =>
  PunchLogSelectors.getTabViewInitialTab(state) === TimeClockTab.punchLog &&
  PunchLogSelectors.getPunchSummaryStatus(state) === Status.idle &&
  (!!TimeSelectors.getKorvaniTime(state) ||
    TimeSelectors.getKorvaniTimeStatus(state) === Status.failed ||
    TimeSelectors.getClockConfigStatus(state) === Status.failed);

/** The week's hours, the calendar and the cards of one month. */
export function Timesheet() {
  const t = useTexts();
  const dispatch = useDispatch();
  const today = useStoreToday();
  const summary = useSelector(PunchLogSelectors.getPunchLogSummary);
  const status = useSelector(PunchLogSelectors.getPunchSummaryStatus);
  const loadedMonths = useSelector(PunchLogSelectors.getLoadedMonths);
  const selectedMonth = useSelector(PunchLogSelectors.getSelectedMonth);
  const needsLoad = useSelector(getNeedsLoad);
  // Lost when the component unmounts, unlike the selected month in the store. After a remount the
  // date is worked out again from that month.
  const [chosenDate, setChosenDate] = useState<string>();
  // A date chosen here comes first. Otherwise the store's month counts only if it is not today's:
  // with today at 2024-07-15, a stored 2024-06-01 selects that day, while a stored 2024-07-01
  // still selects today. Until something is chosen, the selection also moves along when today
  // changes.
  const selectedDate =
    chosenDate ??
    (selectedMonth && monthOf(dayKey(selectedMonth)) !== monthOf(today) ? dayKey(selectedMonth) : today);
  const month = monthOf(selectedDate);
  // Idle counts as loading because a load is due but may still be waiting for the zone. Without it
  // an empty list would show during that wait.
  const isLoading = status === Status.loading || status === Status.idle;

  useEffect(() => {
    // Runs when needsLoad turns true, so each return to idle on this tab leads to one new load
    // once the zone is settled.
    if (needsLoad) void dispatch(getAssociatePunchLogs(null, true));
  }, [needsLoad, dispatch]);

  // A week at the turn of a month has its hours in both. Until both are here, no sum is better than a short one.
  const missingDay = getWeekDates(selectedDate).find(
    date => date <= today && !loadedMonths.includes(monthOf(date)),
  );
  // Take the week from 2024-06-29 to 2024-07-05 with only July loaded: the missing day is
  // 2024-06-29 and dashes are shown. Days after today are not looked for, so a month that has not
  // begun never holds back the sum.
  const weekHours = missingDay && summary ? '--:--' : getWeekHours(summary, selectedDate);
  // Waiting for succeeded keeps the background load from starting while the main one is pending or
  // after it has failed.
  const loadsOtherMonth = !!missingDay && status === Status.succeeded;
  // Runs again when another day is missing, and does nothing when none is. A truthy result after
  // the fetch brings up the failure notice below, whose retry calls reload.
  const otherMonth = useAsync(
    () => (loadsOtherMonth ? dispatch(loadMonthQuietly(moment(missingDay))) : undefined),
    [missingDay, loadsOtherMonth],
  );

  // Used by the calendar, which can leave the month. The list gets setChosenDate directly, since
  // its cards all belong to the month on show.
  function select(date: string) {
    setChosenDate(date);
    // Here month is still that of the last render, as setChosenDate takes effect only with the
    // next one. A date in the same month therefore stops here, with no load.
    if (monthOf(date) === month) return;
    dispatch(PunchLogActions.setSelectedMonth(moment(date)));
    // Forced after a failure, whose banner would else stay over a month that is held.
    void dispatch(getAssociatePunchLogs(moment(date), status === Status.failed));
  }

  // The summary can hold several months, of which the calendar gets all and the list just this
  // one. The list is keyed by month, so a new month mounts a new list with no card heights or
  // scroll position left from the old one.
  const days = summary?.filter(day => monthOf(dayKey(day.date)) === month) ?? [];
  return (
    <>
      <WeekHeader selectedDate={selectedDate} weekHour={weekHours} />
      <PunchLogCalendar
        days={summary ?? []}
        selectedDate={selectedDate}
        today={today}
        isLoading={isLoading}
        onSelect={select}
      />
      {status === Status.failed && (
        <AlertBanner style={styles.banner} errorText={t('clocking.punchLog.punchSummaryFailure')} />
      )}
      {loadsOtherMonth && !otherMonth.fetching && !!otherMonth.result && (
        <LoadFailure
          style={styles.failure}
          text={t('clocking.punchLog.weekHoursFailure')}
          onRetry={otherMonth.reload}
        />
      )}
      {isLoading ? (
        <Spinner color={colors.refreshSpinner} style={styles.spinner} />
      ) : (
        <AgendaList
          key={month}
          days={days}
          selectedDate={selectedDate}
          today={today}
          onSelect={setChosenDate}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  banner: { margin: metrics.margins.large, marginBottom: 0 },
  failure: { margin: metrics.margins.large },
  spinner: { margin: 'auto' },
});
