/*
 * Wires the parts of the walkie-talkie together and joins them to the time clock, push and
 * directory. Groups and presence come first, because the broker's callbacks and the GraphQL
 * answers read them. What the broker observes goes to presence.report or to onCall, which may end
 * in a push, and a new voice message takes a similar way through onMessage. The returned functions
 * share that same state.
 */
import type { Moment } from '@velmora/dates';
import type { Company, Person } from '../../company';
import { type Arguments, answerGraphql, type Desk } from '../../desk';
import type { AssociateRead } from '../associateRead';
import type { Push } from '../push';
import type { addTime } from '../time';
import { storeTime } from '../time/timeCard';
import { addBlobs } from './blobs';
import { addBroker } from './broker';
import { addGroups } from './groups';
import { createPresence } from './presence';
import { accepted, baseIdOf, checkStore, checkUser, isExtra, parametersIn, WALKIE_SERVICES } from './talkers';
import { createVoiceMessages } from './voiceMessages';

export { BROKER_PATH } from './broker';
export { GROUPS } from './groups';

/**
 * shiftsOn is passed in as a function, and todaysShifts below calls it with the day in the
 * person's store.
 */
interface Needs {
  readonly company: Company;
  readonly associateRead: AssociateRead;
  readonly push: Push;
  readonly time: ReturnType<typeof addTime>;
  shiftsOn(person: Person, day: Moment): readonly { readonly start: Moment; readonly end: Moment }[];
}

const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`;
const pushFrom = ({ login }: Person) => ({ category: 'pushtotalk', senderid: baseIdOf(login) });

/** The walkie-talkie's broker, groups, presence, voice messages and blobs, and the directory's roster. */
export async function addWalkie(desk: Desk, { company, associateRead, push, time, shiftsOn }: Needs) {
  const { clock } = desk;
  // Those who do not clock are always at work.
  const isAtWork = (person: Person) => time.storePunchOf(person)?.clockStatus !== '2';
  // Both ids are reduced to their base form before they are compared, and only the staff of the
  // person's own store are searched.
  const findColleague = (of: Person, userId: unknown) =>
    company.staffOf(of.store).find(({ login }) => baseIdOf(login) === baseIdOf(userId));
  const todaysShifts = (person: Person) => shiftsOn(person, storeTime(person, clock.now()));

  const groups = addGroups(desk);
  const presence = createPresence(clock, isAtWork);
  const presenceOf = (person: Person) => ({
    status: presence.statusOf(person),
    groups: groups.groupsOf(person),
  });

  const broker = await addBroker(desk, {
    onPresence: presence.report,
    onCall(from, toUserId) {
      const to = findColleague(from, toUserId);
      // Uses ownRecordOf, not statusOf: statusOf may show an extra as Online though no app is
      // connected. A person who switched off reads Dnd here even after disconnecting, and so gets
      // no push.
      if (!to || !isAtWork(to) || presence.ownRecordOf(to).imPresence !== 'Offline') return;
      push.send(to, {
        title: 'Walkie-talkie',
        body: `${nameOf(from)} is calling`,
        customData: pushFrom(from),
      });
    },
  });

  const voiceMessages = createVoiceMessages({
    clock,
    blobs: addBlobs(desk),
    findColleague,
    onMessage(from, to) {
      // Nobody is disturbed off the clock, and an app that is connected only needs to reload its list.
      if (!isAtWork(to)) return;
      const notice = { title: 'Voice message', body: `${nameOf(from)} left you a voice message` };
      const customData = { ...pushFrom(from), isVoiceMessage: 'true' };
      // For a person who is not Offline the spread of false adds nothing, so the push carries
      // customData alone, without title or body.
      push.send(to, { ...(presence.statusOf(to) === 'Offline' && notice), customData });
    },
  });

  desk.route('POST', `${WALKIE_SERVICES}/graphql`, ({ body, person }) => {
    function getPresenceByUserInStore(args: Arguments) {
      // userIds may be a single id or a list, and flat makes both a list. Only the first is
      // answered.
      const [userId] = [parametersIn(args).userIds].flat();
      checkUser(person, userId);
      // The store is read from the end of the user id: areyes.S00100 gives 00100. An id without
      // such an ending gives undefined.
      checkStore(person, { ...parametersIn(args), store: /\.S(\d{5,})$/.exec(String(userId))?.[1] });
      return accepted([{ userId, ...presence.ownRecordOf(person), groups: groups.groupsOf(person) }]);
    }
    const query = { getPresenceByUserInStore, ...voiceMessages.queriesFor(person) };
    return answerGraphql({ query, mutation: voiceMessages.mutationsFor(person) }, body);
  });

  /** A roster on which everybody is clocked out would show little: the extras come to work by themselves. */
  function clockInIfDue(person: Person) {
    if (!isExtra(person) || isAtWork(person)) return;
    const now = clock.now();
    // The start belongs to the shift and the end does not, so nobody is clocked in at the very
    // end.
    const shift = todaysShifts(person).find(({ start, end }) => +start <= now && now < +end);
    const last = time.punchesOf(person).at(-1);
    // Only a clock-out from before the shift counts. With a shift from 9 to 17 and a last
    // clock-out yesterday, the punch is made at 9, whatever the time is now. Whoever clocked out
    // at 12 today stays out, and without punches nothing happens.
    if (shift && last?.kind === 'clockOut' && last.time < +shift.start)
      time.punchAtStoreClock(person, 'clockIn', +shift.start);
  }

  associateRead.addAssociateFields(associate => ({
    imPresence: () => ({ ...presenceOf(associate), groupId: null }),
    schedule: () =>
      todaysShifts(associate).map(({ start, end }) => ({ startTime: start.format(), endTime: end.format() })),
  }));

  associateRead.addRootFields(request => ({
    searchAssociates({ storeId, countryCode }: Arguments) {
      checkStore(request.person, { store: storeId, countryCode });
      // The list comes from the requester's own store. The arguments only go into the check above.
      const staff = company.staffOf(request.person.store);
      // Must run before the records are built, since presence depends on who is at work.
      staff.forEach(clockInIfDue);
      return staff.map(associate => associateRead.recordOf(associate, request));
    },
  }));

  return {
    ...groups,
    clockInIfDue,
    presenceOf,
    voiceMessagesFor: voiceMessages.messagesFor,
    close: broker.close,
  };
}
