import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet } from 'react-native';

interface FormAreaProps {
  readonly children: ReactNode;
  readonly testID?: string;
}

/** Scrolls, and stays clear of the keyboard. A tap outside the fields hides the keyboard. */
export function FormArea({ children, testID }: FormAreaProps) {
  return (
    <KeyboardAvoidingView
      testID={testID}
      style={styles.area}
      behavior="padding"
      keyboardVerticalOffset={Platform.OS === 'android' ? 60 : 150}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  content: { padding: 16, gap: 16 },
});
