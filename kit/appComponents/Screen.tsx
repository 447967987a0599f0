import { ColorScale } from '@velmora/ui-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Example } from '../Section';

interface ScreenProps {
  readonly name: string;
  readonly height?: number;
  readonly children: ReactNode;
}

/** An example that reaches from edge to edge, as it does in the app. */
export const Screen = ({ name, height, children }: ScreenProps) => (
  <Example name={name}>
    <View testID={`screen-${name}`} style={[styles.screen, { height }]}>
      {children}
    </View>
  </Example>
);

const styles = StyleSheet.create({
  screen: {
    marginHorizontal: -16,
    overflow: 'hidden',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: ColorScale.gray[20],
  },
});
