import { scrollWhenMounted } from '@velmora/wfm-ui/scrollWhenMounted';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { dayKey } from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import type { PunchLogDay } from '../../state/punchLog';
import { metrics } from '../../theme';
import { PunchLogCard } from './PunchLogCard';

/** A card counts as the top one from this far before it gets there. */
const LEAD = 40;

interface AgendaListProps {
  readonly days: readonly PunchLogDay[];
  readonly selectedDate: string;
  readonly today: string;
  readonly onSelect: (date: string) => void;
}

/** A month's cards, in step with the calendar: the selected day is the one at the top. */
export function AgendaList({ days, selectedDate, today, onSelect }: AgendaListProps) {
  const list = useRef<ScrollView>(null);
  const heights = useRef(new Map<string, number>());
  /** The day that the list was last brought to, or scrolled to by hand, and where that put it. */
  const top = useRef<{ readonly date: string; readonly offset?: number }>(undefined);
  const [viewport, setViewport] = useState(0);
  const dates = days.map(day => dayKey(day.date));

  const offsetOf = (date: string) =>
    dates
      .filter(other => other < date && other !== dates.at(-1))
      .reduce((sum, other) => sum + (heights.current.get(other) ?? 0), 0);

  function showSelected() {
    const hasRoom = viewport > 0 && (heights.current.get(dates.at(-1) ?? '') ?? 0) > viewport - 1;
    if (top.current?.date === selectedDate || !hasRoom || !dates.every(date => heights.current.has(date)))
      return;
    const offset = offsetOf(selectedDate);
    top.current = { date: selectedDate, offset };
    scrollWhenMounted(list.current, offset);
  }

  function followScroll(offset: number) {
    // A browser tells the end of a scroll a moment later, when another month may have taken this list's place.
    if (!list.current || !top.current || Math.abs(offset - (top.current.offset ?? Number.NaN)) < 2) return;
    const date = dates.findLast(each => offsetOf(each) <= offset + LEAD);
    if (!date || date === top.current.date) return;
    top.current = { date };
    onSelect(date);
  }

  const onSelectionChange = useEffectEvent(showSelected);
  useEffect(() => {
    if (selectedDate && viewport) onSelectionChange();
  }, [selectedDate, viewport]);

  return (
    <ScrollView
      ref={list}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent: { layout } }) => setViewport(tallest => Math.max(tallest, layout.height))}
      onScroll={event => followScroll(event.nativeEvent.contentOffset.y)}
      {...getTestProps('AgendaList')}
    >
      {days.map((day, index) => (
        <View
          key={dates[index]}
          // Room below the last card lets it reach the top too.
          style={[
            styles.slot,
            index === days.length - 1 && { minHeight: viewport, paddingBottom: metrics.margins.large },
          ]}
          onLayout={event => {
            heights.current.set(dayKey(day.date), event.nativeEvent.layout.height);
            showSelected();
          }}
        >
          <PunchLogCard day={day} isToday={dates[index] === today} />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  slot: { paddingHorizontal: metrics.margins.large, paddingTop: metrics.margins.large },
});
