/*
 * Shows a leaderboard that starts short and opens to its full length in place. The rows come ready
 * ranked from the service and are drawn in the order they arrive, without sorting. The number of
 * visible rows is the only state, and the action below the rows raises it to the length of the
 * data.
 */
import { entriesOf } from '@velmora/platform/http';
import { useState } from 'react';
import { View } from 'react-native';
import { ChatCard } from '../../components/ChatCard';
import { RankedRow } from '../../components/RankedRow';
import { Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors, layout, Metrics } from '../../theme';
import { Points, VpiImage } from './vpiParts';

interface Leaderboard {
  readonly title?: string;
  readonly subTitle?: string;
  /**
   * Only the starting length; missing or 0 means ten.
   */
  readonly amountToShow?: number;
  readonly viewMoreActionText?: string;
  readonly data?: readonly {
    rank: number | string;
    name?: string;
    description?: string;
    imageUrl?: string;
    points?: number;
  }[];
}

/**
 * The header needs a title, so a subtitle without one is not shown.
 */
export function VpiTop10({ message }: CardProps<Leaderboard>) {
  const { title, subTitle } = message;
  const data = entriesOf(message.data);
  // The message is read for this only at the first render; a later change of amountToShow does not
  // reset a list that is already open.
  const [count, setCount] = useState(message.amountToShow || 10);
  const viewMore = {
    title: message.viewMoreActionText || 'View full leaderboard',
    detail: true,
    // With 25 entries and no amountToShow, ten rows are shown; a press sets the count to 25, and
    // the footer goes because 25 is not more than 25.
    onPress: () => setCount(data.length),
  };
  return (
    <ChatCard testID="VpiTop10Card" noPadding>
      {title ? <ChatCard.Header title={title} subTitle={subTitle} style={layout.padded} /> : null}
      <Rows of={data.slice(0, count)}>
        {({ rank, name, description, imageUrl, points }) => (
          <RankedRow rank={rank}>
            <VpiImage url={imageUrl} size={Metrics.images.medium} />
            <View style={layout.fill}>
              <Text numberOfLines={1}>{name}</Text>
              <Text size="small" numberOfLines={1} color={Colors.gray747}>
                {description}
              </Text>
            </View>
            <Points points={points} />
          </RankedRow>
        )}
      </Rows>
      {data.length > count && (
        <ChatCard.FooterActions actions={[viewMore]} style={[layout.ruleAbove, layout.padded]} />
      )}
    </ChatCard>
  );
}
VpiTop10.messageType = ChatMessageTypes.VPI_TOP_10;
