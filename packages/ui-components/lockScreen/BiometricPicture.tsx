/*
 * Draws the picture on the biometric key as one stroked path, looked up by kind. The 32-unit view
 * box is shown at 36, so the stroke of 2 comes out 2.25 wide.
 */
import { Path, Svg } from '@velmora/xnr-shared-components/icons';
import { View } from 'react-native';
import { Blue100 } from '../constants';
import type { BiometricKind } from './types';

/**
 * Coordinates must fit the 32 by 32 view box. Each piece starts with an absolute M, so the pieces
 * join without a separator.
 */
const STROKES: Readonly<Record<BiometricKind, string>> = {
  FaceID:
    'M3 10V7a4 4 0 0 1 4-4h3M22 3h3a4 4 0 0 1 4 4v3M29 22v3a4 4 0 0 1-4 4h-3M10 29H7a4 4 0 0 1-4-4v-3' +
    'M16 8.5a4.5 4.5 0 1 0 0 9a4.5 4.5 0 0 0 0-9M9.5 25c1-3 3.5-4.5 6.5-4.5s5.5 1.5 6.5 4.5',
  TouchID:
    'M8 5.5a15 15 0 0 1 16 0M4.5 13.5C7 9.5 11 7.5 16 7.5s9 2 11.5 6' +
    'M8.5 24.5c-1-2.5-1.2-5-.7-7C8.7 14 12 12 16 12s7.5 2.5 8.3 6.5c.2 1.2.2 2.3 0 3.5' +
    'M14 29c-2-3-2.5-6.5-2-9.5c.4-2 2-3 4-3s3.7 1.3 4 3.5c.2 2.5 1 5 3.5 6.5M16 21c0 3 1 6 3 8',
};

export function BiometricPicture({ kind }: { readonly kind: BiometricKind }) {
  return (
    <View testID={kind}>
      <Svg width={36} height={36} viewBox="0 0 32 32">
        <Path d={STROKES[kind]} fill="none" stroke={Blue100} strokeWidth={2} strokeLinecap="round" />
      </Svg>
    </View>
  );
}
