/*
 * Shows the stock of one item on the details screen: three counts, the modular and backroom
 * locations, and a way to further item info. Both kinds of location go through one generic box,
 * which draws a title, a text for an empty list and one ruled line per entry. Colors are chosen
 * here from the raw counts, while Quantity decides what is written for a missing one.
 */
import { useSelector } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Icon } from '../../../components/Icon';
import { Rows } from '../../../components/Rows';
import { Text } from '../../../components/Text';
import { TextButton } from '../../../components/TextButton';
import { NOT_AVAILABLE } from '../../../format/numbers';
import { getLocations } from '../../../format/products';
import type { ItemLocation, LookupItem } from '../../../model/items';
import { getItemInfoEnabled } from '../../../state/selectors';
import { Colors, layout, Metrics } from '../../../theme';
import { openItemInfo, openNearbyStores } from '../itemActions';
import { Quantity } from '../itemParts';

type Styled = Pick<ViewProps, 'style'>;

/**
 * Generic because modular locations are records and backroom bins are plain strings; renderEntry
 * gets whichever type the entries have.
 */
interface BoxProps<Entry> extends Styled {
  readonly title: string;
  readonly entries: readonly Entry[];
  readonly whenNone: string;
  readonly renderEntry: (entry: Entry) => ReactNode;
}

/**
 * The text for an empty list sits on the title's line, so an empty box is just that one line high.
 */
function LocationBox<Entry>({ title, entries, whenNone, renderEntry, style }: BoxProps<Entry>) {
  return (
    <View style={[layout.boxed, styles.box, style]}>
      <View style={[layout.spread, styles.line]}>
        <Text role="heading" color={Colors.gray2e2}>
          {title}
        </Text>
        {entries.length === 0 && (
          <Text size="small" align="right" style={layout.fill}>
            {whenNone}
          </Text>
        )}
      </View>
      <Rows of={entries}>
        {entry => <View style={[layout.ruleAbove, styles.line]}>{renderEntry(entry)}</View>}
      </Rows>
    </View>
  );
}

/**
 * sort works in place, so the positions are copied first to leave the item unchanged. The order is
 * that of text, not of numbers: '95-1-20' comes before '95-1-3'. Missing modulars give no rows,
 * while an empty position is written as not available.
 */
const renderLocation = ({ aisleLocation, modulars }: ItemLocation) => (
  <View style={layout.spread}>
    <Text bold>{aisleLocation}</Text>
    <View style={[layout.end, layout.stack]}>
      <Rows of={[...(modulars ?? [])].sort()}>
        {position => <Text>Position: {position || NOT_AVAILABLE}</Text>}
      </Rows>
    </View>
  </View>
);

interface SectionProps<Place> extends Styled {
  readonly locations: readonly Place[];
}

const SalesFloorSection = ({ locations, style }: SectionProps<ItemLocation>) => (
  <LocationBox
    title="Modular locations"
    whenNone="No modular locations found"
    entries={locations}
    renderEntry={renderLocation}
    style={style}
  />
);

/**
 * Bins have no positions, so the name is the whole entry.
 */
const BackroomSection = ({ locations, style }: SectionProps<string>) => (
  <LocationBox
    title="Backroom locations"
    whenNone="No bin locations assigned"
    entries={locations}
    renderEntry={bin => <Text bold>{bin}</Text>}
    style={style}
  />
);

/**
 * Draws the row only; the caller decides whether item info may be opened at all.
 */
const MoreInfoSection = ({ onPress, style }: Styled & { onPress(): void }) => (
  <Touchable
    onPress={onPress}
    style={[layout.row, layout.boxed, styles.box, styles.line, style]}
    pressedStyle={layout.pressed}
  >
    <View style={layout.fill}>
      <Text bold>Need more info?</Text>
      <Text>View on hands, shelf caps, sales/replenishment history and print labels.</Text>
    </View>
    <Icon icon="ChevronRightIcon" />
  </Touchable>
);

/**
 * Null and undefined are both unknown and get gray. A known count is green above 0 and red
 * otherwise, so 3 is green and 0 is red.
 */
function onHandColor(count?: number | null) {
  if (typeof count !== 'number') return Colors.gray74;
  return count > 0 ? Colors.green2A : Colors.redDE;
}

/**
 * Stands apart from onHandColor because 0 is an ordinary value for a share: 3 on hand may be 3 on
 * the floor and 0 in the back. Only a missing or negative count is grayed, the missing one by way
 * of -1.
 */
const shareColor = (count?: number | null) => ((count ?? -1) < 0 ? Colors.gray74 : Colors.gray2e2);

export function InventorySection({ item, style }: Styled & { readonly item: LookupItem }) {
  const isItemInfoEnabled = useSelector(getItemInfoEnabled);
  // An item without inventory leaves all three counts undefined, and the section is still drawn
  // with its placeholders.
  const { onHandQuantity, salesFloorQuantity, backRoomQuantity } = item.inventory ?? {};
  // One flag covers all three counts, but Quantity heeds it only for a count that is missing, so a
  // known 0 is still printed.
  const inDoubt = item.countMismatchWarningFlag;
  // The row for more info is left out when item info is disabled. ItemCard differs: it stays
  // pressable and checks the same setting on the press.
  return (
    <View style={[layout.block, styles.section, style]}>
      <View style={layout.spread}>
        <Text role="heading" bold size="regular">
          Inventory
        </Text>
        <TextButton testID="ItemDetailsNearbyAvailability" onPress={() => openNearbyStores(item)}>
          Check nearby stores
        </TextButton>
      </View>
      <View style={layout.row}>
        <Quantity
          label="On hand"
          count={onHandQuantity}
          color={onHandColor(onHandQuantity)}
          inDoubt={inDoubt}
        />
        <Quantity
          ruled
          label="Sales floor"
          count={salesFloorQuantity}
          color={shareColor(salesFloorQuantity)}
          inDoubt={inDoubt}
        />
        <Quantity
          label="Backroom"
          count={backRoomQuantity}
          color={shareColor(backRoomQuantity)}
          inDoubt={inDoubt}
        />
      </View>
      <SalesFloorSection locations={getLocations(item)} />
      <BackroomSection locations={entriesOf(item.itemBackroomLocations)} />
      {isItemInfoEnabled && <MoreInfoSection onPress={() => openItemInfo(item, 'item_details')} />}
    </View>
  );
}

/**
 * The vertical space belongs to the lines and not to the box, so the title and the entries stand
 * equally far from the rules between them.
 */
const { medium, large } = Metrics.margins;

const styles = StyleSheet.create({
  section: { gap: large },
  box: { paddingHorizontal: medium },
  line: { paddingVertical: medium },
});
