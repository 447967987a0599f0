/*
 * Draws a white icon as a button, with a touch area of 48 by 48 whatever the icon's size.
 */
import { FontIcon, type GlyphName } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { White } from '../constants';

interface Props {
  readonly name: GlyphName;
  readonly label: string;
  readonly size?: number;
  readonly testID?: string;
  readonly onPress: () => void;
}

/**
 * The glyph's name serves as the test id by default, so two buttons with one glyph on a screen
 * need ids of their own.
 */
export const HeaderIcon = ({ name, label, size = 24, testID = name, onPress }: Props) => (
  <Touchable accessibilityLabel={label} testID={testID} onPress={onPress} style={styles.target}>
    <FontIcon name={name} size={size} color={White} />
  </Touchable>
);

/**
 * The negative margin lets the area's empty rim, 12 beside an icon of 24, reach past the edge.
 */
const styles = StyleSheet.create({
  target: { width: 48, height: 48, marginRight: -8, alignItems: 'center', justifyContent: 'center' },
});
