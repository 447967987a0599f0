/*
 * Adds pull-to-refresh in the browser by wrapping the scrolling content in a frame and lowering a
 * spinner disc over it. `watchPulls` reports the finger's distance, which drives the disc and is
 * passed on to `onPull`. Letting go sets the distance back to 0 and may ask for a refresh; from
 * then on `refreshing`, which the caller owns, keeps the disc down.
 */
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { White } from '../constants';
import type { RefreshControlProps } from './types';
import { watchPulls } from './watchPulls';

const DISC_SIZE = 40;
/** How far a finger pulls before letting go refreshes. */
const FULL_PULL = 100;
/** How far the disc comes down meanwhile, from above the top edge. */
const FULL_DROP = DISC_SIZE + 16;

/** The browser has no pull-to-refresh of its own. A `ScrollView` puts itself inside this control. */
export function RefreshControl({
  refreshing,
  enabled = true,
  onRefresh,
  onPull,
  tintColor,
  testID,
  children,
}: RefreshControlProps) {
  const frame = useRef<View & HTMLElement>(null);
  const [pull, setPull] = useState(0);

  const follow = useEffectEvent((distance: number) => {
    setPull(distance);
    onPull?.(distance);
  });

  // A pull during a refresh still resets the disc but does not ask for another refresh.
  const release = useEffectEvent((distance: number) => {
    follow(0);
    if (distance >= FULL_PULL && !refreshing) onRefresh?.();
  });

  // Effect events see the latest props, so new callbacks need no new watcher, which would cut off
  // a pull in progress.
  useEffect(() => {
    if (enabled && frame.current)
      return watchPulls(
        frame.current,
        distance => follow(distance),
        distance => release(distance),
      );
  }, [enabled]);

  // A pull of 50 gives 0.5 and moves the disc 28 of its 56; from 100 on it rests 16 below the top
  // edge, spinning.
  const progress = refreshing ? 1 : Math.min(pull / FULL_PULL, 1);
  return (
    <View ref={frame} testID={testID} style={styles.frame}>
      {children}
      {progress > 0 && tintColor !== 'transparent' && (
        <View style={[styles.disc, { transform: [{ translateY: progress * FULL_DROP }] }]}>
          <Spinner small animated={progress === 1} color={tintColor} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  disc: {
    position: 'absolute',
    top: -DISC_SIZE,
    alignSelf: 'center',
    width: DISC_SIZE,
    height: DISC_SIZE,
    borderRadius: DISC_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: White,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
});
