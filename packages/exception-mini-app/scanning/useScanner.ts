/*
 * Decides what a scanned or typed code means for the current exception. scanRead picks the handler
 * by the step in the store; both handlers decode the value and use check, which records the code,
 * asks the service and drops outdated answers. A matching label leads to the item step after a
 * pause, a matching item calls onFound, and other answers set a dialog. The handlers don't look at
 * the phase, so the caller must hold back reads while isScanning is false.
 */
import { getStore, getUser, rememberUser, useDispatch } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import type { Scan } from '@velmora/platform/barcodeScanner';
import { useEffect, useRef, useState } from 'react';
import { checkScan, type ScanKind } from '../services/exceptionApi';
import { exceptionLogger, logBareEvent, logEvent } from '../services/reporting';
import {
  setInvestigationError,
  setNetworkErrorFlag,
  setPlugData,
  setScannedGtins,
  setScannedItems,
  setStep,
} from '../state/actions';
import { getItem, getScanningInfo } from '../state/selectors';
import { type ScanCheckReply, Step } from '../state/types';
import { hasShelfLabel, isShelfLabel, shelfLabelDecoder, upcDecoder } from './decoders';

/**
 * The camera stays off for this long after a matching label, which gives the user time to read the
 * message and turn to the item.
 */
const SUCCESS_SHOWN_MS = 3500;

/**
 * Only 'wrongItem' carries the reply, so TypeScript lets the dialog use scanned after checking the
 * kind.
 */
export type ScanDialog =
  | { readonly kind: 'shelfSuccess' | 'wrongShelf' | 'scannedShelfInstead' | 'scannedItemUPCInstead' }
  | { readonly kind: 'wrongItem'; readonly scanned: ScanCheckReply };

/**
 * These read the store at the moment of the call. Answers arrive after later renders, when values
 * captured by the hook could be out of date.
 */
const scannerState = () => getScanningInfo(getStore().getState());
const currentItem = () => getItem(getStore().getState());

