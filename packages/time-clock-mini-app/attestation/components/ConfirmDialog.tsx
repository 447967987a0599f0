import { forCurrentUser, useDispatch, useSelector } from '@velmora/global-store';
import { CheckboxItem } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { isSheetOpen } from '../../punchLog/workflows/tellRefusal';
import { getTestProps } from '../../shared/testProps';
import { ClockAppActions } from '../../state/clockApp';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { dropAttestationChanges } from '../workflows/attestationSheet';
import { confirmAttestation, removeAttestation } from '../workflows/attestDays';
import { useOutcomeToast } from './useOutcomeToast';

/** Confirms the punch log's selected day, or with the box unticked takes its confirmation back. */
export function ConfirmDialog() {
  const t = useTexts();
  const dispatch = useDispatch();
  const outcomeToast = useOutcomeToast();
  const isShown = useSelector(PunchLogSelectors.getShowConfirmDialog);
  const day = useSelector(PunchLogSelectors.getSelectedDay);
  const [agrees, setAgrees] = useState(false);
  const [progress, setProgress] = useState<'sending' | 'failed'>();
  const close = PunchLogActions.setShowConfirmDialog(false);

  const send = forCurrentUser(async (dispatchForUser, getState) => {
    if (!day) return;
    setProgress('sending');
    const isTaken = await dispatchForUser(agrees ? confirmAttestation([day]) : removeAttestation(day));
    dispatchForUser(dropAttestationChanges());
    setProgress(isTaken ? undefined : 'failed');
    if (!isTaken) return;
    dispatchForUser(
      agrees
        ? ClockAppActions.setToastMessage(['clocking.punchAttestation.confirmAllToastMessage'])
        : outcomeToast(day, false),
    );
    if (isSheetOpen(getState(), day)) dispatchForUser(close);
  });

  return (
    <BottomActionSheet
      show={isShown}
      busy={progress === 'sending'}
      header={t('clocking.punchAttestation.confirmPunchesTitle')}
      subheader={t('clocking.punchAttestation.confirmAllMessage')}
      errorText={progress === 'failed' ? 'general.error' : undefined}
      closeActionSheet={() => dispatch(close)}
      onModalHide={() => setProgress(undefined)}
    >
      <CheckboxItem
        label={t('clocking.punchAttestation.confirmAllCheckbox')}
        value={agrees}
        onChange={setAgrees}
        {...getTestProps('CheckboxItem')}
      />
      <ButtonRow>
        <LargeButton
          primary
          disabled={progress === 'sending'}
          onPress={() => void dispatch(send)}
          {...getTestProps('PrimaryButton')}
        >
          {t('buttons.primaryButtonText')}
        </LargeButton>
      </ButtonRow>
    </BottomActionSheet>
  );
}
