/*
 * Turns the daily and the weekly series into two tabs, each holding a loader or a sales card with
 * its average. Each series has its own loading and error flags, so one tab can still be waiting
 * while the other shows its chart; the retry handler and the group number's error are common to
 * both.
 */
import { TEXTS } from '../../constants/texts';
import { averageOf, type SalesSeries } from '../../state/salesCard';
import { SegmentedControlContainer } from '../SegmentedControlContainer';
import { SalesCard } from './SalesCard';
import { SalesChartLoader } from './SalesChart';

interface SalesChartContainerProps {
  readonly dailySalesData: SalesSeries;
  readonly weeklySalesData: SalesSeries;
  /** The lookup that gives the group number has failed. */
  readonly itemInfoAdditionalError: boolean;
  readonly enableSalesCardViewDetails: boolean;
  readonly onRetry: () => void;
}

/** The two charts, each on a tab of its own. */
export function SalesChartContainer({
  dailySalesData,
  weeklySalesData,
  itemInfoAdditionalError,
  enableSalesCardViewDetails,
  onRetry,
}: SalesChartContainerProps) {
  // A failed group number lookup overrides the loading flag, so the tab shows the error with its
  // retry instead of a loader.
  const tab = (series: SalesSeries, label: string) =>
    series.isLoading && !itemInfoAdditionalError ? (
      <SalesChartLoader />
    ) : (
      <SalesCard
        chartData={series}
        summaryTextLabel={label}
        summaryTextValue={` ${averageOf(series)}`}
        error={series.error}
        itemInfoAdditionalError={itemInfoAdditionalError}
        enableViewDetails={enableSalesCardViewDetails}
        onRetry={onRetry}
      />
    );
  return (
    <SegmentedControlContainer>
      {tab(dailySalesData, TEXTS.DAILY_AVG)}
      {tab(weeklySalesData, TEXTS.WEEKLY_AVG)}
    </SegmentedControlContainer>
  );
}
