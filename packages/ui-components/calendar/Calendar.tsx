import { moment } from '@velmora/dates';
import { useEffect } from 'react';
import { View } from 'react-native';
import { ErrorBoundary } from '../components/ErrorBoundary';
import type { CalendarDay } from './days';
import { config, getCalendarLocale } from './locales';
import { type CalendarTheme, calendarTheme, defaultHeaderStyle } from './theme';
import type { Markings, ScrollRange, ViewSettings } from './types';
import { useDaySelection } from './useDaySelection';
import { ExpandableCalendar } from './views/ExpandableCalendar';
import { MonthList } from './views/MonthList';
import { MonthView } from './views/MonthView';

type PassedOn = Omit<
  ViewSettings,
  'current' | 'names' | 'theme' | 'markings' | 'onDayPress' | 'onArrowPress'
>;

export interface CalendarProps extends Partial<PassedOn & ScrollRange> {
  /** The day shown first; today when empty. */
  readonly currentDate?: string;
  readonly dateFormat?: string;
  /** Empty for the locale that `config` has set last. */
  readonly locale?: string;
  readonly theme?: Partial<CalendarTheme>;
  readonly calendarWidth?: number;
  readonly calendarHeight?: number;

  /** A week that opens to a month. It knows no `minDate`, `maxDate` or `showWeekNumbers`. */
  readonly expandableCalendar?: boolean;
  /** The first markings of the expandable calendar, which adds the selection to them. */
  readonly eventDates?: Markings;
  readonly onMonthChange?: (day: CalendarDay) => void;

  /** A list of months in place of one month. */
  readonly horizontalScroll?: boolean;
  readonly pagingEnabled?: boolean;
  /** The markings of the month and of the list. */
  readonly markedDate?: Markings;

  readonly enableMultiSelect?: boolean;
  /** Gets the pressed day, or with `enableMultiSelect` the list of selected days. */
  readonly onDayPress?: (selection: CalendarDay | CalendarDay[]) => void;
  readonly onTouchPrev?: (month: CalendarDay) => void;
  readonly onTouchNext?: (month: CalendarDay) => void;
}

const DAY_FORMAT = 'YYYY-MM-DD';

export function Calendar(props: CalendarProps) {
  return (
    <ErrorBoundary errorMessage="Error while Loading Calendar Component" testID="calendar-boundary">
      <CalendarVariant {...props} />
    </ErrorBoundary>
  );
}

function CalendarVariant({
  currentDate,
  dateFormat = DAY_FORMAT,
  locale = 'en-US',
  theme,
  headerStyle = defaultHeaderStyle,
  calendarWidth = 400,
  calendarHeight = 400,
  firstDay = 0,
  pastScrollRange = 12,
  futureScrollRange = 12,
  eventDates = {},
  enableMultiSelect = false,
  minDate,
  maxDate,
  showWeekNumbers,
  ...props
}: CalendarProps) {
  const selection = useDaySelection(eventDates, enableMultiSelect);

  useEffect(() => {
    if (locale) config(locale);
  }, [locale]);

  // What the pattern leaves out is dropped: "YYYY-MM" opens on the first of the month.
  const current = moment(moment(currentDate || undefined).format(dateFormat), dateFormat).format(DAY_FORMAT);

  const settings: ViewSettings & ScrollRange = {
    ...props,
    current,
    names: getCalendarLocale(locale),
    theme: { ...calendarTheme, ...theme },
    headerStyle,
    firstDay,
    pastScrollRange,
    futureScrollRange,
    onDayPress: day => {
      const selected = selection.press(day);
      props.onDayPress?.(selected);
    },
    onArrowPress: (direction, month) => (direction < 0 ? props.onTouchPrev : props.onTouchNext)?.(month),
  };
  const monthSettings = { ...settings, markings: props.markedDate, minDate, maxDate, showWeekNumbers };

  return (
    <View
      key={current}
      style={{ width: calendarWidth, maxWidth: '100%', backgroundColor: settings.theme.calendarBackground }}
    >
      {props.expandableCalendar ? (
        <ExpandableCalendar {...settings} markings={selection.markings} onMonthChange={props.onMonthChange} />
      ) : props.horizontalScroll ? (
        <MonthList {...monthSettings} height={calendarHeight} pagingEnabled={props.pagingEnabled} />
      ) : (
        <MonthView {...monthSettings} />
      )}
    </View>
  );
}
