/*
 * Shows the camera's picture above a panel of instructions and sends each non-empty read on as a
 * chat request. The camera view is mounted only while the screen has focus, and an error from it
 * leads back to the previous screen.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { KVScannerView } from '@velmora/platform/scannerView';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTestProps } from '../components/getTestProps';
import { Text } from '../components/Text';
import { useTexts } from '../texts';
import { Colors, layout, Metrics } from '../theme';
import { useSendScan } from './useSendScan';

/**
 * Stands outside the component so that the view gets the same object on every render.
 */
const SIGHTS = { guidanceViewEnabled: true, crossHairEnabled: true };

export function ScannerScreen({ isFlashOn }: { readonly isFlashOn: boolean }) {
  const t = useTexts();
  const navigation = useNavigation();
  // Re-renders the screen when focus changes. The error handler asks navigation.isFocused()
  // instead, because it needs the answer at the moment of the call.
  const isFocused = useIsFocused();
  const sendScan = useSendScan();
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={layout.fill}>
      {isFocused && (
        <KVScannerView
          {...getTestProps('KVScannerView')}
          style={layout.fill}
          isTorchOn={isFlashOn}
          config={SIGHTS}
          onScanReceived={({ nativeEvent: { value, type } }) => value && sendScan({ value, type })}
          // A camera that fails often says so twice. The second time, going back would close the assistant.
          onScanError={() => navigation.isFocused() && navigation.goBack()}
        />
      )}
      <View
        style={[layout.centered, layout.stack, layout.block, styles.panel, { paddingBottom: bottom + 16 }]}
      >
        <Text bold size="input" align="center">
          {t('scannerScreen.titleText')}
        </Text>
        <Text size="regular" align="center">
          {t('scannerScreen.subTitleText')}
        </Text>
      </View>
    </View>
  );
}

/**
 * Serves as corner radius and as negative margin, so the panel overlaps the camera by just the
 * height of its rounded corners.
 */
const { button } = Metrics.radius;

const styles = StyleSheet.create({
  panel: {
    minHeight: '25%',
    marginTop: -button,
    borderTopLeftRadius: button,
    borderTopRightRadius: button,
    backgroundColor: Colors.white,
  },
});
