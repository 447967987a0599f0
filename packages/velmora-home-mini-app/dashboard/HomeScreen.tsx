/*
 * Draws the home page as a grid of the widgets that the configured layout names. One pull is held
 * by usePullToRefresh: its flag drives both the invisible system control and the visible mark,
 * while its widgetProps pass through widgetFactories to the widgets that take part in a reload.
 * The scroll view and the system control both write scrollPosition, which the mark reads.
 */
import { getUserSession, useSelector } from '@velmora/global-store';
import { Toast } from '@velmora/time-clock-mini-app';
import { Grid } from '@velmora/ui-components/grid';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { Caption } from '@velmora/xnr-shared-components/typography';
import { useState } from 'react';
import { Animated, Image, ScrollView, StyleSheet, View } from 'react-native';
import { useAppConfig } from '../appConfig';
import whiteToGrey from '../images/white-to-grey.png';
import { useTexts } from '../texts';
import { Colors, Metrics } from '../theme';
import { KorvaniRefreshControl } from './KorvaniRefreshControl';
import { usePullToRefresh } from './usePullToRefresh';
import { DEFAULT_LAYOUT, widgetFactories } from './widgets';

// Our own mark takes the place of the system's spinner.
const INVISIBLE = {
  tintColor: 'transparent',
  colors: ['transparent'],
  progressBackgroundColor: 'transparent',
};

export function HomeScreen() {
  const t = useTexts();
  const layout = useAppConfig('layout', DEFAULT_LAYOUT);
  // Becomes the key of the celebration card, which is therefore mounted anew when the session
  // changes.
  const userSession = useSelector(getUserSession);
  const { refreshing, onRefresh, lastUpdated, widgetProps } = usePullToRefresh();
  // Made once by the lazy initialiser, so a redraw keeps the same animated value. Scrolling down
  // writes 0 and an overscroll to -40 writes -40. A reported pull is negated and capped: 50 gives
  // -50, and 200 gives -120.
  const [scrollPosition] = useState(() => new Animated.Value(0));

  return (
    <View style={styles.screen}>
      <Image source={whiteToGrey} resizeMode="stretch" style={styles.gradient} />
      <KorvaniRefreshControl
        active={refreshing}
        scrollPosition={scrollPosition}
        style={{ backgroundColor: Colors.gray2e2 }}
      />
      <ScrollView
        testID="homeScroll"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scrollPosition.setValue(Math.min(nativeEvent.contentOffset.y, 0))}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            {...INVISIBLE}
            refreshing={refreshing}
            onRefresh={onRefresh}
            onPull={distance => scrollPosition.setValue(-Math.min(distance, 120))}
          />
        }
      >
        {lastUpdated && <Caption style={styles.lastUpdated}>{`Last updated, ${lastUpdated}`}</Caption>}
        <Grid
          // A layout that is no list would leave the page without the time clock.
          layout={Array.isArray(layout) ? layout : DEFAULT_LAYOUT}
          childComponents={widgetFactories(widgetProps, userSession)}
          failedText={t('errorComponent.errorMessage')}
        />
      </ScrollView>
      <Toast />
    </View>
  );
}

/**
 * The gradient is absolute, so it takes no room in the column, and it lies behind the list because
 * it is drawn first.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grayF8 },
  gradient: { position: 'absolute', width: '100%', height: '50%' },
  content: { paddingBottom: Metrics.margins.listBottom },
  lastUpdated: { marginVertical: 12, textAlign: 'center' },
});
