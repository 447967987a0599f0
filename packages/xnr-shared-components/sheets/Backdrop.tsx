import { Pressable, StyleSheet } from 'react-native';

interface BackdropProps {
  readonly testID?: string;
  readonly onPress?: () => void;
}

/** The area around a layer. It is for fingers only: keyboards and screen readers close with "back". */
export const Backdrop = ({ testID, onPress }: BackdropProps) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    testID={testID}
    style={[StyleSheet.absoluteFill, styles.plain]}
    onPress={() => onPress?.()}
  />
);

// In the browser: no pointing hand over the whole screen, and no frame around it when a window hands it the focus.
const styles = StyleSheet.create({ plain: { cursor: 'auto', outlineWidth: 0, outlineStyle: 'solid' } });
