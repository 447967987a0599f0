/*
 * Works out where the spotlight's parts go, as pure functions on window coordinates.
 * `insideMargins` reduces the measured wrapper to the element itself, `fitPlacement` settles the
 * side, and `computePointerOrigin` places the bubble on that side within the safe area. The
 * container helpers turn the results into absolute styles, with the caller's offset added.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

export type Rect = Point & Size;

/** Above or below the element, and the side towards which the bubble spreads from it. */
export type Placement = `${'top' | 'bottom'}-${'left' | 'right'}`;

export const ORIGIN: Point = { x: 0, y: 0 };

const GAP = 20;
const SCREEN_MARGIN = 8;
/** From the bubble's near edge to the tip that points at the element. */
export const TIP_INSET = 24;

export const isDefined = (rect: Rect) => rect.width > 0 || rect.height > 0;

/**
 * The lower limit wins when the two cross, so a bubble too large for the window keeps to its left
 * or top margin and overflows at the far side.
 */
export const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));

/** The place of an element whose wrapper was measured: the wrapper holds the element's margins too. */
export function insideMargins(wrapper: Rect, elementStyle: StyleProp<ViewStyle>): Rect {
  // Flattening merges nested style arrays, with later entries winning, so one lookup per property
  // is enough.
  const style = StyleSheet.flatten(elementStyle) ?? {};
  // Takes the first finite number, from the most specific property to the general `margin`. Values
  // such as "auto" or "10%" are passed over, and 0 is used when no number is found. With `margin:
  // 8` and `marginLeft: 32`, the left is 32 and the other sides are 8.
  const margin = (...candidates: unknown[]) =>
    Number([...candidates, style.margin].find(Number.isFinite) ?? 0);
  const left = margin(style.marginStart, style.marginLeft, style.marginHorizontal);
  const right = margin(style.marginEnd, style.marginRight, style.marginHorizontal);
  const top = margin(style.marginTop, style.marginVertical);
  const bottom = margin(style.marginBottom, style.marginVertical);
  return {
    x: wrapper.x + left,
    y: wrapper.y + top,
    width: wrapper.width - left - right,
    height: wrapper.height - top - bottom,
  };
}

interface Scene {
  readonly pointerSize: Size;
  readonly spotlightRect: Rect;
  readonly windowDims: Size;
  readonly displayInsets: EdgeInsets;
  readonly placement: Placement;
}

/** The wanted placement, or its mirror when the bubble would cover the element and has room on the other side. */
export function fitPlacement({
  pointerSize,
  spotlightRect,
  windowDims,
  displayInsets,
  placement,
}: Scene): Placement {
  // A bubble 200 high needs 200 + 20 + 8 = 228 between the element and the edge of the safe area.
  const needed = pointerSize.height + GAP + SCREEN_MARGIN;
  const fitsAbove = spotlightRect.y - displayInsets.top >= needed;
  const fitsBelow =
    windowDims.height - displayInsets.bottom - spotlightRect.y - spotlightRect.height >= needed;
  // When both sides fit, or neither does, there is no reason to overrule the caller. Past this
  // line exactly one side fits, and that one is taken.
  if (fitsAbove === fitsBelow) return placement;
  return `${fitsAbove ? 'top' : 'bottom'}-${placement.endsWith('left') ? 'left' : 'right'}`;
}

export function computePointerOrigin({
  pointerSize,
  spotlightRect,
  windowDims,
  displayInsets,
  placement,
}: Scene): Point {
  // An unmeasured element has no place to point at, so the bubble waits in the window's corner.
  if (!isDefined(spotlightRect)) return ORIGIN;
  const { width, height } = pointerSize;
  const centre = spotlightRect.x + spotlightRect.width / 2;
  // The tip sits 24 in from the bubble's near edge, and that point is put on the element's centre.
  // With a centre of 320 and a width of 235, a "left" bubble starts at 109 and ends at 344, 24
  // past the centre.
  const x = placement.endsWith('left') ? centre + TIP_INSET - width : centre - TIP_INSET;
  const y = placement.startsWith('top')
    ? spotlightRect.y - GAP - height
    : spotlightRect.y + spotlightRect.height + GAP;
  // Clamping may move the bubble away from the centre it was lined up with, or over the element
  // when neither side has room. The tip is worked out from the final origin and so makes up for a
  // sideways shift as far as its own limits allow.
  return {
    x: clamp(
      x,
      displayInsets.left + SCREEN_MARGIN,
      windowDims.width - displayInsets.right - SCREEN_MARGIN - width,
    ),
    y: clamp(
      y,
      displayInsets.top + SCREEN_MARGIN,
      windowDims.height - displayInsets.bottom - SCREEN_MARGIN - height,
    ),
  };
}

const placeAt = (point: Point, offset = ORIGIN): ViewStyle => ({
  position: 'absolute',
  left: point.x + offset.x,
  top: point.y + offset.y,
});

export const getPointerContainerStyle = (place: { pointerOrigin: Point; pointerOffset?: Point }) =>
  placeAt(place.pointerOrigin, place.pointerOffset);

/**
 * The offset moves the copy but does not change its size, which stays that of the measured
 * element.
 */
export const getSpotlightContainerStyle = (place: {
  spotlightRect: Rect;
  spotlightOffset?: Point;
}): ViewStyle => ({
  ...placeAt(place.spotlightRect, place.spotlightOffset),
  width: place.spotlightRect.width,
  height: place.spotlightRect.height,
});
