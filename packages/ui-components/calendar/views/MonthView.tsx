/*
 * Shows one month under a header whose arrows step through the months without limit, as no
 * `canMove` is passed.
 */
import { useState } from 'react';
import { addMonths, firstOf, monthOf, toCalendarDay } from '../days';
import type { Direction, ViewSettings } from '../types';
import { CalendarHeader } from './CalendarHeader';
import { MonthGrid } from './DayGrid';

export function MonthView(settings: ViewSettings) {
  // Only the starting month; a later change of `current` does not move the view.
  const [month, setMonth] = useState(monthOf(settings.current));

  const move = (direction: Direction) => {
    const next = addMonths(month, direction);
    setMonth(next);
    settings.onArrowPress(direction, toCalendarDay(firstOf(next)));
  };

  return (
    <>
      <CalendarHeader settings={settings} month={month} onMove={move} />
      <MonthGrid settings={settings} month={month} />
    </>
  );
}
