/*
 * Shows the store's current day in the user's language, with the retail week beside it. Both are
 * worked out from the one selected day, so they cannot disagree around midnight.
 */
import { moment } from '@velmora/dates';
import { useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import { Body } from '@velmora/xnr-shared-components/typography';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatLongDay } from '../dateFormat';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { getKorvaniWeek } from './retailWeek';
import { getToday } from './selectors';

interface DateRowProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly textColor?: string;
}

/**
 * The default also applies when BaseGreeting passes undefined, as it does for a greeting without a
 * title style.
 */
export function DateRow({ style, textColor: color = Colors.gray2e2 }: DateRowProps) {
  const t = useTexts();
  const language = useLanguage();
  // A calendar day without a time, so parsing it on the device does not shift it to another day.
  const today = useSelector(getToday);
  return (
    <View testID="Home.HomeDate" style={[styles.row, style]}>
      <Body style={[styles.day, { color }]}>
        {`${t('todayDateLabel')} `}
        <Body weight="bold" style={{ color }}>
          {formatLongDay(moment(today), language)}
        </Body>
      </Body>
      <Body style={{ color }}>{t('korvaniWeek', { week: getKorvaniWeek(today) })}</Body>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  day: { flex: 1 },
});
