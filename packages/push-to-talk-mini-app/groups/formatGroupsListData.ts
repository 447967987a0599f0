/*
 * Orders groups for display and gives each its clocked-in count from the roster.
 */
import { isGroupInList, withClockedCount } from '../shared/people';
import type { PttAssociate, PttGroup } from '../shared/types';

type Groups = readonly PttGroup[];

/**
 * A missing `sortOrder` counts as 0, so it comes before 1 and after -1. Equal values keep their
 * incoming order, since the sort is stable.
 */
export const bySortOrder = (one: PttGroup, other: PttGroup) => (one.sortOrder ?? 0) - (other.sortOrder ?? 0);

/** The user's own groups, and with `showsAll` the others after them. */
export function formatGroupsListData(
  groups: Groups,
  homeGroups: Groups,
  roster: readonly PttAssociate[],
  showsAll: boolean,
) {
  const sorted = [...groups].sort(bySortOrder);
  const own = sorted.filter(({ groupId }) => isGroupInList(homeGroups, groupId));
  const others = showsAll ? sorted.filter(group => !own.includes(group)) : [];
  return [...own, ...others].map(group => withClockedCount(group, roster));
}
