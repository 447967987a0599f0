/*
 * Draws a row of eleven boxes, 0 to 10, of which one can be chosen, with a caption at either end
 * and an error line below. The choice belongs to the parent: a press calls `onSelectRating`, and
 * the box is filled once the parent passes that number back as `selectedIndex`.
 */
import { Body, Caption, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import type { getFeedbackMockJson } from '../content/forms';
import { Colors } from '../theme';

/**
 * The values begin at 0 without gaps, so a rating equals its position in the list.
 */
const RATINGS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

interface RatingSelectorProps {
  /**
   * Undefined means that nothing is chosen yet. Compare it with `===` and not by truthiness, since
   * 0 is a real rating.
   */
  readonly selectedIndex?: number;
  readonly onSelectRating: (rating: number) => void;
  readonly feedbackContent: ReturnType<typeof getFeedbackMockJson>;
  readonly showError: boolean;
}

export const RatingSelector = ({
  selectedIndex,
  onSelectRating,
  feedbackContent,
  showError,
}: RatingSelectorProps) => (
  <View style={styles.scale}>
    <View accessibilityRole="radiogroup" accessibilityLabel={feedbackContent.subText2} style={styles.row}>
      {RATINGS.map(rating => (
        <Touchable
          key={rating}
          accessibilityRole="radio"
          aria-checked={rating === selectedIndex}
          hitSlop={{ top: 10, bottom: 10 }}
          style={[styles.box, rating === selectedIndex && styles.selected]}
          onPress={() => onSelectRating(rating)}
        >
          <Body weight="bold" style={rating === selectedIndex && styles.selectedFigure}>
            {rating}
          </Body>
        </Touchable>
      ))}
    </View>
    <View style={styles.row}>
      <Caption>{feedbackContent.label1}</Caption>
      <Caption style={styles.right}>{feedbackContent.label2}</Caption>
    </View>
    {showError && (
      <Caption accessibilityRole="alert" style={styles.error}>
        {feedbackContent.errorMessage}
      </Caption>
    )}
  </View>
);

/**
 * `flex: 1` shares the width among the boxes and `aspectRatio: 1` keeps them square. In a row 350
 * wide, ten gaps of 2 leave 330, so a box is 30 by 30. That is low for a finger, hence the
 * `hitSlop` above and below; at the sides it would run into the neighbours.
 */
const styles = StyleSheet.create({
  scale: { gap: 8, marginVertical: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 2 },
  box: {
    flex: 1,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.placeholderText,
  },
  selected: { borderColor: Colors.tileHeaderColor, backgroundColor: Colors.tileHeaderColor },
  selectedFigure: { color: Colors.white },
  right: { textAlign: 'right' },
  error: { color: Colors.error },
});
