/*
 * Shows a web page inside the app, with a progress bar on top and ways back and forward through
 * its history. The page view reports its progress and history into state, and that state decides
 * whether the bar shows, which buttons work and whether the back key is used up. On iOS the
 * buttons sit under the page; elsewhere the hardware back key calls the same `back`, and only
 * while the screen has focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { hardwareBack } from '@velmora/platform/hardwareBack';
import { WebView, type WebViewHandle } from '@velmora/platform/webPage';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Empty } from '../../components/Empty';
import { IconButton } from '../../components/IconButton';
import { useTitle } from '../../hooks/useTitle';
import type { ScreenProps } from '../../routes';
import { logTelemtetryEvent } from '../../services/reporting';
import { Colors, isIos, layout } from '../../theme';

function ProgressBar({ progress }: { readonly progress: number }) {
  // Made once by the lazy initializer, so the bar moves on from where it stands instead of
  // starting at 0 with each report.
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver can't animate width, which is a layout property, so this runs in
    // JavaScript.
    const move = Animated.timing(shown, { toValue: progress, duration: 100, useNativeDriver: false });
    move.start();
    return () => move.stop();
  }, [shown, progress]);
  const width = shown.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
  return (
    <View testID="browserProgress" style={styles.track}>
      <Animated.View style={[styles.progress, { width }]} />
    </View>
  );
}

export function BrowserScreen({ route }: ScreenProps<'Browser'>) {
  const { title, url } = route.params ?? {};
  const view = useRef<WebViewHandle>(null);
  // At exactly 1 the bar goes away. A load error sets 1 as well, so the bar doesn't hang over a
  // page that failed.
  const [progress, setProgress] = useState(0);
  const [{ canGoBack, canGoForward }, setHistory] = useState({ canGoBack: false, canGoForward: false });
  const { bottom } = useSafeAreaInsets();
  useTitle(title);

  /** False on the first page, where the back key closes the screen. */
  function back() {
    view.current?.goBack();
    logTelemtetryEvent('browser_back_pressed');
    return canGoBack;
  }

  function forward() {
    view.current?.goForward();
    logTelemtetryEvent('browser_forward_pressed');
  }

  // The listener is added once for each time the key is taken, and the effect event lets it read
  // the latest canGoBack; a plain closure would keep the old one.
  const onBackKey = useEffectEvent(back);
  // Under another screen, such as an incoming talk, the back key belongs to that one.
  const takesBackKey = useIsFocused() && !isIos;
  useEffect(() => (takesBackKey ? hardwareBack.addListener(() => onBackKey()) : undefined), [takesBackKey]);

  // Comes after all the hooks, which must run in the same order on every render.
  if (!url) return <Empty emptyMsg="Oops! I was unable to load this page." />;
  return (
    <View style={[layout.fill, { paddingBottom: bottom }]}>
      <WebView
        ref={view}
        testID="browserPage"
        title={title ?? url}
        source={{ uri: url.includes('http') ? url : `http://${url}` }}
        onLoadProgress={setProgress}
        onError={() => setProgress(1)}
        onNavigationStateChange={setHistory}
        style={styles.page}
      />
      {progress !== 1 && <ProgressBar progress={progress} />}
      {isIos && (
        <View style={[layout.row, layout.ruleAbove]}>
          <IconButton
            testID="browserBackButton"
            icon="ChevronLeftIcon"
            accessibilityLabel="Previous page"
            disabled={!canGoBack}
            onPress={back}
          />
          <IconButton
            testID="browserForwardButton"
            icon="ChevronRightIcon"
            accessibilityLabel="Next page"
            disabled={!canGoForward}
            onPress={forward}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.grayF6 },
  track: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: Colors.grayE6E },
  progress: { height: 3, backgroundColor: Colors.gray74 },
});
