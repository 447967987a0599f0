import { FontIcon, type GlyphName } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { COLORS } from '../constants';

interface Props {
  readonly name: GlyphName;
  readonly label: string;
  readonly color?: string;
  readonly onPress: () => void;
}

export const IconButton = ({ name, label, color = COLORS.white, onPress }: Props) => (
  <Touchable accessibilityLabel={label} testID={name} onPress={onPress} style={styles.target}>
    <FontIcon name={name} size={24} color={color} />
  </Touchable>
);

// A target of 48 that takes only the glyph's room.
const styles = StyleSheet.create({
  target: { width: 48, height: 48, margin: -12, alignItems: 'center', justifyContent: 'center' },
});
