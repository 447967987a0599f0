import { useIsFocused } from '@react-navigation/native';
import { Touchable } from '@velmora/xnr-shared-components';
import { ProgressRing } from '@velmora/xnr-shared-components/charts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { WaveView } from '../components/WaveView';
import { ApplicationStyles, Colors, Fonts } from '../theme';

interface Props {
  readonly label: string;
  readonly disabled?: boolean;
  /** The microphone is open: a ring fills in `duration` milliseconds. */
  readonly isRecording: boolean;
  readonly duration: number;
  readonly look: {
    readonly size: number;
    readonly ringWidth: number;
    readonly color: string;
    readonly tint: string;
  };
  readonly onHold: () => void;
  /** Once for each hold, however it ends. */
  readonly onRelease: () => void;
  readonly testID: string;
}

/** A finger that is held drifts, in a glove all the more. */
const DRIFT = 120;

// With a handler for long presses, a phone's browser does not open its context menu.
const keepHolding = () => {};

export function HoldButton({
  label,
  disabled,
  isRecording,
  duration,
  look,
  onHold,
  onRelease,
  testID,
}: Props) {
  const { size, ringWidth, color, tint } = look;
  const isFocused = useIsFocused();
  const [isDown, setDown] = useState(false);
  const isHeld = useRef(false);

  function hold() {
    isHeld.current = true;
    setDown(true);
    onHold();
  }

  function release() {
    setDown(false);
    if (!isHeld.current) return;
    isHeld.current = false;
    onRelease();
  }

  // No finger is lifted when the sheet goes or is covered, or when the engine closes the microphone by itself.
  const endHold = useEffectEvent(release);
  useEffect(() => (isFocused ? () => endHold() : undefined), [isFocused]);
  useEffect(() => (isRecording ? () => endHold() : undefined), [isRecording]);

  // A button that is disabled under a finger would not report its release.
  const isOff = !!disabled && !isDown;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const text = <Text style={[Fonts.title, styles.label, isOff && styles.offLabel]}>{label}</Text>;

  return (
    <View style={styles.stage}>
      {isRecording && <WaveView color={color} />}
      <Touchable
        testID={testID}
        aria-label={label}
        disabled={isOff}
        pressRetentionOffset={DRIFT}
        onPressIn={hold}
        onPressOut={release}
        onLongPress={keepHolding}
        style={[
          circle,
          styles.button,
          !isOff && ApplicationStyles.shadow,
          isDown && { backgroundColor: tint },
        ]}
      >
        {/* Touches must not land on what is replaced under them: the browser would lose their end. */}
        <View style={styles.face}>
          {isRecording ? (
            <ProgressRing
              size={size}
              ringWidth={ringWidth}
              color={color}
              track={Colors.white}
              duration={duration}
            >
              {text}
            </ProgressRing>
          ) : (
            <View
              style={[
                circle,
                styles.rim,
                { borderWidth: ringWidth, borderColor: isOff ? Colors.disabledCircle : color },
              ]}
            >
              {text}
            </View>
          )}
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', paddingBottom: 8 },
  button: {
    backgroundColor: Colors.white,
    ...Platform.select({ web: { touchAction: 'none', userSelect: 'none' } }),
  },
  face: { pointerEvents: 'none' },
  rim: { alignItems: 'center', justifyContent: 'center' },
  label: { paddingHorizontal: 20, textAlign: 'center' },
  offLabel: { color: Colors.dimGray },
});
