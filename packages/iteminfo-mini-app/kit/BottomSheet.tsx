/*
 * Wraps the shared bottom modal in a titled panel with a close button. The sheet never hides
 * itself: the close button, the backdrop and the back button all call `onDismiss`, and it stays
 * open until the owner passes `visible` as false.
 */
import { FontIcon } from '@velmora/ui-components';
import { BottomModal, Touchable } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TEXTS } from '../constants/texts';
import { Colors } from './Colors';
import { bold } from './typography';

/**
 * `title` is the heading, the modal's accessibility label and part of several test IDs, so a sheet
 * without one also has no spoken name.
 */
interface BottomSheetProps {
  readonly visible: boolean;
  readonly title?: string;
  /** The close button, the backdrop or "back". The owner then clears `visible`. */
  readonly onDismiss: () => void;
  readonly testID?: string;
  readonly children?: ReactNode;
}

export function BottomSheet({ visible, title = '', onDismiss, testID = '', children }: BottomSheetProps) {
  // Read through the hook so that a rotation or resize gives a new limit. The panel leaves at
  // least 50 units free above it: in a window 800 high it grows to 750 at most. The bottom inset
  // keeps the content off the system's gesture area.
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  return (
    <BottomModal
      testID={`${testID}BottomsheetModal`}
      backdropTestID={`${title}-BottomSheetOverlay`}
      accessibilityLabel={title}
      isVisible={visible}
      duration={200}
      backdropOpacity={0.5}
      onBackdropPress={onDismiss}
      onBackButtonPress={onDismiss}
    >
      <View style={[styles.panel, { maxHeight: height - 50, paddingBottom: insets.bottom }]}>
        <Text testID={`${title}-text`} role="heading" style={styles.title}>
          {title}
        </Text>
        <Touchable
          testID={`${title}-BottomSheetCloseButton`}
          accessibilityLabel={TEXTS.CLOSE}
          hitSlop={12}
          style={styles.close}
          onPress={() => onDismiss()}
        >
          <FontIcon name="close" size={25} color={Colors.black} />
        </Touchable>
        {children}
      </View>
    </BottomModal>
  );
}

/** Keeps the last button of a sheet's form off the keyboard, above which the sheet stands. */
export const KeyboardSpace = () => <View style={styles.keyboardSpace} />;

/**
 * The title's side margins of 48 keep long text clear of the close button, which takes up 16 + 25
 * = 41 units from the right edge.
 */
const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    backgroundColor: Colors.white,
  },
  title: { ...bold(18, 24), marginVertical: 16, marginHorizontal: 48, textAlign: 'center' },
  close: { position: 'absolute', top: 16, right: 16 },
  keyboardSpace: { height: 24 },
});
