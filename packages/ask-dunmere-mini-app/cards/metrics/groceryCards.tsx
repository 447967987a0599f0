/*
 * Turns grocery figures from four kinds of chat message into cards. The adoption, delivery and
 * efficiency cards describe their lines through row and hand them to FiguresCard as data. The
 * sales card passes children instead, because it sets a list beside a pie graph. All four spread
 * periodOf into FiguresCard for the time frame and update time, and each component carries the
 * message type it belongs to as a property. No state is kept, so a card follows from its message
 * alone.
 */
import { View } from 'react-native';
import { AlternatingColorList } from '../../components/AlternatingColorList';
import {
  appendUnits,
  type Figure,
  formatCurrency2D,
  formatPct,
  NOT_AVAILABLE,
  numberOrDefault,
} from '../../format/numbers';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { layout } from '../../theme';
import { FiguresCard } from './FiguresCard';
import { PieGraph } from './PieGraph';

/**
 * Name is the union of figure keys one card reads. A figure may be absent or null, so readers need
 * a fallback; the two text fields stand outside the record because they are not numbers.
 */
export type GroceryFigures<Name extends string> = Readonly<Partial<Record<Name, number | null>>> & {
  readonly timeFrame?: string;
  readonly lastUpdatedTime?: string;
};

/**
 * With never the record part has no keys, so the parameter asks for the two time fields alone and
 * messages of all the cards here fit.
 */
export const periodOf = ({ timeFrame, lastUpdatedTime }: GroceryFigures<never>) => ({
  period: timeFrame,
  updated: lastUpdatedTime,
});

/**
 * A figure for which appendUnits gives null or undefined still keeps its labelled line, with
 * NOT_AVAILABLE as the value. Units default to a percent sign, so a figure of another kind must
 * name its own, as the wait time does with 'mins'.
 */
const row = (label: string, figure: Figure, units = '%') => ({
  label,
  value: appendUnits(figure, units) ?? NOT_AVAILABLE,
});

export function QglCheckinAdoptionCard({
  message,
}: CardProps<GroceryFigures<'associateAdoption' | 'customerAdoption'>>) {
  return (
    <FiguresCard
      testID="QglCheckinAdoptionCard"
      title="Check-in adoption"
      subTitle="Pickup"
      {...periodOf(message)}
      rows={[
        row('Associate adoption', message.associateAdoption),
        row('Customer adoption', message.customerAdoption),
      ]}
    />
  );
}
QglCheckinAdoptionCard.messageType = ChatMessageTypes.QGL_CHECKIN_ADOPTION_CARD;

type Delivery = GroceryFigures<'averageDriverWaitTime' | 'onTimeDeliveryPercentage'>;

export function QglGroceryDeliveryCard({ message }: CardProps<Delivery>) {
  return (
    <FiguresCard
      testID="QglGroceryDeliveryCard"
      title="Grocery Delivery"
      {...periodOf(message)}
      rows={[
        row('Avg. Driver Wait Time', message.averageDriverWaitTime, 'mins'),
        row('On Time Delivery', message.onTimeDeliveryPercentage),
      ]}
    />
  );
}
QglGroceryDeliveryCard.messageType = ChatMessageTypes.QGL_GROCERY_DELIVERY_CARD;

type Efficiency = GroceryFigures<'onTimePickPercent' | 'firstTimePickRate' | 'preSubs' | 'postSubs'>;

export function QglOperationalEfficiencyCard({ message }: CardProps<Efficiency>) {
  return (
    <FiguresCard
      testID="QglOperationalEfficiencyCard"
      title="Operational Efficiency"
      subTitle="Ecommerce"
      {...periodOf(message)}
      rows={[
        row('On Time Pick %', message.onTimePickPercent),
        row('First Time Pick Rate', message.firstTimePickRate),
        row('Pre-Subs', message.preSubs),
        row('Post-Subs', message.postSubs),
      ]}
    />
  );
}
QglOperationalEfficiencyCard.messageType = ChatMessageTypes.QGL_OPERATIONAL_EFFICIENCY_CARD;

// "salesAmmount" is the service's spelling.
type OnlineSales = { readonly title?: string; readonly subtitle?: string } & GroceryFigures<
  'salesAmmount' | 'numberOfOrders' | 'basketSize' | 'itemsPerOrder' | 'csatScore' | 'compSalesPct'
>;

export function QglSalesCard({ message }: CardProps<OnlineSales>) {
  const { itemsPerOrder, csatScore } = message;
  // A missing, null or non-numeric change becomes 0, so the graph and its centre label get a real
  // number. A change of 3 gets a plus sign in front; 0 and negative changes get none.
  const change = Number(message.compSalesPct) || 0;
  // The first three lines stay in place when their figure is missing. Items per order and CSAT
  // score are dropped when missing or 0, so the list has three to five lines.
  const rows = [
    { label: 'Yesterday', value: formatCurrency2D(message.salesAmmount) ?? NOT_AVAILABLE },
    { label: '# of Orders', value: numberOrDefault(message.numberOfOrders, NOT_AVAILABLE) },
    { label: 'Basket Size $', value: formatCurrency2D(message.basketSize) ?? NOT_AVAILABLE },
    ...(itemsPerOrder ? [{ label: 'Items per Order', value: itemsPerOrder }] : []),
    ...(csatScore ? [{ label: 'CSAT Score', value: formatPct(csatScore) }] : []),
  ];
  return (
    <FiguresCard
      testID="QglSalesCard"
      title={message.title}
      subTitle={message.subtitle}
      {...periodOf(message)}
    >
      <View style={layout.row}>
        <AlternatingColorList data={rows} style={layout.fill} />
        <PieGraph
          label="TY from LY"
          value={change}
          centerLabel={`${change > 0 ? '+' : ''}${formatPct(change)}`}
        />
      </View>
    </FiguresCard>
  );
}
QglSalesCard.messageType = ChatMessageTypes.QGL_SALES_CARD;
