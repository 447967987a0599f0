/*
 * Shows a modal's content in a plain view while it is visible, and reports showing and dismissal
 * from a single effect, with no animation between.
 */
import { useEffect, useEffectEvent } from 'react';
import { type ModalProps, View } from 'react-native';

/** It comes and goes at once. */
export function FakeModal({ visible = true, onShow, onDismiss, ...rest }: ModalProps) {
  const tellShown = useEffectEvent(() => onShow?.(undefined as never));
  const tellDismissed = useEffectEvent(() => onDismiss?.());
  useEffect(() => {
    if (!visible) return;
    tellShown();
    // The cleanup runs when visible turns false and also when a visible modal unmounts, so
    // onDismiss follows onShow either way.
    return () => tellDismissed();
  }, [visible]);
  return visible ? <View {...rest} /> : null;
}
