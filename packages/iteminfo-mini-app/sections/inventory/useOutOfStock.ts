/*
 * Runs the report that an item is out of stock. A press either reports at once or, for an item
 * with several locations, first asks for a shelf label. Local state holds the step the user is at,
 * while the store holds the answers to the signal and the department check. The notice is worked
 * out from both on each render, with an answer from the store taking precedence over the step.
 * Leaving the screen resets both.
 */
import { useIsFocused } from '@react-navigation/native';
import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { useWhenUncovered } from '@velmora/xnr-shared-components/CoveredContext';
import { useEffect, useEffectEvent, useState } from 'react';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import { InNodeLocationActions } from '../../state/inNodeLocation';
import { IoosActions } from '../../state/ioos';
import { IsZraActions } from '../../state/isZra';
import {
  ioosSelector,
  isZraSelector,
  itemInfoSelector,
  itemLocationAvailabilitySelector,
  outSignalSelector,
  shouldBeAvailableSelector,
} from '../../state/selectors';
import { userSelector } from '../../state/shellSelectors';

/** How the screen that owns the scanner passes on an aisle label. */
export interface OutLocationScanning {
  /** While true, the next scan is the label of the empty shelf, not another item. */
  readonly setIsScanningMultiLocationOut: (isScanning: boolean) => void;
  /**
   * Acted on when it changes, so the same label counts a second time only if it was cleared in
   * between.
   */
  readonly scannedOutLocation?: string;
  readonly resetOutLocationScan: () => void;
  /** Only where the camera is the scanner. */
  readonly onCameraScannerClick?: () => void;
}

export type OutNotice = 'locationPrompt' | 'available' | 'notManaged' | 'sent' | 'failed';

/** "Sent" takes the signal's own answer. A failed check of the department does not undo a good signal. */
function outcomeSelector(state: GlobalState) {
  const signal = ioosSelector(state);
  const { status, data, isZraError } = isZraSelector(state);
  // Comes first, so a failed signal shows as failed whatever the department check says.
  if (signal.error) return 'failed';
  // The strict comparison keeps missing data from passing for a "no".
  if (status && data === false) return 'notManaged';
  // A good signal alone is not enough: until the check has answered or failed the result is
  // undefined, and the button goes on waiting.
  return signal.success && (status || isZraError) ? 'sent' : undefined;
}

export function useOutOfStock({
  setIsScanningMultiLocationOut,
  scannedOutLocation,
  resetOutLocationScan,
}: OutLocationScanning) {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const { gtin, itemNumber, departmentNumber } = useSelector(itemInfoSelector);
  const { isMultiLocation } = useSelector(itemLocationAvailabilitySelector);
  const signal = useSelector(outSignalSelector);
  const shouldBeAvailable = useSelector(shouldBeAvailableSelector);
  const outcome = useSelector(outcomeSelector);
  const [step, setStep] = useState<'idle' | 'locationPrompt' | 'available' | 'checking'>('idle');
  // The label of the last report, kept so that a retry needs no second scan. A report without a
  // label clears it.
  const [heldLabel, setHeldLabel] = useState<string>();

  // Resets the old signal before sending, since an outcome left in the store would hide the new
  // step. With a label it looks up that location, without one it sends the signal directly. The
  // department check is skipped when the item should be available elsewhere, as that notice is
  // shown at once.
  function report(label: string | undefined) {
    setHeldLabel(label);
    dispatch(IoosActions.resetIoos());
    dispatch(
      label
        ? InNodeLocationActions.fetchInNodeLocationRequest(label, user)
        : IoosActions.IoosRequest(user, signal),
    );
    setStep(shouldBeAvailable ? 'available' : 'checking');
    if (!shouldBeAvailable)
      dispatch(
        IsZraActions.IsZraRequest(user, {
          departmentCategoryList: [{ department: departmentNumber, category: 0 }],
        }),
      );
  }

  function start() {
    if (!isMultiLocation) return report(undefined);
    telemetryService.event(TelemetryConstants.IOOS_MULTI_LOCATION, signal);
    setStep('locationPrompt');
  }

  /** A signal that is still on its way goes on. If it fails, the notice above all screens says so. */
  function dismiss() {
    dispatch(IsZraActions.resetIsZra());
    dispatch(IoosActions.resetIoos());
    setStep('idle');
  }

  const isOnTop = useWhenUncovered(useIsFocused());
  const leave = useEffectEvent(dismiss);
  // The cleanup runs when the screen loses the top place or unmounts, so its answers do not linger
  // in the store for the next screen. The effect event lets it call the latest dismiss without
  // rerunning on every render.
  useEffect(() => (isOnTop ? () => leave() : undefined), [isOnTop]);

  const isPrompting = step === 'locationPrompt';
  // Tied to the step and not to the buttons, so every way out of the prompt, unmounting included,
  // hands scanning back to items.
  useEffect(() => {
    if (!isPrompting) return;
    setIsScanningMultiLocationOut(true);
    return () => setIsScanningMultiLocationOut(false);
  }, [isPrompting, setIsScanningMultiLocationOut]);

  const onLabel = useEffectEvent((label: string) => {
    telemetryService.event(TelemetryConstants.IOOS_MULTI_LOCATION_SCANNED, { scannedOutLocation: label });
    report(label);
    resetOutLocationScan();
  });
  useEffect(() => {
    if (scannedOutLocation) onLabel(scannedOutLocation);
  }, [scannedOutLocation]);

  // An outcome wins over the step: if the signal fails while "available" is showing, the notice
  // turns to "failed". Idle and checking have no notice of their own.
  const notice: OutNotice | undefined =
    outcome ?? (step === 'idle' || step === 'checking' ? undefined : step);

  return {
    notice,
    isWaiting: step === 'checking' && !outcome,

    press() {
      telemetryService.event(TelemetryConstants.IOOS_CLICKED, {
        isMultiLocation,
        gtin,
        itemNumber,
        departmentNumber,
      });
      start();
    },

    // With a held label the report goes out again as it was; without one the flow starts from the
    // beginning.
    retry() {
      dispatch(IoosActions.resetIoos());
      if (heldLabel) report(heldLabel);
      else start();
    },

    dismiss,
  };
}
