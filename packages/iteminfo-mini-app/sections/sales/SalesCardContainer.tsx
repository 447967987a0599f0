import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { BottomSheet, Colors, SegmentedControlContainer } from '../../kit';
import { itemInfoLoggingService as log } from '../../services/loggingService';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import { SalesCardActions, type SalesSeries } from '../../state/salesCard';
import {
  dailyDetailsSelector,
  dailySalesSelector,
  hasNoGroupSelector,
  itemInfoAdditionalErrorSelector,
  replIdSelector,
  salesDetailsSelector,
  weeklyDetailsSelector,
  weeklySalesSelector,
} from '../../state/selectors';
import { appConfigSelector, storeTimeZoneSelector, userSelector } from '../../state/shellSelectors';
import { average, round } from '../../utils/values';
import { SalesCard } from './SalesCard';
import { SalesChartLoader } from './SalesChart';
import { SalesDetailsSectionList } from './SalesDetailsSectionList';

const averageOf = ({ datasets }: SalesSeries) => round(average(datasets[0].data));

interface SalesChartContainerProps {
  readonly dailySalesData: SalesSeries;
  readonly weeklySalesData: SalesSeries;
  /** The lookup that gives the group number has failed. */
  readonly itemInfoAdditionalError: boolean;
  readonly onRetry: () => void;
  /** Without it there is no button. */
  readonly onViewDetails?: () => void;
}

/** The two charts, each on a tab of its own. */
export function SalesChartContainer({
  dailySalesData,
  weeklySalesData,
  itemInfoAdditionalError,
  onRetry,
  onViewDetails,
}: SalesChartContainerProps) {
  const tab = (series: SalesSeries, label: string) =>
    series.isLoading && !itemInfoAdditionalError ? (
      <SalesChartLoader />
    ) : (
      <SalesCard
        chartData={series}
        summaryTextLabel={label}
        summaryTextValue={` ${averageOf(series)}`}
        error={itemInfoAdditionalError || series.error}
        onRetry={onRetry}
        onViewDetails={onViewDetails}
      />
    );
  return (
    <SegmentedControlContainer>
      {tab(dailySalesData, TEXTS.DAILY_AVG)}
      {tab(weeklySalesData, TEXTS.WEEKLY_AVG)}
    </SegmentedControlContainer>
  );
}

/** `onRetry` repeats the lookup that gives the group number, without which no sales can be asked for. */
export function SalesCardContainer({ onRetry }: { readonly onRetry: () => void }) {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const storeTimeZone = useSelector(storeTimeZoneSelector);
  const { enableSalesCardViewDetails } = useSelector(appConfigSelector);
  const replId = useSelector(replIdSelector);
  const itemFailed = Boolean(useSelector(itemInfoAdditionalErrorSelector));
  const hasNoGroup = useSelector(hasNoGroupSelector);
  const daily = useSelector(dailySalesSelector);
  const weekly = useSelector(weeklySalesSelector);
  const dailyDetails = useSelector(dailyDetailsSelector);
  const weeklyDetails = useSelector(weeklyDetailsSelector);
  const showsDetails = useSelector(salesDetailsSelector) && enableSalesCardViewDetails;

  function requestSales() {
    log.info('SalesCardContainer, dispatch salesCardRequest action, ', {
      replID: replId,
      siteId: user.siteId,
      countryCode: user.countryCode,
    });
    dispatch(SalesCardActions.salesCardRequest(replId, user, storeTimeZone));
  }

  const onNewItem = useEffectEvent(requestSales);
  useEffect(() => {
    if (replId) onNewItem();
  }, [replId]);

  function viewDetails() {
    telemetryService.event(TelemetryConstants.DETAILED_SALES);
    dispatch(SalesCardActions.toggleSalesDetails(true));
  }

  // Nothing was asked for, so nothing will come.
  const settled = (series: SalesSeries) => (hasNoGroup ? { ...series, isLoading: false } : series);

  const titleOf = (titleText: string, series: SalesSeries) => ({
    titleText,
    averageText: `${TEXTS.AVERAGE} ${averageOf(series)}`,
  });

  return (
    <View style={styles.panel}>
      <SalesChartContainer
        dailySalesData={settled(daily)}
        weeklySalesData={settled(weekly)}
        itemInfoAdditionalError={itemFailed}
        onRetry={replId ? requestSales : onRetry}
        onViewDetails={enableSalesCardViewDetails ? viewDetails : undefined}
      />
      {showsDetails && (
        <BottomSheet
          visible
          title={TEXTS.SALES_DETAILS}
          onDismiss={() => dispatch(SalesCardActions.toggleSalesDetails(false))}
        >
          <SalesDetailsSectionList
            data={[
              { title: titleOf(TEXTS.DAILY_SALES, daily), data: dailyDetails },
              { title: titleOf(TEXTS.WEEKLY_SALES, weekly), data: weeklyDetails },
            ]}
          />
        </BottomSheet>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: 4, paddingBottom: 16, backgroundColor: Colors.white },
});
