/*
 * Lays out days in rows of seven equal cells: one row for a week, or a stack of rows for a month.
 * MonthGrid splits the month into weeks and hands each to WeekRow, which decides day by day
 * whether it is shown, disabled and how a press is answered.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Gray100 } from '../../constants';
import { monthOf, toCalendarDay, weekNumberOf, weeksOf } from '../days';
import type { DayProps, ViewSettings } from '../types';
import { DayCell } from './DayCell';
import { grid } from './styles';

interface WeekRowProps {
  readonly settings: ViewSettings;
  readonly week: readonly string[];
  /** In a month's grid, the days of its neighbours only fill the rows. */
  readonly month?: string;
}

export function WeekRow({ settings, week, month }: WeekRowProps) {
  const { Day, markings, minDate, maxDate, names, theme, onDayPress, onDayLongPress } = settings;

  const renderDay = (day: string) => {
    // Without `month`, as in a single week, no day counts as extra.
    const extra = month !== undefined && monthOf(day) !== month;
    // Only the content is dropped; the cell around it stays, so the other days keep their columns.
    if (extra && settings.hideExtraDays) return null;

    const date = toCalendarDay(day);
    const marking = markings?.[day];
    // Days compare as texts, and both limits are still allowed: with a `minDate` ending in 05-10,
    // the 10th can be pressed and the 9th cannot.
    const disabled = Boolean(
      extra || marking?.disabled || (minDate && day < minDate) || (maxDate && day > maxDate),
    );
    const props: DayProps = {
      date,
      marking,
      disabled,
      // Checked here too, because a custom `Day` receives this function and might call it despite
      // `disabled`.
      onPress: () => disabled || onDayPress(date),
      onLongPress: onDayLongPress && (() => disabled || onDayLongPress(date)),
    };
    return Day ? <Day {...props} /> : <DayCell {...props} names={names} theme={theme} />;
  };

  return (
    <View style={grid.row}>
      {settings.showWeekNumbers && (
        <Text style={[grid.cell, grid.text, styles.weekNumber]}>
          {(settings.numberOfWeek ?? weekNumberOf)(week)}
        </Text>
      )}
      {week.map(day => (
        <View key={day} style={grid.cell}>
          {renderDay(day)}
        </View>
      ))}
    </View>
  );
}

/**
 * The number of rows varies from 4 to 6 with the month's length and the weekday it starts on, so
 * the calendar's height varies too.
 */
export function MonthGrid({ settings, month }: Required<Omit<WeekRowProps, 'week'>>) {
  return weeksOf(month, settings.firstDay).map(week => (
    <WeekRow key={week[0]} settings={settings} week={week} month={month} />
  ));
}

const styles = StyleSheet.create({ weekNumber: { fontSize: 12, color: Gray100 } });
