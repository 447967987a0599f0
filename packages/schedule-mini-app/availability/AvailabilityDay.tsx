/*
 * Draws one weekday of an availability: the day's name on the left and its time windows on the
 * right, one per line and earliest first. Offsets are turned into milliseconds for sorting and
 * into clock times for display.
 */
import { moment } from '@velmora/dates';
import { Body, Body2 } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import type { AvailabilityTypeObject } from '../library/wireFormats';
import { useTexts } from '../texts';
import { Colors } from '../theme';

interface Props {
  /** From 1. */
  readonly row: number;
  readonly dayOfWeek: string;
  readonly availTimes: readonly Pick<AvailabilityTypeObject, 'startTimeOffset' | 'endTimeOffset'>[];
}

/**
 * As numbers, 9:00 sorts before 10:00, which it would not as text. An offset of 13:30:00 becomes
 * 48,600,000 ms and is shown as 1:30pm.
 */
const sinceMidnight = (offset: string) => moment.duration(offset).asMilliseconds();

// Not from today's midnight: on the day that the clocks change, every window would be an hour off.
const timeOf = (offset: string) => moment.utc(sinceMidnight(offset)).format('h:mma');

export function AvailabilityDay({ row, dayOfWeek, availTimes }: Props) {
  const t = useTexts();
  // Copied first, because `sort` works in place and the array belongs to the caller.
  const spans = [...availTimes]
    .sort((one, other) => sinceMidnight(one.startTimeOffset) - sinceMidnight(other.startTimeOffset))
    .map(window => `${timeOf(window.startTimeOffset)} – ${timeOf(window.endTimeOffset)}`);

  return (
    <View style={[styles.row, row % 2 === 0 && styles.even]}>
      <Body2 style={styles.day}>{dayOfWeek}</Body2>
      <Body style={[styles.times, spans.length === 0 && styles.unavailable]}>
        {spans.join('\n') || t('availabilityDay.unavailable')}
      </Body>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 14 },
  even: { backgroundColor: Colors.Gray },
  day: { flex: 1 },
  times: { minWidth: 150, textAlign: 'right' },
  unavailable: { color: Colors.Gray120 },
});
