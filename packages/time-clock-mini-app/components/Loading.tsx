import { useSelector } from '@velmora/global-store';
import { ModalWindow, Spinner } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { getTestProps } from '../shared/testProps';
import { ClockAppSelectors } from '../state/clockApp';
import { colors } from '../theme';

/** Covers the screen while something is being sent. It cannot be dismissed. */
export function Loading({ forceLoading }: { readonly forceLoading?: boolean }) {
  const isLoading = useSelector(ClockAppSelectors.getLoading);
  return (
    <ModalWindow
      transparent
      animationType="fade"
      visible={isLoading || !!forceLoading}
      {...getTestProps('LoadingModal')}
    >
      <View style={styles.shade}>
        <Spinner color={colors.white} />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  shade: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black + colors.Opacity(60),
  },
});
