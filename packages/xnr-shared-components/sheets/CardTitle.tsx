import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { CloseIcon } from '../icons/icons';
import { useTexts } from '../texts';
import { ColorScale } from '../theme/ColorScale';
import { Touchable } from '../touch/Touchable';

export interface CardTitleProps {
  readonly title?: string;
  /** Brings the font. */
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly titleRowStyle?: StyleProp<ViewStyle>;
  /** Before the title. */
  readonly titleIcon?: ReactNode;
  /** Without it there is none. Its margins leave it only its icon's room in the row. */
  readonly closeButton?: { icon?: ReactNode; style?: StyleProp<ViewStyle>; testID?: string } | false;
}

/** The first row of a card: its title and the close button. */
export function CardTitle({ closeButton, onClose, ...row }: CardTitleProps & { onClose?: () => void }) {
  const t = useTexts();
  return (
    <View style={[styles.row, row.titleRowStyle]}>
      {row.titleIcon}
      <Text role="heading" style={[styles.title, row.titleStyle]}>
        {row.title}
      </Text>
      {closeButton && (
        <Touchable
          testID={closeButton.testID}
          accessibilityLabel={t('close')}
          style={[styles.close, closeButton.style]}
          pressedStyle={styles.pressed}
          onPress={() => onClose?.()}
        >
          {closeButton.icon ?? <CloseIcon size={24} />}
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  title: { flex: 1, color: ColorScale.black },
  close: { width: 48, height: 48, margin: -12, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
