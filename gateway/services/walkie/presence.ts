import { chance, type Person } from '../../company';
import type { Clock } from '../../desk';
import { isExtra } from './talkers';

const STATUSES: Readonly<Record<string, string>> = {
  online: 'Online',
  busy: 'Busy',
  dnd: 'Dnd',
  offline: 'Offline',
};

/** What the broker has last heard of each person. */
export function createPresence(clock: Clock, isAtWork: (person: Person) => boolean) {
  const statuses = new Map<Person, string>();
  /** It outlives the connection, so that the switch stays off across a restart of the app. */
  const switchedOffAt = new Map<Person, number>();

  function playedStatusOf(person: Person) {
    if (!isExtra(person) || !isAtWork(person)) return 'Offline';
    const luck = chance('presence', person.qin);
    return luck < 0.15 ? 'Dnd' : luck < 0.25 ? 'Busy' : 'Online';
  }

  const statusOf = (person: Person) => statuses.get(person) ?? playedStatusOf(person);

  return {
    /** What colleagues see. */
    statusOf,

    /** What the person's own app is told when it starts. */
    ownRecordOf(person: Person) {
      const since = switchedOffAt.get(person);
      return {
        imPresence: since === undefined ? (statuses.get(person) ?? 'Offline') : 'Dnd',
        lastPresenceChangeDate: since === undefined ? null : new Date(since).toISOString(),
      };
    },

    report(person: Person, presence: string) {
      statuses.set(person, Object.hasOwn(STATUSES, presence) ? (STATUSES[presence] as string) : 'Offline');
      if (presence === 'online') switchedOffAt.delete(person);
      if (presence === 'dnd' && !switchedOffAt.has(person)) switchedOffAt.set(person, clock.now());
    },
  };
}
