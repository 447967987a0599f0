/*
 * Shows a hint over the screen: a backdrop, a copy of the child in the child's own place and a
 * bubble pointing at it. The original child is measured in the window, and the geometry helpers
 * turn that rectangle, the bubble's size and the safe area into positions. Both measurements live
 * in state, so a new layout of either moves the hint. Until the child has been measured, the copy
 * is left out.
 */
import { measureInWindow } from '@velmora/platform/window';
import { GlimmetIcon } from '@velmora/xnr-shared-components/icons';
import {
  Children,
  cloneElement,
  isValidElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Glimmet100 } from '../constants';
import { Backdrop } from '../dialogs/Backdrop';
import { FadingModal, type FadingModalProps } from '../dialogs/FadingModal';
import {
  computePointerOrigin,
  fitPlacement,
  getPointerContainerStyle,
  getSpotlightContainerStyle,
  insideMargins,
  isDefined,
  ORIGIN,
  type Placement,
  type Point,
  type Rect,
  type Size,
} from './geometry';
import { POINTER_WIDTH, Pointer, type PointerProps } from './Pointer';
import { Pulse, type PulseConfig } from './Pulse';

export interface SpotlightProps extends FadingModalProps {
  readonly message?: string;
  readonly placement?: Placement;
  /** The spotlight never hides itself: the caller clears `visible`. */
  readonly onClose?: () => void;
  readonly spotlightOffset?: Point;
  readonly pointerOffset?: Point;
  readonly pulseConfig?: PulseConfig;
  readonly pointerConfig?: Pick<PointerProps, 'buttonText' | 'icon' | 'style'>;
}

// The copy is only a picture: no finger, key or screen reader reaches it.
const UNTOUCHABLE = { pointerEvents: 'none', 'aria-hidden': true, inert: true } as const;

const styleOf = (child: ReactNode) => (isValidElement<ViewProps>(child) ? child.props.style : undefined);

/**
 * The measured rectangle already excludes the margins; keeping them on the copy would shift it by
 * the same amount again. A child that is not an element, such as a text, passes unchanged.
 */
const withoutMargin = (child: ReactNode) =>
  isValidElement<ViewProps>(child)
    ? cloneElement(child, { style: [child.props.style, SpotlightStyles.noMargin] })
    : child;

/** A one-time hint: dims the screen, repeats its child above the dimming and points at it. */
export function Spotlight({
  children,
  visible,
  message,
  placement = 'bottom-left',
  onClose,
  spotlightOffset,
  pointerOffset,
  pulseConfig,
  pointerConfig,
  ...modalProps
}: SpotlightProps) {
  const windowDims = useWindowDimensions();
  const displayInsets = useSafeAreaInsets();
  const wrapper = useRef<View>(null);
  // A size of zero means "not measured yet", which is what `isDefined` tests.
  const [spotlightRect, setSpotlightRect] = useState<Rect>({ ...ORIGIN, width: 0, height: 0 });
  // A first guess, replaced by the real size as soon as the bubble reports its layout.
  const [pointerSize, setPointerSize] = useState<Size>({ width: POINTER_WIDTH, height: 235 });

  const measure = () =>
    measureInWindow(wrapper.current, (x, y, width, height) => {
      // A failed measurement keeps the last good rectangle; a NaN would otherwise spread into
      // every position.
      if (![x, y, width, height].every(Number.isFinite)) return;
      setSpotlightRect(insideMargins({ x, y, width, height }, styleOf(children)));
    });
  // The effect event sees the latest `children` without being a dependency, so the effect runs
  // when `visible` changes, not on each render. Measuring again on show matters because scrolling
  // can move the child without a layout event.
  const measureOnShow = useEffectEvent(measure);
  useEffect(() => {
    if (visible) measureOnShow();
  }, [visible]);

  const scene = { pointerSize, spotlightRect, windowDims, displayInsets, placement };
  // The placement has to be settled first, because the origin depends on the side the bubble
  // really takes.
  const fitting = fitPlacement(scene);
  const pointerOrigin = computePointerOrigin({ ...scene, placement: fitting });

  // `collapsable={false}` keeps the wrapper as a native view on Android, where it could otherwise
  // be optimised away and not be measured. The tip's place is the element's centre seen from the
  // bubble's left edge: with a centre of 320 and a bubble at 109 it is 211. `pointerConfig` is
  // spread early, so it can replace the icon but not the placement, while its style is merged
  // last. The copy is a second instance of the child, with state and effects of its own.
  return (
    <>
      <View ref={wrapper} testID="ChildWrapper" collapsable={false} onLayout={measure}>
        {children}
      </View>
      <FadingModal visible={visible} aria-label={message} {...modalProps}>
        <Backdrop />
        <Pointer
          testID="SpotlightPointer"
          icon={<GlimmetIcon size={32} color={Glimmet100} />}
          {...pointerConfig}
          message={message}
          placement={fitting}
          tipX={spotlightRect.x + spotlightRect.width / 2 - pointerOrigin.x}
          style={[getPointerContainerStyle({ pointerOrigin, pointerOffset }), pointerConfig?.style]}
          onClose={onClose}
          onLayout={event => setPointerSize(event.nativeEvent.layout)}
        />
        {isDefined(spotlightRect) && (
          <View {...UNTOUCHABLE} style={getSpotlightContainerStyle({ spotlightRect, spotlightOffset })}>
            <Pulse {...pulseConfig}>{Children.map(children, withoutMargin)}</Pulse>
          </View>
        )}
      </FadingModal>
    </>
  );
}

const SpotlightStyles = StyleSheet.create({
  // Each by name, because a side's own margin wins over a general one.
  noMargin: {
    margin: 0,
    marginHorizontal: 0,
    marginVertical: 0,
    marginTop: 0,
    marginRight: 0,
    marginBottom: 0,
    marginLeft: 0,
    marginStart: 0,
    marginEnd: 0,
  },
});
