/*
 * Shows an item's history as day titles with their events, and a footer that tells how the loading
 * stands. rowsSelector flattens the stored days into one list, which WindowedRows draws with the
 * help of the screen's scroll events. useHistoryPages takes the scroll state and the row count,
 * and gives back the history, whether its end is reached and a possible retry, from which the
 * footer picks what to show.
 */
import { createSelector, useSelector } from '@velmora/global-store';
import { StyleSheet, View } from 'react-native';
import { Colors, ErrorCard } from '../../kit';
import type { HistoryEvent } from '../../services/wireFormats';
import type { ItemHistoryState } from '../../state/itemHistory';
import {
  hasNoGroupSelector,
  itemHistoryDataSelector,
  itemInfoAdditionalErrorSelector,
  retailUOMSelector,
} from '../../state/selectors';
import { eventTypes } from './eventTypes';
import {
  EndOfHistory,
  ItemHistoryItem,
  ItemHistoryItemIsLoading,
  ItemHistoryItemSectionHeader,
  NoItemHistory,
} from './historyRows';
import { useHistoryPages } from './useHistoryPages';
import { WindowedRows } from './WindowedRows';

/** A day's title, then its events. A day without an event that we know is left out. */
const rowsSelector = createSelector([itemHistoryDataSelector], days =>
  days.flatMap(({ title, data }): (string | HistoryEvent)[] => {
    // A day "Monday" with known events A and B and an unknown C gives "Monday", A, B. Titles and
    // events share one array and are told apart later by being a string or not.
    const events = data.filter(({ eventType }) => eventTypes.has(eventType));
    return events.length > 0 ? [title, ...events] : [];
  }),
);

interface ListFooterProps {
  readonly reachedEnd: boolean;
  readonly itemHistory: ItemHistoryState;
  readonly onRetry: () => void;
}

export function ListFooterComponent({ reachedEnd, itemHistory: { data, error }, onRetry }: ListFooterProps) {
  const itemFailed = useSelector(itemInfoAdditionalErrorSelector);
  const hasNoGroup = useSelector(hasNoGroupSelector);
  // The order of these checks decides: the end or a missing group wins over an error, and an error
  // wins over the loading row. Without a group no page can be asked for, so the loading row would
  // stay for good.
  if (reachedEnd || hasNoGroup) return data.length === 0 ? <NoItemHistory /> : <EndOfHistory />;
  // If only the item lookup failed, there is no history error to quote and the card gets no
  // message.
  if (itemFailed || error)
    return <ErrorCard isCircleWarning errorMessage={error ? error.message : undefined} retry={onRetry} />;
  return <ItemHistoryItemIsLoading />;
}

interface ItemHistoryProps {
  readonly scrolledToEnd: boolean;
  /** Of the screen's scroll view. */
  readonly onScroll: (listener: () => void) => () => void;
  /** Repeats the lookup that gives the group number, without which no history can be asked for. */
  readonly onRetry: () => void;
}

export function ItemHistory({ scrolledToEnd, onScroll, onRetry }: ItemHistoryProps) {
  const rows = useSelector(rowsSelector);
  // The count is taken after the filtering and includes the titles, so one day with two known
  // events counts as 3.
  const { history, reachedEnd, retry } = useHistoryPages(scrolledToEnd, rows.length);
  const unit = useSelector(retailUOMSelector);

  // The footer's retry is the one from the paging hook if it offers one; otherwise the press
  // repeats the lookup of the group number.
  return (
    <View testID="item-history" style={styles.list}>
      <WindowedRows
        rows={rows}
        onScroll={onScroll}
        renderRow={row =>
          typeof row === 'string' ? (
            <ItemHistoryItemSectionHeader title={row} />
          ) : (
            <ItemHistoryItem event={row} unit={unit} />
          )
        }
      />
      <ListFooterComponent reachedEnd={reachedEnd} itemHistory={history} onRetry={retry ?? onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: '4.5%', paddingBottom: 8, backgroundColor: Colors.white },
});
