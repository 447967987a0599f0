/*
 * Tracks the offsets of two lists and lets the shown one drive the header's animated value.
 * Offsets, list instances and the gliding flag are refs, so scrolling causes no render; only the
 * chosen tab is state.
 */
import { useRef, useState } from 'react';
import { Animated, type FlatList, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { COLLAPSE_DISTANCE } from './ScrollingHeader';

/** Two lists under one collapsing header. The hidden one follows the shown one, so the header stays put on a switch. */
export function useLinkedLists() {
  const [scrollY] = useState(() => new Animated.Value(0));
  const [index, setIndex] = useState(0);
  const lists = useRef<(FlatList | null)[]>([]);
  const offsets = useRef([0, 0]);
  const isGliding = useRef(false);

  const offsetOf = (list: number) => offsets.current[list] ?? 0;

  function alignOther() {
    const other = 1 - index;
    const shown = offsetOf(index);
    // Shown at 50, the other list goes to 50 too. Shown at 300, the header is collapsed, so the
    // other keeps its own place but moves to at least 119.
    const offset = shown < COLLAPSE_DISTANCE ? shown : Math.max(offsetOf(other), COLLAPSE_DISTANCE);
    offsets.current[other] = offset;
    lists.current[other]?.scrollToOffset({ offset, animated: false });
  }

  return {
    scrollY,
    index,
    isGliding: () => isGliding.current,

    select(next: number) {
      // A browser never says that scrolling has ended.
      alignOther();
      setIndex(next);
    },

    listProps: (list: number) => ({
      ref: (instance: FlatList | null) => {
        lists.current[list] = instance;
      },
      scrollEventThrottle: 16,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        offsets.current[list] = nativeEvent.contentOffset.y;
        // The hidden list reports its offset as well when it is aligned, but must not move the
        // header.
        if (list === index) scrollY.setValue(nativeEvent.contentOffset.y);
      },
      onScrollEndDrag: alignOther,
      onMomentumScrollBegin() {
        isGliding.current = true;
      },
      onMomentumScrollEnd() {
        isGliding.current = false;
        alignOther();
      },
    }),
  };
}
