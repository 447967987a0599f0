/*
 * Reloads either the schedule or the requests of the current associate, as the caller chooses with
 * `reloads`. The store's loading state for that same part disables the button, so a reload cannot
 * be started on top of one that is running. The outcome of clearing the cache is told through
 * `showNotice`, which the parent owns.
 */
import { getImpersonator, useDispatch, useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { StyleSheet } from 'react-native';
import { clearScheduleCache } from '../library/dayCache';
import { getMyRequestsAsync } from '../requests/loadRequests';
import { getAssociate, getRequests, getSchedule } from '../state/selectors';
import { ScheduleStatus } from '../state/types';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { setScheduleItemsAsync } from '../workflows/loadSchedule';

interface Props {
  readonly reloads: 'schedule' | 'myRequests';
  readonly showNotice: (text: string) => void;
}

/** For support staff who view the app as an associate, a long press also clears that associate's cached days. */
export function RefreshButton({ reloads, showNotice }: Props) {
  const t = useTexts();
  const dispatch = useDispatch();
  const associate = useSelector(getAssociate);
  const isSupport = !!useSelector(getImpersonator);
  // Requests come in two parts, and the button stays disabled until both the current and the past
  // ones are loaded.
  const isBusy = useSelector(state =>
    reloads === 'schedule'
      ? getSchedule(state).status !== ScheduleStatus.FINISH_LOADING
      : !(getRequests(state).currentLoaded && getRequests(state).pastLoaded),
  );

  function reload() {
    if (reloads === 'myRequests') void dispatch(getMyRequestsAsync(associate));
    else void dispatch(setScheduleItemsAsync(associate, { source: 'scheduleScreen' }));
  }

  // The cache has to be empty before the reload starts, or the old days could be served again. The
  // second handler covers a failed clearing alone, and then nothing is reloaded.
  const clearAndReload = () =>
    clearScheduleCache(associate.qin ?? '').then(
      () => {
        showNotice('Schedule cache cleared');
        reload();
      },
      () => showNotice('Error clearing schedule cache'),
    );

  return (
    <Touchable
      accessibilityLabel={t('wfmUi.weekHeader.refresh')}
      disabled={isBusy}
      style={[styles.button, isBusy && styles.busy]}
      onPress={reload}
      onLongPress={isSupport && reloads === 'schedule' ? clearAndReload : undefined}
    >
      <FontIcon name="refresh" size={24} color={Colors.White} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { padding: 12 }, busy: { opacity: 0.5 } });
