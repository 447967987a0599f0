import { SolidCard, type SolidCardProps } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { CardTitle, ErrorComponent, isFigure, LoadingGlimmet } from '../atoms';
import type { Figure } from '../services/answers';
import { logKVTelemetryTouchCardEvent } from '../services/reporting';
import { styles } from './styles';

/** What every card is told of its request. */
export interface CardProps {
  readonly isLoading: boolean;
  readonly errorMessage?: unknown;
  readonly retryCallback: () => unknown;
  readonly lastUpdated?: string;
}

export function PlainCard({ style, ...others }: SolidCardProps) {
  return <SolidCard color="white" elevation={1} {...others} style={[styles.place, styles.card, style]} />;
}

export function LoadingCard({ testID }: { readonly testID: string }) {
  return (
    <PlainCard testID={testID} style={styles.loading}>
      <LoadingGlimmet size={32} />
    </PlainCard>
  );
}

/** A press leads nowhere and is only counted, so a screen reader is not told of a button. */
export function DataCard({ telemetryKey, ...others }: SolidCardProps & { readonly telemetryKey: string }) {
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={styles.place}
      onPress={() => logKVTelemetryTouchCardEvent(telemetryKey)}
    >
      <SolidCard color="white" elevation={1} {...others} style={styles.card} />
    </Pressable>
  );
}

interface MetricCardProps extends CardProps {
  /** What its test ids begin with. */
  readonly id: string;
  readonly telemetryKey?: string;
  /** An answer without one of these counts as a failure: a card never shows half a figure. */
  readonly required: readonly Figure[];
  readonly errorTitle: string;
  readonly children: ReactNode;
}

/** The three states of a card: loading, failed, or its children. */
export function MetricCard({
  id,
  telemetryKey = id,
  required,
  errorTitle,
  children,
  ...request
}: MetricCardProps) {
  if (request.isLoading) return <LoadingCard testID={`${id}Loading`} />;
  if (request.errorMessage || !required.every(isFigure)) {
    return (
      <PlainCard testID={`${id}ErrorCard`}>
        <CardTitle testID={`${id}ErrorTitle`} title={errorTitle} />
        <ErrorComponent testID={`${id}Error`} retryCallback={request.retryCallback} />
      </PlainCard>
    );
  }
  return (
    <DataCard testID={`${id}Card`} telemetryKey={telemetryKey}>
      {children}
    </DataCard>
  );
}
