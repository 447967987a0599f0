/*
 * Shows the punch log to someone on the clock and a notice to anyone else, with a toast beneath
 * either. The choice is read from the store, so a clock in or out swaps the two while the tab
 * itself stays mounted. The punch log comes through a dynamic import, and so is not loaded along
 * with the tab.
 */
import { getUserSession, useSelector } from '@velmora/global-store';
import { lazyScreen } from '@velmora/shared-navigation';
import { Body, Title } from '@velmora/xnr-shared-components/typography';
import { WindowsFirst } from '@velmora/xnr-shared-components/WindowsFirst';
import { StyleSheet, View } from 'react-native';
import { Toast } from '../components/Toast';
import { getTestProps } from '../shared/testProps';
import { getIsOnTheClock } from '../state/selectors';
import { useTexts } from '../texts';
import { colors, metrics } from '../theme';

const PunchLogScreen = lazyScreen(async () => (await import('./PunchLogScreen')).PunchLogScreen);

function OffTheClock() {
  const t = useTexts();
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

/** Looking after one's punches is work, so it is done on the clock. */
export function PunchLogTab() {
  const isOnTheClock = useSelector(getIsOnTheClock);
  // Serves as the key of the punch log. When its value changes, React unmounts the old screen,
  // which runs that screen's cleanup, and mounts a new one, so no component state passes from one
  // session to the next.
  const session = useSelector(getUserSession);
  return (
    <View style={styles.tab}>
      <WindowsFirst>{isOnTheClock ? <PunchLogScreen key={session} /> : <OffTheClock />}</WindowsFirst>
      <Toast {...getTestProps('punchLogToastMessage')} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: colors.screenBackground },
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: metrics.margins.large,
    padding: metrics.margins.xxlarge,
  },
  divider: { width: metrics.doubleSection, height: 2, backgroundColor: colors.secondary },
  text: { textAlign: 'center' },
});
