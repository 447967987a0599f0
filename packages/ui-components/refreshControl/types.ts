import type { RefreshControlProps as NativeProps } from 'react-native';

export interface RefreshControlProps extends NativeProps {
  /** In the browser, where the content never scrolls past its top: how far the finger has pulled. */
  readonly onPull?: (distance: number) => void;
}
