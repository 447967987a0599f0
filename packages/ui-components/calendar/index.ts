export { Calendar, type CalendarProps } from './Calendar';
export { ControlledCalendar, type ControlledCalendarProps } from './ControlledCalendar';
export type { CalendarDay } from './days';
export { type CalendarLocale, config, getCalendarLocale } from './locales';
export type { DayProps, Marking, Markings } from './types';
