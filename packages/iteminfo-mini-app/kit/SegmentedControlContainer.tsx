/*
 * Shows a row of tabs and, below it, the content of the selected one. The selection is kept here
 * and starts at the first tab; labels, test ids and children are matched by position alone.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../constants/texts';
import { Colors } from './Colors';
import { bold, regular } from './typography';

interface SegmentedControlContainerProps {
  /**
   * Must be in the order of the children and without duplicates, as the labels serve as React
   * keys. A label without a child shows an empty tab.
   */
  readonly values?: readonly string[];
  readonly testID?: string;
  /** One for each tab. */
  readonly children: readonly ReactNode[];
}

const DEFAULT_TABS = [TEXTS.DAILY, TEXTS.WEEKLY];
/**
 * Covers two tabs; a third one has no test id.
 */
const TAB_IDS = ['daily-tab-selector', 'weekly-tab-selector'];

export function SegmentedControlContainer({
  values = DEFAULT_TABS,
  testID = 'segmented-control-container',
  children,
}: SegmentedControlContainerProps) {
  // Only the selected child is rendered, so the others lose their state. Two children of the same
  // type need different keys, or React takes them for one and carries the state across.
  const [selected, setSelected] = useState(0);
  return (
    <View testID={testID}>
      <View role="radiogroup" style={styles.control}>
        {values.map((label, index) => (
          <Touchable
            key={label}
            testID={TAB_IDS[index]}
            accessibilityRole="radio"
            aria-checked={index === selected}
            hitSlop={4}
            style={[styles.tab, index === selected && styles.selectedTab]}
            onPress={() => setSelected(index)}
          >
            <Text style={index === selected ? styles.selectedLabel : styles.label}>{label}</Text>
          </Touchable>
        ))}
      </View>
      {children[selected]}
    </View>
  );
}

const styles = StyleSheet.create({
  control: {
    width: 300,
    maxWidth: '100%',
    minHeight: 42,
    alignSelf: 'center',
    flexDirection: 'row',
    padding: 3,
    borderRadius: 5,
    backgroundColor: Colors.disabledCardBgColor,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  selectedTab: { backgroundColor: Colors.white },
  label: regular(16, 24, Colors.black),
  selectedLabel: bold(16, 24, Colors.black),
});
