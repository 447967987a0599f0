/*
 * Draws the play or pause icon and its spoken label from isPlaying alone. It keeps no state of its
 * own, so the caller must change isPlaying in answer to onPress, or the button goes on showing the
 * same action.
 */
import { ImageIcon, Touchable } from '@velmora/xnr-shared-components';
import { Drawings } from '../images';
import { useTexts } from '../texts';
import { Colors } from '../theme';

interface Props {
  readonly isPlaying: boolean;
  readonly size: number;
  readonly disabled?: boolean;
  readonly onPress: () => void;
}

export function PlayButton({ isPlaying, size, disabled, onPress }: Props) {
  const t = useTexts();
  return (
    <Touchable
      aria-label={t(isPlaying ? 'voiceMessagingScreen.pause' : 'voiceMessagingScreen.play')}
      disabled={disabled}
      hitSlop={6}
      onPress={onPress}
    >
      <ImageIcon
        source={isPlaying ? Drawings.pauseButton : Drawings.playButton}
        size={size}
        color={disabled ? Colors.warningBoxBorder : Colors.assistantPrimary}
      />
    </Touchable>
  );
}
