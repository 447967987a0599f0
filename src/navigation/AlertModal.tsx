/*
 * Shows a dismissible message on a card, taking its title, text and button label from the route's
 * parameters.
 */
import { Body, PrimaryButton, Title } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { useTexts } from '../texts';
import { ModalCard } from './ModalCard';
import type { RootScreenProps } from './rootRoutes';

export function AlertModal({ navigation, route }: RootScreenProps<'Core.AlertModal'>) {
  const t = useTexts();
  // Without parameters the screen still renders: title and message stay undefined and the button
  // gets the translated label. The default replaces only undefined, so an empty buttonText is
  // kept.
  const { title, message, buttonText = t('loginError.button') } = route.params ?? {};
  return (
    <ModalCard>
      <Title role="heading">{title}</Title>
      <Body style={styles.message}>{message}</Body>
      <PrimaryButton testID="DismissModalBtn" style={styles.button} onPress={() => navigation.goBack()}>
        {buttonText}
      </PrimaryButton>
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  message: { marginTop: 8, fontSize: 16, lineHeight: 24 },
  button: { marginTop: 24, alignSelf: 'flex-end' },
});
