import { moment } from '@velmora/dates';
import { ageOf } from '@velmora/platform/storage';
import { DateUtils, dayKey } from '@velmora/wfm-ui/dates';
import { DAYS_LIMIT, readEntry, readTimestamp, timestamp, updateEntry } from './dayCache';
import { createLatestFilter } from './latestAnswers';
import type { DateSpan, ScheduleDay, ScheduleItems, StoredSchedule } from './records';

const MINUTE_MS = 60_000;
const MINUTES_A_DAY = 24 * 60;

const withoutOvertaken = createLatestFilter();

export const buildDatesForRange = (start: string, end: string) => DateUtils.fromTo(start, end).map(dayKey);

const pruneDays = (dates: readonly string[], items: ScheduleItems): ScheduleItems =>
  Object.fromEntries(dates.map(date => [date, items[date] ?? { weeklyHours: '0' }]));

const weekOf = (date: string) => dayKey(DateUtils.startOfWeek(date));

/** Days that are over are not fetched again, but their week's hours change with the days to come. */
function merged(held: ScheduleItems, fetched: ScheduleItems): ScheduleItems {
  const hours = new Map(Object.entries(fetched).map(([date, day]) => [weekOf(date), day?.weeklyHours]));
  const kept = Object.entries(held).map(([date, day]) => [
    date,
    { ...day, weeklyHours: hours.get(weekOf(date)) ?? day?.weeklyHours },
  ]);
  return { ...Object.fromEntries(kept), ...fetched };
}

export function scheduleDataForDayIsFresh(
  date: string,
  day: ScheduleDay | undefined,
  now = moment(),
  limit = 30,
) {
  const fetched = readTimestamp(day?.lastUpdateTs ?? '');
  const age = ageOf(fetched.valueOf(), now.valueOf());
  if (!Number.isFinite(age)) return false;
  // A day that was over when it was fetched cannot change. A limit that is no number never runs out.
  return date < dayKey(fetched) || !(Math.floor(age / MINUTE_MS) > limit);
}

interface Options {
  readonly qin: string;
  readonly rangeStart: string;
  readonly rangeEnd: string;
  /** Minutes for which a fetched day is not fetched again. */
  readonly freshLimit?: number;
  /** Days for which it may stand in for a load that failed. */
  readonly backupLimit?: number;
  /** Then a day that was fetched without its open shifts is stale. */
  readonly needsOpenShifts?: boolean;
}

/** What the device holds of one associate's span of days, for the length of one load. */
export class ScheduleCacheManager {
  static async build(options: Options) {
    return new ScheduleCacheManager(options, await readEntry(options.qin));
  }

  private cache: StoredSchedule;
  private readonly neededDateSpan: DateSpan | null;
  private readonly backupCache: StoredSchedule | null;
  private readonly backupLimit: number;

  private constructor(options: Options, entry: StoredSchedule | null) {
    const { rangeStart, rangeEnd, freshLimit, needsOpenShifts, backupLimit = DAYS_LIMIT } = options;
    const days = buildDatesForRange(rangeStart, rangeEnd);
    const items = pruneDays(days, entry?.items ?? {});
    const now = moment();
    const firstStale = days.find(
      date =>
        !scheduleDataForDayIsFresh(date, items[date], now, freshLimit) ||
        items[date]?.outdated ||
        (needsOpenShifts && items[date]?.withoutOpenShifts && date >= dayKey(now)),
    );

    this.cache = { days, items, lastUpdateTime: entry?.lastUpdateTime ?? '' };
    this.neededDateSpan = firstStale ? { start: firstStale, end: rangeEnd } : null;
    // Other weeks are no backup: a day that they lack would pass for a day off.
    this.backupCache = entry?.days.includes(rangeStart) ? entry : null;
    this.backupLimit = backupLimit;
  }

  cacheIsFresh() {
    return this.neededDateSpan === null;
  }

  getNeededDateSpan() {
    return this.neededDateSpan;
  }

  getCache() {
    return this.cache;
  }

  getBackupCache() {
    return this.backupCache;
  }

  cacheIsGoodEnoughForBackup(dayCount: number) {
    const backup = this.backupCache;
    if (!backup || backup.days.length < dayCount) return false;
    // A copy from while the clock was ahead still serves, so its days are held against its own time.
    const now = moment.max(moment(), readTimestamp(backup.lastUpdateTime));
    const limit = this.backupLimit * MINUTES_A_DAY;
    return backup.days.every(date => scheduleDataForDayIsFresh(date, backup.items[date], now, limit));
  }

  /** Where another load has stored the answer to a later request meanwhile, that stays. */
  async updateSchedule(qin: string, fetched: ScheduleItems, request: number) {
    const merge = (stored?: StoredSchedule) => {
      const { days } = this.cache;
      const held = { ...this.cache.items, ...stored?.items };
      const items = merged(held, withoutOvertaken(qin, request, fetched));
      const entryOf = (dates: readonly string[]) => ({
        days: dates,
        items: pruneDays(dates, items),
        lastUpdateTime: timestamp(),
      });
      this.cache = entryOf(days);
      // The home tab's six days must not push out the five weeks round them, which are the calendar's backup.
      return stored && days.every(date => stored.days.includes(date)) ? entryOf(stored.days) : this.cache;
    };
    // What the device has no room for is shown all the same.
    await updateEntry(qin, merge).catch(() => merge());
  }
}
