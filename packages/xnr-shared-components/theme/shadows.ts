/*
 * Builds four shadow styles once at import, in the form the platform takes: elevation on Android,
 * a box shadow in the browser and separate shadow properties elsewhere.
 */
import type { ViewStyle } from 'react-native';
import { ColorScale } from './ColorScale';
import { isAndroid, isWeb } from './values';

const OPACITY = 0.15;

/**
 * `size` is the blur and `down` the vertical offset. Android uses `size` alone: the small shadow
 * is elevation 2 there and `0 1px 2px` in the browser.
 */
function shadow(size: number, down: number): ViewStyle {
  if (isAndroid) return { elevation: size };
  if (isWeb) return { boxShadow: `0 ${down}px ${size}px rgba(0, 0, 0, ${OPACITY})` };
  return {
    shadowColor: ColorScale.black,
    shadowOpacity: OPACITY,
    shadowRadius: size,
    shadowOffset: { width: 0, height: down },
  };
}

/**
 * Sets the property that `shadow` uses on the same platform, so laying it over a raised style
 * removes the shadow.
 */
function noShadow(): ViewStyle {
  if (isAndroid) return { elevation: 0 };
  return isWeb ? { boxShadow: 'none' } : { shadowOpacity: 0 };
}

export const shadowNone = noShadow();
export const shadowSmall = shadow(2, 1);
export const shadowMedium = shadow(5, 3);
export const shadowLarge = shadow(10, 5);
