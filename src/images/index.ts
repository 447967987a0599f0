export { getScaledImageHeight } from '@velmora/ui-components';
export { Colors } from './colors';
export { Icon } from './Icon';
export { type ImageName, Images } from './images';
