/*
 * Loads the week's outs whenever the home screen gains focus and shows a spinner, the department
 * list or the prompt to start scanning. One state value holds either the summary or the words
 * 'loading' and 'failed', so the three views exclude each other. A scan with the hardware trigger
 * opens the scan screen and takes the scanned value along; the on-screen button opens it without
 * one.
 */
import { useIsFocused } from '@react-navigation/native';
import { DeviceConfig } from '@velmora/config-components';
import { getUser, latestOnly, useSelector } from '@velmora/global-store';
import { Spinner } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHardwareScans } from '../components/useHardwareScans';
import { COLORS, ROUTES, type ScreenProps } from '../constants';
import type { OutsSummary } from '../services/records';
import { logEvent, logServiceError } from '../services/reporting';
import { VelmoraApi } from '../services/VelmoraApi';
import { GlobalSelectors } from '../state/globalSelectors';
import { ContinueScanningBody } from './ContinueScanningBody';
import { DepartmentOutsList } from './DepartmentOutsList';
import { RFID_PACKAGE_NAME } from './RfidCard';

const LoadingSpinner = () => (
  <View style={styles.loading}>
    <Spinner color={COLORS.textGray} />
  </View>
);

export function HomeScreen({ navigation }: ScreenProps<'Home'>) {
  const user = useSelector(getUser);
  const isByod = useSelector(GlobalSelectors.getIsByod);
  const isFocused = useIsFocused();
  const [summary, setSummary] = useState<OutsSummary | 'loading' | 'failed'>('loading');
  const [rfidEnabled, setRfidEnabled] = useState(false);
  // Passed as an initializer, so it runs once and the same counter serves every render.
  const [startQuestion] = useState(latestOnly);

  async function loadSummary() {
    if (!user) return;
    const { isLatest } = startQuestion();
    // Only a failure gives way to the spinner. A summary that is already shown stays until the new
    // one arrives, so a reload on focus does not make the list flicker.
    setSummary(shown => (shown === 'failed' ? 'loading' : shown));
    // The failure is turned into a value here, so the await does not throw and the check below
    // covers both outcomes.
    const loaded = await VelmoraApi.getOutsSummaryByWeek(user).catch(error => {
      logServiceError('Get Outs Summary Service Error', error);
      return 'failed' as const;
    });
    // An answer that a later load has overtaken is dropped, a failed one too.
    if (isLatest()) setSummary(loaded);
  }

  // An effect event reads the current user without making it a dependency, so the effect below
  // runs on changes of focus only.
  const onFocus = useEffectEvent(() => {
    if (!user) return;
    void DeviceConfig.__isAndroidAppInstalled(RFID_PACKAGE_NAME).then(setRfidEnabled);
    void loadSummary();
    VelmoraApi.postAppUsageMetrics(user).catch(error =>
      logServiceError('Post App Convergence Service Error', error),
    );
  });
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);

  useHardwareScans(scannedValue => navigation.navigate(ROUTES.scanOuts, { scannedValue }));

  function startScanning() {
    // Drops the summary before leaving, since scanning is about to change the counts; on return
    // the spinner shows until the new numbers are in.
    setSummary('loading');
    navigation.navigate(ROUTES.scanOuts);
    logEvent('scanning_clicked');
  }

  if (summary === 'loading') return <LoadingSpinner />;
  // A missing total becomes NaN, which is not above 0, and leads to the prompt like a total of 0.
  if (summary !== 'failed' && Number(summary.totalOuts) > 0)
    return <DepartmentOutsList isByod={isByod} departmentOuts={summary} startScanning={startScanning} />;
  return (
    <ContinueScanningBody
      isByod={isByod}
      rfidEnabled={rfidEnabled}
      startScanning={startScanning}
      onRetry={summary === 'failed' ? loadSummary : undefined}
    />
  );
}

const styles = StyleSheet.create({ loading: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
