import { type ColorValue, StyleSheet, View } from 'react-native';
import { ColorScale } from '../theme/ColorScale';
import { Backdrop } from './Backdrop';
import { CardTitle, type CardTitleProps } from './CardTitle';
import { ModalWindow, type ModalWindowProps } from './ModalWindow';

/** `testID` and `style` are the card's. With a `title` it has a title row, whose close button does what "back" does. */
export interface CenterModalProps extends Omit<ModalWindowProps, 'transparent' | 'leaving'>, CardTitleProps {
  /** Without it only "back" and the card's own buttons lead on. */
  readonly onBackdropPress?: () => void;
  readonly backdropColor?: ColorValue;
}

/** A white card in the middle of a dimmed screen. It never hides itself: its owner clears `visible`. */
export function CenterModal({
  title,
  titleStyle,
  titleRowStyle,
  titleIcon,
  closeButton,
  onBackdropPress,
  backdropColor = 'rgba(0, 0, 0, 0.6)',
  animationType = 'fade',
  testID,
  style,
  children,
  ...modal
}: CenterModalProps) {
  const titleRow = { title, titleStyle, titleRowStyle, titleIcon, closeButton };
  return (
    <ModalWindow accessibilityLabel={title} {...modal} transparent animationType={animationType}>
      <View style={[styles.screen, { backgroundColor: backdropColor }]}>
        {onBackdropPress ? (
          <Backdrop testID={testID && `${testID}-backdrop`} onPress={onBackdropPress} />
        ) : null}
        <View testID={testID} style={[styles.card, style]}>
          {title === undefined ? null : <CardTitle {...titleRow} onClose={modal.onRequestClose} />}
          {children}
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  // A row, because along it a card may shrink: its margins then hold for any width.
  screen: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 16,
  },
  card: {
    flexShrink: 1,
    width: '100%',
    maxHeight: '100%',
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 8,
    backgroundColor: ColorScale.white,
  },
});
