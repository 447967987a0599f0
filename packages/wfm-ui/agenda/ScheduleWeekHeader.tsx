/*
 * Draws the line above a week's schedule, with a description of the week on one side and its hours
 * in a pill on the other. Until the schedule is loaded, it describes the week from today's date
 * instead of the selected one and leaves the hours out.
 */
import { Text as PlainText, StyleSheet, View } from 'react-native';
import { getWeekDescription } from '../dates/captions';
import { useToday } from '../dates/useToday';
import { rowStyles } from '../rows/parts';
import type { TextComponent, WeekHeaderTheme } from '../themes';
import { useTranslationsAndDate } from '../translations';

interface Props {
  readonly selectedDate: string;
  /**
   * A number as text, shown with two decimals: "37.5" reads "37.50 h". Only a missing value hides
   * the pill, so "0" still reads "0.00 h".
   */
  readonly hours?: string;
  readonly loaded: boolean;
  readonly theme?: WeekHeaderTheme;
  readonly textComponent?: TextComponent;
}

export function ScheduleWeekHeader({ selectedDate, hours, loaded, theme, textComponent }: Props) {
  const { t } = useTranslationsAndDate();
  const today = useToday();
  const Text = textComponent ?? PlainText;
  return (
    <View testID="weekHeader" style={[styles.header, theme?.header]}>
      <Text role="heading" allowFontScaling={false} style={[rowStyles.large, theme?.weekName]}>
        {getWeekDescription(loaded ? selectedDate : today, t)}
      </Text>
      {loaded && hours !== undefined && (
        <View style={[styles.pill, theme?.hoursBackground]}>
          <Text style={[rowStyles.large, theme?.hoursText]}>{`${Number(hours).toFixed(2)} h`}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  pill: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 16 },
});
