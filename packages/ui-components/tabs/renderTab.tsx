/*
 * Turns one list item into a pressable tab with icon, title and badge. `renderTab` is a plain
 * function that compares ids and binds the item and its position to the press, so that `Tab` gets
 * by with a boolean and a callback without arguments.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type BadgeInfo, CountBadge } from '../components/CountBadge';
import { FontIcon } from '../components/FontIcon';
import { PressArea } from '../components/PressArea';
import { Gray160, PrimaryColor, TARNEL_BOLD, TARNEL_REGULAR } from '../constants';
import { getRelativeWidth } from '../utils/getRelativeWidth';

export interface TabBarItem {
  /** The name of the route that the item stands for. */
  readonly id: string;
  readonly title: string;
  readonly icon: string;
  /**
   * Shown while the tab is marked; without it `icon` serves both states.
   */
  readonly iconSelected?: string;
  readonly iconSize?: number;
  readonly badgeInfo?: BadgeInfo;
}

export function renderTab(
  item: TabBarItem,
  index: number,
  onPress: (item: TabBarItem, index: number) => void,
  markedId: string | undefined,
) {
  // Ids must be unique within a list: they are the React keys, and two equal ones would be marked
  // together. `marked` and `onPress` follow the spread, so an item cannot replace them.
  return <Tab key={item.id} {...item} marked={item.id === markedId} onPress={() => onPress(item, index)} />;
}

interface TabProps extends TabBarItem {
  readonly marked: boolean;
  readonly onPress: () => void;
}

function Tab({ id, title, icon, iconSelected = icon, iconSize, badgeInfo, marked, onPress }: TabProps) {
  return (
    <PressArea
      accessibilityRole="tab"
      testID={id}
      aria-selected={marked}
      style={[styles.slot, { width: getRelativeWidth(75) }]}
      onPress={onPress}
    >
      <View testID="tab" style={styles.box}>
        <FontIcon
          name={marked ? iconSelected : icon}
          size={iconSize}
          color={marked ? PrimaryColor : Gray160}
        />
        <View style={styles.titleBox}>
          <Text maxFontSizeMultiplier={1.2} style={[styles.title, marked && styles.markedTitle]}>
            {title}
          </Text>
        </View>
        <CountBadge {...badgeInfo} style={styles.badge} />
      </View>
    </PressArea>
  );
}

/**
 * At a pixel ratio of 2 the slot is 1.5 * 75 / 2 = 56.25 wide; at 1 it would be 37.5, and
 * `minWidth` lifts it to 56. The title box of 76 sticks out of the 36 wide `box` by 20 on either
 * side.
 */
const styles = StyleSheet.create({
  slot: { minWidth: 56, alignItems: 'center', paddingTop: 12, paddingBottom: 9 },
  box: { width: 36, alignItems: 'center', gap: 4 },
  // Wider than the slot, which is too narrow for the longest titles on many screens.
  titleBox: { width: 76 },
  title: { textAlign: 'center', fontFamily: TARNEL_REGULAR, fontSize: 10, color: Gray160 },
  markedTitle: { fontFamily: TARNEL_BOLD, color: PrimaryColor },
  badge: { top: -8 },
});
