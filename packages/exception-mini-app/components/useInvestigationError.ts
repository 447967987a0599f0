/*
 * Reads the scanning state's error as a boolean and, once it turns true, starts a two-second timer
 * that dispatches false to the store.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect } from 'react';
import { setInvestigationError } from '../state/actions';
import { getScanningInfo } from '../state/selectors';

const SHOWN_MS = 2000;

/** Whether a scan check has just failed. The flag clears itself. */
export function useInvestigationError() {
  const dispatch = useDispatch();
  const error = useSelector(state => Boolean(getScanningInfo(state).error));

  // The effect runs again only when the boolean changes, so a second failure during the two
  // seconds does not prolong them. Unmounting cancels the timer, and the flag then stays set in
  // the store.
  useEffect(() => {
    if (!error) return;
    const timer = setTimeout(() => dispatch(setInvestigationError(false)), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [error, dispatch]);

  return error;
}
