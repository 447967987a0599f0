/*
 * Shows the official time with its zone, in black or as a white on coloured band. Both variants
 * render the same TimeDisplay, which reads time and zone from the store; nothing here makes the
 * clock run, so the display changes only when the store does.
 */
import { useSelector } from '@velmora/global-store';
import { Caption, Display } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { getFormattedDate, getMomentTimeString } from '../../shared/dates';
import { TZ_SIMPLE_LOWERCASE } from '../../shared/timeFormats';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';
import { colors } from '../../theme';

function TimeDisplay({ color, style }: { color: string; style?: ViewStyle }) {
  const t = useTexts();
  const time = useSelector(TimeSelectors.getKorvaniTime);
  const zone = useSelector(TimeSelectors.getTimeZone);
  // Without a zone the caption carries just the title, as there is nothing to format an
  // abbreviation in.
  const zoneName = zone ? getFormattedDate(time, zone, TZ_SIMPLE_LOWERCASE, '') : '';
  // Being accessible as a whole, the caption and the time are read out as one element instead of
  // two.
  return (
    <View accessible style={[styles.column, style]}>
      <Caption testID="korvaniTimeZone" style={{ color }}>
        {`${t('clocking.title.korvaniTime')} ${zoneName}`}
      </Caption>
      <Display testID="korvaniTimeValue" style={{ color }}>
        {getMomentTimeString(time, zone)}
      </Display>
    </View>
  );
}

/** The store's official time. */
export const KorvaniTime = () => <TimeDisplay color={colors.black} />;

/** The same on a band that continues the header. */
export const OldKorvaniTime = () => <TimeDisplay color={colors.white} style={styles.band} />;

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center', paddingVertical: 16 },
  band: { backgroundColor: colors.assistantPrimary },
});
