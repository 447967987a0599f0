/*
 * Draws the refresh button and picks what a press reloads: today's data by default, or the shown
 * month when isForPunchLog is set. The month's workflow is imported at the press, so this button
 * does not pull in the punch log's code.
 */
import { forCurrentUser, type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { IconPress } from '../components/IconPress';
import { checkKorvaniTimeLoaded } from '../serverTime/workflows/serverClock';
import { Status } from '../shared/enums';
import { getTestProps } from '../shared/testProps';
import { PunchSelectors } from '../state/punch';
import { getIsOnTheClock } from '../state/selectors';
import { TimeSelectors } from '../state/time';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { reloadToday } from '../todaysPunches/reloadToday';

const getIsReloading = (state: GlobalState) =>
  TimeSelectors.getKorvaniTimeStatus(state) === Status.loading ||
  PunchSelectors.getPunchApiStatus(state) === Status.loading;

const reloadPunchLog = () =>
  forCurrentUser(async (dispatch, getState) => {
    // Checked at the press, from the current state, because the button is also there while the tab
    // shows its off the clock notice.
    if (!getIsOnTheClock(getState())) return;
    // Awaited before the month is reloaded; if it rejects, the reload does not start.
    await dispatch(checkKorvaniTimeLoaded());
    // While its code is missing the punch log is not on the screen, and keeps asking for that itself.
    const punchLog = await import('../punchLog/workflows/loadMonth').catch(() => undefined);
    if (punchLog) await dispatch(punchLog.reloadShownMonth());
  });

export function RefreshButton({ isForPunchLog }: { readonly isForPunchLog?: boolean }) {
  const t = useTexts();
  const dispatch = useDispatch();
  // Holds back presses for today only. The punch log's branch does not look at it.
  const isReloading = useSelector(getIsReloading);
  return (
    <IconPress
      label={t('buttons.refresh')}
      onPress={() => (isForPunchLog ? dispatch(reloadPunchLog()) : isReloading || dispatch(reloadToday()))}
      {...getTestProps('RefreshButton')}
    >
      <FontIcon name="refresh" size={24} color={colors.white} />
    </IconPress>
  );
}
