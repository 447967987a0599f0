/*
 * Draws one sales chart with a summary line and, if a callback is given, a button to the details.
 * A failure or an empty series puts a message in its place. Data and callbacks come in as props,
 * and the only side effect is one telemetry report on mount.
 */
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { bold, Colors, regular } from '../../kit';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import type { SalesSeries } from '../../state/salesCard';
import { calLineHeight } from '../../utils/calLineHeight';
import { SectionMessage } from '../SectionMessage';
import { SalesChart } from './SalesChart';

interface SalesCardProps {
  readonly chartData: SalesSeries;
  readonly summaryTextLabel: string;
  readonly summaryTextValue: string;
  readonly error: boolean;
  readonly onRetry: () => void;
  /** Without it there is no button. */
  readonly onViewDetails?: () => void;
}

export function SalesCard({
  chartData,
  summaryTextLabel,
  summaryTextValue,
  error,
  onRetry,
  onViewDetails,
}: SalesCardProps) {
  const reportView = useEffectEvent(() =>
    telemetryService.event(TelemetryConstants.VIEW_SALES, { salesDetailsType: summaryTextLabel }),
  );
  // The effect event reads the label without making it a dependency, so a later label does not
  // count as another view. The effect stands before the early returns because hooks must run on
  // each render, so a card that shows a message is reported too.
  useEffect(() => reportView(), []);

  // Failure goes first, since a failed request may leave no labels either and would then read as
  // no sales.
  if (error) return <SectionMessage retry={onRetry} />;
  if (chartData.labels.length === 0) return <SectionMessage message={TEXTS.NO_SALES_DATA} />;
  return (
    <View>
      <SalesChart testID="sales-chart" labels={chartData.labels} datasets={chartData.datasets} />
      <View style={styles.footer}>
        <Text style={[styles.label, { lineHeight: calLineHeight() }]}>
          {summaryTextLabel}
          <Text style={styles.value}>{summaryTextValue}</Text>
        </Text>
        {onViewDetails && (
          <SecondaryButton small onPress={onViewDetails}>
            {TEXTS.VIEW_DETAILS_TEXT}
          </SecondaryButton>
        )}
      </View>
    </View>
  );
}

/**
 * The label gets no line height here, because calLineHeight supplies it at render time.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '4.5%',
  },
  label: regular(14, undefined, Colors.greyText),
  value: bold(16),
});
