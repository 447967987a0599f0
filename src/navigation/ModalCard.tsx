import { SolidCard } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A white card in the middle of a route that dims the screen below. */
export function ModalCard({ children }: { readonly children: ReactNode }) {
  return (
    <View style={styles.screen}>
      <SolidCard color="white" elevation={2} contentInset="none" style={styles.card}>
        <View style={styles.content}>{children}</View>
      </SolidCard>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
  card: { borderRadius: 8 },
  content: { padding: 24 },
});
