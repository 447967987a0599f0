/*
 * Lays out the day: what the caller puts on top, then the scrolling punches, a toast, and the
 * clocking buttons at the bottom. While something is loading or eligibility is being checked, a
 * spinner replaces the punches. Otherwise Hindrance shows at most one problem above them. The
 * buttons have stricter conditions of their own, so punches can be read when punching is not
 * possible.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { Spinner } from '@velmora/xnr-shared-components/Spinner';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonContainer } from '../clocking/components/ButtonContainer';
import { ErrorBanner } from '../components/banners';
import { LoadFailure } from '../components/LoadFailure';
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
import { getHasNoTime, useTodaysLoads } from '../todaysPunches/useTodaysLoads';

/** What keeps the associate from punching, or the punches from the screen. */
function Hindrance() {
  const t = useTexts();
  const dispatch = useDispatch();
  const eligibility = useSelector(getEligibility);
  const isOnline = useSelector(ClockAppSelectors.getNetworkStatus);
  const hasNoTime = useSelector(getHasNoTime);
  const hasNoPunches = !!useSelector(PunchSelectors.getPunchApiErrorMsg);
  // The parameter type is taken from t itself, so a key that t does not accept fails to compile.
  const banner = (text: Parameters<typeof t>[0]) => (
    <ErrorBanner errorText={t(text)} {...getTestProps('errorBanner')} />
  );

  // The first match wins, so the order ranks the problems. Someone who is not eligible and also
  // offline reads only about eligibility.
  if (eligibility === 'notEligible') return banner('clocking.punchContainer.notEligible');
  if (!isOnline) return banner('clocking.widget.noNetworkConnection');
  // Comes after the network check, so that a missing connection is named as the cause instead of a
  // failed eligibility check.
  if (eligibility === 'unknown') return <EligibilityFailure />;
  if (hasNoTime)
    return (
      <LoadFailure
        text={t('modalMessages.noKorvaniTime.headerText')}
        onRetry={() => dispatch(reloadToday())}
      />
    );
  // The stored message only tells that loading failed; the associate reads a translated text
  // instead.
  return hasNoPunches ? banner('clocking.punchContainer.errorText') : null;
}

interface TodaysPunchesProps {
  /** What stands above the punches. */
  readonly children: ReactNode;
  /**
   * Can only add a reason to disable the buttons. Leaving it out or passing false does not enable
   * them against the other conditions.
   */
  readonly disabled?: boolean;
  readonly refreshControlID: string;
  readonly spinnerID: string;
}

/** The day's punches with the buttons for the next one. */
export function TodaysPunches({ children, disabled, refreshControlID, spinnerID }: TodaysPunchesProps) {
  const dispatch = useDispatch();
  const isBusy = useSelector(getIsBusy);
  const isOnline = useSelector(ClockAppSelectors.getNetworkStatus);
  // The buttons need exactly 'eligible'. 'checking' also brings up the spinner, while 'unknown'
  // and 'notEligible' leave the punches visible under a message.
  const eligibility = useSelector(getEligibility);
  useTodaysLoads();

  // Stays at refreshing={false} because progress is shown by the Spinner below; a true value would
  // put a second spinner on the page.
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
              <Hindrance />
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

/**
 * The content grows to at least the height of the scroll view, which gives the spinner's automatic
 * margins the room to centre it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  fill: { flex: 1 },
  content: { flexGrow: 1, gap: metrics.margins.large, padding: metrics.margins.large },
  spinner: { margin: 'auto' },
});
