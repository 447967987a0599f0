/*
 * Draws a white card with two texts and a button beside a picture; it keeps no state and passes a
 * press straight on to onAction.
 */
import { getScaledImageHeight } from '@velmora/ui-components/getScaledImageHeight';
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { SolidCard } from '@velmora/xnr-shared-components/SolidCard';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Caption, Headline } from '@velmora/xnr-shared-components/typography';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  readonly label: string;
  readonly title: string;
  readonly action: string;
  readonly onAction: () => void;
  /**
   * The number that React Native gives a bundled picture when it is imported.
   */
  readonly image: number;
  readonly buttonId: string;
  readonly loading?: boolean;
  /**
   * Applied after the card's own style, so it can override the margins.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Sets the width in the styles and is also the base for the height, so both must come from here to
 * keep the proportions: a picture of 260 by 200 is drawn at 130 by 100.
 */
const IMAGE_WIDTH = 130;

export function SectionCard({ label, title, action, onAction, image, buttonId, loading, style }: Props) {
  // The spoken name of the button joins label and action, so cards with the same action can still
  // be told apart by ear.
  return (
    <SolidCard color="white" elevation={1} contentInset="none" style={[styles.card, style]}>
      <View style={styles.row}>
        <View style={styles.information}>
          <Caption style={styles.text}>{label}</Caption>
          <Headline style={styles.text}>{title}</Headline>
          <SecondaryButton
            testID={buttonId}
            accessibilityLabel={`${label}: ${action}`}
            loading={loading}
            style={styles.button}
            onPress={onAction}
          >
            {action}
          </SecondaryButton>
        </View>
        <Image
          source={image}
          resizeMode="contain"
          style={[styles.image, { height: getScaledImageHeight(image, IMAGE_WIDTH) }]}
        />
      </View>
    </SolidCard>
  );
}

/**
 * The row repeats the card's radius and hides its overflow, which cuts the picture off at the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 24, borderRadius: 8 },
  row: { flexDirection: 'row', borderRadius: 8, overflow: 'hidden' },
  information: { flex: 1, padding: 16, paddingEnd: 0 },
  text: { color: ColorScale.gray['160'] },
  button: { marginTop: 16, alignSelf: 'flex-start' },
  image: { width: IMAGE_WIDTH, alignSelf: 'flex-end' },
});
