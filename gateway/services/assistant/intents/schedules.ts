/*
 * Answers questions about who works when, and about overtime, by matching a text against patterns
 * and returning a list of messages. The schedule answer settles a day, a team and a person from
 * the text, in that order, and falls back to today, to no team and to the asker. Shifts, hours and
 * presence come from the attendance helpers, and days and weeks from the calendar helpers, so the
 * functions here mostly choose and format. Nothing is stored between questions: whatever an answer
 * needs travels in `asking`.
 */
import type { Moment } from '@velmora/dates';
import type { Person } from '../../../company';
import {
  type Asking,
  type Intent,
  type Message,
  mentions,
  nameOf,
  offer,
  peopleIn,
  say,
  sum,
} from '../asking';
import { extraHours, isClockedIn, linesOf, presenceIn, scheduledHours } from '../attendance';
import { dayIn, ISO_DAY, later, US_DAY, weekIn } from '../calendar';

const FRONT_END = { department: '82', name: 'Front End' };

/**
 * The order counts, because answerSchedule takes the first team whose name the text mentions. The
 * names also build the offered replies: "Bakery schedule" matches the schedule pattern and so
 * leads back to that team.
 */
export const TEAMS = [
  FRONT_END,
  { department: '92', name: 'Stocking' },
  { department: '86', name: 'Pickup' },
  { department: '94', name: 'Fresh' },
  { department: '98', name: 'Bakery' },
  { department: '5', name: 'Electronics' },
  { department: '85', name: 'Maintenance' },
];

const membersOf = ({ department }: typeof FRONT_END, { staff }: Asking) =>
  staff.filter(person => person.department === department);

/**
 * A person with two lines that day fills two rows, and one with none is left out. The query string
 * already holds the day after `day`, for fetching the next page.
 */
export function teamSchedule(team: typeof FRONT_END, day: Moment, asking: Asking): Message {
  // Presence tells how things stand now, so it is given for today alone and stays undefined on any
  // other day.
  const isToday = day.isSame(asking.now, 'day');
  const presenceOf = presenceIn(asking);
  return {
    type: 'DEPT_SINGLE_DAY_SCHED',
    deptName: team.name,
    scheduleDate: day.format(US_DAY),
    assocShifts: membersOf(team, asking).flatMap(person =>
      linesOf(person, day, asking).map(({ startTime, endTime }) => ({
        assocName: nameOf(person),
        presence: isToday ? presenceOf(person) : undefined,
        startTime,
        endTime,
      })),
    ),
    showNextDayDeptSchedule: isToday,
    nextDayDeptInfoQueryString: `department?number=${team.department}&qin=${asking.person.qin}&date=${later(day, 1).format(ISO_DAY)}`,
  };
}

/**
 * The week is read from the text again, so "next week" needs no argument of its own. The zosh link
 * is given to the asker alone.
 */
function weekSchedule(person: Person, asking: Asking): Message {
  const { first, last, days, number } = weekIn(asking.text, asking.now);
  const isSelf = person === asking.person;
  return {
    type: 'ASSOC_WEEK_SCHEDULE',
    kvWeekNbr: number,
    kvWeekStartDate: first.format(US_DAY),
    kvWeekEndDate: last.format(US_DAY),
    totalScheduledHours: scheduledHours(person, days, asking),
    days: days.map(day => ({ date: day.format(US_DAY), shifts: linesOf(person, day, asking) })),
    isSelf,
    zoshQuery: isSelf ? `zosh?qin=${person.qin}&date=${first.format(ISO_DAY)}` : undefined,
  };
}

function answerSchedule(asking: Asking) {
  const { text, now } = asking;
  // Asking about "my lunch" or when you "get off" without a day means today. Other texts without a
  // day leave this undefined, which later selects the whole week.
  const day = dayIn(text, now) ?? (/\b(my lunch|my meal|get off)\b/.test(text) ? now : undefined);
  const team = TEAMS.find(({ name }) => mentions(text, name));
  if (team) return [teamSchedule(team, day ?? now, asking)];
  // This must come after the team check, or "who works in the bakery" would be met with "Which
  // team?".
  if (text.startsWith('who'))
    return [say('Which team?'), offer(...TEAMS.map(({ name }) => `${name} schedule`))];

  // The default steps in when the text names nobody, so the question is then about the asker. If
  // several are named, the first is taken.
  const [person = asking.person] = peopleIn(asking);
  const isSelf = person === asking.person;
  if (!day)
    return [
      say(isSelf ? 'Here is your week.' : `Here is ${nameOf(person)}'s week.`),
      weekSchedule(person, asking),
    ];

  const shifts = linesOf(person, day, asking);
  const verdict = `${isSelf ? 'You are' : `${nameOf(person)} is`} ${shifts.length > 0 ? '' : 'not '}scheduled`;
  return [
    say(`${verdict} on ${day.format('dddd')}.`),
    { type: 'SINGLE_DAY_SCHEDULE', scheduleDate: day.format(US_DAY), shifts, isSelf },
    offer(...(isSelf ? ["What's my schedule next week?"] : [])),
  ];
}

function ownOvertime(asking: Asking): Message {
  const { first, last, days, number } = weekIn(asking.text, asking.now);
  const { workedOverScheduleHours, overtimeHours } = extraHours(asking.person, days, asking);
  return {
    type: 'OVERTIME_DETAIL_CARD',
    title: 'Your overtime',
    timeFrame: `Korvani Week ${number}`,
    dates: `${first.format('MMM D')} - ${last.format('MMM D')}`,
    self: true,
    dataPoints: [
      { title: 'Scheduled', value: `${scheduledHours(asking.person, days, asking)} h` },
      { title: 'Worked over schedule', value: `${workedOverScheduleHours} h` },
      { title: 'Projected overtime', value: `${overtimeHours} h`, highlight: true },
    ],
  };
}

function storeOvertime(asking: Asking): Message {
  const { days, number } = weekIn(asking.text, asking.now);
  // Mapping makes a new array, so sorting leaves `asking.staff` in its order. Hours of 3, 0 and 5
  // become 5 and 3, with a total of 8 h.
  const over = asking.staff
    .map(person => ({ person, hours: extraHours(person, days, asking).workedOverScheduleHours }))
    .filter(({ hours }) => hours > 0)
    .sort((one, other) => other.hours - one.hours);
  return {
    type: 'OVERTIME_LIST_CARD',
    title: 'Overtime',
    korvaniWeek: `Korvani Week ${number}`,
    timeValue: `${sum(over.map(({ hours }) => hours))} h`,
    timeFrame: asking.text.includes('last week') ? 'Last week' : 'This week',
    listHeader: 'Hours over schedule',
    associates: over.map(({ person, hours }) => ({
      name: nameOf(person),
      role: person.title,
      hours: `${hours} h`,
      active: isClockedIn(person, asking),
    })),
  };
}

export const scheduleIntents: readonly Intent[] = [
  {
    name: 'overtime',
    pattern: /\b(overtime|zosh)\b/,
    // A whole word "my" or "i" selects the asker's own card: "my overtime" does, while "who has
    // overtime" lists the store.
    answer: asking => [/\b(my|i)\b/.test(asking.text) ? ownOvertime(asking) : storeOvertime(asking)],
  },
  {
    name: 'who_is_csm',
    pattern: /\bcsm\b/,
    answer(asking) {
      const day = dayIn(asking.text, asking.now) ?? asking.now;
      // The longest-serving of those at the front end leads it.
      const [lead] = membersOf(FRONT_END, asking)
        .filter(person => asking.shiftsOn(person, day).length > 0)
        .sort((one, other) => one.hireDate.localeCompare(other.hireDate));
      // `lead` is undefined when no member of the front end has a shift that day.
      if (!lead) return [say('Nobody is scheduled as CSM that day.')];
      return [
        say(`${nameOf(lead)} is the CSM on ${day.format('dddd')}.`),
        teamSchedule(FRONT_END, day, asking),
        offer(`Talk to ${nameOf(lead)}`),
      ];
    },
  },
  {
    name: 'schedule',
    pattern:
      /\b(schedule|scheduled|work|works|working|shift|my (lunch|meal|hours)|hours do i|get off|trabajo|horario)\b/,
    answer: answerSchedule,
  },
];
