/*
 * Adds a route that lists a store's birthdays and work anniversaries of the coming weeks, with a
 * short home card drawn from the same lists, and a small static page. Each member of staff yields
 * zero or more dated entries, which are sorted by day before `forTheCard` takes the nearest group.
 * Days are reckoned in UTC, with `today` as the midnight that stands for the store's local date,
 * so the helpers must be given a `today` built that way.
 */
import { type Moment, moment } from '@velmora/dates';
import { birthDate, type Company, chance, findStore, type Person } from '../company';
import { type Desk, Refusal, Reply, SERVICES } from '../desk';

export const ANNIVERSARIES = `${SERVICES}/velmora/zelq-anniversary/v1/`;

const DAY = 'YYYY-MM-DD';
const UPCOMING_DAYS = 45;
const MOST_ON_THE_CARD = 3;

const FIRST_MILESTONES = [
  [1, 'week'],
  [1, 'month'],
  [3, 'month'],
  [6, 'month'],
] as const;

/**
 * Today counts, 44 days ahead is the last that does, and 45 is out.
 */
const isUpcoming = (day: Moment, today: Moment) =>
  !day.isBefore(today) && day.diff(today, 'days') < UPCOMING_DAYS;

type Entry = ReturnType<typeof entryOf>;

const soonestFirst = (one: Entry, other: Entry) =>
  one.fullMatchingDisplayDate.localeCompare(other.fullMatchingDisplayDate);

function entryOf(person: Person, day: Moment) {
  // The draw is keyed by the celebrated day, not the current time. A draw of 0.39 gives ONLINE,
  // 0.4 OFFLINE and 0.9 ABSENT.
  const luck = chance('presence', person.qin, day.format(DAY));
  return {
    fullName: `${person.firstName} ${person.lastName}`,
    jobTitle: person.title,
    chatStatus: luck < 0.4 ? 'ONLINE' : luck < 0.9 ? 'OFFLINE' : 'ABSENT',
    fullMatchingDisplayDate: day.format(DAY),
  };
}

/** Without the year, which is nobody else's business. */
function nextBirthday(person: Person, today: Moment) {
  const born = moment.utc(birthDate(person, today.valueOf()));
  // Next year matters in winter: on 20 December, this year's 5 January has passed, but the next
  // one is 16 days off. The clone is needed because `year` changes a moment in place.
  return [0, 1]
    .map(ahead => born.clone().year(today.year() + ahead))
    .filter(day => isUpcoming(day, today))
    .map(day => ({ ...entryOf(person, day), birthDate: born.format('MMM D') }));
}

function nextAnniversaries(person: Person, today: Moment) {
  const hired = moment.utc(person.hireDate);
  const years = today.year() - hired.year();
  // The count is a plain difference of calendar years, so the year after it is tried too. Someone
  // hired on 5 January 2020 gets 6 and 7 on 20 December 2026: 6 has passed, 7 is 16 days off.
  // Somebody hired today has both the week and the month within reach, and so two entries.
  return [...FIRST_MILESTONES, [years, 'year'] as const, [years + 1, 'year'] as const].flatMap(
    ([timeFrame, timeUnit]) => {
      const day = hired.clone().add(timeFrame, timeUnit);
      // Zero years, for someone hired this year, would celebrate the hiring itself.
      if (timeFrame <= 0 || !isUpcoming(day, today)) return [];
      const key = `${timeFrame}-${timeUnit}`;
      return { ...entryOf(person, day), timeFrame, timeUnit, key, hireDate: hired.format('MMM D, YYYY') };
    },
  );
}

/** Today's people, else tomorrow's, and how many of them the card has no place for. */
function forTheCard(entries: readonly Entry[], day: Moment) {
  const on = (date: Moment) => entries.filter(entry => entry.fullMatchingDisplayDate === date.format(DAY));
  const today = on(day);
  // Tomorrow is looked at only when today is empty. Five people today give three on the card and a
  // `more` of 2, whoever comes tomorrow.
  const all = today.length > 0 ? today : on(day.clone().add(1, 'day'));
  const data = all.slice(0, MOST_ON_THE_CARD);
  const group = { titleKey: all === today ? 'today' : 'tomorrow', data };
  return { group: data.length > 0 ? group : undefined, more: all.length - data.length };
}

/** The birthdays and work anniversaries of a store's staff. */
export function addAnniversaries(desk: Desk, company: Company) {
  desk.route('GET', `${ANNIVERSARIES}anniversaries/homescreen`, ({ query }) => {
    if (!query.storeNbr || !query.userId) throw new Refusal(400, 'storeNbr and userId are needed');
    const store = findStore(query.storeNbr);
    const staff = company.staffOf(store);
    const localStoreDate = moment.tz(desk.clock.now(), store?.timeZone ?? 'UTC').format(DAY);
    // The local date is read again as UTC, so that daylight saving cannot disturb the count of
    // days.
    const today = moment.utc(localStoreDate);

    const birthdayList = staff.flatMap(person => nextBirthday(person, today)).sort(soonestFirst);
    const anniversaryList = staff.flatMap(person => nextAnniversaries(person, today)).sort(soonestFirst);
    const birthday = forTheCard(birthdayList, today);
    const anniversary = forTheCard(anniversaryList, today);
    const moreCount = birthday.more + anniversary.more;

    function footerKey() {
      if (moreCount > 0) return 'moreInStore';
      if (birthday.group || anniversary.group) return 'viewMoreDetails';
      // Reached when nobody celebrates today or tomorrow, though the longer lists may still hold
      // people.
      return birthdayList.length + anniversaryList.length > 0 ? 'viewUpcoming' : 'noUpcoming';
    }

    return {
      localStoreDate,
      homeCardData: {
        birthday: birthday.group,
        anniversary: anniversary.group,
        canDrillDown: true,
        additionalFooterKey: footerKey(),
        moreCount,
      },
      birthday: { hasData: birthdayList.length > 0, birthdayList },
      anniversary: { hasData: anniversaryList.length > 0, anniversaryList },
    };
  });

  // Where the home tab's banner leads.
  desk.open('GET', '/portal/covid-19', () =>
    Reply.html(`<!doctype html><meta name="viewport" content="width=device-width"><title>COVID-19 · Korvani</title>
      <body style="max-width: 32em; margin: 2em auto; padding: 0 1em; font: 16px/1.5 system-ui">
      <h1>COVID-19 updates</h1>
      <p>Vaccines are free for associates at the store's pharmacy. Stay home when you feel sick, and tell your manager.</p>`),
  );
}
