import {
  type FunctionAction,
  forCurrentUser,
  getUser,
  getUserSession,
  latestOnly,
  type PlainAction,
} from '@velmora/global-store';
import { DateUtils, dayKey } from '@velmora/wfm-ui/dates';
import { hasChangedSince, nextNumber } from '../library/latestAnswers';
import type { DateSpan, ScheduleAssociate, StoredSchedule } from '../library/records';
import { ScheduleCacheManager } from '../library/ScheduleCacheManager';
import {
  addKnownDays,
  setScheduleDaysAction,
  setScheduleErrorAction,
  setScheduleItemsAction,
  setScheduleReqDetailsAction,
  setScheduleStatusAction,
} from '../state/actions';
import { getAssociate, getKnownDays, getSchedule } from '../state/selectors';
import { type ScheduleLoadError, ScheduleStatus } from '../state/types';
import { isComplete, isHomeOfficeStaff, ownRecord } from './associate';
import { getFeatureFlags } from './featureFlags';
import { fetchDays } from './fetchDays';

const BACKUP_DAYS = 3;

/** Labels for a load. All kinds behave the same. */
export const RefreshTypes = {
  COLD: 'COLD',
  STATE_CHANGE: 'STATE_CHANGE',
  WARM: 'WARM',
  MANUAL: 'MANUAL',
  FORCE: 'FORCE',
} as const;

interface LoadOptions {
  /** Fetch the whole span, however fresh the cache is. */
  readonly force?: boolean;
  readonly pullAvailableShifts?: boolean;
  /** Unless both are given, the five weeks round today. */
  readonly startDate?: string;
  readonly endDate?: string;
  /** For the telemetry. */
  readonly source?: string;
  readonly refreshType?: keyof typeof RefreshTypes;
  /** A label too. */
  readonly prevScheduleAge?: number | null;
}

function spanOf({ startDate, endDate }: LoadOptions): DateSpan {
  if (startDate && endDate) return { start: startDate, end: endDate };
  const fiveWeeks = DateUtils.calculateDateRange();
  return { start: dayKey(fiveWeeks.startDate), end: dayKey(fiveWeeks.endDate) };
}

/** Reads the cache. `bringUpToDate` then fetches what is stale, and `backup` is what may be shown if that fails. */
async function openCache(associate: ScheduleAssociate & { readonly qin: string }, options: LoadOptions) {
  const { force, pullAvailableShifts = true, source = 'Unknown' } = options;
  const request = nextNumber();
  const span = spanOf(options);
  const { freshLimit, availableShifts } = getFeatureFlags();
  const withOpenShifts = availableShifts && pullAvailableShifts;
  const manager = await ScheduleCacheManager.build({
    qin: associate.qin,
    rangeStart: span.start,
    rangeEnd: span.end,
    freshLimit,
    backupLimit: BACKUP_DAYS,
    needsOpenShifts: withOpenShifts,
  });
  const { days } = manager.getCache();

  const bringUpToDate: FunctionAction<Promise<StoredSchedule>> = forCurrentUser(
    async (dispatch, _getState, isSameUser) => {
      const needed = force ? span : manager.getNeededDateSpan();
      if (needed) {
        const fetched = await dispatch(fetchDays(associate, needed, { withOpenShifts, source, request }));
        // What was asked for before a change tells nothing of it.
        if (isSameUser() && hasChangedSince(associate.qin, request))
          return dispatch((await openCache(associate, options)).bringUpToDate);
        if (isSameUser()) await manager.updateSchedule(associate.qin, fetched, request);
      }
      return manager.getCache();
    },
  );
  const backup = manager.cacheIsGoodEnoughForBackup(days.length) ? manager.getBackupCache() : null;
  return { days, backup, bringUpToDate };
}

function show({ days, items, lastUpdateTime }: StoredSchedule, dispatch: (action: PlainAction) => unknown) {
  dispatch(setScheduleItemsAction({ days: DateUtils.convertStringDatesToDays(days), items, lastUpdateTime }));
  const [start, end] = [days[0], days.at(-1)];
  if (start && end) dispatch(setScheduleReqDetailsAction({ cache: { start, end } }));
}

function errorRecordOf(failure: unknown): ScheduleLoadError {
  const { message, type } = (failure ?? {}) as Partial<ScheduleLoadError>;
  return message && type
    ? { message, type, retry: true }
    : { message: 'Failed to load schedule.', type: 'error', retry: true };
}

const startLoad = latestOnly();

/** Loads a span of days for the screens. When loads overlap, they show the one that was asked for last. */
export const setScheduleItemsAsync = (associate: ScheduleAssociate, options: LoadOptions) =>
  forCurrentUser(async (dispatch, getState) => {
    if (!isComplete(associate)) return;
    const { isLatest } = startLoad();
    const owner = getAssociate(getState());
    const put = (action: PlainAction) =>
      isLatest() && getAssociate(getState()).qin === owner.qin && dispatch(action);

    put(setScheduleErrorAction(null));
    put(setScheduleItemsAction(null));
    put(setScheduleStatusAction(ScheduleStatus.LOADING));
    const { days, backup, bringUpToDate } = await openCache(associate, options);
    put(setScheduleDaysAction(DateUtils.convertStringDatesToDays(days)));
    try {
      show(await dispatch(bringUpToDate), put);
    } catch (failure) {
      if (backup) show(backup, put);
      put(setScheduleErrorAction({ ...errorRecordOf(failure), ...(backup && { cacheUsed: true }) }));
    }
    put(setScheduleStatusAction(ScheduleStatus.FINISH_LOADING));
  });

let unseenLoad: { readonly session: unknown; readonly done: Promise<void> } | undefined;

const loadUnseen = forCurrentUser(async (dispatch, getState) => {
  const user = getUser(getState());
  // Home-office staff may be viewing someone else, and have no shifts of their own.
  const associate = user && !isHomeOfficeStaff(user) ? ownRecord(user) : {};
  if (!isComplete(associate)) return;

  const { backup, bringUpToDate } = await openCache(associate, { source: 'timeClock' });
  if (backup && !getKnownDays(getState())) dispatch(addKnownDays(backup.items));
  const schedule = await dispatch(bringUpToDate);
  if (!schedule) return;
  if (getSchedule(getState()).status === null) show(schedule, dispatch);
  else dispatch(addKnownDays({ ...schedule.items, ...getKnownDays(getState()) }));
});

/**
 * Brings the user's own five weeks up to date for `getKnownDays`, and leaves alone what a screen shows.
 * It never fails: the days that are known stay, and the client has logged why.
 */
export const loadAssignedShifts = () =>
  forCurrentUser((dispatch, getState) => {
    const session = getUserSession(getState());
    if (unseenLoad?.session !== session) {
      const end = () => {
        if (unseenLoad?.session === session) unseenLoad = undefined;
      };
      unseenLoad = { session, done: dispatch(loadUnseen).then(end, end) };
    }
    return unseenLoad.done;
  });
