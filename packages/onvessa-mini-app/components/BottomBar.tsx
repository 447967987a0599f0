import { StyleSheet, View, type ViewProps } from 'react-native';
import { Colors } from '../theme';

/** Holds a screen's one button below its scrolling content. */
export const BottomBar = (props: ViewProps) => <View {...props} style={styles.bar} />;

const styles = StyleSheet.create({
  bar: {
    padding: 16,
    borderTopWidth: 1,
    borderColor: Colors.screenBackground,
    backgroundColor: Colors.white,
  },
});
