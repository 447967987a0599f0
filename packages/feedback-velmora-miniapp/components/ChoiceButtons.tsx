/*
 * Draws a row of radio buttons and reports a press through the choice's own `onPress`. It keeps no
 * selection: the caller marks the chosen one and has to pass new choices after a press. The texts
 * decide the look, with numbers in circles and anything else in pills.
 */
import { Subheader2, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

/**
 * `text` and `chosen` are taken out for the look; the other fields are spread onto the touchable,
 * so a field added here ends up there as a prop.
 */
export interface Choice {
  readonly text: string;
  readonly chosen: boolean;
  readonly onPress: () => void;
  readonly testID?: string;
}

interface ChoiceButtonsProps {
  /** What a screen reader calls the group. */
  readonly label: string;
  readonly choices: readonly Choice[];
  readonly chosenColor?: string;
}

/**
 * Blank text is ruled out first because `Number('')` is 0. So '10' passes, while 'Yes' becomes NaN
 * and fails.
 */
const isNumber = (text: string) => text.trim() !== '' && Number.isFinite(Number(text));

/** One of a few: a number in a circle, any other text in a pill. */
export function ChoiceButtons({ label, choices, chosenColor = colors.chosen }: ChoiceButtonsProps) {
  // Up to five circles may grow to 46 wide, six or more only to 30, which helps a long scale fit
  // in one row.
  const circle = [styles.circle, { maxWidth: choices.length > 5 ? 30 : 46 }];
  // A single text that is not a number lets the whole row wrap. A row of numbers stays on one
  // line.
  const isScale = choices.every(({ text }) => isNumber(text));
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={label}
      style={[styles.row, choices.length > 2 ? styles.spread : styles.fromLeft, !isScale && styles.wrapping]}
    >
      {choices.map(({ text, chosen, ...button }, place) => (
        <Touchable
          key={place}
          {...button}
          accessibilityRole="radio"
          aria-checked={chosen}
          hitSlop={REACH}
          style={[
            styles.button,
            isNumber(text) ? circle : styles.pill,
            chosen && { backgroundColor: chosenColor, borderColor: chosenColor },
          ]}
        >
          <Subheader2 style={[styles.text, chosen && styles.chosenText]}>{text}</Subheader2>
        </Touchable>
      ))}
    </View>
  );
}

// Ten circles in a row are small, so they reach up and down for a glove.
const REACH = { top: 6, bottom: 6 };

/**
 * The radius of 23 is half of 46, so a circle of the largest width is fully round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  spread: { justifyContent: 'space-between', columnGap: 2 },
  fromLeft: { columnGap: 26 },
  wrapping: { flexWrap: 'wrap', rowGap: 12 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    borderWidth: 1,
    borderColor: colors.rim,
    backgroundColor: colors.background,
  },
  circle: { flex: 1, minWidth: 24, aspectRatio: 1 },
  pill: { minWidth: 66, maxWidth: '100%', minHeight: 43, paddingHorizontal: 16, paddingVertical: 8 },
  text: { color: colors.description, textAlign: 'center' },
  chosenText: { color: colors.onChosen },
});
