/*
 * Shows one sales chart with its average below, or a message in its place. Errors come first, then
 * a series without labels, then the chart. Each mount is reported to telemetry, whichever of the
 * three is shown. The button for details records the press and sets a flag in the store; it
 * changes nothing in the card itself.
 */
import { useDispatch } from '@velmora/global-store';
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import { SalesCardActions, type SalesSeries } from '../../state/salesCard';
import { calLineHeight } from '../../utils/calLineHeight';
import { Colors } from '../Colors';
import { SectionMessage } from '../SectionMessage';
import { bold, regular } from '../typography';
import { SalesChart } from './SalesChart';

interface SalesCardProps {
  readonly chartData: SalesSeries;
  readonly summaryTextLabel: string;
  /**
   * Follows the label with no gap of its own, so the caller puts a leading space in it, as in "
   * 12".
   */
  readonly summaryTextValue: string;
  readonly error: boolean;
  /** The lookup that gives the group number has failed. */
  readonly itemInfoAdditionalError: boolean;
  readonly enableViewDetails: boolean;
  readonly onRetry: () => void;
}

export function SalesCard({
  chartData,
  summaryTextLabel,
  summaryTextValue,
  error,
  itemInfoAdditionalError,
  enableViewDetails,
  onRetry,
}: SalesCardProps) {
  const dispatch = useDispatch();
  // An effect event reads the label of the latest render without being a dependency, so a changed
  // label does not send a second report.
  const reportView = useEffectEvent(() =>
    telemetryService.event(TelemetryConstants.VIEW_SALES, { salesDetailsType: summaryTextLabel }),
  );
  useEffect(() => reportView(), []);

  function viewDetails() {
    telemetryService.event(TelemetryConstants.DETAILED_SALES);
    dispatch(SalesCardActions.toggleSalesDetails(true));
  }

  // Tested before the empty labels, so that a failed load offers a retry instead of claiming that
  // there were no sales.
  if (error || itemInfoAdditionalError) return <SectionMessage retry={onRetry} />;
  if (chartData.labels.length === 0) return <SectionMessage message={TEXTS.NO_SALES_DATA} />;
  return (
    <View>
      <SalesChart testID="sales-chart" labels={chartData.labels} datasets={chartData.datasets} />
      <View style={styles.footer}>
        <Text style={[styles.label, { lineHeight: calLineHeight() }]}>
          {summaryTextLabel}
          <Text style={styles.value}>{summaryTextValue}</Text>
        </Text>
        {enableViewDetails && (
          <SecondaryButton small onPress={viewDetails}>
            {TEXTS.VIEW_DETAILS_TEXT}
          </SecondaryButton>
        )}
      </View>
    </View>
  );
}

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
