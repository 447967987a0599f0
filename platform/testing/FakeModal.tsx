import { useEffect, useRef } from 'react';
import { type ModalProps, View } from 'react-native';

export function FakeModal({ visible = true, onShow, onDismiss, ...rest }: ModalProps) {
  const wasVisible = useRef(false);
  useEffect(() => {
    if (visible && !wasVisible.current) onShow?.(undefined as never);
    if (!visible && wasVisible.current) onDismiss?.();
    wasVisible.current = visible;
  });
  return visible ? <View {...rest} /> : null;
}
