/*
 * Shows the platform's activity indicator in a padded box, large unless the caller asks for
 * another size.
 */
import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View } from 'react-native';

interface LoadingComponentProps {
  readonly activityIndicatorSize?: ActivityIndicatorProps['size'];
}

export const LoadingComponent = ({ activityIndicatorSize = 'large' }: LoadingComponentProps) => (
  <View style={styles.box}>
    <ActivityIndicator size={activityIndicatorSize} />
  </View>
);

const styles = StyleSheet.create({ box: { padding: 16 } });
