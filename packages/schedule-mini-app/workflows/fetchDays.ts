/*
 * Builds one record for each day of a span from three answers: the scheduled weeks, the time off
 * and the open shifts. All three are requested together, but the weeks are merged and dispatched
 * as soon as they arrive, and the full merge follows once the other two have settled. Both merges
 * start again from blank days. A failure of the weeks rejects the load, while the other two fall
 * back to an empty list or to undefined.
 */
import type { FunctionAction } from '@velmora/global-store';
import { isRecord } from '@velmora/platform/http';
import { DateUtils, dayKey, formatDate, todayIn } from '@velmora/wfm-ui/dates';
import { timestamp } from '../library/dayCache';
import { createLatestFilter, hasChangedSince } from '../library/latestAnswers';
import { getAvailableShifts, getVelmoraScheduleByQinNbr } from '../library/operations';
import { calculateWeeklyHoursAndParseShifts, groupBy, parseShift } from '../library/parsing';
import type {
  DateSpan,
  ScheduleAssociate,
  ScheduleDay,
  ScheduleItems,
  ScheduleTimeOff,
} from '../library/records';
import { buildDatesForRange } from '../library/ScheduleCacheManager';
import type { ScheduleEntry, ScheduleWeek } from '../library/wireFormats';
import { addKnownDays } from '../state/actions';
import { getAssociate, getStoreZone } from '../state/selectors';
import { TelemetryClient } from './telemetry';
import { getTimeOffSource, type TimeOffRequest } from './timeOff';

/**
 * A request with no status compares as an empty string, so it is not withdrawn and stays on its
 * day.
 */
const WITHDRAWN = ['CANCELLED', 'CANCELLED_AFTER_APPROVED', 'NOT_WORKED'];

/**
 * Minutes become hours with two decimals: 480 gives '8.00', and a missing quantity gives '0.00'.
 * startDate is the day that buildDays groups by, so a request of several days appears on its first
 * day only.
 */
const toTimeOff = (request: TimeOffRequest) =>
  ({
    itemType: 'TOR',
    id: request.id,
    type: request.tofftypDesc ?? '',
    duration: ((request.timeoffMinQty ?? 0) / 60).toFixed(2),
    status: request.timeoffStatusDesc ?? undefined,
    reason: request.timeoffReasonDesc ?? undefined,
    submittedDate: formatDate(request.createTime, '[FFF]'),
    actioned: formatDate(request.lastUpdateTime, '[FFF]'),
    span: DateUtils.buildSpanString(request.timeoffStartDate, request.timeoffEndDate),
    startDate: dayKey(request.timeoffStartDate),
  }) satisfies ScheduleTimeOff;

interface Answers {
  readonly weeks: readonly ScheduleWeek[];
  readonly timeOff: readonly TimeOffRequest[];
  /** Missing when they were not asked for, or did not come. */
  readonly openShifts?: readonly ScheduleEntry[];
}

function buildDays({ start, end }: DateSpan, { weeks, timeOff, openShifts }: Answers): ScheduleItems {
  // Every day starts as this same object, so set must replace a day and never write into it. An
  // empty list of open shifts counts as an answer; only a missing one sets the mark.
  const blank = {
    weeklyHours: '0',
    lastUpdateTs: timestamp(),
    ...(!openShifts && { withoutOpenShifts: true }),
  };
  const days: Record<string, ScheduleDay> = Object.fromEntries(
    buildDatesForRange(start, end).map(date => [date, blank]),
  );
  function set(date: string, fields: ScheduleDay) {
    // Dates outside the span are dropped here. A span from 03-02 gets a week that starts on 02-27,
    // and its first three days must not add records.
    if (days[date]) days[date] = { ...days[date], ...fields };
  }

  for (const { scheduleWeekStartDate, schedules } of weeks) {
    const { hoursForWeek, shifts } = calculateWeeklyHoursAndParseShifts(schedules ?? []);
    // The hours belong to the whole week, so days without a shift get them too.
    for (let day = 0; day < 7; day += 1) {
      set(dayKey(DateUtils.addDaysToDate(scheduleWeekStartDate, day)), { weeklyHours: hoursForWeek });
    }
    for (const [date, assigned] of Object.entries(shifts)) set(date, { assigned });
  }

  const standing = timeOff
    .filter(request => !WITHDRAWN.includes(request.timeoffStatusDesc ?? ''))
    .map(toTimeOff);
  for (const [date, tors] of Object.entries(groupBy(standing, tor => tor.startDate))) set(date, { tors });

  for (const [date, shifts] of Object.entries(
    groupBy(openShifts ?? [], shift => dayKey(shift.shiftStartTime)),
  )) {
    set(date, { available: { itemType: 'AVAILABLE_SHIFTS', shifts } });
  }
  return days;
}

