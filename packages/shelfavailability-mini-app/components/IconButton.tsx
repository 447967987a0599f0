import { FontIcon, type GlyphName } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { COLORS } from '../constants';

/** The side of the area that takes the press. In the layout it takes only the glyph's room. */
const TARGET = 48;

interface Props {
  readonly name: GlyphName;
  readonly label: string;
  readonly size?: number;
  readonly color?: string;
  readonly onPress: () => void;
}

export const IconButton = ({ name, label, size = 24, color = COLORS.white, onPress }: Props) => (
  <Touchable
    accessibilityLabel={label}
    testID={name}
    onPress={onPress}
    style={[styles.target, { margin: (size - TARGET) / 2 }]}
  >
    <FontIcon name={name} size={size} color={color} />
  </Touchable>
);

const styles = StyleSheet.create({
  target: { width: TARGET, height: TARGET, alignItems: 'center', justifyContent: 'center' },
});
