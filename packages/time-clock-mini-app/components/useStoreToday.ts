import { useSelector } from '@velmora/global-store';
import { dayKey } from '../shared/dates';
import { getStoreNow } from '../state/selectors';

/** "YYYY-MM-DD" at the store. */
export const useStoreToday = () => useSelector(state => dayKey(getStoreNow(state)));
