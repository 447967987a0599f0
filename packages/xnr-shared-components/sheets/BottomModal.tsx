import { type ReactNode, useContext } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ColorScale } from '../theme/ColorScale';
import { usePresence } from '../theme/usePresence';
import { Backdrop } from './Backdrop';
import { CoveredContext } from './CoveredContext';
import { ModalWindow } from './ModalWindow';
import { useInsets } from './useInsets';

export interface BottomModalProps {
  readonly isVisible: boolean;
  readonly onBackdropPress?: () => void;
  /** The hardware back button, or Escape in the browser. */
  readonly onBackButtonPress?: () => void;
  /** Called once the window itself is gone, so another sheet may open from it. */
  readonly onModalHide?: () => void;
  readonly backdropOpacity?: number;
  readonly backdropStyle?: StyleProp<ViewStyle>;
  readonly backdropTestID?: string;
  readonly duration?: number;
  readonly avoidKeyboard?: boolean;
  /** What a screen reader calls the dialog. */
  readonly accessibilityLabel?: string;
  readonly style?: StyleProp<ViewStyle>;
  /** Of the area around the children, which holds them at its bottom. */
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly children?: ReactNode;
}

/** Slides its children up from the bottom edge over a dimmed screen. It renders no surface of its own. */
export function BottomModal({
  isVisible,
  onBackdropPress,
  onBackButtonPress,
  onModalHide,
  backdropOpacity = 0.6,
  backdropStyle,
  duration = 250,
  avoidKeyboard = true,
  accessibilityLabel,
  style,
  containerStyle,
  testID,
  backdropTestID = testID && `${testID}-backdrop`,
  children,
}: BottomModalProps) {
  const { height } = useWindowDimensions();
  const topInset = useInsets().top;
  const covered = useContext(CoveredContext);
  // Covering takes the views away, which would stop a slide halfway and leave the window in the way.
  const { progress, present } = usePresence(isVisible, covered ? 0 : duration);

  const between = (hidden: number, shown: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [hidden, shown] });

  return (
    <ModalWindow
      visible={present}
      leaving={!isVisible}
      transparent
      animationType="none"
      accessibilityLabel={accessibilityLabel}
      onRequestClose={onBackButtonPress}
      onDismiss={onModalHide}
      testID={testID}
    >
      <Animated.View style={[styles.shade, backdropStyle, { opacity: between(0, backdropOpacity) }]} />
      <View style={styles.fill} onAccessibilityEscape={onBackButtonPress}>
        <Backdrop testID={backdropTestID} onPress={onBackdropPress} />
        <KeyboardAvoidingView
          enabled={avoidKeyboard}
          behavior="padding"
          style={[styles.dock, { paddingTop: topInset + 24 }, containerStyle]}
        >
          <Animated.View style={[styles.content, style, { transform: [{ translateY: between(height, 0) }] }]}>
            {children}
          </Animated.View>
        </KeyboardAvoidingView>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', width: '100%', height: '100%', backgroundColor: ColorScale.black },
  fill: { flex: 1 },
  dock: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  content: { flexShrink: 1 },
});
