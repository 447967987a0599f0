/*
 * Draws the cards that show percentages. Answers count in per cent while MetricPercentage expects
 * a fraction, so toFraction converts on the way: 45 becomes 0.45. FTPCard and PreSubCard are one
 * layout, WeeklyCard, under two ids, and ActualToDemandCard sets two percentages side by side.
 */
import { View } from 'react-native';
import { CardTitle, getTrendInfo, MetricLabel, MetricPercentage, MetricTrend, TimeAgo } from '../atoms';
import type { Figure } from '../services/answers';
import { useTexts } from '../texts';
import { type CardProps, MetricCard } from './MetricCard';
import { styles } from './styles';

/** The services give percentages in per cent. */
const toFraction = (percent: Figure) => Number(percent) / 100;

type WeeklyProps = CardProps & Record<'percentage' | 'trend', Figure>;

/**
 * The id also forms the text key, so "ftp" reads ftpCard.title; a further id needs a text of that
 * pattern. The trend is not required and may be missing. The check gets the raw percentage on
 * purpose: toFraction turns null into 0, which would pass for a real figure.
 */
function WeeklyCard({ id, percentage, trend, ...card }: WeeklyProps & { readonly id: 'ftp' | 'preSub' }) {
  const t = useTexts();
  const title = t(`${id}Card.title`);
  const { direction, trendingPercentage } = getTrendInfo(trend);
  return (
    <MetricCard {...card} id={id} required={[percentage]} errorTitle={title}>
      <TimeAgo timestamp={card.lastUpdated} />
      <CardTitle testID={`${id}Title`} title={title} />
      <View style={styles.valueRow}>
        <MetricPercentage testID={`${id}Percentage`} percentage={toFraction(percentage)} />
        <MetricTrend
          testID={`${id}Trend`}
          direction={direction}
          trendText={`${trendingPercentage} ${t('metricTrendAtom.twVsLw')}`}
        />
      </View>
    </MetricCard>
  );
}

export const FTPCard = (props: WeeklyProps) => <WeeklyCard {...props} id="ftp" />;
export const PreSubCard = (props: WeeklyProps) => <WeeklyCard {...props} id="preSub" />;

type ActualToDemandProps = CardProps & Record<'hoursIndexToDemand' | 'wageIndexToPlan', Figure>;

/**
 * Both indexes are required and tested before conversion, for the same reason as in WeeklyCard. An
 * index of 97.5 reaches MetricPercentage as 0.975.
 */
export function ActualToDemandCard({
  hoursIndexToDemand: hours,
  wageIndexToPlan: wage,
  ...card
}: ActualToDemandProps) {
  const t = useTexts();
  const title = t('actualToDemand.title');
  return (
    <MetricCard
      {...card}
      id="actToDemand"
      telemetryKey="actDemand"
      required={[hours, wage]}
      errorTitle={title}
    >
      <TimeAgo timestamp={card.lastUpdated} />
      <CardTitle testID="actToDemandTitle" title={title} />
      <View style={styles.pair}>
        <View style={styles.shrinks}>
          <MetricPercentage testID="actToDemandHoursPercentage" percentage={toFraction(hours)} />
          <MetricLabel testID="actToDemandHoursLabel" label={t('actualToDemand.hoursLabel')} />
        </View>
        <View style={styles.shrinks}>
          <MetricPercentage testID="actToDemandWagePercentage" percentage={toFraction(wage)} />
          <MetricLabel testID="actToDemandWageLabel" label={t('actualToDemand.wageLabel')} />
        </View>
      </View>
    </MetricCard>
  );
}
