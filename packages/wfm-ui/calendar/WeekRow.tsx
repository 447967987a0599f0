/*
 * Draws a week of the calendar as a row of days, with the week's number in front if the theme asks
 * for it. WeekRow finds the marking of each day by its dayKey, and DayCell turns that marking into
 * colours, a dot and words for a screen reader. Neither keeps a selection: a press hands the day
 * to the parent, and the change comes back as a new marking.
 */
import type { Moment } from '@velmora/dates';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Text as PlainText, StyleSheet, View } from 'react-native';
import { dayKey } from '../dates/days';
import { getKorvaniWeek } from '../dates/retailWeek';
import { useToday } from '../dates/useToday';
import { Colors } from '../palette';
import type { DayMarking, DayMarkings } from '../records';
import { rowStyles } from '../rows/parts';
import type { CalendarStripTheme, TextComponent } from '../themes';
import { useTranslationsAndDate } from '../translations';

/** Fixed, like the size of the numbers: the calendar must fit the screen whatever the system's font size. */
export const ROW_HEIGHT = 46;

interface CellProps {
  readonly theme: CalendarStripTheme;
  readonly disabled: boolean;
  readonly onPress: (day: Moment) => void;
  readonly textComponent?: TextComponent;
}

/**
 * A day without a marking gets an empty one, so that only the default look and that of today can
 * apply to it.
 */
function DayCell({ day, marking = {}, theme, ...props }: CellProps & { day: Moment; marking?: DayMarking }) {
  const { t, format } = useTranslationsAndDate();
  const isToday = useToday() === dayKey(day);
  const Text = props.textComponent ?? PlainText;
  // The order matters, because the last style that sets a property wins. A scheduled day that is
  // selected takes the selected background if the theme has one, and otherwise keeps the scheduled
  // one. Looks that do not apply become empty objects, so that the parts of each can be read below
  // without a check.
  const looks = [
    theme.day?.default,
    marking.tor && theme.day?.tor?.[marking.tor],
    marking.scheduled && theme.day?.scheduled,
    // A past day off keeps its plain look, or it would pass for a day of work.
    marking.disabled && (marking.scheduled ? theme.day?.disabled : { text: theme.day?.disabled?.text }),
    isToday && theme.day?.today,
    marking.selected && theme.day?.selected,
  ].map(look => look || {});
  // The shift's look covers that of time off, which is mostly asked for on a day with a shift.
  const timeOffDot = marking.tor && marking.scheduled ? marking.dots?.at(-1) : undefined;
  // Colours and dots tell a screen reader nothing, so these words follow the date in the label.
  // What does not apply is false or undefined here and is filtered out before the join.
  const facts = [marking.scheduled && t('labels.scheduled'), marking.tor && t('labels.time_off')];

  // Each day is a radio button within the radiogroup that Calendar puts around the weeks, hence
  // `aria-checked` for the selected one.
  return (
    <Touchable
      testID={`calendarDay-${dayKey(day)}`}
      accessibilityLabel={[format(day, '[FF]'), ...facts.filter(Boolean)].join(', ')}
      accessibilityRole="radio"
      aria-checked={!!marking.selected}
      disabled={props.disabled}
      style={styles.cell}
      onPress={() => props.onPress(day)}
    >
      <View style={[styles.face, looks.map(look => look.background)]}>
        <Text allowFontScaling={false} style={[styles.number, looks.map(look => look.text)]}>
          {day.date()}
        </Text>
        {isToday && <View style={[styles.todayMark, looks.map(look => look.marking)]} />}
        {timeOffDot && (
          <View testID="timeOffDot" style={[styles.dot, { backgroundColor: timeOffDot.color }]} />
        )}
      </View>
    </Touchable>
  );
}

interface Props extends CellProps {
  readonly week: readonly Moment[];
  readonly markings: DayMarkings;
  /**
   * Lets the theme give the lowest week number a style of its own.
   */
  readonly isLast: boolean;
  /** Outside the window of the closed calendar. */
  readonly hidden: boolean;
}

/**
 * What is left in `cell` goes to every day unchanged, except that a hidden week also disables its
 * days. The week's number is worked out from its first day, so with week numbers on, a week must
 * not be empty.
 */
export function WeekRow({ week, markings, isLast, hidden, ...cell }: Props) {
  const { showWeekNumbers, weekNumber } = cell.theme;
  return (
    <View aria-hidden={hidden} style={styles.row}>
      {showWeekNumbers && (
        <PlainText
          allowFontScaling={false}
          style={[styles.number, styles.week, weekNumber?.number, isLast && weekNumber?.numberLast]}
        >
          {getKorvaniWeek(week[0])}
        </PlainText>
      )}
      {week.map(day => (
        <DayCell
          key={dayKey(day)}
          {...cell}
          // A key must not reach a hidden day either.
          disabled={cell.disabled || hidden}
          day={day}
          marking={markings[dayKey(day)]}
        />
      ))}
    </View>
  );
}

/**
 * The face of 34 points leaves 6 above and below it in a row of 46. The dot sticks out by 3, so it
 * stays within the row and the window of the closed calendar does not cut it off.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: ROW_HEIGHT },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  face: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  number: { ...rowStyles.plain, color: Colors.Gray160 },
  week: { flex: 1, lineHeight: ROW_HEIGHT, textAlign: 'center' },
  dot: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: Colors.White,
  },
  todayMark: { position: 'absolute', bottom: 3, width: 4, height: 4, borderRadius: 2 },
});
