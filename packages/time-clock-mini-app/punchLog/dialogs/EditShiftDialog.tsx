import { useDispatch, useSelector } from '@velmora/global-store';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { EditPunchLogSummaryList } from '../components/punchLists';
import { useSelectedDay } from '../components/useSelectedDay';
import { PunchChangeSheet } from './PunchChangeSheet';

export function EditShiftDialog() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowEditShiftDialog);
  const { dayText, entry } = useSelectedDay();
  return (
    <PunchChangeSheet
      show={isShown}
      mode="edit"
      shifts={entry?.shifts ?? []}
      header={t('clocking.punchEdit.edit')}
      subheader={dayText}
      next={{ label: t('buttons.continueButton'), testID: 'continueButton' }}
      renderList={list => <EditPunchLogSummaryList {...list} isEditable={entry?.isEditable} />}
      onClose={() => dispatch(PunchLogActions.setShowEditShiftDialog(false))}
    />
  );
}
