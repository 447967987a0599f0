/*
 * Makes up the staff of store 100: the named associates first, then generated colleagues up to 400
 * in all. Everything about a colleague follows from their index, through lists read round and
 * round and numbers that depend only on their keys, so the same people return at each start. Only
 * birthdays and hire dates move, because they are counted back from the day the process started.
 */
import { between, nth } from './dice';
import { type Person, people, person } from './people';
import { stores } from './stores';

/**
 * 37 first names against 41 last names: with no common divisor, a full name would repeat only
 * after 1517 people.
 */
const FIRST_NAMES =
  `Marcus Priya Luis Keisha Owen Mei Samuel Rosa Tariq Ellie Andre Fatima Cody Yolanda Hiro Nadia
  Walter Imani José Bridget Kofi Lucía Dmitri Tessa Omar June Rafael Carmen Eli Sunita Victor Alma Theo Wanda
  Mateo Gloria Isaac`.split(/\s+/);

const LAST_NAMES =
  `Bell Raman Ortega Turner Gallagher Chen Adeyemi Delgado Hassan Brooks Dubois Karimi Hollis Vega
  Tanaka Petrov Schmidt Wright Muñoz O'Neill Mensah Herrera Volkov Larsen Farouk Whitaker Santos Ibarra Stone Rao
  Nguyen Castillo Papadopoulos Kowalski Rivas Jennings Abbott Lund Pruitt Yoder Zamora`.split(/\s+/);

/** Title, job code, department and pay type. A job that many have stands here more than once. */
const JOBS = [
  ['Stocking Associate', '00-0470', '92', 'H'],
  ['Cashier', '00-0201', '82', 'H'],
  ['Personal Shopper', '00-0930', '86', 'H'],
  ['Fresh Associate', '00-0810', '94', 'H'],
  ['Stocking Associate', '00-0470', '92', 'H'],
  ['Team Lead', '00-0600', '92', 'H'],
  ['Cashier', '00-0201', '82', 'H'],
  ['Bakery Associate', '00-0830', '98', 'H'],
  ['Electronics Associate', '00-0520', '5', 'H'],
  ['Stocking Associate', '00-0470', '92', 'H'],
  ['Coach', '01-1020', '99', 'S'],
  ['Customer Host', '00-0240', '82', 'H'],
  ['Personal Shopper', '00-0930', '86', 'H'],
  ['Maintenance Associate', '00-0950', '85', 'H'],
  ['General Merchandise Associate', '00-0510', '14', 'H'],
] as const;

/**
 * Counts the named associates too: five of them and 35 generated colleagues.
 */
export const USUAL_STAFF_COUNT = 40;
/**
 * Asking for a larger staff gives no more than this.
 */
const MOST_STAFF = 400;

/** "YYYY-MM-DD" at the store, when the process started. */
const today = new Intl.DateTimeFormat('en-CA', { timeZone: stores.supercenter.timeZone }).format(Date.now());

function dateBefore(years: number, days: number) {
  // A date without a time is read as midnight UTC, so the UTC methods below keep the store's
  // calendar day.
  const date = new Date(today);
  // A day of 0 or less rolls back into earlier months: from 2026-06-15, 3 years and 20 days give
  // 2023-05-26.
  date.setUTCFullYear(date.getUTCFullYear() - years, date.getUTCMonth(), date.getUTCDate() - days);
  return date.toISOString().slice(0, 10);
}

// So that there is something to celebrate on whichever day the gateway is tried.
const BIRTHDAY_TODAY = [1, 8];
/**
 * Indexes of colleagues, as for the birthdays. They must stay low enough to fall within the usual
 * staff.
 */
const ANNIVERSARY_TODAY = [3, 12];

function colleague(index: number): Person {
  const firstName = nth(FIRST_NAMES, index);
  const lastName = nth(LAST_NAMES, index);
  const [title, jobCode, department, payType] = nth(JOBS, index);
  // NFD splits an accented letter into the letter and its mark, and the replacement drops marks,
  // apostrophes and hyphens. Index 18 thus becomes jmunoz18. The lower case is what findPerson
  // relies on.
  const letters = `${firstName[0]}${lastName}`.normalize('NFD').replace(/\W/g, '').toLowerCase();
  const age = between(20, 63, 'age', index);
  // At 20, the youngest age, the upper limit is 2, so the range is never empty.
  const yearsOfService = between(1, Math.min(age - 18, 22), 'service', index);
  // Anybody else's day lies 1 to 360 days back, short of a full year, so it does not fall on today
  // by chance.
  const daysSince = (event: string, isToday: boolean) => (isToday ? 0 : between(1, 360, event, index));

  // The index at the end keeps logins apart when the first six letters agree.
  return person(
    `${letters.slice(0, 6)}${index}.s00100`,
    `${firstName} ${lastName}`,
    String(210001000 + index),
    title.toLowerCase(),
    {
      title,
      jobCode,
      department,
      payType,
      fullTimePartTime: payType === 'H' && index % 4 === 2 ? 'P' : 'F',
      age,
      birthday: dateBefore(0, daysSince('birthday', BIRTHDAY_TODAY.includes(index))).slice(5),
      hireDate: dateBefore(yearsOfService, daysSince('hire', ANNIVERSARY_TODAY.includes(index))),
    },
  );
}

/**
 * Leaves out the candidate, who has the same store but is not yet an associate.
 */
const namedStaff = Object.values<Person>(people).filter(
  ({ store, userType }) => store === stores.supercenter && userType === 'ASSOCIATE',
);

/** Everybody who can work in store 100: the named accounts first. A gateway employs the first so many. */
export const possibleStaff: readonly Person[] = [
  ...namedStaff,
  ...Array.from({ length: MOST_STAFF - namedStaff.length }, (_, index) => colleague(index)),
];
