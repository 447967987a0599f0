import { Spinner } from '@velmora/xnr-shared-components';
import { StyleSheet, View, type ViewProps } from 'react-native';

/** In the middle of the screen: a spinner, or why there is nothing to show. */
export const Centered = (props: ViewProps) => <View {...props} style={styles.centered} />;

export const Loading = ({ testID }: Pick<ViewProps, 'testID'>) => (
  <Centered testID={testID}>
    <Spinner />
  </Centered>
);

const styles = StyleSheet.create({
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
