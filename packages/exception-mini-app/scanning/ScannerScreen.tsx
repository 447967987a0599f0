/*
 * Leads the user through scanning the shelf label and then the item. Reads from the camera and
 * typed codes go to useScanner, which opens an outcome dialog or, on a matching item, calls
 * handleFoundItem to save the result. The step lives in the store and drives the title,
 * instructions, header and main button; torch, typed entry and the start of the item step are
 * local. Leaving the screen resets the scan state, unless other work has begun by then.
 */
import { getStore, useDispatch, useSelector } from '@velmora/global-store';
import { FloatingButton } from '@velmora/xnr-shared-components';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraArea } from '../components/CameraArea';
import { ScannerHeaderRight } from '../components/ScannerHeaderRight';
import { SpinnerOverlay } from '../components/SpinnerOverlay';
import { useInvestigationError } from '../components/useInvestigationError';
import { ScreenName, type ScreenProps, White } from '../constants';
import { PrintLabelModal } from '../printing/PrintLabelModal';
import { logEvent } from '../services/reporting';
import { resetScannedInfo, showPrinterModal } from '../state/actions';
import { getDepartment, getItem, getPrinter, getScanningInfo } from '../state/selectors';
import { Step } from '../state/types';
import { useTexts } from '../texts';
import { hasShelfLabel } from './decoders';
import { ManualUpcModal } from './ManualUpcModal';
import { ScanInstructions } from './ScanInstructions';
import { ScanOutcomeDialog } from './ScanOutcomeDialog';
import { useSaveResult } from './useSaveResult';
import { useScanner } from './useScanner';
import { nowInSeconds, useShowWarning } from './useShowWarning';
import { RushedPressWarnings } from './warnings';

/**
 * Read straight from the store, so that the cleanup below gets the value at the time of leaving
 * and not that of an earlier render.
 */
const workStartTime = () => getScanningInfo(getStore().getState()).startTime;

export function ScannerScreen({ navigation, route }: ScreenProps<'Scanner'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const item = useSelector(getItem);
  const { step, showItemInfo, showCantFind } = useSelector(getScanningInfo);
  // The network error and the print window lie over the camera, so reading has to pause for them.
  const isCovered = useSelector(
    state => getDepartment(state).networkError || getPrinter(state).showPrintModal,
  );
  const error = useInvestigationError();
  const [torchOn, setTorchOn] = useState(false);
  const [enterUPC, setEnterUPC] = useState(false);
  const [itemStepStart, setItemStepStart] = useState(0);
  const isItemStep = step === Step.item;
  // A start time handed over by the route wins, so a search that went through NoItemFoundScreen is
  // timed from its first start. Otherwise the clock starts with the item step.
  const sreenStartTime = route.params?.startTime ?? itemStepStart;

  const { isSaving, handleFoundItem, handleCantFindItem } = useSaveResult(navigation);
  const scanner = useScanner(handleFoundItem);
  const rule = useShowWarning({ sreenStartTime, handleCantFindItem, navigation });
  const showSpinner = scanner.isChecking || isSaving;
  // No read may start a check while another check, a save, an error or a window is in the way. The
  // outcome dialog is left out on purpose of this list: reading goes on behind it, and the next
  // read replaces its content.
  const isBusy = showSpinner || error || isCovered || enterUPC || rule.warning || step === Step.saving;

  // The start time tells one piece of work from the next. If it was 100 at mounting and is 160 at
  // the cleanup, the store already belongs to the next item and must be left alone.
  useEffect(() => {
    logEvent('scan_shelf_screen_loaded');
    const startTime = workStartTime();
    // This screen goes only after its transition, when work on the next item may have begun.
    return () => {
      if (workStartTime() === startTime) dispatch(resetScannedInfo());
    };
  }, [dispatch]);

  // Runs again at each entry into the item step, and uses seconds because useShowWarning compares
  // in seconds.
  useEffect(() => {
    if (isItemStep) setItemStepStart(nowInSeconds());
  }, [isItemStep]);

  // A layout effect updates the header before the screen is painted, so title and content change
  // together. The keyboard handler is left out in the shelf step, as typed codes are checked as
  // items, and also during a check or save.
  useLayoutEffect(() => {
    const onKeyboard = isItemStep && !showSpinner ? () => setEnterUPC(true) : undefined;
    navigation.setOptions({
      title: `Step ${step}`,
      headerRight: () => (
        <ScannerHeaderRight torchOn={torchOn} setTorchOn={setTorchOn} onKeyboard={onKeyboard} />
      ),
    });
  }, [navigation, step, isItemStep, showSpinner, torchOn]);

  const itemStepButton = showCantFind ? 'cantFindItem' : 'noItemAtLocation';
  const buttonTitle = t(isItemStep ? itemStepButton : 'printLabel');

  // In the shelf step the button opens the print window. In the item step the first press leads to
  // the list of other places; once showCantFind is set, it reports the item through the
  // rushed-press rule.
  function onButtonPress() {
    if (showSpinner) return;
    if (!isItemStep) dispatch(showPrinterModal(true));
    else if (showCantFind) rule.onCantFindItem();
    else navigation.navigate(ScreenName.noItemFound, { sreenStartTime });
  }

  return (
    <View style={styles.screen}>
      <ScanInstructions item={item} isItemStep={isItemStep} showItemInfo={showItemInfo} />
      <CameraArea
        isDetectionEnabled={scanner.isScanning && !isBusy}
        isTorchOn={torchOn}
        showCrossHair={!showSpinner}
        showError={error}
        // A label that stays in view must not count as the item. Where there is none, the item is read twice.
        repeatsAfterMs={hasShelfLabel(item) ? undefined : 5000}
        onRead={scanner.scanRead}
      />
      <FloatingButton style={styles.button} testID={`${buttonTitle}-button`} onPress={onButtonPress}>
        {buttonTitle}
      </FloatingButton>

      <ScanOutcomeDialog dialog={scanner.dialog} item={item} onClose={scanner.closeDialog} />
      <ManualUpcModal
        visible={enterUPC}
        handleClose={() => setEnterUPC(false)}
        handleProductScan={scanner.handleProductScan}
      />
      <RushedPressWarnings rule={rule} />
      <PrintLabelModal currentItem={item} navigation={navigation} />
      <SpinnerOverlay visible={showSpinner} color={White} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  button: { position: 'absolute', bottom: 24, alignSelf: 'center' },
});
