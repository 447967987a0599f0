import { Dimensions, Platform } from 'react-native';

// Sizes drawn for a window of 375 by 667, brought to this device's.

const window = Dimensions.get('window');

// A desktop browser is far larger than anything that is held in a hand.
const isWeb = Platform.OS === 'web';
const width = isWeb ? Math.min(window.width, 430) : window.width;
const height = isWeb ? Math.min(window.height, 932) : window.height;

export const scale = (size: number) => (width / 375) * size;
export const verticalScale = (size: number) => (height / 667) * size;
export const moderateScale = (size: number, factor = 1) => size + (scale(size) - size) * factor;

export { moderateScale as normalizeFontSize, scale as normalizeWidth, verticalScale as normalizeHeight };
