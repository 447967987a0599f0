/*
 * Shows two wait times side by side in the shared figures card, each with its change since
 * yesterday. The message is split into two columns, and each column decides from its own pair of
 * figures whether there is a number and a change to show. A wait of 0 counts as a real figure.
 */
import { View } from 'react-native';
import { Icon } from '../../components/Icon';
import { Text } from '../../components/Text';
import { isZeroOrTruthy, NOT_AVAILABLE, numberOrDefault } from '../../format/numbers';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors, layout, Metrics } from '../../theme';
import { FiguresCard } from './FiguresCard';
import { type GroceryFigures, periodOf } from './groceryCards';

/**
 * The arrow and the spoken label carry the direction, so the minutes lose their sign: 4 today
 * against 6.5 yesterday gives -2.5, shown as a down arrow with "2.5 mins" and read out as "2.5
 * mins less".
 */
const Change = ({ minutes }: { readonly minutes: number }) => (
  <View>
    <Text size="small">Versus yesterday</Text>
    <View
      accessible
      accessibilityLabel={`${Math.abs(minutes).toFixed(1)} mins ${minutes < 0 ? 'less' : 'more'}`}
      style={[layout.row, { gap: 0 }]}
    >
      <Icon icon={minutes < 0 ? 'arrow-downward' : 'arrow-upward'} size={Metrics.icons.xxtiny} />
      <Text bold>{` ${Math.abs(minutes).toFixed(1)} mins`}</Text>
    </View>
  </View>
);

interface ColumnProps {
  readonly label: string;
  readonly color: string;
  readonly today?: number | null;
  readonly yesterday?: number | null;
}

/**
 * A 0 today still gets its unit and can be compared, while a yesterday that is missing or 0 leaves
 * the change out.
 */
function Column({ label, color, today, yesterday }: ColumnProps) {
  return (
    <View style={[layout.fill, layout.stack]}>
      <View style={layout.row}>
        <View style={{ width: 10, height: 10, backgroundColor: color }} />
        <Text>{label}</Text>
      </View>
      <Text bold size="h3">
        {numberOrDefault(today, NOT_AVAILABLE)}
        {isZeroOrTruthy(today) && <Text>mins</Text>}
      </Text>
      {isZeroOrTruthy(today) && yesterday ? <Change minutes={Number(today) - yesterday} /> : null}
    </View>
  );
}

/**
 * The template spells out four keys: qglWaitTime, tbzWaitTime, and each of them with Yesterday at
 * the end.
 */
type WaitTimes = GroceryFigures<`${'qgl' | 'tbz'}WaitTime${'' | 'Yesterday'}`>;

export function QglWaitTimeCard({ message }: CardProps<WaitTimes>) {
  return (
    <FiguresCard testID="QglWaitTimeCard" title="Wait Time" subTitle="Grocery & GM" {...periodOf(message)}>
      <View style={[layout.row, { alignItems: 'flex-start' }]}>
        <Column
          label="QGL"
          color={Colors.rose}
          today={message.qglWaitTime}
          yesterday={message.qglWaitTimeYesterday}
        />
        <Column
          label="TBZ"
          color={Colors.blue00a}
          today={message.tbzWaitTime}
          yesterday={message.tbzWaitTimeYesterday}
        />
      </View>
    </FiguresCard>
  );
}
QglWaitTimeCard.messageType = ChatMessageTypes.QGL_WAIT_TIME_CARD;
