/*
 * Renders a date with its shifts and time off beside it, and decides what is dimmed, marked as
 * today or open to actions. `Day` compares the row's date with `useToday`, so a row that stays
 * mounted changes after midnight, and passes the outcome on to the date column and the rows. It is
 * memoised, so a caller gains from that only while the item, the theme and the callbacks stay the
 * same objects between renders.
 */
import { memo } from 'react';
import { Text as PlainText, StyleSheet, View } from 'react-native';
import { dayKey, parseDate } from '../dates/days';
import { useToday } from '../dates/useToday';
import { Colors } from '../palette';
import type { AgendaDay, ScheduleItem, TodayNotice } from '../records';
import type { DayTheme, TextComponent } from '../themes';
import { useTranslationsAndDate } from '../translations';
import { rowStyles } from './parts';
import { Shift } from './Shift';
import { StatusBox } from './StatusBox';
import { TimeOffRow } from './TimeOffRow';

export interface DayProps {
  readonly item: AgendaDay;
  readonly theme2: DayTheme;
  /**
   * Receives the pressed shift or time off itself. The link to the day's open shifts reports
   * through it as well.
   */
  readonly onItemPress?: (item: ScheduleItem) => void;
  /** With it, each shift that is not past has a "more" button. */
  readonly onActionPress?: (item: AgendaDay) => void;
  readonly todayNotice?: TodayNotice | null;
  readonly onTodayNoticePress?: (() => void) | null;
  /** For a further row of the same date. */
  readonly hideDay?: boolean;
  /** The home tab's look: a heading in place of the date column. */
  readonly simple?: boolean;
  readonly hideMeal?: boolean;
  readonly textComponent?: TextComponent;
}

/**
 * At most one of the two is true, as both come from comparing the same two day keys. On a future
 * day neither is.
 */
interface Tense {
  readonly past: boolean;
  readonly isToday: boolean;
}

/**
 * In a style list the later entry wins, so the theme overrides the defaults, and its styles for a
 * past day or today override its general ones.
 */
function DateColumn({ item, theme2: { date: theme }, hideDay, past, isToday, ...props }: DayProps & Tense) {
  const { t, calendarLocale } = useTranslationsAndDate();
  const Text = props.textComponent ?? PlainText;
  const day = parseDate(item.data);
  const color = { color: past ? Colors.Gray100 : Colors.Gray160 };

  // The order decides: a past day looks past whatever it holds, and a day with both a shift and
  // time off gets the shift's background.
  function background() {
    if (past) return theme.containerPast;
    if (item.shifts?.length) return theme.container;
    return item.tors?.length ? theme.containerTor : theme.containerNotScheduled;
  }

  return (
    <View style={[styles.column, background()]}>
      {item.data && !hideDay && (
        <>
          <Text style={[styles.small, color, theme.text, past && theme.pastText, isToday && theme.todayText]}>
            {calendarLocale.dayNamesShort[day.day()]?.toUpperCase()}
          </Text>
          <Text
            style={[
              styles.number,
              color,
              theme.number,
              past && theme.pastNumber,
              isToday && theme.todayNumber,
            ]}
          >
            {day.date()}
          </Text>
          {isToday && (
            <Text numberOfLines={1} style={[styles.small, color, theme.todayLabel]}>
              {t('wfmUi.day.today')}
            </Text>
          )}
        </>
      )}
    </View>
  );
}

/**
 * A day with neither shifts nor time off still gets one `Shift`, drawn without a `shift`.
 * Otherwise the shifts come first and the time off after them. A notice with `scheduleRequired`
 * needs a shift, so time off alone does not bring it up.
 */
export const Day = memo(function Day(props: DayProps) {
  const { item, theme2, onItemPress, todayNotice, hideDay, simple, textComponent } = props;
  const { t } = useTranslationsAndDate();
  const today = useToday();
  const Text = textComponent ?? PlainText;

  // Keys of the form "YYYY-MM-DD" sort as texts in the order of their dates, so `<` is enough.
  const past = dayKey(item.data) < today;
  const isToday = dayKey(item.data) === today;
  const shifts = item.shifts ?? [];
  const tors = item.tors ?? [];
  const row = {
    simple,
    textColor: past ? Colors.Gray100 : Colors.Gray160,
    available: item.available,
    onAvailablePress: onItemPress,
  };
  // Has no `shift` and no `onActionPress`, so it also serves the empty day. The real shifts add
  // both, the second only while the day is not past.
  const shiftRow = { ...row, item, past, textComponent, theme: theme2.shift, hideMeal: props.hideMeal };

  return (
    <View style={hideDay && styles.continued}>
      {simple && !hideDay && (
        <Text role="heading" style={styles.heading}>
          {t('wfmUi.day.your_schedule')}
        </Text>
      )}
      {isToday && todayNotice && (!todayNotice.scheduleRequired || shifts.length > 0) && (
        <StatusBox text={todayNotice.text} onPress={props.onTodayNoticePress} />
      )}
      <View style={styles.row}>
        {!simple && <DateColumn {...props} past={past} isToday={isToday} />}
        <View style={rowStyles.fill}>
          {shifts.length + tors.length === 0 && <Shift {...shiftRow} />}
          {shifts.map(shift => (
            <Shift
              key={`${shift.scheduleId} ${shift.span}`}
              {...shiftRow}
              shift={shift}
              onPress={() => onItemPress?.(shift)}
              onActionPress={past ? undefined : props.onActionPress}
            />
          ))}
          {tors.map(tor => (
            <TimeOffRow
              key={`${tor.id} ${tor.span}`}
              {...row}
              tor={tor}
              theme={theme2.tor}
              onPress={() => onItemPress?.(tor)}
            />
          ))}
        </View>
      </View>
    </View>
  );
});

/**
 * The date column keeps its width even when `hideDay` leaves it empty, so a further row of the
 * same date lines up with the one above.
 */
const styles = StyleSheet.create({
  continued: { marginTop: 8 },
  row: { flexDirection: 'row' },
  heading: { ...rowStyles.plain, fontSize: 16, marginTop: 8, marginHorizontal: 8, color: Colors.Gray160 },
  column: { width: 64, alignItems: 'center', paddingVertical: 12 },
  small: { ...rowStyles.plain, fontSize: 12, lineHeight: 16 },
  number: { ...rowStyles.strong, fontSize: 20, lineHeight: 26 },
});
