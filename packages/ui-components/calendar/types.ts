import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CalendarDay } from './days';
import type { CalendarLocale } from './locales';
import type { CalendarTheme } from './theme';

export interface Marking {
  readonly selected?: boolean;
  /** A dot under the number. */
  readonly marked?: boolean;
  readonly dotColor?: string;
  readonly disabled?: boolean;
  /** The look of the shape round the number, the number's colour, and something more inside the shape. */
  readonly boxStyle?: StyleProp<ViewStyle>;
  readonly textColor?: string;
  readonly icon?: ReactNode;
  /** What that look means, for a screen reader. */
  readonly remark?: string;
  /** On the days that the user has picked. */
  readonly DATE_SELECTED?: { readonly style: ViewStyle };
  /** Whatever else a custom day cell reads. */
  readonly [entry: string]: unknown;
}

/** By day. */
export type Markings = Readonly<Record<string, Marking>>;

export interface DayProps {
  readonly date: CalendarDay;
  readonly marking?: Marking;
  readonly disabled: boolean;
  readonly onPress: () => void;
  readonly onLongPress?: () => void;
}

export type Direction = -1 | 1;

/** What the month view, the month list and the expandable calendar all take. */
export interface ViewSettings {
  /** The day shown first. */
  readonly current: string;
  readonly names: CalendarLocale;
  readonly theme: CalendarTheme;
  readonly headerStyle: StyleProp<ViewStyle>;
  readonly firstDay: number;
  readonly markings?: Markings;
  readonly minDate?: string;
  readonly maxDate?: string;
  readonly hideArrows?: boolean;
  readonly hideExtraDays?: boolean;
  readonly showWeekNumbers?: boolean;
  /** The calendar's own count by default. */
  readonly numberOfWeek?: (week: readonly string[]) => number;
  readonly Day?: ComponentType<DayProps>;
  readonly onDayPress: (day: CalendarDay) => void;
  readonly onDayLongPress?: (day: CalendarDay) => void;
  /** An arrow has moved the calendar to this day. */
  readonly onArrowPress: (direction: Direction, day: CalendarDay) => void;
}

/** How many months before and after `current` can be reached. */
export interface ScrollRange {
  readonly pastScrollRange: number;
  readonly futureScrollRange: number;
}
