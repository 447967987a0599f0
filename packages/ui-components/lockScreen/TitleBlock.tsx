/*
 * Shows the text block above the keypad in one of three forms. An error comes before everything
 * else, then the greeting for unlocking, and what remains is the title for entering or confirming
 * a new PIN.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Text, View } from 'react-native';
import { FontIcon } from '../components/FontIcon';
import { ENTRY } from './constants';
import { styles } from './styles';
import type { LockScreenProps, PinStep } from './types';

interface TitleBlockProps
  extends Pick<
    LockScreenProps,
    'title' | 'subtitle' | 'flow' | 'user' | 'enterPinText' | 'tryAgainText' | 'error' | 'errorMsg'
  > {
  readonly step: PinStep;
}

export function TitleBlock({
  title,
  subtitle,
  flow,
  user,
  enterPinText,
  tryAgainText,
  error,
  errorMsg,
  step,
}: TitleBlockProps) {
  // Both are needed: a flag without a message leaves the usual texts in place. The key makes React
  // mount a new view for the alert instead of changing the props of the one that stood there.
  if (error && errorMsg) {
    return (
      <View key="error" role="alert" style={styles.titleBlock}>
        <FontIcon name="warning" size={24} color={ColorScale.glimmet[80]} />
        <Text style={styles.title} testID="tryAgainLabel">
          {tryAgainText}
        </Text>
        <Text style={styles.subtitle} testID="errorMessage">
          {errorMsg}
        </Text>
      </View>
    );
  }

  if (flow === ENTRY) {
    return (
      <View testID="SalutationView" style={styles.titleBlock}>
        {user ? (
          <Text style={styles.title} testID="userNameLabel">
            {user}
          </Text>
        ) : null}
        <Text style={styles.subtitle} testID="enterPinLabel">
          {enterPinText}
        </Text>
      </View>
    );
  }

  // The same view serves both steps, so the polite live region can announce the title when it
  // changes to the confirming one.
  return (
    <View testID="CreatePinView" aria-live="polite" style={styles.titleBlock}>
      <Text style={styles.title} testID={step === 0 ? 'createPinLabel' : 'confirmPinLabel'}>
        {title}
      </Text>
      <Text style={styles.subtitle} testID="descriptionLabel">
        {subtitle}
      </Text>
    </View>
  );
}
