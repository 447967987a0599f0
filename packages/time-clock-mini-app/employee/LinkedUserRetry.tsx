import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { useEffect, useRef } from 'react';
import { ClockAppSelectors } from '../state/clockApp';
import { GlobalSelectors } from '../state/globalSelectors';
import { loadMissingLinkedUser } from './loadLinkedUser';

const getMayCall = (state: GlobalState) =>
  ClockAppSelectors.getNetworkStatus(state) && GlobalSelectors.getConnectivity(state) !== false;

/** While mounted, a linked record that failed to load is asked for again with the network, and with the foreground. */
export function LinkedUserRetry() {
  const dispatch = useDispatch();
  const mayCall = useSelector(getMayCall);
  const couldCall = useRef(mayCall);
  useEffect(() => {
    if (mayCall && !couldCall.current) void dispatch(loadMissingLinkedUser());
    couldCall.current = mayCall;
  }, [mayCall, dispatch]);
  useAppStateChange({ onForeground: () => void dispatch(loadMissingLinkedUser()) });
  return null;
}
