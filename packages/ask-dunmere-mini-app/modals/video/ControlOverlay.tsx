/*
 * Lays playback controls over the video it is given and decides when they show. A tap on the
 * surface flips `controls.visible`, a second quick tap flips playback, and a timer hides the
 * controls after a quiet spell. The `controls` record drives the timer and, together with
 * `loading` and `error`, the fade of veil and buttons. No playback state is kept here: play,
 * pause, seek and close go out through the callbacks, and their result comes back as props.
 */
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon } from '../../components/Icon';
import { IconButton } from '../../components/IconButton';
import { Text } from '../../components/Text';
import { Colors, isBrowser, layout, Metrics } from '../../theme';
import { Seekbar } from './Seekbar';

const HIDE_AFTER_MS = 5000;
const DOUBLE_TAP_MS = 300;

interface Props {
  readonly title?: string;
  readonly currentTime: number;
  readonly duration: number;
  readonly paused: boolean;
  readonly loading: boolean;
  readonly error: boolean;
  readonly onPause: () => void;
  readonly onPlay: () => void;
  readonly onClose: () => void;
  readonly onSeek: (time: number) => void;
  /** The video. */
  readonly children: ReactNode;
}

const CloseControl = ({ onPress }: { onPress(): void }) => (
  <IconButton
    testID="videoClose"
    icon="CloseIcon"
    color={Colors.white}
    accessibilityLabel="Close video"
    onPress={onPress}
  />
);

const PlayControl = ({ paused, onPress }: { readonly paused: boolean; onPress(): void }) => (
  <IconButton
    icon={paused ? 'play-arrow' : 'pause'}
    size={Metrics.icons.xl}
    color={Colors.white}
    accessibilityLabel={paused ? 'Play' : 'Pause'}
    style={styles.play}
    onPress={onPress}
  />
);

const ErrorControl = () => (
  <>
    <Icon icon="ExclamationCircleFillIcon" size={Metrics.icons.large} color={Colors.white} />
    <Text color={Colors.white}>Video Unavailable</Text>
  </>
);

export function ControlOverlay({ title, paused, loading, error, children, ...props }: Props) {
  const [opacity] = useState(() => new Animated.Value(1));
  // Each new record starts the time until hiding anew.
  const [controls, setControls] = useState({ visible: true, held: false });
  // Zero lies far in the past, so the first tap can't count as the second of a pair.
  const lastTapAt = useRef(0);
  // Without a picture there is nothing to make way for, and the way out must stay in sight.
  const isVisible = controls.visible || loading || error;

  // Fades to 1 or 0. Stopping the running fade on cleanup lets the next one start from the opacity
  // reached so far instead of competing with it.
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: Number(isVisible), useNativeDriver: !isBrowser });
    fade.start();
    return () => fade.stop();
  }, [opacity, isVisible]);

  // Depends on the record itself, not on its fields, so setting an equal copy restarts the five
  // seconds. The timer also runs while loading: if that takes 8 seconds, `visible` is already
  // false when it ends and the controls fade at once. While `held` is true no timer runs, so a
  // long drag keeps the bar in view.
  useEffect(() => {
    if (!controls.visible || controls.held) return;
    const timer = setTimeout(() => setControls({ visible: false, held: false }), HIDE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [controls]);

  function togglePlayback() {
    // The copy looks the same on screen, but as a new record it restarts the timer.
    setControls({ ...controls });
    (paused ? props.onPlay : props.onPause)();
  }

  // The first tap acts at once instead of waiting for a possible second. From hidden controls,
  // taps at 0 and 200 ms show them and then toggle playback; from visible ones, they hide them and
  // then toggle playback.
  function onTap() {
    const now = Date.now();
    if (now - lastTapAt.current < DOUBLE_TAP_MS) togglePlayback();
    else setControls({ visible: !controls.visible, held: false });
    lastTapAt.current = now;
  }

  function onSeek(time: number) {
    // Ends the hold that `onSeekStart` began, so the timer can run again.
    setControls({ visible: true, held: false });
    props.onSeek(time);
  }

  // Later children lie on top. The veil and the status layer let touches through to the tap
  // surface. The control layer is `box-none` while visible, so the empty space between its rows
  // still reaches the surface. Hidden, it is `none`, because a view at opacity 0 would otherwise
  // still take presses.
  return (
    <View style={styles.player}>
      <StatusBar hidden />
      {children}
      <Pressable
        testID="videoSurface"
        role="button"
        accessibilityLabel="Show or hide the controls"
        style={StyleSheet.absoluteFill}
        onPress={onTap}
      />
      <Animated.View style={[StyleSheet.absoluteFill, styles.veil, { opacity }]} />
      <View style={[StyleSheet.absoluteFill, layout.centered, layout.stack, styles.untouchable]}>
        {loading ? <Spinner color={Colors.white} /> : error && <ErrorControl />}
      </View>
      <Animated.View
        style={[StyleSheet.absoluteFill, isVisible ? styles.touchable : styles.untouchable, { opacity }]}
      >
        <SafeAreaView style={[styles.controls, isVisible && styles.touchable]}>
          <View style={[layout.row, styles.top]}>
            <Text bold size="regular" numberOfLines={1} color={Colors.white} style={layout.fill}>
              {title}
            </Text>
            <CloseControl onPress={props.onClose} />
          </View>
          {!loading && !error && <PlayControl paused={paused} onPress={togglePlayback} />}
          <Seekbar
            currentTime={props.currentTime}
            duration={props.duration}
            onSeekStart={() => setControls({ visible: true, held: true })}
            onSeek={onSeek}
          />
        </SafeAreaView>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  player: { flex: 1, backgroundColor: Colors.black },
  veil: { backgroundColor: Colors.blackTint54, pointerEvents: 'none' },
  controls: { flex: 1, justifyContent: 'space-between' },
  touchable: { pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  top: { padding: Metrics.margins.base, paddingLeft: Metrics.margins.xxlarge },
  play: { alignSelf: 'center' },
});
