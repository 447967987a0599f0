/*
 * Connects the shared change sheet to the shifts that the summary holds of the selected day. The
 * sheet keeps the entries and saves them; here the day, the starting values and the flag that
 * shows the sheet are brought together.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import type { PunchRecord, PunchType } from '../../shared/punchCodes';
import { PunchLogActions, type PunchLogDay, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { EditPunchLogSummaryList } from '../components/punchLists';
import { useSelectedDay } from '../components/useSelectedDay';
import { PunchChangeSheet } from './PunchChangeSheet';

interface EditShiftDialogProps {
  /** 0 for the punches, 1 for the reason. */
  readonly stepInit?: number;
  /** The day that is shown while the summary does not hold the selected one. */
  readonly punchLogSummaryInit?: PunchLogDay;
  /** Shown in place of the punches of each of the day's shifts. */
  readonly editedShiftPunchListInit?: readonly {
    /**
     * The sheet prefers the span of the day's own shift at the same index and falls back on this
     * one.
     */
    readonly shiftStartEndTime?: string | null;
    readonly punchLogList: readonly PunchRecord[];
  }[];
  /**
   * An index into the day's shifts, or into the given lists when there are some. With -1 for this
   * or for the punch no row is found, and no time is asked for.
   */
  readonly editedShiftIdxInit?: number;
  readonly editedPunchIdxInit?: number;
  readonly editedPunchTypeInit?: PunchType;
}

export function EditShiftDialog({
  stepInit = 0,
  punchLogSummaryInit,
  editedShiftPunchListInit,
  editedShiftIdxInit = -1,
  editedPunchIdxInit = -1,
  editedPunchTypeInit,
}: EditShiftDialogProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowEditShiftDialog);
  // The default steps in for an undefined entry and gives way once the summary has the day, for
  // the shifts and for `isEditable` alike.
  const { dayText, entry = punchLogSummaryInit } = useSelectedDay();
  return (
    <PunchChangeSheet
      show={isShown}
      mode="edit"
      init={{
        lists: editedShiftPunchListInit?.map(({ punchLogList }) => punchLogList),
        spans: editedShiftPunchListInit?.map(({ shiftStartEndTime }) => shiftStartEndTime),
        asksReason: stepInit === 1,
        row: { shift: editedShiftIdxInit, punch: editedPunchIdxInit, type: editedPunchTypeInit },
      }}
      shifts={entry?.shifts ?? []}
      header={t('clocking.punchEdit.edit')}
      subheader={dayText}
      next={{ label: t('buttons.continueButton'), testID: 'continueButton' }}
      renderList={list => <EditPunchLogSummaryList {...list} isEditable={entry?.isEditable} />}
      onClose={() => dispatch(PunchLogActions.setShowEditShiftDialog(false))}
    />
  );
}
