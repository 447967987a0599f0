import { useNavigation } from '@react-navigation/native';
import { Dialog } from '../components/Dialog';
import { Text } from '../components/Text';
import type { ScreenProps } from '../routes';

export function AlertDialogScreen({ route }: ScreenProps<'AlertDialog'>) {
  const { title, icon, message, buttons = [{ text: 'OK' }] } = route.params;
  const navigation = useNavigation();
  return (
    <Dialog title={title} icon={icon} buttons={buttons} onClose={() => navigation.goBack()}>
      <Text size="regular">{message}</Text>
    </Dialog>
  );
}
