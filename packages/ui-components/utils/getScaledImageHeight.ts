import { Dimensions, Image } from 'react-native';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The height at which a packaged picture fills the window's width without distortion. */
export function getScaledImageHeight(image: number | Size, width = Dimensions.get('window').width) {
  // On phones the bundler hands out a number, in the browser a record with the picture's size.
  const size = typeof image === 'number' ? Image.resolveAssetSource(image) : image;
  return size?.width ? (width * size.height) / size.width : 0;
}
