/*
 * Draws one tab's items as a list of a single section, whose header with the count sticks while
 * `above` scrolls away. Reaching the end asks `pages` for more, and the footer shows the loading
 * or failed state, with a retry that goes the same way. Filtering and the look of a card are left
 * to the caller.
 */
import type { ReactElement, ReactNode } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { Empty } from '../../../components/Empty';
import { Text } from '../../../components/Text';
import { numberOrDefault } from '../../../format/numbers';
import type { LookupItem } from '../../../model/items';
import { Colors, layout, Metrics } from '../../../theme';
import type { PagedItems } from './usePagedItems';

interface Props {
  readonly pages: PagedItems;
  /**
   * The rows to draw, which are fewer than pages.items when the caller filters them.
   */
  readonly shown: readonly LookupItem[];
  /**
   * The number for the header, which may exceed the rows loaded so far; the length of `shown` is
   * the fallback.
   */
  readonly count?: number;
  readonly besideCount?: ReactNode;
  readonly above?: ReactElement;
  readonly renderCard: (item: LookupItem, index: number) => ReactElement;
}

/** A tab's list, under a count that stays at the top. */
export const ItemPages = ({ pages, shown, count, besideCount, above, renderCard }: Props) => (
  <SectionList
    sections={[{ data: shown }]}
    keyExtractor={({ id }, index) => `${id}${index}`}
    renderItem={({ item, index }) => renderCard(item, index)}
    renderSectionHeader={() => (
      <View style={[layout.spread, layout.ruleBelow, styles.count]}>
        <Text bold>{`${numberOrDefault(count, shown.length)} items`}</Text>
        {besideCount}
      </View>
    )}
    stickySectionHeadersEnabled
    ListHeaderComponent={above}
    ListFooterComponent={
      <Empty
        fetching={pages.status === 'loading'}
        fetchingError={pages.status === 'failed'}
        errorMsg="Unable to get more items"
        onRetry={pages.requestMore}
        style={styles.end}
      />
    }
    onEndReached={pages.requestMore}
    onEndReachedThreshold={0.1}
    style={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.grayF6 },
  count: { height: 48, paddingHorizontal: Metrics.margins.large, backgroundColor: Colors.white },
  // Always as high: each change of the list's length reports its end again, and a failing page would never rest.
  end: { height: 96, padding: 0 },
});
