/*
 * Shows one item and routes the scans made on its screen. The search lives in the route's
 * parameters: a typed or scanned code goes into them, and the lookups follow. Other scans have a
 * purpose, either the printer's address or a shelf label, which is decided from what is open at
 * that moment. Camera and hardware scans meet in one handler that reports them and passes the
 * value on. The print sheet, the shelf scan and the camera therefore depend on each other: opening
 * one changes where the next scan goes.
 */
import { useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Print } from '@velmora/ivx-print-services-ui';
import { navigate } from '@velmora/shared-navigation';
import { useState } from 'react';
import { ROUTE_TITLES, TEXTS } from '../constants/texts';
import { ByodCameraScan, NoticeLayer, ScanChip } from '../kit';
import type { ItemInfoRoutes, ROUTES } from '../routes';
import { barcodeTypeMap } from '../scanner';
import { ItemBasicInfo, ItemLocationInfoCard, OnHandCounts } from '../sections';
import type { Scan } from '../services/processBarcode';
import { TelemetryConstants, telemetryService } from '../services/telemetryService';
import { ItemInfoAdditionalActions } from '../state/itemInfoAdditional';
import { isByodSelector, userSelector } from '../state/shellSelectors';
import { isUpc, macValidator } from '../utils/values';
import { ItemSections } from './ItemSections';
import { Page } from './Page';
import { searchFor } from './scanning';
import { useItemLookups } from './useItemLookups';
import { useLabelPrinting } from './useLabelPrinting';

/** What a scan is taken for, when it is not the next item: the printer's address, or the label of an empty shelf. */
type ScanPurpose = 'PRINT' | 'IOOS';

const CAMERA_TITLES = { PRINT: TEXTS.SCAN_MAC_ADDRESS, IOOS: TEXTS.SCAN_LOCATION };

/** The item screen. Its route's parameters are the current search. */
export function ItemInfoLandingPage({
  route,
  navigation,
}: StackScreenProps<ItemInfoRoutes, typeof ROUTES.INFORMATION_PAGE>) {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const isByod = useSelector(isByodSelector);
  // While another screen covers this one the camera overlay is unmounted, but cameraMode is kept,
  // so the overlay comes back with the focus.
  const isFocused = useIsFocused();
  const printing = useLabelPrinting();
  // Later searches replace the parameters, but back still leads to where the first came from.
  const [opener] = useState(route.params);
  const [cameraMode, setCameraMode] = useState<ScanPurpose>();
  const [isScanningMultiLocationOut, setIsScanningMultiLocationOut] = useState(false);
  // Kept until the inventory card resets it. Without the reset, a second scan of the same label
  // would set an equal string, which React treats as no change.
  const [scannedOutLocation, setScannedOutLocation] = useState<string>();
  const [isCounting, setIsCounting] = useState(false);

  const { barcodeType, searchId } = route.params ?? {};
  // The parameters may be missing and the code may be a number: 12345 becomes "12345", and no code
  // becomes "".
  const upc = String(route.params?.upc ?? '');
  useItemLookups({ upc, barcodeType, searchId });

  const newSearch = (identifier: string, type?: string) => navigation.setParams(searchFor(identifier, type));
  // Asks again for the additional info of the same code. The search ID stays as it is, so the
  // sections keep their key and are not mounted anew.
  const retry = () =>
    dispatch(ItemInfoAdditionalActions.fetchItemInfoAdditionalRequest(upc, barcodeType, user));

  function goBack() {
    if (opener?.returnTo !== 'ask-dunmere') return navigation.goBack();
    navigate('askDunmere', { screen: 'Main', params: { screen: 'Chat', params: opener.returnParams } });
  }

  function handleScan(scan: Scan, purpose: ScanPurpose | undefined) {
    // Returns before the report, so empty scans do not reach telemetry.
    if (!scan.value) return;
    telemetryService.event(TelemetryConstants.SCANNED, {
      ...scan,
      isPrinting: purpose === 'PRINT',
      isScanningMultiLocationOut: purpose === 'IOOS',
      scanItem: !purpose,
    });
    // A scan of "UPC A" searches with "LABEL-TYPE-UPCA"; a symbology that the map lacks searches
    // without a type.
    if (!purpose) newSearch(scan.value, barcodeTypeMap[scan.type ?? '']);
    else if (purpose === 'IOOS') setScannedOutLocation(scan.value);
    else if (macValidator(scan.value) && !isUpc(scan.value)) printing.setMacAddress(scan.value);
  }

  function onCameraScan({ value, type = '' }: Scan) {
    // A purpose is set whenever the camera is open, so the type mapped here goes only to
    // telemetry; the search branch, which maps the type itself, is not reached.
    handleScan({ value, type: barcodeTypeMap[type] }, cameraMode);
    // Reopens the sheet that was closed for the camera, whether or not the address was accepted.
    if (cameraMode === 'PRINT') printing.setIsOpen(true);
    setCameraMode(undefined);
  }

  // The order decides who gets the scan: with the print sheet open during a shelf scan, the value
  // goes to the printer. An open camera comes before both, and a hardware scan then closes it as a
  // camera scan would.
  function onHardwareScan(scan: Scan) {
    if (cameraMode) onCameraScan(scan);
    else if (printing.isOpen) handleScan(scan, 'PRINT');
    else handleScan(scan, isScanningMultiLocationOut ? 'IOOS' : undefined);
  }

  function scanPrinterWithCamera() {
    printing.setIsOpen(false);
    setCameraMode('PRINT');
  }

  return (
    <>
      <Page
        title={ROUTE_TITLES.INFORMATION_PAGE_TITLE}
        enableBack
        customGoBack={goBack}
        enablePrint={printing.hasLabels}
        onPrint={() => printing.setIsOpen(true)}
        onTypedSearch={newSearch}
        onHardwareScan={onHardwareScan}
      >
        <ItemSections
          // Each item starts at the top, with nothing left open of the former one.
          key={`${searchId} ${upc}`}
          onRetry={retry}
          basicInfo={<ItemBasicInfo upc={upc} newSearch={newSearch} />}
          inventory={
            <ItemLocationInfoCard
              onRetry={retry}
              onEditOnHand={() => setIsCounting(true)}
              setIsScanningMultiLocationOut={setIsScanningMultiLocationOut}
              scannedOutLocation={scannedOutLocation}
              resetOutLocationScan={() => setScannedOutLocation(undefined)}
              onCameraScannerClick={isByod ? () => setCameraMode('IOOS') : undefined}
            />
          }
        />
        {isByod && <ScanChip testID="itemInfoLandingPageScanChip" />}
        <NoticeLayer>
          {printing.sheet && (
            <Print {...printing.sheet} invokeCameraHandler={isByod ? scanPrinterWithCamera : undefined} />
          )}
          <OnHandCounts visible={isCounting} onClose={() => setIsCounting(false)} />
        </NoticeLayer>
      </Page>
      {isFocused && cameraMode && (
        <ByodCameraScan
          visible
          title={CAMERA_TITLES[cameraMode]}
          onScanReceived={onCameraScan}
          onBack={() => setCameraMode(undefined)}
        />
      )}
    </>
  );
}
