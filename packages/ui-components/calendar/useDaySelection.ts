import { useState } from 'react';
import type { CalendarDay } from './days';
import type { Marking, Markings } from './types';

const DATE_SELECTED: Marking['DATE_SELECTED'] = { style: { backgroundColor: '#E4DECD' } };

const unselected = ({ DATE_SELECTED: _, ...marking }: Marking): Marking => marking;

const withNoneSelected = (markings: Markings): Markings =>
  Object.fromEntries(Object.entries(markings).map(([day, marking]) => [day, unselected(marking)]));

/** The days picked so far, and the first `eventDates` with those days marked. */
export function useDaySelection(eventDates: Markings, enableMultiSelect: boolean) {
  const [markings, setMarkings] = useState(eventDates);
  const [selection, setSelection] = useState<readonly CalendarDay[]>([]);

  /** Gives the pressed day, or in multiple selection all picked days in the order of their picking. */
  const press = (day: CalendarDay) => {
    const marking = markings[day.dateString] ?? {};
    const selected = { ...marking, DATE_SELECTED };

    if (!enableMultiSelect) {
      setMarkings({ ...withNoneSelected(markings), [day.dateString]: selected });
      setSelection([day]);
      return { ...day };
    }
    const others = selection.filter(picked => picked.dateString !== day.dateString);
    const next = marking.DATE_SELECTED ? others : [...others, day];
    setMarkings({ ...markings, [day.dateString]: marking.DATE_SELECTED ? unselected(marking) : selected });
    setSelection(next);
    return [...next];
  };

  return { markings, press };
}
