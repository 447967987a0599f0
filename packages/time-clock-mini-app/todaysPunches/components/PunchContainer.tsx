import { useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { flattenShiftPunches } from '../../shared/shifts';
import { PunchSelectors } from '../../state/punch';
import { PunchCard } from './PunchCard';

/** The day's shifts. After every change of them, the current one is open and the others are closed. */
export function PunchContainer() {
  const shifts = useSelector(PunchSelectors.getShifts);
  const date = useSelector(PunchSelectors.getShiftDate);
  const [choices, setChoices] = useState({ shifts, expanded: {} as Record<number, boolean> });
  if (!shifts || !date) return null;

  const expanded = choices.shifts === shifts ? choices.expanded : {};
  return shifts.map((shift, index) => (
    <PunchCard
      key={index}
      date={date}
      punches={flattenShiftPunches(shift)}
      showExpandButton={shifts.length > 1}
      isExpanded={expanded[index] ?? index === shifts.length - 1}
      setIsExpanded={isExpanded => setChoices({ shifts, expanded: { ...expanded, [index]: isExpanded } })}
    />
  ));
}
