/*
 * Connects the sales charts to the store: it requests the sales, hands the daily and weekly series
 * to the chart container and shows the details in a sheet on demand. The group number is the gate,
 * as a request goes out only once it is known and again when it changes. With no group to wait
 * for, both series are passed on as no longer loading.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { BottomSheet, Colors, SalesChartContainer, SalesDetailsSectionList } from '../../kit';
import { itemInfoLoggingService as log } from '../../services/loggingService';
import { averageOf, SalesCardActions, type SalesSeries } from '../../state/salesCard';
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
  // A toggle left on in the store opens nothing where the config flag is off.
  const showsDetails = useSelector(salesDetailsSelector) && enableSalesCardViewDetails;

  // Does not check replId itself, so a caller must have made sure that it is set, as the effect
  // and the retry below do.
  function requestSales() {
    log.info('SalesCardContainer, dispatch salesCardRequest action, ', {
      replID: replId,
      siteId: user.siteId,
      countryCode: user.countryCode,
    });
    dispatch(SalesCardActions.salesCardRequest(replId, user, storeTimeZone));
  }

  // Only a new replId may start a request. The effect event reads the current user and time zone
  // without depending on them, so a new user object does not fetch the same item twice.
  const onNewItem = useEffectEvent(requestSales);
  useEffect(() => {
    if (replId) onNewItem();
  }, [replId]);

  // Nothing was asked for, so nothing will come.
  const settled = (series: SalesSeries) => (hasNoGroup ? { ...series, isLoading: false } : series);

  // The average is taken from the series that the chart draws and not from the detail rows listed
  // under the title.
  const titleOf = (titleText: string, series: SalesSeries) => ({
    titleText,
    averageText: `${TEXTS.AVERAGE} ${averageOf(series)}`,
  });

  // Without a replId a sales request has no group to ask about, so the retry repeats the item
  // lookup. Once that yields a number, the effect above sends the sales request by itself.
  return (
    <View style={styles.panel}>
      <SalesChartContainer
        dailySalesData={settled(daily)}
        weeklySalesData={settled(weekly)}
        itemInfoAdditionalError={itemFailed}
        onRetry={replId ? requestSales : onRetry}
        enableSalesCardViewDetails={enableSalesCardViewDetails}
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
