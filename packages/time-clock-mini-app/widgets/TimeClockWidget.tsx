import { type FunctionAction, useSelector } from '@velmora/global-store';
import { Spinner } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { followClockStatus } from '../clockStatus/workflows/pollClockStatus';
import { loadLinkedYmkUserData } from '../employee/loadLinkedUser';
import { TimeClockTabs } from '../screens';
import { getIsBusy, getIsTimeClockOffered, getValidQin, getValidSiteId } from '../state/selectors';
import type { TimeClockTextKey } from '../texts';
import { colors, metrics, shadowStyles } from '../theme';
import { ClockCard } from './ClockCard';
import { useWidgetRefresh, type WidgetRefreshProps } from './useWidgetRefresh';

interface TimeClockWidgetProps extends WidgetRefreshProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly primaryButtonText?: TimeClockTextKey;
}

const reloadLinkedUser = (): FunctionAction<Promise<void>> => async (dispatch, getState) => {
  const qin = getValidQin(getState());
  if (qin && getValidSiteId(getState())) await dispatch(loadLinkedYmkUserData(qin));
};

function OfferedWidget({
  style,
  primaryButtonText = 'clocking.punchType.clockIn',
  ...refresh
}: TimeClockWidgetProps) {
  const isRefreshing = useWidgetRefresh(refresh, 'clockStatus', followClockStatus);
  const isBusy = useSelector(getIsBusy);
  // Fetched ahead, for the moment when it is wanted in a corner without reception. A failure is logged and tried again.
  useEffect(() => void TimeClockTabs.load().catch(() => undefined), []);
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
  useWidgetRefresh(props, 'qrxAuth', reloadLinkedUser);
  return useSelector(getIsTimeClockOffered) ? <OfferedWidget {...props} /> : null;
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
