import { StyleSheet, View, type ViewProps } from 'react-native';
import { Spinner } from './Spinner';

/** Covers its parent and takes its presses. Give it a child for another spinner than the regular one. */
export const SpinnerCover = ({ style, children = <Spinner />, ...others }: ViewProps) => (
  <View {...others} style={[StyleSheet.absoluteFill, styles.centered, style]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } });
