/*
 * Puts its children into a scroll view and works out from three measurements whether text is still
 * hidden below. Each measurement comes from its own event, and the mark stays away until the
 * height of the content is known.
 */
import { FontIcon } from '@velmora/ui-components';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/** Text in a dialog that may not fit. The keyboard can scroll it, and a mark shows while more lies below. */
export function ScrollingText({ children }: { readonly children: ReactNode }) {
  // The hidden rest is `whole - shown - scrolled`. Content of 600 in a frame of 400 hides 200 at
  // first; after scrolling by 195 only 5 remain, and the mark goes, as up to 8 counts as the end.
  const [shown, setShown] = useState(0);
  const [whole, setWhole] = useState(0);
  const [scrolled, setScrolled] = useState(0);

  return (
    <View style={styles.frame}>
      <ScrollView
        tabIndex={0}
        persistentScrollbar
        scrollEventThrottle={100}
        onLayout={({ nativeEvent }) => setShown(nativeEvent.layout.height)}
        onContentSizeChange={(_width, height) => setWhole(height)}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y)}
      >
        {children}
      </ScrollView>
      {whole - shown - scrolled > 8 && (
        <View aria-hidden testID="moreBelow" style={styles.more}>
          <FontIcon name="chevron-down" size={16} color={ColorScale.gray['160']} />
        </View>
      )}
    </View>
  );
}

/**
 * The frame may shrink, so that in a dialog of limited height the text scrolls and the buttons
 * below stay in view. The mark covers the last visible line and therefore lets touches through.
 */
const styles = StyleSheet.create({
  frame: { flexShrink: 1, overflow: 'hidden' },
  more: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    pointerEvents: 'none',
    paddingVertical: 2,
    backgroundColor: ColorScale.white,
    boxShadow: '0 -10px 10px white',
  },
});
