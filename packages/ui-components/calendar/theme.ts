/*
 * Supplies the calendar's default colours and header text, with a navy header ground that its
 * white title, weekday names and arrows need to be readable.
 */
import type { TextStyle } from 'react-native';
import { Navy } from '../constants';

export const calendarTheme = {
  backgroundColor: '#fff',
  calendarBackground: '#fff',
  textSectionTitleColor: '#fff',
  textSectionTitleDisabledColor: '#d9e1e8',
  selectedDayBackgroundColor: '#0071ce',
  selectedDayTextColor: '#fff',
  dayTextColor: '#2d4150',
  textDisabledColor: '#d9e1e8',
  selectedDotColor: '#fff',
  arrowColor: '#fff',
  disabledArrowColor: '#d9e1e8',
  monthTextColor: '#fff',
  textMonthFontWeight: 'bold' as TextStyle['fontWeight'],
  textDayHeaderFontWeight: 'bold' as TextStyle['fontWeight'],
  textDayHeaderFontSize: 14,
};

/**
 * Derived from the defaults, so a key added there joins the type too.
 */
export type CalendarTheme = Readonly<typeof calendarTheme>;

export const defaultHeaderStyle = { backgroundColor: Navy };