async function fetchWeeks(associate: ScheduleAssociate, { start, end }: DateSpan, source: string) {
  const span = { startDate: start, endDate: end };
  const report = { qin: associate.qin, site: associate.site, ...span, source };
  try {
    const { data } = await getVelmoraScheduleByQinNbr({ ...associate, ...span });
    // A page of text would otherwise read as a schedule without weeks, and the days would come out
    // empty instead of failing.
    if (!isRecord(data)) throw new Error('The answer holds no schedule');
    TelemetryClient.logEvent('ScheduleCall', report);
    return data.associates?.[0]?.weeks ?? [];
  } catch (error) {
    TelemetryClient.logEvent('ScheduleCallError', report);
    throw error;
  }
}

/**
 * An entry that parseShift throws on is left out, so one bad entry does not cost the other open
 * shifts.
 */
function isReadable(shift: ScheduleEntry) {
  try {
    return !!parseShift(shift);
  } catch {
    return false;
  }
}

async function fetchOpenShifts(associate: ScheduleAssociate, startDate: string, endDate: string) {
  const { data } = await getAvailableShifts({ ...associate, startDate, endDate });
  return data.availableSchedules?.filter(isReadable) ?? [];
}

/**
 * Made once for the module, because loads that overlap can only be compared when they share one
 * filter.
 */
const withoutOvertaken = createLatestFilter();

interface Wishes {
  readonly withOpenShifts: boolean;
  readonly source: string;
  /** The number of the load. */
  readonly request: number;
}

/** A record for each day of the span. Only the assigned shifts must come: the rest is left out when it fails. */
export const fetchDays =
  (
    associate: ScheduleAssociate & { readonly qin: string },
    span: DateSpan,
    { withOpenShifts, source, request }: Wishes,
  ): FunctionAction<Promise<ScheduleItems>> =>
  async (dispatch, getState) => {
    const { qin } = associate;
    // The state is read at each call, since another associate may have been chosen while the
    // answers were under way. The days are returned even when nothing is dispatched, because the
    // caller still needs them.
    function tellRules(answers: Answers) {
      const days = buildDays(span, answers);
      const shown = getAssociate(getState()).qin;
      if ((!shown || shown === qin) && !hasChangedSince(qin, request))
        dispatch(addKnownDays(withoutOvertaken(qin, request, days)));
      return days;
    }
    async function loadWeeks() {
      const weeks = await fetchWeeks(associate, span, source);
      // Someone who wants to clock in cannot wait for the time off or the open shifts.
      tellRules({ weeks, timeOff: [] });
      return weeks;
    }
    // Being async, this turns an error thrown before any promise exists into a rejection, which
    // the catch below can handle.
    const loadTimeOff = async () => [...(await dispatch(getTimeOffSource().getAllTorDetails(qin)))];
    // Only loadWeeks has no catch. Open shifts are asked for from today in the store's zone, even
    // when the span starts earlier.
    const [weeks, timeOff, openShifts] = await Promise.all([
      loadWeeks(),
      loadTimeOff().catch(() => []),
      withOpenShifts
        ? fetchOpenShifts(associate, todayIn(getStoreZone(getState())), span.end).catch(() => undefined)
        : undefined,
    ]);
    return tellRules({ weeks, timeOff, openShifts });
  };
