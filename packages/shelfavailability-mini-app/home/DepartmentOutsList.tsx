/*
 * Shows a week's outs by department: the dates on top, two sections in the middle and the total
 * below, with a scanning button in the footer if isByod is set. The departments are sorted and
 * split on each render, and hasOuts decides both the section of a row and the colour of its count,
 * so the two cannot disagree.
 */
import { Body, Body2, Subheader, Subheader2 } from '@velmora/xnr-shared-components';
import { SectionList, StyleSheet, View } from 'react-native';
import { ScanningButton } from '../components/ScanningButton';
import { COLORS } from '../constants';
import type { DepartmentOutsEntry, OutsSummary } from '../services/records';
import { useTexts } from '../texts';
import { getDateInterval } from './getDateInterval';

/**
 * A department without a count is treated as having 0 outs.
 */
const hasOuts = ({ outsScanned = 0 }: DepartmentOutsEntry) => outsScanned > 0;

function sortDepartments(departments: readonly DepartmentOutsEntry[]) {
  // Copied first, because sort works in place and the array belongs to the caller's summary.
  // Filtering keeps the order, so both halves stay sorted by number: 9 with 0 outs, 5 with 2 and 1
  // with 3 give [1, 5] and [9].
  const sorted = [...departments].sort((one, other) => one.number - other.number);
  return [sorted.filter(hasOuts), sorted.filter(department => !hasOuts(department))] as const;
}

const DepartmentOutsListItem = ({ department }: { readonly department: DepartmentOutsEntry }) => (
  <View style={styles.row}>
    <Subheader style={styles.grow}>{`D${department.number} ${department.description}`}</Subheader>
    <Subheader2 style={{ color: hasOuts(department) ? COLORS.green : COLORS.textGray }}>
      {department.outsScanned}
    </Subheader2>
  </View>
);

/** Over the departments that have outs, the counts have a heading of their own. */
function DepartmentOutsListSectionHeader({ title }: { readonly title: string }) {
  // The header gets only the title, so it knows its section by comparing translated texts. Both
  // sides come from the same key; changing the key in the section list alone would make the label
  // over the counts disappear.
  const t = useTexts();
  return (
    <View style={styles.row}>
      <Subheader2 role="heading" style={styles.grow}>
        {title}
      </Subheader2>
      {title === t('departmentOutsList.inProgress') && (
        <Body style={styles.label}>{t('departmentOutsListHeader.outsScanned')}</Body>
      )}
    </View>
  );
}

const DateIntervalView = ({ startDate, endDate }: Pick<OutsSummary, 'startDate' | 'endDate'>) => (
  <Body2 style={styles.dates}>{getDateInterval(startDate, endDate)}</Body2>
);

interface Props {
  readonly isByod: boolean;
  readonly departmentOuts: OutsSummary;
  readonly startScanning: () => void;
}

export function DepartmentOutsList({ isByod, departmentOuts, startScanning }: Props) {
  const t = useTexts();
  const { startDate, endDate, totalOuts, departments } = departmentOuts;
  // A summary without departments gives two empty sections rather than an error.
  const [inProgress, notStarted] = sortDepartments(departments ?? []);
  return (
    <>
      <DateIntervalView startDate={startDate} endDate={endDate} />
      <SectionList
        style={styles.list}
        tabIndex={0}
        initialNumToRender={20}
        sections={[
          { title: t('departmentOutsList.inProgress'), data: inProgress },
          { title: t('departmentOutsList.notStarted'), data: notStarted },
        ]}
        keyExtractor={({ number }, index) => `${number}/${index}`}
        renderSectionHeader={({ section: { title } }) => <DepartmentOutsListSectionHeader title={title} />}
        renderItem={({ item }) => <DepartmentOutsListItem department={item} />}
        renderSectionFooter={() => <View style={styles.band} />}
      />
      <View style={[styles.row, styles.footer]}>
        <Subheader2 style={styles.grow}>{t('departmentOutsList.totalOuts', { totalOuts })}</Subheader2>
        {isByod && (
          <ScanningButton
            testID="Continue-Scanning"
            title={t('departmentOutsList.continueScanning')}
            onPress={startScanning}
          />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  dates: { padding: 12, textAlign: 'center', backgroundColor: COLORS.grayBackground },
  list: { flex: 1, backgroundColor: COLORS.grayBackground },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: COLORS.divider,
    backgroundColor: COLORS.white,
  },
  grow: { flex: 1 },
  label: { color: COLORS.textGray },
  band: { height: 12 },
  footer: { minHeight: 72, borderTopWidth: 1, borderBottomWidth: 0 },
});
