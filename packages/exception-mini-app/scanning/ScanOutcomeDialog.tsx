/*
 * Shows the outcome of the latest scan in a bottom dialog and acts on how the user leaves it. The
 * dialog prop from useScanner decides whether the window is open, while a local copy decides what
 * it contains. Closing it clears the prop through onClose; after a wrong item, the item's details
 * are also switched on in the store to help with the next try.
 */
import { useDispatch } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { useState } from 'react';
import { ExceptionBottomDialog } from '../components/ExceptionBottomDialog';
import { logEvent } from '../services/reporting';
import { showItemInfoInStep2 } from '../state/actions';
import type { ExceptionItem } from '../state/types';
import { ShelfSuccess, WrongItem, WrongKindOfCode, WrongShelf } from './scanOutcomes';
import type { ScanDialog } from './useScanner';

interface Props {
  readonly dialog?: ScanDialog;
  readonly item: ExceptionItem;
  readonly onClose: () => void;
}

/** One window for all outcomes, as a scan may replace one by the next. */
export function ScanOutcomeDialog({ dialog, item, onClose }: Props) {
  const dispatch = useDispatch();
  // It keeps its content while it slides away.
  const [shown, setShown] = useState(dialog);
  // Setting state during rendering makes React render again at once, so a new outcome isn't
  // painted with the old content. An undefined dialog is passed over, which leaves the last
  // content in place, and the comparison keeps this from looping.
  if (dialog && dialog !== shown) setShown(dialog);

  // It goes by shown, the outcome on display, since dialog may already be undefined while the
  // window slides away.
  function handleClose() {
    onClose();
    if (shown?.kind === 'wrongShelf') logEvent('scan_shelf_label_clicked_ssl');
    if (shown?.kind !== 'wrongItem') return;
    dispatch(showItemInfoInStep2(true));
    logEvent('scan_item_second_try_loaded');
  }

  // This calls onClose and not handleClose, as leaving for the item's page is no second try and
  // must not be logged as one. The item's details are still switched on for the return.
  function navigateToItemInfo(upc = '') {
    onClose();
    navigate('itemInfo', { screen: 'item_info_information', params: { upc } });
    logEvent('item_info_link_clicked');
    dispatch(showItemInfoInStep2(true));
  }

  // The success message gets no close button ID, because a timer in useScanner ends it.
  const closeButtonID = shown?.kind === 'wrongShelf' ? 'wrong-shelf-close' : 'close';
  return (
    <ExceptionBottomDialog
      visible={Boolean(dialog)}
      onClose={handleClose}
      closeButtonID={shown?.kind === 'shelfSuccess' ? undefined : closeButtonID}
    >
      {shown?.kind === 'shelfSuccess' && <ShelfSuccess />}
      {shown?.kind === 'wrongShelf' && <WrongShelf item={item} scanShelf={handleClose} />}
      {shown?.kind === 'scannedItemUPCInstead' && (
        <WrongKindOfCode wanted="shelfLabel" handleClose={handleClose} />
      )}
      {shown?.kind === 'scannedShelfInstead' && <WrongKindOfCode wanted="item" handleClose={handleClose} />}
      {shown?.kind === 'wrongItem' && (
        <WrongItem scanned={shown.scanned} navigateToItemInfo={() => navigateToItemInfo(shown.scanned.upc)} />
      )}
    </ExceptionBottomDialog>
  );
}
