/*
 * Draws a month, or a single week, for an owner that holds the date. The owner's props are turned
 * into one settings object, which the header and the day rows read, while the month comes from
 * `date` on every render. Arrows and sideways swipes only call `onMove`; the picture changes when
 * the owner passes a new `date`. The one thing kept here is whether an expandable calendar is
 * open.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { monthOf, weekOf } from './days';
import { getCalendarLocale } from './locales';
import { type CalendarTheme, calendarTheme } from './theme';
import type { Direction, ViewSettings } from './types';
import { CalendarHeader } from './views/CalendarHeader';
import { MonthGrid, WeekRow } from './views/DayGrid';
import { Knob } from './views/Knob';
import { useSwipe } from './views/useSwipe';

/**
 * These settings go through to the views untouched; the rest of ViewSettings is fixed or computed
 * below, so an owner cannot set it.
 */
type PassedOn =
  'firstDay' | 'markings' | 'minDate' | 'maxDate' | 'showWeekNumbers' | 'numberOfWeek' | 'onDayPress';

export interface ControlledCalendarProps extends Pick<ViewSettings, PassedOn> {
  /** "YYYY-MM-DD". Its month is shown. */
  readonly date: string;
  readonly locale: string;
  readonly theme?: Partial<CalendarTheme>;
  /** Shows only the date's week until it is pulled open. */
  readonly expandable?: boolean;
  /**
   * Asked anew on each render and again for each sideways swipe. 'hidden' blocks swipes just as
   * 'disabled' does.
   */
  readonly arrowState: (direction: Direction) => 'enabled' | 'disabled' | 'hidden';
  /** An arrow or a swipe asks for the month before or after. */
  readonly onMove: (direction: Direction) => void;
}

const { gray } = ColorScale;

/**
 * The shared theme writes title, weekday names and arrows in white, which could not be read here,
 * where the header gets no ground of its own.
 */
const LIGHT_THEME = {
  ...calendarTheme,
  textSectionTitleColor: gray[100],
  monthTextColor: gray[160],
  arrowColor: gray[160],
  dayTextColor: gray[160],
  textDisabledColor: gray[50],
};

/** A calendar on a white ground that keeps neither month nor selection: its owner does. */
export function ControlledCalendar({
  date,
  locale,
  theme,
  expandable,
  arrowState,
  onMove,
  ...passedOn
}: ControlledCalendarProps) {
  const [isOpen, setIsOpen] = useState(false);
  const canMove = (direction: Direction) => arrowState(direction) === 'enabled';
  const swipeHandlers = useSwipe(swipe => {
    // Without `expandable` this may still change `isOpen`, but the month is then shown either way.
    if (swipe === 'up' || swipe === 'down') return setIsOpen(swipe === 'down');
    const direction = swipe === 'left' ? 1 : -1;
    // A disabled arrow cannot be relied on to stop a swipe, so the limit is checked here as well.
    if (canMove(direction)) onMove(direction);
  });

  const month = monthOf(date);
  // The owner's theme is spread last and wins key by key. `hideExtraDays` empties the cells of
  // neighbouring months in the grid, but a lone week still shows all seven days, because WeekRow
  // gets no month there.
  const settings: ViewSettings = {
    ...passedOn,
    current: date,
    names: getCalendarLocale(locale),
    theme: { ...LIGHT_THEME, ...theme },
    headerStyle: undefined,
    hideExtraDays: true,
    onArrowPress: onMove,
  };
  return (
    <View style={expandable ? styles.keepsAllStrokes : styles.keepsSidewaysStrokes} {...swipeHandlers}>
      <CalendarHeader
        settings={settings}
        month={month}
        canMove={canMove}
        hidesArrow={direction => arrowState(direction) === 'hidden'}
        onMove={onMove}
      />
      {expandable && !isOpen ? (
        <WeekRow settings={settings} week={weekOf(date, settings.firstDay)} />
      ) : (
        <MonthGrid settings={settings} month={month} />
      )}
      {expandable && <Knob expanded={isOpen} onPress={() => setIsOpen(!isOpen)} />}
    </View>
  );
}

// Without it a browser takes the stroke for scrolling the page.
const leavesToBrowser = (touchAction: string): object => ({ touchAction, userSelect: 'none' });

const styles = StyleSheet.create({
  keepsAllStrokes: leavesToBrowser('none'),
  keepsSidewaysStrokes: leavesToBrowser('pan-y'),
});
