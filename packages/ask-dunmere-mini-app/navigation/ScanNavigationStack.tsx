/*
 * Shows the barcode scanner in a modal window, with a small stack of its own that supplies the
 * header. The flash state lives here because two separate places need it: the header button
 * switches it and the scanner screen receives it. Closing goes through the outer navigation, and
 * the window follows that route's focus.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { createStack } from '@velmora/shared-navigation';
import { ModalWindow } from '@velmora/xnr-shared-components/ModalWindow';
import { useState } from 'react';
import { getTestProps } from '../components/getTestProps';
import { IconButton } from '../components/IconButton';
import { ScannerScreen } from '../scan/ScannerScreen';
import { logTelemtetryEvent } from '../services/reporting';
import { useTexts } from '../texts';
import { Colors, isAndroid } from '../theme';
import { CloseButton, commonScreenOptions, NavigationHeaderStyles } from './headers';

const Stack = createStack<{ ScannerScreen: undefined }>();

function ScanFlashButton({ isFlashOn, toggleFlash }: { readonly isFlashOn: boolean; toggleFlash(): void }) {
  const t = useTexts();
  // Shows the present state, not what a press would do, and also goes into the test props, so
  // those change with the flash.
  const icon = isFlashOn ? 'FlashIcon' : 'FlashSlashIcon';
  return (
    <IconButton
      {...getTestProps('Scanner', icon)}
      icon={icon}
      color={Colors.white}
      accessibilityRole="switch"
      accessibilityLabel={t('labels.flash')}
      aria-checked={isFlashOn}
      style={NavigationHeaderStyles.headerButton}
      onPress={toggleFlash}
    />
  );
}

export function ScanNavigationStack() {
  const t = useTexts();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [isFlashOn, setFlashOn] = useState(false);

  // Once the route has lost focus, further presses do nothing, so a double press can't also close
  // the screen beneath.
  const close = () => navigation.isFocused() && navigation.goBack();

  function toggleFlash() {
    setFlashOn(!isFlashOn);
    // `isFlashOn` still holds the old value in this call, hence the reversed choice: switching on
    // from false logs 'on'.
    logTelemtetryEvent('scan_toggle_flash_pressed', { state: isFlashOn ? 'off' : 'on' });
  }

  // The scanner is given as a function child so that it can receive `isFlashOn` as a prop. Off
  // Android, the undefined status bar height leaves the header's default in force.
  return (
    <ModalWindow
      visible={isFocused}
      animationType="slide"
      accessibilityLabel={t('navigation.ScannerScreen')}
      onRequestClose={close}
    >
      <Stack.Navigator screenOptions={commonScreenOptions}>
        <Stack.Screen
          name="ScannerScreen"
          options={{
            title: t('navigation.ScannerScreen'),
            headerStyle: NavigationHeaderStyles.headerBlue,
            headerTintColor: Colors.white,
            headerStatusBarHeight: isAndroid ? 0 : undefined,
            // Calls `close` of the outer route, since this inner stack has a single screen and
            // nothing to go back to.
            headerLeft: () => <CloseButton tintColor={Colors.white} onPress={close} />,
            headerRight: () => <ScanFlashButton isFlashOn={isFlashOn} toggleFlash={toggleFlash} />,
            cardStyle: NavigationHeaderStyles.scanModal,
          }}
        >
          {() => <ScannerScreen isFlashOn={isFlashOn} />}
        </Stack.Screen>
      </Stack.Navigator>
    </ModalWindow>
  );
}
