/*
 * Offers a fixed list of talk groups and remembers who is in which. The GraphQL route changes only
 * the memberships of the person who asks, while the returned groupsOf and setGroups let other code
 * read and set them. Both ways share one map in memory.
 */
import type { Person } from '../../company';
import { type Arguments, answerGraphql, type Desk } from '../../desk';
import { accepted, checkStore, checkUser, declined, isExtra, parametersIn, WALKIE_SERVICES } from './talkers';

/**
 * The position makes the id: Stocking, at index 2, is group 3. A name put in between would
 * renumber those after it.
 */
const NAMES = [
  'Talk to All',
  'Front End',
  'Stocking',
  'Food and Consumables',
  'GM',
  'E-Commerce',
  'AP',
  'Management',
];

/** The same in every store. The first is the whole store. */
export const GROUPS = NAMES.map((groupName, index) => ({
  groupId: index + 1,
  groupName,
  groupImageUrl: '',
  sortOrder: index,
  isStoreGroup: index === 0,
}));

/**
 * The names must match NAMES exactly, or the person gets no group. A department not listed here
 * falls to GM.
 */
const GROUP_OF_DEPARTMENT: Readonly<Record<string, string>> = {
  82: 'Front End',
  92: 'Stocking',
  94: 'Food and Consumables',
  98: 'Food and Consumables',
  86: 'E-Commerce',
  85: 'AP',
  99: 'Management',
};

const usualGroupsOf = ({ department }: Person) =>
  GROUPS.filter(({ groupName }) => groupName === (GROUP_OF_DEPARTMENT[department] ?? 'GM')).map(
    ({ groupId }) => groupId,
  );

/**
 * The store group, id 1, is refused for joining and leaving alike.
 */
const canBeJoined = (id: unknown): id is number =>
  GROUPS.some(({ groupId, isStoreGroup }) => groupId === id && !isStoreGroup);

export function addGroups(desk: Desk) {
  const memberships = new Map<Person, readonly number[]>();

  /** The accounts to try begin without a group, as a new user does. */
  const groupsOf = (person: Person) =>
    memberships.get(person) ?? (isExtra(person) ? usualGroupsOf(person) : []);
  // The Set drops repeats and keeps the order: [2, 3] with 3 added stays [2, 3].
  const setGroups = (person: Person, ids: readonly number[]) =>
    void memberships.set(person, [...new Set(ids)]);

  desk.route('POST', `${WALKIE_SERVICES}/groups/graphql`, ({ body, person }) => {
    function ownParameters(args: Arguments) {
      const parameters = parametersIn(args);
      checkStore(person, parameters);
      checkUser(person, parameters.userId);
      return parameters;
    }

    function setActiveGroup(args: Arguments) {
      const { groups } = ownParameters(args);
      // One bad id declines the whole request, so no part of it is stored.
      if (!Array.isArray(groups) || !groups.every(canBeJoined)) return declined('No such group');
      setGroups(person, [...groupsOf(person), ...groups]);
      return accepted();
    }

    function leaveActiveGroup(args: Arguments) {
      const { groupId } = ownParameters(args);
      if (!canBeJoined(groupId)) return declined('No such group');
      // The result is stored even when empty, and from then on it replaces the usual groups.
      setGroups(
        person,
        groupsOf(person).filter(id => id !== groupId),
      );
      return accepted();
    }

    return answerGraphql(
      { query: { getAllGroups: accepted(GROUPS) }, mutation: { setActiveGroup, leaveActiveGroup } },
      body,
    );
  });

  return { groupsOf, setGroups };
}
