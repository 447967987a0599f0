import { forCurrentUser } from '@velmora/global-store';
import { getKnownDays } from '@velmora/schedule-mini-app/data';
import { isAttestationModalEnabled } from '../../attestation/isAttestationModalEnabled';
import { PunchType } from '../../shared/punchCodes';
import { AttestationActions } from '../../state/attestation';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { modalMessages } from '../../state/modalMessages';
import { PunchSelectors } from '../../state/punch';
import { PunchLogActions, TimeClockTab } from '../../state/punchLog';
import { DlxSelectors } from '../../state/remoteConfig';
import { getStoreNow } from '../../state/selectors';
import { punchFromScreen } from '../workflows/openPunchDialog';
import { BeforeLastClockOut, PunchAdjustDialog } from './lazySheets';

const arrives = (sheet: { load(): Promise<unknown> }) =>
  sheet.load().then(
    () => true,
    () => false,
  );

/** Before the week's last clock out comes the attestation. A sheet that cannot be downloaded holds up no punch. */
export const startClockOut = () =>
  forCurrentUser(async (dispatch, getState) => {
    const state = getState();
    const asksFirst =
      DlxSelectors.getIsPunchAttestationVisible(state) &&
      isAttestationModalEnabled(
        getKnownDays(state),
        PunchSelectors.getExpectedPunch(state),
        getStoreNow(state),
      );
    if (!asksFirst || !(await arrives(BeforeLastClockOut)))
      return dispatch(punchFromScreen(PunchType.ClockOut));
    dispatch(PunchLogActions.setTabViewInitialValue(TimeClockTab.today));
    // Loaded anew each time: nobody should vouch for punches that have changed since.
    dispatch(AttestationActions.setLastShiftAttestationDays(null));
    dispatch(AttestationActions.setShowLastClockOutModal(true));
  });

/** "Adjust time": with a reason where the company asks for one, else by the plain picker. */
export const startAdjustingTime = () =>
  forCurrentUser(async (dispatch, getState) => {
    if (
      !DlxSelectors.getIsTimeClockTabsVisible(getState()) ||
      !DlxSelectors.getIsPunchAdjustmentVisible(getState())
    )
      return void dispatch(ClockAppActions.setShowTimePicker(true));
    if (!(await arrives(PunchAdjustDialog)))
      return void dispatch(ClockAppActions.showModalMessage(modalMessages.genericError));
    dispatch(PunchLogActions.resetAdjustedPunch());
    dispatch(PunchLogActions.setAdjustedPunchTime(ClockAppSelectors.getPunchTime(getState())));
    dispatch(PunchLogActions.setShowPunchAdjustDialog(true));
  });
