/*
 * Offers the ways to find an item: the camera on a BYOD device, and scan instructions elsewhere.
 * Camera scans are processed here before they open an item, while typed searches and hardware
 * scans go from Page straight to useOpenItem. The same screen serves two routes, which differ in
 * their header buttons.
 */
import { DrawerActions, useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { KVScannerView, type ScanEvent } from '@velmora/platform/scannerView';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ROUTE_TITLES, TEXTS } from '../constants/texts';
import { Colors, ScanCard, ScanInfoCard } from '../kit';
import { type ItemInfoRoutes, ROUTES } from '../routes';
import { barcodeTypeMap } from '../scanner';
import { processBarcode } from '../services/processBarcode';
import { TelemetryConstants, telemetryService } from '../services/telemetryService';
import { isByodSelector } from '../state/shellSelectors';
import { Page } from './Page';
import { useOpenItem } from './useOpenItem';

/**
 * Reached as the landing route the header has the drawer button, and as the scan route it has a
 * close button instead.
 */
type LandingRoute = typeof ROUTES.LANDING_PAGE | typeof ROUTES.SCAN_ITEM_PAGE;

export function LandingPage({ route, navigation }: StackScreenProps<ItemInfoRoutes, LandingRoute>) {
  const isByod = useSelector(isByodSelector);
  const isFocused = useIsFocused();
  const { openItem, openScannedItem } = useOpenItem();
  // One state drives both the header's flash button and the camera's torch, so the two can't
  // disagree.
  const [isTorchOn, setIsTorchOn] = useState(false);
  const isFirstScreen = route.name === ROUTES.LANDING_PAGE;

  function toggleTorch() {
    telemetryService.event(TelemetryConstants.HEADER_TOGGLE_FLASH);
    setIsTorchOn(!isTorchOn);
  }

  function onCameraScan({ nativeEvent: { value, type } }: ScanEvent) {
    if (!value) return;
    // The raw value and its mapped type go through processBarcode, and the result is what gets
    // looked up. The look-up tests show a UPC E of 04252614 being requested as 425261.
    const scan = { value, type: barcodeTypeMap[type] };
    const processedValue = processBarcode(scan).value;
    // Sent before the check below, so a scan that processes to nothing is still counted although
    // it opens no item.
    telemetryService.event(TelemetryConstants.SCANNED, { ...scan, processedValue });
    if (processedValue) openItem(processedValue);
  }

  // The camera view is mounted only while this screen has focus, which releases the camera once an
  // item opens on top. The black box around it remains, so the layout doesn't jump.
  return (
    <Page
      title={ROUTE_TITLES.LANDING_PAGE_TITLE}
      enableDrawer={isFirstScreen}
      toggleNavDrawer={() => navigation.dispatch(DrawerActions.toggleDrawer())}
      enableClose={!isFirstScreen}
      enableFlash={isByod}
      isFlashOn={isTorchOn}
      onFlash={toggleTorch}
      onTypedSearch={openItem}
      onHardwareScan={openScannedItem}
    >
      {isByod ? (
        <>
          <View style={styles.camera}>
            {isFocused && (
              <KVScannerView
                style={styles.camera}
                isTorchOn={isTorchOn}
                config={{ guidanceViewEnabled: true }}
                onScanReceived={onCameraScan}
              />
            )}
          </View>
          <ScanInfoCard scanDetail={TEXTS.SCAN_TO_GET_MORE_INFO} borderRadius />
        </>
      ) : (
        <>
          <ScanCard />
          <ScanInfoCard />
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ camera: { flex: 1, backgroundColor: Colors.black } });
