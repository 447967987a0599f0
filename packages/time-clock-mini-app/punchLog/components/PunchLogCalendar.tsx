/*
 * Turns the days of the punch log into markings for a controlled calendar and reports the date the
 * user moves to. The selected date comes in as a prop and goes out through onSelect, so the
 * calendar moves only when the parent hands back a new one. Months are worked out from today and
 * the selected date, which limits the arrows to the current month and the PAST_MONTHS before it.
 */
import { moment } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';
import { ControlledCalendar, type Marking } from '@velmora/ui-components/calendar';
import { getKorvaniWeek } from '@velmora/wfm-ui/dates';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../components/Picture';
import { dayKey } from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import { SATURDAY } from '../../shared/weeks';
import type { PunchLogDay } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';

const PAST_MONTHS = 6;

interface PunchLogCalendarProps {
  /**
   * May span several months. A day that is absent here just has no marking.
   */
  readonly days: readonly PunchLogDay[];
  readonly selectedDate: string;
  readonly today: string;
  /**
   * Turns the visible arrows to disabled, while hidden ones stay hidden.
   */
  readonly isLoading: boolean;
  readonly onSelect: (date: string) => void;
}

/** The selected week, which opens to its month. Its arrows go from month to month. */
export function PunchLogCalendar({ days, selectedDate, today, isLoading, onSelect }: PunchLogCalendarProps) {
  const t = useTexts();
  const language = useLanguage();
  const thisMonth = moment(today).startOf('month');
  // The clone matters because subtract changes a moment in place, and thisMonth is still needed
  // below. With today at 2024-07-15, thisMonth is 2024-07-01 and earliest is 2024-01-01.
  const earliest = thisMonth.clone().subtract(PAST_MONTHS, 'months');
  // Builds a new moment on each call, so add alters nothing shared. Going to the first of the
  // month before adding keeps the result exact: 2024-03-31 with -1 gives 2024-02-01. It also lets
  // onMove compare with thisMonth by isSame, and a move into the current month then selects today
  // instead of its first day.
  const monthBeside = (direction: number) => moment(selectedDate).startOf('month').add(direction, 'months');

  const worked: Marking = {
    boxStyle: styles.worked,
    textColor: colors.black,
    remark: t('clocking.punchLog.worked'),
  };
  const adjusted: Marking = {
    boxStyle: styles.adjusted,
    textColor: colors.black,
    icon: <Picture name="exclamation" style={styles.exclamation} />,
    remark: t('clocking.punchLog.adjusted'),
  };
  // An edited day is marked as adjusted even when it has punches too. A day with neither gets an
  // empty marking.
  const markings: Record<string, Marking> = Object.fromEntries(
    days.map(day => [dayKey(day.date), day.isEdited ? adjusted : day.hasPunches ? worked : {}]),
  );
  const underSelection = markings[selectedDate];
  // Added after the others so that it builds on the day's own marking: the icon and remark are
  // kept, and the selected border and background win because they come later in the style array.
  // Spreading undefined is harmless when the date has no marking.
  markings[selectedDate] = {
    ...underSelection,
    selected: true,
    boxStyle: [underSelection?.boxStyle, styles.selected],
    textColor: colors.Gray160,
  };

  function arrowState(direction: number) {
    // Both ends are included and whole months are compared. With today in July 2024, the back
    // arrow is hidden in January and the forward arrow in July.
    if (!monthBeside(direction).isBetween(earliest, thisMonth, 'month', '[]')) return 'hidden';
    return isLoading ? 'disabled' : 'enabled';
  }

  return (
    <View style={styles.frame} {...getTestProps('CalendarProvider')}>
      <ControlledCalendar
        expandable
        showWeekNumbers
        date={selectedDate}
        locale={language}
        firstDay={SATURDAY}
        minDate={dayKey(earliest)}
        maxDate={today}
        markings={markings}
        numberOfWeek={([saturday]) => getKorvaniWeek(moment(saturday))}
        arrowState={arrowState}
        onMove={direction =>
          onSelect(monthBeside(direction).isSame(thisMonth) ? today : dayKey(monthBeside(direction)))
        }
        onDayPress={day => onSelect(day.dateString)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    paddingRight: metrics.margins.base,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  worked: { borderWidth: 1, borderColor: colors.assistantPrimary, backgroundColor: colors.Gray10 },
  adjusted: { borderWidth: 1, borderColor: colors.punchLogEditTint, backgroundColor: '#f9e9e9' },
  selected: { borderWidth: 2, borderColor: colors.Gray160, backgroundColor: colors.white },
  exclamation: {
    position: 'absolute',
    top: 2,
    right: 10,
    width: 2,
    height: 9,
    tintColor: colors.punchLogEditTint,
  },
});
