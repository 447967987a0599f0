import { FontIcon } from '@velmora/ui-components';
import { BottomModal, ColorScale, Headline, Touchable } from '@velmora/xnr-shared-components';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Constants } from '../constants';

export const MOVE_MS = 200;

interface Props {
  readonly title: string;
  readonly visible: boolean;
  readonly children: ReactNode;
  /** The panel: a second sheet over the first. */
  readonly childComponent?: ReactNode;
  /** The person wants it closed. */
  readonly onClose: () => void;
  /** It has finished closing, for whatever reason. */
  readonly onDismiss: () => void;
  /** The person backs out of the panel. */
  readonly onHandleBackButton: () => void;
}

export function BottomSheet({
  title,
  visible,
  children,
  childComponent,
  onClose,
  onDismiss,
  onHandleBackButton,
}: Props) {
  const hasPanel = Boolean(childComponent);
  const [raised] = useState(() => new Animated.Value(0));
  const content = [styles.content, { paddingBottom: useSafeAreaInsets().bottom + 16 }];
  const between = (from: number, to: number) =>
    raised.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  useEffect(() => {
    const move = Animated.timing(raised, {
      toValue: hasPanel ? 1 : 0,
      duration: MOVE_MS,
      useNativeDriver: Platform.OS !== 'web',
    });
    move.start();
    return move.stop;
  }, [hasPanel, raised]);

  return (
    <BottomModal
      isVisible={visible}
      duration={MOVE_MS}
      backdropOpacity={0.5}
      accessibilityLabel={title}
      onBackdropPress={hasPanel ? undefined : onClose}
      onBackButtonPress={hasPanel ? onHandleBackButton : onClose}
      onModalHide={onDismiss}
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
              onPress={onClose}
              style={[styles.corner, styles.right]}
            >
              <FontIcon name="close" size={25} />
            </Touchable>
          </View>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={content}>
            {children}
          </ScrollView>
        </View>
      </Animated.View>
      {hasPanel && (
        <Animated.View style={[styles.sheet, styles.panel, { transform: [{ translateY: between(200, 0) }] }]}>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[content, styles.panelContent]}
          >
            {childComponent}
          </ScrollView>
          <Touchable
            accessibilityLabel={Constants.back}
            onPress={onHandleBackButton}
            style={[styles.corner, styles.left]}
          >
            <FontIcon name="chevron-back" size={25} />
          </Touchable>
        </Animated.View>
      )}
    </BottomModal>
  );
}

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
