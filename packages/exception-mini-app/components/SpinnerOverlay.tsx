import { ColorScale, Spinner } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';

interface Props {
  readonly visible: boolean;
  readonly color?: string;
}

/** Covers its parent, and takes its presses. */
export const SpinnerOverlay = ({ visible, color = ColorScale.gray[100] }: Props) =>
  visible ? (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <Spinner small color={color} />
    </View>
  ) : null;

const styles = StyleSheet.create({ layer: { alignItems: 'center', justifyContent: 'center', zIndex: 2 } });
