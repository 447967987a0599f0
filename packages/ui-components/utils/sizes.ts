import { Dimensions } from 'react-native';

// Sizes drawn for a window of 375 by 667, brought to this device's.

const { width, height } = Dimensions.get('window');

export const scale = (size: number) => (width / 375) * size;
export const verticalScale = (size: number) => (height / 667) * size;
export const moderateScale = (size: number, factor = 1) => size + (scale(size) - size) * factor;

export { moderateScale as normalizeFontSize, scale as normalizeWidth, verticalScale as normalizeHeight };
