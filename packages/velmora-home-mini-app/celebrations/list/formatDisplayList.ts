import type { CelebrationPerson } from '../types';

export interface Section
  extends Pick<CelebrationPerson, 'timeFrame' | 'timeUnit' | 'fullMatchingDisplayDate'> {
  readonly data: CelebrationPerson[];
}

/** Groups in the order of their first appearance; those of whole numbers come first, ascending, as a record's keys do. */
export function formatDisplayList(
  list: readonly CelebrationPerson[] | undefined,
  field: keyof CelebrationPerson,
) {
  const sections: Record<string, Section> = Object.create(null);
  for (const person of Array.isArray(list) ? (list as CelebrationPerson[]).filter(Boolean) : []) {
    const { timeFrame, timeUnit, fullMatchingDisplayDate } = person;
    const value = String(person[field]);
    sections[value] ??= { data: [], timeFrame, timeUnit, fullMatchingDisplayDate };
    sections[value].data.push(person);
  }
  return Object.values(sections);
}
