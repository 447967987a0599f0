/*
 * Reports touches that start inside its view, using the capture question that React Native puts to
 * parents before their children.
 */
import { View } from 'react-native';
import type { InputWatcherProps } from './types';

export function InputWatcher({ onInput, ...viewProps }: InputWatcherProps) {
  const observeTouch = () => {
    onInput();
    return false;
  };
  return <View collapsable={false} onStartShouldSetResponderCapture={observeTouch} {...viewProps} />;
}
