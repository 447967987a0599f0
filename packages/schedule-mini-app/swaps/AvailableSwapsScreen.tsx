/*
 * Shows, for one week, the colleagues' shifts that can be had for the shift in the route
 * parameters, grouped by day under a calendar. Two loads are independent of each other: the
 * associate's own schedule goes through the store and marks the calendar, while the possible swaps
 * stay in this screen. Calendar and list are linked both ways, since picking a day scrolls the
 * list and scrolling the list selects a day. Choosing a swap opens the request screen with both
 * shifts filled in.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { Calendar, DateUtils, dayKey, getWeekArray, useRowScroll, useToday, Warning } from '@velmora/wfm-ui';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Loading } from '../components/Loading';
import { DAY_TITLE } from '../components/navigation';
import { useFormat } from '../components/useFormat';
import type { ScreenProps } from '../routes';
import { getKnownDays } from '../state/selectors';
import { useTexts } from '../texts';
import { CalendarTheme, Colors } from '../theme';
import { isComplete, useImpersonation } from '../workflows/associate';
import { useFeatureFlags } from '../workflows/featureFlags';
import { setScheduleItemsAsync } from '../workflows/loadSchedule';
import { getJobName, showFirstNameOnly } from './names';
import { fetchPossibleSwaps, groupByDay, isTooClose, type PossibleSwap } from './possibleSwaps';
import { SwapDayCard } from './SwapDayCard';
import { withClockTimes } from './swapShifts';

/** The shifts of colleagues for which the associate can swap one of their own. */
export function AvailableSwapsScreen({ navigation, route }: ScreenProps<'scheduleNav.availableSwaps'>) {
  const t = useTexts();
  const format = useFormat();
  const dispatch = useDispatch();
  const today = useToday();
  const { date = today, shift, loadSchedule } = route.params ?? {};
  const [associate] = useImpersonation();
  const { swapDeadline } = useFeatureFlags();
  const ownDays = useSelector(getKnownDays);
  const [selected, setSelected] = useState<string>();

  const days = getWeekArray(date);
  const week = days.map(dayKey);
  // The first and last of the seven days bound the load. Being strings, they compare by value, so
  // the effect below depends on the dates themselves and not on the identity of the `days` array.
  const [startDate, endDate] = [week[0], week[6]];
  useEffect(() => {
    if (loadSchedule) void dispatch(setScheduleItemsAsync(associate, { startDate, endDate }));
  }, [dispatch, associate, loadSchedule, startDate, endDate]);

  const { fetching, error, result, reload } = useAsync(async () => {
    // With an incomplete associate there is no result at all, which keeps the loading view up; an
    // empty list would claim that no swaps exist.
    if (!isComplete(associate)) return undefined;
    // A missing shift is treated like one that starts too soon, and in both cases no request is
    // sent.
    if (!shift || isTooClose(shift, swapDeadline)) return { tooClose: true, swaps: [] };
    return { tooClose: false, swaps: await fetchPossibleSwaps(associate, shift) };
  }, [associate, shift, swapDeadline]);

  // Row numbers in the list are indexes into `groups`, so the rows must be drawn from this same
  // array in the same order.
  const groups = groupByDay(result?.swaps ?? [], week, today);
  const list = useRowScroll(groups.length, index => setSelected(groups[index]?.day));

  function select(day: string) {
    setSelected(day);
    // Goes to the first group on or after the picked day: with groups on the 3rd and the 6th,
    // picking the 4th leads to the 6th. This needs the groups in day order.
    list.scrollToRow(groups.findIndex(group => group.day >= day));
  }

  // The associate's own shift is the one dropped and the colleague's the one picked up. `initiate`
  // makes the next screen offer to submit a new request instead of answering one.
  function choose({ associateName, shift: theirs }: PossibleSwap) {
    navigation.navigate('scheduleNav.shiftSwapRequest', {
      initiate: true,
      swapee: false,
      shiftOwnersName: showFirstNameOnly(associateName),
      dropShift: { ...shift, itemType: 'SHIFT', job: getJobName(shift?.job) },
      pickupShift: {
        ...withClockTimes(theirs),
        job: getJobName(theirs.job),
        span: DateUtils.buildSpanString(theirs.startTime, theirs.endTime),
      },
    });
  }

  function renderBody() {
    if (error) {
      return (
        <Warning style={styles.warning} retry={reload}>
          {t('availableSwapsScreen.error_getting_swaps')}
        </Warning>
      );
    }
    // A shift that is too close also has an empty list, so this test must come before the one for
    // no groups, or the wrong message would appear.
    if (result?.tooClose) return <SwapDayCard emptyText={t('availableSwapsScreen.swap_too_close')} />;
    const emptyText = t('availableSwapsScreen.no_avail_swaps');
    if (groups.length === 0) return <SwapDayCard emptyText={emptyText} />;
    return (
      <ScrollView {...list.scrollProps}>
        {groups.map(({ day, swaps }, index) => (
          <View key={day} onLayout={event => list.onRowLayout(index, event)}>
            <SwapDayCard
              title={format(day, DAY_TITLE)}
              swaps={swaps}
              emptyText={emptyText}
              onChoose={choose}
            />
          </View>
        ))}
        <View style={{ height: list.footerHeight }} />
      </ScrollView>
    );
  }

  // Neither an error nor a result means there is nothing to show yet, even when `fetching` is
  // false.
  if (fetching || !(error || result)) return <Loading />;
  // A day whose schedule is not known yet is marked like a day without shifts.
  const markingOf = (day: string) => ({
    scheduled: !!ownDays?.[day]?.assigned?.length,
    selected: day === selected,
    disabled: day < today,
  });
  return (
    <View style={styles.screen}>
      <View style={styles.aboveCalendar} />
      <Calendar
        contentProcessed
        days={days}
        theme={CalendarTheme.calendar}
        markings={Object.fromEntries(week.map(day => [day, markingOf(day)]))}
        onDateSelected={day => select(dayKey(day))}
      />
      {renderBody()}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Gray },
  aboveCalendar: { height: 8, backgroundColor: Colors.White },
  warning: { margin: 16 },
});
