/*
 * Asks for confirmation before an impersonation is left. It keeps no state: the parent decides
 * when it shows, and only the primary button calls `onExit`, while the secondary button and
 * closing both call `onClose`.
 */
import { Dialog } from '@velmora/ui-components';
import { useTexts } from '../texts';

interface Props {
  readonly visible: boolean;
  readonly onExit: () => void;
  readonly onClose: () => void;
}

export function ExitImpersonationDialog({ visible, onExit, onClose }: Props) {
  const t = useTexts();
  return (
    <Dialog
      testID="impersonation-dialog"
      visible={visible}
      headerText={t('exitQuestion')}
      primaryButtonText={t('primaryBtnTxt')}
      primaryButtonPress={onExit}
      secondaryButtonText={t('secondaryBtnTxt')}
      secondaryButtonPress={onClose}
      onClose={onClose}
    />
  );
}
