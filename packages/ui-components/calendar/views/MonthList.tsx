/*
 * Puts every month of the scroll range on a horizontal list, each as wide as the view, and shows
 * the month of the current page in the header. `page` is the shared state: scrolling sets it from
 * the offset, and an arrow sets it and then makes the list jump there. Only arrows are reported
 * through `onArrowPress`.
 */
import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { addMonths, firstOf, monthOf, toCalendarDay } from '../days';
import type { Direction, ScrollRange, ViewSettings } from '../types';
import { CalendarHeader } from './CalendarHeader';
import { MonthGrid } from './DayGrid';

interface MonthListProps extends ViewSettings, ScrollRange {
  readonly height: number;
  readonly pagingEnabled?: boolean;
}

/** Months side by side under one header that stays in place. */
export function MonthList({
  height,
  pagingEnabled,
  pastScrollRange,
  futureScrollRange,
  ...settings
}: MonthListProps) {
  const list = useRef<FlatList<string>>(null);
  // Zero until the first layout, and the list waits for it, since page offsets are multiples of
  // the width. The width is also the list's key, so a resize builds a new list that opens at the
  // current `page`.
  const [width, setWidth] = useState(0);
  // The months before `current` come first, so its own index equals `pastScrollRange`.
  const [page, setPage] = useState(pastScrollRange);

  // With a past range of 2, index 0 is two months before `current` and index 2 is its own month.
  const monthAt = (index: number) => addMonths(monthOf(settings.current), index - pastScrollRange);
  const months = Array.from({ length: pastScrollRange + 1 + futureScrollRange }, (_, index) =>
    monthAt(index),
  );

  // Does not check the index itself: the header disables an arrow where `months` has no entry,
  // such as -1 before the first page.
  const move = (direction: Direction) => {
    const index = page + direction;
    setPage(index);
    list.current?.scrollToIndex({ index, animated: false });
    settings.onArrowPress(direction, toCalendarDay(firstOf(monthAt(index))));
  };

  // The offset is rounded to the nearest page, so the title changes once a month is more than half
  // in view.
  return (
    <View style={{ minHeight: height }} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <CalendarHeader
        settings={settings}
        month={monthAt(page)}
        canMove={direction => months[page + direction] !== undefined}
        onMove={move}
      />
      {width > 0 && (
        <FlatList
          key={width}
          ref={list}
          horizontal
          data={months}
          pagingEnabled={pagingEnabled}
          showsHorizontalScrollIndicator={false}
          initialScrollIndex={page}
          initialNumToRender={1}
          windowSize={3}
          keyExtractor={month => month}
          getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
          renderItem={({ item }) => (
            <View style={{ width }}>
              <MonthGrid settings={settings} month={item} />
            </View>
          )}
          onScroll={event => setPage(Math.round(event.nativeEvent.contentOffset.x / width))}
        />
      )}
    </View>
  );
}
