import { Image, type ImageProps } from 'react-native';
import { type ImageName, Images } from '../images';

interface PictureProps extends Omit<ImageProps, 'source'> {
  readonly name: ImageName;
  readonly size?: number;
}

/** One of the package's images. It is decoration, which screen readers pass over. */
export const Picture = ({ name, size = 24, style, ...others }: PictureProps) => (
  <Image
    aria-hidden
    source={Images[name]}
    resizeMode="contain"
    style={[{ width: size, height: size }, style]}
    {...others}
  />
);
