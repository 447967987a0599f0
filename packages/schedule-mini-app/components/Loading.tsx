/*
 * Centers a spinner in the space left to it. The caller's style comes last and can override the
 * defaults, for instance with a minimum height.
 */
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../theme';

export function Loading({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.area, style]}>
      <Spinner color={Colors.Gray100} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
