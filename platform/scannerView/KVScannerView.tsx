/*
 * Puts the camera, the sights and the screen's own children in one black box, and swaps them all
 * for a message once the camera has a problem. Reads come up from `Camera`, pass the detection
 * switch and the throttle, and go on to the screen in the form `toScan` gives them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sound } from '../sound';
import { Camera } from './Camera';
import { ProblemMessage } from './ProblemMessage';
import { Sights } from './Sights';
import { toScan } from './toScan';
import type { CameraProblem, ScannerViewProps } from './types';

// A code that stays in view is read several times a second.
const DEFAULT_THROTTLE_MS = 1000;

export function KVScannerView({
  isDetectionEnabled = true,
  isTorchOn = false,
  config,
  feedback,
  onScanReceived,
  onScanError,
  style,
  testID,
  accessibilityLabel,
  children,
}: ScannerViewProps) {
  const [problem, setProblem] = useState<CameraProblem>();
  // When each code was last reported, by its text as read. It changes without a render, and
  // outlives a retry of the camera.
  const [reportedAt] = useState(() => new Map<string, number>());

  function onRead(format: string, value: string) {
    const { throttleIntervalInMillis = DEFAULT_THROTTLE_MS, throttlesRepeatsOnly } = config ?? {};
    // How long a code reported earlier holds back the present read. With repeats only and 10 s,
    // the same code waits 10 s and another one 1 s.
    const gapAfter = (code: string) =>
      throttlesRepeatsOnly && code !== value ? DEFAULT_THROTTLE_MS : throttleIntervalInMillis;
    const now = performance.now();
    // Dropped reads leave no time behind, so a code that stays in view is reported again once the
    // gap is over.
    if (!isDetectionEnabled || [...reportedAt].some(([code, at]) => now - at < gapAfter(code))) return;
    reportedAt.set(value, now);
    if (feedback?.enabled) sound.vibrate([0, 60]);
    onScanReceived?.({ nativeEvent: toScan(format, value) });
  }

  function onProblem(code: CameraProblem, description: string) {
    // This unmounts `Camera`. Clearing the problem on retry mounts a new one, which asks for the
    // camera afresh.
    setProblem(code);
    if (code === 'failed') onScanError?.({ nativeEvent: { code, description } });
  }

  return (
    <View style={[styles.view, style]} testID={testID} accessibilityLabel={accessibilityLabel}>
      {problem ? (
        <ProblemMessage problem={problem} onRetry={() => setProblem(undefined)} />
      ) : (
        <>
          <Camera isTorchOn={isTorchOn} onRead={onRead} onProblem={onProblem} />
          <Sights frame={config?.guidanceViewEnabled} crossHair={config?.crossHairEnabled} />
          {children}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { backgroundColor: 'black', overflow: 'hidden' } });
