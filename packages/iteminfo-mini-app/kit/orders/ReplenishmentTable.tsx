/*
 * Shows replenishment orders as a table of five columns, with a legend for the statuses and a
 * loader of the same layout. One row component lays out the head, the orders and the loader; each
 * passes it a function that returns the content for a column number. Orders are first stripped of
 * empty entries, then given the current in-transit quantity, and only then drawn. Whether the
 * legend is open lives in the store, so a press on the status heading dispatches an action and the
 * selector brings the sheet up.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import {
  ReplenishmentActions,
  type ReplenishmentData,
  type ReplenishmentOrder,
} from '../../state/replenishment';
import { inTransitQtySelector, orderStatusVisibilitySelector } from '../../state/selectors';
import { withKeys } from '../../utils/withKeys';
import { AnimatedLoaderFill } from '../AnimatedLoaderFill';
import { BottomSheet } from '../BottomSheet';
import { Colors } from '../Colors';
import { regular } from '../typography';
import { OrderStatuses } from './OrderStatuses';

/**
 * Flex shares that add up to 4.3: the first column gets 1.2 / 4.3, about 28% of the row's inner
 * width, and the last about 2%. Their count sets the number of cells, so a change here has to go
 * with the two column numbers below.
 */
const COLUMN_WEIGHTS = [1.2, 0.8, 1.2, 1, 0.1];
const STATUS_COLUMN = 2;
const LAST_COLUMN = 4;

const Row = ({
  isHead,
  cellAt,
}: {
  readonly isHead?: boolean;
  readonly cellAt: (column: number) => ReactNode;
}) => (
  <View role="row" style={[styles.row, isHead && styles.head]}>
    {withKeys(COLUMN_WEIGHTS).map(([column, flex]) => (
      <View key={column} role={isHead ? 'columnheader' : 'cell'} style={[styles.cell, { flex }]}>
        {cellAt(column)}
      </View>
    ))}
  </View>
);

/**
 * An absent or empty text gives null, but Row still draws the cell's view around it, so the
 * columns stay aligned.
 */
function orderCell(order: ReplenishmentOrder, column: number) {
  const text = order[column];
  if (!text) return null;
  // The last column is too narrow for its word, which reaches into the empty ETA beside it.
  if (column === LAST_COLUMN) return <Text style={[styles.text, styles.last]}>{text}</Text>;
  if (column !== STATUS_COLUMN) return <Text style={styles.text}>{text}</Text>;
  // Pending orders get the grey chip, and every other status keeps the alert colours.
  return <Text style={[styles.chip, text === TEXTS.PENDING_ORDER && styles.pendingChip]}>{text}</Text>;
}

export function ReplenishmentTable({
  tableData: { tableHead, tableData },
}: {
  readonly tableData: ReplenishmentData;
}) {
  const dispatch = useDispatch();
  const isLegendOpen = useSelector(orderStatusVisibilitySelector);
  const inTransitQty = useSelector(inTransitQtySelector);
  const showLegend = (visibility: boolean) =>
    dispatch(ReplenishmentActions.toggleOrderStatusesVisibility(visibility));

  const headCell = (column: number) =>
    column === STATUS_COLUMN ? (
      <Touchable hitSlop={10} style={styles.status} onPress={() => showLegend(true)}>
        <Text style={styles.text}>{tableHead[column]}</Text>
        <FontIcon name="info" size={20} color={Colors.greyText} />
      </Touchable>
    ) : (
      <Text style={styles.text}>{tableHead[column]}</Text>
    );

  // The test's [null, order, [], undefined] comes down to [order], so the destructuring below
  // never meets null.
  const present = tableData.flatMap(order => (order?.length ? [order] : []));
  // For an order in transit the store's quantity replaces its own: with 4 in the store, an order
  // of 6 shows "4". The other values keep their places, since cells are found by position.
  const orders = present.map(
    ([ordered, qty, status, ...rest]): ReplenishmentOrder => [
      ordered,
      status === TEXTS.IN_TRANSIT ? String(inTransitQty) : qty,
      status,
      ...rest,
    ],
  );

  return (
    <View role="table">
      <Row isHead cellAt={headCell} />
      {withKeys(orders).map(([key, order]) => (
        <Row key={key} cellAt={column => orderCell(order, column)} />
      ))}
      <BottomSheet visible={isLegendOpen} title={TEXTS.ORDER_STATUSES} onDismiss={() => showLegend(false)}>
        <OrderStatuses />
      </BottomSheet>
    </View>
  );
}

/**
 * The rows form one accessible element, so a screen reader announces the loading once. The last
 * column returns false, which React draws as nothing.
 */
export const ReplenishmentLoader = () => (
  <View accessible role="progressbar" accessibilityLabel={TEXTS.LOADING}>
    {[1, 2, 3].map(row => (
      <Row
        key={row}
        cellAt={column => column !== LAST_COLUMN && <AnimatedLoaderFill style={styles.loader} />}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    paddingHorizontal: '4.5%',
    borderBottomWidth: 1,
    borderBottomColor: Colors.dividerGrey,
  },
  head: { minHeight: 36, borderBottomWidth: 0, backgroundColor: Colors.greyBg },
  cell: { alignItems: 'flex-start', justifyContent: 'center', paddingVertical: 6 },
  text: regular(13, 18),
  last: { position: 'absolute', right: 0, width: 40, textAlign: 'right', color: Colors.greyText },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  chip: {
    ...regular(12, 16, Colors.alertTextAlternate),
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: 2,
    backgroundColor: Colors.alertFlagBackground,
  },
  pendingChip: { color: Colors.darkText, backgroundColor: Colors.greyBg },
  loader: { width: '80%', height: 20, borderRadius: 10 },
});
