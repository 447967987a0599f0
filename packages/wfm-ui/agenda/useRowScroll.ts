import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { scrollWhenMounted } from './scrollWhenMounted';

/** A row that is scrolled to lies this far above the top, so that nothing of the one before shows. */
const OVERSHOOT = 4;

/**
 * For a scroll view whose rows are all rendered and differ in height: scrolls to a row, and reports the row
 * at the top. Spread `scrollProps` on the view, give each row its `onRowLayout`, and end with a footer of
 * `footerHeight`, which lets the last row reach the top.
 */
export function useRowScroll(rowCount: number, onTopRow: (index: number) => void) {
  const ref = useRef<ScrollView>(null);
  // Heights and not places: a browser reports a row that changes size, but not one that only moves.
  const heights = useRef<number[]>([]);
  const sizes = useRef({ viewport: 0, content: 0 });
  /** The row that is waiting for the list to be laid out. */
  const wanted = useRef<number>(undefined);
  const [viewportHeight, setViewportHeight] = useState(0);
  const [lastRowHeight, setLastRowHeight] = useState(0);
  const [isPlaced, setIsPlaced] = useState(false);

  function topOf(index: number) {
    let top = 0;
    for (let row = 0; row < index; row += 1) top += heights.current[row] ?? Number.NaN;
    return top;
  }

  function scrollIfLaidOut() {
    const { viewport, content } = sizes.current;
    if (wanted.current === undefined || !viewport) return;
    const top = topOf(wanted.current);
    const isReachable = content - viewport >= top - 1;
    if (!isReachable) return;
    wanted.current = undefined;
    scrollWhenMounted(ref.current, top && top + OVERSHOOT, () => setIsPlaced(true));
  }

  // A screen that is covered by another is laid out at no size, which says nothing about it.
  function onRowLayout(index: number, { nativeEvent: { layout } }: LayoutChangeEvent) {
    if (!layout.height) return;
    heights.current[index] = layout.height;
    if (index === rowCount - 1) setLastRowHeight(layout.height);
    scrollIfLaidOut();
  }

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (!layout.height) return;
    sizes.current.viewport = layout.height;
    setViewportHeight(layout.height);
    scrollIfLaidOut();
  }

  function onContentSizeChange(_width: number, height: number) {
    sizes.current.content = height;
    scrollIfLaidOut();
  }

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (wanted.current !== undefined || nativeEvent.layoutMeasurement?.height === 0) return;
    let index = 0;
    while (index < rowCount - 1 && topOf(index + 1) <= nativeEvent.contentOffset.y + 1) index += 1;
    onTopRow(index);
  }

  function scrollToRow(index: number) {
    wanted.current = Math.max(index, 0);
    scrollIfLaidOut();
  }

  return {
    scrollProps: { ref, onLayout, onContentSizeChange, onScroll, scrollEventThrottle: 32 },
    onRowLayout,
    scrollToRow,
    /** False until a first row has been scrolled to. */
    isPlaced,
    footerHeight: Math.max(OVERSHOOT + viewportHeight - lastRowHeight, 16),
  };
}
