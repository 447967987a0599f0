/*
 * Draws the row of dots and the twelve keys below it. The keys come from keypadMap in reading
 * order, and each press reports its value to handleKeypadTap. The digits stay with the caller:
 * they come back as `passcode`, which only decides how many dots are filled.
 */
import { Animated, Text, View } from 'react-native';
import { FontIcon } from '../components/FontIcon';
import { PressArea } from '../components/PressArea';
import { Black } from '../constants';
import { useTexts } from '../texts';
import { BiometricPicture } from './BiometricPicture';
import { type KeyValue, keypadMap } from './constants';
import { type Passcode, stringifyPin } from './passcode';
import { styles } from './styles';
import type { LockScreenProps } from './types';
import type { WiggleStyle } from './useWiggle';

interface NumberKeypadProps extends Pick<LockScreenProps, 'biometric'> {
  readonly passcode: Passcode;
  readonly wiggleStyle: WiggleStyle;
  readonly handleKeypadTap: (key: KeyValue) => void;
}

export function NumberKeypad({ handleKeypadTap, passcode, wiggleStyle, biometric }: NumberKeypadProps) {
  const t = useTexts();

  // Gives the props that differ from key to key, to be spread onto its press area. Digits need no
  // label because their text serves as one, while the pictures on the other keys do.
  const describe = (value: KeyValue) => {
    if (value === 'delete') {
      return {
        testID: 'deleteButton',
        accessibilityLabel: t('labels.deleteDigit'),
        children: <FontIcon name="arrow-left" size={32} color={Black} />,
      };
    }
    const testID = `pinAccessDigit${value}`;
    if (value !== 'biometric') return { testID, children: <Text style={styles.digit}>{value}</Text> };
    // Without a sensor the key stays as a blank, hidden from screen readers and the tab order.
    // Leaving it out would move 0 into the left column and delete into the middle.
    if (!biometric) return { testID, 'aria-hidden': true, tabIndex: -1 as const };
    return {
      testID,
      accessibilityLabel: t(`labels.${biometric}`),
      children: <BiometricPicture kind={biometric} />,
    };
  };

  // The dots count as one image for a screen reader. Empty slots vanish when the passcode is
  // joined, so [2, 5, undefined, undefined] is announced as 2 of 4.
  return (
    <View style={styles.pad}>
      <Animated.View
        accessible
        role="img"
        aria-label={t('labels.digitsEntered', {
          entered: stringifyPin(passcode).length,
          length: passcode.length,
        })}
        style={[styles.dots, wiggleStyle]}
      >
        {passcode.map((digit, slot) => (
          <View key={slot} style={[styles.dot, digit !== undefined && styles.filledDot]} />
        ))}
      </Animated.View>
      <View style={styles.keys}>
        {keypadMap.map(({ value, corner }) => (
          <PressArea
            key={value}
            pressedOpacity={0.4}
            style={[styles.key, corner]}
            onPress={() => handleKeypadTap(value)}
            {...describe(value)}
          />
        ))}
      </View>
    </View>
  );
}
