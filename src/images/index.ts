export { getScaledImageHeight } from '@velmora/ui-components/getScaledImageHeight';
export { Colors } from './colors';
export { Icon } from './Icon';
export { type ImageName, Images } from './images';
