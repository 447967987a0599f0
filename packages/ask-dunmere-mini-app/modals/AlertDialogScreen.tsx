/*
 * Shows the alert that the route's params describe; without buttons it gets a single OK, and
 * closing it goes back.
 */
import { Dialog } from '../components/Dialog';
import { Text } from '../components/Text';
import type { ModalProps } from '../routes';

export function AlertDialogScreen({ navigation, route }: ModalProps<'AlertDialog'>) {
  const { title, icon, message, buttons = [{ text: 'OK' }] } = route.params;
  return (
    <Dialog title={title} icon={icon} buttons={buttons} onClose={() => navigation.goBack()}>
      <Text size="regular">{message}</Text>
    </Dialog>
  );
}
