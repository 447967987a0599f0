import { Spinner } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';

interface LoadingComponentProps {
  readonly activityIndicatorSize?: 'small' | 'large';
}

export const LoadingComponent = ({ activityIndicatorSize = 'large' }: LoadingComponentProps) => (
  <View style={styles.box}>
    <Spinner small={activityIndicatorSize === 'small'} />
  </View>
);

const styles = StyleSheet.create({ box: { alignItems: 'center', padding: 16 } });
