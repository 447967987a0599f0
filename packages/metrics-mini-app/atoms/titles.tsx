/*
 * Draws the title of a card and the age of its data. The weekday title builds on the plain one,
 * and the date wording comes from the shared formats.
 */
import { Caption, ColorScale, Headline, type TypographyProps } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { EMPTY_VALUE_DISPLAY_STRING } from '../constants';
import { getDayOfTheWeek, toLocalTimeFromNow } from './formats';

export function CardTitle({ title, style, ...others }: TypographyProps & { readonly title?: string }) {
  return (
    <Headline {...others} style={[styles.title, style]}>
      {title ?? EMPTY_VALUE_DISPLAY_STRING}
    </Headline>
  );
}

interface WeekdayTitleProps {
  readonly timestamp?: string;
  readonly title: string;
  readonly useYesterday?: boolean;
  readonly testID?: string;
}

/**
 * Gives "Yesterday's Sales" or "Monday's Sales" for the day before, depending on `useYesterday`. A
 * missing or unreadable time reads as today.
 */
export function WeekdayTitle({ timestamp, title, useYesterday, testID }: WeekdayTitleProps) {
  return <CardTitle testID={testID} title={`${getDayOfTheWeek(timestamp, useYesterday)}'s ${title}`} />;
}

export function TimeAgo({ timestamp }: { readonly timestamp?: string }) {
  // Without a readable time the placeholder follows "Updated".
  const age = toLocalTimeFromNow(timestamp) ?? EMPTY_VALUE_DISPLAY_STRING;
  return <Caption style={styles.age}>{`Updated ${age}`}</Caption>;
}

const styles = StyleSheet.create({
  title: { flexShrink: 1, fontSize: 16, color: ColorScale.gray[160] },
  age: { color: ColorScale.gray[100] },
});
