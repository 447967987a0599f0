import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import type { InputWatcherProps } from './types';

const INPUT_EVENTS = ['pointerdown', 'keydown', 'wheel'];

export function InputWatcher({ onInput, ...viewProps }: InputWatcherProps) {
  const noticeInput = useEffectEvent(onInput);

  // On the window, because dialogs are rendered outside this view and keys go to the page while nothing has focus.
  useEffect(() => {
    const listening = new AbortController();
    for (const type of INPUT_EVENTS) {
      window.addEventListener(type, () => noticeInput(), {
        capture: true,
        passive: true,
        signal: listening.signal,
      });
    }
    return () => listening.abort();
  }, []);

  return <View {...viewProps} />;
}
