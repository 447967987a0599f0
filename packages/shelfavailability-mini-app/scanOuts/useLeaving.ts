/*
 * Decides what a wish to leave the screen does: ask in a dialog, or go straight home. A header
 * press arrives as a flag in the store, a device back press through a listener that is held only
 * while the screen is focused. Both end in `toggleModal`, except a back press with no items and no
 * open dialog.
 */
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { hardwareBack } from '@velmora/platform/hardwareBack';
import { useEffect, useEffectEvent, useState } from 'react';
import { logEvent } from '../services/reporting';
import { HeaderActions, HeaderSelectors } from '../state/header';

/** The header's close button and the device's back button ask first, so that no visit ends by accident. */
export function useLeaving(hasItems: boolean, goToHomeScreen: () => void) {
  const dispatch = useDispatch();
  const backPressed = useSelector(HeaderSelectors.getBackPressed);
  const isFocused = useIsFocused();
  const [modalVisible, setModalVisible] = useState(false);

  function toggleModal() {
    logEvent(modalVisible ? 'no_continue_clicked' : 'cancel_clicked');
    setModalVisible(!modalVisible);
  }

  const onClosePressed = useEffectEvent(toggleModal);
  useEffect(() => {
    if (!backPressed) return;
    // Lowered on every press: a flag left at true would not change next time, and this effect
    // would not run again.
    dispatch(HeaderActions.updateBackPressed(false));
    onClosePressed();
  }, [backPressed, dispatch]);

  const onBack = useEffectEvent(() => (hasItems || modalVisible ? toggleModal() : goToHomeScreen()));
  useEffect(() => {
    if (!isFocused) return;
    return hardwareBack.addListener(() => {
      onBack();
      return true;
    });
  }, [isFocused]);

  // Leaving for good also puts the torch flag out, as it lives in the store and outlasts this
  // screen.
  useEffect(() => () => void dispatch(HeaderActions.updateTorchOn(false)), [dispatch]);

  return { modalVisible: modalVisible && isFocused, toggleModal };
}
