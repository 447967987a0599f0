/*
 * Supplies the "Done" button that the footer and the modal share, and the rule that tells a failed
 * attempt from one that is running or has succeeded.
 */
import { type ButtonProps, PrimaryButton } from '@velmora/xnr-shared-components';
import { useTexts } from '../texts';
import type { SessionOutcome } from './scanSession';

export interface DoneProps {
  readonly finishing?: 'running' | SessionOutcome;
  readonly onDone: () => void;
}

/** Why the last "Done" did not end the visit, if it did not. */
export const failureOf = ({ finishing }: DoneProps) =>
  finishing === 'notSaved' || finishing === 'notCompleted' ? finishing : undefined;

/**
 * `loading` and `onPress` come after the spread, so a caller's button props cannot override them.
 */
export function DoneButton({ finishing, onDone, ...button }: DoneProps & ButtonProps) {
  const t = useTexts();
  return (
    <PrimaryButton
      {...button}
      loading={finishing === 'running' || finishing === 'completed'}
      onPress={onDone}
    >
      {t('doneButton.doneScanning')}
    </PrimaryButton>
  );
}
