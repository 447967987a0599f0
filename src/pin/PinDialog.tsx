/*
 * Picks texts, test IDs and close behaviour by `reason` and hands them to one shared `Dialog`; the
 * caller controls visibility and what a confirm or dismiss does.
 */
import { Dialog } from '@velmora/ui-components';
import { useTexts } from '../texts';

export type DialogReason = 'RETRY_FAILURE' | 'FORGOT_PIN' | 'PIN_CREATED';

interface Props {
  readonly reason: DialogReason;
  readonly visible: boolean;
  readonly onConfirm: () => void;
  readonly onDismiss: () => void;
}

export function PinDialog({ reason, visible, onConfirm, onDismiss }: Props) {
  const t = useTexts();
  // Spread into RETRY_FAILURE and FORGOT_PIN, so both end with the same `gotItButton`; PIN_CREATED
  // gets no subtitle.
  const signOutWarning = {
    subTitle: t('pinAccess.resetPinMsg'),
    primaryButtonText: t('pinAccess.gotIt'),
    primaryButtonTestID: 'gotItButton',
  };
  // `onDismiss` reaches the dialog for FORGOT_PIN alone. With the other reasons no `onClose` is
  // passed, which leaves the primary button as the wired way out.
  const content = {
    RETRY_FAILURE: {
      ...signOutWarning,
      headerText: t('pinAccess.retryFailure'),
      titleTestID: 'attemptsLimitLabel',
      subtitleTestID: 'attemptsLimitSummary',
    },
    FORGOT_PIN: {
      ...signOutWarning,
      headerText: t('pinAccess.resetPin'),
      titleTestID: 'resetPinLabel',
      onClose: onDismiss,
    },
    PIN_CREATED: {
      headerText: t('pinAccess.createPinSuccess'),
      titleTestID: 'confirmPinMessage',
      primaryButtonText: t('pinAccess.okay'),
      primaryButtonTestID: 'okayButton',
    },
  };
  return <Dialog visible={visible} primaryButtonPress={onConfirm} {...content[reason]} />;
}
