/*
 * Draws the legend that explains the order table's statuses: three pairs of a heading and its
 * explanation, taken from the shared texts and stacked with even gaps. The replenishment table
 * shows it in its bottom sheet, which supplies the title.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { Colors } from '../Colors';
import { bold, regular } from '../typography';

interface OrderStatusProps {
  readonly header?: string;
  readonly content: string;
}

export const OrderStatus = ({ header = 'order-statuses-header', content }: OrderStatusProps) => (
  <View>
    <Text style={styles.header}>{header}</Text>
    <Text style={styles.content}>{content}</Text>
  </View>
);

export const OrderStatuses = () => (
  <View style={styles.legend}>
    <OrderStatus header={TEXTS.IN_TRANSIT} content={TEXTS.IN_TRANSIT_TEXT} />
    <OrderStatus header={TEXTS.NEXT_ARRIVAL} content={TEXTS.NEXT_ARRIVAL_TEXT} />
    <OrderStatus header={TEXTS.PLANNED} content={TEXTS.PLANNED_TEXT} />
  </View>
);

const styles = StyleSheet.create({
  legend: { gap: 20, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
  header: bold(16, 24),
  content: regular(14, 20, Colors.greyText),
});
