import { useDispatch, useSelector } from '@velmora/global-store';
import { CheckboxItem } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { useSheetSending } from '../../punchLog/components/useSheetSending';
import { getTestProps } from '../../shared/testProps';
import { ClockAppActions } from '../../state/clockApp';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { dropAttestationChanges } from '../workflows/attestationSheet';
import { attestDays } from '../workflows/attestDays';
import { useOutcomeToast } from './useOutcomeToast';

/** Confirms the punch log's selected day, or with the box unticked takes its confirmation back. */
export function ConfirmDialog() {
  const t = useTexts();
  const dispatch = useDispatch();
  const outcomeToast = useOutcomeToast();
  const isShown = useSelector(PunchLogSelectors.getShowConfirmDialog);
  const day = useSelector(PunchLogSelectors.getSelectedDay);
  const startSending = useSheetSending();
  const [agrees, setAgrees] = useState(false);
  const [progress, setProgress] = useState<'sending' | 'failed'>();
  const close = PunchLogActions.setShowConfirmDialog(false);

  async function send() {
    if (!day) return;
    setProgress('sending');
    const { isLatest: isShown } = startSending();
    const { failed } = await dispatch(attestDays(agrees ? [day] : [], agrees ? [] : [day], isShown));
    if (!isShown()) return;
    dispatch(dropAttestationChanges());
    setProgress(failed.length > 0 ? 'failed' : undefined);
    if (failed.length > 0) return;
    dispatch(
      agrees
        ? ClockAppActions.setToastMessage(['clocking.punchAttestation.confirmAllToastMessage'])
        : outcomeToast(day, false),
    );
    dispatch(close);
  }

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
          onPress={() => void send()}
          {...getTestProps('PrimaryButton')}
        >
          {t('buttons.primaryButtonText')}
        </LargeButton>
      </ButtonRow>
    </BottomActionSheet>
  );
}
