/*
 * Shows the position within a request's days twice, as words and as a row of dots with one dot per
 * day. It keeps no state, so the caller moves it on by passing another day.
 */
import { Body2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';

/** Which of a request's days is at hand, counted from 1. */
export function DayCounter({ day, count }: { readonly day: number; readonly count: number }) {
  const t = useTexts();
  // Dots count from 0 and days from 1, hence index + 1: for day 2 of 3, the dot at index 1 is
  // dark. A day outside 1 to count darkens none. The index can serve as key because the dots are
  // interchangeable.
  return (
    <View style={styles.counter}>
      <Body2>{`${t('tor.torSubmissionScreen.dayText')} ${day} ${t('tor.torSubmissionScreen.ofText')} ${count}`}</Body2>
      <View style={styles.dots}>
        {Array.from({ length: count }, (_, index) => (
          <View key={index} style={[styles.dot, index + 1 === day && styles.activeDot]} />
        ))}
      </View>
    </View>
  );
}

/**
 * A radius of half the 8-point side makes the dot round. activeDot comes later in the style array,
 * so its colour replaces the grey.
 */
const styles = StyleSheet.create({
  counter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dots: { flexDirection: 'row', gap: metrics.margins.small },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.disabledCircle },
  activeDot: { backgroundColor: colors.black },
});
