/*
 * Narrows the roster by status filter and search text, and sorts what is left by name.
 */
import { type FilterType, StatusFilters } from '../shared/constants';
import { getFullName, isAssociateAvailable, isClockedIn } from '../shared/people';
import type { PttAssociate } from '../shared/types';

/**
 * A filter without a test here matches nobody, because the optional call yields undefined.
 */
const TESTS: Partial<Record<FilterType, (associate: PttAssociate) => boolean>> = {
  [StatusFilters.Roster]: () => true,
  [StatusFilters.ClockedIn]: isClockedIn,
  [StatusFilters.AvailableToTalk]: isAssociateAvailable,
};

const compare = (one: string, other: string) => Number(one > other) - Number(one < other);

/** Namesakes go by their ids, so that they do not swap places at every presence event. */
export const byFullName = (one: PttAssociate, other: PttAssociate) =>
  compare(getFullName(one), getFullName(other)) || compare(one.userId, other.userId);

export function getFilteredAssociates(
  roster: readonly PttAssociate[],
  searchText: string,
  filter: FilterType,
) {
  // Not trimmed: " ann" finds "Joe Ann" but not "Ann Lee".
  const wanted = searchText.toLowerCase();
  const isFound = ({ essentialData }: PttAssociate) =>
    [essentialData?.fullName, essentialData?.jobDesc].some(text =>
      (text ?? '').toLowerCase().includes(wanted),
    );
  // `filter` has already made a new array, so sorting it leaves the roster as it was.
  return roster.filter(associate => TESTS[filter]?.(associate) && isFound(associate)).sort(byFullName);
}
