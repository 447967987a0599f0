import { useDispatch } from '@velmora/global-store';
import { useAppStateChange } from '../../shared/appState';
import { ClockAppActions } from '../../shared/state/clockApp';
import { TimeActions } from '../state/time';
import { getKorvaniTimeThenStartTimer, stopKorvaniTimeTimer } from '../workflows/serverClock';

/** In the background the device's clock can be set to anything, so no time and no half-made punch survives it. */
export function KorvaniTimeTimer() {
  const dispatch = useDispatch();
  useAppStateChange({
    onForeground: () => void dispatch(getKorvaniTimeThenStartTimer()),
    onBackground: () => {
      dispatch(TimeActions.clearKorvaniTime());
      stopKorvaniTimeTimer();
      dispatch(ClockAppActions.punchDialogCancel());
    },
  });
  return null;
}
