/*
 * Shows one department as a touchable row with its number, name and count of approvals, and passes
 * a press on to the parent. The index serves only the test ids.
 */
import {
  ChevronRightIcon,
  ColorScale,
  Subheader,
  Subheader2,
  Touchable,
} from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import type { DepartmentSummary } from '../state/records';

/**
 * Lowercasing comes first, then the first letter and each one after a space is raised: ' FRESH
 * PRODUCE ' becomes 'Fresh Produce'. Other separators start no new word, so 'MEAT/SEAFOOD' becomes
 * 'Meat/seafood'.
 */
const capitalised = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .replace(/(^| )\S/g, start => start.toUpperCase());

interface Props {
  readonly summary: DepartmentSummary;
  readonly index: number;
  readonly onPress: () => void;
}

export const DepartmentSummaryListItem = ({ summary, index, onPress }: Props) => (
  <Touchable
    style={styles.row}
    pressedStyle={styles.pressed}
    testID={`ma-department-summary-list-item-btn-${index}`}
    onPress={onPress}
  >
    <Subheader2
      numberOfLines={1}
      style={styles.name}
      testID={`ma-department-summary-list-department-name-${index}`}
    >
      {`D${summary.department} ${capitalised(summary.departmentName ?? '')}`}
    </Subheader2>
    <Subheader
      testID={`ma-department-summary-list-approval-count-${index}`}
    >{`(${summary.totalManagerApprovalsCount})`}</Subheader>
    <View style={styles.chevron} testID={`ma-department-summary-list-chevron-btn-${index}`}>
      <ChevronRightIcon size={24} />
    </View>
  </Touchable>
);

/**
 * A long name shrinks and is cut to its one line, which leaves room for the count. The automatic
 * margin pushes the chevron to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 56,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: ColorScale.gray[10],
    backgroundColor: ColorScale.white,
  },
  pressed: { backgroundColor: ColorScale.gray[10] },
  name: { flexShrink: 1 },
  chevron: { marginLeft: 'auto' },
});
