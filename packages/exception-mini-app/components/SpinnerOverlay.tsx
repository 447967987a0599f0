/*
 * Covers its surroundings with a small spinner while `visible` is true and otherwise renders
 * nothing; the z-index of 2 lifts it over siblings with a lower one.
 */
import { ColorScale, Spinner, SpinnerCover } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';

interface Props {
  readonly visible: boolean;
  readonly color?: string;
}

export const SpinnerOverlay = ({ visible, color = ColorScale.gray[100] }: Props) =>
  visible ? (
    <SpinnerCover style={styles.layer}>
      <Spinner small color={color} />
    </SpinnerCover>
  ) : null;

const styles = StyleSheet.create({ layer: { zIndex: 2 } });
