/*
 * Lists sales in sections, each with a heading, an average and one row per entry. Headings and
 * averages arrive as finished texts, while dates and quantities are formatted row by row. The
 * plain scroll view renders all rows at once, without the recycling of a virtualised list, so long
 * series cost more.
 */
import { numberOf } from '@velmora/platform/http';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { SalesEntry } from '../../services/wireFormats';
import type { SalesDetail } from '../../state/salesCard';
import { DateUtils } from '../../utils/DateUtils';
import { round } from '../../utils/values';
import { Colors } from '../Colors';
import { bold, regular } from '../typography';

interface SalesSection {
  /**
   * The title text is also the section's React key, so two sections must not share it, and its
   * wording chooses the test IDs of the rows.
   */
  readonly title: { readonly titleText: string; readonly averageText: string };
  readonly data: readonly SalesDetail[];
}

export const SalesDetailsSectionHeader = ({ title }: Pick<SalesSection, 'title'>) => (
  <View style={[styles.line, styles.header]}>
    <Text role="heading" style={styles.strong}>
      {title.titleText}
    </Text>
    <Text style={styles.strong}>{title.averageText}</Text>
  </View>
);

interface SalesDetailsItemProps extends SalesEntry {
  /**
   * Goes only into the test ID, as does the section name: "daily" and "0" give "daily-sales-0".
   */
  readonly index?: string;
  readonly sectionName?: string;
}

/**
 * Where numberOf yields null or undefined, the quantity shows as 0, so the row still has a figure.
 */
export const SalesDetailsItem = ({
  date,
  quantity,
  index = '0',
  sectionName = '',
}: SalesDetailsItemProps) => (
  <View testID={`${sectionName}-sales-${index}`} style={[styles.line, styles.row]}>
    <Text style={styles.text}>{DateUtils.salesDateFormat(date)}</Text>
    <Text style={styles.text}>{round(numberOf(quantity) ?? 0)}</Text>
  </View>
);

/**
 * The tab index lets the keyboard focus the list and scroll it. The match on "Daily" is
 * case-sensitive, and any other title counts as weekly.
 */
export const SalesDetailsSectionList = ({ data }: { readonly data: readonly SalesSection[] }) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.list}>
    {data.map(({ title, data: rows }) => (
      <View key={title.titleText} style={styles.section}>
        <SalesDetailsSectionHeader title={title} />
        {rows.map(({ id, date, quantity }, index) => (
          <SalesDetailsItem
            key={id}
            date={date}
            quantity={quantity}
            index={String(index)}
            sectionName={title.titleText.includes('Daily') ? 'daily' : 'weekly'}
          />
        ))}
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { paddingBottom: 80 },
  section: { borderBottomWidth: 8, borderBottomColor: Colors.disabledBgGrey },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  header: { minHeight: 44, backgroundColor: Colors.greyBg },
  row: { minHeight: 65, borderBottomWidth: 1, borderBottomColor: Colors.dividerGrey },
  strong: bold(16, 24),
  text: regular(16, 24),
});
