import { useState } from 'react';
import type { CalendarDay } from './days';
import type { Marking, Markings } from './types';

const DATE_SELECTED: Marking['DATE_SELECTED'] = { style: { backgroundColor: '#E4DECD' } };

/** The days picked so far, and the first `eventDates` with those days marked. */
export function useDaySelection(eventDates: Markings, enableMultiSelect: boolean) {
  const [events] = useState(eventDates);
  const [selection, setSelection] = useState<readonly CalendarDay[]>([]);

  /** Gives the pressed day, or in multiple selection all picked days in the order of their picking. */
  const press = (day: CalendarDay) => {
    if (!enableMultiSelect) {
      setSelection([day]);
      return { ...day };
    }
    const others = selection.filter(picked => picked.dateString !== day.dateString);
    const next = others.length < selection.length ? others : [...selection, day];
    setSelection(next);
    return [...next];
  };

  const picked = selection.map(({ dateString }) => [dateString, { ...events[dateString], DATE_SELECTED }]);
  const markings: Markings = { ...events, ...Object.fromEntries(picked) };
  return { markings, press };
}
