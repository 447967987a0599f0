/*
 * Draws a short bar in a larger press area. It keeps no state: the calendar passes `expanded` and
 * flips it in `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { PressArea } from '../../components/PressArea';
import { Gray90 } from '../../constants';
import { useTexts } from '../../texts';

/** Opens a week to its month, and closes it again. */
export function Knob({ expanded, onPress }: { readonly expanded: boolean; readonly onPress: () => void }) {
  const t = useTexts();
  // The label names what a press will do, not the present state.
  return (
    <PressArea
      accessibilityLabel={t(expanded ? 'labels.showWeek' : 'labels.showMonth')}
      style={styles.knob}
      onPress={onPress}
    >
      <View style={styles.bar} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  knob: { height: 36, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: Gray90 },
});
