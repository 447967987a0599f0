/*
 * Lays out a sheet with an optional heading, a close button and the caller's content, in front of
 * a pressable layer. Both the layer and the button call `onClose`, and the caller has to leave the
 * route there. The layer is rendered first, so that the sheet lies above it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApplicationStyles, BottomSheetStyles, Fonts } from '../theme';
import { CloseButton } from './CloseButton';

interface Props {
  readonly title?: string;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** The content of a see-through route: a white sheet at the bottom. A touch above it closes it. */
export function Sheet({ title, onClose, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // The layer is hidden from screen readers and takes no keyboard focus, since the close button
  // does the same for them.
  return (
    <View style={[BottomSheetStyles.outer, BottomSheetStyles.container, { paddingTop: top + 24 }]}>
      <Pressable aria-hidden focusable={false} onPress={onClose} style={StyleSheet.absoluteFill} />
      <View style={[BottomSheetStyles.talkContentContainer, { paddingBottom: bottom + 24 }]}>
        <View style={BottomSheetStyles.header}>
          {title ? (
            <Text role="heading" style={[Fonts.name, ApplicationStyles.centeredText]}>
              {title}
            </Text>
          ) : null}
          <CloseButton onPress={onClose} style={BottomSheetStyles.closeButton} />
        </View>
        {children}
      </View>
    </View>
  );
}
