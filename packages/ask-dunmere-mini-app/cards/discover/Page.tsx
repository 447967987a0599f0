/*
 * Frames the discover screens in a scroll view that makes room for the keyboard, with all measures
 * taken from one hook.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView } from 'react-native';
import { useChatKeyboardConfig } from '../../hooks/chatLayout';
import { layout } from '../../theme';

/** A scrolling page whose end stays clear of the composer. */
export function Page({ children }: { readonly children: ReactNode }) {
  // listMargin pads the scrolled content and not the frame, so the last row can be scrolled clear
  // of the composer.
  const { behavior, listOffset, listMargin } = useChatKeyboardConfig();
  return (
    <KeyboardAvoidingView behavior={behavior} keyboardVerticalOffset={listOffset} style={layout.fill}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: listMargin }}>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}
