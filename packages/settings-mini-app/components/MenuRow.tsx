import { FontIcon } from '@velmora/ui-components';
import { Subheader, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { colors } from '../theme';

interface Props {
  readonly title: string;
  readonly icon: string;
  /** The row leaves the app. */
  readonly external: boolean;
  readonly onPress: () => void;
}

export function MenuRow({ title, icon, external, onPress }: Props) {
  return (
    <Touchable
      accessibilityRole={external ? 'link' : 'button'}
      aria-label={title}
      onPress={onPress}
      style={styles.row}
      pressedStyle={styles.pressed}
    >
      <FontIcon name={icon} size={24} color={colors.icon} />
      <Subheader style={styles.title}>{title}</Subheader>
      {external && <FontIcon name="external-link" size={16} color={colors.link} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16 },
  pressed: { backgroundColor: colors.pressed },
  title: { flexShrink: 1, marginStart: 16, marginEnd: 8 },
});
