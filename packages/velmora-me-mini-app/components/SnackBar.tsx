import { Snackbar } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

/** Slides in a moment after it is shown. Its owner takes it away. */
export function SnackBar({ text }: { readonly text: string }) {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const entrance = Animated.timing(opacity, { toValue: 1, delay: 300, duration: 300, useNativeDriver });
    entrance.start();
    return () => entrance.stop();
  }, [opacity]);

  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });
  return (
    <Animated.View style={[styles.place, { opacity, transform: [{ translateY }] }]}>
      <Snackbar style={styles.bar}>{text}</Snackbar>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 16, width: '95%', alignSelf: 'center', pointerEvents: 'none' },
  bar: { margin: 0 },
});
