/*
 * Draws the cards that set a finished count against a total. Done shows the pair as a fraction
 * with its label; VantraCard adds a progress bar, and the two FPP cards round the finished count
 * first. As in the other cards, MetricCard withholds the content until the required figures are
 * there, and it is given the figures as they came, before any rounding.
 */
import { ColorScale, LinearProgressIndicator } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import {
  CardTitle,
  getProgressIndicatorValue,
  MetricFraction,
  MetricLabel,
  TimeAgo,
  WeekdayTitle,
} from '../atoms';
import type { Figure } from '../services/answers';
import { useTexts } from '../texts';
import { type CardProps, MetricCard } from './MetricCard';
import { styles } from './styles';

/**
 * The id must differ between two fractions on one card, as the test ids of fraction and label are
 * built from it.
 */
interface DoneProps extends Record<'done' | 'total', Figure> {
  readonly id: string;
  readonly label: string;
}

/**
 * The finished count goes on top: 3 done of 8 reads "3/8".
 */
function Done({ id, done, total, label }: DoneProps) {
  return (
    <View style={[styles.valueRow, styles.shrinks]}>
      <MetricFraction testID={`${id}Fraction`} numerator={done} denominator={total} />
      <MetricLabel testID={`${id}Label`} label={label} />
    </View>
  );
}

/**
 * Fraction and bar are fed from the same two figures, the finished count first and the total
 * second. Both are required, so neither is drawn from a missing value.
 */
export function VantraCard({
  total,
  numCompleted,
  ...card
}: CardProps & Record<'total' | 'numCompleted', Figure>) {
  const { title, label } = useTexts().group('vantra');
  return (
    <MetricCard {...card} id="vantra" required={[total, numCompleted]} errorTitle={title}>
      <TimeAgo timestamp={card.lastUpdated} />
      <CardTitle testID="vantraTitle" title={title} />
      <Done id="vantra" done={numCompleted} total={total} label={label} />
      <LinearProgressIndicator
        testID="vantraProgress"
        style={styles.progress}
        color={ColorScale.blue[100]}
        value={getProgressIndicatorValue(numCompleted, total)}
      />
    </MetricCard>
  );
}

/** The production plans count parts of a batch as well. */
const rounded = (count: Figure) => Math.round(Number(count));

/**
 * Partial because an answer may lack these fields; the cards then list them as required.
 */
type Produce = Partial<Record<'totalProduceItems' | 'completedProduceItems', Figure>>;
type BreakOut = Partial<Record<'totalBreakOutItems' | 'completedBreakOutItems', Figure>>;

/**
 * All four counts must be present, so a missing breakout figure also hides the produce figures.
 * The test needs the raw counts, because rounding turns null into 0. A finished count of 7.6 is
 * shown as 8.
 */
export function FPPBakeryCard({
  totalProduceItems,
  completedProduceItems,
  totalBreakOutItems,
  completedBreakOutItems,
  ...card
}: CardProps & Produce & BreakOut) {
  const { title, produce, breakout } = useTexts().group('fppBakery');
  const required = [totalProduceItems, completedProduceItems, totalBreakOutItems, completedBreakOutItems];
  return (
    <MetricCard {...card} id="fppBakery" telemetryKey="fpp_bakery" required={required} errorTitle={title}>
      <TimeAgo timestamp={card.lastUpdated} />
      <WeekdayTitle testID="fppBakeryTitle" timestamp={card.lastUpdated} title={title} useYesterday />
      <View style={styles.spread}>
        <Done
          id="fppBakeryProduce"
          done={rounded(completedProduceItems)}
          total={totalProduceItems}
          label={produce}
        />
        <Done
          id="fppBakeryBreakout"
          done={rounded(completedBreakOutItems)}
          total={totalBreakOutItems}
          label={breakout}
        />
      </View>
    </MetricCard>
  );
}

type DeliProps = CardProps & Produce & { readonly shift?: string };

export function FPPDeliCard({
  totalProduceItems: total,
  completedProduceItems: done,
  shift,
  ...card
}: DeliProps) {
  const t = useTexts();
  // The failed card does not know the shift and asks for the title without it. Trim removes the
  // space that may then be left at the start or end of the text, and it does the same when an
  // answer names no shift.
  const titleFor = (name?: string) => t('fppDeli.title', { shift: name }).trim();
  return (
    <MetricCard
      {...card}
      id="fppDeli"
      telemetryKey="fpp_deli"
      required={[total, done]}
      errorTitle={titleFor()}
    >
      <TimeAgo timestamp={card.lastUpdated} />
      <CardTitle testID="fppDeliTitle" title={titleFor(shift)} />
      <Done id="fppDeli" done={rounded(done)} total={total} label={t('fppDeli.produce')} />
    </MetricCard>
  );
}
