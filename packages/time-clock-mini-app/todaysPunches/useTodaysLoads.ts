import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { useEffect } from 'react';
import { getClockConfig } from '../serverTime/workflows/clockConfig';
import { getKorvaniTimeThenStartTimer } from '../serverTime/workflows/serverClock';
import { Status } from '../shared/enums';
import { PunchSelectors, type UpdateSource } from '../state/punch';
import { TimeSelectors } from '../state/time';
import { getCurrentDayPunches } from './loadPunches';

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
  const status = PunchSelectors.getPunchApiStatus(state);
  const isOutdated = OUTDATING_SOURCES.includes(PunchSelectors.getLastUpdateSource(state));
  return status === Status.idle || (status !== Status.loading && isOutdated);
}

function useLoad(getIsNeeded: (state: GlobalState) => boolean, load: typeof getCurrentDayPunches) {
  const dispatch = useDispatch();
  const isNeeded = useSelector(getIsNeeded);
  useEffect(() => {
    if (isNeeded) void dispatch(load());
  }, [isNeeded, load, dispatch]);
}

/** Keeps zone, time and punches loaded while a screen shows them. Each waits for the one before. */
export function useTodaysLoads() {
  useLoad(getNeedsZone, getClockConfig);
  useLoad(getNeedsTime, getKorvaniTimeThenStartTimer);
  useLoad(getNeedsPunches, getCurrentDayPunches);
}
