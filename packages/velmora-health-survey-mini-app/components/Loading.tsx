/*
 * Centres a spinner in the space that a flex parent leaves over, with a padding of 10 around it.
 */
import { Spinner } from '@velmora/xnr-shared-components/Spinner';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

export const Loading = () => (
  <View style={styles.loading}>
    <Spinner color={colors.spinner} />
  </View>
);

const styles = StyleSheet.create({
  loading: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 10 },
});
