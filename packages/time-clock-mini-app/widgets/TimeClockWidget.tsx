import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { useWidgetRefresh, type WidgetRefreshProps } from '@velmora/ui-components/hooks';
import { Spinner } from '@velmora/xnr-shared-components/Spinner';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { followClockStatus } from '../clockStatus/workflows/pollClockStatus';
import { EligibilityFailure } from '../employee/EligibilityFailure';
import { loadMissingLinkedUser } from '../employee/loadLinkedUser';
import { TimeClockTabs } from '../screens';
import { getIsUserHourly } from '../shared/eligibility';
import { GlobalSelectors } from '../state/globalSelectors';
import { DlxSelectors } from '../state/remoteConfig';
import {
  getEligibility,
  getIsBusy,
  getIsClockStatusAwaited,
  getIsTimeClockOffered,
} from '../state/selectors';
import type { TimeClockTextKey } from '../texts';
import { colors, metrics, shadowStyles } from '../theme';
import { ClockCard } from './ClockCard';

interface TimeClockWidgetProps extends WidgetRefreshProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly primaryButtonText?: TimeClockTextKey;
}

/** The sign-on knows them as hourly, and the record that would say the rest did not load. */
const getIsInDoubt = (state: GlobalState) =>
  DlxSelectors.getTimeClockComponent(state) &&
  getIsUserHourly(GlobalSelectors.getUser(state)) &&
  getEligibility(state) === 'unknown';

function OfferedWidget({
  style,
  primaryButtonText = 'clocking.punchType.clockIn',
  ...refresh
}: TimeClockWidgetProps) {
  const dispatch = useDispatch();
  const isRefreshing = useWidgetRefresh(refresh, 'clockStatus', () => dispatch(followClockStatus()));
  const isBusy = useSelector(getIsBusy);
  const isAwaited = useSelector(getIsClockStatusAwaited);

  // Fetched ahead, for the moment when it is wanted in a corner without reception. On a slow line it would hold up
  // "Clock in", so it comes after the status. A failure is logged and tried again.
  useEffect(() => {
    if (!isAwaited) TimeClockTabs.load().catch(() => undefined);
  }, [isAwaited]);

  return (
    <View style={[styles.card, style]}>
      {isRefreshing || isBusy ? (
        <Spinner style={styles.spinner} />
      ) : (
        <ClockCard clockInText={primaryButtonText} />
      )}
    </View>
  );
}

/** The home card, for those who may clock in the app. The linked record can decide that, so it reloads for everyone. */
export function TimeClockWidget(props: TimeClockWidgetProps) {
  const dispatch = useDispatch();
  const isOffered = useSelector(getIsTimeClockOffered);
  const isInDoubt = useSelector(getIsInDoubt);
  useWidgetRefresh(props, 'qrxAuth', () => dispatch(loadMissingLinkedUser()));
  if (isOffered) return <OfferedWidget {...props} />;
  return isInDoubt ? <EligibilityFailure style={[styles.card, props.style]} /> : null;
}

const styles = StyleSheet.create({
  card: {
    ...shadowStyles.cardShadow,
    gap: metrics.margins.large,
    padding: metrics.margins.large,
    borderRadius: metrics.radius.card,
    backgroundColor: colors.white,
  },
  spinner: { alignSelf: 'center', marginVertical: metrics.margins.xlarge },
});
