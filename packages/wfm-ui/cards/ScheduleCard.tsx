/*
 * Provides a raised card in parts: ScheduleCard is the frame, and its Body and Footer are put
 * inside by the caller. Body draws the agenda rows of one date with Day and passes the theme, the
 * notice and the press handlers down to each.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { AgendaDay, ScheduleItem, TodayNotice } from '../records';
import { Day } from '../rows/Day';
import { rowStyles } from '../rows/parts';
import type { ScheduleTheme } from '../themes';

interface BodyProps {
  /** The rows of one date. */
  readonly shifts?: readonly AgendaDay[] | null;
  readonly theme: ScheduleTheme;
  readonly onPress?: (item: ScheduleItem) => void;
  readonly onActionsPress?: ((row: AgendaDay) => void) | null;
  readonly todayNotice?: TodayNotice | null;
  readonly todayNoticePress?: (() => void) | null;
  readonly simple?: boolean;
  readonly hideMeal?: boolean;
  /** Rows have no indicator either way. */
  readonly hideIndicator?: boolean;
}

/**
 * The caller's style comes last and so overrides the raised look.
 */
export const ScheduleCard = ({ style, ...others }: ViewProps) => (
  <View {...others} style={[rowStyles.raised, style]} />
);

function Body({ shifts, theme, ...props }: BodyProps) {
  // Null, or anything else that is not an array, gives an empty body.
  const rows: readonly AgendaDay[] = Array.isArray(shifts) ? shifts : [];
  // The rows share a date, so only the first shows the day, and the date could not tell them apart
  // as a key.
  return (
    <View style={styles.body}>
      {rows.map((row, index) => (
        <Day
          key={index}
          item={row}
          theme2={theme.day}
          hideDay={index > 0}
          simple={props.simple}
          hideMeal={props.hideMeal}
          todayNotice={props.todayNotice}
          onTodayNoticePress={props.todayNoticePress}
          onItemPress={props.onPress}
          onActionPress={props.onActionsPress ?? undefined}
        />
      ))}
    </View>
  );
}

const Footer = ({ children }: { readonly children?: ReactNode }) => <View>{children}</View>;

// Lets callers write the parts as ScheduleCard.Body and ScheduleCard.Footer with a single import.
ScheduleCard.Body = Body;
ScheduleCard.Footer = Footer;

const styles = StyleSheet.create({ body: { margin: 8 } });
