/*
 * Shows five weeks of schedule and leads from it to shift details, open shifts and swaps.
 * `useFiveWeeks` decides when to load and gives the view its data from the store's schedule slice;
 * the screen adds the navigation, the sheet of actions for a day and the notice after a pick-up.
 */
import { getStore, useDispatch, useSelector } from '@velmora/global-store';
import {
  ActionSheet,
  type AgendaDay,
  dayKey,
  type ScheduleItem,
  type ScheduleProps,
  useToday,
} from '@velmora/wfm-ui';
import { useEffect, useEffectEvent, useState } from 'react';
import { useNotice } from '../components/Notice';
import { DAY_TITLE, shiftDetailsParams } from '../components/navigation';
import { ScheduleView } from '../components/ScheduleView';
import { useFormat } from '../components/useFormat';
import type { ScheduleDay } from '../library/records';
import type { ScreenProps } from '../routes';
import { getSchedule } from '../state/selectors';
import { ScheduleStatus } from '../state/types';
import { useTexts } from '../texts';
import { hasNoSchedule, useImpersonation } from '../workflows/associate';
import { useFeatureFlags } from '../workflows/featureFlags';
import { RefreshTypes, setScheduleItemsAsync } from '../workflows/loadSchedule';

const FIVE_WEEKS = 35;

function useFiveWeeks(): Pick<ScheduleProps, 'days' | 'items' | 'lastUpdateTime' | 'error'> {
  const dispatch = useDispatch();
  const today = useToday();
  const [associate] = useImpersonation();
  const { availableShifts } = useFeatureFlags();
  const { current, error, status, refresh } = useSelector(getSchedule);

  // An effect event, so it reads the latest `associate` and `refresh` without making a change of
  // `refresh` a reason for the first effect to run.
  const load = useEffectEvent(() => {
    const options = { force: refresh, refreshType: RefreshTypes.FORCE, source: 'scheduleScreen' };
    void dispatch(setScheduleItemsAsync(associate, options));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the reasons to load
  useEffect(() => load(), [associate, availableShifts, today]);

  // The home tab's card shares the slice, and loads only a few days into it.
  const hasAllDays = current?.days?.length === FIVE_WEEKS;
  // False while a load is under way, so that a second is not started beside it. Once the slice is
  // at rest, a pending `refresh` or a length other than 35 makes it true: 6 days left by the home
  // tab lead to a load of the full span.
  const needsLoad = status === ScheduleStatus.FINISH_LOADING && (refresh || !hasAllDays);
  useEffect(() => {
    // On the first render, the effect above has just started one.
    if (needsLoad && getSchedule(getStore().getState()).status !== ScheduleStatus.LOADING) load();
  }, [needsLoad]);

  if (hasNoSchedule(associate)) return { error: { type: 'empty' } };
  // Days of another length are held back altogether, so the home tab's short span is not drawn as
  // if it were the calendar.
  return hasAllDays ? { ...current, error } : {};
}

export function CalendarScreen({ navigation, route: { params } }: ScreenProps<'scheduleNav.schedule'>) {
  const t = useTexts();
  const format = useFormat();
  const { shiftSwaps, hideMeals } = useFeatureFlags();
  const { days, items, lastUpdateTime, error } = useFiveWeeks();
  // The day stays after the sheet is closed, so that its title does not go while it slides away.
  const [action, setAction] = useState<{ readonly day?: AgendaDay; readonly isOpen: boolean }>({
    isOpen: false,
  });

  const [notice, showNotice] = useNotice();
  const announcePickUp = useEffectEvent(() => showNotice(t('calendarScreen.new_shift_was_picked_up')));
  // Depends on the params object, so a later pick-up that brings new params is announced too,
  // while a mere re-render is not.
  useEffect(() => {
    if (params?.claimed) announcePickUp();
  }, [params]);

  // Items of other types do nothing when pressed.
  function open(item: ScheduleItem) {
    if (item.itemType === 'SHIFT')
      navigation.navigate('scheduleNav.shiftDetailsScreen', shiftDetailsParams(item));
    if (item.itemType === 'AVAILABLE_SHIFTS') {
      const availableShifts = item as ScheduleDay['available'];
      const title = format(availableShifts?.shifts?.[0]?.shiftStartTime, DAY_TITLE);
      navigation.navigate('scheduleNav.availableShifts', { title, availableShifts });
    }
  }

  // Offers the first shift of the day whose sheet is open; a day without shifts passes `shift` as
  // undefined.
  const swap = () =>
    navigation.navigate('scheduleNav.availableSwaps', {
      date: dayKey(action.day?.data),
      shift: action.day?.shifts?.[0],
    });

  // Without the `shiftSwaps` flag no action handler is passed, so this screen never opens the
  // sheet.
  return (
    <>
      <ScheduleView
        days={days}
        items={items}
        lastUpdateTime={lastUpdateTime}
        error={error}
        hideMeal={hideMeals}
        jumpToDate={params?.shift?.date}
        highlightSelectedDate={params?.claimed}
        showSnackbar={!!notice}
        snackbarMessage={notice}
        onItemPress={open}
        onActionPress={shiftSwaps ? day => setAction({ day, isOpen: true }) : undefined}
      />
      <ActionSheet
        visible={action.isOpen}
        title={action.day && format(action.day.data, 'ddd, MMM D')}
        options={{ 'Swap Shift': swap }}
        clearVisible={() => setAction({ ...action, isOpen: false })}
      />
    </>
  );
}
