import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { useEffect } from 'react';
import { useRetry } from '../components/useRetry';
import { getClockConfig } from '../serverTime/workflows/clockConfig';
import { getKorvaniTimeThenStartTimer, retryKorvaniTime } from '../serverTime/workflows/serverClock';
import { Status } from '../shared/enums';
import { ClockAppSelectors } from '../state/clockApp';
import { PunchSelectors, type UpdateSource } from '../state/punch';
import { TimeSelectors } from '../state/time';
import { getCurrentDayPunches, retryTodaysPunches } from './loadPunches';

/** After these the held shifts may lack a punch. Every read, even a failed one, replaces the source. */
const OUTDATING_SOURCES: readonly (UpdateSource | null)[] = [
  'pelko',
  'MervaneApi',
  'local-refresh',
  'midnight',
];

const getNeedsZone = (state: GlobalState) => TimeSelectors.getClockConfigStatus(state) === Status.idle;

const getNeedsTime = (state: GlobalState) =>
  TimeSelectors.getKorvaniTimeStatus(state) === Status.idle && !!TimeSelectors.getTimeZone(state);

function getNeedsPunches(state: GlobalState) {
  if (!TimeSelectors.getKorvaniTime(state) || !TimeSelectors.getTimeZone(state)) return false;
  // A push often overtakes the answer to the punch that it is about. That answer then brings the day up to date.
  if (ClockAppSelectors.getLoading(state)) return false;
  const status = PunchSelectors.getPunchApiStatus(state);
  const isOutdated = OUTDATING_SOURCES.includes(PunchSelectors.getLastUpdateSource(state));
  return status === Status.idle || (status !== Status.loading && isOutdated);
}

/** Without the store's time nobody can punch, and which punches are today's is not known. */
export const getHasNoTime = (state: GlobalState) =>
  (!TimeSelectors.getKorvaniTime(state) && TimeSelectors.getKorvaniTimeStatus(state) === Status.failed) ||
  (!TimeSelectors.getTimeZone(state) && TimeSelectors.getClockConfigStatus(state) === Status.failed);

const getHasNoPunches = (state: GlobalState) =>
  PunchSelectors.getPunchApiStatus(state) === Status.failed && !getHasNoTime(state);

function useLoad(getIsNeeded: (state: GlobalState) => boolean, load: typeof getCurrentDayPunches) {
  const dispatch = useDispatch();
  const isNeeded = useSelector(getIsNeeded);
  useEffect(() => {
    if (isNeeded) void dispatch(load());
  }, [isNeeded, load, dispatch]);
}

/** Keeps zone, time and punches loaded while a screen shows them. Each waits for the one before. */
export function useTodaysLoads() {
  const dispatch = useDispatch();
  useLoad(getNeedsZone, getClockConfig);
  useLoad(getNeedsTime, getKorvaniTimeThenStartTimer);
  useLoad(getNeedsPunches, getCurrentDayPunches);
  useRetry(useSelector(getHasNoTime), () => dispatch(retryKorvaniTime()));
  useRetry(useSelector(getHasNoPunches), () => dispatch(retryTodaysPunches()));
}
