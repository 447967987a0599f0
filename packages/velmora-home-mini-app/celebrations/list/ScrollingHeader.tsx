/*
 * Draws the header that collapses as a list scrolls, and exports the heights and the interpolation
 * with which the screen moves its tab bar in step. Position, scale and opacity derive from the
 * caller's `scrollY` without rendering again; only the title's width and line count go through
 * state. The back button stands outside the moving block, which lets touches through, so it stays
 * in place and can be pressed.
 */
import { ChevronLeftIcon, Touchable } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useTexts } from '../../texts';
import { Colors, Fonts } from '../../theme';

/**
 * Both heights leave out the top inset, which is added where they are used. Their difference, 119,
 * is the scroll distance of the whole collapse.
 */
export const EXPANDED_HEIGHT = 175;
export const COLLAPSED_HEIGHT = 56;
export const COLLAPSE_DISTANCE = EXPANDED_HEIGHT - COLLAPSED_HEIGHT;
const COLLAPSED_SCALE = 0.75;

/** A value that goes from one end to the other while the header collapses. */
export const whileCollapsing = (scrollY: Animated.Value, from: number, to: number) =>
  scrollY.interpolate({ inputRange: [0, COLLAPSE_DISTANCE], outputRange: [from, to], extrapolate: 'clamp' });

interface ScrollingHeaderProps {
  readonly scrollY: Animated.Value;
  readonly topInset: number;
  readonly title: string;
  readonly image: number;
  readonly onBack: () => void;
}

export function ScrollingHeader({ scrollY, topInset, title, image, onBack }: ScrollingHeaderProps) {
  const t = useTexts();
  const { width } = useWindowDimensions();
  const between = (from: number, to: number) => whileCollapsing(scrollY, from, to);
  const opacity = between(1, 0);

  // Once the picture begins to fade, the title takes the whole width, and so one line.
  const [isExpanded, setIsExpanded] = useState(true);
  // The limit is 119 * 0.2 = 23.8. The listener runs for each change of the value, but the state
  // only differs when the limit is crossed. It must be removed again, as `scrollY` belongs to the
  // caller and can outlive this header.
  useEffect(() => {
    const id = scrollY.addListener(({ value }) => setIsExpanded(value < COLLAPSE_DISTANCE * 0.2));
    return () => scrollY.removeListener(id);
  }, [scrollY]);

  // The block keeps its height and slides up by 119, which leaves 56 plus the inset in view.
  const blockPlace = {
    height: EXPANDED_HEIGHT + topInset,
    paddingTop: COLLAPSED_HEIGHT + topInset,
    transform: [{ translateY: between(0, -COLLAPSE_DISTANCE) }],
  };
  // The collapsed width is divided by the scale because the title is shrunk afterwards. At a
  // window width of 400 it is 344 / 0.75, about 459, which appears as 344; expanded it is 224.
  const titleWidth = isExpanded ? width * 0.6 - 16 : (width - 56) / COLLAPSED_SCALE;
  // The title moves down by 75 while its block moves up by 119, so it ends 12 below the inset,
  // where a line of 32 is centred in the 56. The scale stands last so that it does not shrink the
  // two shifts.
  const titlePlace = {
    width: titleWidth,
    maxWidth: titleWidth,
    transform: [
      { translateY: between(0, 75) },
      { translateX: between(0, 32) },
      { scale: between(1, COLLAPSED_SCALE) },
    ],
  };

  return (
    <>
      <Animated.View style={[styles.block, blockPlace]}>
        <Animated.Image source={image} style={[styles.picture, { top: topInset, opacity }]} />
        <Animated.Text
          role="heading"
          maxFontSizeMultiplier={1.2}
          numberOfLines={isExpanded ? 3 : 1}
          style={[styles.title, titlePlace]}
        >
          {title}
        </Animated.Text>
        <Animated.View style={[styles.bar, { opacity }]} />
      </Animated.View>
      <Touchable aria-label={t('back')} style={[styles.back, { top: topInset }]} onPress={onBack}>
        <ChevronLeftIcon size={24} color={Colors.white} />
      </Touchable>
    </>
  );
}

/**
 * The title shrinks towards its left edge, which ends at 16 + 32 = 48, clear of the back arrow
 * that reaches to 8 + 24 = 32.
 */
const styles = StyleSheet.create({
  // A finger on the header scrolls the list beneath it.
  block: {
    overflow: 'hidden',
    position: 'absolute',
    left: 0,
    right: 0,
    backgroundColor: Colors.blue007,
    pointerEvents: 'none',
  },
  picture: { position: 'absolute', right: 0, width: 150, height: EXPANDED_HEIGHT },
  title: {
    transformOrigin: 'left',
    marginLeft: 16,
    fontFamily: Fonts.type.bold,
    fontSize: Fonts.size.h4,
    lineHeight: 32,
    color: Colors.white,
  },
  bar: { width: 32, height: 4, marginTop: 8, marginLeft: 16, backgroundColor: Colors.yellowFFC },
  back: { position: 'absolute', left: 0, right: 0, height: COLLAPSED_HEIGHT, paddingLeft: 8, paddingTop: 16 },
});
