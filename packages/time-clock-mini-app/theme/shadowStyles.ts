/*
 * Builds one shadow in the form that each platform understands, from a vertical offset, a blur
 * radius and an Android elevation.
 */
import { Platform, type ViewStyle } from 'react-native';

/**
 * Android uses just the elevation, so a change to offset or radius does not show there; iOS and
 * the default ignore the elevation in turn.
 */
const shadow = (offsetY: number, radius: number, elevation: number) =>
  Platform.select<ViewStyle>({
    android: { elevation },
    ios: {
      shadowColor: '#000',
      shadowOpacity: 0.15,
      shadowOffset: { width: 0, height: offsetY },
      shadowRadius: radius,
    },
    default: { boxShadow: `0 ${offsetY}px ${radius}px rgba(0, 0, 0, 0.15)` },
  });

/**
 * The drawer's negative offset casts its shadow upwards, 3 points above its edge; the other two
 * fall downwards.
 */
export const shadowStyles = {
  cardShadow: shadow(1, 2, 2),
  drawerShadow: shadow(-3, 2, 10),
  modalShadow: shadow(5, 10, 10),
};
