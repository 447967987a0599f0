import type { ViewProps } from 'react-native';

export type IdleReason = 'foreground_inactivity' | 'background_inactivity';

export interface InputWatcherProps extends Pick<ViewProps, 'style' | 'children'> {
  /** The user did something. The input is only observed, never taken from the element that it was meant for. */
  readonly onInput: () => void;
}
