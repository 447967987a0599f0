import { useDispatch } from '@velmora/global-store';
import { useNewChance } from '../components/useRetry';
import { loadMissingLinkedUser } from './loadLinkedUser';

/** While mounted, a linked record that failed to load is asked for again at every new chance. */
export function LinkedUserRetry() {
  const dispatch = useDispatch();
  useNewChance(() => dispatch(loadMissingLinkedUser()));
  return null;
}
