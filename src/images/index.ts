export { Colors } from './colors';
export { getScaledImageHeight } from './getScaledImageHeight';
export { Icon } from './Icon';
export { type ImageName, Images } from './images';
