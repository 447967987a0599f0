/*
 * Provides header buttons that reach the scan-outs screen through the store, since the navigator
 * renders them outside it. `BackButton` raises a flag and does not navigate; `FlashButton` flips
 * the torch state that is passed to the camera view.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { IconButton } from '../components/IconButton';
import { logEvent } from '../services/reporting';
import { HeaderActions, HeaderSelectors } from '../state/header';
import { useTexts } from '../texts';

export function BackButton() {
  const t = useTexts();
  const dispatch = useDispatch();
  return (
    <IconButton
      name="close"
      label={t('labels.close')}
      onPress={() => dispatch(HeaderActions.updateBackPressed(true))}
    />
  );
}

export function FlashButton() {
  const t = useTexts();
  const dispatch = useDispatch();
  const torchOn = useSelector(HeaderSelectors.getTorchOn);

  function toggle() {
    // Flips the value that also chose the icon and the label, so a press does what the label says.
    dispatch(HeaderActions.updateTorchOn(!torchOn));
    logEvent('flash_clicked');
  }

  return (
    <IconButton
      name={torchOn ? 'status-flash' : 'flash-off'}
      label={t(torchOn ? 'labels.torchOff' : 'labels.torchOn')}
      onPress={toggle}
    />
  );
}

/** It has nothing to search yet, and stands on no screen. */
export function SearchButton() {
  const t = useTexts();
  return <IconButton name="search" label={t('labels.search')} onPress={() => {}} />;
}
