/*
 * Renders a warning icon above one fixed text, centred in a block with a set height of 200, so
 * that it takes the same room wherever it is placed.
 */
import { FontIcon } from '@velmora/ui-components';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { Colors } from '../Colors';
import { regular } from '../typography';

/** Says that there are no orders where no card stands around it. */
export const NoOrderInfo = () => (
  <View style={styles.block}>
    <FontIcon name="warning-circle" size={30} color={Colors.greyText} />
    <Text style={styles.text}>{TEXTS.NO_ORDERS_TEXT}</Text>
  </View>
);

const styles = StyleSheet.create({
  block: { height: 200, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { ...regular(14, 20), textAlign: 'center' },
});
