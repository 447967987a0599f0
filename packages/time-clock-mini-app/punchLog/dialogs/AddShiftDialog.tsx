/*
 * Connects the shared change sheet to adding a shift: the store says whether it is shown, the
 * selected day names it, and `newShiftInit` is what the entries start from. Times, reason and
 * saving are left to the sheet, and closing clears the flag.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { AddPunchLogSummaryList } from '../components/punchLists';
import { useSelectedDay } from '../components/useSelectedDay';
import { newShiftInit } from '../rules/newShift';
import { PunchChangeSheet } from './PunchChangeSheet';

interface AddShiftDialogProps {
  /** 0 for the punches, 1 for the reason. */
  readonly stepInit?: number;
  /**
   * The default -1 finds no punch in the list, so the sheet then opens without asking for a time.
   */
  readonly editedPunchIdxInit?: number;
}

export function AddShiftDialog({ stepInit = 0, editedPunchIdxInit = -1 }: AddShiftDialogProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowAddShiftDialog);
  const { dayText } = useSelectedDay();
  return (
    <PunchChangeSheet
      show={isShown}
      mode="add"
      init={{ asksReason: stepInit === 1, row: { shift: 0, punch: editedPunchIdxInit } }}
      shifts={[newShiftInit]}
      header={t('buttons.addShiftButton')}
      subheader={dayText}
      next={{ label: t('buttons.addButtonText'), testID: 'addShiftButton' }}
      renderList={list => <AddPunchLogSummaryList {...list} />}
      onClose={() => dispatch(PunchLogActions.setShowAddShiftDialog(false))}
    />
  );
}
