/*
 * Lays flags side by side and wraps them onto further lines when the width runs out; an absent
 * array gives an empty row that still keeps its bottom margin.
 */
import { StyleSheet, View } from 'react-native';
import { AlertFlag } from '../../kit';
import { withKeys } from '../../utils/withKeys';

export const ItemAlertFlags = ({
  alertFlagsArray = [],
}: {
  readonly alertFlagsArray?: readonly string[];
}) => (
  <View style={styles.flags}>
    {withKeys(alertFlagsArray).map(([key, flag]) => (
      <AlertFlag key={key} alertFlagText={flag} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  flags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 12 },
});
