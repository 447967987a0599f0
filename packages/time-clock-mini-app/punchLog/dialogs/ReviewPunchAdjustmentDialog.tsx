/*
 * Lets an adjustment be reviewed in the shared change sheet, with the details from the store as
 * its punches. While nothing has been changed the sheet's button confirms the adjustment through
 * `confirm`; once a time has been entered it leads to the reasons for a rejection, which the sheet
 * saves itself. Both ways end in `close`. When the details fail to load, a retry replaces the
 * punches and the button, so that nothing can be confirmed unseen.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { LoadFailure } from '../../components/LoadFailure';
import { Status } from '../../shared/enums';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { type ManagerEditShift, ReviewPunchAdjustmentDetails } from '../components/punchLists';
import { useSelectedDay } from '../components/useSelectedDay';
import { useSheetSending } from '../components/useSheetSending';
import { sendConfirmEdit } from '../workflows/confirmEdit';
import { getAssociatePunchDetails } from '../workflows/loadDay';
import { SYSTEM_ERROR } from '../workflows/reports';
import { PunchChangeSheet } from './PunchChangeSheet';

interface ReviewPunchAdjustmentDialogProps {
  readonly stepInit?: 'review' | 'reasons';
  /**
   * Makes the sheet begin as if a time had been entered, so it offers to continue instead of to
   * confirm.
   */
  readonly isPunchModified?: boolean;
  /** The punches that count as changed, by the index of their shift and their own. */
  readonly managerEditModifiedList?: readonly { readonly shiftId: number; readonly punchId: number }[];
  readonly editedShiftIdxInit?: number;
  readonly editedPunchIdxInit?: number;
  /** Shown in place of what the service tells of the selected day. */
  readonly reviewAdjustmentPunchInit?: readonly ManagerEditShift[];
}

/** Someone else's adjustment is confirmed as it is, or rejected by giving other times. */
export function ReviewPunchAdjustmentDialog({
  stepInit = 'review',
  isPunchModified = false,
  managerEditModifiedList = [],
  editedShiftIdxInit = -1,
  editedPunchIdxInit = -1,
  reviewAdjustmentPunchInit,
}: ReviewPunchAdjustmentDialogProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowReviewAdjustmentsDialog);
  // Gives the sheet its shifts and, as `adjustment`, what is told about the adjusted punches.
  // Without it the first of the given shifts serves for the latter.
  const detail = useSelector(PunchLogSelectors.getPunchLogDetail);
  const detailStatus = useSelector(PunchLogSelectors.getPunchLogDetailStatus);
  // A failure here is told as a system error, unless the sheet has an error of its own from an
  // edit, which goes first.
  const confirmStatus = useSelector(PunchLogSelectors.getConfirmEditStatus);
  const { day, dayText } = useSelectedDay();
  const startSending = useSheetSending();

  // Built on each render, but the sheet takes it into its state on the first one and drops it once
  // it has been hidden. The pair shiftId 0 and punchId 1 marks the second punch of the first shift
  // as local; other punches are passed on as they are.
  const init = {
    lists: reviewAdjustmentPunchInit?.map(({ shifts }, shiftId) =>
      shifts.map((punch, punchId) =>
        managerEditModifiedList.some(pair => pair.shiftId === shiftId && pair.punchId === punchId)
          ? { ...punch, isLocalPunch: true }
          : punch,
      ),
    ),
    spans: reviewAdjustmentPunchInit?.map(({ shiftStartEndTime }) => shiftStartEndTime),
    isChanged: isPunchModified || managerEditModifiedList.length > 0,
    asksReason: stepInit === 'reasons',
    row: { shift: editedShiftIdxInit, punch: editedPunchIdxInit },
  };

  // The confirmation's state is reset along with the flag, since it lives in the store and a
  // failure would otherwise greet the next review.
  function close() {
    dispatch(PunchLogActions.resetPunchConfirmEdit());
    dispatch(PunchLogActions.setShowReviewAdjustmentsDialog(false));
  }

  // The sheet stays open while this is sent. An answer closes it only if it was taken and the
  // sheet still shows this sending, so a late one cannot close the review of another day. After a
  // failure it stays open for another try.
  async function confirm() {
    const { isLatest: isShown } = startSending();
    const isTaken = await dispatch(sendConfirmEdit(day, isShown));
    if (isTaken && isShown()) close();
  }

  return (
    <PunchChangeSheet
      show={isShown}
      mode="edit"
      init={init}
      shifts={detail?.shifts ?? []}
      header={t('clocking.punchAdjust.reviewAdjustment')}
      subheader={
        t('clocking.punchAdjust.reviewAdjustmentDesc1') +
        dayText +
        t('clocking.punchAdjust.reviewAdjustmentDesc2')
      }
      reasonSubheader={t('clocking.punchAdjust.punchAdjustDescription')}
      reasonSource="rejectReasons"
      next={{ label: t('buttons.continueButton'), testID: 'confirmButton' }}
      unchanged={{ label: t('buttons.primaryButtonText'), onPress: () => void confirm() }}
      busy={detailStatus === Status.loading || confirmStatus === Status.loading}
      errorText={confirmStatus === Status.failed ? SYSTEM_ERROR : undefined}
      failure={
        detailStatus === Status.failed && (
          <LoadFailure onRetry={() => dispatch(getAssociatePunchDetails(day))} />
        )
      }
      renderList={list => (
        <ReviewPunchAdjustmentDetails
          {...list}
          adjustment={detail ?? reviewAdjustmentPunchInit?.[0] ?? null}
        />
      )}
      onClose={close}
    />
  );
}
