/*
 * Answers questions about the staff of the asker's store: celebrations, absences, attendance
 * points, and whom to talk to or look up. The answers pick people from the staff in the Asking and
 * describe them with what the attendance code knows of their shifts and presence. Where several
 * people fit, the reply is a list of choices, each with a phrase that is itself a question for the
 * assistant. Only the last intent can give up, which leaves 'find' open for items.
 */
import { type Moment, moment } from '@velmora/dates';
import { between, birthDate, nth, type Person } from '../../../company';
import { GROUPS } from '../../walkie';
import { type Asking, type Intent, type Message, mentions, nameOf, offer, peopleIn, say } from '../asking';
import { callInsToday, isClockedIn, linesOf, presenceIn } from '../attendance';
import { dayIn, daysFrom, US_DAY, weekIn } from '../calendar';

/**
 * These are handed out by a person's place in the list of call-ins, not by anything known about
 * that person.
 */
const REASONS = ['Sick', 'Weather', 'Family care', 'Car trouble'];

/** Who celebrates on which of the days that the question names. */
function celebrations(
  type: string,
  dateOf: (person: Person) => string,
  describe: (person: Person, day: Moment) => object,
) {
  return (asking: Asking) => {
    const { text, now, staff } = asking;
    const oneDay = dayIn(text, now);
    const week = weekIn(text, now);
    // The month is taken whole from its first day, so days already past are listed too.
    const month = text.includes('month')
      ? daysFrom(now.clone().startOf('month'), now.daysInMonth())
      : undefined;
    // A single day in the question wins over 'month', and the week is what remains when neither is
    // named.
    const days = oneDay ? [oneDay] : (month ?? week.days);
    // Called once for each question; the function it returns then serves all the rows.
    const presenceOf = presenceIn(asking);

    // Only month and day are compared, so dateOf must give text that ends in them, as '1990-05-14'
    // does. A date of 02-29 shows up only when the days include one.
    const sectionOf = (day: Moment) => ({
      title: day.format('dddd, MMM D'),
      data: staff
        .filter(person => dateOf(person).endsWith(day.format('MM-DD')))
        .map(person => ({
          firstName: person.firstName,
          lastName: person.lastName,
          presence: presenceOf(person),
          ...describe(person, day),
        })),
    });
    // Days on which nobody celebrates are left out, so the list can be shorter than the period.
    const list = days.map(sectionOf).filter(({ data }) => data.length > 0);
    if (list.length === 0) return [say('There is nothing to celebrate then.')];

    // Without a single day, timeRange is the month of now, even when the list covers a week. The
    // week's number is left out for a month, which spans several.
    const period = {
      timeRange: oneDay?.format('dddd, MMM D') ?? now.format('MMMM'),
      kvWeekNbr: month ? undefined : week.number,
      kvWeekStartDate: days[0]?.format('MMM D'),
      kvWeekEndDate: days.at(-1)?.format('MMM D'),
    };
    return [{ type, data: { ...period, list } }];
  };
}

function callIn(person: Person, index: number, absent: readonly Person[], asking: Asking) {
  const shifts = linesOf(person, asking.now, asking);
  // A replacement must have the same title and must not have called in as well.
  const others = asking.staff.filter(other => other.title === person.title && !absent.includes(other));
  // Somebody without a shift line today adds nothing here, so those offered are already due to
  // work. Of several lines only the first is shown.
  const associates = others.flatMap(other =>
    linesOf(other, asking.now, asking)
      .slice(0, 1)
      .map(({ startTime, endTime }) => ({
        userId: other.login,
        fullName: nameOf(other),
        jobDesc: other.title,
        schedStartTime: startTime,
        schedEndTime: endTime,
        clockedIn: isClockedIn(other, asking),
      })),
  );
  // The schedule spans the first line's start to the last line's end: lines of 8 to 12 and 1 to 5
  // give '8 - 5'. At most four replacements are sent.
  return {
    assocName: nameOf(person),
    role: person.title,
    schedule: `${shifts[0]?.startTime} - ${shifts.at(-1)?.endTime}`,
    scheduleDate: asking.now.format(US_DAY),
    statusReason: nth(REASONS, index),
    shifts,
    associateInformation: [{ jobReplacementRole: person.title, associates: associates.slice(0, 4) }],
  };
}

/**
 * A draw below zero counts as none, and the rest is halved: 7 gives 3.5 points and -4 gives 0.
 * Without the pay type 'H' there are no points.
 */
const pointsOf = ({ qin, payType }: Person) =>
  payType === 'H' ? Math.max(between(-6, 9, 'points', qin), 0) / 2 : 0;

