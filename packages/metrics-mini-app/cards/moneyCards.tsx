/*
 * Draws the cards whose main figure is an amount of money, each with a trend or an item count as
 * an extra. Only the amount is required by MetricCard; the extras may be missing without failing
 * the card. Trends and titles are worked out before MetricCard picks its state, so they are
 * computed while loading too.
 */
import { View } from 'react-native';
import {
  CardTitle,
  getTrendInfo,
  MetricCurrency,
  MetricLabel,
  MetricTrend,
  TimeAgo,
  WeekdayTitle,
} from '../atoms';
import type { Figure } from '../services/answers';
import { useTexts } from '../texts';
import { type CardProps, MetricCard } from './MetricCard';
import { styles } from './styles';

interface SalesCardProps extends CardProps {
  readonly value: Figure;
  readonly trend: Figure;
  readonly isPos: boolean;
}

/**
 * Both variants share the id "sales", so their test ids and their telemetry key are the same, and
 * only the texts tell them apart.
 */
export function SalesCard({ value, trend, isPos, ...card }: SalesCardProps) {
  const t = useTexts();
  const { direction, trendingPercentage } = getTrendInfo(trend);
  const title = t(isPos ? 'salesCard.posSales' : 'salesCard.sales');
  const errorTitle = t(isPos ? 'salesCard.posTitle' : 'salesCard.title');
  return (
    <MetricCard {...card} id="sales" required={[value]} errorTitle={errorTitle}>
      <TimeAgo timestamp={card.lastUpdated} />
      <WeekdayTitle testID="salesTitle" timestamp={card.lastUpdated} title={title} useYesterday />
      <View style={styles.valueRow}>
        <MetricCurrency testID="salesCurrency" value={value} />
        <MetricTrend
          testID="salesTrend"
          direction={direction}
          trendText={`${trendingPercentage} ${t('metricTrendAtom.tyVsLy')}`}
        />
      </View>
    </MetricCard>
  );
}

export function ZRACard({ value, totalItems, ...card }: CardProps & Record<'value' | 'totalItems', Figure>) {
  const t = useTexts();
  // The failed card has no count to name, so the text is filled without one. If that leaves a gap
  // between two words, the two spaces around it become one. With a string as pattern, replace
  // changes the first such pair only.
  const titleFor = (count?: Figure) => t('zraCard.title', { totalItems: count }).replace('  ', ' ');
  return (
    <MetricCard {...card} id="zra" required={[value]} errorTitle={titleFor()}>
      <TimeAgo timestamp={card.lastUpdated} />
      <CardTitle testID="zraTile" title={titleFor(totalItems)} />
      <View style={styles.valueRow}>
        <MetricCurrency testID="zraCurrency" value={value} />
        <MetricLabel testID="zraLabel" label={t('zraCard.label')} />
      </View>
    </MetricCard>
  );
}

export function BQMCard({
  totalBQM,
  numItems,
  ...card
}: CardProps & Record<'totalBQM' | 'numItems', Figure>) {
  const t = useTexts();
  // A missing count becomes 0, and 0.4 rounds to 0 as well; both hide the label, while 2.5 shows
  // as 3. The ternary below matters: with && a 0 would be rendered outside a text element, which
  // React Native does not allow.
  const roundNumItems = Math.round(numItems ?? 0);
  return (
    <MetricCard {...card} id="bqm" required={[totalBQM]} errorTitle={t('bqmCard.title')}>
      <TimeAgo timestamp={card.lastUpdated} />
      <WeekdayTitle testID="bqmTitle" timestamp={card.lastUpdated} title={t('bqmCard.title')} useYesterday />
      <View style={styles.valueRow}>
        <MetricCurrency testID="bqmCurrency" value={totalBQM} />
        {roundNumItems ? (
          <MetricLabel testID="bqmLabel" label={t('bqmCard.items', { roundNumItems })} />
        ) : null}
      </View>
    </MetricCard>
  );
}
