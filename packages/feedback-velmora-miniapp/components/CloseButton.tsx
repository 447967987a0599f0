/*
 * Shows a close icon as a button, with a translated label for screen readers.
 */
import { CloseIcon, TransparentIconButton } from '@velmora/xnr-shared-components';
import { useTexts } from '../texts';

interface CloseButtonProps {
  /**
   * Called without arguments: the press event is not passed on to the handler.
   */
  readonly onPress: () => void;
  readonly testID?: string;
}

export function CloseButton({ onPress, testID }: CloseButtonProps) {
  const t = useTexts();
  return (
    <TransparentIconButton
      testID={testID}
      accessibilityLabel={t('common.close')}
      icon={<CloseIcon size={24} />}
      onPress={() => onPress()}
    />
  );
}