/** The two steps of a check: the shelf label at the exception's place, then the item that stands there. */
export function useScanner(onFound: (isPlug?: boolean) => void) {
  const dispatch = useDispatch();
  // A check goes from 'scanning' to 'checking' and back; a matching label then moves on to
  // 'labelMatched' until the timer returns it to 'scanning'.
  const [phase, setPhase] = useState<'scanning' | 'checking' | 'labelMatched'>('scanning');
  const [dialog, setDialog] = useState<ScanDialog>();
  const isShown = useRef(true);

  // The ref is set to true again at mounting because React's Strict Mode runs the cleanup and the
  // effect a second time in development, and the ref keeps its value in between.
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  // The success message ends here, together with the move to the item step. If the screen goes
  // before the time is up, the cleanup stops the timer, so the step isn't changed for whatever
  // work comes next.
  useEffect(() => {
    if (phase !== 'labelMatched') return;
    const timer = setTimeout(() => {
      setDialog(undefined);
      dispatch(setStep(Step.item));
      setPhase('scanning');
      logEvent('scan_item_screen_loaded');
    }, SUCCESS_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [phase, dispatch]);

  /** Keeps the code and asks what it is. Nothing follows from an answer for a user or an item that has gone. */
  function check(
    kind: ScanKind,
    code: string,
    onReply: (reply: ScanCheckReply, matches: boolean) => void,
    onFailure: (message: string) => void,
  ) {
    // User, item and start time are taken before the request, to be compared with the store when
    // the answer arrives.
    const user = getUser(getStore().getState());
    const item = currentItem();
    const { scannedItems = [], scannedGtins = [], startTime } = scannerState();
    const isSameUser = rememberUser();
    // The start time is compared as well as the item, since work on the same item may have been
    // begun anew in the meantime.
    const isStillWanted = () =>
      isShown.current && isSameUser() && currentItem() === item && scannerState().startTime === startTime;

    // The code is kept before the answer is known, so codes whose check fails are in the lists
    // too. New arrays are built because state in the store must not be changed in place.
    dispatch(
      kind === 'scannedItem'
        ? setScannedItems([...scannedItems, code])
        : setScannedGtins([...scannedGtins, code]),
    );
    setPhase('checking');
    // A missing store number becomes a rejected promise, so it takes the same path as a failed
    // request.
    const answer = user?.siteId
      ? checkScan(user, item, kind, code)
      : Promise.reject(new Error('The user has no store'));
    answer.then(
      reply => {
        // This has to come before onReply, which may set 'labelMatched'. The last update wins; the
        // other way round the phase would end as 'scanning' and the success timer would not start.
        setPhase('scanning');
        // The match is made on the replenish group and not on the code itself, so a different code
        // of the same group counts as well.
        if (isStillWanted()) onReply(reply, reply.replGroup === item.replenishGroupNumber);
      },
      error => {
        setPhase('scanning');
        exceptionLogger.error('error while scanning shelf label', { message: errorMessage(error) });
        // An outdated failure is still logged and frees the scanner, but raises no error on the
        // screen.
        if (!isStillWanted()) return;
        dispatch(setInvestigationError(true));
        dispatch(setNetworkErrorFlag(true));
        onFailure(errorMessage(error));
      },
    );
  }

  // A code that isn't a label is turned away here without a request, except in the department
  // without shelf labels, where the item's own code is accepted.
  function handleShelfLabelScan({ type, value }: Scan) {
    if (!isShelfLabel(value) && hasShelfLabel(currentItem()))
      return setDialog({ kind: 'scannedItemUPCInstead' });

    // A label of 12 characters is sent as an item number: '401234567890' gives '123456789'.
    // Anything else goes as a UPC, where a UPC-E such as '01234565' is cut to '123456'.
    const isLabel = isShelfLabel(value) && value.length === 12;
    check(
      isLabel ? 'scannedItem' : 'scannedUPC',
      isLabel ? shelfLabelDecoder(value) : upcDecoder(type, value),
      (_, matches) => {
        if (matches) setPhase('labelMatched');
        setDialog({ kind: matches ? 'shelfSuccess' : 'wrongShelf' });
        logEvent(matches ? 'scan_shelf_successful' : 'wrong_shelf_scanned');
      },
      message => exceptionLogger.error('error while shelf label scanning', { message }),
    );
  }

  // Typed codes come here directly and scanned ones through scanRead; fromKeyboard affects the
  // logging alone.
  function handleProductScan({ type, value }: Scan, fromKeyboard = false) {
    if (isShelfLabel(value)) return setDialog({ kind: 'scannedShelfInstead' });

    function logTyped(outcome: string, follower: string) {
      if (!fromKeyboard) return;
      logBareEvent(outcome);
      logEvent(follower);
    }

    check(
      'scannedUPC',
      upcDecoder(type, value),
      (reply, matches) => {
        if (matches) {
          onFound(reply.isPlug);
          logBareEvent('item_worked', { status: 'item_found' });
        } else {
          setDialog({ kind: 'wrongItem', scanned: reply });
          if (reply.isPlug && !scannerState().showCantFind) dispatch(setPlugData(reply));
          logEvent('wrong_item_scanned');
        }
        logTyped('keyboard_upc_success', 'scan_keyboard_successful');
      },
      message => {
        exceptionLogger.error('error while product scanning', { message });
        logTyped('keyboard_upc_error', 'scan_keyboard_cant_find_item');
      },
    );
  }

  return {
    isScanning: phase === 'scanning',
    isChecking: phase === 'checking',
    dialog,
    closeDialog: () => setDialog(undefined),
    handleProductScan,

    // The old dialog is cleared first, so a message from the last read doesn't stay up during the
    // new check. The step is read from the store, which is right even if the camera still holds
    // the callback of an earlier render.
    scanRead(scan: Scan) {
      setDialog(undefined);
      if (scannerState().step === Step.item) handleProductScan(scan);
      else handleShelfLabelScan(scan);
    },
  };
}
