/*
 * Connects the print sheet to the store: the printer address, the flag that opens the sheet, the
 * user's site and the address of the print service all come from there. The flag is shared by the
 * screens that carry this sheet, so focus decides which one shows it. A submitted job is followed
 * to its end, which either marks the item's label as printed or opens the sheet again.
 */
import { useIsFocused } from '@react-navigation/native';
import { getUser, rememberUser, useDispatch, useSelector } from '@velmora/global-store';
import { isPrinted, Print, type PrintResponse } from '@velmora/ivx-print-services-ui';
import { KVNetworkSelectors, NetworkType } from '@velmora/network';
import { useEffect, useRef } from 'react';
import { type ExceptionNavigation, ScreenName } from '../constants';
import { ExceptionEnvConfig } from '../services/ExceptionEnvConfig';
import { logEvent } from '../services/reporting';
import { setLabelPrinted, showPrinterModal } from '../state/actions';
import { getPrinter } from '../state/selectors';
import type { ExceptionItem } from '../state/types';
import { formatTitle } from '../texts/format';
import { keepPrinterAddress, loadPrinterAddress } from './printerAddress';

interface Props {
  readonly currentItem: ExceptionItem;
  readonly navigation: ExceptionNavigation;
}

/** The print sheet for an item's shelf label. Each screen has its own: a phone shows no window of a covered screen. */
export function PrintLabelModal({ currentItem, navigation }: Props) {
  const dispatch = useDispatch();
  const user = useSelector(getUser);
  const { printMacAddress, showPrintModal } = useSelector(getPrinter);
  const isInternal = useSelector(KVNetworkSelectors.getNetworkType) === NetworkType.internal;
  const isFocused = useIsFocused();

  useEffect(() => void dispatch(loadPrinterAddress()), [dispatch]);

  // The group now on show, or undefined while the screen is covered or gone. A ref, because a job
  // that ends later must see the present value and not the one from when it was submitted.
  const groupInView = useRef<number>(undefined);
  useEffect(() => {
    groupInView.current = isFocused ? currentItem.replenishGroupNumber : undefined;
    return () => {
      groupInView.current = undefined;
    };
  }, [isFocused, currentItem.replenishGroupNumber]);

  // Identifies the newest job by its promise, so that an older one failing late does not open the
  // sheet over it.
  const lastJob = useRef<object>(undefined);
  async function onPrintSubmit(result: Promise<PrintResponse | undefined>) {
    lastJob.current = result;
    // Taken before the wait, to compare the user who submitted with the one signed in when the
    // answer comes.
    const isSameUser = rememberUser();
    const response = await result;
    if (!isSameUser()) return;
    // Success counts even when another item is in view, as the item was captured at submission.
    // Failure is stricter: a job for group 7 that fails while group 8 is on show leaves the sheet
    // closed.
    if (isPrinted(response)) {
      logEvent('print_shelf_label_success');
      dispatch(setLabelPrinted(currentItem, true));
    } else if (groupInView.current === currentItem.replenishGroupNumber && lastJob.current === result) {
      // For another try, unless one is under way. It must not print the label of an item that has come into view since.
      dispatch(showPrinterModal(true));
    }
  }

  return (
    <Print
      params={{
        itemDescription: formatTitle(currentItem.itemDesc || currentItem.name),
        imgUrl: currentItem.imageUrl,
        itemNumber: String(currentItem.primeItemNumber ?? ''),
        gtin: currentItem.primeGtin ? String(currentItem.primeGtin).slice(0, -1) : undefined,
        labelTypes: ['Shelf Label'],
        modLocation: currentItem.modLocation,
      }}
      countryCode={user?.countryCode ?? ''}
      siteId={user?.siteId ?? ''}
      printMacAddress={printMacAddress || null}
      printBaseUrl={
        isInternal ? ExceptionEnvConfig.internal_printBaseUrl : ExceptionEnvConfig.external_printBaseUrl
      }
      showPrintModal={isFocused && showPrintModal}
      showErrorToastModal
      onPrintClose={() => isFocused && dispatch(showPrinterModal(false))}
      onMacAddressChange={address => dispatch(keepPrinterAddress(address))}
      invokeCameraHandler={() => {
        // The sheet is closed for the camera and opened again by the scanner screen after a read.
        // Leaving the camera without a read keeps it closed.
        navigation.navigate(ScreenName.scannerMacAddress);
        dispatch(showPrinterModal(false));
      }}
      onPrintSubmit={onPrintSubmit}
    />
  );
}
