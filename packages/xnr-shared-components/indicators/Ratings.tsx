/*
 * Shows a rating as five stars, followed by the number of reviews. With onPress the number is a
 * link with a text around it, without it a plain caption. The row of stars is one image to a
 * screen reader, and its label gets the exact value rather than the rounded one.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { LinkButton } from '../buttons/buttons';
import { StarFillIcon, StarHalfIcon, StarIcon } from '../icons/icons';
import { useTexts } from '../texts';
import { useTheme } from '../theme/ThemeProvider';
import { Caption } from '../typography/textStyles';
import { composed } from './theme';

export interface RatingsProps extends ViewProps {
  /** Stars, rendered to the nearest half. */
  readonly value: number;
  /** The number of reviews. */
  readonly count?: number;
  readonly onPress?: () => void;
}

const POSITIONS = [1, 2, 3, 4, 5];

/**
 * Compares a star's place with the value rounded to halves. For 3.7 that is 3.5: star 3 lacks
 * nothing and is full, star 4 lacks 0.5 and is half, star 5 lacks 1.5 and is empty.
 */
function starAt(position: number, value: number) {
  const missing = position - Math.round(2 * value) / 2;
  if (missing <= 0) return <StarFillIcon key={position} />;
  return missing < 1 ? <StarHalfIcon key={position} /> : <StarIcon key={position} />;
}

export function Ratings({ value, count = 0, onPress, style, ...others }: RatingsProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'indicator.ratings.default');
  return (
    <View {...others} style={[theme.part('container'), style]}>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={t('stars', { value })}
        style={styles.stars}
      >
        {POSITIONS.map(position => starAt(position, value))}
      </View>
      {onPress ? (
        <LinkButton small style={theme.part('link')} onPress={onPress}>
          {t('reviews', { total: count })}
        </LinkButton>
      ) : (
        <Caption style={theme.part('text')}>{count}</Caption>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ stars: { flexDirection: 'row' } });
