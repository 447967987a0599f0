import { useDispatch } from '@velmora/global-store';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { dropServerClock, getKorvaniTimeThenStartTimer } from '../workflows/serverClock';

/** In the background the device's clock can be set to anything, so no time and no half-made punch survives it. */
export function KorvaniTimeTimer() {
  const dispatch = useDispatch();
  useAppStateChange({
    onForeground: () => void dispatch(getKorvaniTimeThenStartTimer()),
    onBackground: () => dispatch(dropServerClock()),
  });
  return null;
}
