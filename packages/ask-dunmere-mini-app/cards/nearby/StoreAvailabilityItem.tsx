/*
 * Draws one store of the nearby list: its name, address and distance, its stock of the item, and
 * its phone and hours. The store's details come in as props, while the stock is fetched by the row
 * itself, so a slow or failed answer touches that row alone. A spinner holds the place until the
 * request ends; then Stock takes the answer, or a short text says that there is none.
 */
import { useAsync } from '@velmora/ui-components/useAsync';
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { View } from 'react-native';
import { Icon } from '../../components/Icon';
import { Bold, Text } from '../../components/Text';
import { TextButton } from '../../components/TextButton';
import { formatCurrency2D } from '../../format/numbers';
import { getFirstProductLocation, getLocations } from '../../format/products';
import { joined, phrase } from '../../format/words';
import { dial } from '../../launcher/launchApp';
import type { ItemAvailability, NearbyStore } from '../../model/items';
import { dataOf } from '../../services/client';
import { VelmoraApi } from '../../services/VelmoraApi';
import { Colors, layout, Metrics } from '../../theme';

const getItemAvailability = (storeNbr: number, upc?: string) =>
  dataOf(VelmoraApi.getItemInventory(storeNbr, upc));

/**
 * Takes out the quantity and the price; the remaining fields stay together as the item in which
 * the aisle is looked up.
 */
function Stock({ inventory, retailPrice, ...item }: ItemAvailability) {
  // A quantity of 0 is still a number and gives a red "0 in stock". With no inventory or no
  // quantity the text is "Not sold here".
  const onHand = inventory?.onHandQuantity;
  return (
    <>
      {typeof onHand === 'number' ? (
        <Text align="right">
          <Bold style={{ color: onHand > 0 ? Colors.green2A : Colors.redDE }}>{onHand}</Bold> in stock
        </Text>
      ) : (
        <Text align="right">Not sold here</Text>
      )}
      <Text>{formatCurrency2D(retailPrice)}</Text>
      <Text>{getFirstProductLocation(getLocations(item)).aisle}</Text>
    </>
  );
}

interface Props extends NearbyStore {
  readonly upc?: string;
  /**
   * Goes into the test IDs only, to tell the rows apart.
   */
  readonly index: number;
}

/** A store, which is asked for its stock when its row is first shown. */
export function StoreAvailabilityItem({ storeNbr, upc, index, callPhoneNumber, ...store }: Props) {
  // A failed request has no result to show, so it ends as "Stock unknown" once fetching is over.
  const { fetching, result } = useAsync(() => getItemAvailability(storeNbr, upc));
  // The number dialled and the number shown are separate fields. Only the first makes a button,
  // labelled with the second or, without that, with itself; a store that has just the second shows
  // it as plain text. Hours need both a start and an end.
  return (
    <View style={[layout.block, layout.ruleBelow, layout.stack]}>
      <View style={[layout.row, { alignItems: 'flex-start' }]}>
        <View style={{ flex: 2 }}>
          <Text testID={`NearbyStoreNumber-${index}`} bold numberOfLines={2}>
            {joined(' ', store.storeType, phrase`#${storeNbr}`)}
          </Text>
          <Text testID={`NearbyStoreAddress-${index}`}>{store.storeAddress}</Text>
          <Text testID={`NearbyStoreDistance-${index}`}>{store.distanceInMiles}</Text>
        </View>
        <View testID={`NearbyStoreInventory-${index}`} style={[layout.fill, layout.end]}>
          {fetching && <Spinner small color={Colors.gray74} />}
          {!fetching && (result ? <Stock {...result} /> : <Text align="right">Stock unknown</Text>)}
        </View>
      </View>
      <View style={[layout.spread, { flexWrap: 'wrap' }]}>
        {callPhoneNumber ? (
          <TextButton testID={`NearbyStorePhone-${index}`} onPress={() => dial(callPhoneNumber)}>
            {store.displayPhoneNumber || callPhoneNumber}
          </TextButton>
        ) : (
          <Text>{store.displayPhoneNumber}</Text>
        )}
        {store.storeStartTime && store.storeEndTime ? (
          <View testID={`NearbyStoreHours-${index}`} style={layout.row}>
            <Icon icon="ClockIcon" size={Metrics.icons.xxtiny} />
            <Text>{`${store.storeStartTime} - ${store.storeEndTime}`}</Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}
