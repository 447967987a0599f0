/*
 * Draws one picture from `Images` in a square of `size`, whose width and height `style` can
 * override.
 */
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { type ImageName, Images } from './images';

interface Props {
  readonly name: ImageName;
  readonly size?: number;
  readonly style?: StyleProp<ImageStyle>;
}

export function Icon({ name, size = 24, style }: Props) {
  return <Image source={Images[name]} resizeMode="contain" style={[{ width: size, height: size }, style]} />;
}
