/*
 * Draws one pressable line of a menu: an icon, a title and, for a row that leads out of the app, a
 * second icon after the title. The presence of that second icon also decides how the row is
 * announced to screen readers.
 */
import { FontIcon } from '@velmora/ui-components';
import { Subheader, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { colors } from '../theme';

interface Props {
  readonly title: string;
  readonly primaryIcon: string;
  /** Marks a row that leaves the app. */
  readonly secondaryIcon?: string;
  /**
   * Does the actual opening, for inner and outer targets alike; the second icon changes just the
   * look and the role.
   */
  readonly onPress: () => void;
}

export function MenuRow({ title, primaryIcon, secondaryIcon, onPress }: Props) {
  // With secondaryIcon the role is `link`, without it `button`. The title serves as the accessible
  // name of the whole row, so the icons add nothing to what is read out.
  return (
    <Touchable
      accessibilityRole={secondaryIcon ? 'link' : 'button'}
      aria-label={title}
      onPress={onPress}
      style={styles.row}
      pressedStyle={styles.pressed}
    >
      <FontIcon name={primaryIcon} size={24} color={colors.icon} />
      <Subheader style={styles.title}>{title}</Subheader>
      {secondaryIcon && <FontIcon name={secondaryIcon} size={16} color={colors.link} />}
    </Touchable>
  );
}

/**
 * flexShrink lets a long title wrap rather than push the second icon off the row, and minHeight
 * lets the row grow with it. The start and end margins swap sides in right-to-left layouts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16 },
  pressed: { backgroundColor: colors.pressed },
  title: { flexShrink: 1, marginStart: 16, marginEnd: 8 },
});
