/*
 * Draws the two customer experience cards, one with a total score beside a ring, the other with
 * two scores side by side. StarScore gives the scores in both the same look, a number with
 * decimals and a star. Each card names two figures as required, so MetricCard shows neither score
 * when one is missing.
 */
import { ColorScale, StarFillIcon, ThemeProvider } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { CardTitle, CircularIndicator, MetricLabel, MetricNumber, TimeAgo } from '../atoms';
import type { Figure } from '../services/answers';
import { useTexts } from '../texts';
import { type CardProps, MetricCard } from './MetricCard';
import { styles } from './styles';

/**
 * Kept outside the component so that the theme stays the same object from render to render. It is
 * provided around the ring alone, so these sizes do not reach the other parts of the card.
 */
const ringTheme = {
  indicator: {
    circular: {
      static: { radius: 42, ringWidth: 6 },
      default: {
        text: { fontSize: 16, lineHeight: 24, color: ColorScale.gray[160] },
        label: { fontSize: 12, lineHeight: 16, color: ColorScale.gray[160] },
      },
    },
  },
};

/**
 * The id is a stem for the ids of number, star and label, so two scores on one card need different
 * ones. The share is a flex weight.
 */
interface StarScoreProps {
  readonly id: string;
  readonly score: Figure;
  readonly label?: string;
  readonly share?: number;
}

/**
 * Without a share, flex is undefined and the row keeps its natural width; without a label, nothing
 * follows the star.
 */
function StarScore({ id, score, label, share }: StarScoreProps) {
  return (
    <View style={[styles.valueRow, { flex: share }]}>
      <MetricNumber testID={`${id}Number`} number={score} decimals />
      <View testID={`${id}Star`} style={styles.star}>
        <StarFillIcon size={16} color={ColorScale.glimmet[100]} />
      </View>
      {label && <MetricLabel testID={`${id}Label`} label={label} />}
    </View>
  );
}

interface TotalProps extends CardProps, Record<'totalScore' | 'indexToGoal', Figure> {
  readonly indexToGoalColor?: string;
}

/**
 * The colour of the ring comes from the answer and is not among the required figures, so a missing
 * colour does not fail the card.
 */
export function TotalCustomerExperienceCard({
  totalScore,
  indexToGoal,
  indexToGoalColor,
  ...card
}: TotalProps) {
  const { title, circularIndicatorLabel } = useTexts().group('customerExperienceCard');
  return (
    <MetricCard
      {...card}
      id="customerExp"
      telemetryKey="custExpT"
      required={[totalScore, indexToGoal]}
      errorTitle={title}
    >
      <View style={styles.spread}>
        <View style={styles.shrinks}>
          <TimeAgo timestamp={card.lastUpdated} />
          <CardTitle testID="customerExpTitle" title={title} />
          <StarScore id="customerExp" score={totalScore} />
        </View>
        <ThemeProvider theme={ringTheme}>
          <CircularIndicator
            testID="customerExpIndicator"
            color={indexToGoalColor}
            value={indexToGoal}
            label={circularIndicatorLabel}
          />
        </ThemeProvider>
      </View>
    </MetricCard>
  );
}

type DigitalProps = CardProps & Record<'totalGroceryScore' | 'totalPickupScore', Figure>;

/**
 * The shares 6 and 4 divide the row: at a width of 300 the first score gets 180 and the second
 * 120.
 */
export function DigitalExperienceCard({ totalGroceryScore, totalPickupScore, ...card }: DigitalProps) {
  const { title, grocery, pickup } = useTexts().group('digitalExperienceCard');
  const required = [totalGroceryScore, totalPickupScore];
  return (
    <MetricCard
      {...card}
      id="digitalCustomerExp"
      telemetryKey="custExpD"
      required={required}
      errorTitle={title}
    >
      <TimeAgo timestamp={card.lastUpdated} />
      <CardTitle testID="digitalCustomerExpTitle" title={title} />
      <View style={styles.scores}>
        <StarScore id="digitalCustomerExpGrocery" score={totalGroceryScore} label={grocery} share={6} />
        <StarScore id="digitalCustomerExpPickup" score={totalPickupScore} label={pickup} share={4} />
      </View>
    </MetricCard>
  );
}
