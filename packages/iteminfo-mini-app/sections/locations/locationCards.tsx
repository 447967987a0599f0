/*
 * Draws the cards of the locations page: the inventory sum, the modular locations with their shelf
 * capacities, the flex and feature displays and the backroom bins. The three lists share one
 * generic card that supplies heading, dividers, keys and empty text, and each passes it a function
 * that draws a single entry. No state is held here: data and the optional edit callbacks come in
 * as props, and an edit button appears only where a callback is given.
 */
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { bold, Card, ColoredCount, Colors, HorizontalDivider, regular } from '../../kit';
import type { BackroomLocation, SalesFloorLocation } from '../../services/wireFormats';
import { withKeys } from '../../utils/withKeys';
import { positionText } from './positionText';

/**
 * The two fallbacks differ on purpose of type: a quantity of 0 is kept, while an empty unit is
 * replaced. So 0 with an empty unit reads 0 ea, and an undefined quantity shows the double dash
 * before the unit.
 */
const amount = (quantity: number | undefined, unit: string) =>
  `${quantity ?? TEXTS.SEPARATOR_DOUBLE_DASH} ${unit || 'ea'}`;

interface ListCardProps<Entry> {
  readonly title: string;
  readonly columnTitle?: string;
  readonly emptyText: string;
  readonly entries: readonly Entry[];
  /**
   * Called with one entry at a time. Key and divider come from the card, so the function returns
   * the content alone.
   */
  readonly children: (entry: Entry) => ReactNode;
}

/**
 * The comma after Entry makes the parser read a type parameter here and not a JSX tag. A divider
 * stands above each entry and also above the empty text, so the heading is set off in both cases.
 */
const ListCard = <Entry,>({ title, columnTitle, emptyText, entries, children }: ListCardProps<Entry>) => (
  <Card style={styles.listCard}>
    <View style={styles.heading}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.label}>{columnTitle}</Text>
    </View>
    {withKeys(entries).map(([key, entry]) => (
      <View key={key}>
        <HorizontalDivider />
        {children(entry)}
      </View>
    ))}
    {entries.length === 0 && (
      <>
        <HorizontalDivider />
        <Text style={[styles.label, styles.empty]}>{emptyText}</Text>
      </>
    )}
  </Card>
);

/**
 * Either part may be undefined. React then draws no text for it, and the row keeps its minimum
 * height of 48.
 */
const Line = ({ name, value }: Readonly<Record<'name' | 'value', string | undefined>>) => (
  <View style={styles.line}>
    <Text style={styles.name}>{name}</Text>
    <Text style={styles.text}>{value}</Text>
  </View>
);

/**
 * The test ID is built from the visible label, so rewording or translating a label changes the ID
 * with it. Without a color the choice is left to ColoredCount.
 */
const Term = ({
  label,
  quantity,
  color,
}: {
  readonly label: string;
  readonly quantity: number;
  readonly color?: string;
}) => (
  <View style={styles.term}>
    <ColoredCount testID={`${label}-total`} numberOfLines={1} color={color}>
      {quantity}
    </ColoredCount>
    <Text style={styles.label}>{label}</Text>
  </View>
);

interface AvailableInventoryProps extends Readonly<Record<'salesFloor' | 'backroom' | 'onHand', number>> {
  readonly onEdit?: () => void;
}

/**
 * The plus and equals signs are only drawn. On hand is a figure of its own and is not added up
 * here, so 5, 7 and 11 would be shown just as they are passed in.
 */
export const AvailableInventory = ({ salesFloor, backroom, onHand, onEdit }: AvailableInventoryProps) => (
  <Card>
    <Text role="heading" style={styles.title}>
      {TEXTS.AVAILABLE_INVENTORY_TITLE}
    </Text>
    <View style={styles.sum}>
      <Term label={TEXTS.SALES_FLOOR} quantity={salesFloor} color={Colors.black} />
      <Text style={styles.operator}> + </Text>
      <Term label={TEXTS.BACKROOM} quantity={backroom} color={Colors.black} />
      <Text style={styles.operator}> = </Text>
      <Term label={TEXTS.ON_HAND_QTY} quantity={onHand} />
    </View>
    {onEdit && (
      <SecondaryButton small style={styles.edit} onPress={onEdit}>
        {TEXTS.EDIT_ON_HAND}
      </SecondaryButton>
    )}
  </Card>
);

