import { moment } from '@velmora/dates';
import { errorMessage } from '@velmora/logger';
import { isRecord, isRecordList } from '@velmora/platform/http';
import { entriesThatFit, storedJson } from '@velmora/platform/storage';
import { logger } from './config';
import { noteChange } from './latestAnswers';
import type { ScheduleDay, StoredSchedule } from './records';

export const CACHED_SCHEDULE = 'WfmMiniApp-CachedSchedule';
export const DAYS_LIMIT = 10;

type SchedulesByQin = Readonly<Record<string, StoredSchedule | undefined>>;

const cache = storedJson<SchedulesByQin>(CACHED_SCHEDULE, {});

/** The form in which the cache and the slice keep the time of a fetch. */
export const timestamp = () => moment().toString();
export const readTimestamp = (text: string) => moment(new Date(text));

const isDay = (day: ScheduleDay | undefined) =>
  isRecord(day) &&
  [day?.assigned, day?.tors, day?.available?.shifts].every(list => list === undefined || isRecordList(list));

function flawOf(entry: Partial<StoredSchedule> | undefined) {
  if (!entry) return 'is undefined';
  if (!entry.lastUpdateTime) return 'has no defined lastUpdateTime, cannot use';
  if (!Array.isArray(entry.days)) return 'has no days array defined, cannot use';
  if (!isRecord(entry.items) || !Object.values(entry.items).every(isDay))
    return 'has no items array defined, cannot use';
  return undefined;
}

export function validateSchedule(entry: StoredSchedule | undefined): entry is StoredSchedule {
  const flaw = flawOf(entry);
  if (flaw) logger[entry ? 'warn' : 'debug'](`Schedule read from cache ${flaw}`, {});
  return !flaw;
}

/** A time that is still to come is from while the clock was ahead, and says nothing. */
function lastHere(entry: StoredSchedule | undefined) {
  const time = readTimestamp(entry?.lastUpdateTime ?? '').valueOf();
  return time <= Date.now() ? time : 0;
}

/** In place of the device's record, once that has refused a change: the schedule that was changed last. */
let unsaved: SchedulesByQin | undefined;

/** Whoever was here longest ago makes way. Gives the device's refusal; then all others go, which also makes room. */
async function updateCache(change: (all: SchedulesByQin) => SchedulesByQin): Promise<unknown> {
  let latestFirst: [qin: string, entry: StoredSchedule | undefined][] = [];
  try {
    await cache.update(all => {
      latestFirst = Object.entries(change(unsaved ?? all)).sort(
        ([, one], [, other]) => lastHere(other) - lastHere(one),
      );
      return Object.fromEntries(entriesThatFit(latestFirst));
    });
    unsaved = undefined;
    return undefined;
  } catch (error) {
    logger.warn(`Error writing schedule to cache: ${errorMessage(error)}`, {});
    unsaved = Object.fromEntries(latestFirst.slice(0, 1));
    await cache.remove().catch(() => {});
    return error;
  }
}

/** The associate's entry, however old; null when there is none that can be used. */
export async function readEntry(qin: string) {
  try {
    const entry = (unsaved ?? (await cache.read()))[qin];
    return validateSchedule(entry) ? entry : null;
  } catch (error) {
    logger.warn(`Error reading cached schedule: ${errorMessage(error)}`, {});
    return null;
  }
}

export async function readScheduleFromCache(qin: string) {
  const entry = await readEntry(qin);
  return entry && moment().diff(readTimestamp(entry.lastUpdateTime), 'days') <= DAYS_LIMIT ? entry : null;
}

/** `change` is given the entry as it is at the moment of writing, so that two loads never undo each other. */
export async function updateEntry(qin: string, change: (stored?: StoredSchedule) => StoredSchedule) {
  const refusal = await updateCache(all => ({
    ...all,
    [qin]: change(flawOf(all[qin]) ? undefined : all[qin]),
  }));
  if (refusal) throw refusal;
}

function refusalOf(snapshot: Partial<StoredSchedule> | undefined) {
  if (!snapshot) return 'is not defined';
  if (!snapshot.lastUpdateTime) return 'has no lastUpdateTime defined';
  if (!Array.isArray(snapshot.days)) return 'has no days array defined';
  return snapshot.items ? undefined : 'has no items object defined';
}

export function writeScheduleToCache(qin: string, snapshot: StoredSchedule) {
  const refusal = refusalOf(snapshot);
  if (refusal) return Promise.reject(`Schedule requested to write to cache ${refusal} - not saving`);
  return updateEntry(qin, () => snapshot);
}

/** After a change, or what may have been one: the next load fetches every day, and still has them as its backup. */
export async function expireCachedDays(qin: string | undefined) {
  function expired(entry: StoredSchedule): StoredSchedule {
    const days = Object.entries(entry.items).map(([date, day]) => [date, { ...day, outdated: true }]);
    return { ...entry, items: Object.fromEntries(days) };
  }
  if (!qin) return;
  noteChange(qin);
  await updateCache(all => {
    const entry = all[qin];
    return entry && !flawOf(entry) ? { ...all, [qin]: expired(entry) } : all;
  });
}

export async function clearScheduleCache(qin: string) {
  noteChange(qin);
  await updateCache(({ [qin]: _, ...others }) => others);
}
