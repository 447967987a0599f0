import { Snackbar } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Lies over its screen and lets touches through. Snackbars line up at its bottom, so that none covers another. */
export function NoticeLayer({ children }: { readonly children: ReactNode }) {
  const insets = useSafeAreaInsets();
  return <View style={[styles.layer, { paddingBottom: 8 + insets.bottom }]}>{children}</View>;
}

/** What lies below it can still be pressed. */
export const Notice = ({ children }: { readonly children: string }) => (
  <Snackbar style={styles.notice}>{children}</Snackbar>
);

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    zIndex: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: 5,
    pointerEvents: 'box-none',
  },
  notice: { pointerEvents: 'none' },
});
