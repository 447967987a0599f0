/*
 * Shows the orders arriving next for an item, or a message in their place. Orders depend on the
 * additional item lookup, so an error or a loading state of either request counts for this
 * section. Rows that are already there stay visible above the loader.
 */
import { useSelector } from '@velmora/global-store';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { bold, Colors, ReplenishmentLoader, ReplenishmentTable, SectionMessage } from '../../kit';
import {
  itemInfoAdditionalErrorSelector,
  itemInfoAdditionalSelector,
  itemReplenishmentlsLoadingSelector,
  replenishmentDataSelector,
  replenishmentErrorSelector,
} from '../../state/selectors';

export function ItemReplenishment({ onRetry }: { readonly onRetry: () => void }) {
  const data = useSelector(replenishmentDataSelector);
  // A retry begins with the lookup that orders need. Until it answers, their own state still tells of the failure.
  const isRetrying = useSelector(itemInfoAdditionalSelector).isLoading;
  const isLoading = useSelector(itemReplenishmentlsLoadingSelector) || isRetrying;
  const hasFailed = useSelector(state =>
    Boolean(itemInfoAdditionalErrorSelector(state) || replenishmentErrorSelector(state)),
  );

  // Failure is tested before emptiness, or a failed request without rows would read as no orders.
  // During a retry both tests are passed over, which leaves the heading, the table and the loader.
  if (hasFailed && !isRetrying) return <SectionMessage retry={onRetry} />;
  if (!isLoading && data.tableData.length === 0) return <SectionMessage message={TEXTS.NO_ORDERS_TEXT} />;
  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.heading}>
        {TEXTS.ARRIVING_NEXT}
      </Text>
      <ReplenishmentTable tableData={data} />
      {isLoading && <ReplenishmentLoader />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { backgroundColor: Colors.white },
  heading: { ...bold(14, 20), paddingHorizontal: '4.5%', paddingTop: 4, paddingBottom: 12 },
});
