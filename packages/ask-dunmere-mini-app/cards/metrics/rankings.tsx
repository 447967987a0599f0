/*
 * Shows two ranked lists from chat messages: top categories of a department and top items of a
 * store, market or company. Both put a ChatCard header over Rows, and each entry becomes a
 * RankedRow whose rank goes through twoDigits. Nothing here sorts: the rank shown is read from the
 * entry, not worked out from its position. Amounts and percentages are turned into text while
 * rendering, and both components carry their message type as a property.
 */
import { View } from 'react-native';
import { ChatCard } from '../../components/ChatCard';
import { Picture } from '../../components/Picture';
import { RankedRow } from '../../components/RankedRow';
import { Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import { abbreviateCurrency, addCommas, type Figure, NOT_AVAILABLE } from '../../format/numbers';
import { phrase, sentenceCase, titleCase } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors, layout, Metrics } from '../../theme';
import { getPercentRowDetail } from './figures';

/**
 * Pads to two characters so that ranks line up: 7 becomes 07, while 12 and 100 stay as they are.
 * The optional call lets an absent phrase through as undefined.
 */
const twoDigits = (rank?: number) => phrase`${rank}`?.padStart(2, '0');

interface Category {
  readonly rank: number;
  readonly catgName?: string;
  readonly salesAmount?: Figure;
  readonly compSalesPct?: Figure;
}

interface CategoryRanking {
  readonly title?: string;
  readonly formattedTimeRange?: string;
  readonly deptName?: string;
  readonly categories?: readonly Category[];
}

function renderCategory({ rank, catgName, salesAmount, compSalesPct }: Category) {
  // Rounds to cents and goes back to a number, so the test below sees the rounded amount. 1234.567
  // becomes 1234.57, while 0.004 becomes 0 and shows as NOT_AVAILABLE. A missing amount becomes
  // NaN, which is falsy too and ends the same way.
  const amount = Number(Number(salesAmount).toFixed(2));
  // Value and style come from one call, so the text and its look are based on the same percentage.
  const change = getPercentRowDetail(compSalesPct);
  return (
    <RankedRow rank={twoDigits(rank)}>
      <View style={layout.fill}>
        <Text numberOfLines={1} color={Colors.gray2e2}>
          {sentenceCase(catgName)}
        </Text>
        <Text size="small">Sales: {amount ? `$${addCommas(amount)}` : NOT_AVAILABLE}</Text>
      </View>
      <Text bold style={change.valueStyle}>
        {change.value}
      </Text>
    </RankedRow>
  );
}

export function TopCategories({ message }: CardProps<CategoryRanking>) {
  // An empty title falls back to the default as well as a missing one, since the test is for a
  // falsy value.
  return (
    <ChatCard testID="TopCategoriesCard" noPadding>
      <ChatCard.Header
        title={message.title || 'Top Categories'}
        subTitle={message.deptName}
        headerCallout={titleCase(message.formattedTimeRange)}
        style={layout.padded}
      />
      <Rows of={message.categories}>{renderCategory}</Rows>
    </ChatCard>
  );
}
TopCategories.messageType = ChatMessageTypes.TOP_CATEGORIES;

/**
 * Maps the level named in a message to the item field that holds its rank: 'market' reads
 * rankInMarket. The const assertion keeps the literal names, from which both the rank fields of
 * TopItem and the allowed levels are derived, so a new level is added here alone.
 */
const RANK_FIELDS = { store: 'rankInStore', market: 'rankInMarket', company: 'rankInCompany' } as const;

interface TopItem extends Partial<Record<(typeof RANK_FIELDS)[keyof typeof RANK_FIELDS], number>> {
  readonly itemDesc?: string;
  readonly imageUrl?: string;
  readonly qtySold?: Figure;
  readonly retailAmount?: Figure;
  readonly profitAmount?: Figure;
  readonly salesAmount?: Figure;
}

interface ItemRanking {
  readonly title?: string;
  readonly cardTimeRange?: string;
  readonly deptName?: string;
  readonly topItemType?: string;
  readonly level: keyof typeof RANK_FIELDS;
  readonly items?: readonly TopItem[];
}

export function TopItems({ message }: CardProps<ItemRanking>) {
  // The match is exact: any other type, or none, shows sales. Both the amount and its caption
  // depend on this flag and must keep doing so, or a profit could be captioned as sales.
  const isByProfit = message.topItemType === 'profit';
  return (
    <ChatCard testID="TopItemsCard" noPadding>
      <ChatCard.Header
        title={message.title || 'Top Items'}
        subTitle={message.deptName}
        headerCallout={message.cardTimeRange}
        style={layout.padded}
      />
      <Rows of={message.items}>
        {item => (
          <RankedRow rank={twoDigits(item[RANK_FIELDS[message.level]])}>
            <View style={layout.fill}>
              <Text numberOfLines={1} color={Colors.gray2e2}>
                {sentenceCase(item.itemDesc)}
              </Text>
              <View style={layout.row}>
                <Picture uri={item.imageUrl} size={Metrics.images.medium} />
                <View style={layout.fill}>
                  <Text size="small">{phrase`Qty sold: ${item.qtySold}`}</Text>
                  <Text size="small">{phrase`Retail price: $${item.retailAmount}`}</Text>
                </View>
                <View style={layout.end}>
                  <Text bold color={Colors.green2A}>
                    {abbreviateCurrency(isByProfit ? item.profitAmount : item.salesAmount)}
                  </Text>
                  <Text size="small">{isByProfit ? 'Total profit' : 'Total sales'}</Text>
                </View>
              </View>
            </View>
          </RankedRow>
        )}
      </Rows>
    </ChatCard>
  );
}
TopItems.messageType = ChatMessageTypes.TOP_ITEMS;
