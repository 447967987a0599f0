/*
 * A sheet with a grip, a header and scrolling content, placed inside BottomModal, which does the
 * sliding in and out. Dragging the header moves the sheet through its own offset, and the end of a
 * drag decides between enlarging, shrinking back and dismissing. The close button, backdrop, back
 * action and drag down share one dismiss function, which only asks the owner to clear visible.
 */
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TransparentIconButton } from '../buttons/buttons';
import { CloseIcon } from '../icons/icons';
import { composed } from '../surfaces/theme';
import { useTexts } from '../texts';
import { easeTo, useAnimatedValue } from '../theme/motion';
import { useTheme } from '../theme/ThemeProvider';
import { Body } from '../typography/TypographyText';
import { BottomModal, type BottomModalProps } from './BottomModal';
import { useInsets } from './useInsets';
import { draggable, useVerticalDrag } from './useVerticalDrag';

export interface BottomSheetProps
  extends Pick<BottomModalProps, 'onModalHide' | 'avoidKeyboard' | 'testID' | 'children'> {
  readonly visible: boolean;
  readonly title?: string;
  /** The close button, the backdrop, "back" or a drag down. The owner then clears `visible`. */
  readonly onDismiss?: () => void;
  readonly closeTestID?: string;
  /**
   * When false there is no close button, and the other ways to dismiss do nothing; a drag down
   * still moves the sheet, which then eases back.
   */
  readonly dismissable?: boolean;
  /** A drag up makes it fill the screen. */
  readonly resizable?: boolean;
  /**
   * The height while not enlarged; auto leaves it to the content.
   */
  readonly size?: keyof typeof SHARES_OF_SCREEN;
  readonly minimumContentHeight?: number;
  readonly contentInset?: 'normal' | 'none';
}

/**
 * On a screen 800 high, half gives 400. Auto gives 0, which is turned into undefined below so that
 * no height is set.
 */
const SHARES_OF_SCREEN = { auto: 0, half: 0.5, full: 1 };
const DECISIVE_DISTANCE = 80;
/**
 * Above this speed a drag counts as a flick and needs only the shorter distance.
 */
const DECISIVE_SPEED = 0.8;
const FLICK_DISTANCE = 24;
const SETTLE_DURATION = 200;

export function BottomSheet({
  visible,
  title,
  onDismiss,
  closeTestID,
  dismissable = true,
  resizable = false,
  size = 'auto',
  minimumContentHeight,
  contentInset,
  children,
  ...modal
}: BottomSheetProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'layout.sheet.default');
  const screen = useWindowDimensions();
  const insets = useInsets();
  const offset = useAnimatedValue(0);
  const [enlarged, setEnlarged] = useState(false);
  // Resets during render, so a sheet that was enlarged opens at its normal size next time. The
  // check on enlarged keeps this from looping.
  if (enlarged && !visible) setEnlarged(false);

  const dismiss = () => {
    if (dismissable) onDismiss?.();
  };
  const dragHandlers = useVerticalDrag({
    // Down is positive. A drag up is held at 0, as lifting the sheet would open a gap beneath it.
    onMove: down => offset.setValue(Math.max(0, down)),
    onEnd: (down, speed) => {
      // Runs for every outcome, including a dismissal, since the owner may keep the sheet open.
      easeTo(offset, 0, SETTLE_DURATION).start();
      // A drag of 30 at speed 1 passes, because a flick needs 24; the same 30 at speed 0.5 falls
      // short of 80 and is ignored.
      const needed = Math.abs(speed) > DECISIVE_SPEED ? FLICK_DISTANCE : DECISIVE_DISTANCE;
      if (Math.abs(down) < needed) return;
      // A drag up enlarges only a resizable sheet. A drag down takes an enlarged sheet back to its
      // size first, and a second one dismisses it.
      if (down < 0) setEnlarged(resizable);
      else if (enlarged) setEnlarged(false);
      else dismiss();
    },
  });
  // Full asks for the whole screen height; the shrinking styles then fit the sheet below the top
  // padding that BottomModal keeps.
  const height = SHARES_OF_SCREEN[enlarged ? 'full' : size] * screen.height || undefined;

  return (
    <BottomModal
      {...modal}
      isVisible={visible}
      accessibilityLabel={title}
      onBackdropPress={dismiss}
      onBackButtonPress={dismiss}
    >
      <Animated.View
        style={[
          theme.part('container'),
          styles.withinScreen,
          { height, paddingBottom: insets.bottom, transform: [{ translateY: offset }] },
        ]}
      >
        <View {...dragHandlers} style={draggable}>
          <View style={theme.part('grip')} />
          <View style={theme.part('header')}>
            <Body accessibilityRole={title ? 'header' : undefined} style={theme.part('title')}>
              {title}
            </Body>
            {dismissable ? (
              <TransparentIconButton
                testID={closeTestID}
                accessibilityLabel={t('close')}
                icon={<CloseIcon size={24} />}
                onPress={dismiss}
              />
            ) : null}
          </View>
        </View>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          alwaysBounceVertical={false}
          contentContainerStyle={[
            theme.part('content'),
            contentInset === 'none' && styles.edgeToEdge,
            { minHeight: minimumContentHeight },
          ]}
        >
          {children}
        </ScrollView>
      </Animated.View>
    </BottomModal>
  );
}

/**
 * Without flexShrink a tall sheet would keep its height and run past the top of the screen. The
 * edgeToEdge style drops only the side padding of the content.
 */
const styles = StyleSheet.create({ withinScreen: { flexShrink: 1 }, edgeToEdge: { paddingHorizontal: 0 } });
