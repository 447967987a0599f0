/*
 * Asks the roster service by GraphQL for a store's daily roster and for five weeks of one
 * associate's schedule. Both queries share the fields in `STORE_SCHEDULE` and go out through
 * `ask`, which hands back data and errors together. Each caller then decides what errors mean: the
 * roster tolerates them when it has entries, the five weeks do not.
 */
import { DateUtils, dayKey } from '@velmora/wfm-ui/dates';
import { rosterClient } from './clients';
import { getConfig } from './config';
import type { GraphqlAnswer } from './operations';
import type { FiveWeeks, RosterEntry } from './wireFormats';

/**
 * These numbers make the names `week1Start` to `week5Start` in the query and again in its
 * variables, so the two must be built from the same list.
 */
const WEEKS = [1, 2, 3, 4, 5];

const STORE_SCHEDULE = `{
  korvaniWeek { korvaniWeek scheduleWeekStartDate scheduleWeekEndDate }
  scheduleId storeId startTime endTime
  events { jobCode startTime jobDescription endTime type }
}`;

/**
 * `$startDate` and `$days` also limit each associate's shifts, while absences are asked for the
 * start date alone.
 */
const DAILY_ROSTER = `query ($storeId: String!, $countryCode: String!, $startDate: Date!, $days: Int!) {
  getDailyRoster(storeId: $storeId, countryCode: $countryCode, startDate: $startDate, days: $days) {
    userId facilityNumber fullName firstName lastName preferredFullName preferredFirstName preferredLastName
    qin displayName employmentStatus payType jobCategoryCode jobCategoryCodeDesc hireDate associateTypeCode
    mdseDivNumber department centralizedJobCode
    absentData(countryCode: $countryCode, date: $startDate) {
      callInTimestamp absenceTypeCode absenceRsnCode callInMethodCode
    }
    imPresence { status }
    punch { clockStatus clockStatusDesc lastPunchTime lastPunchType siteNbr }
    storeSchedule(stores: [$storeId], days: $days, startDate: $startDate) ${STORE_SCHEDULE}
  }
}`;

const weekVariable = (week: number) => `$week${week}Start: Date!`;
/**
 * GraphQL needs an alias to ask for one field several times with different arguments; `week1` to
 * `week5` are also the keys in the answer.
 */
const weekField = (week: number) =>
  `week${week}: storeSchedule(stores: [$site], startDate: $week${week}Start, days: 7) ${STORE_SCHEDULE}`;

const FIVE_WEEKS = `query ($userId: String!, $site: String!, ${WEEKS.map(weekVariable).join(', ')}) {
  schedule: getAssociateById(id: $userId, idType: USERID) { ${WEEKS.map(weekField).join('\n')} }
}`;

async function ask<Data>(query: string, variables: object) {
  return (
    await rosterClient.post<GraphqlAnswer<Data>>(getConfig().rosterBase, { data: { query, variables } })
  ).data;
}

interface RosterRequest {
  readonly storeId: string;
  readonly countryCode: string;
  readonly startDate: string;
  readonly days: number;
}

/** An answer with errors is taken all the same when it holds somebody. */
export async function getDailyRoster(variables: RosterRequest) {
  const { data, errors } = await ask<{ getDailyRoster?: readonly RosterEntry[] | null }>(
    DAILY_ROSTER,
    variables,
  );
  // An empty list without errors is no failure and is given back as it is.
  if (errors && !data?.getDailyRoster?.length) throw errors;
  return data?.getDailyRoster;
}

export async function getAssociate5WeekSchedule(userId: string, site: string, week1Start: string) {
  // The first week gets no offset and the fifth 28 days: from 2027-03-06, the second starts on
  // 2027-03-13 and the fifth on 2027-04-03.
  const starts = WEEKS.map(week => [
    `week${week}Start`,
    dayKey(DateUtils.addDaysToDate(week1Start, (week - 1) * 7)),
  ]);
  const variables = { userId, site, ...Object.fromEntries(starts) };
  const { data, errors } = await ask<{ schedule?: FiveWeeks | null }>(FIVE_WEEKS, variables);
  // Some weeks may have come through, but errors reject the answer as a whole.
  if (errors) throw errors;
  return data?.schedule;
}
