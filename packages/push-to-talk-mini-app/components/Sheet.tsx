import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApplicationStyles, Colors, Fonts, Metrics } from '../theme';
import { CloseButton } from './CloseButton';

interface Props {
  readonly title?: string;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** The content of a see-through route: a white sheet at the bottom. A touch above it closes it. */
export function Sheet({ title, onClose, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[BottomSheetStyles.outer, { paddingTop: top + 24 }]}>
      <Pressable aria-hidden focusable={false} onPress={onClose} style={StyleSheet.absoluteFill} />
      <View style={[BottomSheetStyles.sheet, { paddingBottom: bottom + 24 }]}>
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

export const BottomSheetStyles = StyleSheet.create({
  outer: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    flexShrink: 1,
    backgroundColor: Colors.white,
    borderTopLeftRadius: Metrics.buttonRadius,
    borderTopRightRadius: Metrics.buttonRadius,
  },
  header: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 56, paddingTop: 8 },
  closeButton: { position: 'absolute', top: Metrics.largeMargin, right: Metrics.largeMargin },
  notice: { paddingHorizontal: 16 },
  sep: { height: 1, marginVertical: 24, marginHorizontal: 32, backgroundColor: Colors.horizontalSeparator },
});
