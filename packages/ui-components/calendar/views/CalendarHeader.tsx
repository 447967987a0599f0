/*
 * Draws the month's title between two arrows and, below, the short weekday names in the order set
 * by `firstDay`. It keeps no state: a press on an arrow calls `onMove` with -1 or 1, and the
 * calendar around it decides what that moves and passes a new `month`. The weekday row uses the
 * same cells as the day rows, so that the columns line up.
 */
import { StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../../components/FontIcon';
import { PressArea } from '../../components/PressArea';
import { useTexts } from '../../texts';
import { firstOf, toCalendarDay, weekdayOf, weekOf } from '../days';
import type { Direction, ViewSettings } from '../types';
import { grid } from './styles';

interface CalendarHeaderProps {
  readonly settings: ViewSettings;
  readonly month: string;
  /** What an arrow moves by. */
  readonly step?: 'Month' | 'Week';
  /**
   * Left out, both arrows stay enabled.
   */
  readonly canMove?: (direction: Direction) => boolean;
  /**
   * Hides one arrow but keeps its place, whereas `hideArrows` in the settings drops both along
   * with their space.
   */
  readonly hidesArrow?: (direction: Direction) => boolean;
  readonly onMove: (direction: Direction) => void;
}

export function CalendarHeader({
  settings,
  month,
  step = 'Month',
  canMove,
  hidesArrow,
  onMove,
}: CalendarHeaderProps) {
  const t = useTexts();
  const { names, theme, headerStyle, firstDay, hideArrows, showWeekNumbers } = settings;
  // The first day serves twice: its month and year make the title, and its week gives the weekday
  // names.
  const first = toCalendarDay(firstOf(month));

  const renderArrow = (direction: Direction) => {
    // An empty box as wide as the arrow keeps the title centred when only one side is hidden.
    if (hidesArrow?.(direction)) return <View style={styles.arrow} />;
    // Compared with false, since a missing `canMove` gives undefined and must not disable the
    // arrow.
    const disabled = canMove?.(direction) === false;
    // Both directions use the same back chevron, flipped by `mirrored` for 1. The label joins
    // direction and step: -1 with 'Week' asks for 'labels.previousWeek', so each such pair needs
    // its text.
    return (
      <PressArea
        accessibilityLabel={t(`labels.${direction < 0 ? 'previous' : 'next'}${step}`)}
        disabled={disabled}
        style={[styles.arrow, direction > 0 && styles.mirrored, disabled && styles.disabled]}
        onPress={() => onMove(direction)}
      >
        <FontIcon
          name="chevron-back"
          size={20}
          color={disabled ? theme.disabledArrowColor : theme.arrowColor}
        />
      </PressArea>
    );
  };

  const weekdayStyle = {
    color: theme.textSectionTitleColor,
    fontSize: theme.textDayHeaderFontSize,
    fontWeight: theme.textDayHeaderFontWeight,
  };

  // Month numbers start at 1 and the names at 0, so month 5 reads index 4. With week numbers on,
  // an empty cell stands above their column. The weekday row is hidden from screen readers;
  // DayCell's own labels already speak the weekday.
  return (
    <View style={[styles.header, headerStyle]}>
      <View style={[grid.row, styles.titleRow]}>
        {!hideArrows && renderArrow(-1)}
        <Text
          role="heading"
          aria-live="polite"
          style={[
            grid.text,
            styles.title,
            { color: theme.monthTextColor, fontWeight: theme.textMonthFontWeight },
          ]}
        >
          {names.monthNames[first.month - 1]} {first.year}
        </Text>
        {!hideArrows && renderArrow(1)}
      </View>
      <View aria-hidden style={grid.row}>
        {showWeekNumbers && <View style={grid.cell} />}
        {weekOf(first.dateString, firstDay).map(day => (
          <Text
            key={day}
            numberOfLines={1}
            maxFontSizeMultiplier={1.3}
            style={[grid.cell, grid.text, weekdayStyle]}
          >
            {names.dayNamesShort[weekdayOf(day)]}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: 8 },
  titleRow: { minHeight: 48 },
  title: { flex: 1, fontSize: 16 },
  arrow: { width: 56, height: 48, alignItems: 'center', justifyContent: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
  disabled: { opacity: 0.6 },
});
