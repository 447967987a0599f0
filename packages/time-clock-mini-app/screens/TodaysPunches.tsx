import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { Spinner } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonContainer } from '../clocking/components/ButtonContainer';
import { ErrorBanner } from '../components/banners';
import { Toast } from '../components/Toast';
import { EligibilityFailure } from '../employee/EligibilityFailure';
import { getTestProps } from '../shared/testProps';
import { ClockAppSelectors } from '../state/clockApp';
import { PunchSelectors } from '../state/punch';
import { getEligibility, getIsBusy } from '../state/selectors';
import { useTexts } from '../texts';
import { colors, metrics } from '../theme';
import { PunchContainer } from '../todaysPunches/components/PunchContainer';
import { reloadToday } from '../todaysPunches/reloadToday';
import { useTodaysLoads } from '../todaysPunches/useTodaysLoads';

function getBannerText(state: GlobalState) {
  if (getEligibility(state) === 'notEligible') return 'clocking.punchContainer.notEligible';
  if (!ClockAppSelectors.getNetworkStatus(state)) return 'clocking.widget.noNetworkConnection';
  return PunchSelectors.getPunchApiErrorMsg(state) ? 'clocking.punchContainer.errorText' : undefined;
}

interface TodaysPunchesProps {
  /** What stands above the punches. */
  readonly children: ReactNode;
  readonly disabled?: boolean;
  readonly refreshControlID: string;
  readonly spinnerID: string;
}

/** The day's punches with the buttons for the next one. */
export function TodaysPunches({ children, disabled, refreshControlID, spinnerID }: TodaysPunchesProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isBusy = useSelector(getIsBusy);
  const isOnline = useSelector(ClockAppSelectors.getNetworkStatus);
  const eligibility = useSelector(getEligibility);
  const bannerText = useSelector(getBannerText);
  useTodaysLoads();

  const refreshControl = (
    <RefreshControl
      refreshing={false}
      tintColor={colors.refreshSpinner}
      onRefresh={() => dispatch(reloadToday())}
      {...getTestProps(refreshControlID)}
    />
  );
  return (
    <View style={styles.screen} {...getTestProps('TimeClockScreen')}>
      {children}
      <View style={styles.fill}>
        <ScrollView tabIndex={0} contentContainerStyle={styles.content} refreshControl={refreshControl}>
          {isBusy || eligibility === 'checking' ? (
            <Spinner style={styles.spinner} {...getTestProps(spinnerID)} />
          ) : (
            <>
              {bannerText && <ErrorBanner errorText={t(bannerText)} {...getTestProps('errorBanner')} />}
              {isOnline && eligibility === 'unknown' && <EligibilityFailure />}
              <PunchContainer />
            </>
          )}
        </ScrollView>
        <Toast {...getTestProps('widgetToastMessage')} />
      </View>
      <ButtonContainer disabled={disabled || isBusy || !isOnline || eligibility !== 'eligible'} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  fill: { flex: 1 },
  content: { flexGrow: 1, gap: metrics.margins.large, padding: metrics.margins.large },
  spinner: { margin: 'auto' },
});
