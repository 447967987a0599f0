/*
 * Runs the screen on which a signed-in user scans outs. Codes come from the camera, the hardware
 * scanner or a route parameter, and all end in `scanner.scanRead`; the labels, items and messages
 * that `scanner` holds drive the list, the footer and the dialogs. `Visit` itself stores only
 * whether the sheet is pulled up, and combines that with focus and store state to choose between
 * camera, sheet and plain list.
 */
import { useIsFocused } from '@react-navigation/native';
import { getUser, type SSOUser, useSelector } from '@velmora/global-store';
import { KVScannerView } from '@velmora/platform/scannerView';
import { Dialog } from '@velmora/ui-components';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { Body } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHardwareScans } from '../components/useHardwareScans';
import { COLORS, ROUTES, type ScreenProps } from '../constants';
import { GlobalSelectors } from '../state/globalSelectors';
import { HeaderSelectors } from '../state/header';
import { useTexts } from '../texts';
import { DoneScanningModal } from './DoneScanningModal';
import { ScanOutsBottomSheet } from './ScanOutsBottomSheet';
import { ScanOutsFooter } from './ScanOutsFooter';
import { UpcItemList } from './UpcItemList';
import { useLeaving } from './useLeaving';
import { useScanner } from './useScanner';

function ScannerInstructions() {
  const t = useTexts();
  return (
    <View style={styles.instructions}>
      <Body style={styles.instructionsText}>{t('scannerInstructions.scannerInstructions')}</Body>
    </View>
  );
}

function Visit({ user, navigation, route }: ScreenProps<'ScanOuts'> & { readonly user: SSOUser }) {
  const t = useTexts();
  const isByod = useSelector(GlobalSelectors.getIsByod);
  const torchOn = useSelector(HeaderSelectors.getTorchOn);
  const isFocused = useIsFocused();
  const scanner = useScanner(user);
  const { labels, scannedItems: items, qorvError, removalMessage, finishing } = scanner;
  // Labels count, so a code still being looked up brings up the list at once.
  const hasScans = items.length + labels.length > 0;

  const [isPulledUp, setPulledUp] = useState(false);
  // Set during render, so React renders again before anything shows. Without it, removing the last
  // entry of a pulled-up sheet could take the sheet away and leave the flag set, and the camera
  // would stay off with nothing to pull down.
  if (isPulledUp && !hasScans) setPulledUp(false);
  // The camera view is unmounted, not just paused, when another screen has the focus or the sheet
  // is up.
  const showsCamera = isByod && isFocused && !isPulledUp;
  // An error or a removal message needs its place even when the list is empty.
  const showsList = hasScans || qorvError || Boolean(removalMessage);

  const goToHomeScreen = () => navigation.navigate(ROUTES.home);
  const { modalVisible, toggleModal } = useLeaving(hasScans, goToHomeScreen);
  // Shared by a completed visit and the modal's link after a failure. The check keeps a closed
  // modal from being toggled.
  function leave() {
    if (modalVisible) toggleModal();
    goToHomeScreen();
  }
  useOnceFocused(finishing === 'completed', leave);

  useHardwareScans(({ value }) => void scanner.scanRead(value));
  // An effect event sees the latest `scanRead` without being a dependency, so the effect below
  // runs for a new `scannedValue` and not on each render. The parameter is compared by identity: a
  // new object with the same code is read again.
  const read = useEffectEvent(scanner.scanRead);
  const scannedValue = route.params?.scannedValue;
  useEffect(() => {
    if (scannedValue) void read(scannedValue.value);
  }, [scannedValue]);

  const list = { labels, items, qorvError, onRemove: scanner.removeItem, onDismiss: scanner.dismissLabel };
  // The footer also shows 'notSaved' when scans are unsaved and `finishing` is not set; the modal
  // gets the bare `finishing` and so keeps its question.
  return (
    <>
      <View style={styles.area}>
        {showsCamera && (
          <KVScannerView
            style={StyleSheet.absoluteFill}
            isDetectionEnabled={scanner.isCameraOn && !modalVisible}
            isTorchOn={torchOn}
            config={{ crossHairEnabled: true, throttleIntervalInMillis: 5000 }}
            feedback={{ enabled: true }}
            onScanReceived={({ nativeEvent }) => void scanner.scanRead(nativeEvent.value)}
            onScanError={scanner.onScanError}
          />
        )}
        {(showsCamera || !showsList) && <ScannerInstructions />}
        {showsList &&
          (isByod ? (
            <ScanOutsBottomSheet {...list} expanded={isPulledUp} onSizeChangeCallback={setPulledUp} />
          ) : (
            <UpcItemList {...list} />
          ))}
      </View>
      {showsList && (
        <ScanOutsFooter
          totalItemScanned={items.length}
          removalMessage={removalMessage}
          finishing={finishing ?? (scanner.isUnsaved ? 'notSaved' : undefined)}
          onDone={scanner.doneScanning}
        />
      )}

      <DoneScanningModal
        modalVisible={modalVisible}
        onClose={toggleModal}
        finishing={finishing}
        onDone={scanner.doneScanning}
        onLeave={leave}
      />
      <Dialog
        visible={isFocused && scanner.invalidShelfLabel}
        headerText={t('scanOutsScreen.invalidShelfLabel')}
        primaryButtonText={t('scanOutsScreen.scanShelfLabel')}
        primaryButtonPress={scanner.dismissInvalidShelfLabelScanPopup}
        onClose={scanner.enableScanning}
      />
    </>
  );
}

export function ScanOutsScreen(props: ScreenProps<'ScanOuts'>) {
  // At sign-out the user goes a moment before the screen does.
  const user = useSelector(getUser);
  // `Visit` is a component of its own because its hooks need a user, and hooks may not come after
  // an early return.
  return user ? <Visit {...props} user={user} /> : null;
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  instructions: {
    alignSelf: 'center',
    margin: 16,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: COLORS.black,
  },
  instructionsText: { color: COLORS.white, textAlign: 'center' },
});
