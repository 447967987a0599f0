/*
 * Draws the icons at the right of the scanner's header: an optional keyboard and the torch switch.
 * It holds no state of its own; the caller passes `torchOn` and gets the wanted value back through
 * `setTorchOn`.
 */
import { StyleSheet, View } from 'react-native';
import { logEvent } from '../services/reporting';
import { useTexts } from '../texts';
import { HeaderIcon } from './HeaderIcon';

interface Props {
  readonly torchOn: boolean;
  readonly setTorchOn: (isOn: boolean) => void;
  /** Given while a code may be typed. */
  readonly onKeyboard?: () => void;
}

/**
 * Without `onKeyboard` the keyboard icon is left out altogether. The torch's icon and testID show
 * the present state, while its label names what a press will do, so the two read as opposites.
 */
export function ScannerHeaderRight({ torchOn, setTorchOn, onKeyboard }: Props) {
  const t = useTexts();
  return (
    <View style={styles.row}>
      {onKeyboard && (
        <HeaderIcon
          name="keyboard"
          size={20}
          label={t('enterUPC')}
          onPress={() => {
            logEvent('scan_item_keyboard_clicked');
            onKeyboard();
          }}
        />
      )}
      <HeaderIcon
        name={torchOn ? 'status-flash' : 'flash-off'}
        testID={torchOn ? 'flash-on' : 'flash-off'}
        label={t(torchOn ? 'labels.torchOff' : 'labels.torchOn')}
        onPress={() => {
          setTorchOn(!torchOn);
          logEvent('dept_selected');
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
