/*
 * Loads the store's summary and the user's stored favourites, and keeps both in step with what
 * happens on the other screens. Opening fetches with a loading status; a flag in the store, seen
 * once the screen is focused and idle, fetches again quietly and then shows a short notice.
 * Overlapping fetches are told apart, so that the latest one alone changes the state.
 */
import { useIsFocused } from '@react-navigation/native';
import { getUser, latestOnly, useDispatch, useSelector } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { useEffect, useEffectEvent, useState } from 'react';
import { ExceptionStorage } from '../services/ExceptionStorage';
import {
  type Department,
  fetchStoreSummary,
  reportAppUsage,
  type StoreSummary,
} from '../services/exceptionApi';
import { exceptionLogger, logEvent } from '../services/reporting';
import { departmentFetchRequired, setWarningCounter } from '../state/actions';
import { getDepartment } from '../state/selectors';

const SAVED_NOTICE_MS = 2000;

type Favorites = readonly Department['id'][];

/**
 * Used by the hook and the departments screen alike, so that log entries about a department carry
 * the same field names.
 */
export const logFieldsOf = ({ departmentNumber, numberProblems, numberSolved }: Department) => ({
  department: departmentNumber,
  itemsNeedingWorked: numberProblems,
  itemsWorked: numberSolved,
});

/** The store's departments and the user's favourites among them, fetched again after each saved result. */
export function useDepartments() {
  const dispatch = useDispatch();
  const user = useSelector(getUser);
  const isFetchRequired = useSelector(state => getDepartment(state).deptFetchRequired);
  const isFocused = useIsFocused();
  const [reply, setReply] = useState<StoreSummary>({ departments: [] });
  // Without a user no fetch takes place, so starting as loading would leave the skeleton up for
  // good.
  const [status, setStatus] = useState<'loading' | 'failed' | 'ready'>(user ? 'loading' : 'ready');
  const [favorites, setFavorites] = useState<Favorites>([]);
  const [showSaved, setShowSaved] = useTimedMessage<true>(SAVED_NOTICE_MS);
  // `useState` calls `latestOnly` once and keeps the function it returns, so that all fetches of
  // this mount are compared with each other.
  const [startQuestion] = useState(latestOnly);
  const isLoading = status === 'loading';
  const favoritesKey = `${user?.userId}_vantra_favorites`;

  // A quiet fetch leaves the status alone until it ends, so the list stays on screen meanwhile. A
  // failure is logged and becomes an undefined summary: the earlier reply is kept, but the status
  // turns to failed.
  async function fetchDepartments(quiet = false) {
    if (!user) return;
    const { isLatest } = startQuestion();
    if (!quiet) setStatus('loading');
    const summary = await fetchStoreSummary(user).catch(error => {
      exceptionLogger.error('error while fetching departments', { message: errorMessage(error) });
    });
    const stored = await ExceptionStorage.get<Favorites>(favoritesKey);
    // Checked after both waits, since a newer fetch may have begun during either; from here on the
    // state is set without a pause.
    if (!isLatest()) return;
    if (summary) setReply(summary);
    // Nothing stored, or anything that is not a list, counts as no favourites.
    setFavorites(Array.isArray(stored) ? stored : []);
    setStatus(summary ? 'ready' : 'failed');
  }

  // An effect event sees the current user and dispatch without being a dependency, so the effect
  // below can run on mount alone.
  const onOpen = useEffectEvent(() => {
    dispatch(setWarningCounter(0));
    // Left over from a visit that ended before its notice: this fetch is fresh anyway.
    dispatch(departmentFetchRequired(false));
    void fetchDepartments();
    if (user) reportAppUsage(user);
  });

  const onReturnWithResults = useEffectEvent(async () => {
    // Cleared first, so that a result saved in the meantime asks again.
    dispatch(departmentFetchRequired(false));
    await fetchDepartments(true);
    setShowSaved(true);
  });

  // Waits for focus and for a running load to end. Clearing the flag in the store is what keeps
  // this from firing again after the fetch.
  useEffect(() => {
    if (isFocused && isFetchRequired && !isLoading) void onReturnWithResults();
  }, [isFocused, isFetchRequired, isLoading]);
  useEffect(() => onOpen(), []);

  // The star changes at once, while the write to storage goes on unawaited. The whole list is
  // stored each time, and the next fetch reads it back.
  function handleSetFavorites(department: Department) {
    const wasFavorite = favorites.includes(department.id);
    const changed = wasFavorite
      ? favorites.filter(id => id !== department.id)
      : [...favorites, department.id];
    exceptionLogger.info(
      wasFavorite ? 'department unfavorite' : 'department favorite',
      logFieldsOf(department),
    );
    logEvent(wasFavorite ? 'favorite_dept_unselected' : 'favorite_dept_selected');
    setFavorites(changed);
    void ExceptionStorage.set(favoritesKey, changed);
  }

  return {
    ...reply,
    status,
    favorites,
    showSaved,
    handleSetFavorites,
    refresh: () => void fetchDepartments(),
  };
}
