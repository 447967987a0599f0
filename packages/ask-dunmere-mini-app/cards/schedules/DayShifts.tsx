import { useNavigation } from '@react-navigation/native';
import { type Moment, moment } from '@velmora/dates';
import { getSiteConfigData, getStore, rememberUser, useDispatch, useSelector } from '@velmora/global-store';
import { getKnownDays, loadAssignedShifts } from '@velmora/schedule-mini-app/data';
import { CalendarTheme } from '@velmora/schedule-mini-app/theme';
import { navigate } from '@velmora/shared-navigation';
import { ActionSheet } from '@velmora/wfm-ui/ActionSheet';
import { DayZone } from '@velmora/wfm-ui/dates';
import { ScheduleCard } from '@velmora/wfm-ui/ScheduleCard';
import { useState } from 'react';
import { parseDate, toIsoDay, transformDayShiftsForScheduleCard, writeDate } from '../../format/shifts';
import type { ShiftLine } from '../../model/people';

export interface DayOfShifts {
  readonly scheduleDate: string;
  readonly shifts: readonly ShiftLine[];
  readonly isSelf?: boolean;
}

const SCHEDULE_WAIT_MS = 3000;

// The kit writes the hours of every shift. Without an end there are none to write.
const { day: dayTheme } = CalendarTheme;
const WITHOUT_HOURS: typeof CalendarTheme = {
  ...CalendarTheme,
  day: { ...dayTheme, shift: { ...dayTheme.shift, durationValue: { display: 'none' } } },
};

const wallClockOf = (time: string) => moment.parseZone(time).format('YYYY-MM-DDTHH:mm');

export function DayShifts({ scheduleDate, shifts: lines, isSelf }: DayOfShifts) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const zone = useSelector(getSiteConfigData)?.timeZone?.timeZoneId;
  const date = toIsoDay(scheduleDate);
  const day = parseDate(scheduleDate);
  const [shifts] = useState(() => transformDayShiftsForScheduleCard(scheduleDate, lines));
  const [isChoosing, setChoosing] = useState(false);

  const findAssigned = () =>
    getKnownDays(getStore().getState())?.[date]?.assigned?.find(
      ({ startTime }) => wallClockOf(startTime) === shifts[0]?.startTime,
    );

  // An answer does not name its shift, and a swap needs the id that the scheduling service knows it by.
  async function swap() {
    const isSameUser = rememberUser();
    if (!findAssigned()) {
      const patience = new Promise(resolve => setTimeout(resolve, SCHEDULE_WAIT_MS));
      await Promise.race([dispatch(loadAssignedShifts()), patience]);
    }
    // Whoever has gone on to something else meanwhile is not called back.
    if (!isSameUser() || !navigation.isFocused()) return;
    const shift = findAssigned();
    if (!shift) return navigate('scheduleScreen');
    navigate('scheduleScreen', {
      screen: 'scheduleNav.availableSwaps',
      params: { loadSchedule: true, date, shift },
    });
  }

  return (
    <DayZone value={zone}>
      <ScheduleCard.Body
        hideIndicator
        theme={Number.isNaN(shifts[0]?.duration) ? WITHOUT_HOURS : CalendarTheme}
        // The kit leaves the date's column empty when it is given none.
        shifts={[{ type: 'content', data: (day.isValid() ? day : undefined) as Moment, shifts }]}
        onActionsPress={isSelf ? () => setChoosing(true) : undefined}
      />
      <ActionSheet
        title={writeDate(scheduleDate, 'ddd, MMM D')}
        options={{ 'Swap Shift': swap }}
        visible={isChoosing}
        clearVisible={() => setChoosing(false)}
      />
    </DayZone>
  );
}
