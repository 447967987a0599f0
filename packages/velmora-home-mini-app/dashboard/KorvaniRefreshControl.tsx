import { useEndlessTurn } from '@velmora/ui-components/hooks';
import { GlimmetIcon } from '@velmora/xnr-shared-components';
import { Animated, StyleSheet } from 'react-native';
import { Colors } from '../theme';

interface KorvaniRefreshControlProps {
  readonly active: boolean;
  /** Negative while the page is pulled past its top. */
  readonly scrollPosition: Animated.Value;
  readonly speed?: number;
}

/** The mark that comes down and turns with a pull, and keeps turning while the page reloads. */
export function KorvaniRefreshControl({ active, scrollPosition, speed = 1 }: KorvaniRefreshControlProps) {
  const endlessTurn = useEndlessTurn(1500 * speed, active);
  const atPull = <Value extends number | string>(distance: number, value: Value, atRest: Value) =>
    scrollPosition.interpolate({
      inputRange: [-distance, 0],
      outputRange: [value, atRest] as number[] | string[],
    });

  // Only iOS holds the page down during a refresh, so the offset cannot say where the mark stands then.
  const place = active
    ? { transform: [{ translateY: 16 }, { rotate: endlessTurn }] }
    : {
        opacity: atPull(50, 1, 0),
        transform: [{ translateY: atPull(100, 50, 0) }, { rotate: atPull(500, '360deg', '0deg') }],
      };

  return (
    // The endless turn runs on the native side and the pull does not; one view cannot change between them.
    <Animated.View
      key={String(active)}
      testID={active ? 'homeRefreshing' : undefined}
      style={[styles.disc, place]}
    >
      <GlimmetIcon size={24} color={Colors.text} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    padding: 10,
    borderRadius: 22,
    backgroundColor: Colors.white,
    boxShadow: '0 0 4px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
});
