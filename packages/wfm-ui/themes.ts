/*
 * Types for the looks that a host can give the schedule. `Boxes` and `Texts` turn a list of names
 * into optional style slots, one for views and one for texts. The themes of the single rows are
 * built from them, gathered in `DayTheme`, and that in turn sits in `ScheduleTheme`.
 */
import type { ComponentType } from 'react';
import type { StyleProp, TextProps, TextStyle, ViewStyle } from 'react-native';
import type { TimeOffMark } from './records';

// A theme's style is applied after the component's own.
type Boxes<Name extends string> = Readonly<Partial<Record<Name, StyleProp<ViewStyle>>>>;
/**
 * A text style in a `Boxes` slot would not type-check, so a new name belongs in the helper that
 * fits the element it styles.
 */
type Texts<Name extends string> = Readonly<Partial<Record<Name, StyleProp<TextStyle>>>>;

export type TextComponent = ComponentType<TextProps>;

export type DateColumnTheme = Boxes<
  'container' | 'containerTor' | 'containerNotScheduled' | 'containerPast'
> &
  Texts<'text' | 'number' | 'pastText' | 'pastNumber' | 'todayText' | 'todayNumber' | 'todayLabel'>;

export type ShiftTheme = Boxes<'container' | 'containerNotScheduled'> &
  Texts<'title' | 'durationValue' | 'times' | 'notScheduledText' | 'notScheduledTextPast'>;

export type TimeOffTheme = Boxes<'container'> & Texts<'typeText' | 'durationValue' | 'times' | 'title'>;

/**
 * The three inner themes are required though their slots are optional. A row can therefore read
 * `theme.title` without a check, and an undefined style is simply ignored.
 */
export interface DayTheme extends Boxes<'container'> {
  readonly date: DateColumnTheme;
  readonly shift: ShiftTheme;
  readonly tor: TimeOffTheme;
  readonly hideIndicator?: boolean;
}

export type DayCellTheme = Boxes<'background' | 'marking'> & Texts<'text'>;

export type WeekHeaderTheme = Boxes<'header' | 'hoursBackground'> & Texts<'weekName' | 'hoursText'>;

export interface CalendarStripTheme extends Boxes<'container' | 'expander'>, Texts<'weekName'> {
  readonly showWeekNumbers?: boolean;
  readonly weekHeader?: WeekHeaderTheme;
  readonly weekNumber?: Texts<'header' | 'number' | 'numberLast'>;
  /**
   * One look for each state of a day. `tor` is a level of its own, keyed by the kind of time-off
   * mark.
   */
  readonly day?: Readonly<
    Partial<Record<'default' | 'selected' | 'scheduled' | 'disabled' | 'today', DayCellTheme>>
  > & { readonly tor?: Readonly<Partial<Record<TimeOffMark, DayCellTheme>>> };
}

type DayColor =
  | 'dotColor'
  | 'todayTextColor'
  | 'todayBackgroundColor'
  | 'selectedDayBackgroundColor'
  | 'selectedDayTextColor'
  | 'selectedDotColor'
  | 'pastDotColor'
  | 'pastInnerDotColor'
  | 'pastOuterDotColor'
  | 'pastDurationPillTextColor'
  | 'pastContainerColor'
  | 'pastDateTextColor';

/** The colours of single days are for hosts that draw days themselves. */
export interface ScheduleTheme extends Texts<'newMonthText'>, Readonly<Partial<Record<DayColor, string>>> {
  readonly backgroundColor?: string;
  readonly showHeader?: boolean;
  readonly calendar?: CalendarStripTheme;
  readonly day: DayTheme;
}
