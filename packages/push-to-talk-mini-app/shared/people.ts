/*
 * Answers questions about people and groups from the roster it is given: who someone is, whether
 * they can be reached and who belongs to a group. The functions keep no state and leave their
 * arguments unchanged. Matching by person goes through the base id.
 */
import { ImPresenceEnum } from './constants';
import type { PttAssociate, PttGroup } from './types';

type Roster = readonly PttAssociate[];
type Identified = { readonly userId?: string };

/** The base id, by which people are matched: "AReyes.s00100" is "areyes". */
export const formatUserId = (userId: string | undefined) => userId?.toLowerCase().split('.')[0];

/**
 * "AReyes" and "areyes.s00100" are the same user. Two missing ids are equal as well, since both
 * give undefined.
 */
export const sameUser = (one: Identified, other: Identified) =>
  formatUserId(one.userId) === formatUserId(other.userId);

export const findAssociateByBaseUserId = (userId: string | undefined, roster: Roster) =>
  roster.find(associate => sameUser(associate, { userId }));

export const getFullName = (associate?: PttAssociate | null) => associate?.essentialData?.fullName ?? '';
export const getPresence = (associate?: PttAssociate | null) => associate?.essentialData?.imStatus;

export const isDndPresence = (status?: string | null) =>
  status === ImPresenceEnum.DoNotDisturb || status === ImPresenceEnum.DndFull;

/**
 * Ignores case, so "do not disturb" gives `Do Not Disturb`; an unknown or missing status gives
 * null.
 */
export const getStatusEnum = (status?: string) =>
  Object.values(ImPresenceEnum).find(known => known.toLowerCase() === status?.toLowerCase()) ?? null;

export const isClockedIn = (associate?: PttAssociate | null) => associate?.clockedIn === true;

/**
 * Busy people still count as available, and so do those without a status, as long as they are
 * clocked in. `essentialData` has its own check because a record without it would look like one
 * with no status.
 */
export function isAssociateAvailable(associate: PttAssociate) {
  const status = getPresence(associate);
  const isAway = isDndPresence(status) || status === ImPresenceEnum.Offline;
  return !!associate.essentialData && !isAway && isClockedIn(associate);
}

export const isAssociateInGroup = ({ groups }: PttAssociate, groupId: number) => !!groups?.includes(groupId);

/**
 * Looks at the clock and not at presence, so someone on do not disturb is included. Without a
 * group id, or with 0, everyone who is clocked in counts.
 */
export const getAvailableAssociatesForGroup = (roster: Roster, groupId?: number) =>
  roster.filter(associate => isClockedIn(associate) && (!groupId || isAssociateInGroup(associate, groupId)));

/**
 * For the store group this is the given roster itself, not a copy, and nobody's `groups` are
 * looked at.
 */
export const getAssociatesInGroup = (roster: Roster, { isStoreGroup, groupId }: PttGroup) =>
  isStoreGroup ? roster : roster.filter(associate => isAssociateInGroup(associate, groupId));

/**
 * The store group passes no id, so its count covers the whole clocked-in roster.
 */
export const withClockedCount = (group: PttGroup, roster: Roster): PttGroup => ({
  ...group,
  clockedCount: getAvailableAssociatesForGroup(roster, group.isStoreGroup ? undefined : group.groupId).length,
});

export const isGroupInList = (groups: readonly PttGroup[], groupId: number) =>
  groups.some(group => group.groupId === groupId);

export const getStoreGroup = (groups: readonly PttGroup[]) => groups.find(({ isStoreGroup }) => isStoreGroup);

/** "Ana Maria Reyes" is "Ana R.", or with `wordAt` 1 "Ana M."; a name of one word stays as it is. */
export function getNameWithInitial(fullName: string, wordAt = -1) {
  const words = fullName.trim().split(/\s+/);
  // With `wordAt` 1, "Ana Reyes" gives "Ana R.", because the second word is then the last name.
  return words.length > 1 ? `${words[0]} ${words.at(wordAt)?.[0]}.` : (words[0] ?? '');
}

/**
 * Hyphens start a new word but apostrophes do not: "MARY-ANN O'NEIL" becomes "Mary-Ann O'neil".
 */
export const getSentenceCaseForName = (name = '') =>
  name
    .toLowerCase()
    .trim()
    .replace(/[^\s-]+/g, word => word.charAt(0).toUpperCase() + word.slice(1));
