/*
 * Shows a description of the selected date's week on the left and that week's hours on the right,
 * both worked out elsewhere.
 */
import { useLanguage } from '@velmora/texts';
import { Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import type { TimeValue } from '../../shared/dates';
import { getWeekDescription } from '../../shared/weeks';
import { colors, metrics } from '../../theme';

interface WeekHeaderProps {
  readonly selectedDate?: TimeValue;
  /**
   * Text that is ready to show, since nothing is formatted here. The timesheet passes dashes while
   * part of the week is not loaded.
   */
  readonly weekHour?: string;
}

export function WeekHeader({ selectedDate, weekHour }: WeekHeaderProps) {
  // Passed on so that the week's description follows the user's language.
  const language = useLanguage();
  return (
    <View style={styles.bar}>
      <Subheader2 style={styles.text}>{getWeekDescription(selectedDate, language)}</Subheader2>
      <Subheader2 testID="weekHours" style={styles.text}>
        {weekHour}
      </Subheader2>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: metrics.margins.large,
    backgroundColor: colors.white,
  },
  text: { color: colors.headerText },
});
