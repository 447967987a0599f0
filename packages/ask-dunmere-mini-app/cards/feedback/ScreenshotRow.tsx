/*
 * Shows the screenshot in a row with two separate press areas: the checkbox at the left switches
 * attaching on or off, and the rest, with label and thumbnail, opens the editor. The row holds no
 * state; it reports presses and the parent passes the new values back in.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { ToggleIcon } from '../../components/toggles';
import { Colors, layout, Metrics } from '../../theme';

interface Props {
  readonly picture: string;
  /**
   * Affects the checkbox only. A detached picture stays visible and can still be edited.
   */
  readonly attached: boolean;
  readonly onToggle: () => void;
  readonly onEdit: () => void;
}

export const ScreenshotRow = ({ picture, attached, onToggle, onEdit }: Props) => (
  <View style={[layout.boxed, styles.row]}>
    <Touchable
      testID="attachScreenshot"
      accessibilityRole="checkbox"
      accessibilityLabel="Attach Screenshot"
      aria-checked={attached}
      style={[layout.centered, layout.padded]}
      onPress={onToggle}
    >
      <ToggleIcon selected={attached} />
    </Touchable>
    <Touchable
      testID="editScreenshot"
      onPress={onEdit}
      style={[layout.row, layout.fill]}
      pressedStyle={layout.pressed}
    >
      <View style={layout.fill}>
        <Text bold>Attach Screenshot</Text>
        <Text color={Colors.blue006}>Edit or Draw</Text>
      </View>
      <Image testID="screenshotThumbnail" source={{ uri: picture }} style={styles.thumbnail} />
    </Touchable>
  </View>
);

/**
 * A picture loaded from a uri has no size of its own in React Native, so the thumbnail needs its
 * width and height. The background fills that square until the picture has loaded.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: Metrics.margins.base, overflow: 'hidden' },
  thumbnail: { width: 85, height: 85, backgroundColor: Colors.grayF1 },
});
