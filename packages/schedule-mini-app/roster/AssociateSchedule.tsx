/*
 * Loads a colleague's schedule for a fixed range of days and shows it in the shared
 * `ScheduleView`. `AssociateCalendar` does the fetching and passes loading, failure and items on
 * to the view, while `AssociateSchedule` supplies the colleague from the route and decides what a
 * press opens.
 */
import { useAsync } from '@velmora/ui-components/useAsync';
import { DateUtils, dayKey, formatString, type ScheduleItem } from '@velmora/wfm-ui';
import { useState } from 'react';
import { shiftDetailsParams } from '../components/navigation';
import { ScheduleView } from '../components/ScheduleView';
import type { Colleague, ScreenProps } from '../routes';
import { useTexts } from '../texts';
import { fetchColleagueSchedule } from './colleagueSchedule';

function fiveWeeks() {
  const { startDate, endDate } = DateUtils.calculateDateRange();
  return DateUtils.fromTo(startDate, endDate);
}

interface Props {
  readonly userInfo: Colleague;
  readonly onItemPress: (item: ScheduleItem) => void;
}

function AssociateCalendar({ userInfo, onItemPress }: Props) {
  const t = useTexts();
  // Computed once on mount, so the fetch, a retry and the view work with the same days even if
  // midnight passes.
  const [days] = useState(fiveWeeks);
  const { fetching, error, result, reload } = useAsync(
    () => fetchColleagueSchedule(userInfo, days.map(dayKey)),
    [userInfo],
  );
  const failure = {
    error: formatString(t('roster.unable_to_load_associate'), userInfo.displayName),
    retry: true,
  };

  // Items are withheld during a fetch, so a reload doesn't show the previous result.
  return (
    <ScheduleView
      days={days}
      items={fetching ? undefined : result}
      error={error ? failure : undefined}
      retry={reload}
      onItemPress={onItemPress}
    />
  );
}

/** A colleague's five weeks. */
export function AssociateSchedule({ navigation, route }: ScreenProps<'scheduleNav.associateView'>) {
  function open(item: ScheduleItem) {
    // Items other than shifts have no details to open. For a shift, the details appear with their
    // actions hidden, as it belongs to somebody else.
    if (item.itemType !== 'SHIFT') return;
    navigation.navigate('scheduleNav.shiftDetailsScreen', { ...shiftDetailsParams(item), hideActions: true });
  }
  return <AssociateCalendar userInfo={route.params.userInfo} onItemPress={open} />;
}
