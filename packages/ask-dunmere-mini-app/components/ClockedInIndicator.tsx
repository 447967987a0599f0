/*
 * Draws a small dot whose fill shows a person's presence and which screen readers announce as an
 * image, labelled with the presence value itself.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PresenceTypes } from '../model/people';
import { Colors, Metrics } from '../theme';

/**
 * A presence without an entry finds no colour, so the dot keeps its border but has no fill. An
 * undefined presence never gets that far, as it defaults to `ClockedOut`.
 */
const FILLS = new Map<string, string>([
  [PresenceTypes.Absent, Colors.presence.absent],
  [PresenceTypes.ClockedIn, Colors.presence.clockedIn],
  [PresenceTypes.ClockedOut, Colors.presence.clockedOut],
]);

interface Props {
  readonly presence?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export const ClockedInIndicator = ({ presence = PresenceTypes.ClockedOut, style }: Props) => (
  <View
    accessible
    role="img"
    accessibilityLabel={presence}
    style={[styles.dot, { backgroundColor: FILLS.get(presence) }, style]}
  />
);

const styles = StyleSheet.create({
  dot: {
    width: 12,
    height: 12,
    borderRadius: Metrics.radius.circle,
    borderWidth: 1,
    borderColor: Colors.blackTint20,
  },
});
