/*
 * Shows a sheet from the bottom of the screen and, when given a child component, a panel over it.
 * The sheet and the panel each have their own open state, close themselves and tell the owner. One
 * animated value drives both: as the panel slides up, the sheet behind it shrinks. Each also has a
 * map of kept values, offered to its content through KeptContext and emptied when it goes.
 */
import { FontIcon } from '@velmora/ui-components';
import { BottomModal, ColorScale, Headline, Touchable } from '@velmora/xnr-shared-components';
import { useSelfClosing } from '@velmora/xnr-shared-components/useSelfClosing';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Constants } from '../constants';
import { KeptContext } from './keptState';

/**
 * Shared by the modal, the panel's movement and the timer for a sheet created hidden, so that
 * these stay in step.
 */
const MOVE_MS = 200;

interface Props {
  readonly title?: string;
  readonly visible?: boolean;
  readonly children?: ReactNode;
  /** The panel: a second sheet over the first. */
  readonly childComponent?: ReactNode;
  /** The person closes it. It goes by itself. */
  readonly onClose?: () => void;
  /** It has finished closing, for whatever reason, or was created hidden. */
  readonly onDismiss?: () => void;
  /** The panel has gone. */
  readonly onChildDismiss?: () => void;
  /** The person backs out of the panel, which goes by itself. */
  readonly onHandleBackButton?: () => void;
}

export function BottomSheet({
  title,
  visible = false,
  children,
  childComponent,
  onClose,
  onDismiss,
  onChildDismiss,
  onHandleBackButton,
}: Props) {
  const [isOpen, close] = useSelfClosing(visible, onClose);
  // From here on hasPanel decides, not childComponent: after the person backs out, the panel is
  // gone even if the owner still passes its content.
  const [hasPanel, backOut] = useSelfClosing(Boolean(childComponent), onHandleBackButton);

  // The maps are created once and changed in place, so they outlast renders, and a write to them
  // does not cause one.
  const [kept] = useState(() => new Map<string, unknown>());
  const [keptOfPanel] = useState(() => new Map<string, unknown>());
  // 0 means no panel, 1 a panel fully raised.
  const [raised] = useState(() => new Animated.Value(0));
  // With a bottom inset of 34 the padding is 50, which keeps the last control clear of the
  // system's bar.
  const content = [styles.content, { paddingBottom: useSafeAreaInsets().bottom + 16 }];
  // Halfway through the move, `between(1, 0.9)` gives a scale of 0.95 and `between(200, 0)` an
  // offset of 100.
  const between = (from: number, to: number) =>
    raised.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  function onHidden() {
    // Its owner may have brought it back before it was gone.
    if (isOpen) return;
    // The values are dropped only once the sheet is hidden, so its content does not go blank while
    // it slides away. The next opening starts empty.
    kept.clear();
    onDismiss?.();
  }

  // The effect below runs once, yet its timer must see the isOpen of the moment it fires. A plain
  // closure would keep the first one.
  const onCreated = useEffectEvent(onHidden);
  useEffect(() => {
    // A sheet created hidden has no closing movement to report its end, so this timer does it. If
    // the sheet is open by then, onHidden returns without doing anything.
    const timer = setTimeout(() => onCreated(), MOVE_MS);
    return () => clearTimeout(timer);
  }, []);

  // The effect also runs on creation, without a panel. Without this mark, that first move from 0
  // to 0 would report the end of a panel that never existed.
  const hadPanel = useRef(false);
  const onPanelGone = useEffectEvent(() => onChildDismiss?.());
  useEffect(() => {
    // The panel's values go as soon as it starts to leave, not when the movement ends, so a panel
    // brought back within that time starts empty.
    if (hasPanel) hadPanel.current = true;
    else keptOfPanel.clear();
    const move = Animated.timing(raised, {
      toValue: hasPanel ? 1 : 0,
      duration: MOVE_MS,
      useNativeDriver: Platform.OS !== 'web',
    });
    // A move that is stopped, as when a new panel comes within the 200 ms, ends with `finished`
    // false and reports nothing. The mark stays set, so the owner is told once, when a panel has
    // really gone.
    move.start(({ finished }) => {
      if (!finished || hasPanel || !hadPanel.current) return;
      hadPanel.current = false;
      onPanelGone();
    });
    return move.stop;
  }, [hasPanel, raised, keptOfPanel]);

  // While a panel is up, a press on the backdrop does nothing and the back button leaves the
  // panel, not the whole sheet.
  return (
    <BottomModal
      isVisible={isOpen}
      duration={MOVE_MS}
      backdropOpacity={0.5}
      accessibilityLabel={title}
      onBackdropPress={hasPanel ? undefined : close}
      onBackButtonPress={hasPanel ? backOut : close}
      onModalHide={onHidden}
      testID="print-sheet"
    >
      <Animated.View
        style={[styles.sheet, hasPanel && styles.behind, { transform: [{ scaleX: between(1, 0.9) }] }]}
      >
        {/* Kept mounted under a panel: the field for the printer's address would take the focus again. */}
        <View style={hasPanel ? styles.hidden : styles.shrink}>
          <View style={styles.heading}>
            <Headline role="heading">{title}</Headline>
            <Touchable
              accessibilityLabel={Constants.close}
              onPress={close}
              style={[styles.corner, styles.right]}
            >
              <FontIcon name="close" size={25} />
            </Touchable>
          </View>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={content}>
            <KeptContext value={kept}>{children}</KeptContext>
          </ScrollView>
        </View>
      </Animated.View>
      {hasPanel && (
        <Animated.View style={[styles.sheet, styles.panel, { transform: [{ translateY: between(200, 0) }] }]}>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[content, styles.panelContent]}
          >
            <KeptContext value={keptOfPanel}>{childComponent}</KeptContext>
          </ScrollView>
          <Touchable
            accessibilityLabel={Constants.back}
            onPress={backOut}
            style={[styles.corner, styles.left]}
          >
            <FontIcon name="chevron-back" size={25} />
          </Touchable>
        </Animated.View>
      )}
    </BottomModal>
  );
}

/**
 * Under a panel the first sheet's content is not displayed and gives no height. So `behind`
 * stretches that sheet over the area the panel takes up, and the panel's top margin of 20 leaves a
 * strip of it in view.
 */
const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: ColorScale.white,
  },
  // The first sheet, dimmed, peeks out over the panel.
  behind: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: ColorScale.gray[40],
  },
  hidden: { display: 'none' },
  shrink: { flexShrink: 1 },
  panel: { marginTop: 20 },
  heading: { height: 56, alignItems: 'center', justifyContent: 'center' },
  corner: {
    position: 'absolute',
    top: 4,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: 4 },
  right: { right: 4 },
  content: { paddingHorizontal: 16 },
  panelContent: { paddingTop: 16 },
});
