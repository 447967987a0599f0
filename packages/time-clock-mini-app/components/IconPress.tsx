import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { metrics } from '../theme';

interface IconPressProps {
  readonly label: string;
  readonly onPress?: () => void;
  readonly testID?: string;
  readonly children: ReactNode;
}

/** Makes a small icon a button that a gloved finger can hit. */
export const IconPress = ({ label, onPress, testID, children }: IconPressProps) => (
  <Touchable
    accessibilityLabel={label}
    testID={testID}
    style={styles.target}
    pressedStyle={styles.pressed}
    onPress={() => onPress?.()}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  target: {
    width: metrics.touchTarget,
    height: metrics.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
