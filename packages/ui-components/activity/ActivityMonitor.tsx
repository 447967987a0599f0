import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { InputWatcher } from './InputWatcher';
import type { IdleReason } from './types';
import { useAppState } from './useAppState';
import { useTimeout } from './useTimeout';

interface ActivityMonitorProps {
  readonly enabled: boolean;
  /** Milliseconds without input in the foreground. */
  readonly inactivityTime: number;
  /** Milliseconds in the background. */
  readonly backgroundIdleTime: number;
  readonly onIdleTimeLapsed: (reason: IdleReason) => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Reports once that the user has been idle, and again only after new input or a return to the foreground. */
export function ActivityMonitor({
  enabled,
  inactivityTime,
  backgroundIdleTime,
  onIdleTimeLapsed,
  style,
  children,
}: ActivityMonitorProps) {
  const [date, setDate] = useState(() => new Date());

  const timer = useTimeout(() => onIdleTimeLapsed('foreground_inactivity'), inactivityTime, {
    date,
    enabled,
  });
  useAppState(
    backgroundIdleTime,
    () => onIdleTimeLapsed('background_inactivity'),
    timer.clear,
    setDate,
    enabled,
  );

  const restartWatch = () => {
    timer.clear();
    setDate(new Date());
  };

  return (
    <InputWatcher style={style ?? styles.fill} onInput={restartWatch}>
      {children}
    </InputWatcher>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
