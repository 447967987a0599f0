import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface HeaderButtonProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly iconStyle?: StyleProp<TextStyle>;
  /** Called after the button has done its own navigating. */
  readonly onPress?: () => void;
}
