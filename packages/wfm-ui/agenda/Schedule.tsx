import type { Moment, MomentInput } from '@velmora/dates';
import { Snackbar } from '@velmora/xnr-shared-components/Snackbar';
import { type ReactNode, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calendar } from '../calendar/Calendar';
import { dayKey, startOfDay } from '../dates/days';
import { useToday } from '../dates/useToday';
import type { TextComponent } from '../themes';
import { useTranslationsAndDate } from '../translations';
import { buildAgendaDays, generateMarkings, reloadMarkings, type ScheduleItems } from './agendaDays';
import { type AgendaOptions, ScheduleAgenda } from './ScheduleAgenda';
import { ScheduleWeekHeader } from './ScheduleWeekHeader';

export interface ScheduleProps extends AgendaOptions {
  readonly days?: readonly Moment[];
  /** By "YYYY-MM-DD". Until they come, the loading indicator shows. */
  readonly items?: ScheduleItems | null;
  readonly noWeekHeader?: boolean;
  readonly textComponent?: TextComponent;
  readonly expandCalendarComponent?: ReactNode;
  readonly shrinkCalendarComponent?: ReactNode;
  readonly nudge?: boolean;
  /** The view opens here, and returns here with new days or items. Without it, it opens at today. */
  readonly jumpToDate?: MomentInput;
  readonly highlightSelectedDate?: boolean;
  /** New days or items return to today, or call `close` when it is selected already. */
  readonly jumpToCurrentDay?: boolean;
  readonly close?: () => void;
  readonly showSnackbar?: boolean;
  readonly snackbarMessage?: string;
}

const SNACKBAR_MS = 3000;

function TimedSnackbar({ children }: { readonly children?: string }) {
  const [shown, setShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setShown(false), SNACKBAR_MS);
    return () => clearTimeout(timer);
  }, []);
  return shown ? <Snackbar style={styles.snackbar}>{children}</Snackbar> : null;
}

/** The week's caption and hours, the calendar and the agenda, which all follow one selected day. */
export function Schedule(props: ScheduleProps) {
  const { days: givenDays, items, theme, error, textComponent } = props;
  const { calendarLocale } = useTranslationsAndDate();
  const today = useToday();
  const firstDay = props.jumpToDate ? dayKey(props.jumpToDate) : today;
  const [selected, setSelected] = useState(firstDay);
  const [target, setTarget] = useState({ day: firstDay });

  function selectDate(day: string) {
    setSelected(day);
    setTarget({ day });
  }

  const [openedAt, setOpenedAt] = useState(firstDay);
  if (openedAt !== firstDay) {
    setOpenedAt(firstDay);
    selectDate(firstDay);
  }

  // Fresh data must not move the list under a finger, so it stays where it is unless the caller names a day.
  const returnToNamedDay = useEffectEvent(() => {
    if (props.jumpToCurrentDay && selected === today) props.close?.();
    if (props.jumpToDate || props.jumpToCurrentDay) selectDate(firstDay);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: at new days or items
  useEffect(() => returnToNamedDay(), [items, givenDays]);

  // Scrolling renders this again for each day that passes; the rows must keep their identity meanwhile.
  const days = useMemo(() => (givenDays ?? []).map(day => startOfDay(day)), [givenDays]);
  const highlighted = props.highlightSelectedDate ? firstDay : undefined;
  const content = useMemo(
    () => (items ? buildAgendaDays(days, items, calendarLocale, highlighted) : []),
    [days, items, calendarLocale, highlighted],
  );
  const markings = useMemo(() => reloadMarkings(content), [content]);
  const contentProcessed = content.length > 0;

  return (
    <View style={[styles.view, { backgroundColor: theme.backgroundColor }]}>
      {!props.noWeekHeader && (
        <ScheduleWeekHeader
          selectedDate={selected}
          hours={items?.[selected]?.weeklyHours || '0'}
          loaded={contentProcessed}
          theme={theme.calendar?.weekHeader}
          textComponent={textComponent}
        />
      )}
      <Calendar
        days={days}
        markings={generateMarkings(markings, selected)}
        selectedDay={startOfDay(selected)}
        contentProcessed={contentProcessed}
        error={!!error && !error.cacheUsed}
        onDateSelected={day => selectDate(dayKey(day))}
        theme={theme.calendar}
        nudge={props.nudge}
        expandCalendarComponent={props.expandCalendarComponent}
        shrinkCalendarComponent={props.shrinkCalendarComponent}
      />
      <ScheduleAgenda {...props} content={content} target={target} onScroll={setSelected} />
      {props.showSnackbar && <TimedSnackbar key={firstDay}>{props.snackbarMessage}</TimedSnackbar>}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  snackbar: { position: 'absolute', right: 0, bottom: 0, left: 0, zIndex: 10 },
});
