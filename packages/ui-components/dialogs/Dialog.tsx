/*
 * Builds a modal card with a heading, an optional subtitle and up to two buttons over a backdrop.
 * The texts decide which parts appear, and each press goes straight to the caller's handler. The
 * style props come after the shared styles, so a caller can override them part by part.
 */
import { PrimaryButton, SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from './Backdrop';
import { FadingModal } from './FadingModal';
import { styles } from './styles';

export interface DialogProps {
  readonly visible?: boolean;
  /**
   * Also the name of the modal for screen readers. The heading is rendered even without it.
   */
  readonly headerText?: string;
  readonly subTitle?: string;
  /**
   * A button is shown only if it has a text, so a handler without one can't be reached. This holds
   * for the secondary button, too.
   */
  readonly primaryButtonText?: string;
  readonly primaryButtonPress?: () => void;
  readonly secondaryButtonText?: string;
  readonly secondaryButtonPress?: () => void;
  /** Called when the backdrop is touched. */
  readonly onClose?: () => void;
  readonly dailogContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after the computed bottom padding, so a `paddingBottom` in here replaces the safe area's
   * share as well.
   */
  readonly cardStyle?: StyleProp<ViewStyle>;
  readonly headerContainerStyle?: StyleProp<ViewStyle>;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly buttonContainerStyle?: StyleProp<ViewStyle>;
  readonly primaryButtonStyle?: StyleProp<ViewStyle>;
  readonly secondaryButtonStyle?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly titleTestID?: string;
  readonly subtitleTestID?: string;
  readonly primaryButtonTestID?: string;
  readonly secondaryButtonTestID?: string;
}

/** A card at the bottom of the screen. It never hides itself: the caller clears `visible`. */
export function Dialog({
  titleTestID = 'dialog-title',
  subtitleTestID = 'dialog-subtitle',
  primaryButtonTestID = 'primary-button',
  secondaryButtonTestID = 'secondary-button',
  ...props
}: DialogProps) {
  // The card reaches the screen's lower edge, so its padding has to clear the system's bar: an
  // inset of 34 makes 24 + 34 = 58.
  const insets = useSafeAreaInsets();
  // The style for sharing the row applies only when both texts are given. `Boolean` turns the
  // texts into true or false, so that no string ends up in the style list.
  const buttonStyle = [
    styles.button,
    Boolean(props.primaryButtonText && props.secondaryButtonText) && styles.oneOfTwo,
  ];

  // The secondary button comes first in the row, and so also in the order in which screen readers
  // reach the two.
  return (
    <FadingModal visible={props.visible} aria-label={props.headerText} testID={props.testID}>
      <View style={[styles.container, props.dailogContainerStyle]}>
        <Backdrop onPress={props.onClose} testID="touchable-backdrop" />
        <View style={[styles.card, { paddingBottom: 24 + insets.bottom }, props.cardStyle]}>
          <View style={props.headerContainerStyle}>
            <Text role="heading" style={[styles.title, props.titleStyle]} testID={titleTestID}>
              {props.headerText}
            </Text>
          </View>
          {props.subTitle ? (
            <Text style={styles.subtitle} testID={subtitleTestID}>
              {props.subTitle}
            </Text>
          ) : null}
          <View style={[styles.buttonRow, props.buttonContainerStyle]}>
            {props.secondaryButtonText ? (
              <SecondaryButton
                block
                style={[buttonStyle, props.secondaryButtonStyle]}
                onPress={() => props.secondaryButtonPress?.()}
                testID={secondaryButtonTestID}
              >
                {props.secondaryButtonText}
              </SecondaryButton>
            ) : null}
            {props.primaryButtonText ? (
              <PrimaryButton
                block
                style={[buttonStyle, props.primaryButtonStyle]}
                onPress={() => props.primaryButtonPress?.()}
                testID={primaryButtonTestID}
              >
                {props.primaryButtonText}
              </PrimaryButton>
            ) : null}
          </View>
        </View>
      </View>
    </FadingModal>
  );
}
