/*
 * Draws one day as a number in a round shape, with an optional icon and dot, and gives the press
 * area a spoken label. WeekRow uses it when the settings bring no `Day` of their own. Everything
 * shown follows from the marking, the disabled flag and the theme; the cell keeps no state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PressArea } from '../../components/PressArea';
import { useTexts } from '../../texts';
import { weekdayOf } from '../days';
import type { DayProps, ViewSettings } from '../types';
import { grid } from './styles';

type DayCellProps = DayProps & Pick<ViewSettings, 'names' | 'theme'>;

/**
 * A day without a marking arrives as undefined, so the empty default lets the code below read its
 * entries directly.
 */
export function DayCell({ date, marking = {}, disabled, onPress, onLongPress, names, theme }: DayCellProps) {
  const t = useTexts();
  const dayName = t('labels.day', {
    weekday: names.dayNames[weekdayOf(date.dateString)],
    month: names.monthNames[date.month - 1],
    day: date.day,
    year: date.year,
  });

  const day = marking.remark ? `${dayName}, ${marking.remark}` : dayName;
  // A day the user has picked takes the look from DATE_SELECTED instead of the theme's fill, even
  // if it is also `selected`.
  const filled = marking.selected && !marking.DATE_SELECTED;
  const restingColor = disabled ? theme.textDisabledColor : theme.dayTextColor;
  // On a filled shape the marking's own `dotColor` is ignored, because the default dot colour
  // equals the fill and would vanish.
  const dotColor = filled ? theme.selectedDotColor : (marking.dotColor ?? theme.selectedDayBackgroundColor);

  // Either kind of selection is spoken as selected. Later styles win, so `boxStyle` can override
  // both the fill and the picked look. For the number, `textColor` comes first, then the filled
  // colour, then the resting one, so a disabled day with a `textColor` does not look greyed.
  return (
    <PressArea
      accessibilityLabel={marking.selected || marking.DATE_SELECTED ? t('labels.selectedDay', { day }) : day}
      disabled={disabled}
      style={styles.target}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      <View
        style={[
          styles.circle,
          filled && { backgroundColor: theme.selectedDayBackgroundColor },
          marking.DATE_SELECTED?.style,
          marking.boxStyle,
        ]}
      >
        <Text
          maxFontSizeMultiplier={1.3}
          style={[
            grid.text,
            styles.number,
            { color: marking.textColor ?? (filled ? theme.selectedDayTextColor : restingColor) },
          ]}
        >
          {date.day}
        </Text>
        {marking.icon}
        {marking.marked && <View style={[styles.dot, { backgroundColor: dotColor }]} />}
      </View>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  target: { alignSelf: 'stretch', alignItems: 'center', paddingVertical: 5 },
  circle: {
    width: 38,
    maxWidth: '94%',
    aspectRatio: 1,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { fontSize: 16, userSelect: 'none' },
  dot: { position: 'absolute', bottom: 4, width: 4, height: 4, borderRadius: 2 },
});
