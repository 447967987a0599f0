/*
 * Keeps one date and shows either its week or its whole month. Arrows and swipes go to a
 * neighbouring week or month within the scroll range, and a press on a day moves there as well.
 * All of these pass through `goTo`, which reports a change of month; vertical swipes and the knob
 * only switch between the two sizes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, addMonths, type CalendarDay, firstOf, monthOf, toCalendarDay, weekOf } from '../days';
import type { Direction, ScrollRange, ViewSettings } from '../types';
import { CalendarHeader } from './CalendarHeader';
import { MonthGrid, WeekRow } from './DayGrid';
import { Knob } from './Knob';
import { useSwipe } from './useSwipe';

interface ExpandableCalendarProps extends ViewSettings, ScrollRange {
  readonly onMonthChange?: (day: CalendarDay) => void;
}

/** One week; pulled down, or after a press on its knob, the whole month. */
export function ExpandableCalendar({
  pastScrollRange,
  futureScrollRange,
  onMonthChange,
  ...given
}: ExpandableCalendarProps) {
  // `current` only sets the starting day; a later change moves the limits in `canMove` but not the
  // date shown.
  const [date, setDate] = useState(given.current);
  const [expanded, setExpanded] = useState(false);
  const month = monthOf(date);

  const goTo = (day: string) => {
    setDate(day);
    // `month` is still the one of this render, so a move within the same month reports nothing.
    if (monthOf(day) !== month) onMonthChange?.(toCalendarDay(day));
  };

  // Open, it lands on the first of the month, so a 31st never has to fit a shorter month. Closed,
  // it keeps the weekday by moving seven days.
  const neighbour = (direction: Direction) =>
    expanded ? firstOf(addMonths(month, direction)) : addDays(date, 7 * direction);

  // Limits count in whole months from `current`, also when moving by weeks. With `current` in May
  // and a past range of 1, any target in April is allowed and one in March is not.
  const canMove = (direction: Direction) => {
    const target = monthOf(neighbour(direction));
    const home = monthOf(given.current);
    return direction < 0
      ? target >= addMonths(home, -pastScrollRange)
      : target <= addMonths(home, futureScrollRange);
  };

  const moveByArrow = (direction: Direction) => {
    goTo(neighbour(direction));
    // `date` does not change until the next render, so this second call gives the same day that
    // `goTo` received. Swipes do not reach `onArrowPress`.
    given.onArrowPress(direction, toCalendarDay(neighbour(direction)));
  };

  const swipeHandlers = useSwipe(swipe => {
    if (swipe === 'up' || swipe === 'down') return setExpanded(swipe === 'down');
    const direction = swipe === 'left' ? 1 : -1;
    if (canMove(direction)) goTo(neighbour(direction));
  });

  const settings: ViewSettings = {
    ...given,
    // Moves first, so that pressing a day of a neighbouring month also turns the calendar to that
    // month; then the owner hears of the press.
    onDayPress: day => {
      goTo(day.dateString);
      given.onDayPress(day);
    },
  };

  return (
    <View style={styles.calendar} {...swipeHandlers}>
      <CalendarHeader
        settings={settings}
        month={month}
        step={expanded ? 'Month' : 'Week'}
        canMove={canMove}
        onMove={moveByArrow}
      />
      {expanded ? (
        <MonthGrid settings={settings} month={month} />
      ) : (
        <WeekRow settings={settings} week={weekOf(date, settings.firstDay)} />
      )}
      <Knob expanded={expanded} onPress={() => setExpanded(!expanded)} />
    </View>
  );
}

// Without it a browser takes the stroke for scrolling the page.
const keepsStrokes: object = { touchAction: 'none', userSelect: 'none' };

const styles = StyleSheet.create({
  calendar: keepsStrokes,
});
