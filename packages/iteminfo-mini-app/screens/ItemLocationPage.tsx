/*
 * Shows the item's locations inside the common page frame and hands typed and hardware-scanned
 * codes to the functions of useOpenItem.
 */
import { useSelector } from '@velmora/global-store';
import { ROUTE_TITLES } from '../constants/texts';
import { ScanChip } from '../kit';
import { ItemLocationDetailsList } from '../sections';
import { itemInfoFailedSelector } from '../state/selectors';
import { isByodSelector } from '../state/shellSelectors';
import { Page } from './Page';
import { useOpenItem } from './useOpenItem';

export function ItemLocationPage() {
  const isByod = useSelector(isByodSelector);
  // After a failed lookup the list is left out, while the header, the typed search and the scanner
  // stay usable.
  const hasNoItem = useSelector(itemInfoFailedSelector);
  const { openItem, openScannedItem } = useOpenItem();

  return (
    <Page
      title={ROUTE_TITLES.LOCATION_PAGE_TITLE}
      enableBack
      onTypedSearch={openItem}
      onHardwareScan={openScannedItem}
    >
      {!hasNoItem && <ItemLocationDetailsList />}
      {isByod && <ScanChip testID="itemLocationsPageScanChip" />}
    </Page>
  );
}
