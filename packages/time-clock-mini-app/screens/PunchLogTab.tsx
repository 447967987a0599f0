import { useSelector } from '@velmora/global-store';
import { EmptyPlace } from '@velmora/ui-components/emptyPlace';
import { Body, Title } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ClockStatus } from '../shared/punchCodes';
import { GlobalSelectors } from '../state/globalSelectors';
import { useTexts } from '../texts';
import { colors, metrics } from '../theme';

const PunchLogScreen = () => <EmptyPlace name="punchLog" />;

/** Looking after one's punches is work, so it is done on the clock. */
export function PunchLogTab() {
  const t = useTexts();
  const status = useSelector(GlobalSelectors.getClockStatus);
  if (status === ClockStatus.On || status === ClockStatus.Indeterminate) return <PunchLogScreen />;

  return (
    <View style={styles.notice}>
      <Title role="heading" style={styles.text}>
        {t('clocking.punchLog.punchLogOffClockTitle')}
      </Title>
      <View style={styles.divider} />
      <Body style={styles.text}>{t('clocking.punchLog.punchLogOffClockMessage')}</Body>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: metrics.margins.large,
    padding: metrics.margins.xxlarge,
    backgroundColor: colors.screenBackground,
  },
  divider: { width: metrics.doubleSection, height: 2, backgroundColor: colors.secondary },
  text: { textAlign: 'center' },
});
