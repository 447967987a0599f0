import { type GlobalState, useSelector } from '@velmora/global-store';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ClockAppSelectors } from '../state/clockApp';
import { GlobalSelectors } from '../state/globalSelectors';

const FIRST_WAIT_MS = 15_000;
/** A service that is down must not be asked by the whole company all the time. */
const LONGEST_WAIT_MS = 2 * 60_000;

const getMayCall = (state: GlobalState) =>
  ClockAppSelectors.getNetworkStatus(state) && GlobalSelectors.getConnectivity(state) !== false;

/** Tells when what failed may work again: with the network, and with the foreground. */
export function useNewChance(onNewChance: () => unknown) {
  const mayCall = useSelector(getMayCall);
  const couldCall = useRef(mayCall);
  const tell = useEffectEvent(() => void onNewChance());

  useEffect(() => {
    if (mayCall && !couldCall.current) tell();
    couldCall.current = mayCall;
  }, [mayCall]);
  useAppStateChange({ onForeground: () => void onNewChance() });
}

/**
 * Loads what is missing because a load has failed: when the screen opens, at each new chance, and now and then, for
 * Wi-Fi often looks connected and carries nothing. The load must not get in the way of whoever uses the screen.
 */
export function useRetry(isMissing: boolean, load: () => unknown) {
  const mayCall = useSelector(getMayCall);
  const isOpening = useRef(true);
  const retry = () => void (isMissing && mayCall && load());
  useNewChance(retry);
  const onDue = useEffectEvent(retry);

  useEffect(() => {
    if (isOpening.current) onDue();
    isOpening.current = false;
    if (!isMissing) return;

    let timer: ReturnType<typeof setTimeout>;
    const retryAfter = (wait: number) => {
      timer = setTimeout(() => {
        onDue();
        retryAfter(Math.min(2 * wait, LONGEST_WAIT_MS));
      }, wait);
    };
    retryAfter(FIRST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isMissing]);
}
