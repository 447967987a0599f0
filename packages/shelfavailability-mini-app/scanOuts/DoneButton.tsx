import { type ButtonProps, MessageError, PrimaryButton } from '@velmora/xnr-shared-components';
import { useTexts } from '../texts';

export interface DoneProps {
  readonly finishing?: 'running' | 'failed';
  readonly onDone: () => void;
}

export function DoneButton({ finishing, onDone, ...button }: DoneProps & ButtonProps) {
  const t = useTexts();
  return (
    <PrimaryButton {...button} loading={finishing === 'running'} onPress={onDone}>
      {t('doneButton.doneScanning')}
    </PrimaryButton>
  );
}

export function NotSavedMessage() {
  const t = useTexts();
  return <MessageError>{t('scanOutsScreen.notSaved')}</MessageError>;
}