interface ModularLocationsProps {
  readonly locations: readonly SalesFloorLocation[];
  readonly unit: string;
  readonly onEdit?: (location: SalesFloorLocation) => void;
}

/**
 * A location without mods still gets its name and edit button, with no position lines below.
 * Position and capacity fall back to the double dash independently: position 7 with capacity 12
 * and an empty unit reads 007 and 12 ea. The key from withKeys must stay a number counted from 0,
 * because it also keeps the divider off the first position.
 */
export const ModularLocations = ({ locations, unit, onEdit }: ModularLocationsProps) => (
  <ListCard
    title={TEXTS.MODULAR_LOCATIONS}
    columnTitle={`${TEXTS.SHELF_CAP} ${TEXTS.QTY}`}
    emptyText={TEXTS.NO_MODULAR_LOCATIONS_TEXT}
    entries={locations}
  >
    {location => (
      <>
        <View style={styles.line}>
          <Text style={styles.name}>{location.displayName}</Text>
          {onEdit && (
            <SecondaryButton small onPress={() => onEdit(location)}>
              {TEXTS.EDIT_SHELF_CAP}
            </SecondaryButton>
          )}
        </View>
        {withKeys(location.mods ?? []).map(([index, { position, capacityCnt }]) => (
          <View key={index} style={styles.position}>
            {index > 0 && <HorizontalDivider />}
            <View style={styles.line}>
              <Text style={styles.text}>{`${TEXTS.POSITION}: ${positionText(position)}`}</Text>
              <Text style={styles.text}>{amount(capacityCnt, unit)}</Text>
            </View>
          </View>
        ))}
      </>
    )}
  </ListCard>
);

/**
 * No column title is passed, so the right side of the heading stays blank above the location
 * types.
 */
export const FlexAndFeatureLocations = ({
  locations,
}: {
  readonly locations: readonly SalesFloorLocation[];
}) => (
  <ListCard title={TEXTS.FLEX_AND_FEATURE} emptyText={TEXTS.NO_FLEX_FEATURE_TEXT} entries={locations}>
    {({ displayName, locationType }) => <Line name={displayName} value={locationType} />}
  </ListCard>
);

/**
 * A bin with an undefined quantity shows the double dash and not 0, which keeps unknown apart from
 * empty.
 */
export const BackroomLocations = ({
  bins,
  unit,
}: {
  readonly bins: readonly BackroomLocation[];
  readonly unit: string;
}) => (
  <ListCard
    title={TEXTS.BACKROOM}
    columnTitle={TEXTS.QUANTITY}
    emptyText={TEXTS.NO_BACKROOM_LOCATIONS_TEXT}
    entries={bins}
  >
    {({ displayName, quantity }) => <Line name={displayName} value={amount(quantity, unit)} />}
  </ListCard>
);

/**
 * Title and name may shrink, so a long one wraps and does not push the value or button out of its
 * row.
 */
const styles = StyleSheet.create({
  listCard: { paddingBottom: 4 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  title: { ...bold(16, 24, Colors.black), flexShrink: 1 },
  label: regular(14, 20, Colors.greyText),
  empty: { paddingVertical: 16 },
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  name: { ...bold(14, 20), flexShrink: 1 },
  text: regular(14, 20),
  position: { marginLeft: 16 },
  sum: { flexDirection: 'row', marginTop: 12 },
  term: { flex: 1, alignItems: 'center' },
  operator: regular(20, 30),
  edit: { alignSelf: 'flex-end', marginTop: 16 },
});