function answerOccurrences({ text, person, staff }: Asking) {
  const isOwn = /\b(my|i)\b/.test(text);
  // The asker's own entry is shown even with 0 points, while the list of others starts at 3. The
  // filter makes a new array, so the sort does not reorder the shared staff.
  const listed = isOwn
    ? [person]
    : staff.filter(one => pointsOf(one) >= 3).sort((one, other) => pointsOf(other) - pointsOf(one));
  return [
    {
      type: 'OCCURENCE_LIST',
      occurenceTitle: 'Attendance occurrences',
      occurenceDesc: isOwn ? 'Your points in the last six months' : 'Associates with 3 points or more',
      occurenceList: listed.map(one => ({
        assocName: nameOf(one),
        jobTitle: one.title,
        totalPoints: pointsOf(one),
      })),
    },
  ];
}

/**
 * The phrase has to fit a pattern of some intent: 'Talk to' leads back to answerTalk.
 */
const choiceOf = (people: readonly Person[], phrase: (name: string) => string): Message => ({
  type: 'MATCHING_ASSOC_LIST',
  matchingAssociates: people.map(one => ({
    assocName: nameOf(one),
    jobName: one.title,
    actionPhrase: phrase(nameOf(one)),
  })),
});

function answerTalk(asking: Asking) {
  const { text, staff } = asking;
  // Groups are tried before people, and 'everyone' or 'everybody' stands for the store's group.
  const found = GROUPS.find(
    ({ groupName, isStoreGroup }) =>
      mentions(text, groupName) || (isStoreGroup && /\bevery(one|body)\b/.test(text)),
  );
  if (found) {
    const { isStoreGroup: storeGroup, ...group } = found;
    const leaves = text.startsWith('leave');
    // The store's group can be joined in talk but not left.
    if (leaves && storeGroup) return [say("Everybody is in the store's group.")];
    return [
      { type: leaves ? 'PUSH_TO_TALK_LEAVE_GROUP' : 'PUSH_TO_TALK_GROUP', group: { ...group, storeGroup } },
    ];
  }

  const named = peopleIn(asking);
  // Titles are tried only when no name fits, so a named colleague is not mixed with others who
  // share a title.
  const [colleague, ...others] =
    named.length > 0 ? named : staff.filter(({ title }) => mentions(text, title));
  if (!colleague) return [say("I couldn't find that associate or group."), offer('Talk to the front end')];
  if (others.length > 0)
    return [say('Who do you mean?'), choiceOf([colleague, ...others], name => `Talk to ${name}`)];
  const associate = {
    userId: colleague.login.split('.')[0],
    qin: colleague.qin,
    fullName: nameOf(colleague),
    jobDesc: colleague.title,
    clockedIn: isClockedIn(colleague, asking),
    imPresence: asking.talkPresenceOf(colleague),
  };
  return [{ type: 'PUSH_TO_TALK', associate }];
}

/**
 * The call-ins stand before push_to_talk, or 'call ins today' would be taken as a wish to call
 * somebody. An anniversary counts calendar years: hired in 2019, a day in 2024 gives '5 yr'.
 */
export const peopleIntents: readonly Intent[] = [
  {
    name: 'birthdays',
    pattern: /\bbirthdays?\b/,
    // Built anew for each question because birthDate needs the moment of asking; the anniversaries
    // need only the hire date and are built once.
    answer: asking =>
      celebrations(
        'BIRTHDAY_LIST',
        person => birthDate(person, +asking.now),
        ({ title }) => ({ role: title }),
      )(asking),
  },
  {
    name: 'anniversaries',
    pattern: /\banniversar/,
    answer: celebrations(
      'ANNIVERSARY_LIST',
      ({ hireDate }) => hireDate,
      ({ hireDate }, day) => ({
        date: moment(hireDate).format(US_DAY),
        length: `${day.year() - moment(hireDate).year()} yr`,
      }),
    ),
  },
  {
    name: 'call_ins',
    pattern: /\b(call(ed)? ?ins?|absent)\b/,
    answer(asking) {
      const absent = callInsToday(asking);
      // The whole list of absent people goes along, so that none of them is offered as a
      // replacement.
      const callInsList = absent.map((person, index) => callIn(person, index, absent, asking));
      return [
        absent.length > 0 ? { type: 'CALL_INS_LIST', callInsList } : say('Nobody has called in today.'),
      ];
    },
  },
  { name: 'occurrences', pattern: /\b(occurr?ences?|attendance)\b/, answer: answerOccurrences },
  { name: 'push_to_talk', pattern: /^(talk|join|leave|call)\b/, answer: answerTalk },
  {
    name: 'find_associate',
    pattern: /^(who is|who are|find)\b/,
    answer(asking) {
      const found = [
        ...peopleIn(asking),
        ...asking.staff.filter(({ title }) => mentions(asking.text, title)),
      ];
      // Even a single match is offered as a choice, as its phrase leads on to that person's
      // schedule.
      if (found.length > 0) return [choiceOf(found, name => `When does ${name} work?`)];
      // "Find" may be about an item.
      return asking.text.startsWith('who') ? [say("I couldn't find anybody like that.")] : undefined;
    },
  },
];
