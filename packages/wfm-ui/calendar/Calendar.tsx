/*
 * Draws one week of days that can be pulled or pressed open to all the weeks. The position from
 * useExpansion drives both the height of the window and the shift of the weeks behind it, so the
 * two stay in step during a drag, a slide or a spring. Each WeekRow reports a pressed day to
 * onClickDate, which passes it on and closes the calendar. The selected day and the markings
 * belong to the parent and are only read here.
 */
import type { Moment } from '@velmora/dates';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { draggable } from '@velmora/xnr-shared-components/useVerticalDrag';
import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { sameDate } from '../dates/days';
import { weekDayNames } from '../dates/locale';
import { Colors } from '../palette';
import type { DayMarkings } from '../records';
import { rowStyles } from '../rows/parts';
import type { CalendarStripTheme, TextComponent } from '../themes';
import { useTranslationsAndDate } from '../translations';
import { calculateRow, SCROLL_TRAVEL } from './dragRules';
import { useExpansion } from './useExpansion';
import { ROW_HEIGHT, WeekRow } from './WeekRow';

export interface CalendarProps {
  /** Whole weeks, from Saturday to Friday. */
  readonly days: readonly Moment[];
  /**
   * By dayKey. The look of the selected day comes from its marking here; `selectedDay` only
   * decides which week stays in view.
   */
  readonly markings?: DayMarkings;
  /** The closed calendar shows its week. */
  readonly selectedDay?: Moment;
  /** Until it is true, drags and presses are refused. */
  readonly contentProcessed?: boolean;
  /**
   * Refuses drags and presses, even when the content is processed.
   */
  readonly error?: boolean;
  readonly onDateSelected?: (day: Moment) => void;
  /**
   * Called when a drag or the handle opens or closes the calendar, but not when the choice of a
   * day closes it.
   */
  readonly onCalendarDisplayed?: () => void;
  /**
   * Days can be pressed during the hint, while drags and the handle have to wait for its end.
   */
  readonly nudge?: boolean;
  readonly expandCalendarComponent?: ReactNode;
  readonly shrinkCalendarComponent?: ReactNode;
  readonly theme?: CalendarStripTheme;
  readonly textComponent?: TextComponent;
}

/**
 * The week number's heading takes the same share of the width as a day's name, as the number does
 * in WeekRow, so the names stay above their days.
 */
function WeekdayNames({ theme }: { readonly theme: CalendarStripTheme }) {
  const { t, calendarLocale } = useTranslationsAndDate();
  return (
    <View aria-hidden style={styles.names}>
      {theme.showWeekNumbers && (
        <Text allowFontScaling={false} numberOfLines={1} style={[styles.name, theme.weekNumber?.header]}>
          {t('wfmUi.util.weekShort').toUpperCase()}
        </Text>
      )}
      {weekDayNames(6, calendarLocale).map(name => (
        <Text key={name} allowFontScaling={false} style={[styles.name, theme.weekName]}>
          {name.toUpperCase()}
        </Text>
      ))}
    </View>
  );
}

/** One week, which is dragged open to all the weeks that it is given. */
export function Calendar({ days, markings = {}, selectedDay, theme = {}, ...props }: CalendarProps) {
  const { t } = useTranslationsAndDate();
  const enabled = !!props.contentProcessed && !props.error;
  const { position, open, unfolded, dragHandlers, toggle, collapse } = useExpansion({
    enabled,
    nudge: props.nudge,
    onToggle: props.onCalendarDisplayed,
  });

  const weeks = Array.from({ length: Math.ceil(days.length / 7) }, (_, row) =>
    days.slice(row * 7, row * 7 + 7),
  );
  // Without a match findIndex gives -1, which calculateRow turns into row 0, so the first week
  // shows. Index 16 lies in row 2.
  const selectedRow = calculateRow(days.findIndex(day => sameDate(day, selectedDay)));
  // Turns the drag position into points. With five weeks and the third one selected, the window
  // grows from 46 to 230 while the weeks move from -92 to 0: the selected week starts at the top
  // of the window and ends in its own place. The clamp holds both ends when a spring overshoots.
  const inRows = (closed: number, opened: number) =>
    position.interpolate({
      inputRange: [0, SCROLL_TRAVEL],
      outputRange: [closed * ROW_HEIGHT, opened * ROW_HEIGHT],
      extrapolate: 'clamp',
    });
  // The open calendar keeps the expanding handle if it has no shrinking one. With no handle to
  // show, a plain gap takes its place.
  const handle = (open && props.shrinkCalendarComponent) || props.expandCalendarComponent;

  function onClickDate(day: Moment) {
    props.onDateSelected?.(day);
    // Does nothing if the calendar is closed already.
    collapse();
  }

  // Weeks that are not unfolded yet are empty views of the same height. Without them the selected
  // week would lie at the top of the list, and the shift by its row would move it out of the
  // window.
  return (
    <View testID="calendar" {...dragHandlers} style={[draggable, theme.container]}>
      <WeekdayNames theme={theme} />
      <Animated.View
        role="radiogroup"
        style={[styles.window, { height: inRows(1, Math.max(weeks.length, 1)) }]}
      >
        <Animated.View style={{ transform: [{ translateY: inRows(-selectedRow, 0) }] }}>
          {weeks.map((week, row) =>
            unfolded || row === selectedRow ? (
              <WeekRow
                key={row}
                week={week}
                markings={markings}
                theme={theme}
                isLast={row === weeks.length - 1}
                hidden={!open && row !== selectedRow}
                disabled={!enabled}
                onPress={onClickDate}
                textComponent={props.textComponent}
              />
            ) : (
              <View key={row} style={styles.foldedWeek} />
            ),
          )}
        </Animated.View>
      </Animated.View>
      {handle ? (
        <Touchable
          testID="calendarHandle"
          accessibilityLabel={t(open ? 'labels.show_one_week' : 'labels.show_all_weeks')}
          aria-expanded={open}
          style={[styles.handle, theme.expander]}
          onPress={toggle}
        >
          {handle}
        </Touchable>
      ) : (
        <View style={styles.noHandle} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row' },
  name: {
    ...rowStyles.plain,
    flex: 1,
    fontSize: 12,
    lineHeight: 28,
    textAlign: 'center',
    color: Colors.Gray100,
  },
  // A browser scrolls what is only hidden when a day gets the focus, and the weeks would stay shifted.
  window: { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle,
  foldedWeek: { height: ROW_HEIGHT },
  handle: { height: 28, alignItems: 'center', justifyContent: 'center' },
  noHandle: { height: 12 },
});
