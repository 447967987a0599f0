/*
 * Draws a bordered box with a value, a caret and an optional caption on its top edge. It handles
 * no presses itself: the screens wrap it in a menu or a touchable. The color prop affects border
 * and caption, while the value and caret keep their own colours.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/Icon';
import { Text } from '../../components/Text';
import { Colors, layout, Metrics } from '../../theme';

interface Props {
  /** Sits on the top edge. */
  readonly label?: string;
  readonly value?: string;
  readonly color?: string;
  readonly borderWidth?: number;
}

/** The face of a control that opens a choice. */
export const SelectBox = ({ label, value, color = Colors.gray747, borderWidth = 1 }: Props) => (
  <View style={[layout.row, styles.box, { borderColor: color, borderWidth }]}>
    {label ? (
      <Text size="small" color={color} style={styles.label}>
        {label}
      </Text>
    ) : null}
    <Text size="regular" color={Colors.gray2e2} style={layout.fill}>
      {value}
    </Text>
    <Icon icon="CaretDownIcon" color={Colors.black} />
  </View>
);

const { xsmall, base, medium } = Metrics.margins;

/**
 * The caption is lifted 10 above the box, and its white background covers the border behind it, so
 * the line seems to break around the text.
 */
const styles = StyleSheet.create({
  box: { minHeight: 56, padding: medium, borderRadius: Metrics.radius.chip, backgroundColor: Colors.white },
  label: {
    position: 'absolute',
    top: -10,
    left: base,
    paddingHorizontal: xsmall,
    borderRadius: xsmall,
    backgroundColor: Colors.white,
  },
});
