/*
 * Draws four corner marks around a plus, or nothing when not visible. The frame has no set height:
 * the padding above and below the plus makes it, and the corners hold on to its edges.
 */
import { FontIcon } from '@velmora/ui-components';
import { normalizeHeight } from '@velmora/ui-components/sizes';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { White } from '../constants';

interface Props {
  readonly visible: boolean;
  readonly ViewStyle?: StyleProp<ViewStyle>;
}

/** What a code is held into. */
export const CrossHair = ({ visible, ViewStyle: frameStyle }: Props) =>
  visible ? (
    <View testID="crosshair" style={[styles.frame, frameStyle]}>
      {Object.entries(corners).map(([name, corner]) => (
        <View key={name} style={[styles.corner, corner]} />
      ))}
      <FontIcon name="plus" size={32} color={White} />
    </View>
  ) : null;

/**
 * Each corner is a 16 by 16 box with only the two borders that meet there. The styles may stand
 * below the component, because they are read only when it renders.
 */
const corners = StyleSheet.create({
  topLeft: { top: 0, left: 0, borderTopWidth: 1, borderLeftWidth: 1 },
  topRight: { top: 0, right: 0, borderTopWidth: 1, borderRightWidth: 1 },
  bottomLeft: { bottom: 0, left: 0, borderBottomWidth: 1, borderLeftWidth: 1 },
  bottomRight: { bottom: 0, right: 0, borderBottomWidth: 1, borderRightWidth: 1 },
});

/**
 * The caller's style is applied after this one and can move the frame. Touches pass through to
 * what lies beneath.
 */
const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: normalizeHeight(200),
    left: 16,
    right: 16,
    alignItems: 'center',
    paddingVertical: normalizeHeight(71),
    pointerEvents: 'none',
  },
  corner: { position: 'absolute', width: 16, height: 16, borderColor: White },
});
