import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  seek(seconds: number): void;
}

/** Exported as `Video`: plays a file with sound, scaled to fit, without controls of its own. Times are seconds. */
export interface VideoProps {
  readonly uri: string;
  readonly paused: boolean;
  readonly onLoadStart: () => void;
  readonly onLoad: (video: { readonly duration?: number }) => void;
  readonly onProgress: (video: { readonly currentTime?: number }) => void;
  readonly onError: () => void;
  readonly onEnd: () => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly ref?: Ref<VideoHandle>;
}
