/*
 * Shows one type of work as a card with its total and overdue counts and a review button. The
 * title comes from a fixed map by work type, the counts come straight from the summary, and the
 * button only calls the parent's handler.
 */
import {
  Caption,
  ColorScale,
  PrimaryButton,
  SolidCard,
  Subheader2,
  Title,
} from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { COUNT_MANAGER_APPROVALS, MANUAL_ORDER_APPROVALS, STORE_PRICE_CHANGE_APPROVALS } from '../constants';
import type { TypeSummary } from '../state/records';
import { useTexts } from '../texts';

/**
 * The cast makes the keys plain strings, so that any work type can be looked up, while `as const`
 * keeps the text keys as literals for t.
 */
const TITLES = new Map([
  [COUNT_MANAGER_APPROVALS as string, 'typeSummary.pendingCountApprovals'],
  [MANUAL_ORDER_APPROVALS, 'typeSummary.pendingManualOrderApprovals'],
  [STORE_PRICE_CHANGE_APPROVALS, 'typeSummary.pendingStorePriceChangeApprovals'],
] as const);

interface CountProps {
  readonly count?: number;
  readonly label: string;
  readonly kind: 'total' | 'overdue';
  readonly index: number;
}

/**
 * A missing count becomes NaN, which is not above 0, so it gets the same grey style as 0. It shows
 * as an empty figure, whereas 0 shows as "0". The overdue count also draws the line that divides
 * the two.
 */
const Count = ({ count, label, kind, index }: CountProps) => (
  <View style={[styles.count, kind === 'overdue' && styles.divided]}>
    <Title style={!(Number(count) > 0) && styles.none} testID={`ma-${kind}-approvals-value-${index}`}>
      {count}
    </Title>
    <Caption style={styles.label} testID={`ma-${kind}-approvals-text-${index}`}>
      {label}
    </Caption>
  </View>
);

interface Props {
  readonly summary: TypeSummary;
  readonly index: number;
  readonly onReview: () => void;
}

export function TypeSummaryListItem({ summary, index, onReview }: Props) {
  const t = useTexts();
  // A work type that is not in the map leaves the heading empty, but the counts and the button
  // still show.
  const title = TITLES.get(summary.workType);
  return (
    <SolidCard style={styles.card}>
      <Subheader2 role="heading" testID={`ma-work-type-title-${index}`}>
        {title && t(title)}
      </Subheader2>
      <View style={styles.counts}>
        <Count
          kind="total"
          index={index}
          count={summary.totalCount}
          label={t('typeSummary.totalPendingApprovals')}
        />
        <Count
          kind="overdue"
          index={index}
          count={summary.lateCount}
          label={t('typeSummary.overdueApprovals')}
        />
      </View>
      <PrimaryButton style={styles.button} testID={`ma-work-type-card-reviewBtn-${index}`} onPress={onReview}>
        {t('typeSummary.review')}
      </PrimaryButton>
    </SolidCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: 16, marginTop: 16 },
  counts: { flexDirection: 'row' },
  count: { flex: 1, alignItems: 'center', paddingHorizontal: 4 },
  divided: { borderLeftWidth: 1, borderColor: ColorScale.gray[20] },
  none: { color: '#939494' },
  label: { color: ColorScale.gray[100], textAlign: 'center' },
  button: { alignSelf: 'flex-end' },
});
